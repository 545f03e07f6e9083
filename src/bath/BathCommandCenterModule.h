#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

class ModelCheckOut;

// The arbiter of the bath house: bathers ask it for places, pages for purchases. It decides against the models, changes
// them at once, and answers by message; a request that it refuses silently is not answered. Keeps no state of its own.
class BathCommandCenterModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

private:
    // Bathers: changing room, pool, rooms, counters.
    void OnBatherApplyBathHouseHold(const BathService& message);
    void OnBatherApplyBathHouse(const BathService& message);
    void OnBatherApplyFinishBathHouse(const BathService& message);
    void OnBatherWaitOnTopApplyBathHouse(const BathService& message);
    void OnBatherApplyBathPoolHold(const MessageInt& message);
    void OnBatherApplyBathPool(const BathService& request);
    void OnBatherApplyFullBathPool();
    void OnBatherApplyServiceHold(const BathEntityAndIntList& request);
    void OnBatherApplyService(const BathService& message);
    void OnBatherApplyFinishService(const BathService& message);
    void OnBatherWaitOnTopApplyService(const BathService& message);
    void OnBatherApplyCheckOutHold(const MessageInt& message);
    void OnBatherApplyCheckOut(const BathService& message);
    void OnBatherApplyFinishCheckOut(const BathService& message);
    void OnBatherWaitOnTopApplyCheckOut(const BathService& message);
    void OnBatherHideArrived(const BathEntityAndIntList& arrival);
    static void LetHiddenIntoLine(ModelCheckOut& counter);

    // Purchases and what follows from them.
    void OnUpgradeServiceIncomeFeeLv(const SetDetailValueOfPlayerData& request);
    void OnUpgradeServiceCDLv(const SetDetailValueOfPlayerData& request);
    void OnUpgradeServiceMaxServiceLv(const SetDetailValueOfPlayerData& request);
    void OnCreateService(const SetDetailValueOfPlayerData& request);
    void OnComposeServiceDecoration(const SetDetailValueOfPlayerData& request);
    void OnUpgradeCheckOutCDLv(const SetDetailValueOfPlayerData& request);
    void OnCreateCheckOut(const SetDetailValueOfPlayerData& request);
    void OnUpgradeBathHouseCDLv(const SetDetailValueOfPlayerData& request);
    void OnUpgradeBathHouseMaxServiceLv(const SetDetailValueOfPlayerData& request);
    void OnDoubleInComeADReward();
    void OnUpgradePermanentBuffReply(const BroadcastValueOfPlayerData& upgrade);
    void OnRefreshBathHouseServiceCDPerMin();
    void OnPermanentBuff();
    void OnCreateScene(const MessageInt& message);
};
