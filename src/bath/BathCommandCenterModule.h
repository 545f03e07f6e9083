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
    void OnBatherApplyBathHouseHold(const Message&);
    void OnBatherApplyBathHouse(const Message&);
    void OnBatherApplyFinishBathHouse(const Message&);
    void OnBatherWaitOnTopApplyBathHouse(const Message&);
    void OnBatherApplyBathPoolHold(const Message&);
    void OnBatherApplyBathPool(const Message&);
    void OnBatherApplyFullBathPool(const Message&);
    void OnBatherApplyServiceHold(const Message&);
    void OnBatherApplyService(const Message&);
    void OnBatherApplyFinishService(const Message&);
    void OnBatherWaitOnTopApplyService(const Message&);
    void OnBatherApplyCheckOutHold(const Message&);
    void OnBatherApplyCheckOut(const Message&);
    void OnBatherApplyFinishCheckOut(const Message&);
    void OnBatherWaitOnTopApplyCheckOut(const Message&);
    void OnBatherHideArrived(const Message&);
    static void LetHiddenIntoLine(ModelCheckOut& counter);

    // Purchases and what follows from them.
    void OnUpgradeServiceIncomeFeeLv(const Message&);
    void OnUpgradeServiceCDLv(const Message&);
    void OnUpgradeServiceMaxServiceLv(const Message&);
    void OnCreateService(const Message&);
    void OnComposeServiceDecoration(const Message&);
    void OnComposeServiceDecorationReply(const Message&);
    void OnUpgradeCheckOutCDLv(const Message&);
    void OnCreateCheckOut(const Message&);
    void OnUpgradeBathHouseCDLv(const Message&);
    void OnUpgradeBathHouseMaxServiceLv(const Message&);
    void OnDoubleInComeADReward(const Message&);
    void OnUpgradePermanentBuffReply(const Message&);
    void OnRefreshBathHouseServiceCDPerMin(const Message&);
    void OnPermanentBuff(const Message&);
    void OnCreateScene(const Message&);
};
