#pragma once
#include "crossroad/CrossRoadModelManager.h"
#include "framework/Countdowns.h"
#include "framework/Entity.h"
#include "shell/GameModule.h"

// Drives down its lane and is gone.
class EntityCrossRoadCar : public EntityMovable {
public:
    static ObjectPool<EntityCrossRoadCar> pool;
    static const std::vector<EntityCrossRoadCar*>& Driving() { return driving; }

    void Init(Vec3 startPos, Vec3 newEndPos, float speed);
    void Active() override;
    void Deactive() override;
    void Tick(int deltaTimeMS) override;

private:
    static inline std::vector<EntityCrossRoadCar*> driving;
    Vec3 endPos{0};
};

// Sends a car down every lane at once, and another one after each interval.
class CrossRoadCarModule : public GameModule {
public:
    using GameModule::GameModule;
    void Run() override;
    void Tick(int deltaTimeMS) override;

private:
    static void SpawnCar(const CrossRoad& lane);
    std::vector<IntCD> multiCD;  // of the lanes, in their order
};
