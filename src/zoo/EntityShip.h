#pragma once
#include "framework/EntityWalker.h"

// A ship, in some towns a train, that brings many visitors at once and leaves again.
class EntityShip : public EntityWalker {
public:
    static ObjectPool<EntityShip> pool;
    EntityShip();

    int maxSpawnVisitorNum = 0;  // who comes with it

    // Nobody calls these yet.
    static void GetoffVisitor(int maxSpawnVisitorNum);
};
