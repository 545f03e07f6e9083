/*
 * Holds the light for three times of day, blends between two of them and passes the result to a
 * surface program.
 */
#include "engine/draw/Mood.h"

#include <algorithm>
#include <array>

#include "engine/draw/GlObjects.h"

const Mood& Mood::Numbered(int mood) {
    static const std::array<Mood, 3> moods{{
        {{.60, .62, .78}, {.56, .47, .44}, {.52, .45, .30}, {0, 0, 0}, {.22, .16, .36}, 0},
        {{.58, .48, .68}, {.52, .38, .42}, {.60, .40, .20}, {.16, .10, .03}, {.20, .10, .30}, .5f},
        {{.30, .32, .58}, {.19, .18, .36}, {.06, .08, .16}, {.92, .62, .28}, {.05, .04, .18}, 1},
    }};
    // Numbers out of range take the nearest mood: -1 is day, 5 is night.
    return moods[size_t(std::clamp(mood, 0, 2))];
}

// t runs from 0 for a to 1 for b and is not clamped.
Mood Mood::Between(const Mood& a, const Mood& b, float t) {
    return {glm::mix(a.sky, b.sky, t),   glm::mix(a.ground, b.ground, t), glm::mix(a.sun, b.sun, t),
            glm::mix(a.lamp, b.lamp, t), glm::mix(a.shade, b.shade, t),   glm::mix(a.night, b.night, t)};
}

// Shade and night are not passed on here.
void Mood::SetLight(GlProgram& surface) const {
    surface.Set("sky", sky);
    surface.Set("ground", ground);
    surface.Set("sun", sun);
    surface.Set("lamp", lamp);
    surface.Set("sunDirection", SunDirection());
}

Vec3 SunDirection() {
    static const Vec3 direction = glm::normalize(Vec3(0.42f, 1, 0.72f));
    return direction;
}
