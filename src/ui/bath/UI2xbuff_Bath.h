#pragma once
#include "ui/UIPage.h"

// The promotion: each advert raises the income by one step for an hour, and every six adverts pay diamonds.
class UI2xbuff_Bath final : public UIPage {
public:
    UI2xbuff_Bath() : UIPage("UIPrefab/Bath/UI2xbuff_Bath", UIType::Fixed, UITickedMode::Update) {}
    void Attach() override;
    void Active() override;
    void Tick(int deltaTimeMS) override;

private:
    void InitBuffValue();
    void SetRemainTime();
    void SetReward();
    static void OnWatchAD();
    static void OnReceiveReward();

    Image *ImgBar = nullptr, *ImgRewardBar = nullptr;
    Text *TxtTime = nullptr, *TxtRewardCDTime = nullptr;
    Node* BtnReceiveReward = nullptr;
};
