#pragma once
#include <vector>

#include "config/bath/bath_chestConfig.h"
#include "shell/BathCoin.h"

// The stage's decoration chest: its four prices and the draw. The first stage has none.
class ModelBathChest {
public:
    BathCoin CostCoin, CostTenCoin;
    BathDiamond CostDiamond, CostTenDiamond;
    std::vector<int> decorates;  // what the last draw gave: rows of the decoration table

    void Init() { SetChestCost(); }
    void Release() {}
    void SetChestCost();
    // Whether a draw would give anything: ask before charging.
    bool CouldCatchDecorate(bool isLimitChestNum);
    void CatchDecorate(int num, bool isLimitChestNum);
    static const bath_chestCell* chestCell();  // null: no chest here

private:
    static bool IsOffered(bool isLimitChestNum);
    void FindCandidates();
    std::vector<float> chances;
    std::vector<int> decorateIds_chances;
};
