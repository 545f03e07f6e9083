#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Follows how far the player is with the current task, and goes on to the next one when its reward was taken.
class BathTaskModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

private:
    static void InitTaskData();
    void OnUpgrade(const Message& message);
    void OnReceiveTask();
};
