#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Tells the tutorial what happens in the bath house.
class BathGuideModule : public GameModule {
public:
    explicit BathGuideModule(int orderID) : GameModule(orderID, ModuleType::Scene) {}
    void Tick(int) override {}
    void Init() override;
    void Release() override;

private:
    void OnEnterNextGuide(const Message& message);
    void OnEnterNextGuideByClickSceneArea(const Message& message);
    void OnNewStageGuide(const Message& message);
    void OnBatherApplyFullBathPoolReply(const Message&);
    void OnLoadMoudleFinish(const Message&);
};
