#include "camera/FingerCamera.h"

#include <algorithm>

#include "camera/CameraMathUtil.h"
#include "camera/TraceCamera.h"
#include "config/bath/globalConfig.h"
#include "engine/Camera.h"
#include "engine/Gestures.h"
#include "engine/Node.h"
#include "engine/Time.h"

void FingerCamera::Awake() {
    SingletonComponent::Awake();
    cacheCam = GetNode().Get<Camera>();
    dragMoveTo = GetNode().Position();
}

void FingerCamera::OnEnable() {
    Gestures::SwipeStart.Add({this, &FingerCamera::OnDragStart});
    Gestures::Swipe.Add({this, &FingerCamera::OnDrag});
    Gestures::PinchIn.Add({this, &FingerCamera::OnPinchIn});
    Gestures::PinchOut.Add({this, &FingerCamera::OnPinchOut});
}

void FingerCamera::OnDisable() {
    Gestures::SwipeStart.Remove({this, &FingerCamera::OnDragStart});
    Gestures::Swipe.Remove({this, &FingerCamera::OnDrag});
    Gestures::PinchIn.Remove({this, &FingerCamera::OnPinchIn});
    Gestures::PinchOut.Remove({this, &FingerCamera::OnPinchOut});
}

void FingerCamera::OnDragStart(const Gesture& gesture) {
    if (TraceCamera* trace = TraceCamera::GetInstance()) trace->FinishTrace();
    dragMoveTo = GetNode().Position();
    finger = gesture.start;
    OnDrag(gesture);
}

void FingerCamera::OnDrag(const Gesture& gesture) {
    MoveBy((CameraMathUtil::GetPointInPlane(*cacheCam, finger, {}) -
            CameraMathUtil::GetPointInPlane(*cacheCam, gesture.position, {})) *
           dragSensitivity);
    finger = gesture.position;
}

void FingerCamera::MoveBy(Vec3 step) {
    dragMoveTo += step;
    const Vec2 wanted{dragMoveTo.x, dragMoveTo.z};
    if (!CouldMoveTo(wanted)) {
        const Vec2 nearest = NearestTo(wanted);
        dragMoveTo = {nearest.x, dragMoveTo.y, nearest.y};
    }
    isMoving = true;
}

void FingerCamera::Update() {
    if (!isMoving) return;
    const float share = Time::Delta() * 1000 / float(std::max(dragSmoothDurationMS, 1));  // of the rest
    const Vec3 next = glm::mix(GetNode().Position(), dragMoveTo, std::clamp(share, 0.0f, 1.0f));
    isMoving = glm::distance(next, dragMoveTo) > 0.01f;
    GetNode().SetPosition(isMoving ? next : dragMoveTo);
}

void FingerCamera::OnPinchIn(const Gesture& gesture) { Pinch(gesture.position, -gesture.pinch); }
void FingerCamera::OnPinchOut(const Gesture& gesture) { Pinch(gesture.position, gesture.pinch); }

void FingerCamera::Pinch(Vec2 pixel, float change) {
    constexpr float centimetres = 2.54f / 96;  // of a pixel
    const float size = cacheCam->halfHeight - change * centimetres * pinchSensitivity;
    if (size < minOrthographicSize || size > maxOrthographicSize) return;
    const Vec3 held = CameraMathUtil::GetPointInPlane(*cacheCam, pixel, {});
    cacheCam->halfHeight = size;
    dragMoveTo = GetNode().Position();
    MoveBy(held - CameraMathUtil::GetPointInPlane(*cacheCam, pixel, {}));
    StandAt(dragMoveTo);
}

void FingerCamera::StandAt(Vec3 position) {
    GetNode().SetPosition(dragMoveTo = position);
    isMoving = false;
}

void FingerCamera::PointAtScreenCenter(Vec3 point) {
    StandAt(GetNode().Position() + point - CameraMathUtil::GetPointInPlane(*cacheCam, Camera::ScreenSize() / 2.0f, {}));
}

void FingerCamera::PointAtScreenUpCenter(Vec3 point) {
    const Vec2 place = Camera::ScreenSize() * Vec2(0.5f, globalConfig::getInstace().BuildingViewRatioY);
    StandAt(GetNode().Position() + point - CameraMathUtil::GetPointInPlane(*cacheCam, place, {}));
}
