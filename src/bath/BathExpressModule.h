#pragma once
#include "shell/GameModule.h"

// Plays the queued expressions, one at a time in each queue.
class BathExpressModule : public GameModule {
public:
    explicit BathExpressModule(int orderID) : GameModule(orderID, ModuleType::Scene) {}
    void Tick(int deltaTimeMS) override;
    void Init() override {}
    void Release() override {}
};
