/*
 * Builds the zoo's 3D scene from the save and keeps it in step as the player buys things.
 * BuildScene lays out everything once; after that the message handlers change just the part a
 * purchase touched, then add effects, signs and reports. The loaders share one pattern: look up a
 * config row, load its template and, for pens, grounds, the gate and penguins, file the result in
 * GlobalData, where later calls find it. Order matters: a pen is loaded before it is celebrated,
 * and the ground before the exit gate moves, because the ground's length decides where the gate
 * goes.
 */
#include <algorithm>

#include "config/bath/globalConfig.h"
#include "config/bath/resourceConfig.h"
#include "config/zoo/animalupConfig.h"
#include "config/zoo/exitgateConfig.h"
#include "config/zoo/groupConfig.h"
#include "engine/Animation.h"
#include "framework/EntityManager.h"
#include "framework/ResourceManager.h"
#include "framework/RunRoutine.h"
#include "framework/SimpleParticle.h"
#include "geometry/LittleZooPosManager.h"
#include "platform/GamePoint_New.h"
#include "shell/GlobalDataManager.h"
#include "ui/UIPage.h"
#include "zoo/EntityAnimalWander.h"
#include "zoo/LittleZooModule.h"
#include "zoo/PathManager.h"
#include "zoo/PlayerData.h"
#include "zoo/SceneSigns.h"
#include "zoo/ZooRunData.h"
#include "zoo/ZooSceneClick.h"
#include "zoo/ZooTables.h"

// What stands in the scene: grounds, pens and animals.
namespace {
ZooGameSceneData& SceneObjects() { return GlobalData().zoo->zooGameSceneData; }
const buildupCell& Row(int littleZooID) { return buildupConfig::getInstace().GetRow(littleZooID); }
const std::string& Template(int resID) { return resourceConfig::getInstace().GetRow(resID).templatepath; }

// Which of its models a pen has in a stage.
int ModelOf(const buildupCell& row, int stage) {
    // Each entry of lvmodel is the last stage its model covers, so the list must be ascending and
    // not empty. With {10, 25, 50}, stage 10 gives model 0, stage 11 gives model 1, and stage 60
    // is held at the last model, 2.
    const auto found = std::ranges::lower_bound(row.lvmodel, stage);
    return int(std::min(found, row.lvmodel.end() - 1) - row.lvmodel.begin());
}

// Serves both for a first placing and for a change of model: the entry under this ID is removed
// before the new node is filed, so lookups by ID afterwards give the new pen. Node pointers
// fetched before this call shouldn't be used after it.
void PlacePen(int littleZooID, int resID) {
    SceneObjects().RemoveLoadLittleZoo(littleZooID);
    Node* pen = ResourceManager::GetInstance().LoadSceneObject(Template(resID));
    pen->SetName(std::to_string(littleZooID));
    // The tag carries the pen's ID, so a replaced pen has to get its own.
    pen->Add<ZooSceneClickTag>()->Set(ClickedType::LittleZoo, littleZooID);
    pen->SetParent(SceneObjects().littleZooParentNode, Node::Keep::Local);
    pen->SetPosition(LittleZooPosManager::GetPos(littleZooID));
    SceneObjects().AddLoadLittleZoo(littleZooID, pen);
}

// The path comes in by value, so putting the animal's place in front of it doesn't touch the
// caller's list. A path {a, b} becomes {place, a, b}: the walk starts where the animal stands.
EntityAnimalWander& SpawnAnimal(int littleZooID, int animalID, Vec3 place, std::vector<Vec3> path) {
    const animalupCell& row = animalupConfig::getInstace().GetRow(animalID);
    EntityManager& entities = EntityManager::GetInstance();
    // The cast isn't checked at run time; it relies on Animal_Wander producing an
    // EntityAnimalWander.
    auto& animal = static_cast<EntityAnimalWander&>(
        *entities.GenEntitySceneObject(row.resourceload, EntityFuncType::Animal_Wander));
    animal.animalID = animalID;
    animal.littleZooID = littleZooID;
    path.insert(path.begin(), place);
    animal.pathWander.Init(&animal, std::move(path), row.animalwanderspeed);
    animal.Active();
    entities.AddToEntityMovables(&animal);
    return animal;
}

// One reserve animal comes first, then the normal ones, one call at a time, because each call
// chooses a place by how many normal animals are already filed for the pen. Family animals follow,
// but just those the save holds.
void LoadAnimals(int littleZooID, int numNormalAnimal) {
    const buildupCell& row = Row(littleZooID);
    LittleZooModule::LoadPenguinAnimal(AnimalType::Reserve, littleZooID, row.ReserveAnimal);
    for (int i = 0; i < numNormalAnimal; i++)
        LittleZooModule::LoadPenguinAnimal(AnimalType::Normal, littleZooID, row.NormalAnimal);
    for (const int animal : row.animalid)
        if (SavedZoo().animalMSS15.FindAnimalID(animal)) LittleZooModule::LoadAnimal(littleZooID, animal);
}

// What stands in the pen hops.
Routine Hop(Ref<Node> pen, float delay) {
    co_await Seconds(delay);
    // The pen is looked at after the wait, not before, as it may have been replaced or the scene
    // left by then. Without a pen, a player or the clip, nothing happens.
    Animation* player = pen ? pen->GetInChildren<Animation>() : nullptr;
    const std::string& clip = globalConfig::getInstace().BuildClickAnim;
    if (player && player->Has(clip)) player->Play(clip);
}

// Takes an ID and not a node, so whatever is told looks up the state as it is when the wait ends.
Routine TellLater(int littleZooID, void (*tell)(int), float delay) {
    co_await Seconds(delay);
    tell(littleZooID);
}

// Stage and level are read from the save, so both upgrade handlers report the same pair whichever
// of the two has changed.
void TellLevelup(int littleZooID) {
    const PenguinLittleZooModuleData& pen = SavedZoo().GetPenguinLittleZooModuleData(littleZooID);
    GamePoint_New::GamePoint_newbuild_levelup(littleZooID, pen.stage, pen.level);
}
}  // namespace

