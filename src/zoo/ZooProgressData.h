#pragma once
#include <vector>

#include "engine/Fields.h"
#include "framework/Const.h"

// What the save knows of the guide missions and the world map. Both records have two generations; the older one is
// emptied when a save is loaded.

struct GuideMissionPlayerData {
    struct MissionProgress {
        int sceneId = Const::Invalid_Int;
        int currTaskId = Const::Invalid_Int;
        FIELDS(MissionProgress, sceneId, currTaskId)
    };
    struct TaskState {
        int taskId = 0;
        int progress = 0;
        int isCleared = 0;
        FIELDS(TaskState, taskId, progress, isCleared)
    };
    using MissionProgressMSS = MissionProgress;
    using TaskStateMSS = TaskState;

    int isFirst = 1;
    int selfGuideComplete = 0;
    std::vector<MissionProgress> missionProgress;
    std::vector<TaskState> taskStates;
    FIELDS(GuideMissionPlayerData, isFirst, selfGuideComplete, missionProgress, taskStates)
};
using GuideMissionPlayerDataMSS = GuideMissionPlayerData;

struct ScenePlayerData {
    struct SceneState {
        int sceneId = 0;
        int unlocked = 0;
        int browsed = 0;
        int enterCount = 0;
        FIELDS(SceneState, sceneId, unlocked, browsed, enterCount)
    };
    using SceneStateMSS = SceneState;

    int isFirst = 1;
    std::vector<SceneState> sceneStates;
    FIELDS(ScenePlayerData, isFirst, sceneStates)
};
using ScenePlayerDataMSS = ScenePlayerData;
