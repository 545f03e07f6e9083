/*
 * Leads the player through the missions of a scene, one after the other. Init takes up the saved
 * mission or the first one, then messages from the zoo raise its progress as long as they fit what
 * it asks for. When the goal is reached, a click on the button claims the reward, and after a
 * short wait the next mission follows. The save holds the state between these steps; the module
 * itself keeps just the running reward routine.
 */
#include "zoo/GuideMissionModule.h"

#include "camera/FingerCamera.h"
#include "framework/messages/BathMessages.h"
#include "framework/RunRoutine.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UINewIdleUIMainPage.h"
#include "zoo/GuideMissionModel.h"

namespace {
using Model = GuideMissionModel;
using Util = GuideMissionUtil;

// Null when the last mission has been claimed.
const missionCell* Current() { return Model::GetTaskCell(Model::currTaskId()); }

bool IsCounting(TaskType type) {
    // A claimed mission stays the current one until the wait is over; the second test keeps events
    // in that time from changing it.
    return Util::ParseTaskType(Current()) == type && !Model::IsTaskCleared(Model::currTaskId());
}

int SavedProgress() {
    int progress = 0, goal = 0;
    Model::GetTaskProgress(Model::currTaskId(), progress, goal);
    return progress;
}
}  // namespace

// What is counted begins again at 0. A claim that was interrupted is finished.
void GuideMissionModule::Init() {
    Model::SetFirstGuide(false);
    const int current = Model::currTaskId();
    // Cleared but still current means that the wait after the claim was cut short. The reward was
    // already sent then, so this goes on without sending it again.
    if (Model::IsTaskCleared(current))
        NextTask(current);
    else
        ReceiveTask(current < 1 ? Model::firstTaskId() : current);
    Listen(&GuideMissionModule::OnBuildingLevelup, {GameMessageDefine::BuildingLevelup});
    Listen(&GuideMissionModule::OnBroadcastOpenNewLittleZoo, {GameMessageDefine::BroadcastOpenNewLittleZoo});
    Listen(&GuideMissionModule::OnVisitorReceiveComplete, {GameMessageDefine::VisitorReceiveComplete});
    Listen(&GuideMissionModule::OnAdWatchComplete, {GameMessageDefine::AdWatchComplete});
    Listen(&GuideMissionModule::OnTaskActionButtonClick, {GameMessageDefine::GuideTaskActionButtonClick});
    Listen(&GuideMissionModule::OnBuildingUnlock, {GameMessageDefine::BuildingUnlock});
}

// Stopping during the wait loses no mission, since the next Init finds it cleared and moves on.
void GuideMissionModule::Release() { RunRoutine::Stop(reward); }

// ---- From one mission to the next

void GuideMissionModule::ReceiveTask(int taskId) {
    Model::SetCurrTaskId(taskId);
    // Levels gained earlier count at once: if 10 are needed and the building is at 12, the mission
    // starts at 10 of 10 and can be claimed. Saved before the message, so listeners read the new
    // state.
    Model::SetTaskProgress(taskId, Model::ResolveTaskProgress(taskId));
    Send(GameMessageDefine::GuideMissionStateChanged, {taskId, GuideMissionStateChanged::ChangeDetail_NewTask});
}

void GuideMissionModule::NextTask(int taskId) {
    if (const missionCell* row = Model::GetTaskCell(taskId)) ReceiveTask(row->nextid);
}

void GuideMissionModule::OnTaskActionButtonClick() {
    const int taskId = Model::currTaskId();
    int progress = 0, goal = 0;
    // The cleared flag makes a second click during the wait do nothing. A missing mission doesn't
    // reach its goal either, so ReceiveRewardForTask finds a row.
    if (!Model::GetTaskProgress(taskId, progress, goal) || Model::IsTaskCleared(taskId)) return;
    ReceiveRewardForTask(taskId);
    reward = RunRoutine::Run(AfterTaskRewardReceived());
}

void GuideMissionModule::ReceiveRewardForTask(int taskId) {
    // Read before the mission is marked, because stoi throws on a text that is no number and the
    // mission then stays unclaimed.
    const int item = std::stoi(Model::GetTaskCell(taskId)->reward);
    Model::SetTaskCleared(taskId);
    Send(GameMessageDefine::GetItem, {item});
}

Routine GuideMissionModule::AfterTaskRewardReceived() {
    Send(GameMessageDefine::BroadcastCoinReward);
    co_await Seconds(0.2f);
    NextTask(Model::currTaskId());
}

// ---- What the current one asks for

void GuideMissionModule::SetProgress(int progress) {
    const int taskId = Model::currTaskId();
    Model::SetTaskProgress(taskId, progress);
    Send(GameMessageDefine::GuideMissionStateChanged, {taskId, GuideMissionStateChanged::ChangeDetail_TaskProgress});
}

void GuideMissionModule::OnBuildingLevelup(const BuildingLevelup& building) {
    const missionCell* row = Current();
    // The cast needs building types to have the same numbers as the matching TaskType values.
    // Type, property and id must all fit; the level then replaces the progress, so a jump from 3
    // to 8 is taken in one step.
    if (IsCounting(TaskType(building.buildingType)) && Util::ParseBuildingProperty(row) == building.buildingProperty &&
        Util::GetBuildingId(row) == building.buildingId)
        SetProgress(building.currLevel);
}

void GuideMissionModule::OnBuildingUnlock(const BuildingUnlock& building) {
    if (IsCounting(TaskType::LittleZooLevelup) && Util::GetBuildingId(Current()) == building.buildingId)
        SetProgress(Model::ResolveTaskProgress(Model::currTaskId()));
}

void GuideMissionModule::OnVisitorReceiveComplete(const VisitorReceiveComplete& visit) {
    // Visits beyond the goal leave the progress at the goal, though the change is still announced.
    if (IsCounting(TaskType::LittleZooVisit) && Util::GetLittleZooId(Current()) == visit.littleZooId)
        SetProgress(SavedProgress() + 1);
}

void GuideMissionModule::OnAdWatchComplete(const AdWatchComplete& advert) {
    if (IsCounting(TaskType::AdWatch) && Util::GetAdTag(Current()) == advert.adTag) SetProgress(SavedProgress() + 1);
}

void GuideMissionModule::OnBroadcastOpenNewLittleZoo() {
    // Any newly opened pen counts, as the message isn't compared with the row.
    if (IsCounting(TaskType::OpenNewLittleZoo)) SetProgress(SavedProgress() + 1);
}

// ---- For a page that shows it

void GuideMissionModule::PostionSceneTo(Vec3 worldPos) {
    // Without a camera the request is dropped.
    if (FingerCamera* camera = FingerCamera::GetInstance()) camera->PointAtScreenUpCenter(worldPos);
}

bool GuideMissionModule::IsOnlyMainPageShowing() {
    return PageMgr::OnlyHaveOneActivePage(PageMgr::NameOf<UINewIdleUIMainPage>());
}

void GuideMissionModule::CloseOthersPageAndTaskPanel() {
    PageMgr::CloseAllPage(PageMgr::NameOf<UINewIdleUIMainPage>());
}
