/*
 * Answers questions about the zoo's config tables by scene, group, pen or stage. What needs
 * grouping or sorting is built on the first call in static locals and handed out by reference or
 * pointer, so it stays valid for later callers. The tables must be loaded before that first call,
 * and rows added later would not show up. The other lookups walk a table each time. What is not
 * found is reported as null, -1, false, an empty list or an exception, depending on the method.
 */
#include "zoo/ZooTables.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "config/bath/globalConfig.h"
#include "config/zoo/exitgateConfig.h"
#include "config/zoo/groupConfig.h"
#include "config/zoo/sceneConfig.h"
#include "config/zoo/ticketConfig.h"
#include "engine/Chance.h"
#include "framework/Const.h"

namespace {
// Follows the pointer untested, so it is for ids that were taken from the table itself.
const groupCell& GroupOf(int groupID) { return *groupConfig::getInstace().getCell(groupID); }

// Of the rows of each scene, by ascending key.
template <class Table>
std::map<int, std::vector<int>> KeysByScene() {
    // The keys are texts and are sorted as numbers, because as text "10" would come before "9".
    std::map<int, std::vector<int>> keys;
    for (const auto& [key, cell] : Table::getInstace().AllData) keys[cell.scene].push_back(std::stoi(key));
    for (auto& [scene, list] : keys) std::ranges::sort(list);
    return keys;
}

// A list that is found has at least one entry, since a scene enters the map with its first key.
// That is why callers may use front() without a test.
const std::vector<int>* GroupsOf(int sceneID) {
    static const auto groups = KeysByScene<groupConfig>();
    const auto found = groups.find(sceneID);
    return found == groups.end() ? nullptr : &found->second;
}
}  // namespace

const std::vector<int>& LogicTableEntryGate::GetSortGateIDs(int sceneID) {
    static const auto windows = KeysByScene<ticketConfig>();
    // Static because a reference to it is returned.
    static const std::vector<int> none;
    const auto found = windows.find(sceneID);
    return found == windows.end() ? none : found->second;
}

const std::vector<int>& LogicTableExitGate::GetSortExitGateIDs() {
    static const std::vector<int> gates = [] {
        std::vector<int> keys;
        for (const auto& [key, cell] : exitgateConfig::getInstace().AllData) keys.push_back(std::stoi(key));
        std::ranges::sort(keys);
        return keys;
    }();
    return gates;
}

const std::vector<int>& LogicTableGroup::GetSortedGroupIDs(int sceneID) {
    const std::vector<int>* groups = GroupsOf(sceneID);
    if (!groups) throw std::out_of_range(fmt::format("group 没有对应的scene {}", sceneID));
    return *groups;
}

// Throws also for a group that exists but belongs to another scene. The ids come in the order of
// the table row, on which front() and back() elsewhere in this struct rely.
const std::vector<int>& LogicTableGroup::GetSortedLittleZooIDs(int sceneID, int groupID) {
    const groupCell* group = groupConfig::getInstace().getCell(groupID);
    if (!group || group->scene != sceneID)
        throw std::out_of_range(fmt::format("group 没有对应的scene={} 或 group={}", sceneID, groupID));
    return group->startid;
}

// With groups 1, 2 and 5, group 2 leads to 5. Group 5 gives false, as does a group of another
// scene, and nextGroupID is then left as it was. A scene without groups throws.
bool LogicTableGroup::GetNextGroupID(int sceneID, int groupID, int& nextGroupID) {
    const std::vector<int>& groups = GetSortedGroupIDs(sceneID);
    const auto found = std::ranges::find(groups, groupID);
    if (found == groups.end() || found + 1 == groups.end()) return false;
    nextGroupID = found[1];
    return true;
}

// The list is ascending, so this is the lowest id, whatever the order of the table.
int LogicTableGroup::GetFirstGroupID(int sceneID) {
    const std::vector<int>* groups = GroupsOf(sceneID);
    return groups ? groups->front() : Const::Invalid_Int;
}

int LogicTableGroup::GetFirstLittleZooID(int sceneID) {
    const std::vector<int>* groups = GroupsOf(sceneID);
    return groups ? GroupOf(groups->front()).startid.front() : Const::Invalid_Int;
}

int LogicTableGroup::FindGroupID(int littleZooID) {
    for (const auto& [key, group] : groupConfig::getInstace().AllData)
        if (std::ranges::find(group.startid, littleZooID) != group.startid.end()) return std::stoi(key);
    return Const::Invalid_Int;
}

// Writes groupID as soon as the pen is found in a group, even if the answer is false; for an
// unknown pen it stays unchanged.
bool LogicTableGroup::IsLastLittleZooID(int littleZooID, int& groupID) {
    const int found = FindGroupID(littleZooID);
    if (found == Const::Invalid_Int) return false;
    groupID = found;
    return GroupOf(found).startid.back() == littleZooID;
}

// The && keeps GetNextGroupID from being asked unless the pen closes its group, so nextGroupID is
// written only together with true.
bool LogicTableGroup::IsTrigerLoadNextGroupID(int sceneID, int littleZooID, int& nextGroupID) {
    int groupID = Const::Invalid_Int;
    return IsLastLittleZooID(littleZooID, groupID) && GetNextGroupID(sceneID, groupID, nextGroupID);
}

int LogicTableGroup::GetSingleBuildingID(int sceneID, BuildingType buildingType) {
    for (const auto& [key, building] : buildupConfig::getInstace().AllData)
        if (building.buildtype == buildingType && building.scene == sceneID) return std::stoi(key);
    return Const::Invalid_Int;
}

const parkingCell* LogicTableParkingData::GetParkingCell(int sceneID) {
    for (const auto& [key, parking] : parkingConfig::getInstace().AllData)
        if (parking.scene == sceneID) return &parking;
    return nullptr;
}

const LogicTablePlayerGenius::Stage* LogicTablePlayerGenius::GetPlayerGeniusStageDic(int geniusStage) {
    // Holds pointers into the study table, whose rows therefore must not move. Within a stage they
    // keep the order of the table.
    static const auto stages = [] {
        std::map<int, Stage> stages;
        for (const auto& [key, study] : studyConfig::getInstace().AllData) stages[study.studystage].push_back(&study);
        return stages;
    }();
    const auto found = stages.find(geniusStage);
    return found == stages.end() ? nullptr : &found->second;
}

const studyCell* LogicTablePlayerGenius::GetPlayerGeniusStageList(int geniusStage, PlayerGeniusType geniusType) {
    if (const Stage* stage = GetPlayerGeniusStageDic(geniusStage))
        for (const studyCell* study : *stage)
            if (study->studytype == geniusType) return study;
    return nullptr;
}

const std::vector<SceneData>& LogicTableSceneData::GetSceneDataList() {
    static const std::vector<SceneData> scenes = [] {
        std::vector<SceneData> scenes;
        for (const auto& [key, scene] : sceneConfig::getInstace().AllData)
            scenes.push_back({std::stoi(key), scene.openstar});
        // Stable, so that scenes needing equally many stars keep the order of the table.
        std::ranges::stable_sort(scenes, {}, &SceneData::openStar);
        return scenes;
    }();
    return scenes;
}

const std::string& AnimalAnimation::GetRandomName() {
    const globalConfig& settings = globalConfig::getInstace();
    return Chance::Looks().Float() > 0.5f ? settings.AnimalPose : settings.AnimalIdle;
}
