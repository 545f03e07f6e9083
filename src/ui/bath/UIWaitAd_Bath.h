#pragma once
#include "ui/UIPage.h"

// Covers the screen while an advert loads. The advert manager opens and closes it.
class UIWaitAd_Bath final : public UIPage {
public:
    UIWaitAd_Bath() : UIPage("UIPrefab/Bath/UIWaitAd_Bath", UIType::PopUp) {}
    void Attach() override {
        UIPage::Attach();
        GetTransTemplateAllTextShow(*pageObject);
    }
};
