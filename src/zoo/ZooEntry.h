#pragma once
#include <deque>
#include <string>

#include "framework/Countdowns.h"

// An entrance with one queue, whose visitors are checked in one after another. The ticket windows have an EntryGate.
class ZooEntry : public TickBase {
public:
    // Nobody calls these yet.
    ZooEntry(int entryID, int cd, std::string entryPathNameFromCar, int maxNumOfQueues);
    void Tick(int deltaTimeMS) override { entryCD.Tick(deltaTimeMS); }
    void Realse();
    bool IsQueueFull() const { return GetQueueCount() >= maxNumOfQueues; }
    int GetQueueCount() const { return int(visitorQueue.size()); }
    void AddVisitorToQueue(int entityID) { visitorQueue.push_back(entityID); }
    int RemoveVisitorFromQueue();                            // the first; there must be one
    int GetIndexInQueue() const { return GetQueueCount(); }  // of the next to come

    int entryID;
    IntCD entryCD;  // milliseconds for one visitor
    std::string entryPathNameFromCar;
    int maxNumOfQueues;

private:
    std::deque<int> visitorQueue;  // entity ids
};
