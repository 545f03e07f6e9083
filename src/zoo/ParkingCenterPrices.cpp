/*
 * Works out what the car park offers at a given level and what the next upgrade costs. The base
 * values come from the table row of a scene, mostly the current one, and the levels from the
 * caller or from the save. Each price takes one path: the level is resolved, turned into an
 * expected level, and UpgradeCost grows the base price from there. The PenguinParkingCenter part
 * goes by global settings and by how many pens of a scene are open. Nothing here changes the save.
 */
#include "config/bath/globalConfig.h"
#include "shell/GlobalDataManager.h"
#include "zoo/ParkingCenter.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooTables.h"

namespace {
// Throws std::out_of_range for a scene without a row, so callers can use the reference without a
// check.
const parkingCell& Row(int sceneID) {
    const parkingCell* cell = LogicTableParkingData::GetParkingCell(sceneID);
    if (!cell) throw std::out_of_range(fmt::format("scene {} has no car park", sceneID));
    return *cell;
}
const parkingCell& Row() { return Row(SavedZoo().currSceneID); }

// Const::Invalid_Int stands for the saved level of the current scene. Level 0 is a real level and
// is taken as given.
int LevelOr(int level, int ParkingCenterData::*saved) {
    if (level != Const::Invalid_Int) return level;
    return ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx().*saved;
}
int EnterCarSpawnLevel(int level) { return LevelOr(level, &ParkingCenterData::parkingEnterCarSpawnLevel); }
int SpaceLevel(int level) { return LevelOr(level, &ParkingCenterData::parkingSpaceLevel); }
int ProfitLevel(int level) { return LevelOr(level, &ParkingCenterData::parkingProfitLevel); }

BigInt UpgradeCost(BigInt parkingCell::*base, int expectLevel) {
    const parkingCell& cell = Row();
    // The growth comes as a fraction of big integers, so large prices don't pass through a float.
    const auto growth = PlayerDataModule::GetComputePowFloatToBigInteger(cell.basenumber, expectLevel - 1);
    // Keeps two decimals of the addition as a whole number: 1.5 becomes 150, and the division by
    // 100 below takes that back.
    const int factor = int(PlayerDataModule::GetAdditionExpect(expectLevel) * 100);
    // Multiplies first and divides once, so that rounding happens only at the end. A base of 200,
    // a growth of 9/4 and a factor of 150 give 270000 / 400 = 675.
    return cell.*base * growth.str_numerator * factor / (growth.str_denominator * 100);
}
}  // namespace

float ParkingCenter::GetParkingEnterCarSpawn_UI(int level) {
    return float(EnterCarSpawnLevel(level)) * 0.8f + float(Row().touristbase);
}

// Rounds up by adding almost 1 before the cut. With a touristbase of 10, level 3 gives 12.4 and so
// 13, while level 5 gives 14.
int ParkingCenter::GetParkingEnterCarSpawn(int level) { return int(GetParkingEnterCarSpawn_UI(level) + 0.999999f); }

// The gain from getUpLevel more levels. The level must be a real one, since the sum is formed
// before Invalid_Int could be resolved.
float ParkingCenter::GetParkingEnterCarSpawn(int level, int getUpLevel) {
    return GetParkingEnterCarSpawn_UI(level + getUpLevel) - GetParkingEnterCarSpawn_UI(level);
}

int ParkingCenter::GetOtherSceneParkingEnterCarSpawn(int sceneID) {
    return Row(sceneID).touristbase +
           ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx(sceneID).parkingEnterCarSpawnLevel;
}

int ParkingCenter::GetParkingSpace(int level) { return Row().spacebase + 6 * SpaceLevel(level); }

int ParkingCenter::GetParkingSpace(int level, int getUpLevel) {
    return GetParkingSpace(level + getUpLevel) - GetParkingSpace(level);
}

int ParkingCenter::GetGroundParkingNumber(int level) {
    return std::min(GetParkingSpace(level), PenguinParkingCenter::GetGroundParkingNumber());
}

int ParkingCenter::GetParkingProfit(int level) { return ProfitLevel(level); }

int ParkingCenter::GetParkingProfit(int level, int getUpLevel) {
    return GetParkingProfit(level + getUpLevel) - GetParkingProfit(level);
}

// Three ramps, each with its own cap: 44 a level up to level 8, then up to 64 a level from 9 to
// 13, then 6 a level from 15 to 19. Level 1 gives 1, level 9 gives 308 + 64 + 1 = 373, and from
// level 19 on it stays at 647.
int ParkingCenter::ParkingSpaceExpectLevel(int level) {
    return std::min(44 * level - 44, 308) + std::min(std::max(64 * level - 512, 0), 308) +
           std::min(std::max(6 * level - 84, 0), 30) + 1;
}

BigInt ParkingCenter::GetUpGradeEnterCarSpawnConsumption(int level) {
    return UpgradeCost(&parkingCell::touristcastbase, ParkingEnterCarSpawnExpectLevel(EnterCarSpawnLevel(level)));
}

BigInt ParkingCenter::GetUpGradeNumberConsumption(int level) {
    return UpgradeCost(&parkingCell::spaceupcastbase, ParkingSpaceExpectLevel(SpaceLevel(level)));
}

BigInt ParkingCenter::GetUpGradeParkingProfitConsumption(int level) {
    // Resolved here and not in the call below, because the level itself is also added to the
    // price.
    level = ProfitLevel(level);
    return UpgradeCost(&parkingCell::depletebase, ParkingProfitExpectLevel(level)) + level;
}

// The price of several upgrades in a row: from level 4 with changeNumber 3 it adds the prices at
// 4, 5 and 6. Needs a real level, as i is added to it.
BigInt ParkingCenter::GetUpGradeParkingProfitConsumption(int level, int changeNumber) {
    BigInt all;
    for (int i = 0; i < changeNumber; i++) all += GetUpGradeParkingProfitConsumption(level + i);
    return all;
}

int PenguinParkingCenter::GetNumOpenLittleZoo(int sceneID) {
    return int(std::ranges::count_if(SavedZoo().penguinLittleZooModuleDatas,
                                     [&](const auto& pen) { return pen.sceneID == sceneID && pen.level != 0; }));
}

int PenguinParkingCenter::GetParkingSpace(int sceneID) {
    const globalConfig& settings = globalConfig::getInstace();
    // Grows with each open pen but doesn't fall below the ground places. With settings of 4 and 2,
    // three open pens give 4 * (3 + 2) = 20, and 24 ground places would raise that to 24.
    return std::max(settings.maxvisitor1 * (GetNumOpenLittleZoo(sceneID) + settings.maxvisitor2),
                    GetGroundParkingNumber());
}

int PenguinParkingCenter::GetEnterCarSpawnInterval(int sceneID) {
    const globalConfig& settings = globalConfig::getInstace();
    return 6000 / settings.visitorcreate1 * (GetNumOpenLittleZoo(sceneID) + settings.visitorcreate2);
}

int PenguinParkingCenter::GetGroundParkingNumber() {
    const globalConfig& settings = globalConfig::getInstace();
    return settings.NumGroundParkingGroupSpace * settings.MaxNumGroundParkingGroup;
}
