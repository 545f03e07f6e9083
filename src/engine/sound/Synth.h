#pragma once
#include <cstdint>
#include <deque>
#include <vector>

#include "engine/sound/Reverb.h"
#include "engine/sound/Timbre.h"
#include "engine/sound/Voice.h"

// Plays the description of a sound or a tune into samples, as many at a time as are asked for. Owned by who listens.
//
//   gain                                     of the whole
//   loop                                     seconds after which the notes begin anew; missing: plays once
//   reverb = { seconds, gain }
//   tracks = { { notes = { { start, pitch, length, loudness }, ... }, and what Timbre.h names }, ... }
//
// Pitches count semitones, 69 is 440 Hz.
class Synth {
public:
    static constexpr int rate = SoundBlock::rate;

    explicit Synth(const Value& description);

    // Writes the next samples, left and right in turn. What rang at the end of a loop rings on in its beginning.
    void Render(int16_t* samples, size_t frames);
    bool IsStill() const;  // everything has died away; never true of a loop

    // The whole sound, or a loop once from its start.
    static std::vector<int16_t> Render(const Value& description);

private:
    struct Note {
        int block;
        const Timbre* timbre;
        float pitch, length, loudness;
    };

    void RenderBlock();

    std::deque<Timbre> timbres;
    std::vector<Note> notes;  // in order of time
    std::vector<Voice> voices;
    Reverb reverb;
    float gain, reverbGain;
    int loopBlocks;  // 0: plays once

    int block = 0;
    size_t nextNote = 0;
    uint32_t started = 0;
    int quietBlocks = 0;
    int16_t ready[SoundBlock::frames * 2];
    size_t taken = SoundBlock::frames;
};
