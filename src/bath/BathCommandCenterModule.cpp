/*
 * Seats, queues and releases the bathers for the changing room, the service rooms, the checkouts
 * and the pool. A handler takes its model from the global data, changes the queues there and
 * usually answers with entity, building, queue type and place. A bather first holds a hidden
 * place, then applies for a service or waiting place, asks again from the head of the line, and
 * lastly reports that it has finished, which frees the place. The pool differs: a held slot turns
 * straight into service.
 */
#include "bath/BathCommandCenterModule.h"

#include "bath/ModelBathHouseS.h"
#include "bath/ModelBathPoolS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelServiceS.h"
#include "shell/GlobalDataManager.h"

// The bathers' requests; the purchases stand in BathPurchases.cpp.

void BathCommandCenterModule::Init() {
    // The models are set up before the first Listen, so that no request finds them unprepared.
    const GlobalDataManager& data = GlobalData();
    data.modelBathPoolS->Init();
    data.modelServiceS->Init();
    data.modelCheckOutS->Init();
    data.modelBathHouseS->Init();

    using Centre = BathCommandCenterModule;
    using namespace GameMessageDefine;
    Listen(&Centre::OnBatherApplyBathPoolHold, {BatherApplyBathPoolHold});
    Listen(&Centre::OnBatherApplyBathPool, {BatherApplyBathPool});
    Listen(&Centre::OnBatherApplyFullBathPool, {BatherApplyFullBathPool});
    Listen(&Centre::OnBatherApplyServiceHold, {BatherApplyServiceHold});
    Listen(&Centre::OnBatherApplyService, {BatherApplyService});
    Listen(&Centre::OnBatherApplyFinishService, {BatherApplyFinishService});
    Listen(&Centre::OnBatherWaitOnTopApplyService, {BatherWaitOnTopApplyService});
    Listen(&Centre::OnUpgradeServiceIncomeFeeLv, {UpgradeServiceIncomeFeeLv});
    Listen(&Centre::OnUpgradeServiceCDLv, {UpgradeServiceCDLv});
    Listen(&Centre::OnUpgradeServiceMaxServiceLv, {UpgradeServiceMaxServiceLv});
    Listen(&Centre::OnCreateService, {CreateService});
    // BathBuffModule sends this when an income ratio changes, and RefreshPassengersBuff, heard
    // below, when the passenger ratio does.
    Listen(&Centre::OnDoubleInComeADReward, {DoubleInComeADReward});
    Listen(&Centre::OnComposeServiceDecoration, {ComposeServiceDecoration});
    Listen(&Centre::OnBatherApplyCheckOutHold, {BatherApplyCheckOutHold});
    Listen(&Centre::OnBatherApplyCheckOut, {BatherApplyCheckOut});
    Listen(&Centre::OnBatherWaitOnTopApplyCheckOut, {BatherWaitOnTopApplyCheckOut});
    Listen(&Centre::OnBatherApplyFinishCheckOut, {BatherApplyFinishCheckOut});
    Listen(&Centre::OnBatherHideArrived, {BatherHideArrived});
    Listen(&Centre::OnUpgradeCheckOutCDLv, {UpgradeCheckOutCDLv});
    Listen(&Centre::OnCreateCheckOut, {CreateCheckOut});
    Listen(&Centre::OnBatherApplyBathHouseHold, {BatherApplyBathHouseHold});
    Listen(&Centre::OnBatherApplyBathHouse, {BatherApplyBathHouse});
    Listen(&Centre::OnBatherApplyFinishBathHouse, {BatherApplyFinishBathHouse});
    Listen(&Centre::OnBatherWaitOnTopApplyBathHouse, {BatherWaitOnTopApplyBathHouse});
    Listen(&Centre::OnUpgradeBathHouseCDLv, {UpgradeBathHouseCDLv});
    Listen(&Centre::OnUpgradeBathHouseMaxServiceLv, {UpgradeBathHouseMaxServiceLv});
    Listen(&Centre::OnRefreshBathHouseServiceCDPerMin, {RefreshPassengersBuff});
    Listen(&Centre::OnPermanentBuff, {ModifyBathHouseByPermanentBuff});
    Listen(&Centre::OnCreateScene, {CreateScene});
    Listen(&Centre::OnUpgradePermanentBuffReply, {UpgradePermanentBuffReply});
}

