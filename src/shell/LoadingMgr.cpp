/*
 * Prepares the save and the language before the game opens, then watches over the save while it
 * runs. Awake settles the global data, StartGame hands over to the current game, and Update saves
 * at intervals as soon as GameManager has set isRunning. Leaving the running game saves and waits,
 * while coming back sends CalcOffline.
 */
#include "shell/LoadingMgr.h"

#include "config/bath/bath_guideConfig.h"
#include "engine/App.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/Prefs.h"
#include "engine/Time.h"
#include "framework/messages/BathMessages.h"
#include "platform/GDTSplashManager.h"
#include "shell/Game.h"
#include "shell/GlobalDataManager.h"
#include "shell/I18N.h"
#include "ui/PageMgr.h"
#include "ui/PromptText.h"
#include "ui/UIShowException.h"

namespace {
constexpr float secondsBetweenSaves = 30;
}  // namespace

void LoadingMgr::Awake() {
    instance = this;
    if (isGuideRefused) isExcuteGuide = false;
    Log::SetHook([this](const LogEntry& entry) { OnLogCallback(entry); });
    if (!isUsedData) {
        Prefs::Delete(BathPlayerData::prefsName);
        // Has to come before the language is set below, as that I18N lives in the global data and
        // would go with it.
        GlobalDataManager::DestroyInstance();  // a window has read the save already
    }
    // The system code 0 plays no part, as a chosen language is always given: the default 6 ends as
    // 40, ChineseSimplified.
    if (isUsedlanguage) GlobalData().i18n = std::make_unique<I18N>(I18N::ChooseLanguage(language, 0));
    GetNode().Survive();
}

void LoadingMgr::OnDestroy() {
    // The hook holds this object's pointer, so it must go before the object does.
    Log::SetHook(nullptr);
    instance = nullptr;
}

void LoadingMgr::Start() { GDTSplashManager::FetchAndShowIn(); }

void LoadingMgr::StartGame() {
    if (std::exchange(isStartGame, true)) return;
    if (!isExcuteGuide) BathPlayer().guideStage = int(GuideStage_Enum::Finish);  // before the house fills
    Game::Current().Start();
}

void LoadingMgr::Update() {
    if (!isRunning) return;
    unsavedSeconds += Time::Delta();
    if (unsavedSeconds >= secondsBetweenSaves) {
        // Reset before the save, so a save that throws waits for the next interval and isn't tried
        // again in every frame.
        unsavedSeconds = 0;
        Game::Current().Save();
    }
    if (!GlobalData().isLoadingScene) TellOfSave();
}

// The log has the details.
void LoadingMgr::TellOfSave() {
    switch (Prefs::TakeNews()) {
        case Prefs::News::None:
            break;
        case Prefs::News::OlderRead:
            PromptText::CreatePromptText("save_older");
            break;
        case Prefs::News::DamagedRead:
            PromptText::CreatePromptText("save_damaged");
            break;
        case Prefs::News::CantWrite:
            PromptText::CreatePromptText("save_unwritten");
            break;
    }
}

// Whoever leaves the running game is saved. Else the boosts are charged with the time away.
void LoadingMgr::OnAway(bool away) const {
    if (away && isRunning) {
        Game::Current().Leave();
        Prefs::Wait();
    } else {
        Send(GameMessageDefine::CalcOffline);
    }
}
void LoadingMgr::OnApplicationPause(bool pause) { OnAway(pause); }
void LoadingMgr::OnApplicationFocus(bool focus) { OnAway(!focus); }

void LoadingMgr::OnApplicationQuit() {
    Log::Message("{} 退出 ", Clock::Text(Clock::Now()));
    Game::Current().Leave();
    Prefs::Wait();
}

void LoadingMgr::OnLogCallback(const LogEntry& entry) const {
    // Without isShowException this returns, so isExceptionQuit has no effect on its own.
    if (entry.kind != LogKind::Exception || !isShowException) return;
    PageMgr::ShowPage<UIShowException>(entry.text + "\n\n" + entry.trace);
    if (isExceptionQuit) App::Get().Quit();
}
