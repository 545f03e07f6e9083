/*
 * Leads a visitor from pen to pen: pick one and walk to it, ask for a place before it, look until
 * a countdown ends, then pick again. The first three states listen before they send their request,
 * and the handlers of the replies drop answers meant for other visitors. A state goes on when a
 * flag named in AddAllConvertCond turns true. What the next state needs, the pen and the place in
 * its queue, travels in the visitor itself. When no pen is offered, the loop ends in one of two
 * ways home.
 */
#include "config/bath/globalConfig.h"
#include "config/zoo/npcactionConfig.h"
#include "framework/Math_F.h"
#include "framework/PoolManager.h"
#include "geometry/LittleZooPosManager.h"
#include "zoo/LittleZooModule.h"
#include "zoo/PlayerData.h"
#include "zoo/VisitorStates.h"
#include "zoo/ZooPlan.h"

// From pen to pen.
namespace {
const globalConfig& Settings() { return globalConfig::getInstace(); }

// The index must come from a granted place. With at() an index past the list throws, and so does a
// negative one, since size_t turns it into a huge number.
Vec3 SeatOf(int littleZooID, int idx) { return ZooPlan::PlacesOf(littleZooID).visitPosList.at(size_t(idx)); }

// Asks which pen to see next, and walks there.
class StateVisitorChoseLittleZoo : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void AddAllConvertCond() override {
        Exit(VisitorState::EnterLittleZooApply, isToEnterLittleZooApply);
        Exit(VisitorState::LeaveNonLittleZoo, isToStateVisitorLeaveNonLittleZoo);
        Exit(VisitorState::LeaveFromZooEntry, isToStateVisitorLeaveFromZooEntry);
    }

protected:
    void OnEnter() override {
        // The same state object is entered again for every pen, so a flag still true from the last
        // round would send the visitor on before it had asked.
        isToEnterLittleZooApply = isToStateVisitorLeaveNonLittleZoo = isToStateVisitorLeaveFromZooEntry = false;
        // All ways from the entrance begin where it stands now.
        isArrivedStartOfPath = CameFrom(VisitorState::StayFirstPosInEntryQueue);
        ListenToArrival();
        Listen(&StateVisitorChoseLittleZoo::OnVisitorGetRandomLittleZooReply,
               {GameMessageDefine::VisitorGetRandomLittleZooReply});
        // The second value tells the module whether the visitor comes straight from the entrance
        // queue.
        Send(GameMessageDefine::VisitorGetRandomLittleZooApply, {visitor.entityID, isArrivedStartOfPath});
    }
    void OnArrive() override {
        // Between pens there are two arrivals. The first, at the start of the path, finds the flag
        // false, sets it and sends the visitor down the path; the second finds it true and ends
        // the walk. From the entrance the flag is true from the start, so the first arrival is
        // already the last.
        if (!std::exchange(isArrivedStartOfPath, true)) return visitor.GodownPath(*pathOfGotoLittleZoo, false);
        // Written only at the goal: until then the visitor still carries the pen it came from,
        // which the reply handler needs as the start of the path.
        visitor.stayBuildingID = stayBuildingID;
        visitor.stayGroupID = stayGroupID;
        isToEnterLittleZooApply = true;
    }

private:
    void OnVisitorGetRandomLittleZooReply(const VisitorGetRandomLittleZooReply& answer) {
        if (!Own(answer)) return;
        if (!answer.result) {
            // Without a pen, a visitor from the entrance queue goes straight out. One that has
            // been among the pens passes through LeaveNonLittleZoo first, which resets its exit
            // gate and its speed.
            const bool sawNone = CameFrom(VisitorState::StayFirstPosInEntryQueue);
            (sawNone ? isToStateVisitorLeaveFromZooEntry : isToStateVisitorLeaveNonLittleZoo) = true;
            return;
        }
        stayBuildingID = answer.littleZooID;
        stayGroupID = answer.groupID;
        // The path leads from the pen still held by the visitor to the new one held by this state.
        // It is kept in a field because OnArrive may need it long after this handler has returned.
        pathOfGotoLittleZoo = EntityVisitor::GetPath(visitor.stayBuildingID, stayBuildingID);
        if (!pathOfGotoLittleZoo)
            throw std::logic_error(fmt::format("{}没有找到路{} -> {} !!!!!!!!!!", visitor.entityID,
                                               visitor.stayBuildingID, stayBuildingID));
        if (isArrivedStartOfPath)
            visitor.GodownPath(*pathOfGotoLittleZoo, false);
        else
            visitor.GotoStartOfPath(*pathOfGotoLittleZoo);
    }
    bool isToEnterLittleZooApply = false, isToStateVisitorLeaveNonLittleZoo = false;
    bool isToStateVisitorLeaveFromZooEntry = false, isArrivedStartOfPath = false;
    const std::string* pathOfGotoLittleZoo = nullptr;
    // Apart from the visitor's fields of the same names, which change only on arrival.
    int stayBuildingID = 0, stayGroupID = 0;  // where it goes
};

