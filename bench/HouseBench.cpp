#include <benchmark/benchmark.h>

#include <chrono>
#include <cstdio>

#include "../tests/House.h"

// An hour of play in the fullest house of the last stage: at most 3 s on one core.
static void FullHouseHour(benchmark::State& state) {
    House house(House::Full(6));
    house.Run(300);
    for (auto _ : state) house.Run(3600);
    state.counters["bathers"] = EntityManager::GetInstance().Count();
    std::fputs(House::Faults().c_str(), stderr);
}
BENCHMARK(FullHouseHour)->Unit(benchmark::kSecond)->Iterations(1);
