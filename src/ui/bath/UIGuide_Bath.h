#pragma once
#include "ui/UIPage.h"

class GuideHighlightMask;
class Text;

// Draws the step of the tutorial that GuideManager is at: what the guide says, a caption on black while time passes, or
// a finger on a control of another page.
class UIGuide_Bath final : public UIPage {
public:
    UIGuide_Bath() : UIPage("UIPrefab/Bath/UIGuide_Bath", UIType::Mask, UITickedMode::Update) {}
    void Attach() override;
    void Active() override;
    void Hide() override;
    void Tick(int) override;

    void RefreshGuide();

private:
    void ShowNextGuide();
    void DelayShowNextGuide(float seconds);
    Routine WaitAndShowNext(float seconds);

    Text *TxtGuide = nullptr, *TextGuideWait = nullptr;
    Node *ImgGuide = nullptr, *fingerTrans = nullptr, *guideObj = nullptr;
    GuideHighlightMask* mask = nullptr;
    RoutineRef guideRoutine;
};
