/*
 * Keeps the loaded pens and pieces of ground by id and destroys their nodes when a pen is removed
 * or the scene is left. Both maps use the same helpers, so an id can't be added twice to either.
 * The focus points of the car park and the windows come from the tables and the entrance node
 * instead.
 */
#include "zoo/ZooGameSceneData.h"

#include <fmt/format.h>

#include <stdexcept>

#include "config/zoo/ticketConfig.h"
#include "engine/Scene.h"
#include "geometry/LittleZooPosManager.h"
#include "zoo/ZooTables.h"

namespace {
void Add(std::map<int, Ref<Node>>& objects, int id, Node* object) {
    // When the id is taken, the map keeps its first object and doesn't take over the new one.
    if (!objects.emplace(id, object).second) throw std::invalid_argument(fmt::format("{} is loaded already", id));
}

void DestroyAll(std::map<int, Ref<Node>>& objects) {
    for (const auto& [id, object] : objects)
        if (object) object->Destroy();
    objects.clear();
}

// The middle of a building at the entrance, or else the entrance.
Vec3 CenterOf(const std::string& building) {
    const Node* entrance = Scene::Get().Find("damen");
    if (!entrance) return Vec3(0);
    const Node* center = entrance->Find(building + "/Center");
    return (center ? center : entrance)->Position();
}
}  // namespace

void ZooGameSceneData::AddExtendLoadGroup(int groupID, Node* ground) { Add(extendLoadGroup, groupID, ground); }

void ZooGameSceneData::AddLoadLittleZoo(int littleZooID, Node* pen) { Add(loadLittleZoo, littleZooID, pen); }

void ZooGameSceneData::RemoveLoadLittleZoo(int littleZooID) {
    // The node has to be fetched before its entry is erased. For an id that isn't loaded, both
    // steps do nothing.
    if (Node* pen = GetLittleZooTransform(littleZooID)) pen->Destroy();
    loadLittleZoo.erase(littleZooID);
}

Node* ZooGameSceneData::GetLittleZooTransform(int littleZooID) const {
    const auto pen = loadLittleZoo.find(littleZooID);
    return pen == loadLittleZoo.end() ? nullptr : pen->second.Get();
}

Vec3 ZooGameSceneData::GetLittleZooFocusPoint(int littleZooID) { return LittleZooPosManager::GetPos(littleZooID); }

Vec3 ZooGameSceneData::GetParkingFocusPoint(int sceneID) {
    const parkingCell* parking = LogicTableParkingData::GetParkingCell(sceneID);
    return parking ? CenterOf(parking->prefabsname) : Vec3(0);
}

Vec3 ZooGameSceneData::GetEntryGateGroupFocusPoint(int sceneID) {
    const std::vector<int>& windows = LogicTableEntryGate::GetSortGateIDs(sceneID);
    // The first window in sorted order stands for the whole group.
    return windows.empty() ? Vec3(0) : CenterOf(ticketConfig::getInstace().getCell(windows[0])->prefabsname);
}

void ZooGameSceneData::Release() {
    DestroyAll(extendLoadGroup);
    DestroyAll(loadLittleZoo);
    // The gift box node is carried over the reset, which empties every other field. The pens and
    // grounds are destroyed before it, while the maps still know them.
    const Ref<Node> giftBox = giftBoxParentNode;
    *this = {};
    giftBoxParentNode = giftBox;
}
