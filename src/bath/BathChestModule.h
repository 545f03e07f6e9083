#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Counts the paid chests of the day and renews the prices.
class BathChestModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

private:
    void OpenChest(const MessageInt& message);
    void OnOpenChestWithOutLimitChestNum();
};
