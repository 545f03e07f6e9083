#pragma once
#include "engine/Vec.h"

class GlProgram;

// The colours of the light at one time of the day.
struct Mood {
    Vec3 sky;
    Vec3 ground;
    Vec3 sun;
    Vec3 lamp;
    Vec3 shade;   // of the shadows below figures
    float night;  // 0 by day, 1 at night

    static const Mood& Numbered(int mood);  // 0 day, 1 evening, 2 night
    static Mood Between(const Mood& a, const Mood& b, float t);

    void SetLight(GlProgram& surface) const;  // of the program in use
};

// Towards the sun: fronts are lit, shadows fall to the back left.
Vec3 SunDirection();
