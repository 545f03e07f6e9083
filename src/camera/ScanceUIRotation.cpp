#include "camera/ScanceUIRotation.h"

#include "engine/Camera.h"
#include "engine/Node.h"
#include "framework/messages/BuildinMessages.h"

void ScanceUIRotation::Awake() {
    Listen(&ScanceUIRotation::OnRotateCameraState_Yes, {GameMessageDefine::RotateCameraState_Yes});
    Listen(&ScanceUIRotation::OnRotateCameraState_No, {GameMessageDefine::RotateCameraState_No});
}

void ScanceUIRotation::Update() {
    const Camera* camera = Camera::Main();
    if (camera && !IsRotateCameraState) GetNode().SetRotation(camera->GetNode().Rotation());
}
