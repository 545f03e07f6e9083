/*
 * Moves a bather up a line one point at a time. Derived states add to forwardOne; Tick uses it up,
 * and OnArrive records when the head is reached.
 */
#include "bath/StateBatherWaitQueue.h"

#include "shell/GameConst.h"

void StateBatherWaitQueue::BeginWaiting(int waitIdx) {
    isLetIn = isArriveOrgQueuePos = isArriveFirstPos = false;
    stepToFirstPos = waitIdx;
    forwardOne = 0;
    bather.WalkTo(QueuePoint(waitIdx));
}

void StateBatherWaitQueue::Tick(int) {
    // Steps wait until the current walk ends: from point 2 with two steps due, the bather goes to
    // 1, then to 0.
    if (forwardOne >= 1 && stepToFirstPos >= 1 && isArriveOrgQueuePos && bather.typeQueue == TypeQueue::Wait &&
        !bather.followPath.IsRunning()) {
        stepToFirstPos--;
        forwardOne--;
        bather.WalkTo(QueuePoint(stepToFirstPos));
    }
    if (isArriveFirstPos && !isLetIn) AskToBeLetIn();
}

void StateBatherWaitQueue::OnArrive() {
    bather.PlayActionAnim(GameConst::anim_idle);
    if (!isArriveOrgQueuePos) {
        isArriveOrgQueuePos = true;
        if (stepToFirstPos == 0) isArriveFirstPos = true;
        OnFirstArrival();
    } else if (!isArriveFirstPos) {
        if (stepToFirstPos == 0) isArriveFirstPos = true;
        OnStepped();
    }
}
