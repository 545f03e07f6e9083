#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include "House.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"

// One frame of a full house with the HUD, and with a page over it: 720 x 1280 at rest, at most 8 ms with software GL.
static void FullHouseFrame(benchmark::State& state) {
    House house(House::Full(int(state.range(0))));
    house.Run(300);
    if (state.range(1)) PageMgr::ShowPage<UIServiceUpgrade_Bath>(1003);
    house.Run(2);
    App& app = App::Get();
    app.SavePicture(Scratch("frame.png"));  // opens the hidden window
    for (auto _ : state) {
        house.Frame();
        app.drawScene(app.Size().x, app.Size().y);
        app.drawInterface(app.Size().x, app.Size().y);
        glFinish();
    }
    state.counters["bathers"] = EntityManager::GetInstance().Count();
}
BENCHMARK(FullHouseFrame)
    ->ArgNames({"stage", "page"})
    ->Args({0, 0})
    ->Args({0, 1})
    ->Args({6, 0})
    ->Unit(benchmark::kMillisecond)
    ->Iterations(300)
    ->UseRealTime();
