/*
 * Drives a shuttle in, lets its passengers off and drives it out again, in four states that follow
 * one another. The first and last run on roads that shift when the zoo is extended, the two
 * between them on the fixed part. Each state starts its drive in OnEnter, and its arrival, or the
 * last passenger getting off, sets the flag that leads to the next. Depart starts the round, and
 * the arrival in the last state removes the shuttle.
 */
#include "zoo/EntityShuttle.h"

#include "config/bath/globalConfig.h"
#include "framework/EntityManager.h"
#include "framework/EntityState.h"
#include "framework/Math_F.h"
#include "zoo/PathManager.h"

ObjectPool<EntityShuttle> EntityShuttle::pool;

namespace {
enum ShuttleState { GotoDynamicPath, GotoCalcPath, GobackCalcPath, GobackDynamicPath };

const globalConfig& Settings() { return globalConfig::getInstace(); }
const std::vector<Vec3>& Way(const std::string& name) { return PathManager::GetInstance().GetPath(name); }

class StateShuttle : public EntityState {
public:
    StateShuttle(ShuttleState name, EntityShuttle& shuttle)
        : EntityState(name, &shuttle.fsmMachine, shuttle), shuttle(shuttle) {}

protected:
    EntityShuttle& shuttle;
};

// A road that lies behind the last pens: it moves, with who drives there, when the zoo grows.
class StateShuttleDynamicPath : public StateShuttle {
public:
    using StateShuttle::StateShuttle;

protected:
    // Keeps a pointer to the road in PathManager and a copy of its first point. The pointer shows
    // where the road is now, the copy where it was when the shuttle was last placed on it.
    void DriveAlong(const std::string& name, bool isMoveToBegin) {
        ListenToArrival();
        Listen(&StateShuttleDynamicPath::OnBroadcastAfterExtendSceneAndModifiedPath,
               {GameMessageDefine::BroadcastAfterExtendSceneAndModifiedPath});
        way = &Way(name);
        begin = way->front();
        // Only the way in puts the shuttle at the beginning. On the way out it has just driven
        // there, as the state before ends at that point.
        if (isMoveToBegin) shuttle.SetPosition(begin);
        shuttle.WalkAlong(*way);
    }

private:
    void OnBroadcastAfterExtendSceneAndModifiedPath() {
        // Stores the new beginning and hands back the old one. If it goes from x 100 to 130,
        // shuttle and path move by 30, and the next extension is measured from 130.
        const Vec3 before = std::exchange(begin, way->front());
        shuttle.MoveWithPath(begin - before);
    }
    const std::vector<Vec3>* way = nullptr;
    Vec3 begin{0};
};

class StateShuttleGotoDynamicPath : public StateShuttleDynamicPath {
public:
    using StateShuttleDynamicPath::StateShuttleDynamicPath;
    void AddAllConvertCond() override { Exit(GotoCalcPath, isToStateShuttleGotoCalcPath); }

protected:
    void OnEnter() override {
        isToStateShuttleGotoCalcPath = false;
        DriveAlong(Settings().Path_ShuttleGotoDynamic, true);
    }
    void OnArrive() override { isToStateShuttleGotoCalcPath = true; }

private:
    bool isToStateShuttleGotoCalcPath = false;
};

// To the stop, where one passenger after another gets off.
class StateShuttleGotoCalcPath : public StateShuttle {
public:
    using StateShuttle::StateShuttle;
    void AddAllConvertCond() override { Exit(GobackCalcPath, isToStateShuttleGobackCalcPath); }
    void Tick(int deltaTimeMS) override {
        getOffAccumulativeTime += deltaTimeMS;
        const int interval = Math_F::FloatToInt1000(Settings().ShuttleVisitorGetOffInterval);
        if (!isGetOff || getOffAccumulativeTime < interval) return;
        getOffAccumulativeTime -= interval;
        // The index moves on with each message. With an empty list nothing is sent and the flag
        // below is set at once.
        if (lastVisitorIdx < shuttle.shuttleVisitorList.size())
            Send(GameMessageDefine::SpawnVisitorFromCar,
                 {VisitorStage::GotoParking, shuttle.shuttleVisitorList[lastVisitorIdx++].entityFuncType});
        isToStateShuttleGobackCalcPath = lastVisitorIdx >= shuttle.shuttleVisitorList.size();
    }

protected:
    // The same state object serves every trip of this shuttle, so flags, time and index start
    // afresh.
    void OnEnter() override {
        isToStateShuttleGobackCalcPath = isGetOff = false;
        getOffAccumulativeTime = 0;
        lastVisitorIdx = 0;
        ListenToArrival();
        // The stop is the first point of the fixed way back, so the next state begins where this
        // one ends.
        shuttle.WalkTo(Way(Settings().Path_ShuttleGobackStatic).front());
    }
    void OnArrive() override { isGetOff = true; }

private:
    bool isToStateShuttleGobackCalcPath = false, isGetOff = false;
    int getOffAccumulativeTime = 0;
    size_t lastVisitorIdx = 0;
};

class StateShuttleGobackCalcPath : public StateShuttle {
public:
    using StateShuttle::StateShuttle;
    void AddAllConvertCond() override { Exit(GobackDynamicPath, isStateShuttleGobackDynamicPath); }

protected:
    void OnEnter() override {
        isStateShuttleGobackDynamicPath = false;
        ListenToArrival();
        Listen(&StateShuttleGobackCalcPath::OnBroadcastAfterExtendSceneAndModifiedPath,
               {GameMessageDefine::BroadcastAfterExtendSceneAndModifiedPath});
        // A copy, because a point is added: the list in PathManager is shared by all shuttles.
        std::vector<Vec3> way = Way(Settings().Path_ShuttleGobackStatic);
        // Joins the fixed way to the first point of the moving road, where the last state takes
        // over without a jump.
        way.push_back(Way(Settings().Path_ShuttleGobackDynamic).front());
        shuttle.WalkAlong(std::move(way));
    }
    void OnArrive() override { isStateShuttleGobackDynamicPath = true; }

private:
    void OnBroadcastAfterExtendSceneAndModifiedPath() {
        // Only the last point belongs to the moving road, so the rest of the path stays in place.
        shuttle.MovePathEnd(Way(Settings().Path_ShuttleGobackDynamic).front());
    }
    bool isStateShuttleGobackDynamicPath = false;
};

class StateShuttleGobackDynamicPath : public StateShuttleDynamicPath {
public:
    using StateShuttleDynamicPath::StateShuttleDynamicPath;

protected:
    // This state adds no exit of its own: the drive ends with the shuttle's removal.
    void OnEnter() override { DriveAlong(Settings().Path_ShuttleGobackDynamic, false); }
    void OnArrive() override { EntityManager::GetInstance().RemoveFromEntityMovables(&shuttle); }
};
}  // namespace

