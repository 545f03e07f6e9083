#pragma once
#include "ui/UIPage.h"

// Covers the screen while an advert loads. Whoever waits opens and closes it, also while other pages are busy: hiding
// it touches nothing but itself.
class WaitAdPage : public UIPage {
public:
    explicit WaitAdPage(std::string uiPath) : UIPage(std::move(uiPath), UIType::PopUp) {}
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
