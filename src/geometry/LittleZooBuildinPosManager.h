#pragma once
#include "geometry/SceneBuildinPosManager.h"

// An earlier plan of the first pens, most of them in the rooms of the first bath house. The zoo that is played takes
// its places from ZooPlan.
class LittleZooBuildinPosManager : public Singleton<LittleZooBuildinPosManager> {
public:
    void Init() { AddAll(); }
    void AddLittleZooBuildinPos(LittleZooBuildinPos littleZooBuildinPos);  // the first record of a pen stays

    // Nobody calls these yet.
    const LittleZooBuildinPos* GetLittleZooBuildinPos(int littleZooID) const;  // null: there is none

private:
    void AddAll();

    std::map<int, LittleZooBuildinPos> littleZooBuildinPosMap;
};
