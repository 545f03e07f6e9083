#include "engine/sound/Reverb.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr std::array<int, 8> lengths{353, 479, 631, 809, 1009, 1237, 1471, 1733};  // primes: their echoes never meet
constexpr float drift = 16;        // samples by which the echoes wander, or single tones would ring on as in a pipe
constexpr float openness = 0.55f;  // how much of a new sample passes at once: the walls swallow what lies above 4 kHz
}  // namespace

Reverb::Reverb(float seconds) {
    for (size_t i = 0; i < lines.size(); i++) {
        lines[i].samples.resize(size_t(lengths[i]));
        lines[i].gain = std::pow(0.001f, float(lengths[i]) / (std::max(seconds, 0.05f) * SoundBlock::rate));
        lines[i].step = drift / ((0.5f + 0.07f * float(i)) * SoundBlock::rate);
    }
}

void Reverb::Render(const SoundBlock& in, SoundBlock& out) {
    for (int frame = 0; frame < SoundBlock::frames; frame++) {
        const int step = frame / SoundBlock::lanes, lane = frame % SoundBlock::lanes;
        std::array<float, 8> echo;
        for (size_t i = 0; i < 8; i++) {
            Line& line = lines[i];
            if (line.ahead + line.step < 0 || line.ahead + line.step > drift) line.step = -line.step;
            line.ahead += line.step;
            const size_t whole = size_t(line.ahead), size = line.samples.size();
            const size_t place = line.at + whole < size ? line.at + whole : line.at + whole - size;
            const float sample = line.samples[place], next = line.samples[place + 1 < size ? place + 1 : 0];
            line.dull += ((sample + (next - sample) * (line.ahead - float(whole))) * line.gain - line.dull) * openness;
            echo[i] = line.dull;
        }
        out.left[step][lane] += (echo[0] + echo[2] + echo[4] + echo[6]) * 0.5f;
        out.right[step][lane] += (echo[1] + echo[3] + echo[5] + echo[7]) * 0.5f;
        // Each line hears all others, with signs that keep the energy (a Hadamard matrix).
        for (size_t half = 1; half < 8; half *= 2)
            for (size_t i = 0; i < 8; i++)
                if (!(i & half)) {
                    const float a = echo[i], b = echo[i + half];
                    echo[i] = a + b;
                    echo[i + half] = a - b;
                }
        // A trace of a constant keeps the dying echoes out of the range where processors calculate slowly.
        const float left = in.left[step][lane] + 1e-12f, right = in.right[step][lane] + 1e-12f;
        for (size_t i = 0; i < 8; i++) {
            Line& line = lines[i];
            line.samples[line.at] = echo[i] * 0.35355339f + (i % 2 ? right : left) * 0.5f;
            if (++line.at == line.samples.size()) line.at = 0;
        }
    }
}
