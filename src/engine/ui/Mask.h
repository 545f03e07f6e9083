#pragma once
#include "engine/ui/RectTransform.h"

// Cuts off what lies outside its node.
class Mask : public Component {
public:
    void OnEnable() override { Set(true); }
    void OnDisable() override { Set(false); }

private:
    void Set(bool on) {
        RectTransform* rect = GetNode().Rect();
        if (!rect) return;
        rect->parts.masks = on;
        rect->Redraw();
    }
};
