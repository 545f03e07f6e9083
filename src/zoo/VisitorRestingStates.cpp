/*
 * Covers two waits: for a seat at a pen, and in the line at an exit gate. A waiting visitor walks
 * to its seat once it is approved and then starts its visit. On the way home, one state walks to
 * the start of the gate's path, and the next walks in, moves up place by place and runs the
 * check-in countdown at the front. Both gate states count the calls to move up in the visitor, so
 * calls heard on the way are still owed when it reaches the line. Paths are looked up anew when
 * needed, because they shift as the zoo grows.
 */
#include "config/bath/globalConfig.h"
#include "config/zoo/buildupConfig.h"
#include "config/zoo/exitgateConfig.h"
#include "framework/Const.h"
#include "framework/Countdowns.h"
#include "framework/Math_F.h"
#include "zoo/ExitGateModule.h"
#include "zoo/PathManager.h"
#include "zoo/PlayerData.h"
#include "zoo/VisitorStates.h"

namespace {
const globalConfig& Settings() { return globalConfig::getInstace(); }

// Stands behind the seats of a pen until one is free.
class StateVisitorStayWaitSeat : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void AddAllConvertCond() override { Exit(VisitorState::StayVisitSeat, isToStateVisitorStayVisitSeat); }

protected:
    void OnEnter() override {
        isToStateVisitorStayVisitSeat = false;
        visitor.LookAt(visitor.position() + ZooPlan::Forward());
        visitor.PlayActionAnim(Settings().VisitorIdle);
        ListenToArrival();
        Listen(&StateVisitorStayWaitSeat::OnWaitSeatToVisitSeat, {GameMessageDefine::WaitSeatToVisitSeat});
        // The approval may have been given before this state began. Then no message will start the
        // walk, and the visitor must already hold its seat index.
        if (visitor.isApproveVisitSeat) GotoVisitSeat(visitor.stayBuildingID);
    }
    void OnArrive() override { isToStateVisitorStayVisitSeat = true; }

private:
    void OnWaitSeatToVisitSeat(const WaitSeatToVisitSeat& seat) {
        if (!Own(seat)) return;
        visitor.isApproveVisitSeat = true;
        // Must be stored before the walk starts, because GotoVisitSeat reads the index from the
        // visitor and takes only the pen as its argument.
        visitor.indexInVisitQueue = seat.indexInVisitQueue;
        GotoVisitSeat(seat.littleZooID);
    }
    void GotoVisitSeat(int littleZooID) {
        visitor.WalkTo(ZooPlan::PlacesOf(littleZooID).visitPosList.at(size_t(visitor.indexInVisitQueue)));
    }
    bool isToStateVisitorStayVisitSeat = false;
};

// The way to its exit gate, which moves when the zoo grows.
class StateVisitorAtExitGate : public StateVisitor {
public:
    using StateVisitor::StateVisitor;

protected:
    // Chooses the side from which the gate is reached, so stayBuildingID must still name the last
    // pen visited.
    const buildupCell& Pen() const { return buildupConfig::getInstace().GetRow(visitor.stayBuildingID); }
    const exitgateCell& Gate() const { return exitgateConfig::getInstace().GetRow(visitor.ExitGateEntryID); }
    // Pens with path type 0 use the gate's positive path, all others its negative one. Callers
    // that must notice growth call this again instead of keeping an old point.
    const std::vector<Vec3>& WayIn() const {
        return PathManager::GetInstance().GetPath(Pen().pathtype == 0 ? Gate().positiveexitgate
                                                                      : Gate().negativeexitgate);
    }
    void ListenToQueue() {
        Listen(&StateVisitorAtExitGate::OnBroadcastForwardOneStepInExitGateQueue,
               {GameMessageDefine::BroadcastForwardOneStepInExitGateQueue});
    }

private:
    // One broadcast names everybody who moves up. It is only counted here, because the visitor may
    // still be walking; the queue state turns the count into steps.
    void OnBroadcastForwardOneStepInExitGateQueue(const BroadcastForwardOneStepInExitGateQueue& queue) {
        if (std::ranges::find(queue.entityIDs, visitor.entityID) != queue.entityIDs.end())
            visitor.numOfExitGateQueueForwardOne++;
    }
};

class StateVisitorGotoStartOfExitGateEntryPath : public StateVisitorAtExitGate {
public:
    using StateVisitorAtExitGate::StateVisitorAtExitGate;
    void AddAllConvertCond() override {
        Exit(VisitorState::GotoExitGateEntryQueue, isToStateVisitorGotoExitGateEntryQueue);
    }

protected:
    void OnEnter() override {
        isToStateVisitorGotoExitGateEntryQueue = false;
        ListenToArrival();
        ListenToQueue();
        // A copy, since the start of the gate's path is added as the last point.
        std::vector<Vec3> way = PathManager::GetInstance().GetPath(Pen().outpath);
        way.push_back(WayIn().front());
        visitor.WalkAlong(std::move(way));
    }
    void OnArrive() override {
        // The start may have shifted during the walk. If the visitor stands farther from it than
        // half a zoo part, it walks to the new start and is tested again on arrival, until it is
        // near enough.
        isToStateVisitorGotoExitGateEntryQueue =
            Math_F::Approximate3D(visitor.position(), WayIn().front(), Settings().ZooPartResLen / 2);
        if (!isToStateVisitorGotoExitGateEntryQueue) visitor.WalkTo(WayIn().front());  // it was moved meanwhile
    }

private:
    bool isToStateVisitorGotoExitGateEntryQueue = false;
};

