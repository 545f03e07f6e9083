#pragma once
#include <array>
#include <vector>

#include "engine/sound/Voice.h"

// The room around a sound: eight delay lines that feed one another and lose their highs on the way. Owned by Synth.
class Reverb {
public:
    explicit Reverb(float seconds);

    void Render(const SoundBlock& in, SoundBlock& out);  // adds to `out`

private:
    struct Line {
        std::vector<float> samples;
        size_t at = 0;
        float gain = 0, dull = 0;
        float ahead = 0, step = 0;  // where it is read wanders
    };
    std::array<Line, 8> lines;
};
