#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Runs the timed boosts, turns them into the three ratios of the save, and charges them with the time away.
class BathBuffModule : public GameModule {
public:
    using GameModule::GameModule;
    void Tick(int deltaTimeMS) override;
    void Init() override;

private:
    void OnAddBuff(const BroadcastNum& message);
    void OnCalcOffline();
    void RefreshRatios();
    bool CalcOffline(bool forceCalc);
    int64_t calcOffineTick = 0;
    bool isLoadScene = false;
};
