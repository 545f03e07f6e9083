/*
 * Spawns bathers from two countdowns that Tick drives. The regular one starts again after each
 * arrival with the current interval; the second brings a crowd up to a limit and then stays
 * stopped.
 */
#include "bath/BathGateModule.h"

#include "bath/BatherHelper.h"
#include "bath/ModelBathHouseS.h"
#include "config/bath/bath_globalConfig.h"
#include "framework/Math_F.h"
#include "shell/GlobalDataManager.h"

namespace {
const ModelBathHouse& House() { return *GlobalData().modelBathHouseS->GetModel(); }
}  // namespace

void BathGateModule::Init() {
    BatherHelper::Spawn(BatherState::EnterBathCenter);
    spawnCDs.AddCD(House().serviceCD, nullptr, [this](IntCD& cd, IVoidParam*) { SpawnBatherFinishCB(cd); });
    spawnCDs.Run();
    // A player this early in the guide gets no crowd.
    if (BathPlayer().guideStage < 2) return;
    SpSpawnBatherFinishCB(nullptr);
    const float interval = 1.0f / float(bath_globalConfig::getInstace().offline_addpeople_frequency);
    spSpawnCDs.AddCD(Math_F::FloatToInt1000(interval), nullptr,
                     [this](IntCD& cd, IVoidParam*) { SpSpawnBatherFinishCB(&cd); });
    spSpawnCDs.Run();
}

void BathGateModule::SpawnBatherFinishCB(IntCD& cd) {
    BatherHelper::Spawn(BatherState::EnterBathCenter);
    // The interval is read anew, so an upgrade counts from the next arrival on.
    cd.ResetOrg(House().serviceCD);
    cd.Run();
}

void BathGateModule::SpSpawnBatherFinishCB(IntCD* cd) {
    BatherHelper::SpawnSpEnter();
    spSpCount++;
    // With a number of 0.5 and a queue of 10 the limit is 5: one bather from Init, which passes no
    // countdown, and four from the countdown.
    const int limit = int(bath_globalConfig::getInstace().offline_addpeople_number * float(House().maxServiceQueue));
    if (!cd || spSpCount >= limit) return;
    cd->Reset();
    cd->Run();
}

void BathGateModule::Tick(int deltaTimeMS) {
    spawnCDs.Tick(deltaTimeMS);
    spSpawnCDs.Tick(deltaTimeMS);
}

void BathGateModule::Release() {
    spawnCDs.Release();
    spSpawnCDs.Release();
}
