#pragma once
#include "framework/messages/MessageListener.h"
#include "framework/messages/ZooMessages.h"
#include "framework/SimpleAnimation.h"
#include "zoo/GroundParking.h"

// A pooled car that drives a road; its model moves as long as it does.
class EntityCar : public EntityMovable {
public:
    void Active() override;
    void Deactive() override;
    void Tick(int deltaTimeMS) override;

protected:
    explicit EntityCar(FollowPathRightAngles& followPath) : road(followPath) {}

private:
    bool IsSomebodyAhead() const;

    FollowPathRightAngles& road;
    SimpleAnimation anim;
};

// Brings a visitor to the cars below the ground, or comes from there for one who leaves.
class EntityVisitorCar : public EntityCar {
public:
    static ObjectPool<EntityVisitorCar> pool;
    EntityVisitorCar() : EntityCar(followPath) {}
    FollowPathRightAngles followPath;
};

// Parks before the zoo, lets its visitor out and waits until one comes back to its space.
class EntityGroundParkingCar : public EntityCar, public MessageListener {
public:
    static ObjectPool<EntityGroundParkingCar> pool;
    EntityGroundParkingCar() : EntityCar(followPath) {}
    void DriveTo(const ParkingSpace& space);
    void Deactive() override;

private:
    enum class FollowPathSuperMarketSimplyState { InParkingSpace, StayParking, OutParkingSpace, Leaving };
    struct FollowPathSuperMarketSimply : FollowPathRightAngles {
        void WhenArrivedEndPos() override { static_cast<EntityGroundParkingCar*>(ownerEntity)->WhenArrivedEnd(); }
    };
    void WhenArrivedEnd();
    void OnBroadcastLetGroundParingCarLeave(const MessageGroundParkingSpace& message);

    FollowPathSuperMarketSimply followPath;
    FollowPathSuperMarketSimplyState state{};
    int groundParkingGroupID = 0;
    int groundParkingIdx = 0;
};
