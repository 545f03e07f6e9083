#include "ui/bath/BathGuideModule.h"

#include "framework/RunRoutine.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/GuideManager.h"
#include "ui/PageMgr.h"

namespace {
GuideManager& Guide() { return GuideManager::Instance(); }

Routine EnterLater(int val) {
    co_await Seconds(1);
    Guide().EnterNextGuideFromScene(val);
}
}  // namespace

void BathGuideModule::Init() {
    using namespace GameMessageDefine;
    Listen(&BathGuideModule::OnEnterNextGuide, {EnterNextGuide});
    Listen(&BathGuideModule::OnEnterNextGuideByClickSceneArea, {EnterNextGuideByClickSceneArea});
    Listen(&BathGuideModule::OnNewStageGuide, {NewStageGuide});
    Listen(&BathGuideModule::OnBatherApplyFullBathPoolReply, {BatherApplyFullBathPoolReply});
    Listen(&BathGuideModule::OnLoadMoudleFinish, {LoadMoudleFinish});
}

void BathGuideModule::OnEnterNextGuide(const MessageInt& message) {
    const bath_guideCell* step = Guide().guideCell;
    const int val = message.val;
    if (step && step->eventType == GuideEvent_Enum::LaterEnterNextGuide)
        RunRoutine::Run(EnterLater(val));
    else
        Guide().EnterNextGuideFromScene(val);
}

void BathGuideModule::OnEnterNextGuideByClickSceneArea(const MessageInt& message) {
    Guide().EnterNextGuideFromSceneClick(message.val);
}

// Lessons don't begin over an open page; whoever asks will ask again.
void BathGuideModule::OnNewStageGuide(const MessageInt& message) {
    if (PageMgr::OnlyHaveOneActivePage("UIMain_Bath")) Guide().BeginNewStageGuideFromScene(message.val);
}

void BathGuideModule::OnBatherApplyFullBathPoolReply() {
    const bath_guideCell* step = Guide().guideCell;
    if (step && step->triggerEventType == GuideTriggerEvent_Enum::swimmingPool)
        Guide().EnterNextGuideFromScene(GuideManager::anyStep);
}

// Who owns two stages has learnt all that the tutorial teaches, save for its last words.
void BathGuideModule::OnLoadMoudleFinish() {
    const bath_guideCell* step = Guide().guideCell;
    int& stage = BathPlayer().guideStage;
    if (!step && BathPlayer().GetNumScene() >= 2)
        stage = int(GuideStage_Enum::Finish);
    else if (step && stage == int(GuideStage_Enum::Stage_9) && step->eventType == GuideEvent_Enum::CreateNewScene)
        Guide().EnterNextGuideFromScene(GuideManager::anyStep);
}
