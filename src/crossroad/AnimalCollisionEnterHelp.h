#pragma once
#include "engine/Component.h"

class EntityCrossRoadAnimal;

// On the collider of an animal: ends the stage when a car touches it.
class AnimalCollisionEnterHelp : public Component {
public:
    EntityCrossRoadAnimal* animal = nullptr;

    void Update() override;
};
