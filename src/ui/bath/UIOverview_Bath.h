#pragma once
#include "ui/UIPage.h"

class ScrollRect;
class Text;

// How the bath house is doing: four figures of the whole, and what each service earns. They are those of the moment in
// which the page opens.
class UIOverview_Bath final : public UIPage {
public:
    UIOverview_Bath() : UIPage("UIPrefab/Bath/UIOverview_Bath", UIType::Fixed) {}
    void Attach() override;
    void Active() override;

private:
    void RefreshData();
    void RefreshGrid();

    Text *TxtBatherInCome = nullptr, *TxtBatherNum = nullptr, *TxtLockerRate = nullptr;
    Text* TxtSumCashierEfficiency = nullptr;
    ScrollRect* SRGrid = nullptr;
};
