/*
 * Adds a bather's states to one machine, group by group.
 */
#include "bath/BatherStates.h"

#include "bath/BatherStateList.h"

void AddBatherStates(FSMBather& machine) {
    AddArrivalStates(machine);
    AddServiceStates(machine);
    AddDepartureStates(machine);
}
