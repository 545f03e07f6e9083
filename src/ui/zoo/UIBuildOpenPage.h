#pragma once
#include "ui/zoo/ZooPage.h"

// Offers the closed pen that is its data.
class UIBuildOpenPage final : public ZooPage {
public:
    UIBuildOpenPage() : ZooPage("uiprefab/UIBuildOpen", "UpButtonGroup/CloseButton") {}
    void Active() override;
    void Refresh() override;

private:
    void OnClickAddLittleZoo(int littleZooID);
};
