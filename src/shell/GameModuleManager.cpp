/*
 * Keeps the stage's modules sorted by orderID and passes ticks and state changes down to them.
 */
#include "shell/GameModuleManager.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/Log.h"

void GameModules::AddMoudle(std::unique_ptr<GameModule> module) {
    GameModule& added = *module;
    gameModules.push_back(std::move(module));
    std::ranges::stable_sort(gameModules, {}, &GameModule::orderID);
    // Last, so that Init already finds its own module and the earlier ones through Find. The
    // reference holds, as the sort moves pointers, not modules.
    added.Init();
}

void GameModules::Tick(int deltaTimeMS) {
    if (!CouldRun()) return;
    for (size_t i = 0; i < gameModules.size(); i++)
        Guarded([&] { return fmt::format("the tick of module {}", gameModules[i]->orderID); },
                [&] { gameModules[i]->Tick(deltaTimeMS); });
}

void GameModules::Run() {
    TickBase::Run();
    for (const auto& module : gameModules) module->Run();
}

void GameModules::Stop() {
    TickBase::Stop();
    for (const auto& module : gameModules) module->Stop();
}

void GameModules::Pause() {
    TickBase::Pause();
    for (const auto& module : gameModules) module->Pause();
}

void GameModules::Release() {
    // The modules are stopped and released as a whole before the first is destroyed, so a module's
    // Release can still use another.
    Stop();
    for (const auto& module : gameModules) Guarded("the release of a module", [&] { module->Release(); });
    gameModules.clear();
}
