/*
 * Turns the node around the zoo's chosen object and keeps looking at it. OnEnable sets the start
 * and clears the slowness mark; Update moves on by the time passed and stops once a frame takes
 * too long.
 */
#include "zoo/RotationCamera.h"

#include "engine/Time.h"
#include "zoo/PlayerData.h"

void RotationCamera::OnEnable() {
    selectCenter = SavedZoo().BuildShowTransform;
    steps = 0;
    isTooSlow = false;
    if (!selectCenter) return;
    GetNode().SetPosition(selectCenter->Position() + skewingVector);
    GetNode().LookAt(selectCenter->Position());
}

void RotationCamera::Update() {
    // The object may appear later, so the start is tried again until it is there.
    if (!selectCenter) return OnEnable();
    constexpr int always = 1;  // the first picture takes longer anywhere
    constexpr float smooth = 0.05f;
    // The mark sticks until OnEnable: after a single frame above 0.05 seconds, the first excepted,
    // the picture stands still.
    isTooSlow = isTooSlow || (++steps > always && Time::Delta() > smooth);
    if (isTooSlow) return;
    const Vec3 center = selectCenter->Position();
    const Quat turn = RotationOf({0, RotationSpeed * Time::Delta(), 0});
    // Turns the offset from the centre, so the distance stays the same. At 30 degrees a second, a
    // frame of 0.02 seconds turns it by 0.6.
    GetNode().SetPosition(center + turn * (GetNode().Position() - center));
    GetNode().LookAt(center);
}
