#pragma once
#include "ui/zoo/ZooPage.h"

// The pens: an open one rises by level for coins and by stage for hearts, a closed one can be opened. Its data may be
// the pen to begin with.
class UINewIdleBuildPage final : public ZooPage {
public:
    UINewIdleBuildPage() : ZooPage("UIPrefab/NewIdleBuild") {}
    void Attach() override;
    void Active() override;
    void Refresh() override;

    // Nobody calls these yet.
    static int OnGetLittleZooIDToDataSubscript(int littleZooID);  // its place among the saved pens, 0 for one without

private:
    void OnCellUpdate(const Node& cell, int index);
    void InitUpgradeCellUI(const Node& cell, const PenguinLittleZooModuleData& pen);
    void InitNoUpgradeCellUI(const Node& cell, int littleZooID);
    void OnLongPressButton_New(const Button& button, int littleZooID);
    void OnBroadcastNeedUpdataUI() { scrollGridVertical->RefreshAllCells(); }
    void OnBroadcastPenguinLittleZooLevel();
    void OnBroadcastPenguinLittleZooStage();

    std::vector<int> littleZooIDList;
    ScrollGridVertical* scrollGridVertical = nullptr;
    bool IsLongOnClick = false;  // a held button waits for its level
};
