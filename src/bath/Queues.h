#pragma once
#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/Fifo.h"
#include "framework/Const.h"

// The line in front of a facility: who stands in it, head first, and how many have reserved a spot while they walk
// here.
class WaitingLine {
public:
    int maxWaitQueue = 0;
    int hideQueue = 0;
    Fifo<int> waitQueue;  // entity ids

    int currWaitQueue() const { return int(waitQueue.Size()); }
    int AddWait(int entityID) {  // the position, 0 is the head
        waitQueue.Push(entityID);
        return currWaitQueue() - 1;
    }
    void RemoveWait(int) {  // only the head asks to go in
        if (!waitQueue.IsEmpty()) waitQueue.Pop();
    }
    bool IsWaitFull() const { return currWaitQueue() >= maxWaitQueue; }
    bool IsHaveWait() const { return currWaitQueue() > 0; }
    void AddHide(int) { hideQueue++; }
    void RemoveHide(int) { hideQueue--; }
    int Expected() const { return currWaitQueue() + hideQueue; }
    bool IsHideFull() const { return Expected() >= maxWaitQueue; }

    // Nobody calls these yet.
    bool IsHaveHide() const { return hideQueue > 0; }

protected:
    void ResetLine(int max) {
        maxWaitQueue = max;
        hideQueue = 0;
        waitQueue.Clear();
    }
};

// Numbered seats. A bather keeps its seat until it leaves: the number chooses its ways.
class Seats {
public:
    int maxServiceQueue = 0;
    int currServiceQueue = 0;
    std::vector<int> serviceQueue;  // entity ids, -1: free

    bool IsServiceFull() const { return currServiceQueue >= maxServiceQueue; }
    int AddService(int entityID) { return Change(Const::Invalid_Int, entityID, 1); }  // the lowest free one
    int RemoveService(int entityID) { return Change(entityID, Const::Invalid_Int, -1); }

protected:
    void ResetSeats(int max) {
        maxServiceQueue = max;
        currServiceQueue = 0;
        serviceQueue.assign(size_t(max), Const::Invalid_Int);
    }
    void AddSeat() {
        maxServiceQueue++;
        serviceQueue.push_back(Const::Invalid_Int);
    }

private:
    int Change(int from, int to, int count) {
        const auto seat = std::ranges::find(serviceQueue, from);
        if (seat == serviceQueue.end()) throw std::logic_error("no such seat");
        *seat = to;
        currServiceQueue += count;
        return int(seat - serviceQueue.begin());
    }
};
