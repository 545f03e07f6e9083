#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Counts the paid chests of the day and renews the prices.
class BathChestModule : public GameModule {
public:
    explicit BathChestModule(int orderID) : GameModule(orderID, ModuleType::Scene) {}
    void Tick(int) override {}
    void Init() override;
    void Release() override;

private:
    void OpenChest(const Message& message);
    void OnOpenChestWithOutLimitChestNum(const Message& message);
};