// Stands in the line. The index held on entry says how many steps are left to the front, and
// reaching zero starts the check-in.
class StateVisitorGotoExitGateEntryQueue : public StateVisitorAtExitGate {
public:
    using StateVisitorAtExitGate::StateVisitorAtExitGate;
    void Tick(int deltaTimeMS) override {
        checkInCD.Tick(deltaTimeMS);
        // Stopped before the message goes out, so that one check-in is reported just once.
        if (checkInCD.IsRunning() && checkInCD.IsFinish()) {
            checkInCD.Stop();
            Send(GameMessageDefine::SendExitGateCheckinCDFinish, {visitor.entityID, visitor.ExitGateEntryID});
        }
        // One step at a time, and only when the visitor stands still. If three calls came while it
        // walked, it takes three separate steps afterwards.
        if (visitor.followPath.IsRunning() || visitor.numOfExitGateQueueForwardOne < 1) return;
        visitor.numOfExitGateQueueForwardOne--;
        finishQueueStep--;
        // The slower or faster queue speed is set just for this call to WalkTo; the visitor's own
        // speed is put back right after.
        const float speed = std::exchange(visitor.moveSpeed, Settings().ZooVisitorQueueSpeed);
        visitor.WalkTo(visitor.position() + ZooPlan::Forward());
        visitor.moveSpeed = speed;
    }

protected:
    void OnEnter() override {
        ListenToArrival();
        ListenToQueue();
        Listen(&StateVisitorGotoExitGateEntryQueue::OnBroadcastAfterExtendSceneAndModifiedPath,
               {GameMessageDefine::BroadcastAfterExtendSceneAndModifiedPath});
        Listen(&StateVisitorGotoExitGateEntryQueue::OnSendExitGateCheckinCDFinishReply,
               {GameMessageDefine::SendExitGateCheckinCDFinishReply});
        finishQueueStep = visitor.indexInExitGateEntryQueue;
        queueEnd = WayIn().back();
        std::vector<Vec3> way = WayIn();
        // The front lies maxnumofperqueue steps beyond the end of the path. With 8 places, index 0
        // goes 8 steps past the end and index 3 goes 5; three later steps of one Forward() each
        // bring it to 8 as well.
        way.push_back(queueEnd + ZooPlan::Forward() * float(Gate().maxnumofperqueue - finishQueueStep));
        visitor.WalkAlong(std::move(way));
    }
    void OnLeave() override { checkInCD.Stop(); }
    void OnArrive() override {
        // Arrival is reported after the way in and after every step, but only the one at the front
        // starts the countdown.
        if (finishQueueStep != 0) return;
        int time = ExitGateModule::GetChinkinCDValMs(SavedZoo().exitGateLevel);
        const float buff = SavedZoo().buffExitEntryCDVal;
        // As with visits, the buff can only shorten the time.
        if (buff != Const::Invalid_Float) time = std::min(time, Math_F::FloatToInt1000(buff));
        checkInCD.ResetOrg(time);
        checkInCD.Run();
    }

private:
    void OnBroadcastAfterExtendSceneAndModifiedPath() {
        // When the zoo grows, the end of the path shifts and the line with it. If it goes from 40
        // to 50, the visitor is moved by 10 too and keeps its place in the line. The new end is
        // stored for the next growth.
        const Vec3 before = std::exchange(queueEnd, WayIn().back());
        visitor.MoveWithPath(queueEnd - before);
    }
    void OnSendExitGateCheckinCDFinishReply(const SendExitGateCheckinCDFinishReply& answer) {
        if (Own(answer)) visitor.SetPosition(Const::Invisible_Postion);  // it waits for the shuttle
    }
    int finishQueueStep = 0;  // places that it still has to move up
    // Where the path ended when last looked up; the next shift is measured from here.
    Vec3 queueEnd{0};
    IntCD checkInCD;
};
}  // namespace

void AddRestingStates(EntityVisitor& visitor) {
    AddState<StateVisitorStayWaitSeat>(visitor, VisitorState::StayWaitSeat);
    AddState<StateVisitorGotoStartOfExitGateEntryPath>(visitor, VisitorState::GotoStartOfExitGateEntryPath);
    AddState<StateVisitorGotoExitGateEntryQueue>(visitor, VisitorState::GotoExitGateEntryQueue);
}
