#pragma once
#include "config/zoo/taskConfig.h"
#include "framework/messages/ZooMessages.h"
#include "shell/GameModule.h"

// Counts what the tasks of the zoo ask for, and goes on to the next one when the player has taken the reward.
class PenguinTaskModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

private:
    static void Count(PenguinTaskType taskType);
    void SendRedPoint();
    void OnAdWatchComplete(const AdWatchComplete& advert);
    void OnBroadcastCompleteOneGiftBox() { Count(PenguinTaskType::GiftBoxTimes), SendRedPoint(); }
    void OnBroadcastCompleteOneHeart() { Count(PenguinTaskType::AnimalHeartTimes), SendRedPoint(); }
    void OnBroadcastCompleteOneClickShop() { Count(PenguinTaskType::ClickShopTimes), SendRedPoint(); }
    void OnCompletePenguinTask();
};
