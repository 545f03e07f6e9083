/*
 * Times the synthesis of three sounds from their descriptions among the assets; a sound is looked
 * up once, before the timed loop, and a missing one ends its row with an error.
 */
#include <benchmark/benchmark.h>

#include "engine/AssetFiles.h"
#include "engine/sound/Synth.h"

static void Render(benchmark::State& state, const char* path) {
    AssetFiles assets(AssetFiles::GameFolder());
    const Value* sound = assets.Find(path);
    if (!sound) return state.SkipWithError("no such asset");
    for (auto _ : state) benchmark::DoNotOptimize(Synth::Render(*sound));
}
BENCHMARK_CAPTURE(Render, music, "music/zoogame_bgm_01_mp3")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Render, button, "music/button")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Render, coins, "music/SceneMoneyMusic")->Unit(benchmark::kMillisecond);
