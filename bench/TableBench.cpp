/*
 * Times the parsing of fifteen embedded CSV tables into typed rows. ReadTables hands the config
 * types to ReadAll, which reads them one after another through ReadCsvRows, so that each pass
 * parses every table anew.
 */
#include <benchmark/benchmark.h>

#include "config/bath/bath_buildinfoConfig.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_casherConfig.h"
#include "config/bath/bath_chestConfig.h"
#include "config/bath/bath_decorateConfig.h"
#include "config/bath/bath_guideConfig.h"
#include "config/bath/bath_houseConfig.h"
#include "config/bath/bath_scenebuildConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "config/bath/bath_superupgradeConfig.h"
#include "config/bath/bath_taskConfig.h"
#include "config/bath/buffConfig.h"
#include "config/bath/changeclothConfig.h"
#include "config/bath/resourceConfig.h"
#include "config/text/translateConfig.h"
#include "engine/Csv.h"
#include "engine/Embedded.h"

template <class... Configs>
static void ReadAll() {
    // The pointer is null and isn't followed: its conversion to the ConfigTable base lets the
    // compiler deduce both the config and its cell type, so a table is added by naming its config
    // alone. This needs a config to derive from one ConfigTable.
    const auto read = []<class Config, class Cell>(const ConfigTable<Config, Cell>*) {
        benchmark::DoNotOptimize(ReadCsvRows<Cell>(Config::Name, EmbeddedFile(std::string(Config::Name) + ".csv")));
    };
    (read(static_cast<const Configs*>(nullptr)), ...);
}

// All tables with more than a few rows, at most 20 ms. The game reads each when it is first asked for.
static void ReadTables(benchmark::State& state) {
    for (auto _ : state)
        ReadAll<bath_buildinfoConfig, bath_buildupConfig, bath_casherConfig, bath_chestConfig, bath_decorateConfig,
                bath_guideConfig, bath_houseConfig, bath_scenebuildConfig, bath_sceneConfig, bath_superupgradeConfig,
                bath_taskConfig, buffConfig, changeclothConfig, resourceConfig, translateConfig>();
}
BENCHMARK(ReadTables)->Unit(benchmark::kMillisecond);
