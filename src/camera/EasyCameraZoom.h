#pragma once
#include <functional>

#include "camera/EasyCameraMove.h"

class Tween;

// Zooms the stage camera between two sizes, by pinches and for pages. Holds the pan while two fingers are down. Sits on
// the stage camera.
class EasyCameraZoom : public Component {
public:
    using Callback = std::function<void()>;

    Ref<Camera> camera;
    Vec2 zoom{12, 6};  // half heights at factor 0 (MaxZoom, far) and 1 (MinZoom, near)
    Ref<EasyCameraMove> cameraMovement;
    float ZOOM_INVERSE_SPEED = 750;  // pixels of a pinch from one end to the other
    template <class V>
    static void Fields(V& v) {
        v("Camera", &EasyCameraZoom::camera);
        v("_zoom", &EasyCameraZoom::zoom);
        v("cameraMovement", &EasyCameraZoom::cameraMovement);
        v("ZOOM_INVERSE_SPEED", &EasyCameraZoom::ZOOM_INVERSE_SPEED);
    }

    float MaxZoom() const { return zoom.x; }
    float MinZoom() const { return zoom.y; }

    void SetZoom(float zoomFactor);
    void ZoomIn(float zoomDelta) { SetZoom(currentZoomFactor + zoomDelta); }
    void SetZoomAnimated(float halfHeight, float duration, Callback completeCallback = {});
    void SetMaxZoomAnimated(float duration, Callback completeCallback = {}) {
        SetZoomAnimated(MaxZoom(), duration, std::move(completeCallback));
    }
    void SetMinZoomAnimated(float duration, Callback completeCallback = {}) {
        SetZoomAnimated(MinZoom(), duration, std::move(completeCallback));
    }

    void EnableZoom();
    void DisableZoom();
    void HandleOn_PinchIn(const Gesture& gesture);
    void HandleOn_PinchOut(const Gesture& gesture);
    void HandleOn_Pinch(const Gesture& gesture);
    void HandleOn_PinchEnd(const Gesture& gesture);

    void OnEnable() override;
    void OnDisable() override { DisableZoom(); }

    // Nobody calls these yet.
    float CurrentZoomFactor() const { return currentZoomFactor; }
    void ZoomOut(float delta) { SetZoom(currentZoomFactor - delta); }
    void SetZoomAnimatedUpdate(float halfHeight, float duration, Callback updateCallback = {});
    bool ListeningEvents() const { return listeningEvents; }
    void EnableZoomFromTutorial() { EnableZoom(); }
    void DisableZoomFromTutorial() { DisableZoom(); }

private:
    void ZoomAt(Vec2 pixel, float pinch);  // what is there stays there
    Tween& TweenTo(float halfHeight, float duration);
    float FactorOf(float halfHeight) const;
    void GivePanBack();

    float currentZoomFactor = 0;
    bool listeningEvents = false;
    bool initialized = false;
    bool wasCameraMovementEnabled = false;  // this pinch took the pan
};
