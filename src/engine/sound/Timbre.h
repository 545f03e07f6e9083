#pragma once
#include <vector>

#include "engine/Value.h"

// How one track of a sound description sounds, whatever the note. Read from the track's table:
//
//   partials = { { ratio, gain, decay, pan }, ... }   sine waves above the pitch; missing: 1, 1, 1, 0
//   noise = { hertz, width, gain, decay }             a band of noise, its width in octaves
//   attack, release                                   seconds to rise, and to fall at the end of a note; without
//                                                     release every note rings out, like that of a bell
//   bend = { semitones, seconds }                     begins so far beside the pitch and settles
//   vibrato = { semitones, perSecond }                grows in the course of the note
//   gain, pan (-1 .. 1), room (share of the reverb)
//
// A decay is the time in seconds until a thousandth is left, at 440 Hz; high notes die away sooner.
struct Timbre {
    struct Partial {
        float ratio, gain, decay, pan;
    };
    struct Noise {
        float hertz, width, gain, decay;
    };

    explicit Timbre(const Value& track);

    std::vector<Partial> partials;
    Noise noise;
    float attack, release;
    float bend, bendTime;
    float vibrato, vibratoRate;
    float gain, pan, room;
};
