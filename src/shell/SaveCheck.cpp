/*
 * Brings a save in line with the configuration tables. CheckSave first makes sure of the played
 * stage, then goes through stages, buffs, upgrades and single numbers, clamping values and
 * dropping records. MendSave repairs the stage numbers, the missing record and the coins
 * beforehand, then runs CheckSave. Order matters: services and upgrades without a row are dropped
 * before their rows are dereferenced.
 */
#include "shell/SaveCheck.h"

#include <fmt/format.h>

#include <algorithm>

#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_casherConfig.h"
#include "config/bath/bath_chestConfig.h"
#include "config/bath/bath_decorateConfig.h"
#include "config/bath/bath_houseConfig.h"
#include "config/bath/bath_passengersConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "config/bath/bath_spinConfig.h"
#include "config/bath/bath_taskConfig.h"
#include "shell/BathPlayerData.h"
#include "shell/LogicTables.h"
#include "shell/SaveLimits.h"

namespace {
constexpr int64_t latestTime = 3652059 * Clock::ticksPerDay;  // the end of year 9999

void CheckService(BathServiceData& service, const bath_buildupCell& cell) {
    // The clamp needs a maximum no lower than its minimum, so the row has to allow at least level
    // 1.
    Limit(service.inComeLv, 1, cell.pricelvmax);
    Limit(service.numServiceLv, cell.seat0, cell.seatnumber);
    Limit(service.cdLv, 1, cell.efficiencylvmax);
    // Gives the list its fixed length, filling it up with default decorations or cutting it, so
    // that the loop can index each slot.
    service.decorationList.resize(GameConst::maxDecorationPerService);
    for (int slot = 0; slot < GameConst::maxDecorationPerService; slot++) {
        BathServiceDecoration& decoration = service.decorationList[size_t(slot)];
        // Rows are keyed by building and slot: slot 2 of building 1003 is row 100302. Without a
        // row the level is held at 0.
        const bath_decorateCell* row = bath_decorateConfig::getInstace().getCell(service.buildingID * 100 + slot);
        Limit(decoration.Lv, 0, row ? row->pricelvmax : 0);
        Limit(decoration.fragment, 0, 1'000'000);
    }
}

void CheckStage(BathStageData& stage) {
    const auto& buildings = bath_buildupConfig::getInstace();
    const auto& counters = bath_casherConfig::getInstace();
    // A known service goes too if it belongs to a later stage: one whose row says scene 2 can't
    // stay in stage 1.
    std::erase_if(stage.serviceList, [&](const auto& service) {
        const bath_buildupCell* cell = buildings.getCell(service.buildingID);
        return !cell || cell->scene > stage.sceneID;
    });
    DropRepeated(stage.serviceList, &BathServiceData::buildingID);
    // Comes after the dropping, which may have taken the first service or left the list empty.
    if (!stage.GetService(int(GameConst::firstServiceBuilding))) stage.AddService(int(GameConst::firstServiceBuilding));
    for (BathServiceData& service : stage.serviceList) CheckService(service, *buildings.getCell(service.buildingID));

    // Counters are numbered in the order in which they stand there.
    DropRepeated(stage.checkOutList, &BathCheckOutData::buildingID);
    const size_t offered = size_t(LogicTableBathCasher().GetNumCheckOut(stage.sceneID));
    if (stage.checkOutList.size() > offered) stage.checkOutList.resize(offered);
    if (stage.checkOutList.empty()) stage.AddCheckOut(0);
    // Numbering anew closes gaps: counters 0, 2, 2 have lost the repeat and now become 0 and 1.
    // The number is also the row that holds the highest level.
    for (int i = 0; i < int(stage.checkOutList.size()); i++) {
        stage.checkOutList[size_t(i)].buildingID = i;
        Limit(stage.checkOutList[size_t(i)].cdLv, 1, counters.getCell(i)->lvmax);
    }
    Limit(stage.bathHouse.numServiceLv, 1, bath_houseConfig::getInstace().RowNum);
    Limit(stage.bathHouse.cdLv, 1, bath_passengersConfig::getInstace().getCell(0)->lvmax);
    // What this throws leaves CheckSave; MendSave has tried each amount beforehand.
    stage.coin.StrToBigint();
}

void CheckBuffs(BathBuffData& data) {
    for (BuffList* buffs : {&data.buffList, &data.offlineBuffList})
        std::erase_if(*buffs, [](const auto& buff) { return !buff || !buff->IsKnown(); });
    Limit<int64_t>(data.lastLogoutTime, 0, latestTime);
    Limit<int64_t>(data.lastLogoutTimeUTC, 0, latestTime);
    data.isLoadingShowOffline = false;  // what it announced is paid
    // The buffs that run set these anew.
    data.buffRatioCoinInComeMul = data.buffRatioPassengerMul = 1;
    data.buffRatioCoinInComeAdd = 0;
}

// Each prize can be won once: a spin that finds none left is dropped.
void CheckWheel(ADData& wheel) {
    std::vector<int>& won = wheel.getList;
    // Sorted first, because std::unique drops only equal neighbours: 4, 2, 4 becomes 2, 4.
    std::ranges::sort(won);
    won.erase(std::unique(won.begin(), won.end()), won.end());
    std::erase_if(won, [](int prize) { return !bath_spinConfig::getInstace().getCell(prize); });
    // Needs the list without repeats and unknown prizes: with 8 rows and 2 prizes won, at most 6
    // spins remain.
    Limit(wheel.LuckyWheelRemainNum, 0, bath_spinConfig::getInstace().RowNum - int(won.size()));
    Limit(wheel.LuckyWheelADRemainNum, 0, 1'000'000);
}
}  // namespace

