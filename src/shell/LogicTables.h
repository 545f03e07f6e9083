#pragma once
#include <unordered_map>
#include <vector>

#include "config/bath/bath_buildinfoConfig.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/resourceConfig.h"
#include "framework/Const.h"

// Tables regrouped for their readers. The global data manager owns one of each.

// The service buildings that a stage offers: its own and those of earlier stages.
class LogicTableBathBuildUp {
public:
    LogicTableBathBuildUp() { InitScene(0); }
    void InitScene(int sceneID);
    const std::vector<std::pair<int, const bath_buildupCell*>>& GetSceneBuildUpDict(int sceneID);
    int GetNextBuilding(int sceneID, int building) { return Neighbour(sceneID, building, 1); }
    int GetPreBuilding(int sceneID, int building) { return Neighbour(sceneID, building, -1); }

private:
    int Neighbour(int sceneID, int building, int step);
    int sceneID = Const::Invalid_Int;
    std::vector<std::pair<int, const bath_buildupCell*>> buildings;  // by ascending id
};

// The income levels of a service fall into bands, each with a name, a look and a factor.
class LogicTableBathBuildUpInfo {
public:
    using Bands = std::vector<const bath_buildinfoCell*>;
    const Bands& GetLevelInfoList(int building);
    // The band of a level, its place in the list, and its neighbours; the last band is its own next one. Null: none.
    struct LevelInfo {
        const bath_buildinfoCell* cell = nullptr;
        const Bands* list = nullptr;
        int currIdx = Const::Invalid_Int;
        const bath_buildinfoCell* preCell = nullptr;
        const bath_buildinfoCell* nextCell = nullptr;
    };
    LevelInfo GetLevelInfo(int building, int lv);

    // Nobody calls these yet.
    int GetRank(int buildID, int maxLv) const;

private:
    std::unordered_map<int, Bands> bathInfoDict;
};

// How many check-out counters a stage allows.
class LogicTableBathCasher {
public:
    LogicTableBathCasher() { InitScene(0); }
    void InitScene(int sceneID);
    int GetNumCheckOut(int sceneID);

private:
    int sceneID = Const::Invalid_Int, numCheckOut = 0;
};

// A row with its key.
struct ResourceKeyCell {
    int key;
    const resourceCell* cell;
};

// Resources by type.
class LogicTableResource : public ResourceCatalogue {
public:
    LogicTableResource();
    const std::vector<ResourceKeyCell>* GetResListByResType(ResType resType) const;  // null: there are none
    const std::string& GetTemplatePath(int resID) const override;
    int GetRandomRes(ResType resType) const override;  // the key of one of them

private:
    std::unordered_map<int, std::vector<ResourceKeyCell>> resTypeMap;
};
