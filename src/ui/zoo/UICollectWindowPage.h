/*
 * Shows the name and description of an animal from its config row and has ShowAnimelCamera display
 * the model while the page is open.
 */
#pragma once
#include "config/zoo/animalupConfig.h"
#include "ui/zoo/ZooPage.h"
#include "zoo/ShowAnimelCamera.h"

// Shows an animal of the collection, which is its data, and tells about it.
class UICollectWindowPage final : public ZooPage {
public:
    UICollectWindowPage() : ZooPage("uiprefab/UICollectWindow", "CloseButton", UIType::PopUp) {}
    void Refresh() override {
        const animalupCell& row = animalupConfig::getInstace().GetRow(Data<int>());
        SetText(*pageObject, "TitleText", GetL10NString(row.nametranslate));
        SetText(*pageObject, "WordText/WordBg/Scroll View/Viewport/Content", GetL10NString(row.desctranslate));
        ShowAnimelCamera::ShowAnimal(row.resourceload);
    }
    void Hide() override {
        // Checked before the base Hide, while the page still counts as active; a page that wasn't
        // open leaves the shown animal alone.
        if (isActive()) ShowAnimelCamera::HideAnimal();
        ZooPage::Hide();
    }
};
