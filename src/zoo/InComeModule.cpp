/*
 * Works out what a pen earns in coins and in hearts, and gives the word when that may have
 * changed. News of pens, animals or genius leads to Refresh, which marks the scene's income data
 * as dirty and then broadcasts. The calculations read the save and the tables, and keep no results
 * of their own.
 */
#include "zoo/InComeModule.h"

#include "config/zoo/buildupConfig.h"
#include "config/zoo/stagecoefficientConfig.h"
#include "shell/GlobalDataManager.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooRunData.h"

namespace {
// All pens gain when the scene gets another animal.
BigInt WithAnimals(const BigInt& income) {
    // The first animal adds no step of growth: 1 animal passes 0, 3 animals pass 2.
    return PlayerDataModule::GetGrowth(1.5f, SavedZoo().GetTotalNormalAnimalNum() - 1).Of(income);
}
}  // namespace

void InComeModule::Init() {
    GlobalData().zoo->zooIncomeData.Release();
    Refresh();
    Listen(&InComeModule::Refresh,
           {GameMessageDefine::BroadcastOpenNewLittleZoo, GameMessageDefine::BroadcastBuyPenguinNormalAnimal,
            GameMessageDefine::BroadcastPenguinLittleZooStage, GameMessageDefine::BroadcastPenguinLittleZooLevel});
    Listen(&InComeModule::OnBroadcastSetPlayerGenius, {GameMessageDefine::BroadcastSetPlayerGenius});
}

void InComeModule::Release() { GlobalData().zoo->zooIncomeData.Release(); }

void InComeModule::Refresh() {
    // The mark comes before the message, so a listener that reads the income in answer does not
    // find old data still marked as current.
    GlobalData().zoo->zooIncomeData.SetDirty();
    Send(GameMessageDefine::BroadcastCalcLittleZooIncome);
}

void InComeModule::OnBroadcastSetPlayerGenius(const SetDetailValueOfPlayerData& message) {
    // Depends on the order of PlayerGeniusType: just the values after UpgradeGeniusStage count as
    // touching income.
    if (message.detailVal > int(PlayerGeniusType::UpgradeGeniusStage)) Refresh();
}

BigInt InComeModule::CalcPerTimeLittleZooIncomeCoin(const PenguinLittleZooModuleData& pen, int levelOffset) {
    constexpr int tenths = 10;
    const BigInt base = buildupConfig::getInstace().GetRow(pen.littleZooID).pricebase;
    // Level 1 without an offset passes 0 steps of growth; level 5 with an offset of 10 passes 14.
    const BigInt income = WithAnimals(PlayerDataModule::GetGrowth(1.1f, pen.level - 1 + levelOffset).Of(base)) *
                          stagecoefficientConfig::getInstace().GetRow(pen.stage).coefficientproduct;
    return SavedZoo()
        .playerGenius.GetSkill(PlayerGeniusType::GeniusSkillIncreaseAllLittleZooCoin)
        .Raise(income, tenths);
}

// A pen without a period never pays.
BigInt InComeModule::PerMinute(const BigInt& income, int seconds) {
    // Divides first and drops the remainder: 100 every 7 seconds gives 14 * 60 = 840.
    return seconds > 0 ? income / seconds * 60 : BigInt();
}

// Level and stage play no part in hearts, unlike coins.
BigInt InComeModule::CalcPerTimeLittleZooIncomeHeart(const PenguinLittleZooModuleData& pen) {
    return SavedZoo()
        .playerGenius.GetSkill(PlayerGeniusType::GeniusSkillIncreaseHeart)
        .Raise(WithAnimals(buildupConfig::getInstace().GetRow(pen.littleZooID).lovebase));
}
