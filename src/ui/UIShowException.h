#pragma once
#include "ui/UIPage.h"

// Shows the text of the first exception of the run.
class UIShowException final : public UIPage {
public:
    UIShowException() : UIPage("uiprefab/UIShowException", UIType::PopUp) {}
    void Attach() override;
};
