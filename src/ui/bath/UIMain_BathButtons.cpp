#include "ui/bath/UIMain_BathButtons.h"

#include "engine/Input.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/GuideManager.h"
#include "ui/bath/UICreateService_Bath.h"
#include "ui/bath/UIoffline_Bath.h"
#include "ui/PageMgr.h"
#include "ui/UIQuitGamePage.h"

template <class Page>
void UIMain_Bath::Buttons::Open(const std::string& button) {
    page.RegistBtnAndClick("SetMainShow/UpButtonGroup/" + button, [] {
        if (IsGuideGateOpen()) PageMgr::ShowPage<Page>();
    });
}

UIMain_Bath::Buttons::Buttons(UIMain_Bath& page) : Part(page), mainUIBtnBox(page.RegistCompent<Node>("SetMainShow")) {
    Open<UICreateService_Bath>("BuildUpButton");
}

void UIMain_Bath::Buttons::Active() {
    Listen(&Buttons::OnOpenOfflinePage, {GameMessageDefine::UIMessage_OpenOfflinePage});
    Listen(&Buttons::OnOpenMainUIBtn, {GameMessageDefine::OpenMainUIBtn});
}

// Back closes what is open, and asks whether to leave when nothing is.
void UIMain_Bath::Buttons::SetAndroidQuit() {
    if (!Input::Back() || !GuideManager::Instance().ForceGuideFinished()) return;
    if (PageMgr::GetActivePages().size() == 1)
        PageMgr::ShowPage<UIQuitGamePage>();
    else
        PageMgr::CloseAllPage(page.name);
}

void UIMain_Bath::Buttons::OnOpenOfflinePage() {
    if (GuideManager::Instance().isGuiding)
        Send(GameMessageDefine::BroadcastFinishModifyCoin, {0, 0, BigInt(), GlobalData().offlineInCome.coins});
    else
        PageMgr::ShowPage<UIoffline_Bath>(true);
}

void UIMain_Bath::Buttons::OnOpenMainUIBtn() { mainUIBtnBox->SetActive(true); }
void UIMain_Bath::Buttons::OnHideMainUIBtn() { mainUIBtnBox->SetActive(!mainUIBtnBox->ActiveSelf()); }
