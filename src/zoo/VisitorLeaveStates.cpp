/*
 * Takes visitors out of the scene: those turned away by full queues, those who leave through the
 * entrance, and those whom a shuttle has dropped. Walks are chained by OnArrive, where the end of
 * one leg starts the next or removes the visitor. VisitorWhereLeaveFromReply says which way out a
 * visitor gets, and TakeCar writes that answer into the visitor, where the later steps read it.
 * Where a car takes the visitor, the message for the car goes out before the visitor is removed.
 */
#include "config/bath/globalConfig.h"
#include "engine/Tween.h"
#include "framework/Const.h"
#include "framework/EntityManager.h"
#include "framework/PoolManager.h"
#include "zoo/GroundParking.h"
#include "zoo/PathManager.h"
#include "zoo/PlayerData.h"
#include "zoo/VisitorStates.h"
#include "zoo/ZooTables.h"

void StateVisitor::BeRemoved() const { EntityManager::GetInstance().RemoveFromEntityMovables(&visitor); }

// Overwrites how the visitor came with how it leaves, since the two may differ. One that came as
// Visitor_From_Car and is given group 2, idx 5 on the ground becomes Visitor_From_GroundParking
// with 2 and 5; otherwise it becomes Visitor_From_Car, and both numbers turn invalid. It must run
// before the final arrival, which chooses the car's message by this type.
bool StateVisitor::TakeCar(const VisitorWhereLeaveFromReply& answer) const {
    using enum EntityFuncType;
    visitor.entityFuncType = int(answer.isFromGround ? Visitor_From_GroundParking : Visitor_From_Car);
    visitor.groundParkingGroupID = answer.isFromGround ? answer.groupID : Const::Invalid_Int;
    visitor.groundParkingIdx = answer.isFromGround ? answer.idx : Const::Invalid_Int;
    return answer.isFromGround;
}

