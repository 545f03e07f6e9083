#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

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

    FIELDS(missionCell, nextid, nametranslate, nameremarks, description, tasktype, taskparam1, need, reward, skip,
           scene, taskparam2, isrerecordtime)
};

struct missionConfig : ConfigTable<missionConfig, missionCell> {
    static constexpr std::string_view Name = "missionConfig";
};
