#pragma once
#include "ui/bath/UIOffer_Bath.h"

// The staff works faster for some minutes.
class UIspeed_Bath final : public UIOffer_Bath {
public:
    UIspeed_Bath() : UIOffer_Bath("UIPrefab/Bath/UIspeed_Bath", ADType_Enum::CDSpeedAdd) {}
    void Refresh() override;

private:
    void Grant() override;
};
