/*
 * Brings a visitor from its arrival to a ticket window and through the gate, as three states that
 * follow one another. The states ask by an Apply message with the visitor's ID and go on when the
 * matching Reply comes, which Own checks to be theirs. Handlers and arrivals only set flags; the
 * exits registered in AddAllConvertCond watch those flags. The first state stores zooEntryID, and
 * the two others rely on it.
 */
#include "config/bath/globalConfig.h"
#include "framework/Math_F.h"
#include "zoo/EntryGateModule.h"
#include "zoo/GroundParking.h"
#include "zoo/PathManager.h"
#include "zoo/PlayerData.h"
#include "zoo/VisitorStates.h"
#include "zoo/ZooTables.h"

// From the car to a ticket window, and in.
namespace {
const globalConfig& Settings() { return globalConfig::getInstace(); }

// Walks to where it sees the windows, asks for one with a free place, and walks there.
class StateVisitorGotoZooEntry : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void AddAllConvertCond() override {
        Exit(VisitorState::EntryQueue, isToVisitorStateEntryQueue);
        Exit(VisitorState::LeaveZooEntryQueueFull, isToVisitorStateLeaveZooEntryQueueFull);
    }

protected:
    void OnEnter() override {
        // The flags are members and outlast a stay in the state, so a leftover true would trigger
        // an exit at once on the next entry.
        isToVisitorStateEntryQueue = isToVisitorStateLeaveZooEntryQueueFull = isArrivedObservePos = false;
        visitor.Reset();
        ListenToArrival();
        Listen(&StateVisitorGotoZooEntry::OnAddVisitorToEntryQueuePlaceHolderReply,
               {GameMessageDefine::AddVisitorToEntryQueuePlaceHolderReply});
        // The path to the observing place depends on how the visitor came: from its own parking
        // space, from the ship, or by the common path.
        if (Is(EntityFuncType::Visitor_From_GroundParking)) {
            const int group = visitor.groundParkingGroupID, idx = visitor.groundParkingIdx;
            visitor.GodownPath(GroundParking::GetPathUnit(group, idx).entryObservePath, true);
        } else if (Is(EntityFuncType::Visitor_From_Ship)) {
            visitor.GodownPath(Settings().AdvertVisitorInto_2, true);
        } else {
            visitor.GodownPath(Settings().EntryQueueObservePath, true);
        }
    }
    // Runs twice. The first arrival is at the observing place: exchange returns false, and the
    // visitor asks for a window. The second is at the end of the walk to that window: exchange
    // returns true, and the visitor may join the queue.
    void OnArrive() override {
        if (std::exchange(isArrivedObservePos, true))
            isToVisitorStateEntryQueue = true;
        else
            Send(GameMessageDefine::AddVisitorToEntryQueuePlaceHolderApply, {visitor.entityID});
    }

private:
    void OnAddVisitorToEntryQueuePlaceHolderReply(const AddVisitorToEntryQueuePlaceHolderReply& answer) {
        if (!Own(answer)) return;
        visitor.zooEntryID = answer.entryID;
        // The window is stored even on a refusal, but only an accepted visitor walks on. One from
        // a car follows the whole path; the others go straight to its last point, so the path must
        // not be empty.
        if (!answer.result)
            isToVisitorStateLeaveZooEntryQueueFull = true;
        else if (Is(EntityFuncType::Visitor_From_Car))
            visitor.GodownPath(answer.pathName, true);
        else
            visitor.WalkTo(PathManager::GetInstance().GetPath(answer.pathName).back());
    }
    bool isToVisitorStateEntryQueue = false, isToVisitorStateLeaveZooEntryQueueFull = false;
    bool isArrivedObservePos = false;
};

