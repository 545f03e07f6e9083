/*
 * Walks an animal over the roads and on to its spot in the end place. Messages only set a target
 * and isMoving; Tick does the walking and turning. When the last animal reaches the next waiting
 * place, it sends the camera there and has the others turn forward; the leader, when done, makes
 * the next road the current one. Behind the last road each animal runs on by itself, and the one
 * that completes the count reports the arrival. What they share, such as the current road and who
 * has set out, lies in CrossRoadAnimalTeamModel.
 */
#include "crossroad/EntityCrossRoadAnimal.h"

#include <algorithm>

#include "crossroad/CrossRoadCameraController.h"
#include "crossroad/CrossRoadModelManager.h"
#include "crossroad/CrossRoadStageManager.h"
#include "framework/messages/ZooMessages.h"

ObjectPool<EntityCrossRoadAnimal> EntityCrossRoadAnimal::pool;

namespace {
constexpr float framesPerMS = 0.06f;  // the game's measures count frames of a sixtieth of a second

CrossRoadModelManager& Model() { return CrossRoadModelManager::GetInstance(); }
CrossRoadAnimalTeamModel& Team() { return Model().animalTeamModel; }
const CrossRoadStageManager& Stage() { return *CrossRoadStageManager::GetInstance(); }
int RoadCount() { return int(Model().roadModel.animalRoadSegment.size()); }
Vec3 Lengths(float animals) { return {0, 0, Model().standardAnimalBoxSize.z * animals}; }
}  // namespace

Vec3 EntityCrossRoadAnimal::FirstPos(int road) {
    // With the near edge at 14 and an animal 2 long, the leader waits at 12.4.
    return Model().roadModel.animalRoadSegment.at(size_t(road)) - Lengths(0.8f);
}
Vec3 EntityCrossRoadAnimal::LastRoadPos() { return Model().roadModel.farEdge + Lengths(1); }
bool EntityCrossRoadAnimal::IsLast() const { return idxInTeam + 1 == int(Team().entityCrossRoadAnimalList.size()); }

void EntityCrossRoadAnimal::Init(int newIdxInTeam) {
    // The animal comes from a pool and may have played before, so nothing of an earlier run may
    // stay.
    state = {};
    idxInTeam = newIdxInTeam;
    moveSpeed = moveSpeedBak = Stage().animalMoveSpeed;
    SetPosition(FirstPos(0) - Lengths(float(idxInTeam)));
    TurnTo(0);
}

void EntityCrossRoadAnimal::Active() {
    EntityMovable::Active();
    simpleAnimation.Init(GetTrans());
    simpleAnimation.SetAnimSpeed("walk", Stage().animalAnimSpeed);
    runEffSp.Init(GetTrans()->Find("Effect/MoveEffect"));
    // Play ignores the clip it started last; emptied, it is sure to start "idle" on the animation
    // just set up.
    clip = {};
    Play("idle");
    Listen(&EntityCrossRoadAnimal::OnCrossRoadAnimalTeamMove, {GameMessageDefine::CrossRoadAnimalTeamMove});
    Listen(&EntityCrossRoadAnimal::OnCrossRoadAnimalTeamStopMove, {GameMessageDefine::CrossRoadAnimalTeamStopMove});
}

void EntityCrossRoadAnimal::Deactive() {
    EntityMovable::Deactive();
    StopListening();
    // A throw still under way would go on moving the body after the animal has left.
    flight.Stop();
    simpleAnimation.Release();
    runEffSp.Release();
}

void EntityCrossRoadAnimal::Play(std::string_view newClip) {
    // Tick_Move asks for its clip in each tick, which would otherwise start it anew each time.
    if (clip == newClip) return;
    clip = newClip;
    simpleAnimation.Play(clip);
    if (clip == "walk")
        runEffSp.Play();
    else
        runEffSp.Stop();
}

void EntityCrossRoadAnimal::BeHit(const EntityMovable& car) {
    constexpr float beforeCar = 2.6f, seconds = 0.5f;  // as long as the clip is in the air
    // Otherwise Tick_Move would walk on against the tween.
    state.isMoving = false;
    // Thrown along x only, down to height 0, with its own z: a car at x 3 that drives towards +x
    // throws it to 5.6.
    const Vec3 landing((car.position() + car.forward() * beforeCar).x, 0, position().z);
    flight = Tween::Move(*GetTrans(), landing, seconds).SetEase(Ease::Linear);
    Play("hit");
}

