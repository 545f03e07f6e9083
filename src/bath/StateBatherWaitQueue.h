#pragma once
#include "bath/StateBather.h"

// Standing in a line: the bather walks to the point it was given, steps forward once for each bather let in ahead, and
// at the head asks to be let in, in every frame until it is.
class StateBatherWaitQueue : public StateBather {
public:
    using StateBather::StateBather;
    void Tick(int deltaTimeMS) override;

protected:
    void BeginWaiting(int waitIdx);
    void OnArrive() override;
    virtual Vec3 QueuePoint(int idx) const = 0;
    virtual void AskToBeLetIn() = 0;
    virtual void OnFirstArrival() = 0;  // at the point it was given
    virtual void OnStepped() {}         // at a point further ahead

    bool isLetIn = false;
    bool isArriveOrgQueuePos = false;
    bool isArriveFirstPos = false;  // stands at the head
    int stepToFirstPos = 0;         // the point that it stands at or walks to
    int forwardOne = 0;             // steps still to take
};
