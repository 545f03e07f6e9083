#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <vector>

#include "engine/Value.h"

class SoundCard;
class Synth;

// What the player hears: one looping tune and any number of short sounds. Owned by App. Without a window or a sound
// card everything can be called and nothing is heard. Descriptions (see Synth) must outlive it, as assets do.
class Speaker {
public:
    explicit Speaker(bool audible);
    ~Speaker();
    Speaker(const Speaker&) = delete;
    Speaker& operator=(const Speaker&) = delete;

    void PlayMusic(const Value* music);  // from its start; null: silence
    void SetMusicMute(bool mute);

    // The same one at most once in 40 ms. Its `takes`, the same sound a little different, are heard in turn with it.
    void PlaySound(const Value* sound);
    void StopSounds();

    void SetPaused(bool pause);  // everything stands still, the sound card sleeps, and it goes on from there

    // Nobody calls these yet.
    void StopMusic() { PlayMusic(nullptr); }
    bool IsMusicMuted() const { return musicMuted; }
    void SetSoundMute(bool mute);

private:
    struct Sound {
        std::vector<int16_t> samples;
        int64_t silentUntil = 0;  // on the clock of `heard`
        size_t played = 0;
    };
    struct Ringing {
        const std::vector<int16_t>* samples;
        size_t at;
    };

    bool Fill(int16_t* samples, size_t frames);
    void FillMusic(int16_t* samples, size_t frames);

    bool musicMuted = false, soundMuted = false, paused = false;
    std::map<const Value*, Sound> sounds;  // rendered on first use

    // The rest belongs to the sound card's own thread, too: it mixes, and synthesizes the music as it is heard.
    std::mutex mutex;
    std::vector<Ringing> ringing;
    float level = 0;  // of everything
    std::unique_ptr<Synth> music, nextMusic;
    bool changing = false;  // the old music fades out, then `nextMusic` begins
    float volume = 0;       // of the music
    int64_t heard = 0;      // frames since the start

    std::unique_ptr<SoundCard> card;  // last: it uses all the others; none: nothing is to be heard
};
