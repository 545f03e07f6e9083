#pragma once
#include <array>
#include <string>

#include "bath/Queues.h"
#include "shell/BathCoin.h"
#include "shell/GameConst.h"

struct BathServiceDecoration;
struct bath_buildupCell;
struct bath_decorateCell;

// One built service room: levels, fees, what a customer pays, its seats and its line.
class ModelService : public WaitingLine, public Seats {
public:
    int buildingID = 0;
    int serviceCD = 0;  // milliseconds
    float serviceCDPerMinu = 0;
    int cdLv = 1;
    BathCoin inCome;        // of one customer
    BathCoin inComePerMin;  // set by the stage's income model
    int inComeLv = 1;
    std::string name, zoneName, zoneDesc;  // of the room and of its level band

    void Init(int buildingID, int incomeLv, int maxServiceQueue, int maxWaitQueue, int cdLv);
    void RefreshDecorate();
    void RefreshIncome();
    BigInt InComeAt(float incomeRatio) const;  // of one customer, under other boosts
    void RefreshCD();
    void RefreshZoneInfo();
    BathCoin GetUpgradeIncomeFee() const;
    BathCoin GetUpgradeCDLvFee() const;
    BathCoin GetUpgradeMaxServiceFee() const;  // of the next seat; 0 when all stand
    void UpgradeIncomeFeeLv() { inComeLv++; }
    void UpgradeCDLv() { cdLv++; }
    void UpgradeMaxServiceLv() { AddSeat(); }
    const bath_buildupCell& Cell() const { return *cell; }

    // The house was busy before its player came: the first bathers are found in the middle of a long service, evenly
    // over the seats.
    void BeBusy();
    float ShareDone(int seat);  // how much of it is over when a bather takes this seat

    static int GetDecorationPK(int building, int decoration) { return building * 100 + decoration; }
    const bath_decorateCell& DecorationRow(int decoration) const;
    const BathServiceDecoration& Decoration(int decoration) const;
    float GetDecorationProfit(int decoration) const { return decorationProfitList.at(size_t(decoration)); }
    int GetComposeDecorationConsume(int decoration) const;  // fragments for the next level
    const std::string& GetDecorationIconPath(int decoration) const;
    const std::string& GetDecorationScenePath(int decoration) const;
    std::string GetChangeDecorationScene(int decoration) const;  // the new look when the level just reached begins one
    bool CouldShowDecorationRedPoint() const;

private:
    size_t Look(int decoration) const;

    const bath_buildupCell* cell = nullptr;
    std::vector<float> sharesDone;  // by seat; 0: somebody has sat there
    std::array<float, GameConst::maxDecorationPerService> decorationProfitList{1, 1, 1, 1};
};
