#pragma once
#include "bath/EntityBather.h"

// The thirteen states of a bather's road: in through the gate, the changing room, the pool, one room after another,
// dressing, the counter, and home. All decisions are asked of the command centre by message. They stand in three files,
// by the part of the road; each adds its own.
void AddArrivalStates(FSMBather& machine);
void AddServiceStates(FSMBather& machine);
void AddDepartureStates(FSMBather& machine);

template <class State>
void AddState(FSMBather& machine, BatherState name) {
    machine.AddState(std::make_unique<State>(name, &machine));
}
