/*
 * Turns spawn messages into entities that move about the zoo. Init ties three messages to their
 * handlers; the two for visitors go through Spawn, which fetches an entity, registers it as
 * movable, and sets its speed and first state before activating it. Shuttles are handed on to
 * EntityShuttle with their list of passengers.
 */
#include "zoo/SpawnModule.h"

#include "config/bath/globalConfig.h"
#include "framework/EntityManager.h"
#include "zoo/EntityShuttle.h"
#include "zoo/EntityVisitor.h"

namespace {
EntityVisitor& Spawn(EntityFuncType kind, VisitorState firstState) {
    EntityManager& entities = EntityManager::GetInstance();
    // The cast is unchecked: it relies on ResType::Visitor yielding an EntityVisitor.
    auto& visitor = static_cast<EntityVisitor&>(*entities.GetRandomEntity(ResType::Visitor, kind));
    entities.AddToEntityMovables(&visitor);
    visitor.InitAnim();
    visitor.moveSpeed = globalConfig::getInstace().ZooVisitorSpeed;
    visitor.fsmMachine.SetDefaultState(int(firstState));
    visitor.Active();
    return visitor;
}
}  // namespace

void SpawnModule::Init() {
    Listen(&SpawnModule::OnSpawnVisitorFromCar, {GameMessageDefine::SpawnVisitorFromCar});
    Listen(&SpawnModule::OnSpawnVisitorFromGroundParking, {GameMessageDefine::SpawnVisitorFromGroundParking});
    Listen(&SpawnModule::OnSpawnShuttle, {GameMessageDefine::SpawnShuttle});
}

void SpawnModule::OnSpawnVisitorFromCar(const SpawnVisitorFromCar& message) {
    switch (message.stage) {
        case VisitorStage::GotoZoo:
            Spawn(message.funcType, VisitorState::GotoZooEntry);
            return;
        case VisitorStage::GotoParking:
            Spawn(message.funcType, VisitorState::GotoParking);
            return;
    }
    // Both known stages have returned by now, so a bad stage throws before anything is spawned.
    throw std::invalid_argument(fmt::format("VisitorStage 异常{}", int(message.stage)));
}

void SpawnModule::OnSpawnVisitorFromGroundParking(const SpawnVisitorFromGroundParking& message) {
    EntityVisitor& visitor = Spawn(message.funcType, VisitorState::GotoZooEntry);
    // StateVisitorGotoZooEntry looks up the visitor's path by this pair.
    visitor.groundParkingGroupID = message.groupID;
    visitor.groundParkingIdx = message.idx;
}

void SpawnModule::OnSpawnShuttle(const SpawnShuttle& message) { EntityShuttle::Depart(message.shuttleVisitorList); }