void LittleZooModule::BuildScene() {
    const PlayerZoo& zoo = SavedZoo();
    float length = 0;
    // LoadExtendGroup returns the length up to and including its group, so the last call leaves
    // the full length here. Nothing is added up in this loop.
    for (const int groupID : LogicTableGroup::GetSortedGroupIDs(zoo.currSceneID)) {
        const std::vector<int>& pens = groupConfig::getInstace().GetRow(groupID).startid;
        const auto isSaved = [&](int id) { return zoo.GetPenguinLittleZooIDIndexOfDataIdx(id) != Const::Invalid_Int; };
        // Stops at the first group without a saved pen instead of skipping it: groups open in
        // sorted order, and a later one would stand behind a gap.
        if (std::ranges::none_of(pens, isSaved)) break;
        length = LoadExtendGroup(groupID);
    }
    for (const PenguinLittleZooModuleData& pen : zoo.penguinLittleZooModuleDatas) {
        // The save keeps the pens of all scenes in one list.
        if (pen.sceneID != zoo.currSceneID) continue;
        // Level 0 means that the pen is known but not bought yet. It gets its unopened look and no
        // animals.
        if (pen.level < 1) {
            LoadUnOpenLittleZoo(pen.littleZooID);
            continue;
        }
        LoadLittleZoo(pen.littleZooID, ModelOf(Row(pen.littleZooID), pen.stage));
        LoadAnimals(pen.littleZooID, pen.numNormalAnimal);
    }
    // Without any loaded group the length is still 0, and the gate goes to the start.
    MoveExitGate(length);
}

// Finds where a group's ground begins by adding up the sizes of the groups before it, and returns
// where it ends. With sizes 20, none and 30, the third ground is moved by 20 and the result is 50.
float LittleZooModule::LoadExtendGroup(int groupID) {
    float offset = 0;
    for (const int earlier : LogicTableGroup::GetSortedGroupIDs(SavedZoo().currSceneID)) {
        if (earlier == groupID) break;
        const groupCell& group = groupConfig::getInstace().GetRow(earlier);
        if (group.zoopartresID > 0) offset += group.groundsize;
    }
    const groupCell& group = groupConfig::getInstace().GetRow(groupID);
    // A group without ground of its own still reports the length so far, so the caller can place
    // the gate with it.
    if (group.zoopartresID < 1) return offset;
    ZooGameSceneData& scene = SceneObjects();
    // A ground that already stands isn't loaded twice, but its length counts all the same.
    if (!scene.IsExtendGroupContains(groupID)) {
        Node* ground = ResourceManager::GetInstance().LoadSceneObject(Template(group.zoopartresID));
        ground->SetName(fmt::format("ExtendPart_{}", groupID));
        ground->SetPosition(ground->Position() + ZooPlan::Forward() * offset);
        scene.AddExtendLoadGroup(groupID, ground);
        scene.loadGroup.push_back(groupID);
    }
    return offset + group.groundsize;
}

