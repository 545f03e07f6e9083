#pragma once
#include "config/bath/bath_guideConfig.h"
#include "engine/Node.h"
#include "framework/Singleton.h"

class Button;

// The tutorial: which step of it the player is at, and what the other parts of the game may do meanwhile. The save
// keeps the stage that was reached; a restart begins that one again.
class GuideManager : public Singleton<GuideManager> {
public:
    static GuideManager& Instance() { return GetInstance(); }

    bool ForceGuideFinished() const;  // the part that holds back buttons, adverts and red dots
    bool CanStartTaskGuide() const;
    bool CanStartCameraFocus() const;  // the build page may move the camera
    bool IsCanClickSceneArea() const;

    void ShowGuide(int stage, int step);
    void ExitCurrGuide();   // it was read, or its control was clicked
    void SkipDeadButton();  // one that can't be pressed any more

    // What happens in the bath house ends the step that waits for it.
    static constexpr int anyStep = 1;       // in place of a building: whatever the step waits for
    void EnterNextGuideFromScene(int val);  // a building that was reached
    void EnterNextGuideFromSceneClick(int building);
    void BeginNewStageGuideFromScene(int stage);

    bool isGuiding = false;  // a step is shown
    int currStage = 0, currStep = 0;
    const bath_guideCell* guideCell = nullptr;  // the step; none before the first one of the run
    Ref<Node> guideObj;                         // the control to click

private:
    void EnterGuideState();
    void ExecuteGuideEvent();
    void ExecuteGuideTriggerEvent() const;
    void ShowNextGuide();
    static void ShowGuideUI();
    void ShowHightLight();
    void CancelHightLight();
    void OnClickGuideUIBtn();
    void FocusCamera();
    void RepeatReport() const;

    int currUpgradeNum = 0;  // clicks of this step
};
