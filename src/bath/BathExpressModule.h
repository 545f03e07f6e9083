#pragma once
#include "shell/GameModule.h"

// Plays the queued expressions, one at a time in each queue.
class BathExpressModule : public GameModule {
public:
    using GameModule::GameModule;
    void Tick(int deltaTimeMS) override;
};
