#pragma once
#include "engine/Fields.h"
#include "framework/Countdowns.h"

enum class BuffType;  // bath_buffConfig.h

// A boost that runs for some time. The running list and the saved one share their elements.
class Buff : public TickBase {
public:
    int buffID = 0;
    DoubleCD CD;
    BuffType buffType{};
    float buffVal = 0;  // the strength; for added income the number of stacks
    bool couldCombine = false;
    float maxTime = 0;
    FIELDS(Buff, buffID, CD, buffType, buffVal, couldCombine, maxTime)

    void Init(int id);
    void Init(const Buff& running, double leftTime);  // its copy, for the time away in which it ran
    void BuffCombine(const Buff& other);
    bool IsVaild() const { return !CD.IsFinish(); }
    bool IsKnown() const;  // the table has such a one: a damaged save may hold others
    void Tick(int deltaTimeMS) override { CD.Tick(deltaTimeMS); }
};

// What a counter counts.
enum class DeBuffType { DoubleADReward = 0 };

// A counter with a cool-down: adverts watched until the next diamonds.
class DeBuff : public TickBase {
public:
    DoubleCD CD;
    DeBuffType buffType{};
    float buffVal = 0;
    float buffReward = 0;
    FIELDS(DeBuff, CD, buffType, buffVal, buffReward)

    void Init(int type, float val, double cdTime);
    bool IsVaild() const { return !CD.IsFinish(); }
    void Tick(int deltaTimeMS) override { CD.Tick(deltaTimeMS); }
};