// The gate and the paths get the same length here so that they agree. The paths are told even when
// there is no gate node to move.
void LittleZooModule::MoveExitGate(float extendLen) {
    if (Node* end = SceneObjects().endNode) end->SetPosition(ZooPlan::Forward() * extendLen);
    PathManager::GetInstance().SetLength(extendLen);
}

void LittleZooModule::LoadExitGate(int sceneID, float offset) {
    const int building = LogicTableGroup::GetSingleBuildingID(sceneID, BuildingType::LastBuilding);
    // A building without any resource throws here, before the scene is touched.
    const std::string& path = Template(Row(building).loadresource.at(0));
    Node* end = ResourceManager::GetInstance().LoadSceneObject(path);
    end->SetName(path.substr(path.rfind('/') + 1));  // by which its gates are found
    end->SetPosition(end->Position() + ZooPlan::Forward() * offset);
    // The old gate is destroyed while endNode still points to it; after the next line nothing here
    // would lead to it.
    if (Node* before = SceneObjects().endNode) before->Destroy();
    SceneObjects().endNode = end;
}

// Moves both paths of every gate in the table by the same offset. It stops at the first path that
// can't be moved and returns false; the paths after that one are left as they were.
bool LittleZooModule::ModifyExitGateEntryPath(Vec3 offset) {
    PathManager& ways = PathManager::GetInstance();
    return std::ranges::all_of(exitgateConfig::getInstace().AllData, [&](const auto& gate) {
        return ways.ModifyPath(gate.second.positiveexitgate, offset) &&
               ways.ModifyPath(gate.second.negativeexitgate, offset);
    });
}

// Works like the entry paths: if the way there can't be moved, the way back isn't tried.
bool LittleZooModule::ModifyExitGateShuttlePath(Vec3 offset) {
    PathManager& ways = PathManager::GetInstance();
    const globalConfig& names = globalConfig::getInstace();
    return ways.ModifyPath(names.Path_ShuttleGotoDynamic, offset) &&
           ways.ModifyPath(names.Path_ShuttleGobackDynamic, offset);
}

// idx counts the pen's models from 0, as ModelOf gives it. An index beyond loadresource throws
// before the old pen is removed.
void LittleZooModule::LoadLittleZoo(int littleZooID, int idx) {
    PlacePen(littleZooID, Row(littleZooID).loadresource.at(size_t(idx)));
}

void LittleZooModule::LoadUnOpenLittleZoo(int littleZooID) { PlacePen(littleZooID, Row(littleZooID).lowresource); }

void LittleZooModule::LoadPenguinAnimal(AnimalType animalType, int littleZooID, int animalID) {
    // Places are looked up under the matching pen of the first scene, so pens of later scenes
    // share its layout.
    const std::vector<Vec3>& places = ZooPlan::PlacesOf(MapToFirstSceneLittleZooID(littleZooID)).animalPosList;
    const std::vector<std::string>& paths = Row(littleZooID).path;
    ZooGameAnimalData& animals = GlobalData().zoo->zooGameAnimalData;
    // The first place and path belong to the animal that came with the pen. The others share out the rest, so that they
    // are everywhere in the yard.
    const auto pick = [&](const auto& list) {
        // Counts the normal animals filed before this one. With 5 entries the first four get 1, 2,
        // 3 and 4, and the fifth starts again at 1. A list needs at least two entries for a normal
        // animal.
        const size_t others = animals.GetNormalAnimal(littleZooID).size();
        return list.at(animalType == AnimalType::Reserve ? 0 : 1 + others % (list.size() - 1));
    };
    EntityAnimalWander& animal =
        SpawnAnimal(littleZooID, animalID, pick(places), PathManager::GetInstance().GetPath(pick(paths)));
    animal.animalType = animalType;
    animal.GetTrans()->SetLocalScale(Vec3(animalType == AnimalType::Reserve ? 1.3f : 1));  // the star of the pen
    // Filing comes after pick has counted, so an animal doesn't count itself, and the next one
    // moves on by one entry.
    if (animalType == AnimalType::Reserve)
        animals.AddReserveAnimal(littleZooID, animal.entityID);
    else
        animals.AddNormalAnimal(littleZooID, animal.entityID);
}

