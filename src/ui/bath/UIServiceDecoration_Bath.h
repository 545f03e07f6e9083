#pragma once
#include "ui/bath/UIServiceDecorationPage.h"

// The decorations without a look at the room: each card has its own button, dots tell which room it is.
class UIServiceDecoration_Bath final : public UIServiceDecorationPage {
public:
    UIServiceDecoration_Bath() : UIServiceDecorationPage("UIPrefab/Bath/UIDecorate_Bath") {}
    void Attach() override;

private:
    void InitCompent() override;

    struct Compose {
        Node* btnCompose;
        Text* txtCompose;
    };
    std::array<Compose, slots> buttons{};
};
