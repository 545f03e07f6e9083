/*
 * Two separate sequences of random numbers, each advanced only by its own draws. Every draw goes
 * through Next(), so adding or reordering calls shifts all later results of that source.
 */
#include "engine/Chance.h"

#include <cmath>

Chance& Chance::Rules() {
    static Chance source;
    return source;
}

Chance& Chance::Looks() {
    static Chance source;
    return source;
}

void Chance::Seed(uint64_t seed) {
    state = seed * 6364136223846793005ULL + 1442695040888963407ULL;
    Next();
}

uint32_t Chance::Next() {
    const uint64_t old = state;
    state = old * 6364136223846793005ULL + 1442695040888963407ULL;
    const uint32_t shifted = uint32_t(((old >> 18) ^ old) >> 27);
    const uint32_t turn = uint32_t(old >> 59);
    return shifted >> turn | shifted << (-turn & 31);
}

float Chance::Float() { return float(Next() >> 8) / 16777215.0f; }

int Chance::Int(int from, int end) {
    if (end <= from) return from;
    // Scales 32 random bits without a modulo: for 1 to 7, a draw of 2^31 gives 1 + 3 = 4.
    return from + int(uint64_t(Next()) * uint64_t(int64_t(end) - from) >> 32);
}

Vec2 Chance::InsideUnitCircle() {
    // The root spreads points evenly over the area.
    const float angle = 6.2831853f * Float(), distance = std::sqrt(Float());
    return {distance * std::cos(angle), distance * std::sin(angle)};
}
