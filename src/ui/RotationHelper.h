#pragma once
#include "engine/Component.h"
#include "engine/Fields.h"

// Turns its node about its own x axis, again and again.
class RotationHelper final : public Component {
public:
    float duration = 0;  // of a turn, seconds
    int rotation = 0;    // of a turn, degrees
    FIELDS(RotationHelper, duration, rotation)
    void Start() override;
};
