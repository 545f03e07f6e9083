#pragma once

class FSMBather;

// The thirteen states of a bather's road: in through the gate, the changing room, the pool, one room after another,
// dressing, the counter, and home. All decisions are asked of the command centre by message.
void AddBatherStates(FSMBather& machine);
