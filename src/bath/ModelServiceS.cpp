/*
 * Builds the rooms listed in the player's save and switches the scene objects that go with them.
 * Init first gathers the objects of the configured rooms up to the current scene, then makes a
 * model for each saved room and shows what its record has reached. Models and objects are separate
 * collections joined by the building id. The decoration methods read both, so AddModel must have
 * succeeded for a building before they are called.
 */
#include "bath/ModelServiceS.h"

#include <algorithm>

#include "bath/SceneObjects.h"
#include "bath/ShaderHelper.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_scenebuildConfig.h"
#include "framework/ResourceManager.h"
#include "shell/GlobalDataManager.h"

void ModelServiceS::Init() {
    BathPlayerData& player = BathPlayer();
    const bool hasDecorations = player.sceneID >= GameConst::firstDecorationSceneID;
    // All objects are found while they are still as authored; only then the built rooms switch them.
    for (const auto& [key, cell] : bath_buildupConfig::getInstace().AllData) {
        // Rooms of earlier scenes are taken in as well. A room of a later scene gets no entry
        // here, and DisplayServiceBuilding would throw for it.
        if (cell.scene > player.sceneID) continue;
        const int building = std::stoi(key);
        // This reference stays good while AddServiceDisplay uses the same map, because an
        // unordered_map does not move its elements.
        Objects& room = objects[building];
        room.serviceNPC = FindSeatObjects(cell.service_npc);
        room.createNPC = FindSeatObjects(cell.create_npc);
        AddServiceDisplay(building);
        if (!hasDecorations || cell.create_zsw.empty()) continue;
        for (int slot = 0; slot < GameConst::maxDecorationPerService; slot++)
            room.decorationRoot.emplace_back(Scene::Get().Find(cell.create_zsw + std::to_string(slot)));
    }
    for (const BathServiceData& service : player.GetBathStageData().GetServiceList()) {
        // AddModel returns false for a second record of the same room, so only a model just made
        // is set busy. It has to run before DisplayDecoration, which dereferences the model.
        if (AddModel(service.buildingID)) models.back()->BeBusy();
        DisplayServiceBuilding(service.buildingID);
        DisplayNPC(service.buildingID, service.numServiceLv);
        if (hasDecorations) DisplayDecoration(service);
    }
}

void ModelServiceS::Release() {
    objects.clear();
    models.clear();
}

// Finds one object per possible seat by appending the seat number to the mark, and hides each. An
// empty mark gives an empty list; with any other mark, a single missing number throws.
ModelServiceS::NodeList ModelServiceS::FindSeatObjects(const std::string& mark) {
    NodeList list;
    for (int seat = 0; seat < GameConst::maxServiceQueue && !mark.empty(); seat++) {
        Node& object = RequiredObject(mark + std::to_string(seat));
        object.SetActive(false);
        list.emplace_back(&object);
    }
    return list;
}

void ModelServiceS::AddServiceDisplay(int buildingID) {
    Objects& room = objects[buildingID];
    for (const auto& [key, cell] : bath_scenebuildConfig::getInstace().AllData) {
        // Stricter than Init, which accepts earlier scenes too: these rows count only for the very
        // scene being played.
        if (cell.scene != BathPlayer().sceneID || cell.build != buildingID) continue;
        for (const std::string& name : cell.show)
            if (name != GameConst::nullStr) room.showObjList.emplace_back(&RequiredObject(name));
        for (const std::string& name : cell.hide)
            if (name != GameConst::nullStr) room.hideObjList.emplace_back(&RequiredObject(name));
    }
}

// Levels and seats come from the save, so the record must exist before the call. When there is
// none, or the room already has a model, nothing changes, currLastBuilding included.
bool ModelServiceS::AddModel(int buildingID) {
    const BathServiceData* service = BathPlayer().GetBathStageData().GetService(buildingID);
    if (!service || GetModel(buildingID)) return false;
    models.push_back(std::make_unique<ModelService>());
    models.back()->Init(buildingID, service->inComeLv, service->numServiceLv, GameConst::maxServiceWait, service->cdLv);
    currLastBuilding = buildingID;
    return true;
}

// The pointer outlives later calls of AddModel, since the vector owns the models through
// unique_ptr and only moves those when it grows. Release ends it.
ModelService* ModelServiceS::GetModel(int buildingID) const {
    for (const auto& model : models)
        if (model->buildingID == buildingID) return model.get();
    return nullptr;
}

BathCoin ModelServiceS::GetCreateServiceFee(int buildingID) {
    return BathCoin(bath_buildupConfig::getInstace().getCell(buildingID)->opencost);
}

