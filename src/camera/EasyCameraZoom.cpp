#if __has_include("engine/Gestures.h")
#include "camera/EasyCameraZoom.h"

#include <algorithm>

#include "engine/Camera.h"
#include "engine/Gestures.h"
#include "engine/Node.h"
#include "engine/Tween.h"

void EasyCameraZoom::OnEnable() {
    if (!std::exchange(initialized, true)) currentZoomFactor = 1;
    if (listeningEvents) return;
    EnableZoom();
    SetMaxZoomAnimated(1);
}

void EasyCameraZoom::EnableZoom() {
    if (std::exchange(listeningEvents, true)) return;
    Gestures& gestures = Gestures::Get();
    gestures.pinchIn.Add({this, &EasyCameraZoom::HandleOn_PinchIn});
    gestures.pinchOut.Add({this, &EasyCameraZoom::HandleOn_PinchOut});
    gestures.pinch.Add({this, &EasyCameraZoom::HandleOn_Pinch});
    gestures.pinchEnd.Add({this, &EasyCameraZoom::HandleOn_PinchEnd});
}

void EasyCameraZoom::DisableZoom() {
    if (!std::exchange(listeningEvents, false)) return;
    Gestures& gestures = Gestures::Get();
    gestures.pinchIn.Remove({this, &EasyCameraZoom::HandleOn_PinchIn});
    gestures.pinchOut.Remove({this, &EasyCameraZoom::HandleOn_PinchOut});
    gestures.pinch.Remove({this, &EasyCameraZoom::HandleOn_Pinch});
    gestures.pinchEnd.Remove({this, &EasyCameraZoom::HandleOn_PinchEnd});
    GivePanBack();
}

void EasyCameraZoom::HandleOn_Pinch(const Gesture&) {
    if (!cameraMovement || !cameraMovement->ListeningEvents()) return;
    wasCameraMovementEnabled = true;
    cameraMovement->OnDisableFromTutorial();
}

void EasyCameraZoom::HandleOn_PinchEnd(const Gesture&) { GivePanBack(); }

void EasyCameraZoom::GivePanBack() {
    if (std::exchange(wasCameraMovementEnabled, false) && cameraMovement) cameraMovement->OnEnableFromTutorial();
}

void EasyCameraZoom::HandleOn_PinchIn(const Gesture& gesture) { ZoomOut(gesture.delta / ZOOM_INVERSE_SPEED); }
void EasyCameraZoom::HandleOn_PinchOut(const Gesture& gesture) { ZoomIn(gesture.delta / ZOOM_INVERSE_SPEED); }

void EasyCameraZoom::SetZoom(float zoomFactor) {
    currentZoomFactor = std::clamp(zoomFactor, 0.0f, 1.0f);
    Camera->halfHeight = glm::mix(zoom.x, zoom.y, currentZoomFactor);
}

float EasyCameraZoom::FactorOf(float halfHeight) const {
    return std::clamp((halfHeight - zoom.x) / (zoom.y - zoom.x), 0.0f, 1.0f);
}

Tween& EasyCameraZoom::TweenTo(float halfHeight, float duration) {
    return Tween::Value([this] { return Camera->halfHeight; }, [this](float value) { Camera->halfHeight = value; },
                        halfHeight, duration)
        .SetTarget(GetNode());
}

void EasyCameraZoom::SetZoomAnimated(float halfHeight, float duration, Callback completeCallback) {
    TweenTo(halfHeight, duration).OnComplete([this, halfHeight, done = std::move(completeCallback)] {
        currentZoomFactor = FactorOf(halfHeight);
        if (done) done();
    });
}

void EasyCameraZoom::SetZoomAnimatedUpdate(float halfHeight, float duration, Callback updateCallback) {
    TweenTo(halfHeight, duration).OnUpdate([this, halfHeight, updated = std::move(updateCallback)] {
        currentZoomFactor = FactorOf(halfHeight);
        if (updated) updated();
    });
}
#endif
