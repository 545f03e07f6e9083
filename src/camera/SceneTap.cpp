/*
 * Remembers where the pointer went down and, on release, casts a ray if it has hardly moved.
 */
#include "camera/SceneTap.h"

#include <algorithm>
#include <cmath>

#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Gestures.h"
#include "engine/Input.h"
#include "engine/Window.h"

const Collider* SceneTap::Find(const Camera* camera) {
    constexpr float farthestTap = 10;  // squared, in reference pixels
    if (Input::IsOverInterface(0)) return nullptr;
    if (Input::PointerDown()) lastFingerDownPos = Input::PointerPosition();
    // The infinite distance rules out a tap until the next press sets a new position.
    if (Gestures::IsPinching()) lastFingerDownPos = Vec2(INFINITY);  // one of its fingers may stay where it is
    if (!Input::PointerUp() || !camera) return nullptr;
    const Vec2 perPixel = Vec2(Window::referenceSize) / Camera::ScreenSize();
    const Vec2 way = (Input::PointerPosition() - lastFingerDownPos) * std::max(perPixel.x, perPixel.y);
    // A way of (3, 1) gives 10 and still counts; (3, 2) gives 13 and doesn't.
    if (glm::dot(way, way) > farthestTap) return nullptr;
    return Collider::Raycast(camera->ScreenPointToRay(Input::PointerPosition()));
}
