/*
 * Joins the mission table with the saved progress of the player. The GuideMissionUtil part reads a
 * row's parameters according to its type; the GuideMissionModel part looks up rows and saved
 * records by id and compares progress with goal. Nothing is cached: each call goes to the table or
 * the save again, and the setters write straight into the save. Rows count only while their scene
 * is the current one, so the same id can have a row in one scene and none in another.
 */
#include "zoo/GuideMissionModel.h"

#include <algorithm>
#include <charconv>
#include <limits>

#include "config/zoo/sceneConfig.h"
#include "shell/GlobalDataManager.h"
#include "zoo/PlayerData.h"

namespace {
GuideMissionPlayerDataMSS& Saved() { return SavedZoo().guideMissionPlayerDataMSS; }

// The whole text must be a number: "12" gives 12, but "12a" gives 0. A number too large for an int
// also gives 0, since from_chars then leaves the variable alone.
int ToInt(const std::string& text) {
    int number = 0;
    const char* end = text.data() + text.size();
    return std::from_chars(text.data(), end, number).ptr == end ? number : 0;
}

// Gives the first match as a pointer into the vector, which is no longer valid once the vector has
// to grow.
template <class Record>
Record* Find(std::vector<Record>& list, int Record::*id, int wanted) {
    const auto found = std::ranges::find(list, wanted, id);
    return found == list.end() ? nullptr : &*found;
}

// One of a building's three levels.
int LevelOf(int property, std::initializer_list<int> levels) {
    // Properties count from 1: with levels 4, 7 and 1, property 2 gives 7, while 0 and 4 give 0.
    return property >= 1 && property <= int(levels.size()) ? levels.begin()[property - 1] : 0;
}

int LevelOfGate(const missionCell& row) {
    EntryGateData_MS& gates = ZooPlayer().GetEntryDateDataIDIndexOfDataIdx();
    // Property 1 is the ticket level that all gates share, property 2 the level of the one window
    // the row names. A window that isn't in the save counts as level 0.
    const GateData* window = Find(gates.entryGateList, &GateData::entryID, GuideMissionUtil::GetEntryGateId(&row));
    return LevelOf(row.taskparam2, {gates.entryTicketsLevel, window ? window->level : 0});
}

int LevelOfPen(const missionCell& row) {
    const LittleZooModuleDataMSS* pen = Find(SavedZoo().littleZooModuleDatasMSS, &LittleZooModuleDataMSS::littleZooID,
                                             GuideMissionUtil::GetLittleZooId(&row));
    return pen ? LevelOf(row.taskparam2, {pen->littleZooTicketsLevel, pen->littleZooVisitorSeatLevel,
                                          pen->littleZooEnterVisitorSpawnLevel})
               : 0;
}
}  // namespace

// ---- GuideMissionUtil

int GuideMissionUtil::ParseBuildingProperty(const missionCell* row) {
    const TaskType type = ParseTaskType(row);
    // The level-up types must stay neighbours in TaskType, as any value between the two ends
    // passes for one. Unknown must stay outside them: a null row has that type, and the row is
    // read after the test.
    return type >= TaskType::ParkingLevelup && type <= TaskType::LittleZooLevelup ? row->taskparam2 : 0;
}

int GuideMissionUtil::GetEntryGateId(const missionCell* row) {
    return ParseTaskType(row) == TaskType::EntryGateLevelup ? ToInt(row->taskparam1) : Const::Invalid_Int;
}

int GuideMissionUtil::GetLittleZooId(const missionCell* row) {
    const TaskType type = ParseTaskType(row);
    const bool isOfPen = type == TaskType::LittleZooLevelup || type == TaskType::LittleZooVisit;
    return isOfPen ? ToInt(row->taskparam1) : Const::Invalid_Int;
}

int GuideMissionUtil::GetBuildingId(const missionCell* row) {
    return row && row->tasktype != TaskType::AdWatch ? ToInt(row->taskparam1) : Const::Invalid_Int;
}

std::string GuideMissionUtil::GetAdTag(const missionCell* row) {
    return ParseTaskType(row) == TaskType::AdWatch ? row->taskparam1 : "";
}

// ---- GuideMissionModel

int GuideMissionModel::currSceneId() { return SavedZoo().currSceneID; }
int GuideMissionModel::firstTaskId() { return sceneConfig::getInstace().GetRow(currSceneId()).missionstart; }
bool GuideMissionModel::isFirstGuide() { return Saved().isFirst > 0; }
void GuideMissionModel::SetFirstGuide(bool isFirst) { Saved().isFirst = isFirst; }
bool GuideMissionModel::selfGuideComplete() { return Saved().selfGuideComplete > 0; }
void GuideMissionModel::SetSelfGuideComplete(bool isComplete) { Saved().selfGuideComplete = isComplete; }

