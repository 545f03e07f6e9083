#pragma once
#include <functional>

#include "engine/Vec.h"

// People who would stand in each other are drawn side by side: who walks or waits too near another steps aside, a short
// way and never into what stands there. Only eyes notice it: places, ways and times stay as they are.
class Crowd {
public:
    using Height = std::function<float(Vec3)>;  // of what stands at a point of the ground

    static constexpr float reach = 0.45f;  // the longest step aside, but where many share one point
    static void Step(float seconds, const Height& height);
};
