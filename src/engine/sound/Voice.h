#pragma once
#include <cstdint>
#include <vector>

#include "engine/sound/Timbre.h"

// Samples are computed in blocks of one millisecond; envelopes are straight within a block.
struct SoundBlock {
    static constexpr int rate = 32000, frames = 32, lanes = 4;
    using Lanes = float __attribute__((vector_size(lanes * sizeof(float))));

    Lanes left[frames / lanes]{}, right[frames / lanes]{};
};

// One sounding note. Owned by Synth from the note's start until it has died away.
class Voice {
public:
    // `pitch` counts semitones, with 69 at 440 Hz.
    Voice(const Timbre& timbre, float pitch, float length, float loudness, uint32_t seed);

    // Adds the next block to the dry sound and to what the room hears. False once nothing is left.
    bool Render(SoundBlock& dry, SoundBlock& room);

private:
    // A sine wave that shrinks: neighbouring samples of a spiral, turned on together.
    struct Sine {
        SoundBlock::Lanes real, imaginary;
        float turnReal, turnImaginary;
        float angle, shrink;  // for one sample
        float left, right;
    };

    float Level() const;
    float Bend() const;
    void Tune(Sine& sine, float bend);
    void AddNoise(SoundBlock& sound);

    const Timbre* timbre;
    std::vector<Sine> sines;
    float length;
    int block = 0;  // how many blocks it has sounded
    float level = 0;

    uint32_t seed;
    float noiseGain, noiseShrink, noiseCut = 0, noiseDamping = 0, noiseBand = 0, noiseLow = 0;
};
