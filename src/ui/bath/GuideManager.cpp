/*
 * Plays the tutorial from table rows that are looked up by stage and step. ShowGuide makes a row
 * the current one, runs its event and then shows what its type asks for: a highlighted control, a
 * page, or nothing while the scene plays. A step ends through ExitCurrGuide, which fires the row's
 * trigger event and lets ShowNextGuide choose what follows, or through a report from the bath
 * house, which goes straight to the next row. The functions in between share guideCell and rely on
 * it being set.
 */
#include "ui/bath/GuideManager.h"

#include <charconv>

#include "bath/ModelCheckOutS.h"
#include "bath/ModelServiceS.h"
#include "bath/SceneStaticData.h"
#include "camera/BathSceneClickTag.h"
#include "camera/EasyCameraTrace.h"
#include "engine/Animation.h"
#include "engine/Log.h"
#include "engine/Time.h"
#include "engine/ui/Button.h"
#include "framework/RunRoutine.h"
#include "platform/TAManager.h"
#include "shell/GameManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIGuide_Bath.h"
#include "ui/PageMgr.h"

namespace {
// The save holds the stage to be played next, so a stage is past only when its end has written a
// higher number, not while it is being played.
bool IsPast(GuideStage_Enum stage) { return BathPlayer().guideStage > int(stage); }

// The text "1002" gives 1002. For the name of a control from_chars leaves the variable untouched,
// and the result stays Invalid_Int.
int TargetOf(const bath_guideCell& step) {
    int building = Const::Invalid_Int;
    std::from_chars(step.targetName.data(), step.targetName.data() + step.targetName.size(), building);
    return building;
}

// The camera follows the customer that the simulation has chosen.
void Follow() {
    constexpr float seconds = 0.6f;
    if (EasyCameraTrace* trace = EasyCameraTrace::GetInstance()) trace->BeginTrace(seconds);
}

// What the step would teach is there already.
bool IsKnown(const bath_guideCell& step) {
    // A negative createValue names nothing to look for. In stage 5 the value is looked up among
    // the checkouts, in stage 8 among the services; elsewhere no step counts as known.
    if (step.guideType != GuideType_Enum::click || step.createValue < 0) return false;
    if (step.stage == int(GuideStage_Enum::Stage_5)) return GlobalData().modelCheckOutS->GetModel(step.createValue);
    return step.stage == int(GuideStage_Enum::Stage_8) && GlobalData().modelServiceS->GetModel(step.createValue);
}

// A new room opens with a feast, which is over before anybody speaks of it.
Routine LookAndGoOn(const bath_guideCell* step) {
    constexpr double longest = 10;
    // For types other than jumpToNextGuide the end is now, so the loop is passed over. For that
    // one a feast holds the tutorial up for 10 seconds at most.
    const double end = Time::Exact() + (step->guideType == GuideType_Enum::jumpToNextGuide ? longest : 0);
    while (Animation::IsCelebrating() && Time::Exact() < end) co_await NextFrame();
    GuideManager& guide = GuideManager::Instance();
    // A report may have moved the tutorial on during the flight or the wait. Going on from an
    // outdated step would skip one.
    if (guide.guideCell == step) guide.ShowGuide(guide.currStage, guide.currStep + 1);
}
}  // namespace

bool GuideManager::ForceGuideFinished() const { return IsPast(GuideStage_Enum::Stage_7); }
bool GuideManager::CanStartTaskGuide() const { return IsPast(GuideStage_Enum::Stage_6); }
bool GuideManager::CanStartCameraFocus() const { return IsPast(GuideStage_Enum::Stage_8); }

bool GuideManager::IsCanClickSceneArea() const {
    // The scene is free to click before the first step, during a step that waits for such a click,
    // and after the forced part.
    return !guideCell || guideCell->guideType == GuideType_Enum::sceneEvent || ForceGuideFinished();
}

// ---- A step begins

void GuideManager::ShowGuide(int stage, int step) {
    isGuiding = true;
    currStage = stage;
    currStep = step;
    // Cleared first, so that a stage and step without a row don't leave the old row in place.
    guideCell = nullptr;
    for (const auto& [key, cell] : bath_guideConfig::getInstace().AllData)
        if (!guideCell && cell.stage == stage && cell.step == step) guideCell = &cell;
    if (!guideCell) return Log::Error("未找到引导配置数据");
    TAManager::TADot("Guide", {{"Stage", stage}, {"Step", step}});
    // Left before its event, so a known step neither pauses the game nor moves the camera. Its
    // trigger event still fires.
    if (IsKnown(*guideCell)) return ExitCurrGuide();
    ExecuteGuideEvent();
    // This may already lead to a later step, by a button that can't be clicked or a repeated
    // report, so nothing that relies on the row may follow it.
    EnterGuideState();
}

