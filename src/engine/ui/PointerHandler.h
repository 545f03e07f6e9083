#pragma once
#include "engine/Vec.h"

// A component that reacts to fingers. A touch goes to the nearest one from the touched graphic upwards. Points are
// pixels.
class PointerHandler {
public:
    virtual void OnPointerDown(Vec2) {}
    virtual void OnPointerUp(Vec2) {}  // also when it was hidden meanwhile, or a list has taken the finger over
    virtual void OnPointerExit() {}    // the finger has left it
    virtual void OnPointerClick() {}   // pressed and lifted on it

protected:
    ~PointerHandler() = default;
};

// A component that is dragged, such as a list. It takes the finger over from the button that was pressed.
class DragHandler {
public:
    virtual void OnDragBegin(Vec2) {}
    virtual void OnDrag(Vec2 pixels) = 0;
    virtual void OnDragEnd() {}

protected:
    ~DragHandler() = default;
};
