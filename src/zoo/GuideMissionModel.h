#pragma once
#include "config/zoo/itemConfig.h"
#include "config/zoo/missionConfig.h"
#include "zoo/ZooProgressData.h"

// What a mission row asks for. Rows of another kind, and none at all, give 0, -1 or an empty text.
struct GuideMissionUtil {
    static TaskType ParseTaskType(const missionCell* row) { return row ? row->tasktype : TaskType::Unknown; }
    static int ParseBuildingProperty(const missionCell* row);
    static int GetEntryGateId(const missionCell* row);
    static int GetLittleZooId(const missionCell* row);
    static int GetBuildingId(const missionCell* row);
    static std::string GetAdTag(const missionCell* row);

    // Nobody calls these yet.
    static int ParseParkingProperty(const missionCell* row) { return Property(row, TaskType::ParkingLevelup); }
    static int ParseEntryGateProperty(const missionCell* row) { return Property(row, TaskType::EntryGateLevelup); }
    static int ParseLittleZooProperty(const missionCell* row) { return Property(row, TaskType::LittleZooLevelup); }

private:
    static int Property(const missionCell* row, TaskType type) {
        return ParseTaskType(row) == type ? row->taskparam2 : 0;
    }
};

// The missions of the zoo's current scene and how far its player is: the table and the save, seen together.
struct GuideMissionModel {
    static int currSceneId();
    static int currTaskId();  // -1: the scene has received none
    static void SetCurrTaskId(int taskId);
    static int firstTaskId();
    static void SetFirstGuide(bool isFirst);

    static GuideMissionPlayerDataMSS::MissionProgressMSS* GetMissionProgress(int sceneId);  // null: none
    static GuideMissionPlayerDataMSS::TaskStateMSS* GetTaskState(int taskId);               // null: never received
    static const missionCell* GetTaskCell(int taskId);                                      // null: not of this scene

    static int GetTaskGoal(int taskId);                                 // out of reach when there is no such mission
    static bool GetTaskProgress(int taskId, int& progress, int& goal);  // true: the goal is reached
    static void SetTaskProgress(int taskId, int progress);
    static void SetTaskCleared(int taskId);
    static bool IsTaskCleared(int taskId);       // its reward has been taken
    static int ResolveTaskProgress(int taskId);  // as the zoo stands; 0 for what is counted

    // Nobody calls these yet.
    static bool isFirstGuide();
    static bool selfGuideComplete();
    static void SetSelfGuideComplete(bool isComplete);
    static bool IsAllTasksCleared();
    static const itemCell* GetTaskRewardItem(int taskId);
    static void GetTaskReward(int taskId, int& kind, BigInt& amount);  // without a reward the amount stays as it is
};
