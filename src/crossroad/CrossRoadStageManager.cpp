/*
 * Builds the stage from its configuration row and ends it on a failure. Build goes from the roads
 * to the end place and then the team: LoadEndPos needs the far edge that LoadRoad leaves in the
 * shared model, and OnLoadAnimal needs the near edge of the first road and the standard size of an
 * animal. After that the manager waits for CrossRoadGameFailure, on which it stops the modules,
 * lets the animals stand and opens the failure page after a pause.
 */
#include "crossroad/CrossRoadStageManager.h"

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "config/zoo/animalupConfig.h"
#include "config/zoo/crossroadroadConfig.h"
#include "config/zoo/crossroadstageConfig.h"
#include "config/zoo/gameranksConfig.h"
#include "crossroad/AnimalCollisionEnterHelp.h"
#include "crossroad/CrossRoadCameraController.h"
#include "crossroad/CrossRoadModelManager.h"
#include "crossroad/CrossRoadPages.h"
#include "crossroad/EntityCrossRoadAnimal.h"
#include "engine/Chance.h"
#include "engine/Collider.h"
#include "engine/Scene.h"
#include "framework/EntityManager.h"
#include "framework/PoolManager.h"
#include "framework/ResourceManager.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"
#include "zoo/PlayerData.h"

namespace {
CrossRoadModelManager& Model() { return CrossRoadModelManager::GetInstance(); }

Node* Load(int resID) {
    return ResourceManager::GetInstance().LoadSceneObject(PoolManager::Catalogue().GetTemplatePath(resID));
}
Vec3 SizeOf(const Node& way) { return way.Get<Collider>()->size; }
}  // namespace

void CrossRoadStageManager::Awake() {
    SingletonComponent::Awake();
    Listen(&CrossRoadStageManager::OnGetCrossRoadGameFailure, {GameMessageDefine::CrossRoadGameFailure});
}

void CrossRoadStageManager::OnDestroy() {
    StopListening();
    SingletonComponent::OnDestroy();
}

const crossroadstageCell& CrossRoadStageManager::Row() {
    return crossroadstageConfig::getInstace().GetRow(Model().stageID);
}

void CrossRoadStageManager::Build() {
    // Read before the team is loaded, because the scale of the animals and their distances in the
    // column come from it.
    Model().standardAnimalBoxSize = Scene::Get().Find("StandardAnimalBox")->Get<Collider>()->size;
    LoadRoad();
    LoadEndPos();
    OnLoadAnimal();
}

void CrossRoadStageManager::Load_Restart() {
    // The old team must be out of the list first, or the new one would be appended behind it.
    Model().Release_Load_Restart();
    OnLoadAnimal();
    GameModuleManager::GetInstance().Run();
    PageMgr::ClosePage<UIGameFailPage>();
    PageMgr::ShowPage<UILittleGameMainPage>();
}

// Each road has a strip of ground before it, on which the team waits.
void CrossRoadStageManager::LoadRoad() {
    const crossroadstageCell& row = Row();
    Chance& chance = Chance::Rules();
    RoadModel& roads = Model().roadModel;
    float longestStep = 0;
    // Only the first road is centred here; each later one is placed from the far edge of the one
    // before.
    Vec3 center = Scene::Get().Find("StartPos")->Position();
    for (int j = 0; j < row.roadnum; j++) {
        Node* strip = Load(PoolManager::Catalogue().GetRandomRes(ResType::CrossRoadAnimalRoad));
        // The depth of the first strip serves as the distance between all roads, whichever strips
        // are drawn later.
        if (j == 0) roads.spaceRoad = SizeOf(*strip).z;
        // The number of lanes is also the row in which the matching road model is found.
        const int lanes = chance.Int(row.roadweightmin, row.roadweightmax + 1);
        Node* road = Load(crossroadroadConfig::getInstace().GetRow(lanes).resid);
        const Vec3 size = SizeOf(*road), half(0, 0, size.z / 2), space(0, 0, roads.spaceRoad);
        // With the far edge at 10, a space of 4 and a road 6 deep, the center falls at 17 and the
        // road reaches from 14 to 20.
        if (j > 0) center = roads.farEdge + space + half;
        // Seconds in the row, milliseconds in the model: 1.5 becomes 1500. Drawn once for a road,
        // so its lanes share it.
        const int cdVal = int(chance.Range(row.Intervalmin, row.Intervalmax) * 1000);
        roads.AddCrossRoad(lanes, center, size,
                           {.spawnCarCDVal = cdVal, .minCarSpeed = row.speedmin, .maxCarSpeed = row.speedmax},
                           carStartOffsetX);
        // One entry for each road, in order; the animals take the length of this list as the
        // number of roads.
        roads.animalRoadSegment.push_back(center - half);
        roads.farEdge = center + half;
        road->SetPosition(center);
        // In the middle of the space before the road: with the near edge at 14 and a space of 4,
        // at 12.
        strip->SetPosition(center - half - space / 2.0f);
        // A road and the strip belonging to it are what lies between two near edges, and so
        // between two waiting places.
        longestStep = std::max(longestStep, size.z + roads.spaceRoad);
    }
    CrossRoadCameraController::GetInstance()->SetLongestStep(longestStep);
    // Where the first strip begins, behind the waiting team. Needs a row with at least one road.
    Scene::Get().Find("BackGate")->SetPosition(roads.animalRoadSegment[0] - Vec3(0, 0, roads.spaceRoad));
}

