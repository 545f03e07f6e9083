#pragma once
#include "engine/Component.h"

// Turns its node about its own x axis, again and again.
class RotationHelper final : public Component {
public:
    float duration = 0;  // of a turn, seconds
    int rotation = 0;    // of a turn, degrees
    template <class V>
    static void Fields(V& v) {
        v("duration", &RotationHelper::duration);
        v("rotation", &RotationHelper::rotation);
    }
    void Start() override;
};
