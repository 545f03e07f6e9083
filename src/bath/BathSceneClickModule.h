#pragma once
#include "framework/Countdowns.h"
#include "framework/messages/BathMessages.h"
#include "shell/BathCoin.h"
#include "shell/GameModule.h"

class Node;

// Opens the page of a tapped building, and runs the vending machine, whose coin waits to be tapped.
class BathSceneClickModule : public GameModule {
public:
    using GameModule::GameModule;
    void Tick(int deltaTimeMS) override;
    void Init() override;
    void Release() override;

private:
    void OnBathSceneClicked(const BathSceneClicked& click);
    void VendingCDFinishCB();
    void OnClickReward();
    VoidParamIntCDs vendingCDs;
    IntCD* vendingCD = nullptr;
    BathCoin vendingReward;
    Ref<Node> vendingGo;
};
