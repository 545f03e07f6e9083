#pragma once
#include "ui/bath/UIBathHouseLevelPage.h"

// The pool: better known, it draws more customers.
class UIBathGateUpgrade_Bath final : public UIBathHouseLevelPage {
public:
    UIBathGateUpgrade_Bath();

private:
    int Level(const ModelBathHouse& house) const override;
    int MaxLevel() const override;
    BathCoin Fee(const ModelBathHouse& house) const override;
};
