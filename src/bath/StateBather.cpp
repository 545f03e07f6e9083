#include "bath/StateBather.h"

#include "camera/EasyCameraTrace.h"
#include "engine/Log.h"
#include "shell/GlobalDataManager.h"

void StateBather::Enter(int newPreStateName) {
    FSMState::Enter(newPreStateName);
    OnEnter();
}

void StateBather::Leave() {
    StopListening();
    OnLeave();
    FSMState::Leave();
}

void StateBather::ListenToArrival() { Listen(&StateBather::OnArrived, {VOvuviBuildinMessage::Arrived}); }

void StateBather::OnArrived(const MessageArrived& message) {
    const FollowPath& walk = *message.followPath;
    if (walk.ownerEntity == &bather && walk.isArrivedEnd) OnArrive();
}

bool StateBather::FirstTime(bool BathLogicToGuide::*moment) {
    return !std::exchange(GlobalData().bathLogicToGuide.*moment, true);
}

void StateBather::BecomeTraced(int number) const {
    Log::Message("SetTraceEntity {}", number);
    if (EasyCameraTrace* trace = EasyCameraTrace::GetInstance()) trace->SetTraceEntity(&bather);
}
