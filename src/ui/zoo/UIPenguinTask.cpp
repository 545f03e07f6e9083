/*
 * Shows the current task with its progress and lets the player claim the reward. Refresh reads
 * everything anew from the saved tasks and runs on each message that can move a task forward. A
 * claim blocks the button, sends the reward and then the completion; the broadcast of the
 * completion brings Refresh back, which sets up the button for the next task.
 */
#include "ui/zoo/UIPenguinTask.h"

#include <algorithm>

#include "config/zoo/buildupConfig.h"
#include "config/zoo/itemConfig.h"
#include "engine/ui/Button.h"
#include "framework/messages/BathMessages.h"
#include "platform/GamePoint_New.h"
#include "zoo/PlayerData.h"

namespace {
PenguinTaskModuleData& Tasks() { return SavedZoo().penguinTaskModuleData; }
const taskCell& Task() { return taskConfig::getInstace().GetRow(Tasks().currTaskID); }
constexpr const char* rewardButton = "UIPage/TaskGroup/RewardGroup/ReceiveButton";
}  // namespace

void UIPenguinTask::Active() {
    ZooPage::Active();
    using namespace GameMessageDefine;
    Listen(&UIPenguinTask::Refresh,
           {BroadcastCompletePenguinTask, BroadcastPenguinLittleZooLevel, BroadcastBuyPenguinNormalAnimal,
            BroadcastPenguinLittleZooStage, GameMessageDefine::BroadcastOpenNewLittleZoo, BroadcastCompleteOneGiftBox,
            BroadcastCompleteOneHeart, BroadcastCompleteOneClickShop, GameMessageDefine::AdWatchComplete});
}

void UIPenguinTask::Refresh() {
    const taskCell& task = Task();
    const int done = Tasks().GetTaskByID(Tasks().currTaskID).taskProcess1, need = PenguinTaskModuleData::GetNeed(task);
    const Node& info = *pageObject->Find("UIPage/TaskGroup/TaskInfoGroup");
    const Node& reward = *pageObject->Find("UIPage/TaskGroup/RewardGroup");
    SetText(info, "Text_1", GetTaskInfo(task));
    SetText(info, "Text_2", fmt::format("{}/{}", done, need));
    SetBar(info, "Slider", float(done) / float(need));
    SetText(reward, "Text_2", MinerBigInt::ToDisplay(itemConfig::getInstace().GetRow(task.reward).itemval));
    SetSprite(reward, "RewardIcon", task.icon);
    // The last task stays current after its claim, so a full bar alone isn't enough to allow a
    // click.
    SetClick(
        *pageObject, rewardButton, [this] { OnClickedReward(); }, done >= need && !Tasks().isCompleteLastTask);
}

std::string UIPenguinTask::GetTaskInfo(const taskCell& task) {
    const std::string format = GetL10NString(task.description);
    const int need = PenguinTaskModuleData::GetNeed(task);
    // The parameter needn't be a pen; without a row the name stays empty.
    const buildupCell* pen = buildupConfig::getInstace().getCell(task.taskparam1);
    const std::string name = pen ? GetL10NString(pen->buildname) : "";
    const auto places = std::ranges::count(format, '{');
    if (places > 2) throw std::invalid_argument("任务表任务信息格式错误");
    // The number of places in the text decides what goes in. Two take the name and then the count.
    // A single one takes the name for a task that opens a pen, and the count for the others.
    if (places != 1) return FormatText(format, {name, need});
    return task.tasktype == PenguinTaskType::OpenLittleZoo ? FormatText(format, {name}) : FormatText(format, {need});
}

void UIPenguinTask::OnClickedReward() {
    SwitchButtonUnClickable(*RegistCompent<Button>(rewardButton), false);  // until the next task is there
    // Kept before the messages go out, since completing the task may change currTaskID. The
    // reward's row is read before that too.
    const int claimed = Tasks().currTaskID;
    Send(GameMessageDefine::GetItem, {Task().reward});
    Log::Error("Send CompletePenguinTask");
    Send(GameMessageDefine::CompletePenguinTask);
    GamePoint_New::GamePoint_task_reward(claimed);
}
