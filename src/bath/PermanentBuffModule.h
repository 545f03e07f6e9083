#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Sells the permanent upgrades. The first module: all others read its values.
class PermanentBuffModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Release() override;

private:
    void OnUpgradePermanentBuff(const BroadcastValueOfPlayerData& message);
};
