/*
 * Computes one note, block by block, as a sum of shrinking sine waves and a band of noise. The
 * constructor works out what stays fixed for the note; Render then turns the sines on, adds the
 * noise, shapes both with the envelope and adds them to the caller's blocks. Sines and noise carry
 * their state from one block to the next, so blocks must be rendered in order and without gaps.
 */
#include "engine/sound/Voice.h"

#include <algorithm>
#include <cmath>
#include <complex>
#include <numbers>

namespace {
constexpr float pi = std::numbers::pi_v<float>;
constexpr float blockTime = float(SoundBlock::frames) / SoundBlock::rate;
constexpr float silence = 1e-5f;

// What one sample leaves of a wave that is down to a thousandth after `seconds`.
float ShrinkPerSample(float seconds) { return std::pow(0.001f, 1 / (std::max(seconds, 0.001f) * SoundBlock::rate)); }

// With RightOf it keeps the power equal across the middle: pan 0 gives about 0.707 on both sides,
// and -1 gives 1 on the left and 0 on the right.
float LeftOf(float pan) { return std::cos((std::clamp(pan, -1.f, 1.f) + 1) * pi / 4); }
float RightOf(float pan) { return std::sin((std::clamp(pan, -1.f, 1.f) + 1) * pi / 4); }
}  // namespace

Voice::Voice(const Timbre& timbre, float pitch, float length, float loudness, uint32_t seed)
    : timbre(&timbre), length(length), seed(seed) {
    const float hertz = 440 * std::exp2((pitch - 69) / 12);
    // Shortens the decay of high notes: pitch 93 is 1760 Hz, so ring is sqrt(440 / 1760) = 0.5 and
    // its partials die away in half the time.
    const float ring = std::sqrt(440 / hertz);
    const float bend = Bend();
    sines.reserve(timbre.partials.size());
    for (const Timbre::Partial& partial : timbre.partials) {
        // Left out above 14400 Hz, as waves beyond half the rate, 16000 Hz, would come back as
        // false lower tones.
        if (hertz * partial.ratio > SoundBlock::rate * 0.45f) continue;
        // A soft stroke wakes fewer overtones.
        const float gain = timbre.gain * partial.gain * loudness * (partial.ratio > 1.5f ? std::sqrt(loudness) : 1);
        Sine sine{};
        sine.angle = 2 * pi * hertz * partial.ratio / SoundBlock::rate;
        sine.shrink = ShrinkPerSample(partial.decay * ring);
        sine.left = gain * LeftOf(timbre.pan + partial.pan);
        sine.right = gain * RightOf(timbre.pan + partial.pan);
        // The imaginary part is what is heard. It starts at 0, so the wave begins without a jump.
        sine.real[0] = 1;
        Tune(sine, bend);
        sines.push_back(sine);
    }
    noiseGain = timbre.noise.gain * timbre.gain * loudness;
    noiseShrink = ShrinkPerSample(timbre.noise.decay);
    if (noiseGain > 0) {
        noiseCut = std::tan(pi * std::min(timbre.noise.hertz / SoundBlock::rate, 0.45f));
        noiseDamping = 2 * std::sinh(std::numbers::ln2_v<float> / 2 * timbre.noise.width);
    }
}

// Both slopes are curved: halfway through the attack rise is 0.5 and gives 0.5 * 1.5 = 0.75, and
// halfway through the release fall is 0.5 and gives 0.25.
float Voice::Level() const {
    const float time = block * blockTime;
    const float rise = timbre->attack > blockTime ? std::min(time / timbre->attack, 1.f) : 1;
    const float fall = timbre->release > 0 && time > length ? std::max(1 - (time - length) / timbre->release, 0.f) : 1;
    return rise * (2 - rise) * fall * fall;
}

// Returns a factor for the frequency, 1 when nothing bends it. After `bendTime` about 37 percent
// of the bend is left, and the vibrato reaches its full depth after one second.
float Voice::Bend() const {
    const float time = block * blockTime;
    float semitones = 0;
    if (timbre->bend != 0) semitones += timbre->bend * std::exp(-time / timbre->bendTime);
    if (timbre->vibrato != 0)
        semitones += timbre->vibrato * std::min(time, 1.f) * std::sin(2 * pi * timbre->vibratoRate * time);
    return std::exp2(semitones / 12);
}

