/*
 * Shows the current tutorial step as a text, as a waiting screen or as a finger on a control.
 * RefreshGuide reads the step from GuideManager and picks the look. Texts and waiting screens end
 * by timer or tap, both through ShowNextGuide, which hands over to ExitCurrGuide. The timer is
 * stopped at each change, or it would end a later step too early.
 */
#include "ui/bath/UIGuide_Bath.h"

#include "engine/ui/HitFilter.h"
#include "engine/ui/Text.h"
#include "framework/RunRoutine.h"
#include "ui/bath/GuideManager.h"
#include "ui/GuideHighlightMask.h"

void UIGuide_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick(
        "UiBg", [this] { ShowNextGuide(); }, false);
    RegistBtnAndClick("MainMesh/GuideGroup", [this] { ShowNextGuide(); });
    TxtGuide = RegistCompent<Text>("MainMesh/GuideGroup/GuideText");
    TextGuideWait = RegistCompent<Text>("ImageBlack/GuideWaitText");
    ImgGuide = RegistCompent<Node>("ImageBlack");
    fingerTrans = RegistCompent<Node>("FingerObj");
    guideObj = RegistCompent<Node>("MainMesh");
    mask = RegistCompent<GuideHighlightMask>("FingerObj/hole");
    // While the finger is shown, the background refuses taps inside the hole, so they can reach
    // the control beneath. Otherwise it takes them all.
    RegistCompent<HitFilter>("UiBg")->accepts = [this](Vec2 pixel) {
        return !fingerTrans->IsActive() || !mask->IsOpenAt(pixel);
    };
}

void UIGuide_Bath::Active() {
    UIPage::Active();
    RefreshGuide();
}

void UIGuide_Bath::Hide() {
    UIPage::Hide();
    RunRoutine::Stop(guideRoutine);
}

void UIGuide_Bath::RefreshGuide() {
    const GuideManager& guide = GuideManager::Instance();
    const bath_guideCell& step = *guide.guideCell;
    for (Node* part : {ImgGuide, fingerTrans, guideObj}) part->SetActive(false);
    RunRoutine::Stop(guideRoutine);
    switch (step.guideType) {
        case GuideType_Enum::immediate:
        case GuideType_Enum::delay:
            guideObj->SetActive(true);
            TxtGuide->SetText(GetL10NString(step.guidetext));
            return DelayShowNextGuide(step.time);
        case GuideType_Enum::wait:
        case GuideType_Enum::waitEvent:
            ImgGuide->SetActive(true);
            TextGuideWait->SetText(GetL10NString(step.guidetext));
            return DelayShowNextGuide(step.time);
        default:
            fingerTrans->SetActive(true);
            // Needs a target in guideObj, which is dereferenced. No timer runs for this kind of
            // step.
            mask->Show(*guide.guideObj, step.arrowDir == GuideArrowDir_Enum::Down);
    }
}

// Time goes on while the tutorial has stopped the game.
void UIGuide_Bath::DelayShowNextGuide(float seconds) { guideRoutine = RunRoutine::Run(WaitAndShowNext(seconds)); }

Routine UIGuide_Bath::WaitAndShowNext(float seconds) {
    co_await Seconds(seconds);
    // Clears the handle first, since ShowNextGuide would otherwise stop the routine it is running
    // in.
    guideRoutine = {};
    ShowNextGuide();
}

// Controls end their step themselves.
void UIGuide_Bath::ShowNextGuide() {
    if (fingerTrans->IsActive()) return;
    RunRoutine::Stop(guideRoutine);
    GuideManager::Instance().ExitCurrGuide();
}

void UIGuide_Bath::Tick(int) {
    if (isActive()) GuideManager::Instance().SkipDeadButton();
}
