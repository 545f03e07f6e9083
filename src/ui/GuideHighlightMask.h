#pragma once
#include "engine/Component.h"
#include "engine/Fields.h"
#include "engine/Node.h"
#include "engine/Rect.h"

// The clear hole in the dark of a tutorial: it lies around one control, wherever that goes, with a finger that taps it.
// Sits on the node whose look is the dark with its hole.
class GuideHighlightMask : public Component {
public:
    Ref<Node> arrow;   // the control that stays open
    Ref<Node> finger;  // points up
    FIELDS(GuideHighlightMask, arrow, finger)

    void Show(Node& control, bool isFromAbove);  // where the finger comes from, if there is room
    bool IsOpenAt(Vec2 pixel) const;             // a touch there is for the control
    void LateUpdate() override;

protected:
    virtual float StillAround() const { return 0; }  // units, while the hole closes

private:
    void PlaceFinger(const Rect& control) const;

    bool isFromAbove = false;
    Vec2 center{0}, size{100};  // of the hole
    Vec2 screen{0};
};
