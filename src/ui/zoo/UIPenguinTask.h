#pragma once
#include "ui/zoo/ZooPage.h"

struct taskCell;

// The task at hand, how far it is, and its reward.
class UIPenguinTask final : public ZooPage {
public:
    UIPenguinTask() : ZooPage("uiprefab/NewIdleTask") {}
    void Active() override;
    void Refresh() override;

private:
    static std::string GetTaskInfo(const taskCell& task);
    void OnClickedReward();
};
