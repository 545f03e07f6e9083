#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <vector>

#include "engine/Value.h"

class Synth;
struct Mix_Chunk;

// What the player hears: one looping tune and any number of short sounds. Owned by App. Without a window or a sound
// card everything can be called and nothing is heard. Descriptions (see Synth) must outlive it, as assets do.
class Speaker {
public:
    explicit Speaker(bool audible);
    ~Speaker();
    Speaker(const Speaker&) = delete;
    Speaker& operator=(const Speaker&) = delete;

    void PlayMusic(const Value* music);  // from its start; null: silence
    void StopMusic() { PlayMusic(nullptr); }
    void SetMusicMute(bool mute);
    bool IsMusicMuted() const { return musicMuted; }

    // The same one at most once in 40 ms. Its `takes`, the same sound a little different, are heard in turn with it.
    void PlaySound(const Value* sound);
    void StopSounds();
    void SetSoundMute(bool mute);

    void SetPaused(bool pause);  // everything stands still and goes on from there

private:
    struct Sound {
        std::vector<int16_t> samples;
        std::unique_ptr<Mix_Chunk> chunk;
        int64_t silentUntil = 0;  // on the clock of `heard`
        size_t played = 0;
    };

    void FillMusic(int16_t* samples, size_t frames);

    bool open = false;
    bool musicMuted = false, soundMuted = false, paused = false;
    std::map<const Value*, Sound> sounds;  // rendered on first use

    // The music is synthesized as it is heard, by the sound card's own thread.
    std::mutex mutex;
    std::unique_ptr<Synth> music, nextMusic;
    bool changing = false;  // the old music fades out, then `nextMusic` begins
    float volume = 0;
    int64_t heard = 0;  // frames since the start
};
