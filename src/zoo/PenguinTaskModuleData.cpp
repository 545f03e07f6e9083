/*
 * Tells how far a task is and whether it is complete. Tasks about pens and animals are measured on
 * the saved zoo at the moment of asking, the others by a stored counter. SetDefault has to run
 * before a counted task is asked for, or GetTaskByID throws.
 */
#include "zoo/PenguinTaskModuleData.h"

#include <fmt/format.h>

#include <algorithm>

#include "config/zoo/buildupConfig.h"
#include "framework/Const.h"
#include "zoo/PlayerData.h"

void PenguinTaskModuleData::SetDefault() {
    using enum PenguinTaskType;
    // Adds only what is missing, so it can run on a loaded save without losing counts.
    for (const PenguinTaskType type :
         {GiftBoxTimes, BalloonRewardTimes, AnimalHeartTimes, ClickShopTimes, LifeBodyTimes, TimeTicketTimes})
        if (!GetTaskByType(type)) taskList.push_back({type, Const::Invalid_Int, 0, 0});
}

PenguinTask* PenguinTaskModuleData::GetTaskByType(PenguinTaskType taskType) {
    const auto found = std::ranges::find(taskList, taskType, &PenguinTask::taskType);
    // Points into taskList, so it holds only until the list grows.
    return found == taskList.end() ? nullptr : &*found;
}

PenguinTask PenguinTaskModuleData::GetTaskByID(int taskID) {
    const taskCell& row = taskConfig::getInstace().GetRow(taskID);
    // A measured task isn't stored; both process fields get the same value.
    const auto live = [&](int process) { return PenguinTask{row.tasktype, row.taskparam1, process, process}; };
    // A pen whose group hasn't come yet has no record.
    const auto pen = [&] {
        const PlayerZoo& zoo = SavedZoo();
        const int idx = zoo.GetPenguinLittleZooIDIndexOfDataIdx(row.taskparam1);
        return idx < 0 ? PenguinLittleZooModuleData{} : zoo.penguinLittleZooModuleDatas[size_t(idx)];
    };
    switch (row.tasktype) {
        case PenguinTaskType::UpgradeLittleZooLevel:
            return live(pen().level);
        case PenguinTaskType::OwnerNormalAnimal:
            return live(SavedZoo().GetTotalNormalAnimalNum());
        case PenguinTaskType::OpenLittleZoo:
            // Open or not becomes 1 or 0, to be compared with the need like a number.
            return live(pen().level > 0);
        case PenguinTaskType::UpgradeLittleZooStage:
            return live(pen().stage);
        default:
            // Returned as a copy. To count, change the one from GetTaskByType.
            if (const PenguinTask* counter = GetTaskByType(row.tasktype)) return *counter;
            throw std::out_of_range(fmt::format("没有找到任务数据{}", taskID));
    }
}

// Caps an animal task by what the pens of the current scene can hold, so that it can be reached: a
// need of 20 with pens for 5 and 8 becomes 13. Other tasks keep the need of their row.
int PenguinTaskModuleData::GetNeed(const taskCell& task) {
    if (task.tasktype != PenguinTaskType::OwnerNormalAnimal) return task.need;
    int places = 0;
    for (const auto& [key, pen] : buildupConfig::getInstace().AllData)
        if (pen.buildtype == BuildingType::LittleZoo && pen.scene == SavedZoo().currSceneID) places += pen.maxanimal;
    return std::min(task.need, places);
}

bool PenguinTaskModuleData::IsCurrTaskComplete() {
    return GetTaskByID(currTaskID).taskProcess1 >= GetNeed(taskConfig::getInstace().GetRow(currTaskID));
}
