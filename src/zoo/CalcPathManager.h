#pragma once
#include <map>

#include "framework/Singleton.h"
#include "zoo/FollowPathRightAngles.h"

// What is computed from the ways of the zoo, once for each name.
class CalcPathManager : public Singleton<CalcPathManager> {
public:
    const Corners* GetRac(const std::string& pathName) const;  // null: nobody has added them yet
    void AddRac(const std::string& pathName, const Corners& racList);

    // From the road to space idx of a group, which lies psOffset aside of the aisle, on the side psDir.
    static std::vector<Vec3> GenInGroundParkingSpacePath(int groupID, int idx, float roadOffset, float psHeight,
                                                         float psOffset, int psDir);
    static std::vector<Vec3> GenInGroundParkingSpacePath(const std::vector<Vec3>& basePath,
                                                         const std::vector<Vec3>& baseLine, int groupID, int idx,
                                                         float roadOffset, float psHeight, float psOffset, int psDir);

    // Nobody calls these yet.
    const std::vector<Vec3>* GetReversePath(const std::string& pathName) const;
    void AddReversePath(const std::string& pathName, const std::vector<Vec3>& path);
    const Corners* GetOutParingRac(const std::string& pathName) const;
    void AddOutParingRac(const std::string& pathName, const Corners& racList);
    const std::vector<Vec3>* GetNormalPath(const std::string& pathName) const;
    void AddNormalPath(const std::string& pathName, const std::vector<Vec3>& path);

private:
    std::map<std::string, Corners> racDic, outParkingRacDic;
    std::map<std::string, std::vector<Vec3>> reversePathDic, normalPathDic;
};
