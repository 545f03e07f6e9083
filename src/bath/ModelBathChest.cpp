/*
 * Prices, sells and opens chests whose content is drawn by weight from a group of decorations.
 * SetChestCost works out the prices for one and for ten; Buy checks them, takes the payment and
 * goes on to CatchDecorate, which can also be called without the chest limit. FindCandidates fills
 * two parallel lists that the draw reads, and decorates keeps the last draw.
 */
#include "bath/ModelBathChest.h"

#include <algorithm>
#include <cmath>

#include "config/bath/bath_decorateConfig.h"
#include "framework/Math_F.h"
#include "framework/messages/BathMessages.h"
#include "shell/GlobalDataManager.h"
#include "ui/PromptText.h"

const bath_chestCell* ModelBathChest::chestCell() {
    return bath_chestConfig::getInstace().getCell(BathPlayer().sceneID);
}

void ModelBathChest::SetChestCost() {
    // Lifts the lock that Buy sets; until this runs again, CouldBuy refuses.
    isSelling = false;
    const bath_chestCell* cell = chestCell();
    if (!cell) return;
    const int opened = BathPlayer().ChestNum;
    BigInt tenCoins;
    int tenDiamonds = 0;
    for (int i = 0; i < 10; i++) {
        // Each of the ten is priced as if those before it were open already. With 3 opened, ccmb
        // 2, cdn 10 and ccdb 0.5, the first costs 16 times cmn in coins or 10 + int(1.5) = 11
        // diamonds, the second 25 times cmn or 12.
        const BigInt coins = cell->cmn * BigInt(std::pow(double(opened + i + 1), double(cell->ccmb)));
        const int diamonds = cell->cdn + int(cell->ccdb * float(opened + i));
        if (i == 0) {
            CostCoin.SetCoin(coins);
            CostDiamond.SetDiamond(diamonds);
        }
        tenCoins += coins;
        tenDiamonds += diamonds;
    }
    CostTenCoin.SetCoin(tenCoins);
    CostTenDiamond.SetDiamond(tenDiamonds);
}

int ModelBathChest::RemainNum() {
    return chestCell() ? std::max(0, chestCell()->pricelvmax - BathPlayer().ChestNum) : 0;
}

// Any number but 1 gets the price for ten.
BigInt ModelBathChest::GetCost(int num, MoneyType payment) const {
    if (payment == MoneyType::Money) return (num == 1 ? CostCoin : CostTenCoin).GetBigInt();
    return (num == 1 ? CostDiamond : CostTenDiamond).GetInt();
}

bool ModelBathChest::CouldBuy(int num, MoneyType payment) const {
    BathPlayerData& player = BathPlayer();
    const BigInt owned = payment == MoneyType::Money ? player.GetCoin().GetBigInt() : player.GetDiamond().GetInt();
    return !isSelling && RemainNum() >= num && owned >= GetCost(num, payment);
}

void ModelBathChest::Buy(int num, MoneyType payment) {
    if (!CouldBuy(num, payment)) return;
    // With nothing left to win no payment is taken; CatchDecorate then only shows the prompt.
    if (CouldCatchDecorate(true)) {
        const BigInt cost = GetCost(num, payment);
        if (payment == MoneyType::Money)
            BathPlayer().WarpAddCoin(-cost, true);
        else
            BathPlayer().WarpAddDiamond(-cost.ToInt(), true);
        isSelling = true;
    }
    CatchDecorate(num, true);
}

// Paid chests are counted, and end with the number of the day.
bool ModelBathChest::IsOffered(bool isLimitChestNum) {
    return chestCell() && (!isLimitChestNum || BathPlayer().ChestNum <= chestCell()->pricelvmax);
}

void ModelBathChest::FindCandidates() {
    chances.clear();
    decorateIds_chances.clear();
    BathStageData& stage = BathPlayer().GetBathStageData();
    for (const int key : chestCell()->dropgroup) {
        const bath_decorateCell& decoration = *bath_decorateConfig::getInstace().getCell(key);
        // Left out are decorations whose room the stage does not have and those at their highest
        // level.
        if (!stage.GetService(decoration.BuildID) ||
            stage.GetDecoration(decoration.BuildID, decoration.ID).Lv >= decoration.pricelvmax)
            continue;
        chances.push_back(float(decoration.chance));
        decorateIds_chances.push_back(key);
    }
}

bool ModelBathChest::CouldCatchDecorate(bool isLimitChestNum) {
    if (!IsOffered(isLimitChestNum)) return false;
    // Fills the lists as well, which CatchDecorate relies on for its draw.
    FindCandidates();
    for (const float chance : chances)
        if (chance > 0) return true;
    return false;
}

void ModelBathChest::Grant(int fragment) const {
    for (const int key : decorates) {
        const bath_decorateCell& decoration = *bath_decorateConfig::getInstace().getCell(key);
        BathPlayer().GetBathStageData().AddDecoration(decoration.BuildID, decoration.ID, fragment);
    }
}

void ModelBathChest::CatchDecorate(int num, bool isLimitChestNum) {
    if (!IsOffered(isLimitChestNum)) return;
    if (!CouldCatchDecorate(isLimitChestNum)) {
        PromptText::CreatePromptText("chest_full");
        return;
    }
    // Without the limit the draw replaces the last one, whose pieces are still listed in decorates
    // and are taken back first.
    if (!isLimitChestNum) Grant(-1);
    decorates.clear();
    // The weights stay the same between draws, so one decoration can come up several times, and
    // Grant adds a piece each time.
    for (int i = 0; i < num; i++) decorates.push_back(decorateIds_chances[size_t(Math_F::PickWeighted(chances))]);
    Grant(1);
    Send(isLimitChestNum ? GameMessageDefine::OpenChest : GameMessageDefine::OpenChestWithOutLimitChestNum, {num});
}