void GuideManager::EnterGuideState() {
    if (guideCell->eventType == GuideEvent_Enum::CreateNewScene) return;  // a farewell has the screen to itself
    switch (guideCell->guideType) {
        case GuideType_Enum::click:
        case GuideType_Enum::clickDelay:
            return ShowHightLight();
        case GuideType_Enum::arriveEvent:
            PageMgr::ClosePage<UIGuide_Bath>();
            // An arriveEvent step ends by a report, which doesn't pass through
            // ExecuteGuideTriggerEvent. The first step of a stage therefore starts the camera
            // here.
            if (currStep == 1 && guideCell->triggerEventType == GuideTriggerEvent_Enum::CameraFollow) Follow();
            return RepeatReport();
        case GuideType_Enum::sceneEvent:
        case GuideType_Enum::cameraFocus:
        case GuideType_Enum::jumpToNextGuide:
            return PageMgr::ClosePage<UIGuide_Bath>();
        default:
            ShowGuideUI();
    }
}

void GuideManager::ShowGuideUI() {
    UIGuide_Bath* page = PageMgr::GetPage<UIGuide_Bath>();
    if (page && page->isActive())
        page->RefreshGuide();
    else
        PageMgr::ShowPage<UIGuide_Bath>();
}

void GuideManager::ExecuteGuideEvent() {
    switch (guideCell->eventType) {
        case GuideEvent_Enum::gameStop:
            return GameManager::GetInstance()->Pause(true);
        case GuideEvent_Enum::gameRun:
            return GameManager::GetInstance()->Pause(false);
        case GuideEvent_Enum::CameraFocus:
            return FocusCamera();
        default:
            break;
    }
}

// The player gets the camera back where the script says so.
void GuideManager::FocusCamera() {
    // The step is captured now, because guideCell may be another one when the camera arrives;
    // LookAndGoOn compares the two.
    const auto arrived = [step = guideCell] { RunRoutine::Run(LookAndGoOn(step)); };
    const Vec3 place = BathSceneClickTagManager::GetInstance().GetTagCenter(TargetOf(*guideCell));
    // A step that goes on by itself needs no arrow. Otherwise the arrow stays until
    // EnterNextGuideFromSceneClick takes it away.
    if (guideCell->guideType != GuideType_Enum::jumpToNextGuide)
        GlobalData().sceneStaticData->RefreshArrowObj(true, place);
    if (EasyCameraTrace* trace = EasyCameraTrace::GetInstance()) trace->FinishTrace();
    EasyCameraMove* camera = EasyCameraMove::GetInstance();
    // Control isn't given back on arrival but by the trigger event CameraEnable of some step.
    if (camera->ListeningEvents()) camera->OnDisableFromTutorial();
    camera->FocusOnWorldPointAnimated(place, 1, arrived);
}

// ---- A control to click

void GuideManager::ShowHightLight() {
    // Clicks counted for an earlier step must not shorten this one.
    currUpgradeNum = 0;
    const UIPage* page = PageMgr::GetPage(guideCell->uiName);
    guideObj = page && page->pageObject ? page->pageObject->Find(guideCell->targetName) : nullptr;
    if (!guideObj) return;
    Button* button = guideObj->Get<Button>();
    // Waiting for a click on such a button would hold up the tutorial, so the step ends at once.
    if (button && !button->CanBeClicked()) return ExitCurrGuide();
    if (button) button->SetAfterClick([this] { OnClickGuideUIBtn(); });
    ShowGuideUI();
}

void GuideManager::CancelHightLight() {
    // Only a highlighted control leads to closing the page. After a plain text the page stays
    // open, and ShowGuideUI can refresh it for the next one.
    if (!guideObj) return;
    if (Button* button = guideObj->Get<Button>()) button->SetAfterClick({});
    guideObj = nullptr;
    PageMgr::ClosePage<UIGuide_Bath>();
}

void GuideManager::OnClickGuideUIBtn() {
    const bool isMore = guideCell->eventType == GuideEvent_Enum::ClickMore;
    // With clickNum 3 the first two clicks only count and the third ends the step. A clickDelay
    // step without ClickMore isn't ended by its click.
    if (isMore ? ++currUpgradeNum == guideCell->clickNum : guideCell->guideType == GuideType_Enum::click)
        ExitCurrGuide();
}

