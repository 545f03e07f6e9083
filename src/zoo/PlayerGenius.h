#pragma once
#include "config/zoo/studyConfig.h"
#include "engine/Fields.h"
#include "zoo/PlayerCoin.h"

// A study skill: its level and what it multiplies by.
struct PlayerGeniusSkill {
    PlayerGeniusType playerGeniusType{};
    int level = 0;
    bool isRateBigData = false;  // which of the two rates counts
    MultiCoin rateBigData;
    double rateNormalData = 1;
    FIELDS(PlayerGeniusSkill, playerGeniusType, level, isRateBigData, rateBigData, rateNormalData)

    BigInt Raise(const BigInt& income, int unit = 1) const;  // unit: the rate that leaves it as it is
    void SetRate();                                          // what its level brings
};

// What the player has studied.
class PlayerGenius {
public:
    int geniusPoint = 0;  // to spend
    int geniusStage = 1;
    std::vector<PlayerGeniusSkill> skills;  // types 1 to 9 in their order
    FIELDS(PlayerGenius, geniusPoint, geniusStage, skills)

    void SetDefault();
    PlayerGeniusSkill& GetSkill(PlayerGeniusType type) { return skills[size_t(type) - 1]; }
    void StrToBigint();
    void FillSkills();  // puts them in their order and adds those that are missing
    void Mend();        // the same, and what they multiply by follows from their levels
};
