/*
 * Times laying out and painting one label into a mesh, once with a text that changes on each pass
 * and once with a fixed text.
 */
#include <benchmark/benchmark.h>

#include "engine/paint/Painter.h"

// A label of 20 letters whose text changes each time, as counters do.
static void PaintChangingText(benchmark::State& state) {
    Painter painter;
    painter.Begin(1);
    TextStyle style;
    style.outline = 2.5f;
    PaintMesh mesh;
    int number = 0;
    for (auto _ : state) {
        mesh.clear();
        // The number runs from 10000001 to 10099999, then on from 10000000, so the label keeps its
        // length and a text comes back only after 100000 passes.
        const std::string text = "Upgrade for " + std::to_string(10000000 + ++number % 100000);
        const Rect box{{0, 0}, {300, 40}};
        painter.Text(mesh, box, painter.Layout(text, style, box.Size()), style);
        benchmark::DoNotOptimize(mesh.data());
    }
}
BENCHMARK(PaintChangingText);

static void PaintKnownText(benchmark::State& state) {
    Painter painter;
    painter.Begin(1);
    const TextStyle style;
    PaintMesh mesh;
    for (auto _ : state) {
        mesh.clear();
        const Rect box{{0, 0}, {300, 40}};
        painter.Text(mesh, box, painter.Layout("Upgrade for 10000000", style, box.Size()), style);
        benchmark::DoNotOptimize(mesh.data());
    }
}
BENCHMARK(PaintKnownText);
