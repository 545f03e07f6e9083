#pragma once
#include "shell/GameModule.h"

// Opens the scenes of the world map as the player's stars grow.
class WordlMapModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

private:
    void OnPlayerStarCountChanged();
};