namespace {
// Stands for no place, no building or a refusal, so AddService must not return it for a real seat.
constexpr int none = Const::Invalid_Int;

// Changing room and rooms admit alike: a newcomer never overtakes the line, and the spot it reserved becomes a real
// one. Silence when the line is full: the bather keeps its reservation.
template <class Model>
bool Admit(Model& model, int entityID, TypeQueue& typeQueue, int& idx) {
    // With one of two places free and one bather waiting, a newcomer is sent to the line, since
    // the free place belongs to the head. On false, typeQueue and idx keep their values, which
    // OnBatherApplyCheckOut relies on.
    if (model.IsServiceFull() || model.IsHaveWait()) {
        if (model.IsWaitFull()) return false;
        typeQueue = TypeQueue::Wait;
        idx = model.AddWait(entityID);
    } else {
        typeQueue = TypeQueue::Service;
        idx = model.AddService(entityID);
    }
    model.RemoveHide(entityID);
    return true;
}

// The head of a line asks in every frame.
template <class Model>
int AdmitHead(Model& model, int entityID) {
    // Nothing here checks that the bather is the head: the sender has to see to that. On a refusal
    // the line is unchanged, so the bather can ask again.
    if (model.IsServiceFull()) return none;
    model.RemoveWait(entityID);
    return model.AddService(entityID);
}
}  // namespace

void BathCommandCenterModule::OnBatherApplyBathHouseHold(const BathService& message) {
    const int entityID = message.entityID;
    ModelBathHouse& house = *GlobalData().modelBathHouseS->GetModel();
    // Places in service don't count here: a newcomer needs room in the line and among the hidden,
    // or gets NA and holds nothing.
    const bool hasRoom = !house.IsWaitFull() && !house.IsHideFull();
    if (hasRoom) house.AddHide(entityID);
    Send(GameMessageDefine::BatherApplyBathHouseHoldReply,
         {entityID, none, hasRoom ? TypeQueue::Hide : TypeQueue::NA, none});
}

void BathCommandCenterModule::OnBatherApplyBathHouse(const BathService& message) {
    const int entityID = message.entityID;
    ModelBathHouseS& houses = *GlobalData().modelBathHouseS;
    TypeQueue typeQueue;
    int idx;
    // Until Admit returns true, typeQueue and idx hold no value, so they may be read only after
    // this line.
    if (!Admit(*houses.GetModel(), entityID, typeQueue, idx)) return;
    houses.DigitalScreenDisplay();
    Send(GameMessageDefine::BatherApplyBathHouseReply, {entityID, none, typeQueue, idx});
}

void BathCommandCenterModule::OnBatherApplyFinishBathHouse(const BathService& message) {
    const int entityID = message.entityID;
    ModelBathHouseS& houses = *GlobalData().modelBathHouseS;
    // This reply carries no place, so it can precede RemoveService; the reply to a finished
    // service has to wait for the seat number.
    Send(GameMessageDefine::BatherApplyFinishBathHouseReply, {entityID, none, TypeQueue::NA, none});
    houses.GetModel()->RemoveService(entityID);
    houses.DigitalScreenDisplay();
}

void BathCommandCenterModule::OnBatherWaitOnTopApplyBathHouse(const BathService& message) {
    const int entityID = message.entityID;
    ModelBathHouseS& houses = *GlobalData().modelBathHouseS;
    const int place = AdmitHead(*houses.GetModel(), entityID);
    if (place == none) return;
    houses.DigitalScreenDisplay();
    Send(GameMessageDefine::BatherWaitOnTopApplyBathHouseReply, {entityID, none, TypeQueue::Service, place});
}

void BathCommandCenterModule::OnBatherApplyBathPoolHold(const MessageInt& message) {
    const int entityID = message.val;
    int evicted;
    // AddHold has to set evicted on every path, for it is read below even when no slot was given.
    // An evicted bather is told to finish after the newcomer's reply has been sent.
    const int slot = GlobalData().modelBathPoolS->GetModel()->AddHold(evicted);
    Send(GameMessageDefine::BatherApplyBathPoolHoldReply,
         {entityID, none, slot == none ? TypeQueue::NA : TypeQueue::Wait, slot});
    if (evicted != none) Send(GameMessageDefine::BatherFinishInBathPool, {evicted});
}

void BathCommandCenterModule::OnBatherApplyBathPool(const BathService& request) {
    // idx has to be the slot from the hold reply. No answer is sent from here.
    GlobalData().modelBathPoolS->GetModel()->HoldToService(request.entityID, request.idx);
}

void BathCommandCenterModule::OnBatherApplyFullBathPool() {
    GlobalData().modelBathPoolS->FullBatherInBathPool();
    Send(GameMessageDefine::BatherApplyFullBathPoolReply);
}

void BathCommandCenterModule::OnBatherApplyServiceHold(const BathEntityAndIntList& request) {
    ModelService* service = GlobalData().modelServiceS->ChooseHoldModle(request.intList);
    // No service, a full line and too many hidden look alike to the bather: it gets NA and no
    // building. On success the reply names the building chosen from its list, which its later
    // requests have to carry.
    if (!service || service->IsWaitFull() || service->IsHideFull()) {
        Send(GameMessageDefine::BatherApplyServiceHoldReply, {request.entityID, none, TypeQueue::NA, none});
        return;
    }
    service->AddHide(request.entityID);
    Send(GameMessageDefine::BatherApplyServiceHoldReply,
         {request.entityID, service->buildingID, TypeQueue::Hide, none});
}

