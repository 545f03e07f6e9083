#include "bath/StateBather.h"

#include "camera/EasyCameraTrace.h"
#include "engine/Log.h"
#include "shell/GlobalDataManager.h"

void StateBather::Enter(int newPreStateName) {
    FSMState::Enter(newPreStateName);
    OnEnter();
}

void StateBather::Leave() {
    while (handlerCount > 0) {
        const auto& [messageID, executor] = handlers[--handlerCount];
        MessageManager::GetInstance().UnRegist(messageID, executor);
    }
    OnLeave();
    FSMState::Leave();
}

void StateBather::Listen(int messageID, MessageManager::Executor executor) {
    MessageManager::GetInstance().Regist(messageID, executor);
    handlers[handlerCount++] = {messageID, executor};
}

void StateBather::ListenToArrival() { Listen(VOvuviBuildinMessage::Arrived, &StateBather::OnArrived); }

void StateBather::OnArrived(const Message& message) {
    const FollowPath& walk = *message.As<MessageArrived>().followPath;
    if (walk.ownerEntity == &bather && walk.isArrivedEnd) OnArrive();
}

bool StateBather::FirstTime(bool BathLogicToGuide::*moment) {
    return !std::exchange(GlobalData().bathLogicToGuide.*moment, true);
}

void StateBather::BecomeTraced(int number) const {
    Log::Error("SetTraceEntity {}", number);
    if (EasyCameraTrace* trace = EasyCameraTrace::GetInstance()) trace->SetTraceEntity(&bather);
}
