#pragma once
#include "engine/Vec.h"

struct Ray {
    Vec3 origin;
    Vec3 direction;
};

// How the stage camera sees the world: orthographic, along the camera node's own +z. The world is right-handed, with y
// up; with the camera at Euler angles (47, 170, 0) x runs to the right of the screen and z down towards the player, so
// the right of the screen is the node's -x. Pixels count from the lower left corner.
struct SceneView {
    Vec3 position{0};
    Quat rotation{1, 0, 0, 0};
    float halfHeight = 14.5f;
    int width = 720;
    int height = 1280;
    Vec3 ahead{0};  // its next step at most: while it rests, the picture there gets ready

    Vec3 Right() const { return rotation * Vec3(-1, 0, 0); }
    Vec3 Up() const { return rotation * Vec3(0, 1, 0); }
    Vec3 Forward() const { return rotation * Vec3(0, 0, 1); }
    float PixelSize() const { return 2 * halfHeight / float(height); }  // in world units

    Ray ScreenToRay(Vec2 pixel) const;
    Vec2 WorldToScreen(Vec3 point) const;

    // The same view, moved by less than a pixel to where the scene is drawn: floating texts follow this one.
    SceneView Snapped() const;
};
