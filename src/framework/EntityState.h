#pragma once
#include "framework/FollowPath.h"
#include "framework/FSMMachine.h"
#include "framework/messages/MessageListener.h"

// A state of a moving entity, whose machine it belongs to. Handlers listen from Enter to Leave; exits are flags that
// they set.
class EntityState : public FSMState, public MessageListener {
public:
    EntityState(int stateName, FSMMachine* machine, const EntityMovable& owner)
        : FSMState(stateName, machine), owner(owner) {}
    void Tick(int) override {}
    void AddAllConvertCond() override {}
    void Enter(int preStateName) final;
    void Leave() final;

protected:
    virtual void OnEnter() {}
    virtual void OnLeave() {}
    virtual void OnArrive() {}  // the own walk has reached its end

    void ListenToArrival();
    template <class State>
    void Exit(State target, const bool& flag) {
        AddConvertCond(int(target), [&flag] { return flag; });
    }
    template <class State>
    bool CameFrom(State state) const {
        return preStateName == int(state);
    }
    template <class Answer>
    bool Own(const Answer& answer) const {  // all hear the answers to all
        return answer.entityID == owner.entityID;
    }

private:
    void OnArrived(const MessageArrived& message);
    const EntityMovable& owner;
};
