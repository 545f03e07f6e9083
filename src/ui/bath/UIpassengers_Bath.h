#pragma once
#include "ui/bath/UIOffer_Bath.h"

// More customers come for some minutes.
class UIpassengers_Bath final : public UIOffer_Bath {
public:
    UIpassengers_Bath() : UIOffer_Bath("UIPrefab/Bath/UIpassengers_Bath", ADType_Enum::PassengersAD) {}
    void Refresh() override;

private:
    void Grant() override;
};
