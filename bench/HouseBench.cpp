#include <benchmark/benchmark.h>

#include <cstdio>

#include "Allocations.h"
#include "House.h"

// An hour of play in the fullest house of the last stage: at most 3 s on one core. Frames in which nobody is served,
// pays or grumbles take no memory.
static void PlayAnHour(benchmark::State& state, House& house) {
    house.Run(600);
    constexpr int frames = 3600 * 60;
    int busy = 0;
    for (auto _ : state)
        for (int i = 0; i < frames; i++) {
            const size_t before = Allocations();
            house.Frame();
            busy += Allocations() > before;
        }
    state.counters["entities"] = EntityManager::GetInstance().Count();
    state.counters["allocating"] = double(busy) / frames;  // part of the frames
    std::fputs(House::Faults().c_str(), stderr);
}

static void FullHouseHour(benchmark::State& state) {
    House house(House::Full(6));
    PlayAnHour(state, house);
}
BENCHMARK(FullHouseHour)->Unit(benchmark::kSecond)->Iterations(1);

// In the zoo with all its pens full of animals.
static void FullZooHour(benchmark::State& state) {
    House zoo(House::Zoo(19));
    PlayAnHour(state, zoo);
}
BENCHMARK(FullZooHour)->Unit(benchmark::kSecond)->Iterations(1);