// For a button that goes dead after ShowHightLight has tested it, for instance before a ClickMore
// step has all its clicks.
void GuideManager::SkipDeadButton() {
    if (!guideObj || guideCell->guideType != GuideType_Enum::click) return;
    const Button* button = guideObj->Get<Button>();
    if (button && !button->CanBeClicked()) ExitCurrGuide();
}

// ---- A step ends

void GuideManager::ExitCurrGuide() {
    // Cleared before the rest, because ShowGuide sets it again if another step follows. At the end
    // of a stage, or while waiting, it stays false.
    isGuiding = false;
    // Has to run before ShowNextGuide, which may replace the row that it reads.
    ExecuteGuideTriggerEvent();
    ShowNextGuide();
}

void GuideManager::ExecuteGuideTriggerEvent() const {
    switch (guideCell->triggerEventType) {
        case GuideTriggerEvent_Enum::CameraFollow:
        case GuideTriggerEvent_Enum::CameraFocusFollow:
            // An earlier step may have stopped the game, and a customer to be followed has to
            // walk.
            GameManager::GetInstance()->Pause(false);
            return Follow();
        case GuideTriggerEvent_Enum::SpawnBather:
            return Send(GameMessageDefine::BeginSpawanBather);
        case GuideTriggerEvent_Enum::swimmingPool:
            return Send(GameMessageDefine::BatherApplyFullBathPool);
        case GuideTriggerEvent_Enum::GameRun:
            return GameManager::GetInstance()->Pause(false);
        case GuideTriggerEvent_Enum::CameraEnable:
            return EasyCameraMove::GetInstance()->OnEnableFromTutorial();
        default:
            break;
    }
}

void GuideManager::ShowNextGuide() {
    // Comes before the next ShowGuide, which would overwrite guideObj and leave the callback on
    // the old button.
    CancelHightLight();
    int& reached = BathPlayer().guideStage;
    if (guideCell->eventType == GuideEvent_Enum::guideStageEnd) {
        // The end of stage 4 writes 5, which then waits for BeginNewStageGuideFromScene.
        // NewStageGuide below writes the same but begins the stage at once.
        reached = currStage + 1;
        PageMgr::ClosePage<UIGuide_Bath>();
        if (ForceGuideFinished()) Send(GameMessageDefine::OpenMainUIBtn);
    } else if (guideCell->eventType == GuideEvent_Enum::NewStageGuide) {
        reached = currStage + 1;
        ShowGuide(reached, 1);
    } else if (guideCell->guideType == GuideType_Enum::delay || guideCell->guideType == GuideType_Enum::waitEvent) {
        // The row stays current without a page until a report moves it on; one that came earlier
        // is repeated now.
        PageMgr::ClosePage<UIGuide_Bath>();
        RepeatReport();
    } else {
        ShowGuide(currStage, currStep + 1);
    }
}

// ---- The bath house reports

// Each report comes once in a run, perhaps while another step was shown.
void GuideManager::RepeatReport() const {
    const int target = TargetOf(*guideCell);
    // Sent as a message and not called directly, so that BathGuideModule delays it where the step
    // asks for LaterEnterNextGuide.
    if (GlobalData().bathLogicToGuide.reports.contains(target)) Send(GameMessageDefine::EnterNextGuide, {target});
}

void GuideManager::EnterNextGuideFromScene(int val) {
    if (!guideCell) return;
    const bool isAwaited = TargetOf(*guideCell) == val && (guideCell->guideType == GuideType_Enum::arriveEvent ||
                                                           guideCell->eventType == GuideEvent_Enum::CheckOutFinish);
    // A step for building 1003 ignores a report of 1002. The value 1 is anyStep and passes for
    // every step, so no building may have that number.
    if (val == anyStep || isAwaited) ShowGuide(currStage, currStep + 1);
}

void GuideManager::EnterNextGuideFromSceneClick(int building) {
    if (!guideCell || guideCell->guideType != GuideType_Enum::sceneEvent || TargetOf(*guideCell) != building) return;
    GlobalData().sceneStaticData->RefreshArrowObj(false, Vec3(0));
    ShowGuide(currStage, currStep + 1);
}

void GuideManager::BeginNewStageGuideFromScene(int stage) {
    int& reached = BathPlayer().guideStage;
    if (isGuiding || stage != reached) return;
    // Who already owns a second scene has no need of stage 9, so the tutorial is marked as
    // finished without showing a step.
    if (reached == int(GuideStage_Enum::Stage_9) && BathPlayer().GetNumScene() >= 2)
        reached = int(GuideStage_Enum::Finish);
    else
        ShowGuide(reached, 1);
}
