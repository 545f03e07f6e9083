/*
 * Takes the game from one stage to another through a state machine of four steps. Each step raises
 * a flag when its work is done, and the machine then moves to the next number; the last step opens
 * the curtain and closes the loading page. Load starts the machine at the first step, LoadStage
 * re-enters it at the scene step. ChangeScene and ChangeGame empty the house with UnLoad before
 * they set anything new.
 */
#include "shell/ZooGameLoader.h"

#include "engine/Animation.h"
#include "engine/App.h"
#include "engine/Log.h"
#include "engine/SceneDrawer.h"
#include "framework/AutoPoolManager.h"
#include "framework/Countdowns.h"
#include "framework/EntityManager.h"
#include "framework/PoolManager.h"
#include "framework/ResourceManager.h"
#include "framework/SoundManager.h"
#include "shell/Game.h"
#include "shell/GameManager.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/LoadingMgr.h"
#include "shell/SceneMgr.h"
#include "shell/StateServerForGame.h"
#include "ui/PageMgr.h"
#include "ui/UILoading.h"

namespace {
// The order of the values is the order of loading, since a step leads to its own number plus one.
enum LoadStep { Server, OrgScene, PartScene, Finish };

// The loading page has to exist already, as its pointer is dereferenced at once.
UILoading& Page() { return static_cast<UILoading&>(*PageMgr::GetPage(Game::Current().LoadingPage())); }

class LoadState : public FSMState {
public:
    LoadState(LoadStep step, FSMGameLoad* machine) : FSMState(step, machine), loader(*machine) {}
    void Tick(int) override {}
    void AddAllConvertCond() override {
        // Finish is the last step and has no way out; LoadStage leaves it by GotoState.
        if (stateName != Finish) AddConvertCond(stateName + 1, [this] { return done; });
    }
    void Enter(int preStateName) override {
        FSMState::Enter(preStateName);
        // The states are used again for each stage, so the flag of the last loading must go. This
        // has to precede Begin, which may raise it at once.
        done = false;
        try {
            Begin();
        } catch (const std::exception& e) {
            App::Get().Fail(e.what());  // the loading page would stay for good
        }
    }

protected:
    virtual void Begin() = 0;
    FSMGameLoad& loader;
    bool done = false;
};

class StateLoadOrgSceneForGame : public LoadState {
public:
    using LoadState::LoadState;
    void Begin() override {
        Animation::Celebrate(false);
        SceneDrawer::SetCurtain(SceneDrawer::Curtain::Building);
        // Returns before the scene is there. The callback raises the flag in a later step of the
        // routine, and until then the machine stays in this state.
        SceneMgr::Inst().LoadSceneAsync(
            Game::Current().SceneOf(loader.sceneID), [this] { FinishedCallback(); },
            [](float process) { Page().ShowSceneProgress(process); });
    }

private:
    void FinishedCallback() {
        Page().ShowStepDone();
        Game::Current().PlaceCamera(loader.sceneID);
        done = true;
    }
};

class StateLoadPartSceneForGame : public LoadState {
public:
    using LoadState::LoadState;
    void Begin() override {
        // Builds the scene within this one call; what it throws is caught in Enter, and the flag
        // stays down.
        Game::Current().BuildScene();
        Page().ShowStepDone();
        done = true;
    }
};

// Opens the stage, and a moment later the curtain: by then its modules have put their first customers in place, and the
// picture shows nothing of the last stage.
class StateLoadAnimalInLittleZooForGame : public LoadState {
public:
    using LoadState::LoadState;
    void Begin() override {
        waitCD.ResetOrg(100);
        waitCD.Run();
        waited = 0;
        isClosed = false;
        Page().SliderValueLoading(1);
        Send(GameMessageDefine::LoadZooSceneFinished);
    }
    void Tick(int deltaTimeMS) override {
        // The machine stays in this state after the opening, so further ticks must not open the
        // stage again.
        if (isClosed) return;
        SceneDrawer::SetCurtain(SceneDrawer::Curtain::Painting);  // its modules run
        waitCD.Tick(deltaTimeMS);
        waited += deltaTimeMS;
        // Opens when the countdown is over and the picture is complete, or without a complete
        // picture once 2000 ms have passed: with ticks of 50 ms that is the 40th.
        if (!waitCD.IsFinish() || (!SceneDrawer::IsComplete() && waited < longestWait)) return;
        isClosed = true;
        GlobalData().isLoadingScene = false;
        SceneDrawer::SetCurtain(SceneDrawer::Curtain::Open);
        PageMgr::ClosePage(&Page());
        Game::Current().ShowMainPage();
        Animation::Celebrate(true);
        Log::Message("stage {} is open", loader.sceneID);
    }

private:
    static constexpr int longestWait = 2000;
    IntCD waitCD;
    int waited = 0;
    bool isClosed = false;
};
}  // namespace

