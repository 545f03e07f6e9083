/*
 * Leads a bather through the service rooms with three states on its state machine. ServiceHold
 * asks for a room, walks there and asks for a seat; the reply leads to InService at once or by way
 * of ServiceWaitQueue, and InService leads back to ServiceHold until no room is left and the
 * bather goes to ChangeCloth. The states pass data on through the bather: stayBuildingID,
 * serviceWaitIdx and serviceIdx have to be set before the state that reads them is entered.
 * Replies and arrivals set flags, and the flags open the exits.
 */
#include "bath/BatherStates.h"
#include "bath/ModelServiceS.h"
#include "bath/ServiceTimer.h"
#include "bath/StateBatherWaitQueue.h"
#include "config/bath/changeclothConfig.h"
#include "engine/Chance.h"
#include "framework/Math_F.h"
#include "geometry/ScenePathManager.h"
#include "shell/GlobalDataManager.h"

// One room after another, each at most once, until none is left.
namespace {
constexpr int exitRoom = int(BathBuilding::ChangeClothLeft);

// Asks which room comes next, walks there and asks for a seat; or walks to the exit.
class StateBatherServiceHold : public StateBather {
public:
    using StateBather::StateBather;
    void AddAllConvertCond() override {
        Exit(BatherState::InService, isToInService);
        Exit(BatherState::ServiceWaitQueue, isToWaitQueue);
        Exit(BatherState::ChangeCloth, isToChangeCloth);
    }

protected:
    void OnEnter() override {
        // The state is entered again for each room, so what the last round left is cleared first.
        isToInService = isToWaitQueue = isToChangeCloth = isGotoChangeClothLeft = false;
        bather.typeQueue = TypeQueue::NA;
        bather.serviceWaitIdx = Const::Invalid_Int;
        Listen(&StateBatherServiceHold::OnBatherApplyServiceHoldReply,
               {GameMessageDefine::BatherApplyServiceHoldReply});
        ListenToArrival();
        Listen(&StateBatherServiceHold::OnBatherApplyServiceReply, {GameMessageDefine::BatherApplyServiceReply});
        // Sent last, when the listeners are in place, so that even an immediate reply is heard.
        Send(GameMessageDefine::BatherApplyServiceHold, {bather.entityID, bather.holdBuildingList});
    }
    void OnArrive() override {
        if (isGotoChangeClothLeft) {
            bather.stayBuildingID = exitRoom;
            isToChangeCloth = true;
        } else {
            bather.stayBuildingID = holdBuildingID;
            Ask(GameMessageDefine::BatherApplyService, holdBuildingID, TypeQueue::Hide);
        }
    }

private:
    void OnBatherApplyServiceHoldReply(const BathService& answer) {
        if (!Own(answer)) return;
        // NA means that no room is left. A bather whose list is still empty has been given no room
        // at all and leaves sad.
        if (answer.typeQueue == TypeQueue::NA) {
            isGotoChangeClothLeft = true;
            BatherHelper::GodownPath(bather, BatherHelper::FindPath(bather.stayBuildingID, exitRoom), false);
            if (bather.holdBuildingList.empty()) bather.PlayExpression(ResType::BatherExp_Sad);
            return;
        }
        holdBuildingID = answer.buildingID;
        // Listed as soon as the room is named, before a seat is granted, so the next question
        // already carries it.
        bather.holdBuildingList.push_back(holdBuildingID);
        BatherHelper::GodownPath(bather, BatherHelper::FindPath(bather.stayBuildingID, holdBuildingID), false);
    }
    void OnBatherApplyServiceReply(const BathService& answer) {
        if (!Own(answer)) return;
        bather.typeQueue = answer.typeQueue;
        // One idx field serves both answers: a place in the line for Wait, a seat for Service.
        isToWaitQueue = answer.typeQueue == TypeQueue::Wait;
        isToInService = answer.typeQueue == TypeQueue::Service;
        if (isToWaitQueue) bather.serviceWaitIdx = answer.idx;
        if (isToInService) bather.serviceIdx = answer.idx;
    }
    bool isToInService = false, isToWaitQueue = false, isToChangeCloth = false, isGotoChangeClothLeft = false;
    int holdBuildingID = Const::Invalid_Int;
};

// Stands in the line of one room, moves up as others are let in, and leaves with a seat number.
class StateBatherSerivceWaitQueue : public StateBatherWaitQueue {
public:
    using StateBatherWaitQueue::StateBatherWaitQueue;
    void AddAllConvertCond() override { Exit(BatherState::InService, isLetIn); }

protected:
    void OnEnter() override {
        ListenToArrival();
        Listen(&StateBatherSerivceWaitQueue::OnBatherWaitOnTopApplyServiceReply,
               {GameMessageDefine::BatherWaitOnTopApplyServiceReply});
        // QueuePoint reads this pointer, so it is set before the waiting begins.
        littleZooBuildinPos = &Places(bather.stayBuildingID);
        BeginWaiting(bather.serviceWaitIdx);
    }
    Vec3 QueuePoint(int idx) const override { return littleZooBuildinPos->waitPosList.at(size_t(idx)); }
    void AskToBeLetIn() override {
        Ask(GameMessageDefine::BatherWaitOnTopApplyService, bather.stayBuildingID, bather.typeQueue, 0);
    }
    void OnFirstArrival() override {
        // The first in line has nobody ahead, so it looks one unit past its place, in the
        // direction from place 1 to place 0: with place 1 at x = 4 and place 0 at x = 6 it looks
        // at x = 7. This needs two places in the list.
        if (stepToFirstPos == 0)
            bather.LookAt(QueuePoint(0) + Math_F::Normalized(QueuePoint(0) - QueuePoint(1)));
        else
            OnStepped();
    }
    void OnStepped() override {
        if (stepToFirstPos > 0) bather.LookAt(QueuePoint(stepToFirstPos - 1));
    }

private:
    void OnBatherWaitOnTopApplyServiceReply(const BathService& answer) {
        // Only replies about this room count: the bather's own brings the seat, another's is noted
        // as one step forward in the line.
        if (answer.buildingID != bather.stayBuildingID) return;
        if (answer.entityID == bather.entityID) {
            bather.serviceIdx = answer.idx;
            isLetIn = true;
        } else {
            forwardOne++;
        }
    }
    const LittleZooBuildinPos* littleZooBuildinPos = nullptr;
};

// How a bather passes the time in a room.
struct Manner {
    // A room that names one clip gets it twice, as other starts out as a copy of clip.
    std::string_view clip = GameConst::anim_idle, other = clip;  // two ways to do the same
    bool isTurned = true;                                        // towards what the seat faces
    bool hasEffect = false;                                      // the seat's own
};
Manner MannerIn(BathBuilding room) {
    switch (room) {
        case BathBuilding::MassageRoom:
            return {GameConst::anim_lay_down, GameConst::anim_lay_up};
        case BathBuilding::SaunaRoom:
            return {GameConst::anim_set_sauna};
        case BathBuilding::Restaurant:
        case BathBuilding::DanceArena:
            return {GameConst::anim_set_eat};
        case BathBuilding::RedMassageRoom:
            return {.clip = GameConst::anim_lay_up, .isTurned = false};
        case BathBuilding::GameRoom:
            return {GameConst::anim_playgame};
        case BathBuilding::Bar:
            return {GameConst::anim_drinking};
        case BathBuilding::Cinema:
            return {.clip = GameConst::anim_watchMovie, .hasEffect = true};
        case BathBuilding::Disco:
            return {.clip = GameConst::anim_disco_1, .other = GameConst::anim_disco_2, .hasEffect = true};
        case BathBuilding::KTV:
            return {.clip = GameConst::anim_sing, .hasEffect = true};
        default:
            return {.isTurned = false};
    }
}

// Takes the seat, is served, and walks back to the door.
class StateBatherInService : public StateBather {
public:
    using StateBather::StateBather;
    void AddAllConvertCond() override { Exit(BatherState::ServiceHold, isToHold); }
    void Tick(int deltaTimeMS) override {
        nakedCDs.Tick(deltaTimeMS);
        service.Tick(deltaTimeMS);
        swimCDs.Tick(deltaTimeMS);
    }

protected:
    void OnEnter() override {
        ListenToArrival();
        Listen(&StateBatherInService::OnBatherApplyFinishServiceReply,
               {GameMessageDefine::BatherApplyFinishServiceReply});
        Listen(&StateBatherInService::OnAddBuffSucceed, {GameMessageDefine::AddBuffSucceed});
        isDoService = isToHold = false;
        building = BathBuilding(bather.stayBuildingID);
        GotoService();
        ModelService& room = *GlobalData().modelServiceS->GetModel(bather.stayBuildingID);
        service.Set(
            room.serviceCD, [this](IntCD&, IVoidParam*) { ServiceCDFinishCB(); }, room.ShareDone(bather.serviceIdx));
    }
    void OnLeave() override {
        // The callbacks hold this state; a countdown left running could call them after the bather
        // has gone on to another one.
        service.Release();
        nakedCDs.Release();
        swimCDs.Release();
        eff = showerEff = nullptr;
        attendant = {};
    }
    void OnArrive() override {
        // Two walks end here. Before the service has begun it is the one to the seat; afterwards
        // it is the way out, and the next room may be asked for.
        if (isDoService) {
            isToHold = true;
            return;
        }
        if (FirstTime(&BathLogicToGuide::isSendArriveService))
            Send(GameMessageDefine::EnterNextGuide, {bather.stayBuildingID});
        bather.SetPosition(Places(bather.stayBuildingID).visitPosList.at(size_t(bather.serviceIdx)));
        BeServed();
    }

private:
    void GotoService() {
        const std::string_view name = BatherHelper::FindServiceInPath(bather.stayBuildingID, bather.serviceIdx);
        // From the line the path is walked as it is. From ServiceHold the bather's position is put
        // in front of a copy of the points, so the walk starts where it stands and the scene's own
        // path stays unchanged.
        if (CameFrom(BatherState::ServiceWaitQueue)) {
            BatherHelper::GodownPath(bather, name, false);
        } else if (CameFrom(BatherState::ServiceHold)) {
            const std::vector<Vec3>* path = ScenePathManager::GetInstance().GetPath(name, false);
            if (!path || path->empty()) throw std::out_of_range(fmt::format("路 {} 数据异常", name));
            std::vector<Vec3> way{bather.position()};
            way.insert(way.end(), path->begin(), path->end());
            bather.WalkAlong(std::move(way));
        }
    }

