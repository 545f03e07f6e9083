#pragma once
#include <cstdint>

#include "engine/Vec.h"

// A source of chance. The rules of the game draw from one source, in a fixed order; what is only seen draws from
// another, so that a window and a headless run play the same game.
class Chance {
public:
    static Chance& Rules();
    static Chance& Looks();

    void Seed(uint64_t seed);
    float Float();  // 0 to 1, both ends included
    float Range(float from, float to) { return from + (to - from) * Float(); }
    int Int(int from, int end);  // from <= result < end; `from` when the range is empty
    Vec2 InsideUnitCircle();

private:
    uint32_t Next();
    uint64_t state = 0x853c49e6748fea9bULL;
};
