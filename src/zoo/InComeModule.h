#pragma once
#include "framework/messages/BathMessages.h"
#include "framework/messages/ZooMessages.h"
#include "shell/GameModule.h"
#include "zoo/ZooBuildingData.h"

// What the pens earn, and the word when it has changed. It must hear of a new pen before those who read its income.
class InComeModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Release() override;

    // Of one pen in one of its periods, if it had so many levels more.
    static BigInt CalcPerTimeLittleZooIncomeCoin(const PenguinLittleZooModuleData& littleZooData, int levelOffset);
    static BigInt CalcPerTimeLittleZooIncomeHeart(const PenguinLittleZooModuleData& littleZooData);
    static BigInt PerMinute(const BigInt& income, int seconds);  // of what comes in each such period

private:
    void Refresh();
    void OnBroadcastSetPlayerGenius(const SetDetailValueOfPlayerData& message);
};
