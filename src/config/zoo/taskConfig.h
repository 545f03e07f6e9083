#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What a task asks for.
enum class PenguinTaskType {
    UpgradeLittleZooLevel = 1,
    OwnerNormalAnimal = 2,
    GiftBoxTimes = 3,
    BalloonRewardTimes = 4,
    AnimalHeartTimes = 5,
    ClickShopTimes = 6,
    LifeBodyTimes = 7,
    TimeTicketTimes = 8,
    OpenLittleZoo = 9,
    UpgradeLittleZooStage = 10,
};

// The zoo's chain of tasks.
struct taskCell {
    int nextid = 0;           // -1: the last one
    std::string description;  // text key
    std::string icon;         // of the reward
    PenguinTaskType tasktype{};
    int taskparam1 = 0;  // the pen, else -1
    std::string nameremarks;
    int need = 0;            // the value to reach
    int reward = 0;          // item
    int isrerecordtime = 0;  // 1: counted from the start of the task
    int skip = 0;
    int scene = 0;
    int taskparam2 = 0;
    std::string nametranslate;

    FIELDS(taskCell, nextid, description, icon, tasktype, taskparam1, nameremarks, need, reward, isrerecordtime, skip,
           scene, taskparam2, nametranslate)
};

struct taskConfig : ConfigTable<taskConfig, taskCell> {
    static constexpr std::string_view Name = "taskConfig";
};
