/*
 * Changes the camera's halfHeight by pinches or tweens and keeps currentZoomFactor in step with
 * it. A pinch takes the pan from cameraMovement, zooms around the fingers and gives the pan back
 * at its end. Tweens take half heights, while SetZoom and ZoomIn work in factors from 0 to 1.
 */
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
    // Opens to the far size within a second, which brings the factor to 0.
    SetMaxZoomAnimated(1);
}

void EasyCameraZoom::EnableZoom() {
    if (std::exchange(listeningEvents, true)) return;
    Gestures::PinchIn.Add({this, &EasyCameraZoom::HandleOn_PinchIn});
    Gestures::PinchOut.Add({this, &EasyCameraZoom::HandleOn_PinchOut});
    Gestures::Pinch.Add({this, &EasyCameraZoom::HandleOn_Pinch});
    Gestures::PinchEnd.Add({this, &EasyCameraZoom::HandleOn_PinchEnd});
}

void EasyCameraZoom::DisableZoom() {
    if (!std::exchange(listeningEvents, false)) return;
    Gestures::PinchIn.Remove({this, &EasyCameraZoom::HandleOn_PinchIn});
    Gestures::PinchOut.Remove({this, &EasyCameraZoom::HandleOn_PinchOut});
    Gestures::Pinch.Remove({this, &EasyCameraZoom::HandleOn_Pinch});
    Gestures::PinchEnd.Remove({this, &EasyCameraZoom::HandleOn_PinchEnd});
    // The end of a running pinch won't be heard any more, so the pan has to be returned here.
    GivePanBack();
}

void EasyCameraZoom::HandleOn_Pinch(const Gesture&) {
    // Later events of the same pinch find the pan off and stop here. A pan somebody else took
    // stays theirs.
    if (!cameraMovement || !cameraMovement->ListeningEvents()) return;
    wasCameraMovementEnabled = true;
    cameraMovement->OnDisableFromTutorial();
}

void EasyCameraZoom::HandleOn_PinchEnd(const Gesture&) { GivePanBack(); }

void EasyCameraZoom::GivePanBack() {
    if (std::exchange(wasCameraMovementEnabled, false) && cameraMovement) cameraMovement->OnEnableFromTutorial();
}

void EasyCameraZoom::HandleOn_PinchIn(const Gesture& gesture) { ZoomAt(gesture.position, -gesture.pinch); }
void EasyCameraZoom::HandleOn_PinchOut(const Gesture& gesture) { ZoomAt(gesture.position, gesture.pinch); }

void EasyCameraZoom::ZoomAt(Vec2 pixel, float pinch) {
    const float before = currentZoomFactor;
    const Vec2 place = pixel / Camera::ScreenSize();
    const bool holds = cameraMovement && cameraMovement->IsInitialized() && !cameraMovement->IsLocked();
    // Has to be read before the zoom changes what lies under the fingers.
    const Vec3 held = holds ? cameraMovement->CalculateFocusedPoint(*camera, place.x, place.y) : Vec3(0);
    // With the default speed and sizes, 75 pixels are a factor of 0.1, or 0.6 of half height.
    ZoomIn(pinch / ZOOM_INVERSE_SPEED);
    // At either end of the range the factor stays, and so must the camera.
    if (!holds || currentZoomFactor == before) return;
    cameraMovement->FocusOnWorldPoint(held, place.x, place.y);
    cameraMovement->KeepInBounds();
}

void EasyCameraZoom::SetZoom(float zoomFactor) {
    currentZoomFactor = std::clamp(zoomFactor, 0.0f, 1.0f);
    camera->halfHeight = glm::mix(zoom.x, zoom.y, currentZoomFactor);
}

// The reverse of SetZoom: between 12 and 6, a half height of 9 gives 0.5. The two sizes must
// differ.
float EasyCameraZoom::FactorOf(float halfHeight) const {
    return std::clamp((halfHeight - zoom.x) / (zoom.y - zoom.x), 0.0f, 1.0f);
}

Tween& EasyCameraZoom::TweenTo(float halfHeight, float duration) {
    return Tween::Value([this] { return camera->halfHeight; }, [this](float value) { camera->halfHeight = value; },
                        halfHeight, duration)
        .SetTarget(GetNode());
}

void EasyCameraZoom::SetZoomAnimated(float halfHeight, float duration, Callback completeCallback) {
    TweenTo(halfHeight, duration).OnComplete([this, halfHeight, done = std::move(completeCallback)] {
        // The factor changes only on completion; until then it keeps the value from before the
        // tween.
        currentZoomFactor = FactorOf(halfHeight);
        if (done) done();
    });
}

void EasyCameraZoom::SetZoomAnimatedUpdate(float halfHeight, float duration, Callback updateCallback) {
    TweenTo(halfHeight, duration).OnUpdate([this, halfHeight, updated = std::move(updateCallback)] {
        // The factor takes the goal's value from the first update on, ahead of the size on screen.
        currentZoomFactor = FactorOf(halfHeight);
        if (updated) updated();
    });
}