void CrossRoadStageManager::LoadEndPos() {
    CrossRoadModelManager& model = Model();
    Node* end = ResourceManager::GetInstance().LoadSceneObject(globalConfig::getInstace().CrossRoadSceneEnd);
    model.endPos = model.roadModel.farEdge + Vec3(0, 0, SizeOf(*end).z / 2);
    end->SetPosition(model.endPos);
    model.endPosEffectSp.Init(end->Find("EndEffectNodeName"));
    const Node* spots = end->Find("AnimalStopSpot");
    // The order of the children is the order of the team: index 2 ends on the third spot, so there
    // must be a spot for each animal.
    for (int i = 0; i < spots->ChildCount(); i++) model.endAnimalPos.push_back(spots->Child(i)->Position());
    model.endAnimalTransferPos = end->Find("AnimalGatherSpot")->Position();
}

// Only the first team has a row so far. Who has none of his own looks like the one before him.
std::vector<int> CrossRoadStageManager::GetAnimaelList() {
    const PlayerLittleGame& game = ZooPlayer().playerLittleGame;
    const gameranksConfig& teams = gameranksConfig::getInstace();
    const gameranksCell* team = game.isFirst ? nullptr : teams.getCell(game.stageID);
    std::vector<int> models;
    for (const int id : (team ? *team : teams.GetRow(1)).ranksanimalid) {
        const animalupCell* animal = animalupConfig::getInstace().getCell(id);
        // If the second of three ids has no row, the models are those of the first, the first and
        // the third. The first id needs a row, as nothing stands before it.
        models.push_back(animal ? animal->resourceload : models.back());
    }
    return models;
}

void CrossRoadStageManager::OnLoadAnimal() {
    const std::vector<int> models = GetAnimaelList();
    for (int i = 0; i < Row().animalnum; i++) {
        auto* animal = static_cast<EntityCrossRoadAnimal*>(
            EntityManager::GetInstance().GenEntitySceneObject(models.at(size_t(i)), EntityFuncType::Animal_LittleGame));
        Model().animalTeamModel.entityCrossRoadAnimalList.push_back(animal);
        Node* body = animal->GetTrans()->Find("Collider");
        body->SetActive(true);
        // A body that already has the helper keeps it and is only given its animal, so it never
        // gets a second one from here.
        auto* help = body->Get<AnimalCollisionEnterHelp>();
        (help ? help : body->Add<AnimalCollisionEnterHelp>())->animal = animal;
        // Scaled alike in all directions until the collider is as deep as the standard box: a box
        // of 2 and a collider of 4 give 0.5.
        animal->GetTrans()->SetLocalScale(Vec3(Model().standardAnimalBoxSize.z / body->Get<Collider>()->size.z));
        // Init clears the state and sets the place before Active starts to listen for the team's
        // messages.
        animal->Init(i);
        animal->Active();
        EntityManager::GetInstance().AddToEntityMovables(animal);
    }
    CrossRoadCameraController::GetInstance()->LookAt(
        Model().animalTeamModel.entityCrossRoadAnimalList.front()->position());
}

// Who has brought everybody over can't lose any more.
void CrossRoadStageManager::OnGetCrossRoadGameFailure() {
    GameModuleManager& modules = GameModuleManager::GetInstance();
    // Once the modules are stopped, a further hit ends here, so the failure page is called for
    // once.
    if (Model().animalTeamModel.IsArrived() || !modules.IsRunning()) return;
    modules.Stop();
    // Stand leaves the hit clip alone, so the animal that was struck plays it to the end.
    for (EntityCrossRoadAnimal* animal : Model().animalTeamModel.entityCrossRoadAnimalList) animal->Stand();
    Invoke(&CrossRoadStageManager::ShowFailPage, 1.4f);  // until the player has seen who it was
}

void CrossRoadStageManager::ShowFailPage() {
    PageMgr::ClosePage<UILittleGameMainPage>();
    PageMgr::ShowPage<UIGameFailPage>();
}
