/*
 * The previous state is recorded before OnEnter runs, so CameFrom works there; on the way out,
 * listening ends before OnLeave, and the exits are cleared last.
 */
#include "framework/EntityState.h"

#include "framework/messages/BuildinMessages.h"

void EntityState::Enter(int newPreStateName) {
    FSMState::Enter(newPreStateName);
    OnEnter();
}

void EntityState::Leave() {
    StopListening();
    OnLeave();
    FSMState::Leave();
}

void EntityState::ListenToArrival() { Listen(&EntityState::OnArrived, {VOvuviBuildinMessage::Arrived}); }

void EntityState::OnArrived(const MessageArrived& message) {
    const FollowPath& walk = *message.followPath;
    // Arrivals of other walkers come here too, so the owner is compared by address.
    if (walk.ownerEntity == &owner && walk.isArrivedEnd) OnArrive();
}