void EntityCrossRoadAnimal::Stand() {
    if (clip != "hit") Play("idle");
}

void EntityCrossRoadAnimal::TurnTo(float angle) {
    state.rotateAngle = angle;
    GetTrans()->SetEulers({0, angle, 0});
}

void EntityCrossRoadAnimal::OnCrossRoadAnimalTeamMove() {
    const int next = Team().currentRoad + 1;
    // Who is already moving keeps the old target, even if that is only a place in the queue.
    if (state.arrivedLastPos || state.isMoving || next > RoadCount()) return;
    // Behind the last road there is no queue to form, so all get the same target; elsewhere each
    // keeps its distance to the leader.
    state.targetPos = next == RoadCount() ? LastRoadPos() : FirstPos(next) - Lengths(float(idxInTeam));
    state.isMoving = true;
}

void EntityCrossRoadAnimal::OnCrossRoadAnimalTeamStopMove() {
    // The leader and whoever has set out finish the crossing; the stop only concerns those still
    // before the road.
    if (IsLeader() || state.isPassedRoad || state.arrivedLastPos || Team().currentRoad >= RoadCount()) return;
    // The rest close the gap: when 0 and 1 have set out, index 3 gets 3 - 2 = 1 and waits as the
    // second in the queue.
    const int before = idxInTeam - int(Team().passedCurrRoadSet.size());
    state.targetPos = FirstPos(Team().currentRoad) - Lengths(float(before));
}

void EntityCrossRoadAnimal::Tick(int deltaTimeMS) {
    if (!CouldActive()) return;
    if (state.arrivedLastPos) return Tick_RunToEnd(deltaTimeMS);
    Tick_Move(deltaTimeMS);
    Tick_RotateBack(deltaTimeMS);
    Tick_RotateForward(deltaTimeMS);
}

void EntityCrossRoadAnimal::Tick_Move(int deltaTimeMS) {
    const int road = Team().currentRoad;
    if (!state.isMoving || road >= RoadCount()) return;
    // isMoving stays set, so the animal walks on when its turn is done.
    if (state.isRotateForward || state.isRotateback) return Play("idle");
    const bool isOnRoad = IsPassed(FirstPos(road));
    // Beyond the leader's waiting place an animal counts as having set out. This runs in each
    // tick, but the set holds an index just once.
    if (isOnRoad) {
        state.isPassedRoad = true;
        Team().passedCurrRoadSet.insert(idxInTeam);
    }
    // Arrivals are looked at before the target: both can be the same place, and an animal that
    // merely stopped there would never bring the team to the next road.
    if (road + 1 == RoadCount()) {
        if (IsPassed(LastRoadPos())) return RunToEndPoint();
    } else if (!state.isArrivedNextRoadPos && IsPassed(FirstPos(road + 1) - Lengths(float(idxInTeam)))) {
        return ArriveAtNextRoad();
    }
    if (IsPassed(state.targetPos)) {
        state.isMoving = false;
        return Play("idle");
    }
    const float speed = moveSpeed;
    if (isOnRoad) moveSpeed += Stage().animalAcceleration * framesPerMS * float(deltaTimeMS);
    // The mean of the speeds before and after the tick. With an acceleration of 0.5 and 20 ms, the
    // speed goes from 5 to 5.6 and the step is 5.3 * 20 / 1000 = 0.106.
    const float step = (speed + moveSpeed) / 2 * float(deltaTimeMS) / 1000;
    Vec3 place = position();
    place.z = std::min(place.z + step, state.targetPos.z);
    SetPosition(place);
    Play("walk");
}

void EntityCrossRoadAnimal::ArriveAtNextRoad() {
    state.isArrivedNextRoadPos = true;
    state.isMoving = false;
    Play("idle");
    if (!IsLast()) {
        // Looks back at those still coming until the last one is there.
        state.isRotateback = true;
        return;
    }
    CrossRoadAnimalTeamModel& team = Team();
    CrossRoadCameraController::GetInstance()->MoveCamera(FirstPos(team.currentRoad + 1));
    const float turned = team.entityCrossRoadAnimalList.front()->state.rotateAngle;
    // The time the leader needs to turn back to 0: 90 degrees at 10 a second make 9000 ms. The
    // waits of the others are measured by it.
    team.maxWaitRotateForward = int(turned / Stage().rotateSpeed * 1000);
    for (EntityCrossRoadAnimal* animal : team.entityCrossRoadAnimalList) {
        animal->state.isMoving = false;
        // The speed gained on the road isn't taken along to the next.
        animal->moveSpeed = moveSpeedBak;
        if (animal == this || animal->state.isRotateForward) continue;
        animal->state.waitFrameCount = 0;
        animal->state.isRotateForward = true;
    }
}

