/*
 * Declares the level page that raises the service level and also shows the service queue's limit
 * and length in two labels bound by Attach.
 */
#pragma once
#include "ui/bath/UIBathHouseLevelPage.h"

// The lockers: how many customers may be inside.
class UIBathHouseUpgrade_Bath final : public UIBathHouseLevelPage {
public:
    UIBathHouseUpgrade_Bath();
    void Attach() override;
    void Active() override;

private:
    int Level(const ModelBathHouse& house) const override;
    int MaxLevel() const override;
    BathCoin Fee(const ModelBathHouse& house) const override;
    void ShowMore(const ModelBathHouse& house) override;
    Text *txtNumMaxService = nullptr, *txtNumWait = nullptr;
};
