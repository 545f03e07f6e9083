#pragma once
#include "engine/Fields.h"
#include "engine/Node.h"

// Circles what the zoo shows its player, from each time it is switched on. Each step shows everything from a new side:
// on a machine that can't draw that fast enough it soon rests.
class RotationCamera final : public Component {
public:
    Vec3 skewingVector{50, 35, 0};  // where it begins, seen from there
    float RotationSpeed = 30;       // degrees a second
    FIELDS(RotationCamera, skewingVector, RotationSpeed)
    void OnEnable() override;
    void Update() override;

private:
    Ref<Node> selectCenter;
    int steps = 0;
    bool isTooSlow = false;
};
