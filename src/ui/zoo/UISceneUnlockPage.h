#pragma once
#include "ui/UIPage.h"

// Tells that the stars have opened a scene, which is its data.
class UISceneUnlockPage final : public UIPage {
public:
    UISceneUnlockPage() : UIPage("uiprefab/UISceneOpen", UIType::PopUp) {}
    void Attach() override;
    void Active() override;

private:
    void OnConfirmButtonClick();
};
