#pragma once
#include "engine/Component.h"

// On the collider of an animal: ends the stage when a car touches it.
class AnimalCollisionEnterHelp : public Component {
public:
    void Update() override;
};