int GuideMissionModel::currTaskId() {
    const auto* progress = GetMissionProgress(currSceneId());
    return progress ? progress->currTaskId : Const::Invalid_Int;
}

void GuideMissionModel::SetCurrTaskId(int taskId) {
    // A scene gets its record with its first mission; later ones overwrite the id, so there is one
    // record for each scene.
    if (auto* progress = GetMissionProgress(currSceneId()))
        progress->currTaskId = taskId;
    else
        Saved().missionProgress.push_back({currSceneId(), taskId});
}

GuideMissionPlayerDataMSS::MissionProgressMSS* GuideMissionModel::GetMissionProgress(int sceneId) {
    return Find(Saved().missionProgress, &GuideMissionPlayerDataMSS::MissionProgressMSS::sceneId, sceneId);
}

GuideMissionPlayerDataMSS::TaskStateMSS* GuideMissionModel::GetTaskState(int taskId) {
    return Find(Saved().taskStates, &GuideMissionPlayerDataMSS::TaskStateMSS::taskId, taskId);
}

const missionCell* GuideMissionModel::GetTaskCell(int taskId) {
    const missionCell* row = missionConfig::getInstace().getCell(taskId);
    // A mission of another scene is treated like one that doesn't exist, which also puts its goal
    // out of reach.
    return row && row->scene == currSceneId() ? row : nullptr;
}

int GuideMissionModel::GetTaskGoal(int taskId) {
    const missionCell* row = GetTaskCell(taskId);
    return row ? row->need : std::numeric_limits<int>::max();
}

bool GuideMissionModel::GetTaskProgress(int taskId, int& progress, int& goal) {
    const auto* state = GetTaskState(taskId);
    progress = state ? state->progress : 0;
    goal = GetTaskGoal(taskId);
    return progress >= goal;
}

void GuideMissionModel::SetTaskProgress(int taskId, int progress) {
    auto* state = GetTaskState(taskId);
    // The record is made here, on the first progress of a mission. SetTaskCleared makes none, so
    // it has no effect on a mission that never came through here.
    if (!state) state = &Saved().taskStates.emplace_back(taskId, 0, 0);
    // Held at the goal: a building at level 25 saves 10 when 10 are needed. A lower value than the
    // saved one does replace it.
    state->progress = std::min(progress, GetTaskGoal(taskId));
}

void GuideMissionModel::SetTaskCleared(int taskId) {
    if (auto* state = GetTaskState(taskId)) state->isCleared = 1;
}

bool GuideMissionModel::IsTaskCleared(int taskId) {
    const auto* state = GetTaskState(taskId);
    return state && state->isCleared > 0;
}

bool GuideMissionModel::IsAllTasksCleared() {
    // The table is keyed by text, hence ToInt. A mission never received counts as not cleared, and
    // a scene without missions as all cleared.
    return std::ranges::all_of(missionConfig::getInstace().AllData, [](const auto& mission) {
        return mission.second.scene != currSceneId() || IsTaskCleared(ToInt(mission.first));
    });
}

int GuideMissionModel::ResolveTaskProgress(int taskId) {
    const missionCell* row = GetTaskCell(taskId);
    // A missing row has type Unknown and ends in the default case, so the other cases can read the
    // row without a test.
    switch (GuideMissionUtil::ParseTaskType(row)) {
        case TaskType::ParkingLevelup: {
            const ParkingCenterData_MS& parking = ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx();
            return LevelOf(row->taskparam2,
                           {parking.parkingProfitLevel, parking.parkingSpaceLevel, parking.parkingEnterCarSpawnLevel});
        }
        case TaskType::EntryGateLevelup:
            return LevelOfGate(*row);
        case TaskType::LittleZooLevelup:
            return LevelOfPen(*row);
        default:
            return 0;
    }
}

const itemCell* GuideMissionModel::GetTaskRewardItem(int taskId) {
    const missionCell* row = GetTaskCell(taskId);
    return row ? itemConfig::getInstace().getCell(row->reward) : nullptr;
}

void GuideMissionModel::GetTaskReward(int taskId, int& kind, BigInt& amount) {
    kind = int(ItemType::Coin);
    if (const itemCell* item = GetTaskRewardItem(taskId)) amount = item->itemval;
}