// Joins the queue of its window and moves up place by place.
class StateVisitorEntryQueue : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void AddAllConvertCond() override { Exit(VisitorState::StayFirstPosInEntryQueue, isToStayFirstPosInEntryQueue); }
    // Catches up one place at a time. Steps that come in while the visitor still walks stay
    // counted in numOfZooEntryQueueForwardOne and are taken after the arrival, so none is lost.
    void Tick(int) override {
        if (visitor.followPath.IsRunning() || !isArrivedOrgPosOfQueue || visitor.numOfZooEntryQueueForwardOne < 1)
            return;
        WalkForward(1);
        // Lowered as the step begins, so that OnArrive at its end compares the new place. From
        // place 2, two steps bring it to 0, and the second arrival lets the visitor go to the
        // window.
        stepOfToFirstPos--;
        visitor.numOfZooEntryQueueForwardOne--;
    }

protected:
    void OnEnter() override {
        isToStayFirstPosInEntryQueue = isArrivedOrgPosOfQueue = false;
        visitor.indexInZooEntryQueue = Const::Invalid_Int;
        ListenToArrival();
        Listen(&StateVisitorEntryQueue::OnAddVisitorToEntryQueueReply,
               {GameMessageDefine::AddVisitorToEntryQueueReply});
        Listen(&StateVisitorEntryQueue::OnBroadcastForwardOneStepInEntryGateQueue,
               {GameMessageDefine::BroadcastForwardOneStepInEntryGateQueue});
        // Sent after the handlers are registered, so an answer that comes during the call is heard
        // too.
        Send(GameMessageDefine::AddVisitorToEntryQueueApply, {visitor.entityID, visitor.zooEntryID});
    }
    // Serves the first walk into the queue and every later step. A visitor that was given place 0
    // is done at its first arrival.
    void OnArrive() override {
        visitor.PlayActionAnim(Settings().VisitorIdle);
        isArrivedOrgPosOfQueue = true;
        isToStayFirstPosInEntryQueue = stepOfToFirstPos == 0;
    }

private:
    // The queue speed stands in moveSpeed only during the WalkTo call; the usual speed is put back
    // right after it, for the walks that follow.
    void WalkForward(float distance) {
        const float speed = std::exchange(visitor.moveSpeed, Settings().ZooVisitorQueueSpeed);
        visitor.WalkTo(visitor.position() + ZooPlan::Forward() * distance);
        visitor.moveSpeed = speed;
    }
    void OnAddVisitorToEntryQueueReply(const AddVisitorToEntryQueueReply& answer) {
        if (!Own(answer)) return;
        const int place = answer.indexInQueue;
        if (place < 0) throw std::logic_error(fmt::format("{} 初始排队位异常{}", visitor.entityID, place));
        // indexInZooEntryQueue keeps the place first given and also marks that there is one;
        // stepOfToFirstPos counts down from it.
        visitor.indexInZooEntryQueue = stepOfToFirstPos = place;
        const int places = ticketConfig::getInstace().GetRow(visitor.zooEntryID).maxnumofperqueue;
        // Places lie 1 apart, the same distance as a step in Tick. With 8 places, place 0 walks
        // the offset plus 8, and place 3 the offset plus 5, three steps behind.
        WalkForward(Settings().EntryQueueFirstPosOffset + float(places - place));
    }
    // Who hasn't got its place yet gets one behind those who are left.
    void OnBroadcastForwardOneStepInEntryGateQueue(const BroadcastForwardOneStepInQueue& head) {
        // Steps at other windows don't count, nor does the message that carries the visitor's own
        // ID.
        if (head.entryID == visitor.zooEntryID && !Own(head) && visitor.indexInZooEntryQueue != Const::Invalid_Int)
            visitor.numOfZooEntryQueueForwardOne++;
    }
    bool isToStayFirstPosInEntryQueue = false, isArrivedOrgPosOfQueue = false;
    int stepOfToFirstPos = 0;
};

// Pays at the window and walks in.
class StateVisitorStayFirstPosInEntryQueue : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void AddAllConvertCond() override { Exit(VisitorState::ChoseLittleZoo, isToVisitorStateChoseLittleZoo); }
    // Stop ends the running countdown, so the next tick returns early and the Apply is sent once.
    void Tick(int deltaTimeMS) override {
        checkInCD.Tick(deltaTimeMS);
        if (!checkInCD.IsRunning() || !checkInCD.IsFinish()) return;
        checkInCD.Stop();
        Send(GameMessageDefine::EntryGateCheckInCDFinshedApply, {visitor.entityID, visitor.zooEntryID});
    }

