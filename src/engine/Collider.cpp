/*
 * Finds the nearest box on a ray. Raycast goes through the enabled colliders and asks each for its
 * distance, which is measured in the local space of its node.
 */
#include "engine/Collider.h"

#include <algorithm>

#include "engine/draw/SceneView.h"
#include "engine/Node.h"

Collider* Collider::Raycast(const Ray& ray, int mask, float length) {
    const Ray unit{ray.origin, glm::normalize(ray.direction)};
    Collider* nearest = nullptr;
    for (Collider* collider : running) {
        if (!(mask >> collider->GetNode().Layer() & 1)) continue;
        const float distance = collider->Distance(unit);
        // The limit shrinks with each hit, so only a box as near or nearer replaces the last.
        // Infinity needs its own test, since it isn't greater than the default length.
        if (distance > length || distance == std::numeric_limits<float>::infinity()) continue;
        nearest = collider;
        length = distance;
    }
    return nearest;
}

float Collider::Distance(const Ray& ray) const {
    constexpr float never = std::numeric_limits<float>::infinity();
    const Vec3 from = GetNode().InverseTransformPoint(ray.origin) - centre;
    // Not normalised again, so distances stay in world units even under a scaled node.
    const Vec3 way = GetNode().InverseTransformPoint(ray.origin + ray.direction) - centre - from;
    float enter = 0, leave = never;
    for (int axis = 0; axis < 3; axis++) {
        const float half = size[axis] / 2;
        if (way[axis] == 0) {
            if (std::abs(from[axis]) > half) return never;
            continue;
        }
        const float a = (-half - from[axis]) / way[axis], b = (half - from[axis]) / way[axis];
        // The ray is inside the box where the spans of all axes overlap. From -3 along +1 with
        // size 1, this axis gives 2.5 to 3.5; an origin inside gives 0.
        enter = std::max(enter, std::min(a, b));
        leave = std::min(leave, std::max(a, b));
    }
    return enter <= leave ? enter : never;
}
