/*
 * Holds the camera at a fixed offset from a traced node, set anew in each LateUpdate. BeginTrace
 * starts this directly, GlideTo after a tween; both call FinishTrace first, so that tween and
 * trace don't compete for the position.
 */
#include "camera/TraceCamera.h"

#include <utility>

#include "camera/CameraMathUtil.h"
#include "camera/FingerCamera.h"
#include "engine/Camera.h"
#include "framework/Const.h"

Vec3 TraceCamera::PointAtScreenCenterPos(Vec3 point) const {
    const Camera& camera = *GetNode().Get<Camera>();
    return GetNode().Position() + point - CameraMathUtil::GetPointInPlane(camera, Camera::ScreenSize() / 2.0f, {});
}

void TraceCamera::BeginTrace(Node* traced) {
    FinishTrace();
    if (!traced) return;
    const Vec3 position = PointAtScreenCenterPos(traced->Position());
    // Also ends the finger's easing and glide, which would otherwise go on moving the node.
    if (FingerCamera* finger = FingerCamera::GetInstance()) finger->StandAt(position);
    tracedTrans = traced;
    beginTraceOffset = traced->Position() - position;
}

void TraceCamera::GlideTo(Node* traced, float seconds) {
    FinishTrace();
    if (!traced) return;
    // On completion BeginTrace measures again, since the node may have moved during the glide.
    glide = Tween::Move(GetNode(), PointAtScreenCenterPos(traced->Position()), seconds)
                .OnComplete([this, traced = Ref<Node>(traced)] { BeginTrace(traced); });
}

void TraceCamera::FinishTrace() {
    glide.Stop();
    tracedTrans = nullptr;
}

void TraceCamera::LateUpdate() {
    if (!tracedTrans) return;
    if (tracedTrans->Position() != Const::Invisible_Postion)
        GetNode().SetPosition(tracedTrans->Position() - beginTraceOffset);
    else if (!std::exchange(isModifiedOtherCtr, true))
        FinishTrace();  // later it waits until the node is back
}

void TraceCamera::Init(const std::vector<Component*>& otherCtrs) {
    for (Component* controller : otherCtrs) controller->SetEnabled(false);
}
