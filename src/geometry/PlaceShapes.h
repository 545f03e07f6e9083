#pragma once
#include "geometry/Spot.h"

// Queues, pool sides and seats of one shape recur from room to room and from stage to stage. Queues begin at their
// head.
Spots GridQueue(const float (&columns)[3], const float (&rows)[3]);  // column by column, each from rows[0]
Spots GridQueue(Spot head);
Spots LineQueue(Spot head);    // toward -x
Spots CornerQueue(Spot head);  // two steps toward -x, then toward +z
Spots ChangingQueue(Spot head);
Spots TableQueue(Spot head);
Spots CabinQueue(Spot head);
Spots ArenaQueue(Spot head);

Spots PoolEnd(Spot first);    // four slots toward +z
Spots PoolFront(Spot first);  // three slots toward -x, on the side of -z
Spots PoolBack(Spot first);   // three slots toward -x, on the side of +z
Spots PoolEndFacing(const Spots& slots);
Spots PoolFrontFacing(const Spots& slots);
Spots PoolBackFacing(const Spots& slots);

Spots SaunaAnchors(const Spots& seats);
Spots BarFacing(const Spots& seats);