protected:
    // The order is: ask for the gate's data, count down its time, report the end, and walk in when
    // that is confirmed. The countdown starts only with the data's reply.
    void OnEnter() override {
        isToVisitorStateChoseLittleZoo = false;
        visitor.PlayActionAnim(Settings().VisitorIdle);
        ListenToArrival();
        Listen(&StateVisitorStayFirstPosInEntryQueue::OnGetEntryGateDataReply,
               {GameMessageDefine::GetEntryGateDataReply});
        Listen(&StateVisitorStayFirstPosInEntryQueue::OnEntryGateCheckInCDFinshedReply,
               {GameMessageDefine::EntryGateCheckInCDFinshedReply});
        Listen(&StateVisitorStayFirstPosInEntryQueue::OnImmediateFinishEntryGateCheckInCD,
               {GameMessageDefine::ImmediateFinishEntryGateCheckInCD});
        Send(GameMessageDefine::GetEntryGateDataApply, {visitor.entityID, visitor.zooEntryID});
    }
    void OnLeave() override { checkInCD.Stop(); }
    // The only walk in this state is the one into the zoo, so an arrival means that the visitor is
    // inside. It now counts as staying at the entry gate in the first group;
    // StateVisitorLeaveFromZooEntry compares that building with the entrance.
    void OnArrive() override {
        const int scene = SavedZoo().currSceneID;
        visitor.stayGroupID = LogicTableGroup::GetFirstGroupID(scene);
        visitor.stayBuildingID = LogicTableGroup::GetSingleBuildingID(scene, BuildingType::EntryGate);
        isToVisitorStateChoseLittleZoo = true;
    }

private:
    static int BuffMS() { return Math_F::FloatToInt1000(SavedZoo().buffEntryGateCDVal); }
    // Const::Invalid_Float stands for no buff, so the value must be tested here before BuffMS is
    // used.
    static bool HasBuff() { return SavedZoo().buffEntryGateCDVal != Const::Invalid_Float; }

    void OnGetEntryGateDataReply(const GetEntryGateDataReply& answer) {
        if (!Own(answer)) return;
        const int time = answer.entryGate->checkInCDVal;
        // A buff can only shorten the time: with a buff of 1000, a gate's 3000 becomes 1000, while
        // 800 stays 800.
        checkInCD.ResetOrg(HasBuff() ? std::min(time, BuffMS()) : time);
        checkInCD.Run();
    }
    void OnImmediateFinishEntryGateCheckInCD() {
        // Only a countdown under way is changed. Without a buff it drops to 0, and Tick then
        // reports the end in the usual way.
        if (checkInCD.IsRunning() && !checkInCD.IsFinish()) checkInCD.cd = HasBuff() ? BuffMS() : 0;
    }
    void OnEntryGateCheckInCDFinshedReply(const EntryGateCheckInCDFinshedReply& answer) {
        if (!Own(answer)) return;
        const Vec3 place = visitor.position();
        // The middle point makes the visitor walk straight ahead past the window before it turns
        // to the start of the zoo's first path.
        visitor.WalkAlong({place, place + ZooPlan::Forward() * Settings().ZooFirstPosOffset,
                           PathManager::GetInstance().GetPath(Settings().FirstPathOfZoo).front()});
    }
    bool isToVisitorStateChoseLittleZoo = false;
    IntCD checkInCD;
};
}  // namespace

// StateVisitorGotoZooEntry also exits to LeaveZooEntryQueueFull, which AddLeaveStates registers,
// so a visitor needs both calls.
void AddEntryStates(EntityVisitor& visitor) {
    AddState<StateVisitorGotoZooEntry>(visitor, VisitorState::GotoZooEntry);
    AddState<StateVisitorEntryQueue>(visitor, VisitorState::EntryQueue);
    AddState<StateVisitorStayFirstPosInEntryQueue>(visitor, VisitorState::StayFirstPosInEntryQueue);
}
