/*
 * Takes a bather from changing back into its own clothes, by way of a counter and perhaps its
 * line, to the gate, where it is cleared and removed. The list of buildings it used decides the
 * way: an empty one skips the counter, and otherwise their incomes make up the payment.
 * checkOutIdx names the counter from CheckOutHold on, and the waiting, paying and leaving states
 * all rely on it. As on the way in, handlers only set flags and the registered exits do the change
 * of state. States that can be reached by several ways ask CameFrom which one was taken.
 */
#include "bath/BatherStates.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelServiceS.h"
#include "bath/SceneStaticData.h"
#include "bath/ServiceTimer.h"
#include "bath/StateBatherWaitQueue.h"
#include "camera/EasyCameraTrace.h"
#include "config/bath/changeclothConfig.h"
#include "framework/EntityManager.h"
#include "framework/Math_F.h"
#include "shell/GlobalDataManager.h"

// Dressing, paying and going home.
namespace {
constexpr int counters = int(BathBuilding::CheckOutCounter);

// The point that a bather at this counter looks at; an index outside the list throws.
Vec3 FacedAt(const LittleZooBuildinPos& places, int counter) { return places.animalPosList.at(size_t(counter)); }

// Stands in the fog while it changes, then walks to the counters. The walk begins only when the
// countdown ends, so the two flags normally become true one after the other, and the exit to
// CheckOutHold needs both.
class StateBatherChangeCloth : public StateBather {
public:
    using StateBather::StateBather;
    void AddAllConvertCond() override {
        AddConvertCond(int(BatherState::CheckOutHold), [this] {
            // The list must not be empty, because a bather that used nothing goes out by the other
            // exit. With an unchanged list the two exits cannot both be open.
            return isCDFinish && isArrived && CameFrom(BatherState::ServiceHold) && !bather.holdBuildingList.empty();
        });
        Exit(BatherState::LeaveBathCenter, isToLeaveBathCenter);
    }
    void Tick(int deltaTimeMS) override { waitCDs.Tick(deltaTimeMS); }

protected:
    void OnEnter() override {
        ListenToArrival();
        isToLeaveBathCenter = isCDFinish = isArrived = false;
        bather.PlayActionAnim(GameConst::anim_idle);
        eff = bather.ShowEffect(GameConst::eff_fog);
        // Added and started at once, since the bather changes where it stands. OnLeave releases
        // it, so that a later entry has a single countdown again.
        waitCDs.AddCD(Math_F::FloatToInt1000(GameConst::changeClothCD), nullptr,
                      [this](IntCD&, IVoidParam*) { CDFinishCallback(); });
        waitCDs.Run();
    }
    void OnLeave() override {
        eff = nullptr;
        waitCDs.Release();
    }
    void OnArrive() override {
        isArrived = true;
        // Has to be set before CheckOutHold, which looks up the path to a counter from this
        // building.
        if (CameFrom(BatherState::ServiceHold)) bather.stayBuildingID = counters;
    }

private:
    void CDFinishCallback() {
        isCDFinish = true;
        if (eff) eff->SetActive(false);
        bather.ChangeMainSceneObject(changeclothConfig::getInstace().getCell(bather.entityResType)->normal);
        bather.PlayActionAnim(GameConst::anim_walk);
        if (CameFrom(BatherState::ServiceHold) && bather.holdBuildingList.empty()) {
            // It used nothing: it gives its place back and pays nothing.
            LeaveBathHouse();
            isToLeaveBathCenter = true;
            // Leaves before the walk to the counters is begun; LeaveBathCenter chooses the path
            // home.
            return;
        }
        BatherHelper::GodownPath(bather, BatherHelper::FindPath(int(BathBuilding::ChangeClothLeft), counters), false);
        if (FirstTime(&BathLogicToGuide::isTraceChangeCloth)) BecomeTraced(5);
    }
    Ref<Node> eff;
    VoidParamIntCDs waitCDs;
    bool isCDFinish = false, isArrived = false, isToLeaveBathCenter = false;
};

// Asks for a counter, walks to it and asks for its seat.
class StateBatherCheckOutHold : public StateBather {
public:
    using StateBather::StateBather;
    void AddAllConvertCond() override {
        Exit(BatherState::CheckOut, isToCheckOut);
        Exit(BatherState::CheckOutWaitQueue, isToWaitQueue);
    }

protected:
    void OnEnter() override {
        isToCheckOut = isToWaitQueue = false;
        bather.typeQueue = TypeQueue::NA;
        // Neither index is valid until an answer fills it: the hold reply gives the counter, and
        // the second reply gives the point in the line.
        bather.checkOutIdx = bather.checkOutWaitIdx = Const::Invalid_Int;
        Listen(&StateBatherCheckOutHold::OnBatherApplyCheckOutHoldReply,
               {GameMessageDefine::BatherApplyCheckOutHoldReply});
        // The walk starts from within the hold reply, so arrival must already be listened to when
        // the request is sent.
        ListenToArrival();
        Listen(&StateBatherCheckOutHold::OnBatherApplyCheckOutReply, {GameMessageDefine::BatherApplyCheckOutReply});
        Send(GameMessageDefine::BatherApplyCheckOutHold, {bather.entityID});
    }
    void OnArrive() override { Ask(GameMessageDefine::BatherApplyCheckOut, bather.checkOutIdx, TypeQueue::Hide); }

private:
    void OnBatherApplyCheckOutHoldReply(const BathService& answer) {
        if (!Own(answer)) return;
        // In the counters' messages buildingID carries a counter and not a building: an answer of
        // 2 makes checkOutIdx 2, and the path leads from the present building to counter 2.
        bather.checkOutIdx = answer.buildingID;
        BatherHelper::GodownPath(bather, BatherHelper::FindServiceInPath(bather.stayBuildingID, bather.checkOutIdx),
                                 false);
    }
    void OnBatherApplyCheckOutReply(const BathService& answer) {
        if (!Own(answer)) return;
        bather.typeQueue = answer.typeQueue;
        isToCheckOut = answer.typeQueue == TypeQueue::Service;
        // Hide means that the line has no free point. Such a bather goes to the waiting state too,
        // and the state treats it differently on arrival.
        isToWaitQueue = answer.typeQueue == TypeQueue::Wait || answer.typeQueue == TypeQueue::Hide;
        if (isToWaitQueue) bather.checkOutWaitIdx = answer.idx;
        // The seat granted is the one in the answer, so it replaces the counter that was held
        // until now.
        if (isToCheckOut) bather.checkOutIdx = answer.buildingID;
    }
    bool isToCheckOut = false, isToWaitQueue = false;
};

// In the counter's line. Who finds it full walks to its end, waits there unseen, and joins when a point is free.
class StateBatherCheckOutWaitQueue : public StateBatherWaitQueue {
public:
    using StateBatherWaitQueue::StateBatherWaitQueue;
    void AddAllConvertCond() override { Exit(BatherState::CheckOut, isLetIn); }

protected:
    void OnEnter() override {
        ListenToArrival();
        Listen(&StateBatherCheckOutWaitQueue::OnBatherWaitOnTopApplyCheckOutReply,
               {GameMessageDefine::BatherWaitOnTopApplyCheckOutReply});
        Listen(&StateBatherCheckOutWaitQueue::OnBatherHideArrivedToWait, {GameMessageDefine::BatherHideArrivedToWait});
        BeginWaiting(bather.checkOutWaitIdx);
    }
    // OnFirstArrival may have hidden the model, and a bather that leaves this state must be
    // visible whichever way it goes.
    void OnLeave() override { ShowBather(true); }
    Vec3 QueuePoint(int idx) const override {
        // Each counter has a line of its own, so the points come from the counter's model, unlike
        // those of the changing room.
        return GlobalData().modelCheckOutS->GetModel(bather.checkOutIdx)->queuePos.at(size_t(idx));
    }
    void AskToBeLetIn() override {
        // The queue type goes along, so that the receiver can tell a bather in the line from a
        // hidden one.
        Ask(GameMessageDefine::BatherWaitOnTopApplyCheckOut, bather.checkOutIdx, bather.typeQueue, 0);
    }
    void OnFirstArrival() override {
        bather.LookAt(FacedAt(Places(counters), bather.checkOutIdx));
        if (bather.typeQueue != TypeQueue::Hide) {
            PlayExp();
            return;
        }
        ShowBather(false);
        // The counter goes first and the used buildings follow: counter 1 with buildings 11 and 12
        // sends 1, 11, 12. The receiver has to read the list in this order.
        intList.assign(1, bather.checkOutIdx);
        intList.insert(intList.end(), bather.holdBuildingList.begin(), bather.holdBuildingList.end());
        Send(GameMessageDefine::BatherHideArrived, {bather.entityID, intList});
    }

private:
    void OnBatherWaitOnTopApplyCheckOutReply(const BathService& answer) {
        // An answer from another counter says nothing about this line; counting it would move the
        // bather onto a point that is still taken.
        if (answer.buildingID != bather.checkOutIdx) return;
        if (answer.entityID == bather.entityID) {
            // Only a bather in the line steps forward. A hidden one has no point yet and gets its
            // place from OnBatherHideArrivedToWait.
            isLetIn = true;
        } else if (bather.typeQueue == TypeQueue::Wait) {
            forwardOne++;
            PlayExp();
        }
    }
    void OnBatherHideArrivedToWait(const BathService& answer) {
        if (!Own(answer)) return;
        bather.typeQueue = TypeQueue::Wait;
        // The bather now holds a point in the line as if it had walked there. An answer of 3 sets
        // both indices to 3 and leaves it waiting; 0 makes it the head. It starts with no steps
        // owed.
        isArriveOrgQueuePos = true;
        bather.checkOutWaitIdx = stepToFirstPos = answer.idx;
        isArriveFirstPos = answer.idx == 0;  // the line has emptied meanwhile: it is the head and must ask
        forwardOne = 0;
        ShowBather(true);
    }
    // Those far from the head grumble, one after another at each counter.
    bool CouldPlayExp() const { return stepToFirstPos > 2; }
    void PlayExp() {
        if (!CouldPlayExp()) return;
        ExpressionRequest* request = ExpressionRequest::New();
        // Over builds only the common part of the request. It is assigned first, and the fields
        // for the queue and the condition are filled in after it.
        static_cast<Expression&>(*request) = Expression::Over(bather.GetTrans(), ResType::BatherExp_Sad);
        request->queueID = bather.checkOutIdx;
        // The request may be looked at much later, when this object can carry another bather's id
        // or has moved up, so both are tested again at that time.
        request->isTrue = [this, id = bather.entityID] { return bather.entityID == id && CouldPlayExp(); };
        GlobalData().modelExpress->AddRequest(request);
    }
    void ShowBather(bool on) {
        if (Node* model = bather.GetTrans()) model->SetActive(on);
    }
    std::vector<int> intList;
};

// Walks to the counter, waits for the service time and then asks to finish. The coins are added
// only when the answer comes, not when the time is up.
class StateBatherCheckOut : public StateBather {
public:
    using StateBather::StateBather;
    void AddAllConvertCond() override { Exit(BatherState::LeaveBathCenter, isToLeaveBathCenter); }
    void Tick(int deltaTimeMS) override { payment.Tick(deltaTimeMS); }

protected:
    void OnEnter() override {
        ListenToArrival();
        Listen(&StateBatherCheckOut::OnBatherApplyFinishCheckOutReply,
               {GameMessageDefine::BatherApplyFinishCheckOutReply});
        Listen(&StateBatherCheckOut::OnAddBuffSucceed, {GameMessageDefine::AddBuffSucceed});
        isToLeaveBathCenter = isDoCheckOut = false;
        // Both ways in end away from the seat, so the bather walks to its counter's own point.
        if (CameFrom(BatherState::CheckOutHold) || CameFrom(BatherState::CheckOutWaitQueue))
            bather.WalkTo(Places(counters).visitPosList.at(size_t(bather.checkOutIdx)));
        // The time is taken from the counter's model on entry, but it does not run before
        // OnArrive. A boost that comes in between or later is passed on through OnAddBuffSucceed.
        payment.Set(GlobalData().modelCheckOutS->GetModel(bather.checkOutIdx)->serviceCD,
                    [this](IntCD&, IVoidParam*) { CDFinishCB(); });
    }
    void OnLeave() override { payment.Release(); }
    void OnArrive() override {
        // Sets the flag and returns its old value, so a second arrival in the same visit stops
        // here and does not start the payment again.
        if (std::exchange(isDoCheckOut, true)) return;
        if (FirstTime(&BathLogicToGuide::isSendBeginCheckOut))
            Send(GameMessageDefine::EnterNextGuide, {bather.stayBuildingID});
        bather.PlayActionAnim(GameConst::anim_idle);
        bather.LookAt(FacedAt(Places(counters), bather.checkOutIdx));
        payment.Run(bather.stayBuildingID, bather.checkOutIdx, bather);
    }

private:
    void CDFinishCB() {
        payment.HideRing();
        Ask(GameMessageDefine::BatherApplyFinishCheckOut, bather.checkOutIdx);
    }
    void OnBatherApplyFinishCheckOutReply(const BathService& answer) {
        if (!Own(answer)) return;
        BigInt coins;
        // Adds up the incomes as they are now, not as they were when the building was used: 100
        // and 250 make 350. A building listed twice counts twice, and one without a model adds
        // nothing.
        for (const int building : bather.holdBuildingList)
            if (const ModelService* service = GlobalData().modelServiceS->GetModel(building))
                coins += service->inCome.GetBigInt();
        SceneStaticData& scene = *GlobalData().sceneStaticData;
        scene.ShowFloatText(bather.stayBuildingID, bather.checkOutIdx, MinerBigInt::ToDisplay(coins));
        scene.ShowEffCoin(bather.stayBuildingID, bather.checkOutIdx);
        BathPlayer().WarpAddCoin(coins, true);
        LeaveBathHouse();
        isToLeaveBathCenter = true;
        // Later bathers return here; what follows belongs to the first payment of the guide.
        if (!FirstTime(&BathLogicToGuide::isFinishTrace)) return;
        // The camera trace may be absent, and the guide has to go on without it.
        if (EasyCameraTrace* trace = EasyCameraTrace::GetInstance()) trace->FinishTrace();
        // Beginning to pay sent the plain building id; the end sends it times 1000, so the guide
        // can tell the two steps apart: 7 and then 7000.
        if (FirstTime(&BathLogicToGuide::isSendFinishCheckOut))
            Send(GameMessageDefine::EnterNextGuide, {bather.stayBuildingID * 1000});
    }
    void OnAddBuffSucceed(const BroadcastNum& boost) { payment.OnAddBuffSucceed(boost); }

