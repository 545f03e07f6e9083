#pragma once
#include "engine/Component.h"

// Holds the marks of the stage camera: it stands at the origin of the world, so that their local places are those in
// the world.
class EasyCameraParam : public Component {
public:
    void Awake() override;
};
