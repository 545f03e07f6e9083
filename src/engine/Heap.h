#pragma once
#include <cstddef>

// How malloc asks the system for memory. Owned by App.
class Heap {
public:
    explicit Heap(bool hasWindow);

    // Before much is made at once: it comes from one room in huge pages. To be given small pages, each when it is first
    // written to, took a third of a start.
    void MakeRoom();
    // Afterwards: what is free in the room goes back to the system, and so do large pieces whenever they are freed.
    void Tidy();

private:
    char *room = nullptr, *end = nullptr;
};