// Back to a car, or to the ship.
namespace {
const globalConfig& Settings() { return globalConfig::getInstace(); }

// Swells and shrinks over a visitor's head.
class SadBubble {
public:
    void ShowOver(const EntityVisitor& visitor) {
        node = PoolManager::GetInstance().GetSceneObjectPool(resource).New();
        Follow(visitor);
        const float from = Settings().ExpressionScaleOrg, to = Settings().ExpressionScaleMax;
        const float pulse = Settings().ExpressionScaleDuration;
        node->SetLocalScale(Vec3(from));
        // The number of loops is cut to a whole number: a duration of 3 with a pulse of 0.5 gives
        // 6, and 2.5 with 1 gives 2. The pulse must not be 0. The lambdas hold their own reference
        // to the node, so they don't depend on the member, which Hide clears. At the end the scale
        // of 0 makes the bubble vanish, though the node is kept until Hide.
        swelling = Tween::Start(pulse, [node = node, from,
                                        to](float part) { node->SetLocalScale(Vec3(from + (to - from) * part)); })
                       .SetEase(Ease::InSine)
                       .SetLoops(int(Settings().ExpressionDuration / pulse), true)
                       .SetTarget(*node)
                       .OnComplete([node = node] { node->SetLocalScale(Vec3(0)); });
    }
    // Takes x and z from the visitor but a fixed height from the settings. Without a node it does
    // nothing, so it may be called after Hide.
    void Follow(const EntityVisitor& visitor) const {
        const Vec3 place = visitor.position();
        if (node) node->SetPosition({place.x, Settings().ExpressionPosY, place.z});
    }
    // The tween is stopped first, or it would go on scaling a node that is already back in the
    // pool. A second call finds no node and returns.
    void Hide() {
        swelling.Stop();
        if (!node) return;
        node->SetPosition(Const::Invisible_Postion);
        // The pool is looked up again and may be null; the reference is dropped in either case.
        if (SceneObjectPool* pool = PoolManager::GetInstance().IsBelongSceneObjectPool(resource)) pool->Delete(node);
        node = nullptr;
    }

private:
    static constexpr int resource = 9301;
    Ref<Node> node;
    TweenRef swelling;
};

// All queues are full.
class StateVisitorLeaveZooEntryQueueFull : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void Tick(int) override { bubble.Follow(visitor); }

protected:
    void OnEnter() override {
        visitor.moveSpeed = Settings().ZooVisitorBackSpeed;
        ListenToArrival();
        Listen(&StateVisitorLeaveZooEntryQueueFull::OnVisitorWhereLeaveFromReply,
               {GameMessageDefine::VisitorWhereLeaveFromReply});
        bubble.ShowOver(visitor);
        // Only a visitor from ground parking has to ask for its way and waits for the reply. The
        // others set off at once: one from the ship by its own path out, the rest back along the
        // path they came by, after the parking has been told.
        if (Is(EntityFuncType::Visitor_From_GroundParking)) {
            Send(GameMessageDefine::VisitorWhereLeaveFromApply, {visitor.entityID});
        } else if (Is(EntityFuncType::Visitor_From_Ship)) {
            visitor.GodownPath(Settings().AdvertVisitorOut, false);
        } else {
            Send(GameMessageDefine::DirectMinusOneUnderParkingNum, {visitor.entityID});
            visitor.GodownReversePath(Settings().EntryQueueObservePath);
        }
    }
    void OnLeave() override { bubble.Hide(); }
    // The type may have changed since OnEnter: a ground visitor whose reply named no ground space
    // is now Visitor_From_Car and gets a new car instead of calling its old one. One from the ship
    // needs no message.
    void OnArrive() override {
        if (Is(EntityFuncType::Visitor_From_GroundParking))
            Send(GameMessageDefine::BroadcastLetGroundParingCarLeave,
                 {visitor.groundParkingGroupID, visitor.groundParkingIdx});
        else if (Is(EntityFuncType::Visitor_From_Car))
            Send(GameMessageDefine::SpawnVisitorCarLeaveZoo);
        BeRemoved();
    }

private:
    void OnVisitorWhereLeaveFromReply(const VisitorWhereLeaveFromReply& answer) {
        if (!Own(answer)) return;
        const std::vector<Vec3>& way = TakeCar(answer)
                                           ? GroundParking::GetPathUnit(answer.groupID, answer.idx).entryObservePath
                                           : PathManager::GetInstance().GetPath(Settings().EntryQueueObservePath);
        // The way in is walked backwards from where the visitor stands: at P, with a way of A, B,
        // C, it walks P, C, B, A.
        std::vector<Vec3> back{visitor.position()};
        back.insert(back.end(), way.rbegin(), way.rend());
        visitor.WalkAlong(std::move(back));
    }
    SadBubble bubble;
};

// Out through the entrance.
class StateVisitorLeaveFromZooEntry : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void AddAllConvertCond() override { Exit(VisitorState::GotoGroundParking, isToStateVisitorGotoGroundParking); }

protected:
    void OnEnter() override {
        isToStateVisitorGotoGroundParking = false;
        visitor.moveSpeed = Settings().ZooVisitorBackSpeed;
        ListenToArrival();
        Listen(&StateVisitorLeaveFromZooEntry::OnVisitorWhereLeaveFromReply,
               {GameMessageDefine::VisitorWhereLeaveFromReply});
        const int entrance = LogicTableGroup::GetSingleBuildingID(SavedZoo().currSceneID, BuildingType::EntryGate);
        // A visitor whose building is still the entrance has no path inside the zoo to walk first,
        // so it skips Part::ToStart.
        if (visitor.stayBuildingID == entrance) {
            part = Part::ToGate;
            visitor.GodownPath(Settings().EntryGoBackPath, false);
            return;
        }
        pathOfTo1000 = EntityVisitor::GetPath(visitor.stayBuildingID, entrance);
        // Null means that no path joins the two buildings; throwing here keeps OnArrive from
        // dereferencing it.
        if (!pathOfTo1000)
            throw std::logic_error(
                fmt::format("StateVisitorLeaveNonLittleZoo 没找到{}->{}的路!!!!", visitor.stayBuildingID, entrance));
        part = Part::ToStart;
        visitor.GotoStartOfPath(*pathOfTo1000);
    }
    // part names the leg that has just ended, and it is moved on before the next walk or question,
    // so that the next arrival is taken for the right leg. The legs are: to the start of the inner
    // path, along it to the gate, then home.
    void OnArrive() override {
        switch (part) {
            case Part::ToStart:
                part = Part::ToGate;
                visitor.GodownPath(*pathOfTo1000, false);
                break;
            case Part::ToGate:
                part = Part::Home;
                // A visitor from the ship knows its way and walks on. The others stand at the gate
                // until the reply comes.
                if (Is(EntityFuncType::Visitor_From_Ship))
                    visitor.GodownPath(Settings().AdvertVisitorLeavePath, false);
                else
                    Send(GameMessageDefine::VisitorWhereLeaveFromApply, {visitor.entityID});
                break;
            case Part::Home:
                if (Is(EntityFuncType::Visitor_From_Car)) Send(GameMessageDefine::SpawnVisitorCarLeaveZoo);
                BeRemoved();
                break;
        }
    }

