#pragma once
#include "ui/zoo/ZooPage.h"
#include "zoo/ShowAnimelCamera.h"

// Shows a new animal from all sides. Its data is the resource of the animal.
class UIReceivePage final : public ZooPage {
public:
    UIReceivePage() : ZooPage("uiprefab/UIReceive", "ReceiveBg/CloseButton") {}
    void Refresh() override { ShowAnimelCamera::ShowAnimal(Data<int>()); }
    void Hide() override {
        if (isActive()) ShowAnimelCamera::HideAnimal();
        ZooPage::Hide();
    }
};
