#pragma once
#include "engine/Component.h"
#include "engine/Vec.h"

// Spins its node about the vertical axis.
class Rotate final : public Component {
public:
    void Start() override;
    void Update() override;

private:
    Vec3 angle{0};  // degrees
};
