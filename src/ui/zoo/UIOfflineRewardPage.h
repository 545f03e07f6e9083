#pragma once
#include "ui/zoo/ZooPage.h"

// Welcomes the player back and shows what the zoo earned meanwhile, which is paid already. An advert pays it again.
class UIOfflineRewardPage final : public ZooPage {
public:
    UIOfflineRewardPage() : ZooPage("uiprefab/NewIdleAdvertActivity", "ButtonGroup/DrawButton") {}
    void Attach() override;
    void Refresh() override;  // also while it is open: the player has been away again
    void Hide() override;

private:
    void OnClickADButton();
};
