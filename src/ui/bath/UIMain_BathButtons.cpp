/*
 * Connects the main page's buttons to the pages they open and decides, at the moment of the press,
 * whether the tutorial allows it. Active listens for the two messages about the offline page and
 * the button box, then starts or resumes the tutorial. Tick watches for Back and for an offline
 * page that had to wait. The box mainUIBtnBox is hidden and shown as a whole, by the tutorial as
 * well as by other pages.
 */
#include "ui/bath/UIMain_BathButtons.h"

#include "config/bath/bath_sceneConfig.h"
#include "engine/Input.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/GuideManager.h"
#include "ui/bath/UI2xbuff_Bath.h"
#include "ui/bath/UIChest_Bath.h"
#include "ui/bath/UICreateScene_Bath.h"
#include "ui/bath/UICreateService_Bath.h"
#include "ui/bath/UIGuide_Bath.h"
#include "ui/bath/UILuckyWheelPanel_Bath.h"
#include "ui/bath/UIoffline_Bath.h"
#include "ui/bath/UIOverview_Bath.h"
#include "ui/bath/UIPermanentBuff_Bath.h"
#include "ui/bath/UIServiceDecorationNew_Bath.h"
#include "ui/bath/UISeting_Bath.h"
#include "ui/bath/UItask_Bath.h"
#include "ui/PageMgr.h"
#include "ui/PromptText.h"
#include "ui/UIQuitGamePage.h"

template <class Page>
void UIMain_Bath::Buttons::Open(const std::string& button) {
    page.RegistBtnAndClick("SetMainShow/UpButtonGroup/" + button, [] {
        if (IsGuideGateOpen()) PageMgr::ShowPage<Page>();
    });
}

// The page data is fixed when the button is registered and is handed over unchanged at later
// presses.
template <class Page>
void UIMain_Bath::Buttons::OpenBetweenLessons(const std::string& button, std::any pageData) {
    page.RegistBtnAndClick("SetMainShow/UpButtonGroup/" + button, [pageData = std::move(pageData)] {
        if (!GuideManager::Instance().isGuiding) PageMgr::ShowPage<Page>(pageData);
    });
}

UIMain_Bath::Buttons::Buttons(UIMain_Bath& page) : Part(page), mainUIBtnBox(page.RegistCompent<Node>("SetMainShow")) {
    Open<UICreateService_Bath>("BuildUpButton");
    page.RegistBtnAndClick("SetMainShow/UpButtonGroup/SuperButton", [this] { OnClickPermanentBuff(); });
    OpenBetweenLessons<UIChest_Bath>("chestButton");
    // The cast settles the type inside the std::any, which any_cast has to name exactly.
    OpenBetweenLessons<UIServiceDecorationNew_Bath>("ZSButton", int(GameConst::firstServiceBuilding));
    // The locked button opens no page; it tells the player the translated name of the house that
    // is needed.
    page.RegistBtnAndClick("SetMainShow/UpButtonGroup/ZSLocked", [] {
        const auto* house = bath_sceneConfig::getInstace().getCell(GameConst::firstDecorationSceneID);
        PromptText::CreatePromptText_TestUI(GetL10NString("Build_tips_2", GetL10NString(house->scenename)));
    });
    Open<UICreateScene_Bath>("NewcityBtn");
    Open<UIOverview_Bath>("ZLButton");
    page.RegistBtnAndClick("SetMainShow/UpButtonGroup/TaskButton", [] {
        // The task page is itself part of a lesson, so it may also open while the gate is closed,
        // if that lesson can start.
        if (IsGuideGateOpen() || GuideManager::Instance().CanStartTaskGuide()) PageMgr::ShowPage<UItask_Bath>();
    });
    Open<UISeting_Bath>("SetButton");
    Open<UILuckyWheelPanel_Bath>("SpinButton");
    Open<UI2xbuff_Bath>("Profit*2Button");
}

void UIMain_Bath::Buttons::Active() {
    Listen(&Buttons::OnOpenOfflinePage, {GameMessageDefine::UIMessage_OpenOfflinePage});
    Listen(&Buttons::OnOpenMainUIBtn, {GameMessageDefine::OpenMainUIBtn});
    BeginGuide();
}

// Its second stage begins with a customer, the last two when there is something to buy.
void UIMain_Bath::Buttons::BeginGuide() {
    GuideManager& guide = GuideManager::Instance();
    if (IsGuideGateOpen()) return;
    // Hidden in Stage_2 as well, although no guide is started for it here. A guide that is already
    // running is not begun again from step 1.
    mainUIBtnBox->SetActive(false);
    const int stage = BathPlayer().guideStage;
    if (stage != int(GuideStage_Enum::Stage_2) && !guide.isGuiding) guide.ShowGuide(stage, 1);
}

void UIMain_Bath::Buttons::Tick() {
    SetAndroidQuit();
    if (isOfflineWaiting && !GuideManager::Instance().isGuiding) OnOpenOfflinePage();
}

// Back closes what is open, and asks whether to leave when nothing is. A step of the tutorial stays.
void UIMain_Bath::Buttons::SetAndroidQuit() {
    if (!Input::Back() || !GuideManager::Instance().ForceGuideFinished()) return;
    if (const UIPage* step = PageMgr::GetPage<UIGuide_Bath>(); step && step->isActive()) return;
    // This page counts among the active ones, so a size of 1 means that nothing else is open.
    // Otherwise its name is passed along with the order to close.
    if (PageMgr::GetActivePages().size() == 1)
        PageMgr::ShowPage<UIQuitGamePage>();
    else
        PageMgr::CloseAllPage(page.name);
}

// Its red dot has said what it had to say.
void UIMain_Bath::Buttons::OnClickPermanentBuff() {
    if (!IsGuideGateOpen()) return;
    mainUIBtnBox->Find("UpButtonGroup/SuperButton/TipsRed")->SetActive(false);
    PageMgr::ShowPage<UIPermanentBuff_Bath>();
}

// The opening of the tutorial pays no time away. The page would cover its later lessons: it waits for their end.
void UIMain_Bath::Buttons::OnOpenOfflinePage() {
    if (!IsGuideGateOpen()) return;
    // Set anew at each call. Tick calls again once no lesson runs, which clears the flag and opens
    // the page a single time.
    isOfflineWaiting = GuideManager::Instance().isGuiding;
    if (!isOfflineWaiting) PageMgr::ShowPage<UIoffline_Bath>(true);
}

void UIMain_Bath::Buttons::SetMainUIBtnActive(bool isShown) { mainUIBtnBox->SetActive(isShown); }
void UIMain_Bath::Buttons::OnOpenMainUIBtn() { SetMainUIBtnActive(true); }
void UIMain_Bath::Buttons::OnHideMainUIBtn() { mainUIBtnBox->SetActive(!mainUIBtnBox->ActiveSelf()); }
