/*
 * Computes the incomes in a chain: a reward asks for the coins per minute, which ask for the
 * income of each pen, which comes from the save. Each stage clears its own mark when it
 * recomputes. A stage without a mark answers from its stored value and doesn't ask the one before
 * it, which is why SetDirty() has to mark them all.
 */
#include "zoo/ZooIncomeData.h"

#include <utility>

#include "config/zoo/buildupConfig.h"
#include "framework/Math_F.h"
#include "zoo/InComeModule.h"
#include "zoo/PlayerData.h"

const std::map<int, PerTimeOneLittleZooIncome>& RefreshPerTimeLittleZooIncome::GetIncome() {
    if (!std::exchange(isDirty, false)) return income;
    const PlayerZoo& zoo = SavedZoo();
    for (const PenguinLittleZooModuleData& pen : zoo.penguinLittleZooModuleDatas) {
        if (pen.sceneID != zoo.currSceneID || pen.level < 1) continue;
        // Entries are overwritten in place and only Release() removes them, so it must run before
        // the pens of another scene are counted.
        PerTimeOneLittleZooIncome& each = income[pen.littleZooID];
        each.coin.SetCoin(InComeModule::CalcPerTimeLittleZooIncomeCoin(pen, 0));
        each.heart.SetCoin(InComeModule::CalcPerTimeLittleZooIncomeHeart(pen));
    }
    return income;
}

const PerTimeOneLittleZooIncome* RefreshPerTimeLittleZooIncome::GetIncome(int littleZooID) {
    const auto& pens = GetIncome();
    const auto pen = pens.find(littleZooID);
    return pen == pens.end() ? nullptr : &pen->second;
}

void RefreshPerTimeLittleZooIncome::Release() {
    income.clear();
    isDirty = true;
}

void RefreshPerMinsLittleZooIncome::Refresh() {
    if (!std::exchange(isDirty, false)) return;
    BigInt coins, hearts;
    for (const auto& [id, pen] : pens.GetIncome()) {
        const buildupCell& row = buildupConfig::getInstace().GetRow(id);
        // Coins and hearts have separate intervals in the pen's row, so each is brought to a
        // minute before it is added.
        coins += InComeModule::PerMinute(pen.coin.GetBigInt(), row.goldgettime);
        hearts += InComeModule::PerMinute(pen.heart.GetBigInt(), row.lovegettime);
    }
    coin.SetCoin(coins);
    heart.SetCoin(hearts);
}

const MultiCoin& RefreshPerMinsReward::GetRefreshData() {
    if (!std::exchange(isDirty, false)) return coin;
    // With 100 coins a minute and a setting of 3, 300 coins go to the skill to be raised.
    const BigInt coins = perMins.GetRefreshCoin().GetBigInt() * (globalConfig::getInstace().*minutes);
    coin.SetCoin(SavedZoo().playerGenius.GetSkill(skill).Raise(coins));
    return coin;
}

void ZooIncomeData::SetDirty() {
    perTimeLittleZooIncome.isDirty = perMinsLittleZooIncome.isDirty = true;
    perMinsballoonReward.isDirty = perMinsGiftBoxReward.isDirty = perMinsClickShop.isDirty = true;
}
