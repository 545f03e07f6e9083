#pragma once
#include "framework/EntityManager.h"
#include "framework/EntityState.h"
#include "framework/messages/ZooMessages.h"
#include "zoo/EntityVisitor.h"

// The states of a visitor's road: from its car to a ticket window and in, from pen to pen, and home. What a state needs
// to know it asks the modules by message. They stand in files by the part of the road; each adds its own.
void AddEntryStates(EntityVisitor& visitor);
void AddPenStates(EntityVisitor& visitor);
void AddLeaveStates(EntityVisitor& visitor);
// What no other state leads to yet: waiting for a seat, and the way home through the exit gates.
void AddRestingStates(EntityVisitor& visitor);

// What all of them share.
class StateVisitor : public EntityState {
public:
    StateVisitor(VisitorState name, EntityVisitor& visitor)
        : EntityState(int(name), &visitor.fsmMachine, visitor), visitor(visitor) {}

protected:
    bool Is(EntityFuncType kind) const { return visitor.entityFuncType == int(kind); }
    void BeRemoved() const;  // it is home
    // In which car it goes.
    bool TakeCar(const VisitorWhereLeaveFromReply& answer) const;

    EntityVisitor& visitor;
};

template <class State>
void AddState(EntityVisitor& visitor, VisitorState name) {
    visitor.fsmMachine.AddState(std::make_unique<State>(name, visitor));
}
