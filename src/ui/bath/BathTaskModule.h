#pragma once
#include "config/bath/bath_taskConfig.h"
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Follows how far the player is with the current task, and goes on to the next one when its reward was taken.
class BathTaskModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

    static const bath_taskCell& taskCell();  // the current task
    static bool IsTaskDone();                // its reward waits

    // Nobody calls these yet.
    // They ask for a rating after some tasks, once the player looks at the house: the first belongs to the begin of a
    // task, the second to every frame.
    static void RefreshRank();
    static void Tick_Rank();

private:
    static void InitTaskData();
    void OnUpgrade(const Message& message);
    void OnReceiveTask();
};
