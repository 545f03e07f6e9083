#pragma once
#include <vector>

#include "engine/Fields.h"
#include "shell/GameConst.h"

// The saved levels of the zoo's buildings. Where two names stand for one record, the save once had two generations of
// it. What stands in the older one is converted when the save is loaded.

struct ParkingCenterData {
    int sceneID = GameConst::First_SceneID;
    int parkingProfitLevel = 1;
    int parkingSpaceLevel = 1;
    int parkingEnterCarSpawnLevel = 1;
    FIELDS(ParkingCenterData, sceneID, parkingProfitLevel, parkingSpaceLevel, parkingEnterCarSpawnLevel)
    void ClearData() { *this = {GameConst::First_SceneID, -1, -1, -1}; }
};
using ParkingCenterData_MS = ParkingCenterData;

// A ticket window.
struct GateData {
    int entryID = 0;  // a key of ticketConfig
    int level = 0;
    FIELDS(GateData, entryID, level)
};
using EntryGateData = GateData;

// The entrance of a scene.
struct EntryGateData_MS {
    int sceneID = GameConst::First_SceneID;
    int entryTicketsLevel = 1;
    std::vector<GateData> entryGateList;
    FIELDS(EntryGateData_MS, sceneID, entryTicketsLevel, entryGateList)
};

// A pen in the older scheme of three levels.
struct LittleZooModuleData {
    int sceneID = GameConst::First_SceneID;
    int littleZooID = 0;
    int littleZooTicketsLevel = 1;  // 0: not open
    int littleZooVisitorSeatLevel = 1;
    int littleZooEnterVisitorSpawnLevel = 1;
    FIELDS(LittleZooModuleData, sceneID, littleZooID, littleZooTicketsLevel, littleZooVisitorSeatLevel,
           littleZooEnterVisitorSpawnLevel)
};
using LittleZooModuleDataMSS = LittleZooModuleData;

// A pen.
struct PenguinLittleZooModuleData {
    int sceneID = GameConst::First_SceneID;
    int littleZooID = 0;
    int level = 0;  // 0: not open
    int stage = 0;
    int numNormalAnimal = 0;
    FIELDS(PenguinLittleZooModuleData, sceneID, littleZooID, level, stage, numNormalAnimal)
};
