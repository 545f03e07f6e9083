#pragma once
#include "engine/Node.h"
#include "framework/messages/MessageListener.h"

// Turns a thing of the scene with the camera, so that it is always seen from the same side; not while the camera
// circles something. Its child "SceneButton" is shown. Canvases of the world need none.
class ScanceUIRotation : public Component, public MessageListener {
public:
    void Awake() override;
    void OnDestroy() override { StopListening(); }
    void Update() override;

private:
    void OnRotateCameraState_Yes() { IsRotateCameraState = true; }
    void OnRotateCameraState_No();
    void ShowPanel() const;
    bool IsRotateCameraState = false;
    Ref<Node> panelTrans;
};
