#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "framework/TickBase.h"

class FSMMachine;

// One state of a machine. Its exits are registered anew at every entry; when several conditions hold, the last one
// wins.
class FSMState : public TickBase {
public:
    FSMState(int stateName, FSMMachine* fsmCtr) : stateName(stateName), fsmCtr(fsmCtr) {}
    virtual void AddAllConvertCond() = 0;
    virtual void Enter(int preStateName);
    virtual void Leave() { convertConds.clear(); }

    void AddConvertCond(int target, std::function<bool()> condition);
    int ChangeState() const;  // the target of the last condition that holds, or -1

    const int stateName;

    // Nobody calls these yet.
    virtual void Release();

protected:
    int preStateName = 0;
    FSMMachine* fsmCtr;

private:
    std::vector<std::pair<int, std::function<bool()>>> convertConds;
};

// Ticks its current state, then changes it at most once a tick.
class FSMMachine : public TickBase {
public:
    void AddState(std::unique_ptr<FSMState> state);
    void SetDefaultState(int stateName) { defaultState = &Find(stateName); }
    void GotoState(int stateName);
    void Tick(int deltaTimeMS) override;
    void Stop() override;

    FSMState* GetCurrentState() const { return currState; }
    int numState() const { return int(states.size()); }

    // Nobody calls these yet.
    virtual void Release();
    int GetCurrentStateName() const { return currState->stateName; }
    int GetPreStateName() const { return preStateName; }

private:
    FSMState& Find(int stateName) const;

    std::vector<std::unique_ptr<FSMState>> states;
    FSMState* currState = nullptr;
    FSMState* defaultState = nullptr;
    int preStateName = 0;
};
