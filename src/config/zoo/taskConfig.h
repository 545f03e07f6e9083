#pragma once
#include "config/ConfigTable.h"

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

    template <class V>
    static void Fields(V& v) {
        v("nextid", &taskCell::nextid);
        v("description", &taskCell::description);
        v("icon", &taskCell::icon);
        v("tasktype", &taskCell::tasktype);
        v("taskparam1", &taskCell::taskparam1);
        v("nameremarks", &taskCell::nameremarks);
        v("need", &taskCell::need);
        v("reward", &taskCell::reward);
        v("isrerecordtime", &taskCell::isrerecordtime);
        v("skip", &taskCell::skip);
        v("scene", &taskCell::scene);
        v("taskparam2", &taskCell::taskparam2);
        v("nametranslate", &taskCell::nametranslate);
    }
};

struct taskConfig : ConfigTable<taskConfig, taskCell> {
    static constexpr std::string_view Name = "taskConfig";
};
