#pragma once
#include "ui/UIPage.h"

// Asks whether to leave the game.
class UIQuitGamePage final : public UIPage {
public:
    UIQuitGamePage() : UIPage("uiprefab/UIOutGame", UIType::Fixed) {}
    void Attach() override;
};
