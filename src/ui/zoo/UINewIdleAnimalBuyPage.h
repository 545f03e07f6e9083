/*
 * Keeps a list of pens and redraws it when the coins change.
 */
#pragma once
#include "ui/zoo/ZooPage.h"

// Sells the animals of the open pens.
class UINewIdleAnimalBuyPage final : public ZooPage {
public:
    UINewIdleAnimalBuyPage() : ZooPage("UIPrefab/NewIdleAnimalBuy") {}
    void Attach() override;
    void Active() override;
    void Refresh() override;

private:
    void OnCellUpdate(const Node& cell, int littleZooID);

    // In the order of the cells: entry 0 belongs to cell 0.
    std::vector<int> littleZooIDList;
    ScrollGridVertical* scrollGridVertical = nullptr;
};
