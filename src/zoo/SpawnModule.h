#pragma once
#include "framework/messages/ZooMessages.h"
#include "shell/GameModule.h"

enum class VisitorState;

// Makes the visitors whom cars, ships and shuttles bring, and the shuttles.
class SpawnModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

private:
    void OnSpawnVisitorFromCar(const SpawnVisitorFromCar& message);
    void OnSpawnVisitorFromGroundParking(const SpawnVisitorFromGroundParking& message);
    void OnSpawnShuttle(const SpawnShuttle& message);
};
