#pragma once
#include "engine/Vec.h"

class Camera;
class Collider;

// Tells taps on the scene from drags and from touches of the interface. To be asked in every frame.
class SceneTap {
public:
    const Collider* Find(const Camera* camera);  // what was tapped in this frame; null: nothing

private:
    Vec2 lastFingerDownPos{0};
};
