/*
 * Connects the shell to the bath house: it builds the signs, starts the modules, sets up the
 * camera, and saves. AddModules brings the models up to date before it announces that loading is
 * finished. Open may remember a camera position in firstView, which ShowMainPage later uses up for
 * the flight through a new house. From then on BeginFrame watches for absences and for the start
 * of a new day. Stage and progress live in BathPlayer(), not here.
 */
#include "bath/BathGame.h"

#include "bath/BathBuffModule.h"
#include "bath/BathChestModule.h"
#include "bath/BathCommandCenterModule.h"
#include "bath/BathDeBuffModule.h"
#include "bath/BathExpressModule.h"
#include "bath/BathGateModule.h"
#include "bath/BathSceneClickModule.h"
#include "bath/BathSceneEffectTag.h"
#include "bath/EntityBather.h"
#include "bath/ModelBathChest.h"
#include "bath/ModelBathPoolS.h"
#include "bath/ModelCommond.h"
#include "bath/ModelServiceS.h"
#include "bath/PermanentBuffModule.h"
#include "bath/SceneStaticData.h"
#include "camera/BathSceneClickTag.h"
#include "camera/EasyCameraMove.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "engine/Scene.h"
#include "engine/Tween.h"
#include "framework/EntityManager.h"
#include "framework/ResourceManager.h"
#include "geometry/BathEditorHelper.h"
#include "geometry/Stage.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/LogicTables.h"
#include "shell/MoveMovableEntityMoudle.h"
#include "ui/bath/BathGuideModule.h"
#include "ui/bath/BathTaskModule.h"
#include "ui/bath/GuideManager.h"
#include "ui/bath/UIdiamond_Bath.h"
#include "ui/bath/UILuckyWheelPanel_Bath.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/PageMgr.h"

namespace {
// What the wheel turns for, or what the player may still double, belongs to the day on which it began.
bool IsPrizeOpen() {
    const auto* wheel = PageMgr::GetPage<UILuckyWheelPanel_Bath>();
    const auto* diamonds = PageMgr::GetPage<UIdiamond_Bath>();
    return (wheel && wheel->IsTurning()) || (diamonds && diamonds->isActive());
}
}  // namespace

// Bathers are taken from this pool, so it is registered before a module can spawn one.
BathGame::BathGame() { EntityManager::SetPool(EntityFuncType::Bather_Normal, EntityBather::pool); }

// The managers are destroyed here, with the game itself; Release just empties them.
BathGame::~BathGame() {
    BathSceneClickTagManager::DestroyInstance();
    BathSceneEffectTagManager::DestroyInstance();
    GuideManager::DestroyInstance();
}

int BathGame::Stage() const { return BathPlayer().sceneID; }

// The stage is kept twice, in the player's data and by the global function, and both must agree.
// Without the leading :: the second call would look for a member.
void BathGame::SetStage(int stage) {
    BathPlayer().sceneID = stage;
    ::SetStage(stage);
}

std::string BathGame::SceneOf(int stage) const {
    const bath_sceneCell* cell = bath_sceneConfig::getInstace().getCell(stage);
    if (!cell) throw std::out_of_range(fmt::format("there is no stage {}", stage));
    return cell->resname;
}

void BathGame::PlaceCamera(int stage) { BathEditorHelper::LoadCamera(stage); }

void BathGame::BuildScene() {
    GlobalData().camera = Scene::Get().Find("Camera");
    Node* world = ResourceManager::GetInstance().LoadSceneObject(GameConst::worldUIRes);
    world->SetAsFirstSibling();
    SceneStaticData& signs = *GlobalData().sceneStaticData;
    // The table key serves both as the building's number and as the name of its node under the
    // world UI, so the two must match.
    for (const auto& [key, cell] : bath_buildupConfig::getInstace().AllData)
        if (cell.buildtype == 1) signs.AddCycleProcessRoot(std::stoi(key), world->Find(key));
    // Counters and vending share one node, registered under both building numbers.
    Node* counters = world->Find("1080");
    signs.AddCycleProcessRoot(int(BathBuilding::CheckOutCounter), counters);
    signs.AddCycleProcessRoot(int(BathBuilding::Vending), counters);
}

void BathGame::AddModules(GameModules& modules) {
    modules.Add<PermanentBuffModule, BathCommandCenterModule, BathGateModule, BathSceneClickModule, BathBuffModule,
                BathDeBuffModule, BathGuideModule, BathTaskModule, BathExpressModule, BathChestModule,
                MoveMovableEntityMoudle>();
    modules.Stop();
    GlobalData().modelCommond->RefreshIncomes();
    // AddEarlierRooms runs while the data of earlier stages is still there; the loop below removes
    // it. At stage 3 that is stages 0, 1 and 2.
    GlobalData().modelBathPoolS->AddEarlierRooms();
    BathPlayerData& player = BathPlayer();
    for (int earlier = 0; earlier < player.sceneID; earlier++) player.RemoveBathStageData(earlier);
    // Sent last, so that listeners find refreshed incomes and a tidy player record.
    Send(GameMessageDefine::LoadMoudleFinish);
}

