/*
 * Carries out purchases and upgrades. A handler checks the target and its limit, takes the price,
 * changes the live model, writes the same step into the stage data and answers through Reply.
 * Model and stage data hold the levels side by side, so a change to one without the other would
 * make them differ after loading. The last handlers follow up rewards and permanent buffs by
 * recalculating what depends on them.
 */
#include "bath/BathCommandCenterModule.h"
#include "bath/ModelBathHouseS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelCommond.h"
#include "bath/ModelServiceS.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_casherConfig.h"
#include "config/bath/bath_decorateConfig.h"
#include "config/bath/bath_houseConfig.h"
#include "config/bath/bath_passengersConfig.h"
#include "platform/TAManager.h"
#include "shell/GlobalDataManager.h"

// What the player buys in the bath house. A refusal is silent: no answer, and nothing has changed.

namespace {
// The answer repeats the request. Whoever hears it finds the new income.
void Reply(MessageId<SetDetailValueOfPlayerData> messageID, const SetDetailValueOfPlayerData& request) {
    // Incomes are refreshed before the message is sent, because listeners read them while they
    // handle it.
    GlobalData().modelCommond->RefreshIncomes();
    Send(messageID, request);
}

// Checks and pays in one step, so it has to be the last condition in a guard: a refusal after it
// would keep the money. A fee equal to the coins is accepted and leaves 0; a larger one changes
// nothing.
bool Charge(const BigInt& fee) {
    const BigInt rest = BathPlayer().GetCoin().GetBigInt() - fee;
    if (rest.Sign() < 0) return false;
    BathPlayer().SetCoin(rest);
    return true;
}
bool Charge(const BathCoin& fee) { return Charge(fee.GetBigInt()); }

BathStageData& Stage() { return BathPlayer().GetBathStageData(); }

void Show(Node* object) {
    if (object) object->SetActive(true);
}
}  // namespace

void BathCommandCenterModule::OnUpgradeServiceIncomeFeeLv(const SetDetailValueOfPlayerData& request) {
    ModelService* service = GlobalData().modelServiceS->GetModel(request.detailVal);
    // The fee is asked for before the upgrade, while the model still stands at the old level. The
    // limit is tested first, so a service at its maximum costs nothing.
    if (!service || service->inComeLv >= service->Cell().pricelvmax || !Charge(service->GetUpgradeIncomeFee())) return;
    service->UpgradeIncomeFeeLv();
    // The income is worked out from the new level, so this must follow the upgrade.
    service->RefreshIncome();
    service->RefreshZoneInfo();
    Stage().UpgradeService_Income(request.detailVal);
    Reply(GameMessageDefine::UpgradeServiceIncomeFeeLvReply, request);
}

void BathCommandCenterModule::OnUpgradeServiceCDLv(const SetDetailValueOfPlayerData& request) {
    ModelService* service = GlobalData().modelServiceS->GetModel(request.detailVal);
    if (!service || service->cdLv >= service->Cell().efficiencylvmax || !Charge(service->GetUpgradeCDLvFee())) return;
    service->UpgradeCDLv();
    // Raising the level does not by itself renew the service time; RefreshCD derives it again.
    service->RefreshCD();
    Stage().UpgradeService_CD(request.detailVal);
    Reply(GameMessageDefine::UpgradeServiceCDLvReply, request);
}

void BathCommandCenterModule::OnUpgradeServiceMaxServiceLv(const SetDetailValueOfPlayerData& request) {
    ModelServiceS& services = *GlobalData().modelServiceS;
    ModelService* service = services.GetModel(request.detailVal);
    // The table's seat number is the upper bound: with 4 seats, a service that already has 4 is
    // refused.
    if (!service || service->maxServiceQueue >= service->Cell().seatnumber ||
        !Charge(service->GetUpgradeMaxServiceFee()))
        return;
    service->UpgradeMaxServiceLv();
    // Attendants are counted from 0 and the queue has already grown: going from 2 to 3 shows
    // number 2. Show accepts a null node, so a scene without that figure does not stop the
    // purchase.
    Show(services.GetCreateNPC(request.detailVal, service->maxServiceQueue - 1));
    Stage().UpgradeService_NumService(request.detailVal);
    // Seats come with decorations in buildings marked as rooms; others skip this.
    if (service->Cell().room == 1)
        services.DisplayDecorationWhenAddMaxServiceQueue(*Stage().GetService(request.detailVal));
    Reply(GameMessageDefine::UpgradeServiceMaxServiceLvReply, request);
}