void ZooGameLoader::Init() {
    // Only sets up the machine; it runs from Load on.
    fsmLoad.sceneID = Game::Current().Stage();
    fsmLoad.AddState(std::make_unique<StateServerForGame>(Server, &fsmLoad));
    fsmLoad.AddState(std::make_unique<StateLoadOrgSceneForGame>(OrgScene, &fsmLoad));
    fsmLoad.AddState(std::make_unique<StateLoadPartSceneForGame>(PartScene, &fsmLoad));
    fsmLoad.AddState(std::make_unique<StateLoadAnimalInLittleZooForGame>(Finish, &fsmLoad));
    fsmLoad.SetDefaultState(Server);
}

void ZooGameLoader::OpenLoadingPage(int sceneID) {
    Game::Current().ShowLoadingPage();
    fsmLoad.sceneID = sceneID;
}

std::vector<std::string> ZooGameLoader::FirstAssets() {
    const Game& game = Game::Current();
    return {"scenes/" + game.SceneOf(game.Stage()), std::string(GameConst::BGM)};
}

void ZooGameLoader::Load() {
    if (const auto type = LoadingMgr::Inst()->runTimeLoaderType; type != RunTimeLoaderType::Game)
        throw std::logic_error(fmt::format("runTimeLoaderType 类型错误{}", int(type)));
    if (SoundManager* sound = SoundManager::GetInstance()) {
        sound->InitBGM(GameConst::BGM, BathPlayer().isBGM, BathPlayer().isSound);
        sound->PlayBGMusic();
    }
    GlobalData().isLoadingScene = true;
    fsmLoad.Run();
}

void ZooGameLoader::LoadStage(int sceneID) {
    OpenLoadingPage(sceneID);
    // Before Load has run the machine there is no current state. Then only the page is shown and
    // the stage number noted, and Load does the rest.
    if (!fsmLoad.GetCurrentState()) return;  // the first loading page of the run has set it going
    if (SoundManager* sound = SoundManager::GetInstance()) sound->PlayBGMusic();
    GlobalData().isLoadingScene = true;
    // Enters at the scene, so the Server step isn't repeated for a further stage.
    fsmLoad.GotoState(OrgScene);
}

void ZooGameLoader::UnLoad() {
    PageMgr::CloseAllPage(Game::Current().MainPage());
    // The modules stop before the entities, pools and resources are released, and the resources go
    // after both pools. Game::Current() must still be the game that is left, since its own Release
    // comes last.
    GameModuleManager::GetInstance().Stop();
    GameManager::GetInstance()->UnLoadModule();
    EntityManager::GetInstance().Release();
    PoolManager::GetInstance().Release();
    AutoPoolManager::GetInstance().Release();
    ResourceManager::GetInstance().Release();
    GlobalData().Release();
    Game::Current().Release();
}

void ZooGameLoader::ChangeScene(int sceneID, bool isCheckCurrSceneID) {
    Game& game = Game::Current();
    // Without the check the same stage is emptied and loaded anew.
    if (isCheckCurrSceneID && game.Stage() == sceneID) return;
    UnLoad();
    // Set only after UnLoad, so that the old stage is released while the game still names it.
    game.SetStage(sceneID);
    GlobalData().isLoginLoadScene = false;
    LoadStage(sceneID);
    // Sent when loading has been started, not when the stage is open; LoadZooSceneFinished comes
    // in the last step.
    Send(GameMessageDefine::BroadcastChangeScene);
}

void ZooGameLoader::ChangeGame(std::unique_ptr<Game> next) {
    UnLoad();
    // Has to come before SetCurrent, after which MainPage would be that of the next game.
    PageMgr::ClosePage(Game::Current().MainPage());
    GameManager::GetInstance()->Pause(false);  // by the tutorial of this one
    Game::SetCurrent(std::move(next));
    App::Get().SetTitle(Game::Current().Title());
    GlobalData().isLoginLoadScene = true;
    Game::Current().Start();
}

// Needs home to be set: calling an empty std::function throws std::bad_function_call.
void ZooGameLoader::BackFromCrossRoad() { ChangeGame(home()); }
