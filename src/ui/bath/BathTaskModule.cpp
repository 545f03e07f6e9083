/*
 * Measures how far the current task is and begins the next one when its reward is received. The
 * table of kinds ties a task type to one message and one function that tells the progress. A task
 * is first measured from the state of the house, with null as news, and again when its message
 * comes. The result is kept in the save, where Done() refers to it and IsTaskDone compares it with
 * the need of the task's row.
 */
#include "ui/bath/BathTaskModule.h"

#include <algorithm>

#include "bath/ModelBathHouseS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelServiceS.h"
#include "config/bath/bath_globalConfig.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIRank_Bath.h"
#include "ui/PageMgr.h"

namespace {
using enum BathTask_Enum;
using namespace GameMessageDefine;
using Task = bath_taskCell;

int& Done() { return BathPlayer().taskData.CurrTaskFinishNum; }

// The member pointer picks the level that counts, so one function serves three kinds of task. A
// room that the stage doesn't have yet counts as level 0.
template <int BathServiceData::*level>
int LevelOfRoom(const Task& task, const Message*) {
    const BathServiceData* room = BathPlayer().GetBathStageData().GetService(task.taskparam1);
    return room ? room->*level : 0;
}

// Built or not is all there is to measure, so a built room gives the whole need and completes the
// task whatever number the table asks for.
int IsBuilt(const Task& task, const Message*) {
    return GlobalData().modelServiceS->GetModel(task.taskparam1) ? task.need : 0;
}

int IsStageOwned(const Task& task, const Message* news) {
    if (news) return 1;  // it is only bought yet
    // The stages count from 0 here: with 2 scenes owned, parameter 1 is fulfilled and parameter 2
    // isn't.
    return task.taskparam1 < BathPlayer().GetNumScene() ? task.need : 0;
}

// What the house doesn't show: how often the message came, or that a page has told of this kind.
int Count(const Task&, const Message* news) { return Done() + (news ? 1 : 0); }
int IsTold(const Task& task, const Message* news) {
    if (!news) return 0;
    // FinishTask carries the type of the task it is meant for; one for another type leaves the
    // progress as it was. Get can't miss here, since OnUpgrade compares the message ID first.
    return news->Get(FinishTask)->val == int(task.tasktype) ? 1 : Done();
}

// A kind of task: the message that may bring it forward, and how far it is then; without news, how far it is when the
// task begins or a stage opens.
struct Kind {
    BathTask_Enum type;
    int messageID;
    int (*progress)(const Task& task, const Message* news);
};
// The search takes the first row of a type, so a type belongs here once. Count without news
// returns the saved number, which is how a half-finished CollectVendingMachine task survives a
// restart.
constexpr Kind kinds[]{
    {CollectVendingMachine, CollectVendingMachineReward, Count},
    {ServicesPriceUp, UpgradeServiceIncomeFeeLvReply, LevelOfRoom<&BathServiceData::inComeLv>},
    {ServicesAreaAdd, UpgradeServiceMaxServiceLvReply, LevelOfRoom<&BathServiceData::numServiceLv>},
    {ServicesCDUp, UpgradeServiceCDLvReply, LevelOfRoom<&BathServiceData::cdLv>},
    {BuildTargetServices, CreateServiceReply, IsBuilt},
    {UpgradeLocker, UpgradeBathHouseMaxServiceLvReply,
     [](auto...) { return GlobalData().modelBathHouseS->GetModel()->numServiceLv; }},
    {UpgradeBathPool, UpgradeBathHouseCDLvReply,
     [](auto...) { return GlobalData().modelBathHouseS->GetModel()->cdLv; }},
    {AddCashier, CreateCheckOutReply, [](auto...) { return GlobalData().modelCheckOutS->GetCount(); }},
    {OpenNewServicesInScene, CreateScene, IsStageOwned},
    {OpenUIOverview, FinishTask, IsTold},
};

// Null for a type that has no row; the callers then leave the progress alone.
const Kind* KindOf(const Task& task) {
    const Kind* kind = std::ranges::find(kinds, task.tasktype, &Kind::type);
    return kind != std::end(kinds) ? kind : nullptr;
}
}  // namespace

