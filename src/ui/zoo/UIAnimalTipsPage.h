/*
 * Shows the amount from globalConfig that raising an animal needs, written anew at every
 * activation.
 */
#pragma once
#include "config/bath/globalConfig.h"
#include "ui/PageMgr.h"

// Says what it takes to raise an animal.
class UIAnimalTipsPage final : public UIPage {
public:
    UIAnimalTipsPage() : UIPage("uiprefab/UIAnimalTips", UIType::Fixed) {}
    void Attach() override {
        UIPage::Attach();
        GetTransTemplateAllTextShow(*pageObject);
        // Both buttons do the same: they close the page. Their names must match the nodes under
        // UpButtonGroup, where the lookup starts.
        for (const char* button : {"AdvertPalyButton", "CloseButton"})
            RegistBtnAndClick(std::string("UpButtonGroup/") + button, [this] { PageMgr::ClosePage(this); });
    }
    void Active() override {
        UIPage::Active();
        SetText(*pageObject, "UpButtonGroup/GameObject/RewardText",
                std::to_string(globalConfig::getInstace().AnimalupgradingNeed));
    }
};
