#pragma once
#include "engine/Component.h"
#include "engine/Fields.h"

// On the root of a tree in which the places of a stage are set by hand: keeps root and buildings at the origin.
class LittleZooBuildinPosRoot : public Component {
public:
    bool isYValid = false;
    FIELDS(LittleZooBuildinPosRoot, isYValid)

    // Nobody calls these yet.
    void ProtecteRoot();
};
