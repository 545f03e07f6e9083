/*
 * Keeps the camera at the offset it has in the scene from the point it is told to show, either at
 * once or by a tween that holds isCameraMoving true and announces its end.
 */
#include "crossroad/CrossRoadCameraController.h"

#include "crossroad/CrossRoadModelManager.h"
#include "engine/Camera.h"
#include "engine/Node.h"
#include "framework/messages/ZooMessages.h"

void CrossRoadCameraController::Awake() {
    SingletonComponent::Awake();
    offset = GetNode().Position();
}

void CrossRoadCameraController::LookAt(Vec3 place) {
    // A tween left running would carry the camera off again.
    move.Stop();
    CrossRoadModelManager::GetInstance().isCameraMoving = false;
    GetNode().SetPosition(place + offset);
}

void CrossRoadCameraController::SetLongestStep(float length) { GetNode().Get<Camera>()->ahead = {0, 0, length}; }

void CrossRoadCameraController::MoveCamera(Vec3 lookAt) {
    CrossRoadModelManager::GetInstance().isCameraMoving = true;
    move = Tween::Move(GetNode(), lookAt + offset, moveDuration).SetEase(Ease::InSine).OnComplete([] {
        CrossRoadModelManager::GetInstance().isCameraMoving = false;
        Send(GameMessageDefine::CrossRoadCameraStopMove);
    });
}