    void BeServed() {
        // Drawn before the shower branches off, so each room, the shower too, uses up one number
        // of Rules.
        const bool isOther = Chance::Rules().Int(0, 2);
        if (building == BathBuilding::ShowerRoom) return Undress();
        const Manner manner = MannerIn(building);
        if (manner.hasEffect) ShowSeatEffect();
        // visitPosList holds the seats first and, maxServiceQueue entries later, the point each
        // seat faces: were that 10, seat 2 would look at entry 12.
        if (manner.isTurned)
            bather.LookAt(
                Places(bather.stayBuildingID).visitPosList.at(size_t(bather.serviceIdx + GameConst::maxServiceQueue)));
        bather.PlayActionAnim(isOther ? manner.other : manner.clip);
        if (building == BathBuilding::MassageRoom) CallAttendant();
        RunServiceCD();
    }
    void CallAttendant() {
        Node* npc = GlobalData().modelServiceS->GetCreateNPC(bather.stayBuildingID, bather.serviceIdx);
        if (!npc) return;
        attendant.Init(npc);
        attendant.Play(GameConst::anim_massage);
    }

    void RunServiceCD() {
        isDoService = true;
        service.Run(bather.stayBuildingID, bather.serviceIdx, bather);
    }
    void ShowSeatEffect() {
        showerEff = GlobalData().modelServiceS->GetServiceNPC(bather.stayBuildingID, bather.serviceIdx);
        if (showerEff) showerEff->SetActive(true);
    }
    void HideEffects() {
        if (eff) eff->SetActive(false);
        if (showerEff) showerEff->SetActive(false);
    }
    // Both changes of clothes wait the same time, each on its own countdown; then is the step that
    // follows.
    void ChangeCloth(VoidParamIntCDs& countdown, void (StateBatherInService::*then)()) {
        bather.PlayActionAnim(GameConst::anim_idle);
        countdown.AddCD(Math_F::FloatToInt1000(GameConst::changeClothCD), nullptr,
                        [this, then](IntCD&, IVoidParam*) { (this->*then)(); });
        countdown.Run();
    }

