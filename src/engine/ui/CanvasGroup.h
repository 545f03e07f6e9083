/*
 * Enters itself in the node's rect while it is enabled, and has the canvas redrawn when its alpha
 * really changes.
 */
#pragma once
#include "engine/Fields.h"
#include "engine/ui/RectTransform.h"

// Fades its node with all below it.
class CanvasGroup final : public Component {
public:
    float alpha = 1;
    FIELDS(CanvasGroup, alpha)

    void SetAlpha(float newAlpha) {
        if (newAlpha == alpha) return;
        alpha = newAlpha;
        if (RectTransform* rect = GetNode().Rect()) rect->Redraw();
    }
    void OnEnable() override { Join(this); }
    void OnDisable() override { Join(nullptr); }

private:
    // Null takes the group out again. On a node without a rect nothing happens.
    void Join(const CanvasGroup* group) {
        RectTransform* rect = GetNode().Rect();
        if (!rect) return;
        rect->parts.group = group;
        rect->Redraw();
    }
};
