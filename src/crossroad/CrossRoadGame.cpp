/*
 * Fits a stage of the cross-road game into the shell. The constructor registers the pools of
 * animals and cars, Start settles the stage number, and BuildScene hands it to the shared model
 * before the stage manager builds from it. Release gives the model up again, so the next stage
 * begins with an empty one.
 */
#include "crossroad/CrossRoadGame.h"

#include <algorithm>

#include "config/zoo/crossroadstageConfig.h"
#include "crossroad/CrossRoadModelManager.h"
#include "crossroad/CrossRoadPages.h"
#include "crossroad/CrossRoadStageManager.h"
#include "crossroad/CrossRoadStrengthModule.h"
#include "crossroad/EntityCrossRoadAnimal.h"
#include "crossroad/EntityCrossRoadCar.h"
#include "engine/Scene.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/I18N.h"
#include "shell/MoveMovableEntityMoudle.h"
#include "shell/ZooGameLoader.h"
#include "ui/PageMgr.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooSaveCheck.h"

CrossRoadGame::CrossRoadGame(int stageID) : stageID(stageID) {
    if (stageID < 0) throw std::invalid_argument(fmt::format("过马路关卡数不正确 {}", stageID));
    EntityManager::SetPool(EntityFuncType::Animal_LittleGame, EntityCrossRoadAnimal::pool);
    EntityManager::SetPool(EntityFuncType::CrossRoadCar, EntityCrossRoadCar::pool);
}

void CrossRoadGame::Load(int stageID) {
    ZooGameLoader::GetInstance().ChangeGame(std::make_unique<CrossRoadGame>(stageID));
}

// Behind the last stage it is played again and again.
void CrossRoadGame::Start() {
    CheckZooSave(ZooPlayer());
    // The save holds the last stage won: with 4 there, a 0 becomes 5.
    if (stageID == 0) stageID = ZooPlayer().playerLittleGame.stageID + 1;
    // The victory page asks for the stage after its own without looking whether there is one; with
    // 20 rows, 21 becomes 20 here.
    stageID = std::clamp(stageID, 1, crossroadstageConfig::getInstace().RowNum);
    GlobalData().i18n->AskZooTexts(true);
    Game::Start();
}

std::string CrossRoadGame::SceneOf(int) const { return globalConfig::getInstace().CrossRoadScene; }

void CrossRoadGame::BuildScene() {
    GlobalData().camera = Scene::Get().Find("Camera");
    // Has to come before Build, which looks up the stage's row by this number.
    CrossRoadModelManager::GetInstance().stageID = stageID;
    CrossRoadStageManager::GetInstance()->Build();
}

void CrossRoadGame::AddModules(GameModules& modules) {
    modules.Add<PlayerDataModule, CrossRoadCarModule, CrossRoadStrengthModule, CrossRoadLeaveZooCoinModule,
                MoveMovableEntityMoudle>();
}

void CrossRoadGame::Open() { Send(GameMessageDefine::LoadCrossRoadLevelFinished); }
void CrossRoadGame::ShowLoadingPage() { PageMgr::ShowPage<UICrossRoadLoading>(); }
void CrossRoadGame::ShowMainPage() { PageMgr::ShowPage<UILittleGameMainPage>(); }

void CrossRoadGame::Release() {
    // Building appends to the lists of roads, end spots and animals, so a model that was kept
    // would mix two stages.
    CrossRoadModelManager::DestroyInstance();
    GlobalData().i18n->AskZooTexts(false);
}

void CrossRoadGame::Save() { PlayerData::Save(ZooPlayer()); }
std::string CrossRoadGame::SaveText() const { return ZooPlayer().ToText(); }
