#pragma once
#include "engine/Vec.h"

// A component that reacts to fingers. A touch goes to the nearest one from the touched graphic upwards. Points are in
// reference units of the screen, from its lower left corner.
class PointerHandler {
public:
    virtual ~PointerHandler() = default;
    virtual void OnPointerDown(Vec2) {}
    virtual void OnPointerUp(Vec2) {}  // also when it was hidden meanwhile
    virtual void OnPointerExit() {}    // the finger has left it
    virtual void OnPointerClick() {}   // pressed and lifted on it, without dragging
};

class DragHandler {
public:
    virtual ~DragHandler() = default;
    virtual void OnDragBegin(Vec2) {}
    virtual void OnDrag(Vec2 delta) = 0;
    virtual void OnDragEnd() {}
};
