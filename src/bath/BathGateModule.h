#pragma once
#include "framework/Countdowns.h"
#include "shell/GameModule.h"

// Brings the customers: one at each arrival interval, and a quick crowd when a stage is entered again.
class BathGateModule : public GameModule {
public:
    using GameModule::GameModule;
    void Tick(int deltaTimeMS) override;
    void Init() override;
    void Release() override;

private:
    void SpawnBatherFinishCB(IntCD& cd);
    void SpSpawnBatherFinishCB(IntCD* cd);
    VoidParamIntCDs spawnCDs, spSpawnCDs;
    int spSpCount = 0;
};