// Asks for a place before the pen.
class StateVisitorEnterLittleZooApply : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void AddAllConvertCond() override {
        Exit(VisitorState::ChoseLittleZoo, isToStateChoseLittleZoo);
        Exit(VisitorState::StayVisitSeat, isToStateStayVisitSeat);
    }

protected:
    void OnEnter() override {
        isToStateChoseLittleZoo = isToStateStayVisitSeat = false;
        ListenToArrival();
        Listen(&StateVisitorEnterLittleZooApply::OnVisitorGetVisitSeatReply,
               {GameMessageDefine::VisitorGetVisitSeatReply});
        Send(GameMessageDefine::VisitorGetVisitSeatApply, {visitor.entityID, 0, visitor.stayBuildingID});
    }
    void OnArrive() override {
        // LookAt is given a point, not a direction, so the forward vector is added to where the
        // visitor stands.
        visitor.LookAt(visitor.position() + ZooPlan::Forward());
        isToStateStayVisitSeat = true;
    }

private:
    void OnVisitorGetVisitSeatReply(const VisitorGetVisitSeatReply& answer) {
        if (!Own(answer)) return;
        // A refusal is no dead end: the visitor goes back to choose a pen again.
        isToStateChoseLittleZoo = !answer.result;
        if (!answer.result) return;
        // Kept in the visitor because the next state reports this index when the visit is over.
        visitor.indexInVisitQueue = answer.idxOfQueue;
        visitor.WalkTo(SeatOf(visitor.stayBuildingID, answer.idxOfQueue));
    }
    bool isToStateChoseLittleZoo = false, isToStateStayVisitSeat = false;
};

// Looks at the animals.
class StateVisitorStayVisitSeat : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void AddAllConvertCond() override { Exit(VisitorState::ChoseLittleZoo, isToVisitorStateChoseLittleZoo); }
    void Tick(int deltaTimeMS) override {
        visitCD.Tick(deltaTimeMS);
        // The countdown does not run until the pen's data has come, so earlier ticks end here.
        // Stopping it below makes the finish fire just once; the state then waits for the reply
        // before it moves on.
        if (!visitCD.IsRunning() || !visitCD.IsFinish()) return;
        visitCD.Stop();
        HideEffect();
        Send(GameMessageDefine::VisitorVisitCDFinshed,
             {visitor.entityID, visitor.indexInVisitQueue, visitor.stayBuildingID});
    }

protected:
    void OnEnter() override {
        isToVisitorStateChoseLittleZoo = false;
        visitor.LookAt(LittleZooPosManager::GetPos(visitor.stayBuildingID));
        Listen(&StateVisitorStayVisitSeat::OnLittleZooDataReply, {GameMessageDefine::LittleZooDataReply});
        Listen(&StateVisitorStayVisitSeat::OnVisitorVisitCDFinshedReply,
               {GameMessageDefine::VisitorVisitCDFinshedReply});
        Listen(&StateVisitorStayVisitSeat::OnImmediateFinishVisitCD, {GameMessageDefine::ImmediateFinishVisitCD});
        Send(GameMessageDefine::LittleZooData, {visitor.entityID, visitor.stayBuildingID});
    }
    // Leaving may come before the countdown ends, so both are cleaned up here as well. After a
    // normal finish the effect is already gone and HideEffect does nothing.
    void OnLeave() override {
        visitCD.Stop();
        HideEffect();
    }

