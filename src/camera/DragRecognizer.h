#pragma once
#include "engine/Input.h"

// What the drags of the scenes ask about the finger.
class DragRecognizer {
public:
    static bool IsPointerOverUIObject() {
        return Input::hitsInterface && Input::hitsInterface(Input::PointerPosition());
    }
};
