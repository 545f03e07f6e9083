#pragma once
#include <vector>

#include "shell/GameConst.h"

// The saved levels of the zoo's buildings. Where two names stand for one record, the save once had two generations of
// it. What stands in the older one is converted when the save is loaded.

struct ParkingCenterData {
    int sceneID = GameConst::First_SceneID;
    int parkingProfitLevel = 1;
    int parkingSpaceLevel = 1;
    int parkingEnterCarSpawnLevel = 1;
    template <class V>
    static void Fields(V& v) {
        v("sceneID", &ParkingCenterData::sceneID);
        v("parkingProfitLevel", &ParkingCenterData::parkingProfitLevel);
        v("parkingSpaceLevel", &ParkingCenterData::parkingSpaceLevel);
        v("parkingEnterCarSpawnLevel", &ParkingCenterData::parkingEnterCarSpawnLevel);
    }
    void ClearData() { *this = {GameConst::First_SceneID, -1, -1, -1}; }
};
using ParkingCenterData_MS = ParkingCenterData;

// A ticket window.
struct GateData {
    int entryID = 0;  // a key of ticketConfig
    int level = 0;
    template <class V>
    static void Fields(V& v) {
        v("entryID", &GateData::entryID);
        v("level", &GateData::level);
    }
};
using EntryGateData = GateData;

// The entrance of a scene.
struct EntryGateData_MS {
    int sceneID = GameConst::First_SceneID;
    int entryTicketsLevel = 1;
    std::vector<GateData> entryGateList;
    template <class V>
    static void Fields(V& v) {
        v("sceneID", &EntryGateData_MS::sceneID);
        v("entryTicketsLevel", &EntryGateData_MS::entryTicketsLevel);
        v("entryGateList", &EntryGateData_MS::entryGateList);
    }
};

// A pen in the older scheme of three levels.
struct LittleZooModuleData {
    int sceneID = GameConst::First_SceneID;
    int littleZooID = 0;
    int littleZooTicketsLevel = 1;  // 0: not open
    int littleZooVisitorSeatLevel = 1;
    int littleZooEnterVisitorSpawnLevel = 1;
    template <class V>
    static void Fields(V& v) {
        v("sceneID", &LittleZooModuleData::sceneID);
        v("littleZooID", &LittleZooModuleData::littleZooID);
        v("littleZooTicketsLevel", &LittleZooModuleData::littleZooTicketsLevel);
        v("littleZooVisitorSeatLevel", &LittleZooModuleData::littleZooVisitorSeatLevel);
        v("littleZooEnterVisitorSpawnLevel", &LittleZooModuleData::littleZooEnterVisitorSpawnLevel);
    }
};
using LittleZooModuleDataMSS = LittleZooModuleData;

// A pen.
struct PenguinLittleZooModuleData {
    int sceneID = GameConst::First_SceneID;
    int littleZooID = 0;
    int level = 0;  // 0: not open
    int stage = 0;
    int numNormalAnimal = 0;
    template <class V>
    static void Fields(V& v) {
        v("sceneID", &PenguinLittleZooModuleData::sceneID);
        v("littleZooID", &PenguinLittleZooModuleData::littleZooID);
        v("level", &PenguinLittleZooModuleData::level);
        v("stage", &PenguinLittleZooModuleData::stage);
        v("numNormalAnimal", &PenguinLittleZooModuleData::numNormalAnimal);
    }
};