void BathCommandCenterModule::OnCreateService(const SetDetailValueOfPlayerData& request) {
    ModelServiceS& services = *GlobalData().modelServiceS;
    const bath_buildupCell* cell = bath_buildupConfig::getInstace().getCell(request.detailVal);
    // Refused are unknown buildings, those of a later stage and those already built, so a repeated
    // request is not charged twice.
    if (!cell || cell->scene > BathPlayer().sceneID || services.GetModel(request.detailVal) || !Charge(cell->opencost))
        return;
    // The stage entry comes first: the decoration step below fetches it with GetService and
    // dereferences the result.
    Stage().AddService(request.detailVal);
    services.AddModel(request.detailVal);
    Show(services.GetCreateNPC(request.detailVal, 0));
    services.DisplayServiceBuilding(request.detailVal);
    if (BathPlayer().sceneID >= GameConst::firstDecorationSceneID)
        services.DisplayDecoration(*Stage().GetService(request.detailVal));
    Reply(GameMessageDefine::CreateServiceReply, request);
}

void BathCommandCenterModule::OnUpgradeCheckOutCDLv(const SetDetailValueOfPlayerData& request) {
    ModelCheckOut* counter = GlobalData().modelCheckOutS->GetModel(request.detailVal);
    // The level limit comes from the counter's own row in the table, so counters may differ in how
    // far they go.
    if (!counter || counter->cdLv >= bath_casherConfig::getInstace().getCell(request.detailVal)->lvmax ||
        !Charge(counter->GetUpgradeCDLvFee()))
        return;
    counter->UpgradeCDLv();
    counter->RefreshCD();
    Stage().UpgradeCheckOut_CD(request.detailVal);
    Reply(GameMessageDefine::UpgradeCheckOutCDLvReply, request);
}

void BathCommandCenterModule::OnCreateCheckOut(const SetDetailValueOfPlayerData& request) {
    ModelCheckOutS& counters = *GlobalData().modelCheckOutS;
    // A counter that is already open is refused, and so is one for which the scene has no
    // attendant. Both are tested before the price is taken.
    if (counters.GetModel(request.detailVal) || !counters.GetServiceNPC(request.detailVal) ||
        !Charge(ModelCheckOutS::GetCreateCheckOutFee(request.detailVal)))
        return;
    Stage().AddCheckOut(request.detailVal);
    counters.AddModel(request.detailVal);
    Show(counters.GetServiceNPC(request.detailVal));
    Reply(GameMessageDefine::CreateCheckOutReply, request);
}

void BathCommandCenterModule::OnUpgradeBathHouseCDLv(const SetDetailValueOfPlayerData& request) {
    ModelBathHouse& house = *GlobalData().modelBathHouseS->GetModel();
    // Arrivals have a single table row, number 0, which holds the limit for the whole house.
    if (house.cdLv >= bath_passengersConfig::getInstace().getCell(0)->lvmax || !Charge(house.GetUpgradeCDLvFee()))
        return;
    house.UpgradeCDLv();
    house.RefreshCD();
    Stage().UpgradeBathHouse_CD();
    Reply(GameMessageDefine::UpgradeBathHouseCDLvReply, request);
}

