#pragma once
#include "ui/bath/UIServiceDecorationPage.h"

// Turns fragments into decorations. The room stays in sight: the camera goes to the chosen one, which glows, or stands
// there as a preview until it is owned.
class UIServiceDecorationNew_Bath final : public UIServiceDecorationPage {
public:
    UIServiceDecorationNew_Bath() : UIServiceDecorationPage("UIPrefab/Bath/UIdecoratenew_Bath") {}
    void Attach() override;
    void Active() override;
    void Refresh() override;
    void Hide() override;

private:
    void ShowService(int building) override;
    void InitCompent() override;
    void OnUpgrade(const SetDetailValueOfPlayerData& message) override;
    void OnClickDecoration(int slot);
    void RefreshComposeInfo();
    void CameraFocus();
    void ShowEff(int slot, bool isSelected, bool isParticle) const;
    void HideAllEff() const;

    struct Mark {
        Node *imgCompose, *goHighLight;  // it can be raised; it is chosen
    };
    std::array<Mark, slots> marks{};
    Button* btnCompose = nullptr;
    Text *txtCompose = nullptr, *txtComposeLv = nullptr, *txtComposeName = nullptr, *txtComposeInfo = nullptr;
    Image* imgComposeIcon = nullptr;
    Node* goComposeMax = nullptr;
    int currDecoration = 0;
    bool isFirstClick = false;  // the camera still stands far away
};
