#pragma once
#include "engine/Vec.h"

// Where the pens of the zoo stand.
struct LittleZooPosManager {
    static Vec3 GetPos(int littleZooID);  // the same in every scene; the origin when there is no such pen
};
