#pragma once
#include "framework/messages/BathMessages.h"
#include "shell/GameModule.h"

// Tells the tutorial what happens in the bath house.
class BathGuideModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Tick(int) override;

private:
    void OnEnterNextGuide(const MessageInt& message);
    void OnEnterNextGuideByClickSceneArea(const MessageInt& message);
    void OnNewStageGuide(const MessageInt& message);
    void OnBatherApplyFullBathPoolReply();
    void OnLoadMoudleFinish();

    int askedStage = 0;  // that waits for its moment
};
