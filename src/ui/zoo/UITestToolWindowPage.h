#pragma once
#include <optional>

#include "ui/UIPage.h"

class InputField;

// For testers: gives what it takes to get somewhere at once, in the zoo and in the cross-road game, and pretends an
// absence. Nothing in the game opens it.
class UITestToolWindowPage final : public UIPage {
public:
    UITestToolWindowPage() : UIPage("uiprefab/UITestToolWindow", UIType::Fixed) {}
    void Attach() override;

private:
    static std::optional<int> ReadNumber(InputField& field);  // none: it says so, and empties the field
    void OnClickTestOfflineTimeButton() const;
    void OnClickTestLittleZooUpLvButton() const;
    void OnClickSetCrossRoadStage();

    InputField *OfflineTimeText = nullptr, *LittleZooIDText = nullptr, *CrossRoadStageIDText = nullptr;
};
