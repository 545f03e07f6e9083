/*
 * Keeps computed paths and corners under the name of their way, and builds the path into a parking
 * space. The four stores work alike through Find and AddTo: a caller asks first, computes on null,
 * and adds the result once. The stores are separate, so one name can be in each of them. The
 * parking paths are not stored here but made anew on each call.
 */
#include "zoo/CalcPathManager.h"

#include <fmt/format.h>

#include <stdexcept>

#include "config/bath/globalConfig.h"
#include "zoo/PathManager.h"

namespace {
template <class List>
const List* Find(const std::map<std::string, List>& known, const std::string& pathName) {
    // The pointer leads into the map, whose entries stay where they are when others are added.
    const auto found = known.find(pathName);
    return found == known.end() ? nullptr : &found->second;
}

// Cars keep pointing at what they drive by, so nothing is ever replaced.
template <class List>
void AddTo(std::map<std::string, List>& known, const std::string& pathName, const List& list) {
    // On a name already known, emplace leaves the first list untouched, and the caller gets an
    // exception.
    if (!known.emplace(pathName, list).second)
        throw std::invalid_argument(fmt::format("{} has been added already", pathName));
}
}  // namespace

const Corners* CalcPathManager::GetRac(const std::string& pathName) const { return Find(racDic, pathName); }
void CalcPathManager::AddRac(const std::string& pathName, const Corners& racList) { AddTo(racDic, pathName, racList); }

std::vector<Vec3> CalcPathManager::GenInGroundParkingSpacePath(int groupID, int idx, float roadOffset, float psHeight,
                                                               float psOffset, int psDir) {
    // Looks up the two base ways by their configured names and leaves the geometry to the other
    // overload.
    const PathManager& paths = PathManager::GetInstance();
    const globalConfig& names = globalConfig::getInstace();
    return GenInGroundParkingSpacePath(paths.GetPath(names.GroundParkingBaseInPath),
                                       paths.GetPath(names.GroundParkingBaseInLine), groupID, idx, roadOffset, psHeight,
                                       psOffset, psDir);
}

std::vector<Vec3> CalcPathManager::GenInGroundParkingSpacePath(const std::vector<Vec3>& basePath,
                                                               const std::vector<Vec3>& baseLine, int groupID, int idx,
                                                               float roadOffset, float psHeight, float psOffset,
                                                               int psDir) {
    // Each group has its own point on the base line; a group beyond its end makes at throw.
    const Vec3 aisle = baseLine.at(size_t(groupID));
    // Spaces follow each other against Forward. With roadOffset 4 and psHeight 3, space 2 lies 4 +
    // 3 * 2 = 10 back from the aisle point.
    const Vec3 before = aisle - ZooPlan::Forward() * (roadOffset + psHeight * float(idx));
    std::vector<Vec3> path = basePath;
    // The last leg turns aside along z: psDir -1 and psOffset 5 end at z - 5. The points are added
    // to a copy, so the base path stays as it was.
    path.insert(path.end(), {aisle, before, before + Vec3(0, 0, float(psDir) * psOffset)});
    return path;
}

const std::vector<Vec3>* CalcPathManager::GetReversePath(const std::string& pathName) const {
    return Find(reversePathDic, pathName);
}
void CalcPathManager::AddReversePath(const std::string& pathName, const std::vector<Vec3>& path) {
    AddTo(reversePathDic, pathName, path);
}

const Corners* CalcPathManager::GetOutParingRac(const std::string& pathName) const {
    return Find(outParkingRacDic, pathName);
}
void CalcPathManager::AddOutParingRac(const std::string& pathName, const Corners& racList) {
    AddTo(outParkingRacDic, pathName, racList);
}

const std::vector<Vec3>* CalcPathManager::GetNormalPath(const std::string& pathName) const {
    return Find(normalPathDic, pathName);
}
void CalcPathManager::AddNormalPath(const std::string& pathName, const std::vector<Vec3>& path) {
    AddTo(normalPathDic, pathName, path);
}
