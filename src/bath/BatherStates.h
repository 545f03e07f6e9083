#pragma once
#include "bath/EntityBather.h"

// The thirteen states of a bather's road: in through the gate, the changing room, the pool, one room after another,
// dressing, the counter, and home. All decisions are asked of the command centre by message. They stand in three files,
// by the part of the road; each adds its own.
void AddArrivalStates(EntityBather& bather);
void AddServiceStates(EntityBather& bather);
void AddDepartureStates(EntityBather& bather);

template <class State>
void AddState(EntityBather& bather, BatherState name) {
    bather.fsmMachine.AddState(std::make_unique<State>(name, bather));
}
