/*
 * Copies the main camera's rotation to its node in each Update, except between the messages
 * RotateCameraState_Yes and RotateCameraState_No, when the node keeps its rotation.
 */
#include "camera/ScanceUIRotation.h"

#include "engine/Camera.h"
#include "framework/messages/BuildinMessages.h"

void ScanceUIRotation::Awake() {
    Listen(&ScanceUIRotation::OnRotateCameraState_Yes, {GameMessageDefine::RotateCameraState_Yes});
    Listen(&ScanceUIRotation::OnRotateCameraState_No, {GameMessageDefine::RotateCameraState_No});
    panelTrans = GetNode().Find("SceneButton");
    ShowPanel();
}

void ScanceUIRotation::OnRotateCameraState_No() {
    IsRotateCameraState = false;
    ShowPanel();
}

void ScanceUIRotation::ShowPanel() const {
    // Update calls this throughout the pause, so a panel hidden meanwhile comes back.
    if (panelTrans) panelTrans->SetActive(true);
}

void ScanceUIRotation::Update() {
    if (IsRotateCameraState) return ShowPanel();
    if (const Camera* camera = Camera::Main()) GetNode().SetRotation(camera->GetNode().Rotation());
}
