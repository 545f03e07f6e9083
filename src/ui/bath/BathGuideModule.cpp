/*
 * Turns messages from the bath house into moves of the tutorial. The handlers look at the step
 * that GuideManager holds and let it go on at once, a second later or not at all. Tick does the
 * same for what is found by looking each frame, and grants a request for stage 2 that came too
 * early and was kept in askedStage.
 */
#include "ui/bath/BathGuideModule.h"

#include "framework/RunRoutine.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/GuideManager.h"
#include "ui/PageMgr.h"

namespace {
GuideManager& Guide() { return GuideManager::Instance(); }
bool IsMainPageAlone() { return PageMgr::OnlyHaveOneActivePage("UIMain_Bath"); }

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
    // Stored before it is used: a step that begins to wait later finds the report here through
    // GuideManager::RepeatReport.
    GlobalData().bathLogicToGuide.reports.insert(val);
    if (step && step->eventType == GuideEvent_Enum::LaterEnterNextGuide)
        RunRoutine::Run(EnterLater(val));
    else
        Guide().EnterNextGuideFromScene(val);
}

void BathGuideModule::OnEnterNextGuideByClickSceneArea(const MessageInt& message) {
    Guide().EnterNextGuideFromSceneClick(message.val);
}

// Lessons don't begin over an open page. The customers ask once for theirs, the main page again and again.
void BathGuideModule::OnNewStageGuide(const MessageInt& message) {
    // The stage has to be exactly the one that the save has reached. Stage 2 is kept for Tick when
    // the moment is wrong; a request for another stage is dropped, so its sender must ask again.
    if (IsMainPageAlone() && !Guide().isGuiding && message.val == BathPlayer().guideStage)
        Guide().BeginNewStageGuideFromScene(message.val);
    else if (message.val == int(GuideStage_Enum::Stage_2))
        askedStage = message.val;
}

void BathGuideModule::Tick(int) {
    if (!IsMainPageAlone()) return;
    const bath_guideCell* step = Guide().guideCell;
    const bool isMoving = step && step->eventType == GuideEvent_Enum::CreateNewScene;
    // GuideManager shows nothing for a CreateNewScene step, so this check carries the tutorial
    // past it.
    if (isMoving && BathPlayer().GetNumScene() >= 2 && PageMgr::GetActivePages().size() == 1)
        Guide().EnterNextGuideFromScene(GuideManager::anyStep);  // the coins have come along
    // The exchange empties askedStage before the call, so one request begins a stage once at most.
    if (askedStage == BathPlayer().guideStage && !Guide().isGuiding)
        Guide().BeginNewStageGuideFromScene(std::exchange(askedStage, 0));
}

void BathGuideModule::OnBatherApplyFullBathPoolReply() {
    const bath_guideCell* step = Guide().guideCell;
    if (step && step->triggerEventType == GuideTriggerEvent_Enum::swimmingPool)
        Guide().EnterNextGuideFromScene(GuideManager::anyStep);
}

// Who owns two stages has learnt all that the tutorial teaches, save for its last words.
void BathGuideModule::OnLoadMoudleFinish() {
    // Without a guideCell no step is under way, so a running tutorial isn't cut off when the
    // second stage loads.
    if (!Guide().guideCell && BathPlayer().GetNumScene() >= 2) BathPlayer().guideStage = int(GuideStage_Enum::Finish);
}
