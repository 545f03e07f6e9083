#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Tells the tutorial what happens in the bath house.
class BathGuideModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

private:
    void OnEnterNextGuide(const Message& message);
    void OnEnterNextGuideByClickSceneArea(const Message& message);
    void OnNewStageGuide(const Message& message);
    void OnBatherApplyFullBathPoolReply(const Message&);
    void OnLoadMoudleFinish(const Message&);
};
