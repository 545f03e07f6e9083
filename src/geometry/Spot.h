#pragma once
#include <vector>

#include "engine/Vec.h"

// A point of a stage's ground plan. The doors, corridors and seats of a stage are named spots; its places and ways are
// built from them.
struct Spot {
    float x, z;
};
using Spots = std::vector<Spot>;

std::vector<Vec3> OnGround(const Spots& spots);

Spots Reversed(const Spots& spots);
Spots Joined(Spots first, const Spots& second, const Spots& third = {}, const Spots& fourth = {});
Spot Moved(Spot spot, Spot by);
Spots Moved(Spots spots, Spot by);
Spots Moved(Spots spots, const Spots& by);  // each by its own
