#pragma once
#include "config/bath/bath_guideConfig.h"

// What the other parts of the game may do while the tutorial runs. The save keeps how far it got.
class GuideManager {
public:
    static GuideManager& Instance();

    bool ForceGuideFinished() const;  // the part that holds back buttons, adverts and red dots
    bool CanStartTaskGuide() const;
    bool CanStartCameraFocus() const;  // the build page may move the camera
    bool IsCanClickSceneArea() const;

    bool isGuiding = false;                     // a step is shown
    const bath_guideCell* guideCell = nullptr;  // the step; none before the first one of the run
};
