#pragma once
#include <memory>
#include <vector>

#include "framework/Singleton.h"
#include "shell/GameModule.h"

// A list of modules that tick in their order.
class GameModules : public TickBase {
public:
    void AddMoudle(std::unique_ptr<GameModule> module);  // and initialises it
    // Modules tick in the order in which they are named here.
    template <class... Modules>
    void Add() {
        (AddMoudle(std::make_unique<Modules>(nextOrderID++)), ...);
    }
    template <class Module>
    Module* Find() const {  // null: it isn't among them
        for (const auto& module : gameModules)
            if (auto* found = dynamic_cast<Module*>(module.get())) return found;
        return nullptr;
    }
    void Tick(int deltaTimeMS) override;
    void Run() override;
    void Stop() override;
    void Pause() override;
    void Release();

private:
    std::vector<std::unique_ptr<GameModule>> gameModules;
    int nextOrderID = 0;
};

// The modules of the stage.
class GameModuleManager : public Singleton<GameModuleManager>, public GameModules {
public:
    void Init() { Run(); }
};
