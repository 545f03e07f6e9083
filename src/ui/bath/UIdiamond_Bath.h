#pragma once
#include "ui/CountingText.h"
#include "ui/UIPage.h"

// The diamonds of the day. Before they are taken, adverts may double them, with less chance each time.
class UIdiamond_Bath final : public UIPage {
public:
    UIdiamond_Bath() : UIPage("UIPrefab/Bath/UIdiamond_Bath", UIType::Fixed) { isSavePlayerData = true; }
    void Attach() override;
    void Active() override;

private:
    static float NextLootProbability();
    static int LootRewardNum();
    static bool GetLootDiamondProbability();  // tries to double them
    void SetLootTips(bool isSuccess, bool isInit);
    void RefreshLootDiamondNum();
    void OnWatchAD();
    void OnClickOKBtn();

    CountingText diamonds;
    Text *TxtDiamondNum = nullptr, *TxtTitle = nullptr, *TxtTips = nullptr;
    Node *BtnAD = nullptr, *EffectDiamondNum = nullptr;
};
