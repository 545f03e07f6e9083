#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/BathBuffData.h"
#include "shell/GameModule.h"

// Runs the zoo's timed boosts, keeps what they come to in its save, and charges them with the time away.
class BuffModule : public GameModule {
public:
    using GameModule::GameModule;
    void Tick(int deltaTimeMS) override;
    void Init() override;
    static BuffList& GetCurrBuffs();
    static bool Runs(BuffType type);  // false: it is one of the bath house
    static int WaitingADTimeMax();    // minutes of an absence that pay

private:
    void OnAddBuff(const BroadcastNum& message);
    void OnCalcOffline();
    static bool CalcOffline();
    static void PayOffline(double seconds);
    bool isLoadScene = false;  // never with the guide on
};
