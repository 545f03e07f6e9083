#pragma once
#include <cstddef>
#include <vector>

// The pool's slots: free, reserved by a bather on its way, or taken. A newcomer takes the lowest slot that is not
// reserved and sends its bather on to the rooms.
class ModelBathPool {
public:
    void Init(int maxServiceQueue);
    int AddService(int entityID);   // a random free slot, -1: none
    int AddHold(int& outEntityID);  // the reserved slot, -1: all are; who must leave it, or -1
    void HoldToService(int entityID, int holdIdx) { serviceQueue.at(std::size_t(holdIdx)) = entityID; }
    int FreeSlots() const;
    const std::vector<int>& Slots() const { return serviceQueue; }  // entity ids, or negative

    // Nobody calls these yet.
    bool IsServiceFull() const { return FreeSlots() == 0; }

private:
    std::vector<int> serviceQueue;
};

// The pool of the stage, and the bathers who are there from the start.
class ModelBathPoolS {
public:
    void Init();
    void FullBatherInBathPool();  // puts a bather into every free slot
    // The house was busy before its player came: who is in the pool by then has used the rooms where a guest pays less
    // than the house earns in a second, and will pay for them.
    void AddEarlierRooms();
    ModelBathPool* GetModel() { return &model; }

private:
    ModelBathPool model;
};
