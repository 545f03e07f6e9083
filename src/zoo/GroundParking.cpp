/*
 * Keeps the state of each parking space and works out the ways that belong to it. The constructor
 * lays the spaces out group by group, and GetSpace relies on that order. The ways are made on
 * first request from the configured lines and then kept for each scene, so that drives can hold on
 * to their addresses.
 */
#include "zoo/GroundParking.h"

#include <algorithm>
#include <array>
#include <map>

#include "config/bath/globalConfig.h"
#include "zoo/CalcPathManager.h"
#include "zoo/PathManager.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooTables.h"

namespace {
// The last turn of a way in, driven backwards.
Corners BackCorner(const Corners& in) {
    // The arc keeps its centre; with its ends swapped and the sign negated it runs the other way
    // round. There must be a corner to take, so the way in needs three points or more.
    RightAnglesControllNode corner = in.back();
    std::swap(corner.forwardPos, corner.backPos);
    corner.turnSign = -corner.turnSign;
    return {corner};
}

GroundParingSpacePathUnit MakeUnit(int sceneID, int groupID, int idx) {
    const globalConfig& settings = globalConfig::getInstace();
    const PathManager& paths = PathManager::GetInstance();
    const auto ofGroup = [&](const std::string& line) { return paths.GetPath(line).at(size_t(groupID)); };
    const int side = LogicTableParkingData::GetParkingCell(sceneID)->openseatdir.at(size_t(groupID));

    GroundParingSpacePathUnit unit;
    unit.inPath = CalcPathManager::GenInGroundParkingSpacePath(groupID, idx, settings.GroundParkingFristSpaceOffset,
                                                               settings.GroundParkingSpace,
                                                               settings.GroundParkingSpacePosOffset, side);
    const Vec3 space = unit.inPath.back(), before = *(unit.inPath.end() - 2);
    // Fits a way in whose last leg before the space runs against ZooPlan::Forward(). With radius 4
    // the car ends its backward turn 4 from the bend and has 1 more to go straight.
    const Vec3 backedOut = before + ZooPlan::Forward() * (settings.CarRightAnglesRadius + 1);
    const Vec3 walk = ofGroup(settings.GroundParkingVisitorObserveBaseLine);
    const Vec3 aside = (space - before) * 0.38f;  // people keep along the parked cars, where none drives

    unit.inPathRac = FollowPathRightAngles::GenControllNodeList(unit.inPath);
    unit.inPathReverse = {space, before, backedOut};
    unit.inPathBackRac = BackCorner(unit.inPathRac);
    unit.outPath = paths.GetPath(settings.GroundParkingBaseOutPath);
    // The way out begins where backing out ended, so the car can change from one road to the other
    // without a jump.
    unit.outPath.insert(unit.outPath.begin(), {backedOut, ofGroup(settings.GroundParkingBaseOutLine)});
    unit.outPathRac = FollowPathRightAngles::GenControllNodeList(unit.outPath);
    unit.entryObservePath = {before + aside, walk + aside};
    unit.visitorBackPath = {paths.GetPath(settings.GroundParkingVistorBasePath).back(), walk + aside, before + aside};
    return unit;
}
}  // namespace

GroundParking::GroundParking() {
    const globalConfig& settings = globalConfig::getInstace();
    for (int group = 0; group < settings.MaxNumGroundParkingGroup; group++)
        for (int idx = 0; idx < settings.NumGroundParkingGroupSpace; idx++) spaces.push_back({group, idx});
}

// Reserves nothing: until the caller changes the state, the next search finds the same space.
ParkingSpace* GroundParking::Find(ParkingSpaceState state) {
    const auto found = std::ranges::find(spaces, state, &ParkingSpace::spaceState);
    return found == spaces.end() ? nullptr : &*found;
}

ParkingSpace& GroundParking::GetSpace(int groupID, int idx) {
    // With 5 spaces a group, group 2 and idx 3 give 13. An idx of 5 would land in the next group
    // instead of throwing.
    return spaces.at(size_t(groupID * globalConfig::getInstace().NumGroundParkingGroupSpace + idx));
}

const GroundParingSpacePathUnit& GroundParking::GetPathUnit(int groupID, int idx) {
    static std::map<std::array<int, 3>, GroundParingSpacePathUnit> units;
    const int sceneID = SavedZoo().currSceneID;
    // The scene is part of the key because the open side of a group depends on it. Entries of a
    // std::map don't move when others are added, so references handed out earlier stay valid.
    const auto [unit, isNew] = units.try_emplace({sceneID, groupID, idx});
    if (isNew) unit->second = MakeUnit(sceneID, groupID, idx);
    return unit->second;
}
