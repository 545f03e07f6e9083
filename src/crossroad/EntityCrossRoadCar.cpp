/*
 * Drives cars straight down their lanes, one countdown to a lane. The module gives a car its way
 * with Init before Active, and only then adds it to the entity manager. A car that reaches its end
 * removes itself, while Active and Deactive keep the shared list behind Driving().
 */
#include "crossroad/EntityCrossRoadCar.h"

#include "engine/Chance.h"
#include "framework/EntityManager.h"

ObjectPool<EntityCrossRoadCar> EntityCrossRoadCar::pool;

void EntityCrossRoadCar::Init(Vec3 startPos, Vec3 newEndPos, float speed) {
    constexpr float size = 1 / 1.9f;  // of a car in the zoo
    endPos = newEndPos;
    moveSpeed = speed;
    GetTrans()->SetLocalScale(Vec3(size));
    SetPosition(startPos);
    LookAt(endPos);
}

void EntityCrossRoadCar::Active() {
    EntityMovable::Active();
    driving.push_back(this);
}

void EntityCrossRoadCar::Deactive() {
    std::erase(driving, this);
    EntityMovable::Deactive();
}

void EntityCrossRoadCar::Tick(int deltaTimeMS) {
    if (!CouldActive()) return;
    // deltaTimeMS is in thousandths: a speed of 6 for 50 ms makes a step of 0.3.
    const float left = glm::distance(position(), endPos), step = moveSpeed * float(deltaTimeMS) / 1000;
    // Must come before the division below: a car that stands at its end has nothing left to drive,
    // so it leaves here.
    if (left <= step) return EntityManager::GetInstance().RemoveFromEntityMovables(this);
    SetPosition(glm::mix(position(), endPos, step / left));
}

void CrossRoadCarModule::Run() {
    GameModule::Run();
    // Running again keeps the countdowns and sends no second wave.
    if (!multiCD.empty()) return;
    for (const CrossRoad& lane : CrossRoadModelManager::GetInstance().roadModel.crossRoadList) {
        multiCD.emplace_back(lane.spawnCarCDVal).Run();
        SpawnCar(lane);
    }
}

void CrossRoadCarModule::Tick(int deltaTimeMS) {
    if (!CouldRun()) return;
    // Index i means the same lane in both lists, so the lanes must keep their number and order
    // after Run.
    for (size_t i = 0; i < multiCD.size(); i++) {
        multiCD[i].Tick(deltaTimeMS);
        if (!multiCD[i].IsFinish()) continue;
        SpawnCar(CrossRoadModelManager::GetInstance().roadModel.crossRoadList[i]);
        multiCD[i].Reset();
    }
}

void CrossRoadCarModule::SpawnCar(const CrossRoad& lane) {
    EntityManager& entities = EntityManager::GetInstance();
    auto* car = static_cast<EntityCrossRoadCar*>(entities.GetRandomEntity(ResType::Car, EntityFuncType::CrossRoadCar));
    car->Init(lane.startPos, lane.endPos, Chance::Rules().Range(lane.minCarSpeed, lane.maxCarSpeed));
    car->Active();
    entities.AddToEntityMovables(car);
}