    bool isToLeaveBathCenter = false, isDoCheckOut = false;
    ServiceTimer payment;
};

// The common way home for bathers that paid, used nothing or were turned away.
class StateBatherLeaveBathCenter : public StateBather {
public:
    using StateBather::StateBather;
    // The back of the path is the end of the walk, so the bather fades where it is about to be
    // removed.
    void Tick(int) override { bather.FadeNear(bather.followPath.pathPosList->back()); }

protected:
    void OnEnter() override {
        ListenToArrival();
        // The way out begins at the bather's own counter, so the path depends on checkOutIdx as
        // well as on the building. The other ways in need only the building where the bather
        // stands.
        if (CameFrom(BatherState::CheckOut)) {
            BatherHelper::GodownPath(bather,
                                     BatherHelper::FindServiceOutPath(bather.stayBuildingID, bather.checkOutIdx), true);
        } else if (CameFrom(BatherState::ChangeCloth) || CameFrom(BatherState::BathHouseHold) ||
                   CameFrom(BatherState::InBathHouse)) {
            BatherHelper::GodownPath(bather, BatherHelper::FindPath(bather.stayBuildingID, int(BathBuilding::Gate)),
                                     false);
        }
    }
    void OnArrive() override {
        BatherHelper::ClearEntityBather(bather);
        // Removal comes last, so that nothing here touches the bather once the manager has let go
        // of it.
        EntityManager::GetInstance().RemoveFromEntityMovables(&bather);
    }
};
}  // namespace

// Registers the second half of the states. They must be added to the same bather as the arrival
// states, which name LeaveBathCenter as an exit.
void AddDepartureStates(EntityBather& bather) {
    AddState<StateBatherChangeCloth>(bather, BatherState::ChangeCloth);
    AddState<StateBatherCheckOutHold>(bather, BatherState::CheckOutHold);
    AddState<StateBatherCheckOut>(bather, BatherState::CheckOut);
    AddState<StateBatherCheckOutWaitQueue>(bather, BatherState::CheckOutWaitQueue);
    AddState<StateBatherLeaveBathCenter>(bather, BatherState::LeaveBathCenter);
}
