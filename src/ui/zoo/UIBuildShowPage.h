#pragma once
#include "ui/zoo/ZooPage.h"

// Shows a new pen from near, under fireworks. Its data is the pen.
class UIBuildShowPage final : public ZooPage {
public:
    UIBuildShowPage() : ZooPage("UIPrefab/UIBuildShow", "UIBg/UIShowGroup/OkButton") {}
    void Attach() override;
    void Refresh() override;
    void Hide() override;

    // Nobody calls these yet.
    Routine Wait(float seconds);  // and close
};
