#pragma once
#include "ui/UIPage.h"

class Text;

// Welcomes the player back and shows what the house earned meanwhile, which is paid already. An advert doubles it.
class UIoffline_Bath final : public UIPage {
public:
    UIoffline_Bath() : UIPage("UIPrefab/Bath/UIoffline_Bath", UIType::Fixed) {}
    void Attach() override;
    void Active() override;
    void Refresh() override;  // also while it is open: the player has been away again
    void Hide() override;

private:
    void OnReceiveDbOfflineInCome();

    Text *TxtOffInCome = nullptr, *TxtOffDes = nullptr, *TxtOffTips = nullptr;
    std::string textID, textTipsID;
    bool isDoubled = false;
};
