#pragma once
#include "ui/UIPage.h"

// Asks whether the game is fun. A yes pays diamonds once, and asks for a rating. Its data is the task that it is shown
// after.
class UIRank_Bath final : public UIPage {
public:
    UIRank_Bath() : UIPage("UIPrefab/Bath/UIcomment_Bath", UIType::Fixed) {}
    void Attach() override;
    void Refresh() override;
    void Hide() override;

private:
    void OnClickOK();
    void OnClickClose();
    void OnClickRewardOK();

    Node *info = nullptr, *reward = nullptr;
};
