#pragma once
#include "framework/Singleton.h"
#include "zoo/FollowPathRightAngles.h"
#include "zoo/ZooPlan.h"

// The named ways of the zoo. They stay where they are in memory, so that whoever walks one needs no copy.
class PathManager : public Singleton<PathManager> {
public:
    void Init() { paths = ZooPlan::MakeWays(); }
    void SetLength(float length);  // of the ground: what stands behind it moves

    const std::vector<Vec3>& GetPath(std::string_view pathName) const;  // throws when there is none
    const Corners& GetRac(const std::string& pathName);                 // of a road

private:
    ZooPlan::Ways paths;
    std::map<std::string, Corners> racDic;
};
