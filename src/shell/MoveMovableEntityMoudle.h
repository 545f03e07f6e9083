#pragma once
#include "framework/EntityManager.h"
#include "shell/GameModule.h"

// Ticks all moving entities, after every other module.
class MoveMovableEntityMoudle : public GameModule {
public:
    using GameModule::GameModule;
    void Release() override { Stop(); }
    void Tick(int deltaTimeMS) override {
        if (CouldRun()) EntityManager::GetInstance().Tick(deltaTimeMS);
    }
};
