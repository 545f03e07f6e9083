#pragma once
#include "config/ConfigTable.h"

// What a mission asks for. Rows with other numbers can't be fulfilled.
enum class TaskType {
    Unknown = 0,
    ParkingLevelup = 1,
    EntryGateLevelup = 2,
    LittleZooLevelup = 3,
    LittleZooVisit = 4,
    AdWatch = 5,
    OpenNewLittleZoo = 6,
};

// The guide missions of the first scene, one after another.
struct missionCell {
    int nextid = 0;  // no such row: the last one
    std::string nametranslate;
    std::string nameremarks;
    std::string description;
    TaskType tasktype{};
    std::string taskparam1;  // building id, or the advert that counts
    int need = 0;            // the value to reach
    std::string reward;      // item
    int skip = 0;
    int scene = 0;
    int taskparam2 = 0;  // which level of the building counts
    int isrerecordtime = 0;

    template <class V>
    static void Fields(V& v) {
        v("nextid", &missionCell::nextid);
        v("nametranslate", &missionCell::nametranslate);
        v("nameremarks", &missionCell::nameremarks);
        v("description", &missionCell::description);
        v("tasktype", &missionCell::tasktype);
        v("taskparam1", &missionCell::taskparam1);
        v("need", &missionCell::need);
        v("reward", &missionCell::reward);
        v("skip", &missionCell::skip);
        v("scene", &missionCell::scene);
        v("taskparam2", &missionCell::taskparam2);
        v("isrerecordtime", &missionCell::isrerecordtime);
    }
};

struct missionConfig : ConfigTable<missionConfig, missionCell> {
    static constexpr std::string_view Name = "missionConfig";
};
