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
    struct Ratios {
        float inComeMul = 1, inComeAdd = 0, passengerMul = 1;
    };
    void OnAddBuff(const BroadcastNum& message);
    void OnCalcOffline();
    void RefreshRatios();
    static Ratios RatiosAfter(double seconds);
    static bool CalcOffline();
    static void PayOffline(int seconds);
    bool isLoadScene = false;
};