// The camera may stand where the stage allows, and before every room that is built.
void BathGame::Open() {
    EasyCameraMove* camera = EasyCameraMove::GetInstance();
    if (!camera) return;
    BathStageData& stage = BathPlayer().GetBathStageData();
    // The area starts again from the two corner markers, so rooms already bought have to widen it
    // anew at each opening. This happens even if the camera is not yet initialized; moving it has
    // to wait.
    stage.GetCameraData() = {camera->transCameraMinXMinZ->Position(), camera->transCameraMaxXMaxZ->Position()};
    for (const BathServiceData& service : stage.GetServiceList()) stage.WidenCameraArea(service.buildingID);
    if (!camera->IsInitialized()) return;
    camera->KeepInBounds();
    // Skipped when the scene is loaded at login, as the player has not just moved then.
    if (!GlobalData().isLoginLoadScene) LookAtNewRoom(*camera);
}

// Who has just moved in first sees what can be built here.
void BathGame::LookAtNewRoom(EasyCameraMove& camera) {
    const int last = GlobalData().modelServiceS->currLastBuilding;
    const std::optional<Vec3> place = PlaceOf(GlobalData().logicTableBathBuildUp->GetNextBuilding(Stage(), last));
    if (!place) return;
    // Remembered before the camera jumps to the room, because this is where Welcome takes it back.
    // Without a place to look at, firstView stays empty and there is no flight.
    firstView = camera.GetNode().Position();
    camera.FocusOnWorldPoint(*place);
}

void BathGame::ShowMainPage() {
    PageMgr::ShowPage<UIMain_Bath>();
    // Both exchanges clear what they read, so the offline page and the welcome come once and not
    // at each showing of the main page.
    if (std::exchange(BathPlayer().buffData.isLoadingShowOffline, false))
        Send(GameMessageDefine::UIMessage_OpenOfflinePage);  // after a lesson, if there is one
    if (firstView) Welcome(*std::exchange(firstView, std::nullopt));
}

// The camera goes on to the rest of the house. The coins that were left have come along.
void BathGame::Welcome(Vec3 view) {
    EasyCameraMove* camera = EasyCameraMove::GetInstance();
    // The camera is switched off for the flight and on again when the tween completes, so that the
    // two do not both move it.
    camera->OnDisableFromTutorial();
    Tween::Move(camera->GetNode(), view, 2).SetDelay(0.8f).SetEase(Ease::InOutSine).OnComplete([camera] {
        camera->OnEnableFromTutorial();
    });
    const BigInt& coins = BathPlayer().GetCoin().GetBigInt();
    if (coins > 0) UIMain_Bath::OnMoneyEffect(coins, MoneyType::Money, false);
}

void BathGame::Release() {
    BathSceneClickTagManager::GetInstance().Release();
    BathSceneEffectTagManager::GetInstance().Release();
}

// The clock may have gone on without the game: the player was elsewhere, or the computer asleep. Until that absence is
// counted, nothing forgets when it began. A day may begin while the game runs, or while its player is away.
void BathGame::BeginFrame() {
    // Logout is called in every frame without an absence, which keeps the time mark fresh. While
    // IsAway holds it is left out, or the start of the absence would be lost before CalcOffline is
    // answered.
    if (BathBuffData& time = BathPlayer().buffData; time.IsAway())
        Send(GameMessageDefine::CalcOffline);
    else
        time.Logout();
    // With a prize open the new day is put off, and the question is asked again in the next frame.
    if (!BathPlayer().IsNewDay() || IsPrizeOpen()) return;
    BathPlayer().RefreshData();
    // Data and chest cost are renewed before the messages go out, since listeners read them.
    GlobalData().modelBathChest->SetChestCost();
    Send(GameMessageDefine::RefreshChestRemainNum);
    Send(GameMessageDefine::BroadcastNewDay);
}

void BathGame::Save() { BathPlayerData::Save(BathPlayer()); }

void BathGame::Leave() {
    // The order matters: the wheel's turn is ended and the time marked before Save, so both are in
    // what is written. An absence not yet counted keeps its own beginning.
    if (auto* wheel = PageMgr::GetPage<UILuckyWheelPanel_Bath>()) wheel->EndTurn();
    if (BathBuffData& time = BathPlayer().buffData; !time.IsAway()) time.Logout();
    Save();
}

std::string BathGame::SaveText() const { return BathPlayer().ToText(); }

std::optional<Vec3> BathGame::PlaceOf(int building) const {
    const BathSceneClickTagManager& tags = BathSceneClickTagManager::GetInstance();
    // A building without a tag in the scene gives no place, so callers must expect an empty
    // answer.
    return tags.GetTagTrans(building) ? std::optional(tags.GetTagCenter(building)) : std::nullopt;
}