// An animal's position in the pen's family fixes its place: the third of the family stands at the
// third place. Unlike the penguins, it walks the path named in its own config row and isn't filed
// in the animal data.
void LittleZooModule::LoadAnimal(int littleZooID, int animalID) {
    const std::vector<int>& family = Row(littleZooID).animalid;
    const auto member = std::ranges::find(family, animalID);
    if (member == family.end())
        throw std::invalid_argument(fmt::format("动物ID{}不属于动物栏{}", animalID, littleZooID));
    const std::vector<Vec3>& places = ZooPlan::PlacesOf(MapToFirstSceneLittleZooID(littleZooID)).animalPosList;
    SpawnAnimal(littleZooID, animalID, places.at(size_t(member - family.begin())),
                PathManager::GetInstance().GetPath(animalupConfig::getInstace().GetRow(animalID).walkingpath));
}

// More than a question: when the player owns the kind but the save lacks this ID, the ID is added
// to the save. False means that the kind isn't owned, and then nothing changes.
bool LittleZooModule::GetExamineAnimalShowToLittleZooScene(int animalID) {
    const animalupCell& row = animalupConfig::getInstace().GetRow(animalID);
    PlayerAnimal_MSS_15& animals = SavedZoo().animalMSS15;
    if (!animals.FindAnimalProp(row.bigtype, row.smalltype)) return false;
    if (!animals.FindAnimalID(animalID)) animals.AddAnimal(animalID, false);
    return true;
}

// What the player does to them.

void LittleZooModule::OnBroadcastOpenNewLittleZoo(const BroadcastOpenNewLittleZoo& message) {
    const int id = message.littleZooID;
    // A record that already exists for this pen is kept.
    littleZooMap.try_emplace(id, MakeRecord(id));
    newLittleZooFlagAccumulate = newLittleZooFlagInterval;
    // A new pen starts with its first model and the default number of normal animals.
    LoadLittleZoo(id, 0);
    LoadAnimals(id, Row(id).defaultnum);
    const globalConfig& settings = globalConfig::getInstace();
    Celebrate(id, settings.BuildUpEffect2, 0);
    if (!message.isTriggerExtend) return;
    // The ground comes first, then the unopened pens that stand on it, then the gate at the new
    // end. The messages follow last, so that listeners find the longer paths in place.
    const float length = LoadExtendGroup(message.triggerLoadGroupID);
    for (const int later : message.triggerLoadLittleZooIDs) LoadUnOpenLittleZoo(later);
    MoveExitGate(length);
    Send(GameMessageDefine::BroadcastAfterExtendSceneAndModifiedPath);
    Send(GameMessageDefine::BuildingUnlock, {int(BuildingType::LittleZoo), id});
}

void LittleZooModule::OnBroadcastPenguinLittleZooStage(const BroadcastDetailValueOfPlayerData& message) {
    const int id = message.detailVal;
    const int model = ModelOf(Row(id), message.currVal);
    // The stage before is the current one less the change. With lvmodel {10, 25, 50}, going from
    // 10 to 11 changes the model, while going from 12 to 13 just shows the amount.
    if (model == ModelOf(Row(id), message.currVal - message.deltaVal)) {
        ShowBuildFutterText(id);
    } else {
        const globalConfig& settings = globalConfig::getInstace();
        LoadLittleZoo(id, model);
        // Must follow LoadLittleZoo, as the lookup has to give the new node and not the replaced
        // one.
        UIPage::SetMoveCamera(SceneObjects().GetLittleZooTransform(id), 0.5f);
        Celebrate(id, settings.BuildGradeUpEffectWay_1, settings.BuildUpShowQQTime);
        // The amount appears after its own delay, separate from the hop's, and is read from the
        // income only then.
        RunRoutine::Run(TellLater(id, ShowBuildFutterText, settings.BuildUpTextTime));
    }
    TellLevelup(id);
}

void LittleZooModule::OnBroadcastPenguinLittleZooLevel(const BroadcastDetailValueOfPlayerData& message) {
    // Without a reserve animal the effect and the amount are left out, but the level is still
    // reported.
    if (const EntityMovable* animal = GlobalData().zoo->zooGameAnimalData.GetReserveAnimals(message.detailVal)) {
        Send(GameMessageDefine::AnimalPlayLevelUpEffect, {animal->entityID});
        ShowReserveAnimalFutterText(static_cast<const EntityAnimalWander&>(*animal));
    }
    TellLevelup(message.detailVal);
}

void LittleZooModule::OnBroadcastBuyPenguinNormalAnimal(const MessageInt& littleZooID) {
    LoadPenguinAnimal(AnimalType::Normal, littleZooID.val, Row(littleZooID.val).NormalAnimal);
}

