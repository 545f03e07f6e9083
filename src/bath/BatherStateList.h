#pragma once
#include "bath/EntityBather.h"

// The states stand in three files, by the part of the road; each adds its own.
void AddArrivalStates(FSMBather& machine);
void AddServiceStates(FSMBather& machine);
void AddDepartureStates(FSMBather& machine);

template <class State>
void AddState(FSMBather& machine, BatherState name) {
    machine.AddState(std::make_unique<State>(name, &machine));
}
