/*
 * Runs one state at a time, found by its number. The first tick enters the default state; a tick
 * then runs the current state and asks it for an exit. A change leaves the old state, which drops
 * its exits, before the new one registers its own in Enter.
 */
#include "framework/FSMMachine.h"

#include <fmt/format.h>

#include <stdexcept>

#include "framework/Const.h"

void FSMState::Enter(int newPreStateName) {
    // Set before the exits are registered, so that they can depend on where the machine came from.
    preStateName = newPreStateName;
    AddAllConvertCond();
}

void FSMState::Release() {
    fsmCtr = nullptr;
    preStateName = Const::Invalid_Int;
}

void FSMState::AddConvertCond(int target, std::function<bool()> condition) {
    // One condition for each target; a second one is refused rather than replacing the first.
    for (const auto& [known, unused] : convertConds)
        if (known == target)
            throw std::logic_error(fmt::format("state {} has an exit to {} already", stateName, target));
    convertConds.emplace_back(target, std::move(condition));
}

int FSMState::ChangeState() const {
    int result = Const::Invalid_Int;
    // There is no early return: conditions are evaluated even after one has held.
    for (const auto& [target, condition] : convertConds)
        if (condition()) result = target;
    return result;
}

FSMState& FSMMachine::Find(int stateName) const {
    for (const auto& state : states)
        if (state->stateName == stateName) return *state;
    throw std::out_of_range(fmt::format("there is no state {}", stateName));
}

void FSMMachine::AddState(std::unique_ptr<FSMState> state) {
    for (const auto& known : states)
        if (known->stateName == state->stateName)
            throw std::logic_error(fmt::format("state {} exists already", state->stateName));
    states.push_back(std::move(state));
}

void FSMMachine::GotoState(int stateName) {
    if (currState) {
        // Going to the current state does nothing: it is neither left nor entered again.
        if (currState->stateName == stateName) return;
        preStateName = currState->stateName;
        currState->Leave();
    }
    currState = &Find(stateName);
    currState->Enter(preStateName);
}

void FSMMachine::Tick(int deltaTimeMS) {
    if (!CouldRun()) return;
    if (!currState) {
        if (!defaultState) return;
        GotoState(defaultState->stateName);
    }
    currState->Tick(deltaTimeMS);
    // The state's own tick may have stopped the machine.
    if (!currState) return;
    if (const int next = currState->ChangeState(); next != Const::Invalid_Int) GotoState(next);
}

void FSMMachine::Stop() {
    isRunning = false;
    // With no current state, the next tick after a restart begins at the default state again.
    if (!currState) return;
    currState->Leave();
    currState = nullptr;
}

void FSMMachine::Release() {
    Stop();
    for (const auto& state : states) state->Release();
    states.clear();
    preStateName = Const::Invalid_Int;
}
