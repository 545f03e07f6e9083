#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What study points are spent on.
enum class PlayerGeniusType {
    UpgradeGeniusStage = 0,
    GeniusSkillIncreaseBalloon = 1,
    GeniusSkillReduceUpgradeLittileZoo = 2,
    GeniusSkillIncreaseGiftBoxReward = 3,
    GeniusSkillReduceBuyAnimal = 4,
    GeniusSkillIncreaseAllLittleZooCoin = 5,
    GeniusSkillIncreaseHeart = 6,
    GeniusSkillIncreaseDoubleHeartP = 7,
    GeniusSkillIncreaseOfflineReward = 8,
    GeniusSkillIncreaseClickShop = 9,
};

constexpr std::string_view NameOf(PlayerGeniusType type) {
    constexpr std::string_view names[] = {"UpgradeGeniusStage",
                                          "GeniusSkillIncreaseBalloon",
                                          "GeniusSkillReduceUpgradeLittileZoo",
                                          "GeniusSkillIncreaseGiftBoxReward",
                                          "GeniusSkillReduceBuyAnimal",
                                          "GeniusSkillIncreaseAllLittleZooCoin",
                                          "GeniusSkillIncreaseHeart",
                                          "GeniusSkillIncreaseDoubleHeartP",
                                          "GeniusSkillIncreaseOfflineReward",
                                          "GeniusSkillIncreaseClickShop"};
    return names[int(type)];
}

// The study skills by stage, five in each: how far a skill can be studied while the stage lasts, and what it brings.
struct studyCell {
    int studystage = 0;  // 1 to 21
    PlayerGeniusType studytype{};
    int lowerlimit = 0;  // levels
    int upperlimit = 0;
    int upgradelevel = 0;       // from one to the other
    int studycast = 0;          // study points for each level
    float advance = 0;          // what each level adds
    std::string value;          // effect at upperlimit, a decimal number
    std::string previousvalue;  // effect at lowerlimit

    FIELDS(studyCell, studystage, studytype, lowerlimit, upperlimit, upgradelevel, studycast, advance, value,
           previousvalue)
};

struct studyConfig : ConfigTable<studyConfig, studyCell> {
    static constexpr std::string_view Name = "studyConfig";
};
