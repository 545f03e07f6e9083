#include "shell/ZooGameLoader.h"

#include "bath/BathSceneEffectTag.h"
#include "bath/EntityManager.h"
#include "bath/SceneObjects.h"
#include "bath/SceneStaticData.h"
#include "camera/BathSceneClickTag.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "engine/Animation.h"
#include "engine/App.h"
#include "engine/Log.h"
#include "framework/AutoPoolManager.h"
#include "framework/ResourceManager.h"
#include "framework/SoundManager.h"
#include "geometry/Stage.h"
#include "platform/PublishManager.h"
#include "platform/TAManager.h"
#include "shell/GameManager.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/LoadingMgr.h"
#include "shell/PoolManager.h"
#include "shell/SceneMgr.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/PageMgr.h"
#include "ui/UILoading.h"

namespace {
enum LoadStep { Server, OrgScene, PartScene, Finish };

UILoading& Page() { return *PageMgr::GetPage<UILoading>(); }

class LoadState : public FSMState {
public:
    LoadState(LoadStep step, FSMGameLoad* machine) : FSMState(step, machine), loader(*machine) {}
    void Tick(int) override {}
    void AddAllConvertCond() override {
        if (stateName != Finish) AddConvertCond(stateName + 1, [this] { return done; });
    }
    void Enter(int preStateName) override {
        FSMState::Enter(preStateName);
        done = false;
        Begin();
    }

protected:
    virtual void Begin() = 0;
    FSMGameLoad& loader;
    bool done = false;
};

class StateServerForGame : public LoadState {
public:
    using LoadState::LoadState;
    void Begin() override {
        PublishManager::GetInstance();
        TAManager::TAUserSet();
        done = true;
    }
};

class StateLoadOrgSceneForGame : public LoadState {
public:
    using LoadState::LoadState;
    void Begin() override {
        const bath_sceneCell* stage = bath_sceneConfig::getInstace().getCell(loader.sceneID);
        if (!stage) throw std::out_of_range(fmt::format("there is no stage {}", loader.sceneID));
        Animation::Celebrate(false);
        SceneMgr::Inst().LoadSceneAsync(
            stage->resname, [this] { FinishedCallback(); },
            [](float process) { Page().SliderValueLoading(process / 6); });
    }

private:
    void FinishedCallback() {
        Page().SliderValueLoading(1.0f / 6);
        const std::string name = fmt::format("prefabs/EasyCamera_{}", loader.sceneID);
        Node* camera = ResourceManager::GetInstance().LoadSceneObject(name);
        camera->SetName(fmt::format("EasyCamera_{}", loader.sceneID));
        camera->SetPosition(Vec3(0));
        camera->SetAsFirstSibling();
        done = true;
    }
};

// The signs over the seats.
class StateLoadPartSceneForGame : public LoadState {
public:
    using LoadState::LoadState;
    void Begin() override {
        GlobalData().camera = Scene::Get().Find("Camera");
        Node* world = ResourceManager::GetInstance().LoadSceneObject(GameConst::worldUIRes);
        world->SetAsFirstSibling();
        SceneStaticData& signs = *GlobalData().sceneStaticData;
        for (const auto& [key, cell] : bath_buildupConfig::getInstace().AllData)
            if (cell.buildtype == 1) signs.AddCycleProcessRoot(std::stoi(key), world->Find(key));
        Node* counters = world->Find("1080");
        signs.AddCycleProcessRoot(int(BathBuilding::CheckOutCounter), counters);
        signs.AddCycleProcessRoot(int(BathBuilding::Vending), counters);
        Page().SliderValueLoading(1.0f / 6);
        done = true;
    }
};

// Opens the stage, and a moment later the curtain: by then its modules have put their first customers in place.
class StateLoadAnimalInLittleZooForGame : public LoadState {
public:
    using LoadState::LoadState;
    void Begin() override {
        waitCD.ResetOrg(100);
        waitCD.Run();
        isClosed = false;
        Page().SliderValueLoading(1);
        GlobalData().isLoadingScene = false;
        MessageManager::GetInstance().Send(GameMessageDefine::LoadZooSceneFinished);
    }
    void Tick(int deltaTimeMS) override {
        if (isClosed) return;
        waitCD.Tick(deltaTimeMS);
        if (!waitCD.IsFinish()) return;
        isClosed = true;
        PageMgr::ClosePage("UILoading");
        PageMgr::ShowPage<UIMain_Bath>();
        Animation::Celebrate(true);
        Log::Message("stage {} is open", loader.sceneID);
    }

private:
    IntCD waitCD;
    bool isClosed = false;
};
}  // namespace

void ZooGameLoader::Init() {
    fsmLoad.sceneID = PlayerData().sceneID;
    fsmLoad.AddState(std::make_unique<StateServerForGame>(Server, &fsmLoad));
    fsmLoad.AddState(std::make_unique<StateLoadOrgSceneForGame>(OrgScene, &fsmLoad));
    fsmLoad.AddState(std::make_unique<StateLoadPartSceneForGame>(PartScene, &fsmLoad));
    fsmLoad.AddState(std::make_unique<StateLoadAnimalInLittleZooForGame>(Finish, &fsmLoad));
    fsmLoad.SetDefaultState(Server);
}

void ZooGameLoader::OpenLoadingPage(int sceneID) {
    PageMgr::ShowPage<UILoading>();
    fsmLoad.sceneID = sceneID;
}

void ZooGameLoader::Load() {
    if (const auto type = LoadingMgr::Inst()->runTimeLoaderType; type != RunTimeLoaderType::Game)
        throw std::logic_error(fmt::format("runTimeLoaderType 类型错误{}", int(type)));
    if (SoundManager* sound = SoundManager::GetInstance()) {
        sound->InitBGM(GameConst::BGM, PlayerData().isBGM, PlayerData().isSound);
        sound->PlayBGMusic();
    }
    GlobalData().isLoadingScene = true;
    fsmLoad.Run();
}

void ZooGameLoader::UnLoad() {
    PageMgr::CloseAllPage("UIMain_Bath");
    GameModuleManager::GetInstance().Stop();
    GameManager::GetInstance()->UnLoadModule();
    EntityManager::GetInstance().Release();
    PoolManager::GetInstance().Release();
    AutoPoolManager::GetInstance().Release();
    ResourceManager::GetInstance().Release();
    GlobalData().Release();
    BathSceneClickTagManager::GetInstance().Release();
    BathSceneEffectTagManager::GetInstance().Release();
}

void ZooGameLoader::ChangeScene(int sceneID, bool isCheckCurrSceneID) {
    if (isCheckCurrSceneID && PlayerData().sceneID == sceneID) return;
    UnLoad();
    PlayerData().sceneID = sceneID;
    SetStage(sceneID);
    OpenLoadingPage(sceneID);
    if (SoundManager* sound = SoundManager::GetInstance()) sound->PlayBGMusic();
    GlobalData().isLoginLoadScene = false;
    GlobalData().isLoadingScene = true;
    fsmLoad.GotoState(OrgScene);
    MessageManager::GetInstance().Send(GameMessageDefine::BroadcastChangeScene);
}

void ZooGameLoader::BackFromCrossRoad() { ChangeScene(PlayerData().sceneID, false); }
