#pragma once
#include <map>
#include <vector>

#include "config/zoo/buildupConfig.h"
#include "config/zoo/parkingConfig.h"
#include "config/zoo/studyConfig.h"

// The zoo's tables regrouped for their readers, when somebody first asks.

struct LogicTableEntryGate {
    static const std::vector<int>& GetSortGateIDs(int sceneID);  // the ticket windows of a scene
};

struct LogicTableExitGate {
    static const std::vector<int>& GetSortExitGateIDs();
};

// The groups in which the pens of a scene open.
struct LogicTableGroup {
    static const std::vector<int>& GetSortedGroupIDs(int sceneID);  // throws when the scene has none
    static const std::vector<int>& GetSortedLittleZooIDs(int sceneID, int groupID);
    static bool GetNextGroupID(int sceneID, int groupID, int& nextGroupID);
    static int GetFirstGroupID(int sceneID);  // -1: the scene has no pens
    static int FindGroupID(int littleZooID);  // -1: none
    static bool IsLastLittleZooID(int littleZooID, int& groupID);
    // Whether the next group comes once this pen is open.
    static bool IsTrigerLoadNextGroupID(int sceneID, int littleZooID, int& nextGroupID);
    static int GetSingleBuildingID(int sceneID, BuildingType buildingType);  // the first of its kind, -1: none

    // Nobody calls these yet.
    static int GetFirstLittleZooID(int sceneID);
};

struct LogicTableParkingData {
    static const parkingCell* GetParkingCell(int sceneID);  // null: none
};

struct LogicTablePlayerGenius {
    using Stage = std::vector<const studyCell*>;  // its five skills, in the order in which pages show them
    static const Stage* GetPlayerGeniusStageDic(int geniusStage);  // null: no such stage
    static const studyCell* GetPlayerGeniusStageList(int geniusStage, PlayerGeniusType geniusType);
};

struct SceneData {
    int sceneID, openStar;
};

struct LogicTableSceneData {
    static const std::vector<SceneData>& GetSceneDataList();  // by the stars that they need
};

struct AnimalAnimation {
    static const std::string& GetRandomName();  // what an animal does when it doesn't walk
};
