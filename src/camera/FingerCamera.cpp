/*
 * Turns swipes and pinches into a target position, dragMoveTo, towards which Update eases the
 * camera's node. Drags and the glide after them shift the target through MoveBy, which holds it
 * where CouldMoveTo and NearestTo allow. A pinch changes halfHeight and ends in StandAt, which
 * moves node and target together and stops easing and glide, so that Update doesn't pull the
 * camera back to an older target.
 */
#include "camera/FingerCamera.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "camera/CameraMathUtil.h"
#include "camera/TraceCamera.h"
#include "config/bath/globalConfig.h"
#include "engine/Camera.h"
#include "engine/Gestures.h"
#include "engine/Node.h"
#include "engine/Time.h"
#include "framework/Math_F.h"
#include "shell/LoadingMgr.h"

void FingerCamera::Awake() {
    SingletonComponent::Awake();
    cacheCam = GetNode().Get<Camera>();
    dragMoveTo = GetNode().Position();
}

void FingerCamera::OnEnable() {
    Gestures::SwipeStart.Add({this, &FingerCamera::OnDragStart});
    Gestures::Swipe.Add({this, &FingerCamera::OnDrag});
    Gestures::SwipeEnd.Add({this, &FingerCamera::OnDragEnd});
    Gestures::PinchIn.Add({this, &FingerCamera::OnPinchIn});
    Gestures::PinchOut.Add({this, &FingerCamera::OnPinchOut});
}

void FingerCamera::OnDisable() {
    Gestures::SwipeStart.Remove({this, &FingerCamera::OnDragStart});
    Gestures::Swipe.Remove({this, &FingerCamera::OnDrag});
    Gestures::SwipeEnd.Remove({this, &FingerCamera::OnDragEnd});
    Gestures::PinchIn.Remove({this, &FingerCamera::OnPinchIn});
    Gestures::PinchOut.Remove({this, &FingerCamera::OnPinchOut});
}

void FingerCamera::OnDragStart(const Gesture& gesture) {
    // A running trace would set the node again in LateUpdate and undo the drag.
    if (TraceCamera* trace = TraceCamera::GetInstance()) trace->FinishTrace();
    DragSmoothCD.Stop();
    dragMoveTo = GetNode().Position();
    finger = gesture.start;
    // The way from gesture.start to the current position already counts as the first step.
    OnDrag(gesture);
}

void FingerCamera::OnDrag(const Gesture& gesture) {
    if (dragType != DragType::Normal && dragType != DragType::NormalPlus)
        throw std::logic_error(fmt::format("不支持滑动类型{}", int(dragType)));
    const Vec3 before = dragMoveTo;
    // Old point minus new one: the camera goes against the finger, which keeps the ground under
    // it.
    const Vec3 step = (CameraMathUtil::GetPointInPlane(*cacheCam, finger, {}) -
                       CameraMathUtil::GetPointInPlane(*cacheCam, gesture.position, {})) *
                      dragSensitivity;
    // When the border cuts the step, the glide takes its direction from the way that was left, and
    // its length from crossSensitivity.
    dragSmoothDir = MoveBy(step) ? step : Math_F::Normalized(dragMoveTo - before) * crossSensitivity;
    draggedAt = Time::Exact();
    finger = gesture.position;
}

void FingerCamera::OnDragEnd(const Gesture&) {
    constexpr double rest = 0.1;  // who holds still before lifting the finger wants no glide
    if (dragType != DragType::NormalPlus || Time::Exact() - draggedAt > rest) return;
    DragSmoothCD.ResetOrg(dragSmoothDurationMS);
    DragSmoothCD.Run();
}

bool FingerCamera::MoveBy(Vec3 step) {
    dragMoveTo += step;
    isMoving = true;
    const Vec2 wanted{dragMoveTo.x, dragMoveTo.z};
    if (CouldMoveTo(wanted)) return true;
    const Vec2 nearest = NearestTo(wanted);
    // The Vec2 holds x and z, so nearest.y goes into z and the height stays.
    dragMoveTo = {nearest.x, dragMoveTo.y, nearest.y};
    return false;
}

void FingerCamera::OnUpdate_NormalPlus() {
    DragSmoothCD.Tick(int(Time::Delta() * 1000));
    // The step shrinks with the time left: with org 100 and 75 ms left it is three quarters of
    // dragSmoothDir.
    if (DragSmoothCD.IsRunning() && !DragSmoothCD.IsFinish())
        MoveBy(dragSmoothDir * (float(DragSmoothCD.GetLeft()) / float(DragSmoothCD.org)));
}

void FingerCamera::Update() {
    OnUpdate_NormalPlus();
    if (!isMoving) return;
    constexpr float lag = 0.066f;
    const float share = Time::Delta() / lag;  // of the rest
    // A frame of 0.033 s covers half of the rest; from 0.066 s on the clamp prevents overshooting.
    const Vec3 next = glm::mix(GetNode().Position(), dragMoveTo, std::clamp(share, 0.0f, 1.0f));
    isMoving = glm::distance(next, dragMoveTo) > 0.01f;
    GetNode().SetPosition(isMoving ? next : dragMoveTo);
}

void FingerCamera::OnPinchIn(const Gesture& gesture) { Pinch(gesture.position, -gesture.pinch); }
void FingerCamera::OnPinchOut(const Gesture& gesture) { Pinch(gesture.position, gesture.pinch); }

void FingerCamera::Pinch(Vec2 pixel, float change) {
    constexpr float centimetres = 2.54f / 96;  // of a pixel
    // A pinch of 100 pixels is about 2.65 cm, which at sensitivity 0.6 takes a half height of 30
    // to about 28.41.
    const float size = cacheCam->halfHeight - change * centimetres * pinchSensitivity;
    const LoadingMgr* boot = LoadingMgr::Inst();
    const bool isLimited = !boot || !boot->debugCamera;
    // A size outside the range is refused, not clamped; zero and below are refused even with
    // debugCamera.
    if (size <= 0 || (isLimited && (size < minOrthographicSize || size > maxOrthographicSize))) return;
    // Has to be read before halfHeight changes: the distance to the point under the same pixel
    // afterwards is the shift that keeps the ground in place.
    const Vec3 held = CameraMathUtil::GetPointInPlane(*cacheCam, pixel, {});
    cacheCam->halfHeight = size;
    dragMoveTo = GetNode().Position();
    MoveBy(held - CameraMathUtil::GetPointInPlane(*cacheCam, pixel, {}));
    StandAt(dragMoveTo);
}

void FingerCamera::StandAt(Vec3 position) {
    GetNode().SetPosition(dragMoveTo = position);
    isMoving = false;
    DragSmoothCD.Stop();
}

void FingerCamera::PointAtScreenCenter(Vec3 point) {
    StandAt(GetNode().Position() + point - CameraMathUtil::GetPointInPlane(*cacheCam, Camera::ScreenSize() / 2.0f, {}));
}

void FingerCamera::PointAtScreenUpCenter(Vec3 point) {
    const Vec2 place = Camera::ScreenSize() * Vec2(0.5f, globalConfig::getInstace().BuildingViewRatioY);
    StandAt(GetNode().Position() + point - CameraMathUtil::GetPointInPlane(*cacheCam, place, {}));
}
