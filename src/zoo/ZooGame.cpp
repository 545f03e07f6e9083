/*
 * Connects the zoo to the shell's game interface. Load() leaves the running game, records the
 * wanted scene in the save and hands a new ZooGame to the loader. The scene number is kept in the
 * save and not in this class, so Stage() and SetStage() read and write it there. BuildScene()
 * looks up the nodes of the loaded scene and puts them into the shared run data, which PlaceOf()
 * later asks whether a pen is loaded. Saving and the text of the save are left to ZooPlayer().
 */
#include "zoo/ZooGame.h"

#include "config/zoo/sceneConfig.h"
#include "engine/Scene.h"
#include "framework/EntityManager.h"
#include "geometry/LittleZooPosManager.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/I18N.h"
#include "shell/MoveMovableEntityMoudle.h"
#include "shell/ZooGameLoader.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UINewIdleUIMainPage.h"
#include "ui/zoo/UIZooLoading.h"
#include "zoo/AnimalModule.h"
#include "zoo/BuffModule.h"
#include "zoo/EntityAnimalWander.h"
#include "zoo/EntityShip.h"
#include "zoo/EntityShuttle.h"
#include "zoo/EntityVisitor.h"
#include "zoo/EntryGateModule.h"
#include "zoo/ExitGateModule.h"
#include "zoo/GuideMissionModule.h"
#include "zoo/InComeModule.h"
#include "zoo/ItemModule.h"
#include "zoo/LittleZooModule.h"
#include "zoo/MiscModule.h"
#include "zoo/ParkingCenter.h"
#include "zoo/PenguinTaskModule.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/SceneClickModule.h"
#include "zoo/SpawnModule.h"
#include "zoo/WordlMapModule.h"
#include "zoo/ZooRunData.h"

// Kinds that share a class share its pool too, as Ship and Train do. This runs again for each new
// ZooGame, such as the one that Load() makes, and sets the same pools each time.
ZooGame::ZooGame() {
    using enum EntityFuncType;
    for (const EntityFuncType kind : {Visitor_From_Car, Visitor_From_Ship, Visitor_From_GroundParking})
        EntityManager::SetPool(kind, EntityVisitor::pool);
    for (const EntityFuncType kind : {VisitorCar_EnterZoo, VisitorCar_LeaveZoo})
        EntityManager::SetPool(kind, EntityVisitorCar::pool);
    for (const EntityFuncType kind : {EntityFuncType::Ship, Train}) EntityManager::SetPool(kind, EntityShip::pool);
    EntityManager::SetPool(GroundParkingCar, EntityGroundParkingCar::pool);
    EntityManager::SetPool(EntityFuncType::Shuttle, EntityShuttle::pool);
    EntityManager::SetPool(Animal_Wander, EntityAnimalWander::pool);
}

// The bath house keeps its own stage.
void ZooGame::Load(int sceneID) {
    // Leaving comes first because a zoo saves itself when it is left: with the next line before
    // it, the old scene's play would be saved under the new scene's number.
    Game::Current().Leave();
    SavedZoo().currSceneID = sceneID;
    ZooGameLoader::GetInstance().ChangeGame(std::make_unique<ZooGame>());
}

void ZooGame::Start() {
    GlobalData().i18n->AskZooTexts(true);
    ZooPlayer().PrepareForPlay();
    GlobalData().zoo->logicAnimalAtlasData.GetAnimalAtlasData();
    Game::Start();
}

int ZooGame::Stage() const { return SavedZoo().currSceneID; }
void ZooGame::SetStage(int stage) { SavedZoo().currSceneID = stage; }
std::string ZooGame::SceneOf(int stage) const { return sceneConfig::getInstace().GetRow(stage).resourceid; }

void ZooGame::BuildScene() {
    const Scene& scene = Scene::Get();
    ZooGameSceneData& objects = GlobalData().zoo->zooGameSceneData;
    GlobalData().camera = objects.camera = scene.Find("Camera");
    objects.littleZooParentNode = scene.Find("pens");
    objects.giftBoxParentNode = scene.Find("start/liwu01");
    objects.ParckingSencePos = scene.Find("parking");
    objects.endNode = scene.Find("end");
    const Node* gates = scene.Find("gates");
    // The three lists run in parallel: entry i of each belongs to child i of the gates node, so
    // they must grow together. They are only appended to here, and ZooGameSceneData::Release()
    // empties them between scenes.
    for (int i = 0; i < gates->ChildCount(); i++) {
        objects.entryGateSenceData.EntrySubscriptGB.emplace_back(gates->Child(i));
        objects.entryGateSenceData.entryGatesVector.push_back(gates->Child(i)->Position());
        objects.entryGateSenceData.entryCoinSpList.emplace_back();
    }
    LittleZooModule::BuildScene();
    // The saved level of the parking spaces chooses the range, and with it the car park that is
    // loaded.
    const int spaces = ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx().parkingSpaceLevel;
    ParkingCenter::LoadParkingScene(ParkingCenter::FindLevelRangIndex(spaces), false);
}

void ZooGame::AddModules(GameModules& modules) {
    // Those that hear of a new pen or animal later need what the earlier ones have made of it.
    modules.Add<PlayerDataModule, InComeModule, LittleZooModule, SceneClickModule, ParkingCenter, EntryGateModule,
                ExitGateModule, SpawnModule, ItemModule, AnimalModule, BuffModule, MiscModule, PenguinTaskModule,
                GuideMissionModule, WordlMapModule, MoveMovableEntityMoudle>();
    modules.Stop();
}

void ZooGame::ShowLoadingPage() { PageMgr::ShowPage<UIZooLoading>(); }
void ZooGame::ShowMainPage() { PageMgr::ShowPage<UINewIdleUIMainPage>(); }

// The clock may have gone on without the game: the player was elsewhere, or the computer asleep.
void ZooGame::BeginFrame() {
    if (ZooPlayer().GetOfflineSecond() > 0)
        Send(GameMessageDefine::CalcOffline);
    else
        ZooPlayer().Logout();
}

void ZooGame::Save() { ZooPlayer().SavePlayed(); }
std::string ZooGame::SaveText() const { return ZooPlayer().ToText(); }

std::optional<Vec3> ZooGame::PlaceOf(int building) const {
    // The position comes from the id, not from the object, so a pen that isn't loaded has to be
    // turned away first.
    if (!GlobalData().zoo->zooGameSceneData.GetLittleZooTransform(building)) return std::nullopt;
    return LittleZooPosManager::GetPos(building);
}
