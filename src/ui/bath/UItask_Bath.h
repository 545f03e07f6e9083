#pragma once
#include "ui/UIPage.h"

class Button;
class Image;
class Text;

// The task at hand: how far it is, what it pays, and the way to the place where it can be done.
class UItask_Bath final : public UIPage {
public:
    UItask_Bath();
    void Attach() override;
    void Active() override;

private:
    void RefreshData();
    void ReceiveTaskReward(int mul);
    void OnClickADReceiveRewardBtn();
    void OnClickBtnGo();

    Text *TxtTaskTitle = nullptr, *TxtTaskTips = nullptr, *TxtTaskReward = nullptr, *TxtProfitnumber = nullptr;
    Image* ImgBar = nullptr;
    Node *ImgCoin = nullptr, *ImgDiamond = nullptr;
    Button *BtnReward = nullptr, *BtnReward_ad = nullptr, *BtnGo = nullptr;
};