const bath_taskCell& BathTaskModule::taskCell() {
    const bath_taskCell* cell = bath_taskConfig::getInstace().getCell(BathPlayer().taskData.TaskId);
    if (!cell) throw std::out_of_range("未找到任务数据taskCell");
    return *cell;
}

bool BathTaskModule::IsTaskDone() {
    const BathTaskData& progress = BathPlayer().taskData;
    return progress.CurrTaskFinishNum >= taskCell().need && !progress.IsLastReceived;
}

void BathTaskModule::Init() {
    for (const Kind& kind : kinds) Listen(&BathTaskModule::OnUpgrade, {kind.messageID});
    Listen(&BathTaskModule::OnReceiveTask, {ReceiveTask});
    InitTaskData();
    // OnReceiveTask sends RefreshTask itself, hence the return.
    if (BathPlayer().taskData.IsLastReceived) return OnReceiveTask();  // it may no longer be the last one
    Send(RefreshTask);
}

void BathTaskModule::InitTaskData() {
    const Task& task = taskCell();
    // Checked before measuring, because LevelOfRoom reads the stage data without a check of its
    // own.
    if (!BathPlayer().GetBathStageData(BathPlayer().sceneID)) throw std::out_of_range("没找到到BathStageData");
    if (const Kind* kind = KindOf(task)) Done() = kind->progress(task, nullptr);
}

void BathTaskModule::OnUpgrade(const Message& message) {
    const Task& task = taskCell();
    if (const Kind* kind = KindOf(task); kind && kind->messageID == message.messageID) {
        // Only the three room upgrades name a room. A task for room 1003 ignores an upgrade of
        // room 1004, and nothing is sent, as nothing changed.
        const SetDetailValueOfPlayerData* upgrade =
            message.Get(UpgradeServiceIncomeFeeLvReply, UpgradeServiceMaxServiceLvReply, UpgradeServiceCDLvReply);
        if (upgrade && upgrade->detailVal != task.taskparam1) return;  // of another room
        // The progress is set and not added to, so a level is right even if a message was missed;
        // Count does its own adding.
        Done() = kind->progress(task, &message);
    }
    if (IsTaskDone()) Send(RefreshRedDotTips);
    Send(RefreshTask);
}

// The last task stays, done and paid, until the table has more.
void BathTaskModule::OnReceiveTask() {
    BathTaskData& progress = BathPlayer().taskData;
    // With 40 rows, task 40 is marked as received and stays. If the table has 41 rows at the next
    // start, Init comes here again, the mark is cleared and task 41 begins.
    progress.IsLastReceived = progress.TaskId >= bath_taskConfig::getInstace().RowNum;
    if (!progress.IsLastReceived) {
        // Replaces the whole record, so the count of the old task is gone before InitTaskData
        // measures the new one.
        progress = {.TaskId = progress.TaskId + 1};
        InitTaskData();
    }
    Send(RefreshTask);
}

void BathTaskModule::RefreshRank() {
    RankData& rank = BathPlayer().rankData;
    const int task = BathPlayer().taskData.TaskId;
    if (rank.isRank || rank.isTrigger || !std::ranges::count(bath_globalConfig::getInstace().TaskTrigerRank, task))
        return;
    rank.isTrigger = true;
    rank.numTask = task;
}

void BathTaskModule::Tick_Rank() {
    RankData& rank = BathPlayer().rankData;
    if (rank.isRank || !rank.isTrigger || !PageMgr::OnlyHaveOneActivePage("UIMain_Bath")) return;
    rank.isTrigger = false;
    PageMgr::ShowPage<UIRank_Bath>(rank.numTask);
}