void Voice::Tune(Sine& sine, float bend) {
    const std::complex<float> turn = std::polar(sine.shrink, sine.angle * bend);
    // Starts from lane 0, the next sample due, so a new pitch continues the wave where it stands.
    // After four turns `whole` is the step that moves the four lanes on together.
    std::complex<float> sample(sine.real[0], sine.imaginary[0]), whole = 1;
    for (int i = 0; i < SoundBlock::lanes; i++) {
        sine.real[i] = sample.real();
        sine.imaginary[i] = sample.imag();
        sample *= turn;
        whole *= turn;
    }
    sine.turnReal = whole.real();
    sine.turnImaginary = whole.imag();
}

bool Voice::Render(SoundBlock& dry, SoundBlock& room) {
    constexpr int steps = SoundBlock::frames / SoundBlock::lanes;
    // The constructor has already tuned the sines for block 0.
    if (block > 0 && (timbre->bend != 0 || timbre->vibrato != 0)) {
        const float bend = Bend();
        for (Sine& sine : sines) Tune(sine, bend);
    }
    SoundBlock sound;
    for (Sine& sine : sines) {
        SoundBlock::Lanes real = sine.real, imaginary = sine.imaginary;
        for (int i = 0; i < steps; i++) {
            sound.left[i] += imaginary * sine.left;
            sound.right[i] += imaginary * sine.right;
            const SoundBlock::Lanes turned = real * sine.turnReal - imaginary * sine.turnImaginary;
            imaginary = real * sine.turnImaginary + imaginary * sine.turnReal;
            real = turned;
        }
        sine.real = real;
        sine.imaginary = imaginary;
    }
    std::erase_if(sines, [](const Sine& sine) {
        // The larger of the two parts is at least 0.7 of the wave's true size, so a sine is not
        // dropped just because it passes through zero.
        const float size = std::max(std::abs(sine.real[0]), std::abs(sine.imaginary[0]));
        return size * std::max(std::abs(sine.left), std::abs(sine.right)) < silence;
    });
    if (noiseGain > silence) AddNoise(sound);

    // Counted before Level is asked, so `level` is the value at the end of this block and the ramp
    // runs there from the last one.
    block++;
    const float before = level;
    level = Level();
    // From 0 to 0.32 the first ramp is 0, 0.01, 0.02, 0.03, and each step of four frames adds 0.32
    // / 8 = 0.04.
    SoundBlock::Lanes ramp, rise = SoundBlock::Lanes{} + (level - before) / steps;
    for (int i = 0; i < SoundBlock::lanes; i++) ramp[i] = before + (level - before) * float(i) / SoundBlock::frames;
    for (int i = 0; i < steps; i++, ramp += rise) {
        dry.left[i] += sound.left[i] * ramp;
        dry.right[i] += sound.right[i] * ramp;
        room.left[i] += sound.left[i] * ramp * timbre->room;
        room.right[i] += sound.right[i] * ramp * timbre->room;
    }
    return level > 0 && (!sines.empty() || noiseGain > silence);
}

void Voice::AddNoise(SoundBlock& sound) {
    const float left = LeftOf(timbre->pan), right = RightOf(timbre->pan);
    const float share = 1 / (1 + noiseCut * (noiseCut + noiseDamping));
    for (int i = 0; i < SoundBlock::frames; i++) {
        // Unsigned arithmetic wraps round, which the generator relies on; the next line reads the
        // bits as signed to get values from -1 up to 1.
        seed = seed * 1664525 + 1013904223;
        const float white = float(int32_t(seed)) / 2147483648.f * noiseGain;
        noiseGain *= noiseShrink;
        // A state-variable filter; its band output, at a gain of 1 in the middle of the band.
        const float band = (noiseBand + noiseCut * (white - noiseLow)) * share;
        const float low = noiseLow + noiseCut * band;
        noiseBand = 2 * band - noiseBand;
        noiseLow = 2 * low - noiseLow;
        sound.left[i / SoundBlock::lanes][i % SoundBlock::lanes] += band * noiseDamping * left;
        sound.right[i / SoundBlock::lanes][i % SoundBlock::lanes] += band * noiseDamping * right;
    }
}
