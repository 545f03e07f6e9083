/*
 * Takes a bather from the gate through the changing room into the pool, and out of the water
 * again. Messages, arrivals and countdowns set flags in the current state, and the exits
 * registered in AddAllConvertCond watch these flags. Places are asked for by message, and a
 * handler checks that an answer belongs to its own bather before it acts on it. What has to
 * outlive a state, such as the queue index or the pool slot, is kept on the bather, where the next
 * state reads it.
 */
#include "bath/BatherStates.h"
#include "bath/StateBatherWaitQueue.h"
#include "config/bath/changeclothConfig.h"
#include "engine/Log.h"
#include "framework/Math_F.h"
#include "geometry/ScenePathManager.h"
#include "shell/GlobalDataManager.h"

// From the gate through the changing room into the pool.
namespace {
constexpr int changingRoom = int(BathBuilding::ChangeClothRight), pool = int(BathBuilding::BathPool);

// Walks from the gate to the door of the changing room.
class StateBatherEnterBathCenter : public StateBather {
public:
    using StateBather::StateBather;
    void AddAllConvertCond() override { Exit(BatherState::BathHouseHold, isToBathHouseHold); }
    void Tick(int) override {
        // The front of the path is the gate end, where a newcomer appears. The path must have been
        // set by OnEnter before this runs. A bather that came in by a named path is not faded.
        if (bather.spEnterPathName.empty()) bather.FadeNear(bather.followPath.pathPosList->front());
    }

protected:
    void OnEnter() override {
        ListenToArrival();
        // Cleared on each entry, since a flag left true from an earlier visit would fire the exit
        // at once.
        isToBathHouseHold = false;
        bather.stayBuildingID = int(BathBuilding::Gate);
        bather.idxBathPool = Const::Invalid_Int;
        if (bather.spEnterPathName.empty())
            BatherHelper::GodownPath(bather, BatherHelper::FindPath(int(BathBuilding::Gate), changingRoom), true);
        else
            BatherHelper::GodownPath(bather, bather.spEnterPathName, true);
        // The stage is tested first, so FirstTime is not even called once the guide is past stage
        // 1.
        if (BathPlayer().guideStage <= 1 && FirstTime(&BathLogicToGuide::isTraceEnterBathCenter)) BecomeTraced(1);
    }
    void OnArrive() override {
        bather.stayBuildingID = changingRoom;
        isToBathHouseHold = true;
        // The named path serves for one entrance only; the next one takes the ordinary way unless
        // a name is set again.
        bather.spEnterPathName.clear();
        if (FirstTime(&BathLogicToGuide::isSendArriveBathHouse))
            Send(GameMessageDefine::EnterNextGuide, {changingRoom});
    }

private:
    bool isToBathHouseHold = false;
};

// Asks for a place in the changing room.
class StateBatherBathHouseHold : public StateBather {
public:
    using StateBather::StateBather;
    void AddAllConvertCond() override {
        Exit(BatherState::InBathHouse, isToInBathHouse);
        Exit(BatherState::BathHouseWaitQueue, isToWaitQueue);
        Exit(BatherState::LeaveBathCenter, isToLeaveBathCenter);
    }

protected:
    void OnEnter() override {
        isToInBathHouse = isToWaitQueue = isToLeaveBathCenter = false;
        // Drops the queue data of an earlier visit: the index has a meaning only after a Wait
        // answer.
        bather.typeQueue = TypeQueue::NA;
        bather.bathHouseWaitIdx = Const::Invalid_Int;
        // Both listeners are in place before the question goes out, so an answer given while it is
        // still being sent is not lost.
        Listen(&StateBatherBathHouseHold::OnBatherApplyBathHouseHoldReply,
               {GameMessageDefine::BatherApplyBathHouseHoldReply});
        Listen(&StateBatherBathHouseHold::OnBatherApplyBathHouseReply, {GameMessageDefine::BatherApplyBathHouseReply});
        Ask(GameMessageDefine::BatherApplyBathHouseHold);
    }

private:
    // The first of two questions: NA turns the bather away, and any other answer makes it apply
    // for a place. The second answer then chooses between the room and the line.
    void OnBatherApplyBathHouseHoldReply(const BathService& answer) {
        if (!Own(answer)) return;
        if (answer.typeQueue == TypeQueue::NA)
            isToLeaveBathCenter = true;
        else
            Ask(GameMessageDefine::BatherApplyBathHouse, Const::Invalid_Int, TypeQueue::Hide);
    }
    void OnBatherApplyBathHouseReply(const BathService& answer) {
        if (!Own(answer)) return;
        bather.typeQueue = answer.typeQueue;
        if (answer.typeQueue == TypeQueue::Wait) bather.bathHouseWaitIdx = answer.idx;
        // Any answer but Wait or Service leaves both flags false, and the bather stays in this
        // state.
        isToWaitQueue = answer.typeQueue == TypeQueue::Wait;
        isToInBathHouse = answer.typeQueue == TypeQueue::Service;
    }
    bool isToInBathHouse = false, isToWaitQueue = false, isToLeaveBathCenter = false;
};

// The line in front of the changing room. This class supplies the points of the line, the question
// for the head and the reading of the answers; the stepping forward is left to the base class.
class StateBatherBathHouseWaitQueue : public StateBatherWaitQueue {
public:
    using StateBatherWaitQueue::StateBatherWaitQueue;
    void AddAllConvertCond() override { Exit(BatherState::InBathHouse, isLetIn); }

protected:
    void OnEnter() override {
        ListenToArrival();
        Listen(&StateBatherBathHouseWaitQueue::OnBatherWaitOnTopApplyBathHouseReply,
               {GameMessageDefine::BatherWaitOnTopApplyBathHouseReply});
        BeginWaiting(bather.bathHouseWaitIdx);
    }
    Vec3 QueuePoint(int idx) const override { return Places(bather.stayBuildingID).waitPosList.at(size_t(idx)); }
    void AskToBeLetIn() override {
        Ask(GameMessageDefine::BatherWaitOnTopApplyBathHouse, Const::Invalid_Int, TypeQueue::NA, 0);
    }
    void OnFirstArrival() override { bather.LookAt(Places(changingRoom).visitPosList.at(0)); }

private:
    // An answer to somebody else means that the head was let in, so a waiting bather owes one more
    // step forward; two such answers add 2. No building is compared here, unlike in the counters'
    // lines.
    void OnBatherWaitOnTopApplyBathHouseReply(const BathService& answer) {
        if (Own(answer))
            isLetIn = true;
        else if (bather.typeQueue == TypeQueue::Wait)
            forwardOne++;
    }
};

// Reserves a slot in the pool, changes, and walks there.
class StateBatherInBathHouse : public StateBather {
public:
    using StateBather::StateBather;
    void AddAllConvertCond() override {
        Exit(BatherState::InBathPool, isToInBathPool);
        Exit(BatherState::LeaveBathCenter, isToLeaveBathCenter);
    }
    void Tick(int deltaTimeMS) override { waitCDs.Tick(deltaTimeMS); }

protected:
    void OnEnter() override {
        ListenToArrival();
        Listen(&StateBatherInBathHouse::OnBatherApplyBathPoolHoldReply,
               {GameMessageDefine::BatherApplyBathPoolHoldReply});
        Listen(&StateBatherInBathHouse::OnBatherBatherFinishInBathPool, {GameMessageDefine::BatherFinishInBathPool});
        // Cleared before a slot is asked for, because from the moment the slot is granted a
        // newcomer may take it. Clearing later could lose that news.
        bather.isRevFinshedBathPoolInBathHouse = false;
        isDoChangeCloth = isToInBathPool = isToLeaveBathCenter = false;
        // Only added here. It starts to run when the slot is granted, so the walk to the changing
        // place does not use up the time for changing.
        waitCDs.AddCD(Math_F::FloatToInt1000(GameConst::changeClothAnimCD), nullptr,
                      [this](IntCD&, IVoidParam*) { CDFinishCB(); });
        bather.WalkTo(Places(changingRoom).visitPosList.at(0));
    }
    void OnLeave() override {
        // Without this the next entry would add a second countdown beside the old one.
        waitCDs.Release();
        eff = nullptr;
    }
    // Runs for two different walks, told apart by isDoChangeCloth. The first ends at the changing
    // place, where a pool slot is asked for; the second ends at the pool, where the bather is put
    // into its slot.
    void OnArrive() override {
        if (!isDoChangeCloth) {
            Send(GameMessageDefine::BatherApplyBathPoolHold, {bather.entityID});
            return;
        }
        const LittleZooBuildinPos& places = Places(pool);
        // The slot picks both the seat and the point it faces: slot 3 uses entry 3 of visitPosList
        // and entry 3 of animalPosList.
        bather.SetPosition(places.visitPosList.at(size_t(bather.idxBathPool)));
        bather.LookAt(places.animalPosList.at(size_t(bather.idxBathPool)));
        bather.PlaySoaking();
        bather.stayBuildingID = pool;
        Ask(GameMessageDefine::BatherApplyBathPool, Const::Invalid_Int, TypeQueue::NA, bather.idxBathPool);
        isToInBathPool = true;
    }

private:
    void OnBatherApplyBathPoolHoldReply(const BathService& answer) {
        if (!Own(answer)) return;
        bather.idxBathPool = answer.idx;
        // No slot is free. This bather already has a place in the changing room and gives it back
        // before it goes, whereas one turned away in BathHouseHold leaves without this call.
        if (answer.idx == Const::Invalid_Int) {
            LeaveBathHouse();
            isToLeaveBathCenter = true;
            return;
        }
        bather.PlayActionAnim(GameConst::anim_idle);
        eff = bather.ShowEffect(GameConst::eff_fog);
        bather.PlayActionAnim(GameConst::anim_change_cloth);
        waitCDs.Run();
    }
    void CDFinishCB() {
        if (eff) eff->SetActive(false);
        bather.ChangeMainSceneObject(changeclothConfig::getInstace().getCell(bather.entityResType)->swimsuit);
        BatherHelper::GodownPath(bather, BatherHelper::FindPath(bather.stayBuildingID, pool), true);
        // From now on an arrival means the pool, and OnArrive takes its second part.
        isDoChangeCloth = true;
        if (BathPlayer().guideStage <= 1 && FirstTime(&BathLogicToGuide::isTraceInBathPool)) BecomeTraced(2);
    }
    // A newcomer has taken the slot before this bather sat down: the next state sends it on.
    void OnBatherBatherFinishInBathPool(const MessageInt& message) {
        if (message.val == bather.entityID) bather.isRevFinshedBathPoolInBathHouse = true;
    }

