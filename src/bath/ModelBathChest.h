#pragma once
#include <vector>

#include "config/bath/bath_chestConfig.h"
#include "shell/BathCoin.h"
#include "ui/MoneyType.h"

// The stage's decoration chest: its four prices and the draw. The first stage has none.
class ModelBathChest {
public:
    BathCoin CostCoin, CostTenCoin;
    BathDiamond CostDiamond, CostTenDiamond;
    std::vector<int> decorates;  // what the last draw gave: rows of the decoration table

    void Init() { SetChestCost(); }
    void Release() {}
    void SetChestCost();
    static int RemainNum();                            // chests left today
    BigInt GetCost(int num, MoneyType payment) const;  // of one or ten, in coins or diamonds
    bool CouldBuy(int num, MoneyType payment) const;   // today, with what the player has
    void Buy(int num, MoneyType payment);              // pays for a draw that happens, else nothing
    // Whether a draw would give anything: ask before charging.
    bool CouldCatchDecorate(bool isLimitChestNum);
    // Draws fragments, which are the player's at once. A paid draw counts for the day; a free one takes the place of
    // the last one.
    void CatchDecorate(int num, bool isLimitChestNum);
    static const bath_chestCell* chestCell();  // null: no chest here

private:
    static bool IsOffered(bool isLimitChestNum);
    void FindCandidates();
    void Grant(int fragment) const;  // so many for each entry of the draw
    std::vector<float> chances;
    std::vector<int> decorateIds_chances;
    bool isSelling = false;  // the last one is not counted yet, and no other is sold until then
};
