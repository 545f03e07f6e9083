#pragma once
#include "framework/Singleton.h"
#include "zoo/ZooPlan.h"

// The named ways of the zoo. They stay where they are in memory, so that whoever walks one needs no copy.
class PathManager : public Singleton<PathManager> {
public:
    void Init() { paths = ZooPlan::MakeWays(); }
    void SetLength(float length);  // of the ground: what stands behind it moves

    const std::vector<Vec3>& GetPath(std::string_view pathName) const;         // throws when there is none
    std::vector<Vec3> GetPath(std::string_view pathName, bool reverse) const;  // a copy

    // Nobody calls these yet.
    bool GetPathFirstPos(std::string_view pathName, Vec3& pos) const;  // false: there is no such way
    bool GetPathLastPos(std::string_view pathName, Vec3& pos) const;
    bool ModifyPath(std::string_view pathName, Vec3 offset);  // for all who walk it

private:
    ZooPlan::Ways paths;
};