void EntityCrossRoadAnimal::Tick_RotateBack(int deltaTimeMS) {
    if (!state.isRotateback) return;
    if (!state.isRotateForward)
        TurnTo(std::min(state.rotateAngle + Stage().rotateSpeed * float(deltaTimeMS) / 1000, 180.0f));
    // The call to turn forward ends the turn back at whatever angle it has reached.
    if (state.isRotateForward || state.rotateAngle == 180) state.isRotateback = false;
}

// From the last to the leader; then the next road is the current one.
void EntityCrossRoadAnimal::Tick_RotateForward(int deltaTimeMS) {
    if (!state.isRotateForward) return;
    CrossRoadAnimalTeamModel& team = Team();
    if (state.rotateAngle > 0) {
        const int behind = int(team.entityCrossRoadAnimalList.size()) - 1 - idxInTeam;
        // Those further ahead wait longer, so the turn runs through the column from the back. With
        // a ratio of 0.01, two animals behind and 9000 ms, the limit is 180 frames, which are 3
        // seconds.
        if (state.waitFrameCount < float(int(Stage().waitRotateRatio * behind * team.maxWaitRotateForward))) {
            state.waitFrameCount += framesPerMS * float(deltaTimeMS);
            return;
        }
        TurnTo(std::max(state.rotateAngle - Stage().rotateSpeed * float(deltaTimeMS) / 1000, 0.0f));
        if (state.rotateAngle > 0) return;
    }
    state.isRotateForward = false;
    if (!IsLeader()) return;
    team.maxWaitRotateForward = 0;
    // The set and both flags speak of the current road, so they are cleared together with the step
    // to the next. An index left in the set would make the stop message count an animal as gone
    // that still waits.
    team.passedCurrRoadSet.clear();
    team.currentRoad++;
    for (EntityCrossRoadAnimal* animal : team.entityCrossRoadAnimalList)
        animal->state.isPassedRoad = animal->state.isArrivedNextRoadPos = false;
}

void EntityCrossRoadAnimal::RunToEndPoint() {
    state.isMoving = false;
    // From here on Tick only runs to the end, and the team's messages no longer reach this
    // animal's target.
    state.arrivedLastPos = true;
    Play("walk");
    // Only the last may count the road up: Tick_Move does nothing from that number on, and whoever
    // was still on the road would stay there.
    if (!IsLast()) return;
    Team().currentRoad++;
    CrossRoadCameraController::GetInstance()->MoveCamera(Model().endPos);
}

void EntityCrossRoadAnimal::Tick_RunToEnd(int deltaTimeMS) {
    const Vec3 way[] = {Model().endAnimalTransferPos, Model().endAnimalPos.at(size_t(idxInTeam))};
    float step = moveSpeedBak * float(deltaTimeMS) / 1000;
    // A step is used up across waypoints: with 0.5 to go and the gathering spot 0.2 away, the
    // other 0.3 lead on towards the own spot in the same tick.
    while (state.nextWaypoint < std::size(way)) {
        const Vec3 target = way[state.nextWaypoint];
        const float left = glm::distance(position(), target);
        if (left > step) {
            LookAt(target);
            SetPosition(glm::mix(position(), target, step / left));
            return;
        }
        SetPosition(target);
        step -= left;
        // Reaching waypoint 1 raises the index to 2, which ends the loop for good, so each animal
        // is counted once.
        if (state.nextWaypoint++ == 1)
            ArriveAtEndSpot();
        else if (!Model().endPosEffectSp.IsPlaying())  // the paper of the one before has come down
            Model().endPosEffectSp.Play();
    }
}

void EntityCrossRoadAnimal::ArriveAtEndSpot() {
    TurnTo(180);
    Play("pose");
    Team().numArrivedEndPoint++;
    // Only the animal that completes the number gets past this, so the arrival is sent once; from
    // then on a failure is ignored too.
    if (!Team().IsArrived()) return;
    Model().endPosEffectSp.Play();
    Send(GameMessageDefine::CrossRoadAnimalTeamArrived);
}
