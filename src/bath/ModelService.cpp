/*
 * Computes what one room earns, how fast it serves, what its upgrades cost and how its decorations
 * look. The levels of income and speed live in the model, those of the decorations in the player's
 * save. The results are kept in fields, so each change of a level needs its refresh: decorations
 * feed the income, and the income level also selects the zone's name and text.
 */
#include "bath/ModelService.h"

#include "bath/BathFormulas.h"
#include "bath/ModelPermanentBuff.h"
#include "config/bath/bath_decorateConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "engine/Chance.h"
#include "shell/GlobalDataManager.h"
#include "shell/I18N.h"
#include "shell/LogicTables.h"

void ModelService::Init(int newBuildingID, int newIncomeLv, int newMaxServiceQueue, int newMaxWaitQueue, int newCdLv) {
    buildingID = newBuildingID;
    cell = bath_buildupConfig::getInstace().getCell(buildingID);
    inComeLv = newIncomeLv;
    cdLv = newCdLv;
    ResetSeats(newMaxServiceQueue);
    ResetLine(newMaxWaitQueue);
    name = GlobalData().i18n->GetL10N(cell->buildname);
    // Must come before RefreshIncome, which multiplies or adds nothing by itself but hands
    // decorationProfitList to the formula. The cell and the levels set above are needed by all
    // four calls.
    RefreshDecorate();
    RefreshIncome();
    RefreshCD();
    RefreshZoneInfo();
}

// Gives the seats of a slow room different head starts, so that they do not all finish together. A
// room whose service takes a minute or less starts with shares of 0.
void ModelService::BeBusy() {
    constexpr int shortest = 60'000;
    const float shift = serviceCD > shortest ? Chance::Rules().Float() : 0;
    sharesDone.assign(size_t(maxServiceQueue), 0);
    // With 4 seats and a shift of 0.5 the shares are 0.125, 0.375, 0.625 and 0.875, evenly spaced.
    for (int seat = 0; seat < maxServiceQueue && shift > 0; seat++)
        sharesDone[size_t(seat)] = (float(seat) + shift) / float(maxServiceQueue);
}

float ModelService::ShareDone(int seat) {
    // The share is handed out once and then reads 0, so only the first service on a seat is
    // shortened. A seat out of range gets 0 too; a negative one turns into a huge index and fails
    // the same test.
    return size_t(seat) < sharesDone.size() ? std::exchange(sharesDone[size_t(seat)], 0) : 0;
}

void ModelService::RefreshIncome() { inCome.SetCoin(InComeAt(BathPlayer().buffData.BuffRatioInComeMul())); }

// Takes the boost as a parameter, so that income under other boosts can be asked without touching
// inCome. The decorations enter as last refreshed.
BigInt ModelService::InComeAt(float incomeRatio) const {
    const auto band = GlobalData().logicTableBathBuildUpInfo->GetLevelInfo(buildingID, inComeLv);
    const BigInt& stageProfit = bath_sceneConfig::getInstace().getCell(BathPlayer().sceneID)->profit;
    return BathFormulas::ServiceIncome(*cell, inComeLv, incomeRatio, band.cell->profit, stageProfit,
                                       decorationProfitList);
}

void ModelService::RefreshCD() {
    serviceCDPerMinu = BathFormulas::ServicePerMinute(
        *cell, cdLv, GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::SerivceCD, buildingID));
    serviceCD = BathFormulas::DurationMS(serviceCDPerMinu);
}

void ModelService::RefreshZoneInfo() {
    const auto band = GlobalData().logicTableBathBuildUpInfo->GetLevelInfo(buildingID, inComeLv);
    zoneName = GlobalData().i18n->GetL10N(band.cell->name);
    zoneDesc = GlobalData().i18n->GetL10N(band.cell->info);
}

BathCoin ModelService::GetUpgradeIncomeFee() const {
    return BathCoin(BathFormulas::ServiceIncomeFee(
        *cell, inComeLv,
        GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::ServiceUpgradeInComeFee, buildingID)));
}

BathCoin ModelService::GetUpgradeCDLvFee() const { return BathCoin(BathFormulas::ServiceSpeedFee(*cell, cdLv)); }

BathCoin ModelService::GetUpgradeMaxServiceFee() const {
    // Indexed by the seats there are now: with 1 seat the fee is seat2, with 4 it is seat5. From 5
    // on an empty BathCoin is returned. The count must be at least 1.
    const BigInt* fees[] = {&cell->seat2, &cell->seat3, &cell->seat4, &cell->seat5};
    return maxServiceQueue <= 4 ? BathCoin(*fees[maxServiceQueue - 1]) : BathCoin();
}

const bath_decorateCell& ModelService::DecorationRow(int decoration) const {
    // The row is used without a check, so the table needs one for every decoration slot of every
    // room.
    return *bath_decorateConfig::getInstace().getCell(GetDecorationPK(buildingID, decoration));
}
const BathServiceDecoration& ModelService::Decoration(int decoration) const {
    return BathPlayer().GetBathStageData().GetDecoration(buildingID, decoration);
}

void ModelService::RefreshDecorate() {
    for (int slot = 0; slot < GameConst::maxDecorationPerService; slot++) {
        const int level = Decoration(slot).Lv;
        const bath_decorateCell& row = DecorationRow(slot);
        // A decoration not yet owned counts as 1. With dpb 0.1 and dpn 1, level 3 gives 1.3.
        decorationProfitList[size_t(slot)] = level < 1 ? 1 : row.dpb * float(level) + row.dpn;
    }
}

int ModelService::GetComposeDecorationConsume(int decoration) const {
    // The price grows with the level aimed at: with dn 5, going from level 2 to 3 takes 15
    // fragments.
    return DecorationRow(decoration).dn * (Decoration(decoration).Lv + 1);
}

// Searches from the highest threshold down, so levelrange must ascend. With thresholds 1, 10 and
// 25, level 12 gives look 1. A level below them all, or an empty list, gives look 0.
size_t ModelService::Look(int decoration) const {
    const auto& levels = DecorationRow(decoration).levelrange;
    for (size_t i = levels.size(); i-- > 0;)
        if (Decoration(decoration).Lv >= levels[i]) return i;
    return 0;
}

const std::string& ModelService::GetDecorationIconPath(int decoration) const {
    return DecorationRow(decoration).icon.at(Look(decoration));
}
const std::string& ModelService::GetDecorationScenePath(int decoration) const {
    return DecorationRow(decoration).resources.at(Look(decoration));
}

// Answers only when the present level is the very one that brings a new look: with thresholds 1,
// 10 and 25, level 10 gives the second resource and level 11 an empty string. It has to be asked
// after the level was raised.
std::string ModelService::GetChangeDecorationScene(int decoration) const {
    const bath_decorateCell& row = DecorationRow(decoration);
    const int level = Decoration(decoration).Lv;
    if (level == 1) return row.resources.at(0);
    for (size_t i = row.levelrange.size(); i-- > 0;)
        if (level == row.levelrange[i]) return row.resources.at(i);
    return {};
}

bool ModelService::CouldShowDecorationRedPoint() const {
    // Enough fragments alone do not count: a decoration at pricelvmax is passed over.
    for (int slot = 0; slot < GameConst::maxDecorationPerService; slot++)
        if (Decoration(slot).fragment >= GetComposeDecorationConsume(slot) &&
            Decoration(slot).Lv < DecorationRow(slot).pricelvmax)
            return true;
    return false;
}
