/*
 * Turns a press that began beside the interface into the messages that set the team going and stop
 * it. The press is followed until its release, wherever it slides meanwhile.
 */
#include "crossroad/CrossRoadGameAnimalControl.h"

#include "crossroad/CrossRoadModelManager.h"
#include "crossroad/CrossRoadStageManager.h"
#include "engine/Input.h"
#include "engine/Time.h"
#include "framework/messages/ZooMessages.h"

namespace {
bool IsCameraMoving() { return CrossRoadModelManager::GetInstance().isCameraMoving; }
}  // namespace

void CrossRoadGameAnimalControl::Update() {
    const float longPress = CrossRoadStageManager::GetInstance()->buttonClickLongPressTime;
    if (Input::PointerDown() && !Input::IsOverInterface(0)) {
        isFollowed = true;
        heldSeconds = 0;
        OnFingerDown();
    }
    if (!isFollowed) return;
    const float before = heldSeconds;
    heldSeconds += Time::Delta();
    // True only in the frame that crosses the limit: with 0.3 seconds, the step from 0.29 to 0.31
    // counts and no later one does.
    if (before < longPress && heldSeconds >= longPress) OnLongPress();
    if (!Input::PointerUp()) return;
    isFollowed = false;
    OnFingerUp();
}

void CrossRoadGameAnimalControl::OnFingerDown() {
    // A press refused here leaves isFingerUp true, so its long press sends nothing either.
    if (IsCameraMoving() || !isFingerUp) return;
    isFingerUp = false;
    Send(GameMessageDefine::CrossRoadAnimalTeamMove);
}

// Who was still closing up when the finger came down sets out now.
void CrossRoadGameAnimalControl::OnLongPress() {
    if (!IsCameraMoving() && !isFingerUp) Send(GameMessageDefine::CrossRoadAnimalTeamMove);
}

void CrossRoadGameAnimalControl::OnFingerUp() {
    isFingerUp = true;
    if (!IsCameraMoving()) Send(GameMessageDefine::CrossRoadAnimalTeamStopMove);
}
