#pragma once
#include "config/bath/bath_guideConfig.h"

// The tutorial: which step of it the player is at, and what the other parts of the game may do meanwhile. The save
// keeps the stage that was reached.
class GuideManager {
public:
    static GuideManager& Instance();

    bool ForceGuideFinished() const;  // the part that holds back buttons, adverts and red dots
    bool CanStartTaskGuide() const;
    bool CanStartCameraFocus() const;  // the build page may move the camera
    bool IsCanClickSceneArea() const;

    void ShowGuide(int stage, int step);

    // What happens in the bath house ends the step that waits for it.
    static constexpr int anyStep = 1;       // in place of a building: whatever the step waits for
    void EnterNextGuideFromScene(int val);  // a building that was reached
    void EnterNextGuideFromSceneClick(int building);
    void BeginNewStageGuideFromScene(int stage);

    bool isGuiding = false;  // a step is shown
    int currStage = 0, currStep = 0;
    const bath_guideCell* guideCell = nullptr;  // the step; none before the first one of the run
};
