#pragma once
#include "bath/EntityManager.h"
#include "shell/GameModule.h"

// Ticks all moving entities, after every other module.
class MoveMovableEntityMoudle : public GameModule {
public:
    explicit MoveMovableEntityMoudle(int orderID) : GameModule(orderID, ModuleType::Scene) {}
    void Init() override {}
    void Release() override { Stop(); }
    void Tick(int deltaTimeMS) override {
        if (CouldRun()) EntityManager::GetInstance().Tick(deltaTimeMS);
    }
};
