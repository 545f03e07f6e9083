#pragma once
#include "engine/BigInt.h"
#include "shell/GameConst.h"
#include "zoo/LittleSceneUI.h"
#include "zoo/LogicAnimalAtlasData.h"
#include "zoo/ZooGameAnimalData.h"
#include "zoo/ZooGameSceneData.h"
#include "zoo/ZooIncomeData.h"

// What the zoo earned without its player: it is in the save already, until the player has seen it.
struct ZooOfflineReward {
    int minutes = 0;
    BigInt coin, heart;
};

// What the scenes that the player has left have earned, by scene.
struct LeaveSceneCoinData {
    std::map<int, BigInt> LeaveSceneCoinDict;

    // Nobody calls these yet.
    void AddCoin(int sceneID, const BigInt& addCoin) { LeaveSceneCoinDict[sceneID] += addCoin; }
};

// What the zoo knows while it runs and doesn't save. The global data owns it.
struct ZooRunData {
    ZooGameSceneData zooGameSceneData;
    ZooGameAnimalData zooGameAnimalData;
    LittleSceneUI littleSceneUI;
    ZooIncomeData zooIncomeData;
    ZooOfflineReward offlineReward;
    LeaveSceneCoinData leaveSceneCoinData;
    LogicAnimalAtlasData logicAnimalAtlasData;

    int newBieGuide_step = 1;      // of the guide, 1 to 27
    int GuidePresentClickNum = 0;  // coins that the player has tapped in it
    int FirstUnOpenPenguinLittleZooID = GameConst::Second_LittleZooID;

    void Release() {  // the scene is left
        zooGameSceneData.Release();
        littleSceneUI.Release();
        zooGameAnimalData.Release();
        zooIncomeData.Release();
    }
};
