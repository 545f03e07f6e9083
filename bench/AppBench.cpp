#include <benchmark/benchmark.h>

#include "engine/App.h"

// An hour of play has 216000 frames: at most 1 microsecond for an empty one.
static void EmptyFrame(benchmark::State& state) {
    App app({.headless = true});
    for (auto _ : state) app.NextFrame();
}
BENCHMARK(EmptyFrame);
