#pragma once
#include <vector>

#include "framework/Const.h"

// What the save knows of the guide missions and the world map. Both records have two generations; the older one is
// emptied when a save is loaded.

struct GuideMissionPlayerData {
    struct MissionProgress {
        int sceneId = Const::Invalid_Int;
        int currTaskId = Const::Invalid_Int;
        template <class V>
        static void Fields(V& v) {
            v("sceneId", &MissionProgress::sceneId);
            v("currTaskId", &MissionProgress::currTaskId);
        }
    };
    struct TaskState {
        int taskId = 0;
        int progress = 0;
        int isCleared = 0;
        template <class V>
        static void Fields(V& v) {
            v("taskId", &TaskState::taskId);
            v("progress", &TaskState::progress);
            v("isCleared", &TaskState::isCleared);
        }
    };
    using MissionProgressMSS = MissionProgress;
    using TaskStateMSS = TaskState;

    int isFirst = 1;
    int selfGuideComplete = 0;
    std::vector<MissionProgress> missionProgress;
    std::vector<TaskState> taskStates;
    template <class V>
    static void Fields(V& v) {
        v("isFirst", &GuideMissionPlayerData::isFirst);
        v("selfGuideComplete", &GuideMissionPlayerData::selfGuideComplete);
        v("missionProgress", &GuideMissionPlayerData::missionProgress);
        v("taskStates", &GuideMissionPlayerData::taskStates);
    }
};
using GuideMissionPlayerDataMSS = GuideMissionPlayerData;

struct ScenePlayerData {
    struct SceneState {
        int sceneId = 0;
        int unlocked = 0;
        int browsed = 0;
        int enterCount = 0;
        template <class V>
        static void Fields(V& v) {
            v("sceneId", &SceneState::sceneId);
            v("unlocked", &SceneState::unlocked);
            v("browsed", &SceneState::browsed);
            v("enterCount", &SceneState::enterCount);
        }
    };
    using SceneStateMSS = SceneState;

    int isFirst = 1;
    std::vector<SceneState> sceneStates;
    template <class V>
    static void Fields(V& v) {
        v("isFirst", &ScenePlayerData::isFirst);
        v("sceneStates", &ScenePlayerData::sceneStates);
    }
};
using ScenePlayerDataMSS = ScenePlayerData;
