#pragma once
#include "ui/GuideHighlightMask.h"

// The hole of a guide that closes from the whole screen onto its control.
class CircleShaderController final : public GuideHighlightMask {
public:
    float _shrinkTime = 0.5f;  // seconds
    void ChangeTarget(Node& target);

protected:
    float StillAround() const override { return _currentRadius; }

private:
    float _currentRadius = 0;
};
