#include "ui/bath/BathTaskModule.h"

#include <algorithm>
#include <map>

#include "bath/ModelBathHouseS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelServiceS.h"
#include "config/bath/bath_globalConfig.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIRank_Bath.h"
#include "ui/PageMgr.h"

namespace {
// What may bring a task of that type forward.
const std::map<int, BathTask_Enum> steps{
    {GameMessageDefine::CollectVendingMachineReward, BathTask_Enum::CollectVendingMachine},
    {GameMessageDefine::UpgradeServiceIncomeFeeLvReply, BathTask_Enum::ServicesPriceUp},
    {GameMessageDefine::UpgradeServiceMaxServiceLvReply, BathTask_Enum::ServicesAreaAdd},
    {GameMessageDefine::UpgradeServiceCDLvReply, BathTask_Enum::ServicesCDUp},
    {GameMessageDefine::CreateServiceReply, BathTask_Enum::BuildTargetServices},
    {GameMessageDefine::UpgradeBathHouseMaxServiceLvReply, BathTask_Enum::UpgradeLocker},
    {GameMessageDefine::UpgradeBathHouseCDLvReply, BathTask_Enum::UpgradeBathPool},
    {GameMessageDefine::CreateCheckOutReply, BathTask_Enum::AddCashier},
    {GameMessageDefine::CreateScene, BathTask_Enum::OpenNewServicesInScene},
    {GameMessageDefine::FinishTask, BathTask_Enum::OpenUIOverview},
};

// How far the bath house is as it stands; what it doesn't show is kept.
int Progress(const bath_taskCell& task, int known) {
    const GlobalDataManager& data = GlobalData();
    BathStageData* stage = BathPlayer().GetBathStageData(BathPlayer().sceneID);
    if (!stage) throw std::out_of_range("没找到到BathStageData");
    const BathServiceData* service = stage->GetService(task.taskparam1);
    switch (task.tasktype) {
        case BathTask_Enum::ServicesPriceUp:
            return service ? service->inComeLv : 0;
        case BathTask_Enum::ServicesAreaAdd:
            return service ? service->numServiceLv : 0;
        case BathTask_Enum::ServicesCDUp:
            return service ? service->cdLv : 0;
        case BathTask_Enum::BuildTargetServices:
            return data.modelServiceS->GetModel(task.taskparam1) ? task.need : 0;
        case BathTask_Enum::UpgradeLocker:
            return data.modelBathHouseS->GetModel()->numServiceLv;
        case BathTask_Enum::UpgradeBathPool:
            return data.modelBathHouseS->GetModel()->cdLv;
        case BathTask_Enum::AddCashier:
            return data.modelCheckOutS->GetCount();
        case BathTask_Enum::OpenNewServicesInScene:
            return task.taskparam1 < BathPlayer().GetNumScene() ? task.need : 0;
        case BathTask_Enum::OpenUIOverview:
            return 0;
        default:
            return known;
    }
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
    for (const auto& [messageID, type] : steps) Listen(&BathTaskModule::OnUpgrade, {messageID});
    Listen(&BathTaskModule::OnReceiveTask, {GameMessageDefine::ReceiveTask});
    InitTaskData();
    Send(GameMessageDefine::RefreshTask);
}

void BathTaskModule::InitTaskData() {
    int& done = BathPlayer().taskData.CurrTaskFinishNum;
    done = Progress(taskCell(), done);
}

void BathTaskModule::OnUpgrade(const Message& message) {
    const bath_taskCell& task = taskCell();
    int& done = BathPlayer().taskData.CurrTaskFinishNum;
    using namespace GameMessageDefine;
    const SetDetailValueOfPlayerData* upgrade =
        message.Get(UpgradeServiceIncomeFeeLvReply, UpgradeServiceMaxServiceLvReply, UpgradeServiceCDLvReply);
    if (steps.at(message.messageID) == task.tasktype) switch (task.tasktype) {
            case BathTask_Enum::CollectVendingMachine:
                done++;
                break;
            case BathTask_Enum::OpenNewServicesInScene:  // the stage is only bought yet
                done = 1;
                break;
            case BathTask_Enum::OpenUIOverview:
                if (message.Get(FinishTask)->val == int(task.tasktype)) done = 1;
                break;
            case BathTask_Enum::ServicesPriceUp:
            case BathTask_Enum::ServicesAreaAdd:
            case BathTask_Enum::ServicesCDUp:
                if (upgrade->detailVal != task.taskparam1) return;
                [[fallthrough]];
            default:
                InitTaskData();
        }
    if (IsTaskDone()) Send(RefreshRedDotTips);
    Send(RefreshTask);
}

// The last task stays, done and paid.
void BathTaskModule::OnReceiveTask() {
    BathTaskData& progress = BathPlayer().taskData;
    progress.IsLastReceived = progress.TaskId >= bath_taskConfig::getInstace().RowNum;
    if (!progress.IsLastReceived) {
        progress = {.TaskId = progress.TaskId + 1};
        InitTaskData();
    }
    Send(GameMessageDefine::RefreshTask);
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