void CheckSave(BathPlayerData& player) {
    // Both tests stand before the first change, so a save that is refused here is left as it was.
    if (!bath_sceneConfig::getInstace().getCell(player.sceneID))
        throw std::out_of_range(fmt::format("there is no stage {}", player.sceneID));
    if (!player.GetBathStageData(player.sceneID))
        throw std::out_of_range(fmt::format("the record of stage {} is missing", player.sceneID));
    DropRepeated(player.bathStageDataList, &BathStageData::sceneID);
    for (BathStageData& stage : player.bathStageDataList) CheckStage(stage);
    CheckBuffs(player.buffData);
    std::erase(player.deBuffData.deBuffList, nullptr);

    std::vector<PermanentBuffData>& upgrades = player.permanentBuff.GetBuffList();
    const auto rowOf = [](const PermanentBuffData& buff) {
        return bath_superupgradeConfig::getInstace().getCell(buff.ID);
    };
    // Must come before the loop over the levels, which dereferences the row of each upgrade.
    std::erase_if(upgrades, [&](const auto& upgrade) { return !rowOf(upgrade); });
    DropRepeated(upgrades, &PermanentBuffData::ID);
    for (PermanentBuffData& upgrade : upgrades) Limit(upgrade.LV, 0, rowOf(upgrade)->levelmax);

    Limit(player.taskData.TaskId, 1, bath_taskConfig::getInstace().RowNum);
    Limit(player.ChestNum, 0, 1'000'000);
    Limit<int64_t>(player.LastRefreshTime, 0, latestTime);
    CheckWheel(player.adData);
    constexpr int mostDoublings = 4;
    Limit(player.lootData.lootIndex, 0, mostDoublings);
}

void MendSave(BathPlayerData& player) {
    const auto isKnown = [](int stage) { return bath_sceneConfig::getInstace().getCell(stage) != nullptr; };
    if (player.bathStageDataList.size() == 1) {  // that of the stage that is played: one number tells the other
        int &recorded = player.bathStageDataList[0].sceneID, &played = player.sceneID;
        // An unknown number becomes the first stage, then the higher one counts for both: recorded
        // 3 and played 1 give stage 3 twice.
        for (int* stage : {&recorded, &played})
            if (!isKnown(*stage)) *stage = GameConst::firstSceneID;
        recorded = played = std::max(recorded, played);
    }
    std::erase_if(player.bathStageDataList, [&](const BathStageData& stage) { return !isKnown(stage.sceneID); });
    // The played stage has no record, so the highest recorded one is played instead. Unknown
    // stages are gone by now and can't be chosen.
    if (!player.bathStageDataList.empty() && !player.GetBathStageData(player.sceneID))
        player.sceneID = std::ranges::max(player.bathStageDataList, {}, &BathStageData::sceneID).sceneID;
    if (!isKnown(player.sceneID)) player.sceneID = GameConst::firstSceneID;
    // Only an empty list leads here, as otherwise a recorded stage was chosen above. The record is
    // added before the defaults are set.
    if (!player.GetBathStageData(player.sceneID)) {
        player.AddBathStageData(player.sceneID);
        player.SetDefaultCoin();
        player.SetDefaultStage();
    }
    // Each stage has its own try, so an amount that can't be read costs only that stage its coins.
    for (BathStageData& stage : player.bathStageDataList) try {
            stage.coin.StrToBigint();
        } catch (const std::exception&) {
            stage.coin = {};
        }
    CheckSave(player);
}
