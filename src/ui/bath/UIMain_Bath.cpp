/*
 * Holds the main page together: Attach builds its parts, Active and Hide switch their listening on
 * and off, and Tick drives the two that change with time. The static methods let other pages pay a
 * reward or hide the buttons without knowing whether this page exists.
 */
#include "ui/bath/UIMain_Bath.h"

#include "engine/Particles.h"
#include "platform/EmptyServices.h"
#include "shell/GlobalDataManager.h"
#include "shell/LoadingMgr.h"
#include "ui/bath/GuideManager.h"
#include "ui/bath/UIMain_BathBoosts.h"
#include "ui/bath/UIMain_BathButtons.h"
#include "ui/bath/UIMain_BathMoney.h"
#include "ui/bath/UIMain_BathTasks.h"
#include "ui/bath/UIMain_BathTestControls.h"
#include "ui/PageMgr.h"

UIMain_Bath::UIMain_Bath() : UIPage("UIPrefab/Bath/UIMain_Bath", UIType::Fixed, UITickedMode::Update) {}
// Defined here, where the parts are complete types; a unique_ptr cannot delete a type that is
// merely declared.
UIMain_Bath::~UIMain_Bath() = default;

void UIMain_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    for (Particles* effect : pageObject->GetAllInChildren<Particles>(true))
        particleSystems.push_back(&effect->GetNode());
    buttons = std::make_unique<Buttons>(*this);
    tasks = std::make_unique<Tasks>(*this);
    money = std::make_unique<Money>(*this);
    boosts = std::make_unique<Boosts>(*this);
    // Takes a reference to the buttons, so these have to be made first.
    testControls = std::make_unique<TestControls>(*this, *buttons);
}

// Who listens first hears a message first.
void UIMain_Bath::Active() {
    UIPage::Active();
    AppsFlyerEvent::SendEvent("enter_game");
    buttons->Active();
    tasks->Active();
    money->Active();
    boosts->Active();
}

void UIMain_Bath::Hide() {
    UIPage::Hide();
    buttons->StopListening();
    tasks->StopListening();
    money->StopListening();
    boosts->StopListening();
}

void UIMain_Bath::Tick(int deltaTimeMS) {
    if (GlobalData().isLoadingScene) return;
    buttons->Tick();
    boosts->Tick(deltaTimeMS);
}

void UIMain_Bath::OnMoneyEffect(const BigInt& val, MoneyType type, bool isAdd) {
    // Credited before the icons fly, so the reward is not lost if the page is missing. Without the
    // page Tell broadcasts the change at once, as no landing will do it.
    if (isAdd && type == MoneyType::Money)
        BathPlayer().WarpAddCoin(val, false);
    else if (isAdd)
        BathPlayer().WarpAddDiamond(val.ToInt(), false);
    const UIMain_Bath* page = PageMgr::GetPage<UIMain_Bath>();
    if (page && page->isActive())
        page->money->Fly(val, type, isAdd);
    else
        Money::Tell(val, type);
}

void UIMain_Bath::SetMainUIBtnActive(bool isShown) {
    if (const UIMain_Bath* page = PageMgr::GetPage<UIMain_Bath>()) page->buttons->SetMainUIBtnActive(isShown);
}

bool UIMain_Bath::IsGuideGateOpen() {
    // Without a LoadingMgr, or with its isExcuteGuide off, the tutorial holds nothing back.
    const LoadingMgr* boot = LoadingMgr::Inst();
    return !boot || !boot->isExcuteGuide || GuideManager::Instance().ForceGuideFinished();
}
