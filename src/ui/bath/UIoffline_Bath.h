#pragma once
#include "shell/BathCoin.h"
#include "ui/UIPage.h"

class Text;

// Welcomes the player back and pays what the house earned meanwhile: one share at once, a second one for an advert.
class UIoffline_Bath final : public UIPage {
public:
    UIoffline_Bath() : UIPage("UIPrefab/Bath/UIoffline_Bath", UIType::Fixed) {}
    void Attach() override;
    void Active() override;

private:
    void InitOfflineInfo();
    void OnReceiveDbOfflineInCome();
    void ReceiveOfflineInCome(int shares);
    static BathCoin GetCurrServiceInComePerMin(int shares);

    Text *TxtOffInCome = nullptr, *TxtOffDes = nullptr, *TxtOffTips = nullptr;
    std::string textID, textTipsID;
};
