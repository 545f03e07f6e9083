/*
 * Three stages build on one another here: what each pen pays, the sums per minute, and the rewards
 * made from the coin sum. Each stage holds a reference to the one it reads, and ZooIncomeData owns
 * them all and ties them together. Callers only read through the getters, which bring the values
 * up to date first.
 */
#pragma once
#include <map>

#include "config/bath/globalConfig.h"
#include "config/zoo/studyConfig.h"
#include "zoo/PlayerCoin.h"

// The incomes of the current scene, which the income module marks when they have changed; they are computed when
// somebody asks.

struct RefreshData {
    // Set from the start, so the first getter call computes the value.
    bool isDirty = true;
};

// What a pen pays each time.
struct PerTimeOneLittleZooIncome {
    MultiCoin coin;
    MultiCoin heart;
};

class RefreshPerTimeLittleZooIncome : public RefreshData {
public:
    const std::map<int, PerTimeOneLittleZooIncome>& GetIncome();  // of all open pens
    // The pointer stays good until Release(), since a recomputation changes the entries in place.
    const PerTimeOneLittleZooIncome* GetIncome(int littleZooID);  // null: it isn't open
    void Release();

private:
    std::map<int, PerTimeOneLittleZooIncome> income;
};

class RefreshPerMinsLittleZooIncome : public RefreshData {
public:
    explicit RefreshPerMinsLittleZooIncome(RefreshPerTimeLittleZooIncome& pens) : pens(pens) {}
    // Refresh() runs before the member is returned, and it computes both sums, so asking for the
    // other one afterwards costs nothing more.
    const MultiCoin& GetRefreshCoin() { return Refresh(), coin; }
    const MultiCoin& GetRefreshHeart() { return Refresh(), heart; }

private:
    void Refresh();
    RefreshPerTimeLittleZooIncome& pens;
    MultiCoin coin, heart;
};

// A reward worth some minutes of coins.
class RefreshPerMinsReward : public RefreshData {
public:
    RefreshPerMinsReward(RefreshPerMinsLittleZooIncome& perMins, int globalConfig::*minutes, PlayerGeniusType skill)
        : perMins(perMins), minutes(minutes), skill(skill) {}
    const MultiCoin& GetRefreshData();

private:
    RefreshPerMinsLittleZooIncome& perMins;
    // Says which setting to read, not its value: the setting is looked up at each recomputation.
    int globalConfig::*const minutes;
    const PlayerGeniusType skill;
    MultiCoin coin;
};

class ZooIncomeData {
public:
    ZooIncomeData() = default;
    // The members refer to one another, so the references in a copy would still point into the
    // object it was copied from.
    ZooIncomeData(const ZooIncomeData&) = delete;
    void SetDirty();
    void Release() { perTimeLittleZooIncome.Release(); }

    RefreshPerTimeLittleZooIncome perTimeLittleZooIncome;
    RefreshPerMinsLittleZooIncome perMinsLittleZooIncome{perTimeLittleZooIncome};
    RefreshPerMinsReward perMinsballoonReward{perMinsLittleZooIncome, &globalConfig::MoneyAcceleratekReward,
                                              PlayerGeniusType::GeniusSkillIncreaseBalloon};
    RefreshPerMinsReward perMinsGiftBoxReward{perMinsLittleZooIncome, &globalConfig::goldboxcoefficient,
                                              PlayerGeniusType::GeniusSkillIncreaseGiftBoxReward};
    RefreshPerMinsReward perMinsClickShop{perMinsLittleZooIncome, &globalConfig::Retailstorecoefficient,
                                          PlayerGeniusType::GeniusSkillIncreaseClickShop};
};
