/*
 * Answers questions of size and overlap from two corners.
 */
#pragma once
#include "engine/Vec.h"

// A rectangle in a plane, y up.
struct Rect {
    Vec2 min{0}, max{0};

    Vec2 Size() const { return max - min; }
    Vec2 Centre() const { return (min + max) * 0.5f; }
    bool IsEmpty() const { return max.x <= min.x || max.y <= min.y; }
    bool Contains(Vec2 point) const {
        return point.x >= min.x && point.y >= min.y && point.x <= max.x && point.y <= max.y;
    }
    bool Meets(const Rect& other) const {
        // Touching edges don't count, unlike in Contains: 0..1 and 1..2 don't meet.
        return min.x < other.max.x && other.min.x < max.x && min.y < other.max.y && other.min.y < max.y;
    }
};
