/*
 * Drives the cars along their roads and holds them while a visitor from the ground parking is
 * close in front. A ground parking car goes through its states in one direction: in, parked,
 * backing out, leaving. Arrivals move it on through WhenArrivedEnd, except from the parked state,
 * which ends with a broadcast for its space. DriveTo starts the round, and removal from the
 * EntityManager ends it.
 */
#include "zoo/EntityVisitorCar.h"

#include <algorithm>

#include "framework/EntityManager.h"

ObjectPool<EntityVisitorCar> EntityVisitorCar::pool;
ObjectPool<EntityGroundParkingCar> EntityGroundParkingCar::pool;

void EntityCar::Active() {
    EntityMovable::Active();
    anim.Init(mainSceneObject.Get());
    road.Run();
}

void EntityCar::Deactive() {
    EntityMovable::Deactive();
    road.Stop();
}

void EntityCar::Tick(int deltaTimeMS) {
    if (!CouldActive()) return;
    // The road is held by leaving out its tick and not by Stop, so the car goes on from the same
    // point when the way is free.
    if (!IsSomebodyAhead()) road.Tick(deltaTimeMS);
    if (road.IsRunning() != anim.GetAutoPlay()) anim.SetAutoPlay(road.IsRunning());
}

// Right before the bumper, or behind a car that backs out. Who has got past that is let go by driving on.
bool EntityCar::IsSomebodyAhead() const {
    constexpr float bumper = 2.4f, gap = 2.4f, halfWidth = 2;
    if (!road.IsRunning()) return false;
    // A car that backs out looks behind itself, so the direction is turned round.
    const Vec3 here = position(), ahead = road.IsForward() ? forward() : -forward();
    return std::ranges::any_of(EntityManager::GetInstance().Movables(), [&](const EntityMovable* other) {
        if (EntityFuncType(other->entityFuncType) != EntityFuncType::Visitor_From_GroundParking) return false;
        const Vec3 way = other->position() - here;
        const float far = glm::dot(way, ahead);
        // What is left of the way after taking off its part along the direction is the distance to
        // the side. A visitor 3 ahead and 1 aside halts the car, as 3 lies between 2.4 and 4.8 and
        // 1 is below 2; one 5 ahead does not.
        return far > bumper && far < bumper + gap && glm::length(way - far * ahead) < halfWidth;
    });
}

void EntityGroundParkingCar::DriveTo(const ParkingSpace& space) {
    groundParkingGroupID = space.groupID;
    groundParkingIdx = space.idx;
    state = FollowPathSuperMarketSimplyState::InParkingSpace;
    const GroundParingSpacePathUnit& unit = GroundParking::GetPathUnit(space.groupID, space.idx);
    followPath.Init(this, fmt::format("{}/{}", space.groupID, space.idx), unit.inPath, unit.inPathRac, moveSpeed);
    Listen(&EntityGroundParkingCar::OnBroadcastLetGroundParingCarLeave,
           {GameMessageDefine::BroadcastLetGroundParingCarLeave});
    // Active runs the road, so the path must have been set up before.
    Active();
}

void EntityGroundParkingCar::Deactive() {
    // The object is pooled: without this a car out of use would still hear the broadcasts.
    StopListening();
    EntityCar::Deactive();
}

void EntityGroundParkingCar::WhenArrivedEnd() {
    using enum FollowPathSuperMarketSimplyState;
    const int group = groundParkingGroupID, idx = groundParkingIdx;
    const GroundParingSpacePathUnit& unit = GroundParking::GetPathUnit(group, idx);
    switch (state) {
        case InParkingSpace:
            // The state changes before the messages go out, so a call to leave that follows from
            // them finds the car parked.
            state = StayParking;
            followPath.Stop();
            Send(GameMessageDefine::ParkingCarInGroundParking, {group, idx});
            Send(GameMessageDefine::SpawnVisitorFromGroundParking,
                 {VisitorStage::GotoParking, EntityFuncType::Visitor_From_GroundParking, group, idx});
            break;
        case StayParking:
            break;
        case OutParkingSpace:
            state = Leaving;
            followPath.Drive(unit.outPath, unit.outPathRac, true);
            // Sent when the car has finished backing out, not when it is called.
            Send(GameMessageDefine::LetGroundParingCarLeave, {group, idx});
            break;
        case Leaving:
            followPath.Stop();
            EntityManager::GetInstance().RemoveFromEntityMovables(this);
            break;
    }
}

void EntityGroundParkingCar::OnBroadcastLetGroundParingCarLeave(const MessageGroundParkingSpace& message) {
    using enum FollowPathSuperMarketSimplyState;
    // The broadcast reaches every listening car, so each compares the space with its own. A car
    // still driving in, or already on its way out, ignores it.
    if (message.groupID != groundParkingGroupID || message.idx != groundParkingIdx || state != StayParking) return;
    state = OutParkingSpace;
    const GroundParingSpacePathUnit& unit = GroundParking::GetPathUnit(message.groupID, message.idx);
    followPath.Drive(unit.inPathReverse, unit.inPathBackRac, false);
    // Arriving in the space stopped the path, so it has to be started again; the later change from
    // backing out to leaving follows without a stop.
    followPath.Run();
}
