#pragma once
#include <map>
#include <vector>

#include "engine/Vec.h"
#include "framework/Singleton.h"
#include "geometry/Spot.h"

// Where the bathers of one building stand, sit and look. Buildings go by their number: 1001 changing room, 1002 pool,
// 1003 showers, 1004 massage, 1005 exit changing room, 1006 sauna, 1007 restaurant, 1008 red massage, 1009 games, 1010
// dance arena, 1011 bar, 1012 cinema, 1013 disco, 1014 karaoke, 1079 vending machine, 1080 check-out. Services: visit 0
// to 4 are the seats, 5 to 9 what each seat faces, wait the queue from its head, animal the anchors of the seats'
// progress rings. Changing room: visit 0 is the changing spot. Pool: visit are the slots, animal what each slot faces.
// Check-out: visit are the counters, animal what is faced there.
struct LittleZooBuildinPos {
    int LittleZooID = 0;
    std::vector<Vec3> visitPosList;
    std::vector<Vec3> waitPosList;
    std::vector<Vec3> animalPosList;
};

// The places of all seven stages, built on first use and never changed.
class SceneBuildinPosManager : public Singleton<SceneBuildinPosManager> {
public:
    void Init();

    // Null where the stage lacks the building.
    const LittleZooBuildinPos* GetLittleZooBuildinPos(int littleZooID) const;
    const LittleZooBuildinPos* GetLittleZooBuildinPos(int sceneID, int littleZooID) const;

    // The first record of a building in a stage stays.
    void AddLittleZooBuildinPos(int sceneID, LittleZooBuildinPos littleZooBuildinPos);

private:
    void AddAllScene();
    void AddAll_Scene_0();
    void AddAll_Scene_1();
    void AddAll_Scene_2();
    void AddAll_Scene_3();
    void AddAll_Scene_4();
    void AddAll_Scene_5();
    void AddAll_Scene_6();

    void Add(int sceneID, int littleZooID, const Spots& visit, const Spots& wait, const Spots& animal);
    void AddChangeClothLeft(int sceneID);

    std::map<int, std::map<int, LittleZooBuildinPos>> littleZooBuildinPosMap;
};
