#pragma once
#include "framework/Countdowns.h"
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// The player's stamina. A start costs a point, but for the first stage; each hour brings one back, also while nobody
// plays.
class CrossRoadStrengthModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Run() override;
    void Tick(int deltaTimeMS) override;

    static bool CanStart(int stageID);
    static bool IsEnough(int stageID);  // the same; if not, a line of text says when there will be
    static bool IsFree(int stageID) { return stageID == 1; }

private:
    static void AddStrengthCD();  // what the time since the running point's beginning has brought
    void OnAddStrength(const MessageInt& message);
};

// What the zoo earns while its player is here.
class CrossRoadLeaveZooCoinModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Tick(int deltaTimeMS) override;

private:
    IntCD CD;
};
