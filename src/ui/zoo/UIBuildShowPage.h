#pragma once
#include "ui/zoo/ZooPage.h"

// Shows a new pen from near. Its data is the pen.
class UIBuildShowPage final : public ZooPage {
public:
    UIBuildShowPage() : ZooPage("UIPrefab/UIBuildShow", "UIBg/UIShowGroup/OkButton") {}
    void Refresh() override;
    void Hide() override;
};