EntityShuttle::EntityShuttle() {
    fsmMachine.AddState(std::make_unique<StateShuttleGotoDynamicPath>(GotoDynamicPath, *this));
    fsmMachine.AddState(std::make_unique<StateShuttleGotoCalcPath>(GotoCalcPath, *this));
    fsmMachine.AddState(std::make_unique<StateShuttleGobackCalcPath>(GobackCalcPath, *this));
    fsmMachine.AddState(std::make_unique<StateShuttleGobackDynamicPath>(GobackDynamicPath, *this));
    fsmMachine.SetDefaultState(GotoDynamicPath);
}

void EntityShuttle::Depart(const std::vector<ShuttleVisitor>& passengers) {
    EntityManager& entities = EntityManager::GetInstance();
    // The cast relies on this kind of resource giving EntityShuttle objects.
    auto& shuttle = static_cast<EntityShuttle&>(*entities.GetRandomEntity(ResType::Shuttle, EntityFuncType::Shuttle));
    entities.AddToEntityMovables(&shuttle);
    // The new passengers replace those of an earlier trip, and have to be there before Active
    // starts the shuttle.
    shuttle.shuttleVisitorList = passengers;
    shuttle.anim.Init(shuttle.mainSceneObject.Get());
    shuttle.moveSpeed = Settings().ShuttleBaseSpeed;
    shuttle.Active();
}

void EntityShuttle::Tick(int deltaTimeMS) {
    EntityWalker::Tick(deltaTimeMS);
    // The animation plays just while the shuttle follows a path, so it rests at the stop. It is
    // switched only when the two differ, not in every tick.
    if (anim.GetAutoPlay() != followPath.IsRunning()) anim.SetAutoPlay(followPath.IsRunning());
}