// Looks for the pen whose family includes the animal. If no pen in littleZooMap has it, nothing is
// shown for now; LoadAnimals adds it when the pen is opened, provided the save holds it.
void LittleZooModule::OnGetAnimalAtlasDataMessage(const MessageInt& animal) {
    for (const auto& [littleZooID, pen] : littleZooMap) {
        const std::vector<int>& family = Row(littleZooID).animalid;
        if (std::ranges::find(family, animal.val) != family.end()) return LoadAnimal(littleZooID, animal.val);
    }
}

// The pen must already be loaded, since its node is used unchecked. Of effectPath just the last
// part matters: "a/b/Glow" plays the node Glow below effect_node. The pen hops even if there is no
// such effect.
void LittleZooModule::Celebrate(int littleZooID, const std::string& effectPath, float delay) {
    Node* pen = SceneObjects().GetLittleZooTransform(littleZooID);
    const std::string_view name = std::string_view(effectPath).substr(effectPath.rfind('/') + 1);
    Node* place = pen->Find("effect_node");
    if (Node* effect = place ? place->Find(name) : nullptr) {
        SimpleParticle particles;
        particles.Init(effect);
        particles.Play();
    }
    RunRoutine::Run(Hop(pen, delay));
}

// An amount that rises over a pen or an animal. Each place keeps one sign.
void LittleZooModule::ShowFutterText(int littleZooID, Node* parent, std::string_view path, Vec3 place) {
    const PerTimeOneLittleZooIncome* income =
        GlobalData().zoo->zooIncomeData.perTimeLittleZooIncome.GetIncome(littleZooID);
    if (!parent || !income) return;  // the zoo was left meanwhile
    // The sign is found again by the name the loader gives it: path "a/b/Sign" is looked up as
    // "Sign(Clone)". If that suffix changed, every call would add another sign.
    Node* sign = parent->Find(std::string(path.substr(path.rfind('/') + 1)) + "(Clone)");
    if (!sign) {
        sign = ResourceManager::GetInstance().LoadSceneObject(path);
        sign->SetParent(parent, Node::Keep::Local);
    }
    // Set on every call, because a sign that is used again may have been left elsewhere.
    sign->SetPosition(place);
    SceneSigns::ShowAmount(sign, "SceneButton/FlutterText", income->coin.GetBigInt());
}

// All pens pass the same parent, so they share one sign, which moves to the pen that shows an
// amount last.
void LittleZooModule::ShowBuildFutterText(int littleZooID) {
    ShowFutterText(littleZooID, SceneObjects().littleZooParentNode, "prefabs/ScenePrefabs/SceneUI_Build",
                   LittleZooPosManager::GetPos(littleZooID));
}

// The animal itself is the parent, so each animal has its own sign, which goes along as it walks.
void LittleZooModule::ShowReserveAnimalFutterText(const EntityAnimalWander& animal) {
    ShowFutterText(animal.littleZooID, animal.GetTrans(), "prefabs/ScenePrefabs/SceneUI_AnimalLvUp", animal.position());
}

// What a seat can show.

Node* LittleZooModule::GetVisitCDSceneObject(int littleZooID, Vec3 point, int idx) {
    const globalConfig& settings = globalConfig::getInstace();
    const Vec3 offset(settings.CdTimeOffset_x, settings.CdTimeOffset_y, settings.CdTimeOffset_z);
    return SceneSigns::ShowRing(GlobalData().zoo->littleSceneUI.OverVisitSeat(littleZooID, idx, point).VisitSeatGB,
                                point + offset, 1);
}

Node* LittleZooModule::GetFlutterTextSceneObject(int littleZooID, Vec3 point, int idx) {
    // The price shown is for the ticket level in the save, read anew on each call.
    const int level = ZooPlayer().GetLittleZooModuleData(littleZooID).littleZooTicketsLevel;
    return SceneSigns::ShowAmount(GlobalData().zoo->littleSceneUI.OverVisitSeat(littleZooID, idx, point).SceneFlutterGB,
                                  "SceneFlutterText01", GetLittleZooPrice(littleZooID, level, true));
}

void LittleZooModule::PlayLittleZooSimpleParticle(int littleZooID, int idx) {
    // The seat gives just the ground position; its height is replaced by the configured one. An
    // idx beyond the pen's seats throws.
    Vec3 place = ZooPlan::PlacesOf(MapToFirstSceneLittleZooID(littleZooID)).visitPosList.at(size_t(idx));
    place.y = globalConfig::getInstace().LittleZooCoinEffectOffsetY;
    SceneSigns::PlayCoins(SceneObjects().visitSeatSpDict[littleZooID][idx], place);
}
