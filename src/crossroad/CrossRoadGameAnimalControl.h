#pragma once
#include "engine/Component.h"

// The player's thumb: the team walks while it is held beside the interface. While the camera moves nobody sets out.
class CrossRoadGameAnimalControl : public Component {
public:
    void Update() override;

private:
    void OnFingerDown();
    void OnLongPress();
    void OnFingerUp();

    bool isFingerUp = true;   // no press leads the team
    bool isFollowed = false;  // a press that began beside the interface
    float heldSeconds = 0;
};
