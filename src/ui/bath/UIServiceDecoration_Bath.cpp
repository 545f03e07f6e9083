/*
 * Gives each decoration card its own compose button on top of the shared page. The base class runs
 * InitCompent for a new room and after an upgrade, so the buttons follow fragments and levels.
 */
#include "ui/bath/UIServiceDecoration_Bath.h"

#include "engine/ui/Text.h"

void UIServiceDecoration_Bath::Attach() {
    UIServiceDecorationPage::Attach();
    for (int slot = 0; slot < slots; slot++) {
        // The slot is used twice: slot 2 gives decorate/zswcard_2/okButton_2.
        const std::string button = fmt::format("decorate/zswcard_{0}/okButton_{0}", slot);
        buttons[size_t(slot)] = {RegistCompent<Node>(button), RegistCompent<Text>(button + "/tips")};
        RegistBtnAndClick(button, [this, slot] { OnClickCompose(slot); });
    }
    turn.SetPagePoint(*RegistCompent<Node>("label_group/content"));
}

void UIServiceDecoration_Bath::InitCompent() {
    UIServiceDecorationPage::InitCompent();
    for (int slot = 0; slot < slots; slot++) {
        buttons[size_t(slot)].btnCompose->SetActive(NextStep(slot) == Step::Compose);
        buttons[size_t(slot)].txtCompose->SetText(ComposeText(slot));
    }
}
