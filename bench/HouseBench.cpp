#include <benchmark/benchmark.h>

#include <cstdio>

#include "Allocations.h"
#include "House.h"

// An hour of play in the fullest house of the last stage: at most 3 s on one core. Frames in which nobody is served,
// pays or grumbles take no memory.
static void FullHouseHour(benchmark::State& state) {
    House house(House::Full(6));
    house.Run(600);
    constexpr int frames = 3600 * 60;
    int busy = 0;
    for (auto _ : state)
        for (int i = 0; i < frames; i++) {
            const size_t before = Allocations();
            house.Frame();
            busy += Allocations() > before;
        }
    state.counters["bathers"] = EntityManager::GetInstance().Count();
    state.counters["allocating"] = double(busy) / frames;  // part of the frames
    std::fputs(House::Faults().c_str(), stderr);
}
BENCHMARK(FullHouseHour)->Unit(benchmark::kSecond)->Iterations(1);
