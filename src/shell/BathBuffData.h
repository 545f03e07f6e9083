#pragma once
#include <memory>
#include <vector>

#include "bath/Buff.h"
#include "engine/Fields.h"
#include "engine/Time.h"

using BuffList = std::vector<std::shared_ptr<Buff>>;

// The timed boosts of the save, and what it knows of the time away.
class BathBuffData {
public:
    int64_t lastLogoutTime = Clock::Now();
    int LastLogingDate_Day = Clock::Today().day;
    bool isLoadingShowOffline = false;
    int offlineTime = 0;              // seconds that pay
    int offlineDoubleInComeTime = 0;  // of them with doubled income
    float buffRatioCoinInComeMul = 1;
    float buffRatioCoinInComeAdd = 0;
    float buffRatioPassengerMul = 1;
    BuffList buffList;
    BuffList offlineBuffList;
    int64_t lastLogoutTimeUTC = 0;  // the same moment in every time zone; 0: a save that doesn't know it
    FIELDS(BathBuffData, lastLogoutTime, LastLogingDate_Day, isLoadingShowOffline, offlineTime, offlineDoubleInComeTime,
           buffRatioCoinInComeMul, buffRatioCoinInComeAdd, buffRatioPassengerMul, buffList, offlineBuffList,
           lastLogoutTimeUTC)

    float BuffRatioInComeMul() const { return buffRatioCoinInComeMul + buffRatioCoinInComeAdd; }
    float buffRatioCDSpeedAdd() const;  // the factor on service times, 1 without a boost
    double GetBuffCD(float buffValue, BuffType type) const;
    Buff* GetBuff(BuffType type) const;
    double GetSpeedFastSingleTime() const;

    // An absence begins when the game was last played, and ends when it is counted.
    void Logout();                // it was played until now
    int64_t SecondsAway() const;  // since then
    bool IsAway() const;          // long enough to be paid
    int GetOfflineSecond();       // whole seconds away that pay; 0 when they are too few
    void ComputerOfflineDoubleInComeTime();

    // Nobody calls these yet.
    double GetDoubleBuffSingleTime() const;
    float GetDoubleBuffMaxTime() const;
};

// The counters with a cool-down of the save.
class BathDeBuffData {
public:
    std::vector<std::shared_ptr<DeBuff>> deBuffList;
    FIELDS(BathDeBuffData, deBuffList)

    void AddDeBuff(std::shared_ptr<DeBuff> deBuff) { deBuffList.push_back(std::move(deBuff)); }
    DeBuff* GetDeBuff(DeBuffType type) const;

    // Nobody calls these yet.
    double GetDeBuffCD(DeBuffType type) const;
};
