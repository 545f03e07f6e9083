#pragma once
#include "ui/PromptText.h"
#include "ui/WaitAdPage.h"

// That of the zoo.
class UIWaitAd final : public WaitAdPage {
public:
    UIWaitAd() : WaitAdPage("uiprefab/UIWaitAd") {}
    static inline bool isWaitLoadingAd = false;

    void Active() override {
        WaitAdPage::Active();
        isWaitLoadingAd = true;
    }
    void Hide() override {
        WaitAdPage::Hide();
        isWaitLoadingAd = false;
    }

    // Nobody calls these yet.
    void HideAndShowText() {  // no advert came
        Hide();
        PromptText::CreatePromptText("AD_Fail");
    }
};