void BathCommandCenterModule::OnBatherApplyService(const BathService& message) {
    const int entityID = message.entityID, building = message.buildingID;
    TypeQueue typeQueue;
    int idx;
    if (Admit(*GlobalData().modelServiceS->GetModel(building), entityID, typeQueue, idx))
        Send(GameMessageDefine::BatherApplyServiceReply, {entityID, building, typeQueue, idx});
}

void BathCommandCenterModule::OnBatherApplyFinishService(const BathService& message) {
    const int entityID = message.entityID, building = message.buildingID;
    // RemoveService returns the seat that has become free, and the reply passes it on.
    const int seat = GlobalData().modelServiceS->GetModel(building)->RemoveService(entityID);
    Send(GameMessageDefine::BatherApplyFinishServiceReply, {entityID, building, TypeQueue::NA, seat});
}

void BathCommandCenterModule::OnBatherWaitOnTopApplyService(const BathService& message) {
    const int entityID = message.entityID, building = message.buildingID;
    const int seat = AdmitHead(*GlobalData().modelServiceS->GetModel(building), entityID);
    if (seat != none)
        Send(GameMessageDefine::BatherWaitOnTopApplyServiceReply, {entityID, building, TypeQueue::Service, seat});
}

void BathCommandCenterModule::OnBatherApplyCheckOutHold(const MessageInt& message) {
    const int entityID = message.val;
    ModelCheckOut& counter = *GlobalData().modelCheckOutS->ChooseHoldModle();
    // No limit is tested: a checkout accepts each hold, so more bathers can be on their way than
    // its line has places. In checkout messages the field for the building carries the index of
    // the queue.
    counter.AddHide(entityID);
    Send(GameMessageDefine::BatherApplyCheckOutHoldReply, {entityID, counter.idxQueue, TypeQueue::Hide, none});
}

void BathCommandCenterModule::OnBatherApplyCheckOut(const BathService& message) {
    const int entityID = message.entityID, index = message.buildingID;
    ModelCheckOut& counter = *GlobalData().modelCheckOutS->GetModel(index);
    // These values stand when Admit refuses: with a maxWaitQueue of 5 the reply says Hide and
    // place 4. So this handler replies in either case, and a refused bather keeps its reservation
    // until LetHiddenIntoLine takes it.
    TypeQueue typeQueue = TypeQueue::Hide;  // a full line: to its end, unseen
    int idx = counter.maxWaitQueue - 1;
    Admit(counter, entityID, typeQueue, idx);
    Send(GameMessageDefine::BatherApplyCheckOutReply, {entityID, index, typeQueue, idx});
}

void BathCommandCenterModule::OnBatherApplyFinishCheckOut(const BathService& message) {
    const int entityID = message.entityID, index = message.buildingID;
    const int seat = GlobalData().modelCheckOutS->GetModel(index)->RemoveService(entityID);
    Send(GameMessageDefine::BatherApplyFinishCheckOutReply, {entityID, index, TypeQueue::NA, seat});
}

void BathCommandCenterModule::OnBatherWaitOnTopApplyCheckOut(const BathService& message) {
    const int entityID = message.entityID, index = message.buildingID;
    ModelCheckOut& counter = *GlobalData().modelCheckOutS->GetModel(index);
    const int seat = AdmitHead(counter, entityID);
    if (seat == none) return;
    Send(GameMessageDefine::BatherWaitOnTopApplyCheckOutReply, {entityID, index, TypeQueue::Service, seat});
    // The head has left the line, so there may be a place for a hidden bather that has arrived.
    LetHiddenIntoLine(counter);
}

void BathCommandCenterModule::OnBatherHideArrived(const BathEntityAndIntList& arrival) {
    // The first number is the checkout, the rest are kept with the bather: {2, 7, 8} means
    // checkout 2 and {7, 8}. An empty list makes at() throw, so begin() + 1 below stays in range.
    ModelCheckOut& counter = *GlobalData().modelCheckOutS->GetModel(arrival.intList.at(0));
    counter.AddArrivedHide({arrival.entityID, {arrival.intList.begin() + 1, arrival.intList.end()}, counter.idxQueue});
    // While it walked, the line may have emptied, and nobody would be served whose place it could take.
    if (!counter.IsHaveWait()) LetHiddenIntoLine(counter);
}

void BathCommandCenterModule::LetHiddenIntoLine(ModelCheckOut& counter) {
    // One bather moves up per call, matching the one place that a departing head frees.
    if (counter.IsWaitFull() || !counter.IsHaveArrivedHide()) return;
    const ArrivedHideData hidden = counter.RemoveArrivedHide();
    // The reservation is given up before AddWait below, so the bather isn't both hidden and in
    // line.
    counter.RemoveHide(hidden.entityID);
    Send(GameMessageDefine::BatherHideArrivedToWait,
         {hidden.entityID, hidden.idxQueue, TypeQueue::Wait, counter.AddWait(hidden.entityID)});
}