void BathCommandCenterModule::OnUpgradeBathHouseMaxServiceLv(const SetDetailValueOfPlayerData& request) {
    ModelBathHouseS& houses = *GlobalData().modelBathHouseS;
    ModelBathHouse& house = *houses.GetModel();
    // The number of rows is the highest level. The fee cannot serve as a limit, because
    // BathFormulas::LockerFee gives 0 when there is no next row.
    if (house.numServiceLv >= bath_houseConfig::getInstace().RowNum || !Charge(house.GetUpgradeNumServiceLvFee()))
        return;
    house.UpgradeNumServiceLv();
    house.RefreshMaxService();
    // The screen is renewed after RefreshMaxService, so that it can show the new number of places.
    houses.DigitalScreenDisplay();
    Stage().UpgradeBathHouse_NumService();
    Reply(GameMessageDefine::UpgradeBathHouseMaxServiceLvReply, request);
}

void BathCommandCenterModule::OnComposeServiceDecoration(const SetDetailValueOfPlayerData& request) {
    const int building = request.detailVal, slot = request.deltaVal;
    ModelServiceS& services = *GlobalData().modelServiceS;
    ModelService* service = services.GetModel(building);
    const bath_decorateCell* cell =
        bath_decorateConfig::getInstace().getCell(ModelService::GetDecorationPK(building, slot));
    // Decorations begin at a certain stage, and both the service and the table row for this slot
    // must exist.
    if (BathPlayer().sceneID < GameConst::firstDecorationSceneID || !service || !cell) return;
    const BathServiceDecoration& decoration = Stage().GetDecoration(building, slot);
    const int need = service->GetComposeDecorationConsume(slot);
    // The price is paid in fragments, not coins, so Charge plays no part. With a need of 10, 9
    // fragments are refused and 12 are enough.
    if (decoration.Lv >= cell->pricelvmax || decoration.fragment < need) return;
    // The amount was worked out above, before this call raises the level, and is handed over for
    // the stage data to deduct.
    Stage().ComposeDecoration(building, slot, need);
    // Decorations are factors of the income, so they must be refreshed before it.
    service->RefreshDecorate();
    service->RefreshIncome();
    services.ChangeDecoration(building, slot);
    Reply(GameMessageDefine::ComposeServiceDecorationReply, request);
}

void BathCommandCenterModule::OnDoubleInComeADReward() {
    // The totals are built on the incomes of the services, so each service is recalculated before
    // RefreshIncomes.
    for (const auto& service : GlobalData().modelServiceS->GetAllModel()) service->RefreshIncome();
    GlobalData().modelCommond->RefreshIncomes();
}

void BathCommandCenterModule::OnUpgradePermanentBuffReply(const BroadcastValueOfPlayerData& upgrade) {
    const GlobalDataManager& data = GlobalData();
    // Here deltaVal names the building and currVal the kind of buff. The building may have no
    // service, which is why the pointer is tested below.
    ModelService* service = data.modelServiceS->GetModel(upgrade.deltaVal);
    switch (TypePermanentBuff(upgrade.currVal)) {
        case TypePermanentBuff::CheckOutCD:
            // This buff holds for all counters, while the service buff below touches a single
            // building.
            for (const auto& counter : data.modelCheckOutS->GetModelDict()) counter->RefreshCD();
            break;
        case TypePermanentBuff::SerivceCD:
            if (service) service->RefreshCD();
            break;
        default:
            break;
    }
    data.modelCommond->RefreshIncomes();
}

void BathCommandCenterModule::OnRefreshBathHouseServiceCDPerMin() {
    // BathGateModule reads the new interval when its running countdown ends, so a bather already
    // on the way is not hurried.
    GlobalData().modelBathHouseS->GetModel()->RefreshCD();
    GlobalData().modelCommond->RefreshIncomes();
}

void BathCommandCenterModule::OnPermanentBuff() {
    // A permanent bonus can add places, so capacity is recalculated first and the screen follows.
    GlobalData().modelBathHouseS->GetModel()->RefreshMaxService();
    GlobalData().modelBathHouseS->DigitalScreenDisplay();
}

// Reports the new stage to the statistics and changes no model.
void BathCommandCenterModule::OnCreateScene(const MessageInt& message) {
    TAManager::TAUserSet();
    TAManager::TADot(Bath_TaEventNameEnumConfig::newcity, {{"sceneId", message.val}});
}
