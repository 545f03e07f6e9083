#pragma once
#include <map>
#include <vector>

#include "engine/Vec.h"
#include "geometry/Spot.h"

// Where the bathers of one building stand, sit and look.
// Services: visit 0 to 4 are the seats, 5 to 9 what each seat faces, wait the queue from its head, animal the anchors
// of the seats' progress rings. Changing room: visit 0 is the changing spot. Pool: visit are the slots, animal what
// each slot faces. Check-out: visit are the counters, animal what is faced there.
struct LittleZooBuildinPos {
    int LittleZooID = 0;
    std::vector<Vec3> visitPosList;
    std::vector<Vec3> waitPosList;
    std::vector<Vec3> animalPosList;
};

// The places of all seven stages, built on first use and never changed. Owned by itself.
class SceneBuildinPosManager {
public:
    static SceneBuildinPosManager& GetInstance();

    // Null where the stage lacks the building.
    const LittleZooBuildinPos* GetLittleZooBuildinPos(int littleZooID) const;
    const LittleZooBuildinPos* GetLittleZooBuildinPos(int sceneID, int littleZooID) const;

    // The first record of a building in a stage stays.
    void AddLittleZooBuildinPos(int sceneID, LittleZooBuildinPos littleZooBuildinPos);

private:
    void Init();
    void AddAllScene();
    void AddAll_Scene_0();

    void Add(int sceneID, int littleZooID, const Spots& visit, const Spots& wait, const Spots& animal);
    void AddChangeClothLeft(int sceneID);

    std::map<int, std::map<int, LittleZooBuildinPos>> littleZooBuildinPosMap;
};
