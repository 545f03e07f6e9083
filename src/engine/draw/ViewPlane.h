#pragma once
#include "engine/draw/Bounds.h"
#include "engine/draw/SceneView.h"
#include "engine/Rect.h"

// The plane on which the scene is drawn: through the origin of the world, facing the camera. The camera only ever
// slides along it, so depths measured from it fit pictures of any place and zoom.
struct ViewPlane {
    static constexpr float depthRange = 400;  // people's heights before and behind the plane, together

    Vec3 right{1, 0, 0};
    Vec3 up{0, 1, 0};

    bool operator==(const ViewPlane&) const = default;
    Vec3 Forward() const { return glm::cross(up, right); }
    Vec2 Of(Vec3 point) const { return {glm::dot(point, right), glm::dot(point, up)}; }
    // What the box covers.
    Rect Of(const Bounds& bounds) const {
        const Vec2 middle = Of((bounds.min + bounds.max) * 0.5f);
        const Vec3 half = (bounds.max - bounds.min) * 0.5f;
        const Vec2 reach(glm::dot(half, glm::abs(right)), glm::dot(half, glm::abs(up)));
        return {middle - reach, middle + reach};
    }

    // What the camera shows.
    Rect SeenBy(const SceneView& view) const {
        const Vec2 middle = Of(view.position), half = Vec2(view.width, view.height) * 0.5f * view.PixelSize();
        return {middle - half, middle + half};
    }

    // Everything between two heights that can be seen in an area of the plane.
    Bounds SeenIn(const Rect& area, float lowest, float highest) const {
        const Vec3 forward = Forward();
        Bounds seen;
        for (const Vec2 corner : {area.min, area.max, Vec2(area.min.x, area.max.y), Vec2(area.max.x, area.min.y)}) {
            const Vec3 point = right * corner.x + up * corner.y;
            for (const float height : {lowest, highest}) seen.Add(point + forward * ((height - point.y) / forward.y));
        }
        return seen;
    }

    // From the world to the clip space of an area of the plane.
    Mat4 ToClip(const Rect& area) const {
        const Vec3 forward = Forward();
        const Vec2 size = area.max - area.min;
        Mat4 toClip(1);
        for (int i = 0; i < 3; i++)
            toClip[i] = Vec4(right[i] * 2 / size.x, up[i] * 2 / size.y, forward[i] * 2 / depthRange, 0);
        toClip[3] = Vec4(-(area.max + area.min) / size, 0, 1);
        return toClip;
    }
};
