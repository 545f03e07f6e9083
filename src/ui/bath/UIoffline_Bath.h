#pragma once
#include "shell/BathCoin.h"
#include "ui/UIPage.h"

class Text;

// Welcomes the player back and pays what the house earned meanwhile: one share at once, a second one for an advert. Its
// data is a share that was paid already.
class UIoffline_Bath final : public UIPage {
public:
    UIoffline_Bath() : UIPage("UIPrefab/Bath/UIoffline_Bath", UIType::Fixed) {}
    void Attach() override;
    void Active() override;

    static BigInt PayTimeAway();  // one share

private:
    void InitOfflineInfo();
    void OnReceiveDbOfflineInCome();
    void ReceiveOfflineInCome(int shares);
    static BigInt GetCurrServiceInComePerMin();

    BigInt share;
    Text *TxtOffInCome = nullptr, *TxtOffDes = nullptr, *TxtOffTips = nullptr;
    std::string textID, textTipsID;
};
