#pragma once
#include "framework/EntityWalker.h"
#include "framework/messages/ZooMessages.h"

// Takes visitors from the exit gates to their cars, and drives back.
class EntityShuttle : public EntityWalker {
public:
    static ObjectPool<EntityShuttle> pool;
    EntityShuttle();
    static void Depart(const std::vector<ShuttleVisitor>& passengers);
    void Tick(int deltaTimeMS) override;

    std::vector<ShuttleVisitor> shuttleVisitorList;  // who is in it
};