    bool isToInBathPool = false, isToLeaveBathCenter = false, isDoChangeCloth = false;
    VoidParamIntCDs waitCDs;
    Ref<Node> eff;
};

// Soaks until a newcomer takes the slot.
class StateBatherInBathPool : public StateBather {
public:
    using StateBather::StateBather;
    void AddAllConvertCond() override { Exit(BatherState::ServiceHold, isToServiceHold); }

protected:
    void OnEnter() override {
        Listen(&StateBatherInBathPool::OnBatherFinishInBathPool, {GameMessageDefine::BatherFinishInBathPool});
        if (FirstTime(&BathLogicToGuide::isSendArriveBathPool))
            Send(GameMessageDefine::EnterNextGuide, {bather.stayBuildingID});
        // Must come before the check below, which may set the flag again; in the other order the
        // bather would stay in the pool without a slot.
        isToServiceHold = false;
        // Reads and clears the note in one step: a bather that lost its slot on the way leaves at
        // once, and the note cannot act on a later visit.
        if (std::exchange(bather.isRevFinshedBathPoolInBathHouse, false)) LeaveBathPoolToHold();
    }

private:
    void OnBatherFinishInBathPool(const MessageInt& message) {
        if (message.val == bather.entityID) LeaveBathPoolToHold();
    }
    // Ends the soaking for both cases, the message that arrives in the pool and the one noted
    // before it.
    void LeaveBathPoolToHold() {
        // All ways out of the pool begin at one point.
        const std::string_view wayOut = BatherHelper::FindPath(pool, int(BathBuilding::ShowerRoom)).name;
        // The path to the shower room is used only for its first point. The bather is set down
        // there directly and does not walk to it; a path without a first point throws, since there
        // is nowhere to put the bather.
        Vec3 exit;
        if (!ScenePathManager::GetInstance().GetPathFirstPos(wayOut, exit))
            throw std::out_of_range(fmt::format("路 {} 数据异常", wayOut));
        bather.SetPosition(exit);
        bather.PlayActionAnim(GameConst::anim_walk);
        isToServiceHold = true;
        if (FirstTime(&BathLogicToGuide::isTraceInServiceHold)) BecomeTraced(3);
        if (FirstTime(&BathLogicToGuide::isSendLevelBathPool)) {
            Log::Message("Send NewStageGuide");
            Send(GameMessageDefine::NewStageGuide, {2});
        }
    }
    bool isToServiceHold = false;
};
}  // namespace

// Registers each state under the id that the exits name. LeaveBathCenter, which two of these
// states lead to, is registered by AddDepartureStates.
void AddArrivalStates(EntityBather& bather) {
    AddState<StateBatherEnterBathCenter>(bather, BatherState::EnterBathCenter);
    AddState<StateBatherBathHouseHold>(bather, BatherState::BathHouseHold);
    AddState<StateBatherBathHouseWaitQueue>(bather, BatherState::BathHouseWaitQueue);
    AddState<StateBatherInBathHouse>(bather, BatherState::InBathHouse);
    AddState<StateBatherInBathPool>(bather, BatherState::InBathPool);
}
