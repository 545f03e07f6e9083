#pragma once
#include <vector>

#include "config/zoo/taskConfig.h"
#include "engine/Fields.h"
#include "shell/GameConst.h"

// How far a task is, or what a counter has counted.
struct PenguinTask {
    PenguinTaskType taskType{};
    int taskParam1 = 0;
    int taskProcess1 = 0;  // compared with the need of the task
    int taskProcess2 = 0;
    FIELDS(PenguinTask, taskType, taskParam1, taskProcess1, taskProcess2)
};

// Where the player is in the zoo's chain of tasks.
class PenguinTaskModuleData {
public:
    int currTaskID = GameConst::First_TaskID;
    std::vector<PenguinTask> taskList;  // the counters of the tasks that count events
    bool isCompleteLastTask = false;
    FIELDS(PenguinTaskModuleData, currTaskID, taskList, isCompleteLastTask)

    void SetDefault();  // adds the counters that are missing

    PenguinTask* GetTaskByType(PenguinTaskType taskType);  // null: what counts is the zoo itself
    PenguinTask GetTaskByID(int taskID);
    static int GetNeed(const taskCell& task);  // never more animals than the pens hold
    bool IsCurrTaskComplete();
};
