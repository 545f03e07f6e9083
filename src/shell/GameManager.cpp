/*
 * Turns each engine frame into a tick of the whole game. Start checks the publish settings,
 * reports a first run or a login and sets the isRunning flag that LoadingMgr waits for; Update
 * then drives the tick object. Messages feed the rest: a loaded scene fills and runs the module
 * list, and pages enter or leave the tick list by name.
 */
#include "shell/GameManager.h"

#include "config/bath/bath_publish_globalConfig.h"
#include "engine/Log.h"
#include "engine/Time.h"
#include "framework/Math_F.h"
#include "platform/ReyunProxyManager.h"
#include "platform/TAManager.h"
#include "shell/Game.h"
#include "shell/GameConst.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/LoadingMgr.h"
#include "ui/PageMgr.h"

void GameManagerTick::Tick(int deltaTimeMS) {
    MessageManager::GetInstance().Tick();
    Guarded("the detection of taps", [&] { Game::Current().DetectTaps(deltaTimeMS); });
    // Messages and taps stand above this check, so a handler can still lift the pause.
    if (!CouldRun()) return;
    GameModuleManager::GetInstance().Tick(deltaTimeMS);
    // An index, as AddPage may move the vector's storage during the loop; a page added by
    // another's tick is reached in the same pass.
    for (size_t i = 0; i < tickedPages.size(); i++)  // pages may come and go meanwhile
        if (UIPage* page = tickedPages[i].second)
            Guarded([&] { return "the tick of " + page->name; }, [&] { page->Tick(deltaTimeMS); });
    std::erase_if(tickedPages, [](const auto& entry) { return !entry.second; });
}

void GameManagerTick::AddPage(const std::string& name, UIPage* page) {
    RemovePage(name);
    tickedPages.emplace_back(name, page);
}
void GameManagerTick::RemovePage(const std::string& name) {
    // Only emptied, as erasing would shift the entries under Tick's running loop; Tick drops them
    // once the loop is over.
    for (auto& [known, page] : tickedPages)
        if (known == name) page = nullptr;
}
void GameManagerTick::RemoveAllPages() {
    for (auto& [name, page] : tickedPages) page = nullptr;
}

void GameManager::Awake() {
    SingletonComponent::Awake();
    Listen(&GameManager::OnLoadZooSceneFinished, {GameMessageDefine::LoadZooSceneFinished});
    Listen(&GameManager::OnUIMessage_AddToTick, {GameMessageDefine::UIMessage_AddToTick});
    Listen(&GameManager::OnUIMessage_RemoveFromTick, {GameMessageDefine::UIMessage_RemoveFromTick});
    PageMgr::SetButtonSound(std::string(GameConst::soundButton));
    Run();
}

void GameManager::Release() {
    StopListening();
    UnLoadModule();
    RemoveAllTickPage();
    Stop();
}

void GameManager::Start() {
    CheckPublish();
    ReyunProxyManager& attribution = *ReyunProxyManager::GetInstance();
    attribution.Init();
    if (BathPlayer().isFirstRunGame) {
        attribution.Register();
        TAManager::TARegist();
    } else {
        TAManager::TALogin();
        attribution.Login();
    }
    LoadingMgr::Inst()->isRunning = true;
}

void GameManager::Update() {
    if (LoadingMgr::Inst()->isRunning) Game::Current().BeginFrame();
    Tick(Math_F::FloatToInt1000(Time::Delta()));
}

void GameManager::CheckPublish() {
    // With flags of 0 or 1 two settings pass: AD_TDUNION_ON alone, or AD_CSC_ON and REYUN_ON
    // together. All three at 0 give a sum of 0, not 2, and throw.
    const bath_publish_globalConfig& settings = bath_publish_globalConfig::getInstace();
    if (settings.AD_TDUNION_ON == 1 && settings.AD_CSC_ON == 1) throw std::logic_error("不能同时开启优量汇和穿山甲");
    if (settings.AD_TDUNION_ON == 1 && settings.REYUN_ON == 1) throw std::logic_error("不能同时开启优量汇和热云");
    if (settings.AD_TDUNION_ON == 0 && settings.REYUN_ON + settings.AD_CSC_ON != 2)
        throw std::logic_error("穿山甲和热云需要同时开启");
}

void GameManager::OnLoadZooSceneFinished() {
    GameModuleManager& modules = GameModuleManager::GetInstance();
    // Modules are initialised as they are added; Run comes after, since it reaches only those
    // already in the list.
    Game::Current().AddModules(modules);
    modules.Run();
    Game::Current().Open();
}

void GameManager::UnLoadModule() { GameModuleManager::GetInstance().Release(); }
void GameManager::AddPageToTick(UIPage* page) { tickObj.AddPage(page->name, page); }
void GameManager::OnUIMessage_AddToTick(const UIMessage_AddToTick& message) { AddPageToTick(message.page); }
void GameManager::OnUIMessage_RemoveFromTick(const MessageString& message) { RemovePageFromTick(message.str); }
