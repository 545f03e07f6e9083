#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What a task asks for. Each kind has a row in BathTaskModule.cpp, and one in UItask_Bath.cpp if "Go" leads somewhere.
enum class BathTask_Enum {
    None = 0,
    CollectVendingMachine = 1,
    ServicesPriceUp = 2,  // a room's income level
    ServicesAreaAdd = 3,  // its seats
    ServicesCDUp = 4,     // its speed level
    BuildTargetServices = 5,
    UpgradeLocker = 6,    // the changing room
    UpgradeBathPool = 7,  // the customer flow
    AddCashier = 8,
    OpenNewServicesInScene = 9,  // a stage
    OpenUIOverview = 10,
};

// The chain of tasks, in the order in which they are given.
struct bath_taskCell {
    std::string title;  // text key
    std::string tips;   // text key
    BathTask_Enum tasktype{};
    int taskparam1 = 0;  // building id or stage, else -1
    std::string nameremarks;
    int need = 0;        // the value to reach
    int rewardtype = 0;  // 0: coins, 1: diamonds
    int skip = 0;
    int scene = 0;
    int taskparam2 = 0;
    std::string nametranslate;
    int reward = 0;

    FIELDS(bath_taskCell, title, tips, tasktype, taskparam1, nameremarks, need, rewardtype, skip, scene, taskparam2,
           nametranslate, reward)
};

struct bath_taskConfig : ConfigTable<bath_taskConfig, bath_taskCell> {
    static constexpr std::string_view Name = "bath_taskConfig";
};
