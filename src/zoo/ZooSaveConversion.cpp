/*
 * Carries the contents of outdated save fields over to the fields in use, in a fixed order of
 * steps. The single scene's animals first go to the list by scene, which the second step may clear
 * and the last one merges into animalMSS15. Lists that were moved are emptied, so a second run
 * finds nothing in them to move.
 */
#include "zoo/ZooSaveConversion.h"

#include <algorithm>

#include "config/zoo/animalupConfig.h"
#include "zoo/PlayerData.h"

namespace {
void SingleSceneDataToMultiSceneData(PlayerZoo& zoo) {
    ParkingCenterData& parking = zoo.parkingCenterData;
    // A level above 1 shows that the old record was in use. With levels 1, 1 and 2 it is moved;
    // with three ones it stays and the list by scene is left alone.
    if (std::max({parking.parkingProfitLevel, parking.parkingSpaceLevel, parking.parkingEnterCarSpawnLevel}) > 1) {
        parking.sceneID = GameConst::First_SceneID;
        zoo.parkingCenterDataList = {parking};
        parking.ClearData();
    }
    const auto isRaised = [](const EntryGateData& window) { return window.level > 1; };
    // One raised window or a raised ticket level is enough, and then the windows still at level 1
    // go along too.
    if (zoo.entryTicketsLevel > 1 || std::ranges::any_of(zoo.entryGateList, isRaised)) {
        zoo.entryGateList_MS = {{GameConst::First_SceneID, zoo.entryTicketsLevel, std::move(zoo.entryGateList)}};
        zoo.entryTicketsLevel = Const::Invalid_Int;
        // A vector that was moved from has no guaranteed content, hence the explicit clear.
        zoo.entryGateList.clear();
    }
    const auto isOwned = [](const LittleAnimal& animal) { return animal.animalLevel > 0; };
    if (std::ranges::any_of(zoo.playerAnimal.littleAnimalList, isOwned)) {
        zoo.playerAnimal.sceneID = GameConst::First_SceneID;
        zoo.playerAnimalDatasMSS = {PlayerAnimal_MSS{zoo.playerAnimal}};
        zoo.playerAnimal.littleAnimalList.clear();
    }
}

// These had another scale: they begin anew.
void MultiSceneDataToMultiStyleSceneData(PlayerZoo& zoo) {
    if (!zoo.littleZooModuleDatas.empty()) {
        zoo.littleZooModuleDatas.clear();
        zoo.littleZooModuleDatasMSS.clear();
        zoo.SetDefaultlittleZooData(GameConst::First_SceneID);
    }
    if (!zoo.playerAnimalDatas.empty()) {
        zoo.playerAnimalDatas.clear();
        zoo.playerAnimalDatasMSS.clear();
        zoo.animalMSS15 = {};
    }
    // Unlike the two blocks above, these are cleared on each run, whatever they hold.
    zoo.guideMissionPlayerData.missionProgress.clear();
    zoo.guideMissionPlayerData.taskStates.clear();
    zoo.scenePlayerData.sceneStates.clear();
}

// Raises the last unlocked scene to the highest one that was entered, and never lowers it.
void SetLastOpenScene(PlayerZoo& zoo) {
    for (const auto& scene : zoo.scenePlayerDataMSS.sceneStates)
        if (scene.enterCount > 0) zoo.lastUnLockSceneID = std::max(zoo.lastUnLockSceneID, scene.sceneId);
}

void NewAnimalDataToPlayerAnimal_MSS_15(PlayerZoo& zoo) {
    PlayerAnimal_MSS_15& owned = zoo.animalMSS15;
    // Ids and levels lie in two parallel lists; the shorter one ends the walk if their lengths
    // differ.
    for (const PlayerAnimal_MSS& scene : zoo.playerAnimalDatasMSS)
        for (size_t i = 0; i < std::min(scene.animalID.size(), scene.littleAnimalList.size()); i++) {
            if (scene.littleAnimalList[i].animalLevel < 1) continue;
            // An animal that is no longer in the table is lost.
            if (!animalupConfig::getInstace().getCell(scene.animalID[i])) continue;
            // Converted after the table lookup, as stoi throws on text that isn't a number.
            const int id = std::stoi(scene.animalID[i]);
            // An animal owned in two scenes is added once.
            if (!owned.FindAnimalID(id)) owned.AddAnimal(id, true);
        }
    zoo.playerAnimalDatasMSS.clear();
}
}  // namespace

void ConvertZooSave(PlayerData& playerData) {
    PlayerZoo& zoo = playerData.playerZoo;
    SingleSceneDataToMultiSceneData(zoo);
    MultiSceneDataToMultiStyleSceneData(zoo);
    zoo.playerCoin.SingleCoinToMultiCoinData(zoo.coin);
    SetLastOpenScene(zoo);
    NewAnimalDataToPlayerAnimal_MSS_15(zoo);
}
