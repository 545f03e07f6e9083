#pragma once
#include <string>
#include <string_view>

#include "framework/Singleton.h"

// The background music, the short sounds, and the player's two switches for them.
class SoundManager : public SingletonComponent<SoundManager> {
public:
    void InitBGM(std::string_view clipPath, bool isBGM, bool isSound);  // once a run
    void PlayBGMusic();                                                 // from its beginning, if it is on
    bool PauseBGMusic();                                                // switches the music; the new state
    bool SwitchSound() { return isSound = !isSound; }
    void PlaySound(std::string_view path);

    // An advert silences the music; afterwards it is as the player has set it.
    void SetMutedByAdvert(bool muted);

    // Nobody calls these yet.
    // When the sound has been loaded, whatever the switches say; muted music stays silent.
    void PlayBGMusicAsync(const std::string& path);
    void PlaySoundAsync(const std::string& path);
    void StopSound();

private:
    void ApplyMute() const;
    void OnPlayBGMusicAsyncCallback(const Value* asset);
    static void OnPlaySoundAsyncCallback(const Value* asset);

    const Value* music = nullptr;
    bool isSound = true, isBGM = true, isInit = false, isMutedByAdvert = false;
};
