#pragma once
#include "engine/BigInt.h"
#include "ui/bath/UIOffer_Bath.h"
#include "ui/MoneyType.h"

// An investor, who pays some minutes of income or some diamonds: which, and how many, is drawn at every show.
class UIquickmoney_Bath final : public UIOffer_Bath {
public:
    UIquickmoney_Bath() : UIOffer_Bath("UIPrefab/Bath/UIquickmoney_Bath", ADType_Enum::QuickMoney) {}
    void Refresh() override;

private:
    void Grant() override;
    static BigInt GetCurrServiceInComePerMin(int minutes);
    static BigInt GetCurrServiceInComeDiamondPerMin(int diamonds);

    MoneyType quickType = MoneyType::Money;
    BigInt quickMoney;
};
