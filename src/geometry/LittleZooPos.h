#pragma once
#include "engine/Component.h"

// On a node of a stage's tree of places that must itself stay at the origin.
class LittleZooPos : public Component {
public:
    // Nobody calls these yet.
    void ProtecteRoot();
};
