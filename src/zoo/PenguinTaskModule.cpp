/*
 * Listens for what happens in the zoo, counts it for the tasks, and asks for the red point when
 * the current task is complete. When a task has been completed it moves the save on to the next
 * one.
 */
#include "zoo/PenguinTaskModule.h"

#include "zoo/PlayerData.h"

namespace {
PenguinTaskModuleData& Tasks() { return SavedZoo().penguinTaskModuleData; }
}  // namespace

void PenguinTaskModule::Init() {
    using namespace GameMessageDefine;
    // These events need no count: their tasks are measured on the saved zoo itself, so it is
    // enough to check again.
    Listen(&PenguinTaskModule::SendRedPoint,
           {BroadcastPenguinLittleZooLevel, BroadcastBuyPenguinNormalAnimal, BroadcastPenguinLittleZooStage,
            GameMessageDefine::BroadcastOpenNewLittleZoo});
    Listen(&PenguinTaskModule::OnAdWatchComplete, {GameMessageDefine::AdWatchComplete});
    Listen(&PenguinTaskModule::OnBroadcastCompleteOneGiftBox, {BroadcastCompleteOneGiftBox});
    Listen(&PenguinTaskModule::OnBroadcastCompleteOneHeart, {BroadcastCompleteOneHeart});
    Listen(&PenguinTaskModule::OnBroadcastCompleteOneClickShop, {BroadcastCompleteOneClickShop});
    Listen(&PenguinTaskModule::OnCompletePenguinTask, {CompletePenguinTask});
}

void PenguinTaskModule::Count(PenguinTaskType taskType) {
    // Types without a counter are passed over.
    if (PenguinTask* counter = Tasks().GetTaskByType(taskType)) counter->taskProcess1++;
}

void PenguinTaskModule::SendRedPoint() {
    if (Tasks().IsCurrTaskComplete()) Send(GameMessageDefine::ShowPenguinTaskRedPoint);
}

void PenguinTaskModule::OnAdWatchComplete(const AdWatchComplete& advert) {
    // Other adverts don't count towards a task.
    if (advert.adTag != "Add_Viptiming_Advert") return;
    Count(PenguinTaskType::BalloonRewardTimes);
    SendRedPoint();
}

// The last task stays.
void PenguinTaskModule::OnCompletePenguinTask() {
    PenguinTaskModuleData& tasks = Tasks();
    const int next = taskConfig::getInstace().GetRow(tasks.currTaskID).nextid;
    if (next == Const::Invalid_Int)
        tasks.isCompleteLastTask = true;
    else
        tasks.currTaskID = next;
    // Read after the step above, so this is the row of the new task, or of the last one again.
    // With isrerecordtime 1 its counter restarts at 0; otherwise what was counted earlier still
    // helps.
    const taskCell& row = taskConfig::getInstace().GetRow(tasks.currTaskID);
    if (PenguinTask* counter = row.isrerecordtime == 1 ? tasks.GetTaskByType(row.tasktype) : nullptr)
        counter->taskProcess1 = 0;
    // Sent last, so that listeners find the new task in the save.
    Send(GameMessageDefine::BroadcastCompletePenguinTask);
}
