#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Vec.h"
#include "framework/Singleton.h"
#include "geometry/Spot.h"

// The ways on which bathers walk, for all seven stages, built on first use and never changed.
// "1002_1007" joins two buildings, the smaller id first; "1007_in_3" leads from the door to seat or counter 3 and
// "1007_out_3" away from it; "1000_1001_sp" is the short entrance of the first bathers of a stage.
class ScenePathManager : public Singleton<ScenePathManager> {
public:
    void Init();

    // The stored points, in either direction; null where the stage lacks the way.
    const std::vector<Vec3>* GetPath(std::string_view pathName, bool reverse) const;
    const std::vector<Vec3>* GetPath(int sceneID, std::string_view pathName, bool reverse) const;
    bool GetPathFirstPos(std::string_view pathName, Vec3& pos) const;

    std::vector<std::string> PathNames(int sceneID) const;

    // The first way of a name in a stage stays.
    void AddPath(int sceneID, std::string pathName, std::vector<Vec3> path);

    // Nobody calls these yet.
    bool GetPathLastPos(std::string_view pathName, Vec3& pos) const;

private:
    struct Path {
        std::vector<Vec3> forward;
        std::vector<Vec3> reversed;
    };

    void AddAllScene();
    void AddAll_Scene_0();
    void AddAll_Scene_1();
    void AddAll_Scene_2();
    void AddAll_Scene_3();
    void AddAll_Scene_4();
    void AddAll_Scene_5();
    void AddAll_Scene_6();

    void Add(int sceneID, std::string pathName, const Spots& path);
    // One way for each seat or counter: "1003_in_0", "1003_in_1", ...
    void AddIn(int sceneID, int building, const std::vector<Spots>& ways);
    void AddOut(int sceneID, int building, const std::vector<Spots>& ways);
    // The ways in, and each way back the same, on through `door`.
    void AddInAndBack(int sceneID, int building, const std::vector<Spots>& ways, const Spots& door = {});

    std::map<int, std::map<std::string, Path, std::less<>>> paths;
};