private:
    void OnVisitorWhereLeaveFromReply(const VisitorWhereLeaveFromReply& answer) {
        if (!Own(answer)) return;
        // With a ground space, no walk is started here: the flag moves the visitor to
        // StateVisitorGotoGroundParking, which does the walking. Otherwise the visitor stays in
        // this state, and the arrival at the end of this path falls under Part::Home.
        isToStateVisitorGotoGroundParking = TakeCar(answer);
        if (!answer.isFromGround) visitor.GodownPath(Settings().NaturalVisitorOut_1, false);
    }
    enum class Part { ToStart, ToGate, Home } part{};
    bool isToStateVisitorGotoGroundParking = false;
    const std::string* pathOfTo1000 = nullptr;
};

// The shuttle has dropped it near the cars.
class StateVisitorGotoParking : public StateVisitor {
public:
    using StateVisitor::StateVisitor;

protected:
    // There is one walk and no question to ask: the type given at spawning decides the path here
    // and, on arrival, whether a car is sent for.
    void OnEnter() override {
        ListenToArrival();
        visitor.GodownPath(Is(EntityFuncType::Visitor_From_Car) ? Settings().ShuttleVisitorLeavePath
                                                                : Settings().AdvertVisitorLeavePath,
                           true);
    }
    void OnArrive() override {
        if (Is(EntityFuncType::Visitor_From_Car)) Send(GameMessageDefine::SpawnVisitorCarLeaveZoo);
        BeRemoved();
    }
};

// To the space of the car that takes it.
class StateVisitorGotoGroundParking : public StateVisitor {
public:
    using StateVisitor::StateVisitor;

protected:
    // Relies on the group and idx that TakeCar stored before the change of state.
    void OnEnter() override {
        isFinishedBasePath = false;
        ListenToArrival();
        visitor.GodownPath(Settings().GroundParkingVistorBasePath, false);
    }
    void OnArrive() override {
        const int group = visitor.groundParkingGroupID, idx = visitor.groundParkingIdx;
        // The first arrival ends the path shared by all spaces and starts the one to the visitor's
        // own space; the second finds the flag set and goes on to the car.
        if (!std::exchange(isFinishedBasePath, true))
            return visitor.GodownPath(GroundParking::GetPathUnit(group, idx).visitorBackPath, false);
        // Names the space, so that the car standing there leaves and no new one is made.
        Send(GameMessageDefine::BroadcastLetGroundParingCarLeave, {group, idx});
        BeRemoved();
    }

private:
    bool isFinishedBasePath = false;
};
}  // namespace

// GotoGroundParking is the exit of LeaveFromZooEntry, so the two belong together. GotoParking is
// entered from no state here: SpawnModule sets it as a first state.
void AddLeaveStates(EntityVisitor& visitor) {
    AddState<StateVisitorLeaveZooEntryQueueFull>(visitor, VisitorState::LeaveZooEntryQueueFull);
    AddState<StateVisitorLeaveFromZooEntry>(visitor, VisitorState::LeaveFromZooEntry);
    AddState<StateVisitorGotoParking>(visitor, VisitorState::GotoParking);
    AddState<StateVisitorGotoGroundParking>(visitor, VisitorState::GotoGroundParking);
}
