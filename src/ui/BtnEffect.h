#pragma once
#include "engine/Node.h"
#include "engine/Tween.h"

// Lets its node swell and shrink without end.
class BtnEffect final : public Component {
public:
    void Start() override { Tween::Scale(GetNode(), GetNode().LocalScale() + Vec3(0.07f), 0.8f).SetLoops(-1, true); }
};
