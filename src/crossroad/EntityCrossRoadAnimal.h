#pragma once
#include "engine/Tween.h"
#include "framework/Entity.h"
#include "framework/messages/MessageListener.h"
#include "framework/SimpleAnimation.h"
#include "framework/SimpleParticle.h"

// One of the column. All hear the same two messages: walk, and wait. Who has set out over a road walks on; the others
// close up before it. Who has arrived before the next road looks back until all are there.
class EntityCrossRoadAnimal : public EntityMovable, public MessageListener {
public:
    static ObjectPool<EntityCrossRoadAnimal> pool;

    void Init(int newIdxInTeam);  // in its place before the first road
    void Active() override;
    void Deactive() override;
    void Tick(int deltaTimeMS) override;

    void BeHit(const EntityMovable& car);  // it flies over its bonnet
    void Stand();                          // somebody was hit

    bool IsPassed(Vec3 place) const { return position().z >= place.z - 0.001f; }

private:
    // What it does; a new stage begins with none of it.
    struct State {
        bool isMoving = false;
        Vec3 targetPos{0};
        bool isPassedRoad = false;          // it has set out over the current road
        bool isArrivedNextRoadPos = false;  // and is over it
        bool arrivedLastPos = false;        // over the last one: it runs to its place at the end
        bool isRotateback = false, isRotateForward = false;
        float rotateAngle = 0;     // away from the way
        float waitFrameCount = 0;  // sixtieths of a second, before it turns to the way again
        size_t nextWaypoint = 0;   // at the end
    };

    void OnCrossRoadAnimalTeamMove();
    void OnCrossRoadAnimalTeamStopMove();
    void Tick_Move(int deltaTimeMS);
    void Tick_RotateBack(int deltaTimeMS);
    void Tick_RotateForward(int deltaTimeMS);
    void Tick_RunToEnd(int deltaTimeMS);
    void ArriveAtNextRoad();
    void RunToEndPoint();
    void ArriveAtEndSpot();
    void TurnTo(float angle);
    void Play(std::string_view clip);

    bool IsLeader() const { return idxInTeam == 0; }
    bool IsLast() const;
    static Vec3 FirstPos(int road);  // where the leader waits before a road
    static Vec3 LastRoadPos();

    State state;
    int idxInTeam = 0;
    float moveSpeedBak = 0;
    SimpleAnimation simpleAnimation;
    std::string_view clip;
    SimpleParticle runEffSp;
    TweenRef flight;
};
