/*
 * Holds one entry's queue of visitors, and a countdown that runs from construction on.
 */
#include "zoo/ZooEntry.h"

#include <utility>

ZooEntry::ZooEntry(int entryID, int cd, std::string entryPathNameFromCar, int maxNumOfQueues)
    : entryID(entryID),
      entryCD(cd),
      entryPathNameFromCar(std::move(entryPathNameFromCar)),
      maxNumOfQueues(maxNumOfQueues) {
    entryCD.Run();
}

void ZooEntry::Realse() {
    visitorQueue.clear();
    entryCD = IntCD();
}

int ZooEntry::RemoveVisitorFromQueue() {
    // The queue must not be empty, or at() throws before anything is removed.
    const int first = visitorQueue.at(0);
    visitorQueue.pop_front();
    return first;
}
