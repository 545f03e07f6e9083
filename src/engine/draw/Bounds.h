/*
 * Gathers points and boxes into one box along the axes, and tests, widens or transforms it. An
 * empty box has min above max, which lets the first addition replace both.
 */
#pragma once
#include <limits>

#include "engine/Vec.h"

// A box along the axes; empty until something is added.
struct Bounds {
    Vec3 min{std::numeric_limits<float>::max()};
    Vec3 max{std::numeric_limits<float>::lowest()};

    bool IsEmpty() const { return min.x > max.x; }
    void Add(Vec3 point) { min = glm::min(min, point), max = glm::max(max, point); }
    void Add(const Bounds& other) { min = glm::min(min, other.min), max = glm::max(max, other.max); }
    bool Holds(const Bounds& other) const {
        return glm::all(glm::lessThanEqual(min, other.min)) && glm::all(glm::greaterThanEqual(max, other.max));
    }
    Bounds Grown(float by) const { return {min - Vec3(by), max + Vec3(by)}; }

    Bounds Placed(const Mat4& place) const {
        // The limits of an empty box would make half minus infinity.
        if (IsEmpty()) return {};
        const Vec3 centre = Vec3(place * Vec4((min + max) * 0.5f, 1)), half = (max - min) * 0.5f;
        // Absolute values add up the reach of the turned edges: half sizes of 1 by 1, turned by 45
        // degrees, reach about 1.41.
        const Vec3 reach =
            glm::abs(Vec3(place[0])) * half.x + glm::abs(Vec3(place[1])) * half.y + glm::abs(Vec3(place[2])) * half.z;
        return {centre - reach, centre + reach};
    }
};
