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
Spots Joined(Spots first, const Spots& second);
Spots Moved(Spots spots, Spot by);
Spot Moved(Spot spot, Spot by);

// Queues of one shape stand in many rooms.
Spots GridQueue(const float (&columns)[3], const float (&rows)[3]);  // column by column, each from rows[0]
Spots GridQueue(Spot head);
Spots LineQueue(Spot head);    // toward -x
Spots CornerQueue(Spot head);  // two steps toward -x, then toward +z