// The member pointer picks the list to look in. An unknown building, a negative index or one past
// the end gives null, which lets callers ask for seats that have no object.
Node* ModelServiceS::Object(int building, NodeList Objects::*list, int idx) const {
    const auto room = objects.find(building);
    if (room == objects.end() || idx < 0 || size_t(idx) >= (room->second.*list).size()) return nullptr;
    return (room->second.*list)[size_t(idx)];
}

void ModelServiceS::DisplayServiceBuilding(int buildingID) {
    for (const auto& object : objects.at(buildingID).showObjList) object->SetActive(true);
    for (const auto& object : objects.at(buildingID).hideObjList) object->SetActive(false);
}

// Only switches on, from seat 0 up: a count of 3 shows seats 0, 1 and 2. It can therefore be
// repeated with a higher count after a seat is added.
void ModelServiceS::DisplayNPC(int building, int count) {
    for (int seat = 0; seat < count; seat++)
        if (Node* object = GetCreateNPC(building, seat)) object->SetActive(true);
}

std::vector<Node*> ModelServiceS::DecorationPlaces(int building, int decoration) const {
    Node* root = GetDecorationRoot(building, decoration);
    // Tested before the model is dereferenced, so a building without decoration places needs no
    // model here.
    if (!root) return {};
    const ModelService& model = *GetModel(building);
    if (!model.Cell().room) return {root};
    std::vector<Node*> places;
    // Each seat has its own child, named by its number: with 3 seats these are "0", "1" and "2".
    for (int seat = 0; seat < model.maxServiceQueue; seat++) places.push_back(root->Find(std::to_string(seat)));
    return places;
}

void ModelServiceS::DisplayDecoration(const BathServiceData& serviceData) {
    const int building = serviceData.buildingID;
    for (int slot = 0; slot < int(serviceData.decorationList.size()); slot++) {
        if (!GetDecorationRoot(building, slot))
            throw std::runtime_error(fmt::format("building {} has no place for decoration {}", building, slot));
        // A decoration still at level 0 is loaded too, but gets the transparent look and is put at
        // the invisible position.
        const bool owned = serviceData.decorationList[size_t(slot)].Lv >= 1;
        for (Node* place : DecorationPlaces(building, slot)) {
            Node* object =
                ResourceManager::GetInstance().LoadSceneObject(GetModel(building)->GetDecorationScenePath(slot));
            object->SetParent(place, Node::Keep::Local);
            ShaderHelper::ShowAs(*object, owned ? "USE_Normal_ON" : "USE_Trans_ON");
            object->SetLocalPosition(owned ? Vec3(0) : Const::Invisible_Postion);
        }
    }
}

void ModelServiceS::ChangeDecoration(int building, int decoration) {
    const std::string path = GetModel(building)->GetChangeDecorationScene(decoration);
    // An empty path means that the level just reached keeps the current look, so the objects in
    // place stay.
    if (path.empty()) return;
    for (Node* place : DecorationPlaces(building, decoration)) {
        // The old looks are switched off, not removed. This has to come before the new object is
        // attached, or the loop would switch that off as well.
        for (int i = 0; i < place->ChildCount(); i++) place->Child(i)->SetActive(false);
        ResourceManager::GetInstance().LoadSceneObject(path)->SetParent(place, Node::Keep::Local);
    }
}

// Fills only the newest cabin, so the model must already count the new seat: after going from 2
// seats to 3, the place is child "2". Decorations below level 1 are skipped.
void ModelServiceS::DisplayDecorationWhenAddMaxServiceQueue(const BathServiceData& serviceData) {
    const ModelService& model = *GetModel(serviceData.buildingID);
    if (model.Cell().room != 1) return;
    for (int slot = 0; slot < int(serviceData.decorationList.size()); slot++) {
        Node* root = GetDecorationRoot(serviceData.buildingID, slot);
        if (serviceData.decorationList[size_t(slot)].Lv < 1 || !root) continue;
        Node* object = ResourceManager::GetInstance().LoadSceneObject(model.GetDecorationScenePath(slot));
        object->SetParent(root->Find(std::to_string(model.maxServiceQueue - 1)), Node::Keep::Local);
    }
}

ModelService* ModelServiceS::ChooseHoldModle(const std::vector<int>& holdBuildingList) const {
    ModelService* best = nullptr;
    for (const auto& model : models) {
        const int id = model->buildingID;
        if (std::ranges::find(holdBuildingList, id) != holdBuildingList.end()) continue;
        // Pairs compare the expected number first and the id second. If room 3 expects 2 bathers
        // and room 5 expects 1, room 5 wins; if both expect 1, room 3 does.
        if (!best || std::pair(model->Expected(), id) < std::pair(best->Expected(), best->buildingID))
            best = model.get();
    }
    return best;
}

bool ModelServiceS::CouldShowDecorationRedPoint() const {
    return std::ranges::any_of(models, &ModelService::CouldShowDecorationRedPoint);
}
