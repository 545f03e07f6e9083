#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What a permanent upgrade changes.
enum class TypePermanentBuff {
    BatherMoveSpeed = 0,          // factor on the walking speed
    Vending = 1,                  // factor on the vending machine's reward
    QuickMoney = 2,               // factor on the quick money
    CDSpeedBuff = 3,              // seconds of the speed boost
    DoubleInComeBuff = 4,         // added to the stacking income boost, and to the seconds of the doubled income
    OfflineRewardDuration = 5,    // seconds of absence that count
    CheckOutCD = 6,               // factor on the payments in a minute
    SerivceCD = 7,                // factor on the services in a minute of one room
    ServiceUpgradeInComeFee = 8,  // cut of one room's income upgrade fee
    AddBathHouseMaxService = 9,   // places in the changing room
};

// The permanent upgrades that diamonds buy.
struct bath_superupgradeCell {
    std::string name;  // text key
    std::string tips;  // text key
    std::string icon;
    TypePermanentBuff buildtype{};
    int buildid = 0;  // -1: the whole bath house
    int active = 0;   // 1: in use
    int levelmax = 0;
    float lv1effect = 0;
    int lv1cost = 0;
    float lv2effect = 0;
    int lv2cost = 0;
    float lv3effect = 0;
    int lv3cost = 0;
    float lv4effect = 0;
    int lv4cost = 0;
    float lv5effect = 0;
    int lv5cost = 0;
    float lv6effect = 0;
    int lv6cost = 0;
    float lv7effect = 0;
    int lv7cost = 0;
    float lv8effect = 0;
    int lv8cost = 0;
    float lv9effect = 0;
    int lv9cost = 0;
    float lv10effect = 0;
    int lv10cost = 0;

    // The whole effect of a level and the diamonds that it costs. Level 0 has none; there is no level above 10.
    struct Level {
        float effect = 0;
        int cost = 0;
    };
    Level GetLevel(int level) const {
        static constexpr std::pair<float bath_superupgradeCell::*, int bath_superupgradeCell::*> columns[] = {
            {&bath_superupgradeCell::lv1effect, &bath_superupgradeCell::lv1cost},
            {&bath_superupgradeCell::lv2effect, &bath_superupgradeCell::lv2cost},
            {&bath_superupgradeCell::lv3effect, &bath_superupgradeCell::lv3cost},
            {&bath_superupgradeCell::lv4effect, &bath_superupgradeCell::lv4cost},
            {&bath_superupgradeCell::lv5effect, &bath_superupgradeCell::lv5cost},
            {&bath_superupgradeCell::lv6effect, &bath_superupgradeCell::lv6cost},
            {&bath_superupgradeCell::lv7effect, &bath_superupgradeCell::lv7cost},
            {&bath_superupgradeCell::lv8effect, &bath_superupgradeCell::lv8cost},
            {&bath_superupgradeCell::lv9effect, &bath_superupgradeCell::lv9cost},
            {&bath_superupgradeCell::lv10effect, &bath_superupgradeCell::lv10cost},
        };
        if (level == 0) return {};
        if (level < 0 || level > 10) return {-1, 0};
        auto [effect, cost] = columns[level - 1];
        return {this->*effect, this->*cost};
    }

    FIELDS(bath_superupgradeCell, name, tips, icon, buildtype, buildid, active, levelmax, lv1effect, lv1cost, lv2effect,
           lv2cost, lv3effect, lv3cost, lv4effect, lv4cost, lv5effect, lv5cost, lv6effect, lv6cost, lv7effect, lv7cost,
           lv8effect, lv8cost, lv9effect, lv9cost, lv10effect, lv10cost)
};

struct bath_superupgradeConfig : ConfigTable<bath_superupgradeConfig, bath_superupgradeCell> {
    static constexpr std::string_view Name = "bath_superupgradeConfig";
};