    // The shower: undress, wash, put the swimsuit on again.
    void Undress() {
        bather.ShowEffect(GameConst::eff_fog);
        ChangeCloth(nakedCDs, &StateBatherInService::NakedCDFinishCB);
    }
    void NakedCDFinishCB() {
        // The shower effect is a child of the model, so the model is changed first; shown earlier,
        // it would go back to the pool with the old one.
        bather.ChangeMainSceneObject(changeclothConfig::getInstace().getCell(bather.entityResType)->naked);
        bather.PlayActionAnim(GameConst::anim_shower);
        eff = bather.ShowEffect(GameConst::eff_shower);
        ShowSeatEffect();
        // The service time starts only now, so undressing is not counted in it.
        RunServiceCD();
    }
    void SwimCDFinishCB() {
        // Hidden before the change, while eff still belongs to the model being worn.
        HideEffects();
        bather.ChangeMainSceneObject(changeclothConfig::getInstace().getCell(bather.entityResType)->swimsuit);
        if (FirstTime(&BathLogicToGuide::isTraceServiceFinish)) BecomeTraced(4);
        SendApplyFinishService();
    }

    void ServiceCDFinishCB() {
        service.HideRing();
        HideEffects();
        // The shower has one more step: the bather dresses in fog, and SwimCDFinishCB sends the
        // request that other rooms send at once.
        if (building == BathBuilding::ShowerRoom) {
            eff = bather.ShowEffect(GameConst::eff_fog);
            ChangeCloth(swimCDs, &StateBatherInService::SwimCDFinishCB);
            return;
        }
        if (building == BathBuilding::MassageRoom && attendant.IsBound()) attendant.Play(GameConst::anim_idle);
        SendApplyFinishService();
    }
    void SendApplyFinishService() {
        bather.PlayActionAnim(GameConst::anim_walk);
        Ask(GameMessageDefine::BatherApplyFinishService, bather.stayBuildingID);
    }
    void OnBatherApplyFinishServiceReply(const BathService& answer) {
        if (!Own(answer) || answer.buildingID != bather.stayBuildingID) return;
        bather.PlayExpression(ResType::BatherExp_Happy);
        // The way out begins at the path's first point, not at the seat, hence the true. Its
        // arrival finds isDoService set and ends the state.
        BatherHelper::GodownPath(bather, BatherHelper::FindServiceOutPath(bather.stayBuildingID, bather.serviceIdx),
                                 true);
    }
    void OnAddBuffSucceed(const BroadcastNum& boost) { service.OnAddBuffSucceed(boost); }

    BathBuilding building = BathBuilding::Gate;
    bool isToHold = false, isDoService = false;
    ServiceTimer service;
    VoidParamIntCDs nakedCDs, swimCDs;
    Ref<Node> eff, showerEff;
    SimpleAnimation attendant;
};
}  // namespace

// ServiceHold also leads to ChangeCloth, which is not added here; the machine needs it from
// another group before a bather can leave the rooms.
void AddServiceStates(EntityBather& bather) {
    AddState<StateBatherServiceHold>(bather, BatherState::ServiceHold);
    AddState<StateBatherSerivceWaitQueue>(bather, BatherState::ServiceWaitQueue);
    AddState<StateBatherInService>(bather, BatherState::InService);
}