private:
    void OnLittleZooDataReply(const LittleZooDataReply& answer) {
        if (!Own(answer)) return;
        int time = answer.littleZoo->visitCDValue;
        const float buff = SavedZoo().buffVisitCDVal;
        // A buff can shorten the visit but not lengthen it. With 8000 ms from the pen, a buff
        // worth 2500 ms gives 2500, and one worth 9000 ms leaves 8000. Invalid_Float means that
        // there is no buff.
        if (buff != Const::Invalid_Float) time = std::min(time, Math_F::FloatToInt1000(buff));
        visitCD.ResetOrg(time);
        visitCD.Run();
        // A visit shorter than the least animation length gets the idle pose and no effect; one of
        // exactly that length still gets the full action.
        if (time < Math_F::FloatToInt1000(Settings().VisitorMinAnimLen))
            visitor.PlayActionAnim(Settings().VisitorIdle);
        else
            ShowEffect(visitor.PlayActionAnim());
    }
    void OnVisitorVisitCDFinshedReply(const VisitorVisitCDFinshedReply& answer) {
        if (!Own(answer)) return;
        isToVisitorStateChoseLittleZoo = true;
    }
    // It carries no visitor's ID, so everyone who is looking at animals takes it. Only the
    // countdown is set to zero; the next Tick then ends the visit in the usual way, with its
    // message.
    void OnImmediateFinishVisitCD() {
        if (visitCD.IsRunning()) visitCD.cd = 0;
    }

    void ShowEffect(const npcactionCell& action) {
        // An ID below 1 means that the action has no effect. Then effGo stays null and HideEffect
        // has nothing to do.
        if (action.effectresid < 1) return;
        effID = action.effectresid;
        effGo = PoolManager::GetInstance().GetSceneObjectPool(effID).New();
        const Vec3 place = visitor.position();
        // The ground place is the visitor's, while the height comes from the action's row.
        effGo->SetPosition({place.x, action.effectY, place.z});
        effGo->SetActive(false);  // so that it plays from its beginning
        effGo->SetActive(true);
    }
    // May be called repeatedly, as effGo is null after the first time. The node is moved out of
    // sight before it goes back to its pool, and if no pool is found for the ID, only the
    // reference is dropped.
    void HideEffect() {
        if (!effGo) return;
        effGo->SetPosition(Const::Invisible_Postion);
        if (SceneObjectPool* pool = PoolManager::GetInstance().IsBelongSceneObjectPool(effID)) pool->Delete(effGo);
        effGo = nullptr;
    }
    bool isToVisitorStateChoseLittleZoo = false;
    IntCD visitCD;
    // Remembered so that the effect goes back to the pool it was taken from.
    int effID = 0;
    Ref<Node> effGo;
};

// Has seen all that is open.
class StateVisitorLeaveNonLittleZoo : public StateVisitor {
public:
    using StateVisitor::StateVisitor;
    void AddAllConvertCond() override { Exit(VisitorState::LeaveFromZooEntry, isToStateVisitorLeaveFromZooEntry); }

protected:
    // Nothing is waited for here. The state clears the exit gate, sets the speed for the way back,
    // and opens its exit at once.
    void OnEnter() override {
        visitor.ExitGateEntryID = visitor.indexInExitGateEntryQueue = Const::Invalid_Int;
        visitor.moveSpeed = Settings().ZooVisitorBackSpeed;
        isToStateVisitorLeaveFromZooEntry = true;
    }

private:
    bool isToStateVisitorLeaveFromZooEntry = false;
};
}  // namespace

// Every visitor gets its own state objects, since they hold its flags, countdown and effect.
void AddPenStates(EntityVisitor& visitor) {
    AddState<StateVisitorChoseLittleZoo>(visitor, VisitorState::ChoseLittleZoo);
    AddState<StateVisitorEnterLittleZooApply>(visitor, VisitorState::EnterLittleZooApply);
    AddState<StateVisitorStayVisitSeat>(visitor, VisitorState::StayVisitSeat);
    AddState<StateVisitorLeaveNonLittleZoo>(visitor, VisitorState::LeaveNonLittleZoo);
}
