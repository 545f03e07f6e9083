#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Keeps the counters of watched adverts and their cool-downs.
class BathDeBuffModule : public GameModule {
public:
    using GameModule::GameModule;
    void Tick(int deltaTimeMS) override;
    void Init() override;

private:
    void OnAddDeBuff(const BroadcastDeBuffMessage& request);
    void OnCalcOfflineReply();
};
