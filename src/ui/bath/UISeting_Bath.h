#pragma once
#include "ui/UIPage.h"

class Toggle;

// Music and sound effects, on or off.
class UISeting_Bath final : public UIPage {
public:
    UISeting_Bath() : UIPage("UIPrefab/Bath/UISet_Bath", UIType::Fixed) {}
    void Attach() override;
    void Refresh() override;

private:
    Toggle *swBGM = nullptr, *swSound = nullptr;
};
