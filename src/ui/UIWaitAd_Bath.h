#pragma once
#include "ui/UIPage.h"

// Covers the screen while an advert loads. The advert manager opens and closes it, also while other pages are busy:
// hiding it touches nothing but itself.
class UIWaitAd_Bath final : public UIPage {
public:
    UIWaitAd_Bath() : UIPage("UIPrefab/Bath/UIWaitAd_Bath", UIType::PopUp) {}
    void Attach() override {
        UIPage::Attach();
        GetTransTemplateAllTextShow(*pageObject);
        RegistCompent<Node>("titleText")->SetActive(false);
        bgGo = RegistCompent<Node>("bg");
    }
    void Refresh() override {
        UIPage::Refresh();
        bgGo->SetActive(true);
    }
    void Hide() override {
        if (isActive()) Vanish();
    }

private:
    Node* bgGo = nullptr;
};
