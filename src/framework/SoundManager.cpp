/*
 * Holds one music clip and the switches, and turns them into calls on the app's speaker.
 */
#include "framework/SoundManager.h"

#include "engine/App.h"
#include "framework/ResourceManager.h"

void SoundManager::InitBGM(std::string_view clipPath, bool newIsBGM, bool newIsSound) {
    // The exchange sets the flag and returns its old value, so a second call changes neither the
    // clip nor the switches.
    if (std::exchange(isInit, true)) return;
    music = ResourceManager::GetInstance().LoadObject(clipPath);
    isBGM = newIsBGM;
    isSound = newIsSound;
    ApplyMute();
}

// Either reason mutes: with isBGM false, the music stays muted when the advert ends.
void SoundManager::ApplyMute() const { App::Get().GetSpeaker().SetMusicMute(!isBGM || isMutedByAdvert); }

void SoundManager::PlayBGMusic() {
    if (isBGM) App::Get().GetSpeaker().PlayMusic(music);
}

bool SoundManager::PauseBGMusic() {
    isBGM = !isBGM;
    ApplyMute();
    // Does nothing when the music was just switched off; when switched on, it starts the clip
    // again after the unmuting.
    PlayBGMusic();
    return isBGM;
}

void SoundManager::PlaySound(std::string_view path) {
    if (isSound) App::Get().GetSpeaker().PlaySound(ResourceManager::GetInstance().LoadObject(path));
}

void SoundManager::PlayBGMusicAsync(const std::string& path) {
    // The callback keeps a plain this, so the manager must outlive the loading.
    ResourceManager::GetInstance().LoadObjectAsync(path,
                                                   [this](const Value* asset) { OnPlayBGMusicAsyncCallback(asset); });
}
void SoundManager::OnPlayBGMusicAsyncCallback(const Value* asset) {
    music = asset;
    App::Get().GetSpeaker().PlayMusic(music);
}

void SoundManager::PlaySoundAsync(const std::string& path) {
    ResourceManager::GetInstance().LoadObjectAsync(path, OnPlaySoundAsyncCallback);
}
void SoundManager::OnPlaySoundAsyncCallback(const Value* asset) { App::Get().GetSpeaker().PlaySound(asset); }

void SoundManager::StopSound() { App::Get().GetSpeaker().StopSounds(); }

void SoundManager::SetMutedByAdvert(bool muted) {
    isMutedByAdvert = muted;
    ApplyMute();
}
