/*
 * Turns raw config tables into the sorted or grouped views that the game asks for. The building
 * and casher views hold one scene at a time and are rebuilt when another id is asked for; level
 * bands are built per building on first use, and resources are grouped once in the constructor.
 * The lists point into the config cells and don't copy them.
 */
#include "shell/LogicTables.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "config/bath/bath_casherConfig.h"
#include "engine/Chance.h"

void LogicTableBathBuildUp::InitScene(int id) {
    buildings.clear();
    // Buildings of earlier scenes count too. Keys become numbers for the sort: as text, 1001 would
    // come before 999.
    for (const auto& [key, cell] : bath_buildupConfig::getInstace().AllData)
        if (cell.scene <= id) buildings.emplace_back(std::stoi(key), &cell);
    std::ranges::sort(buildings);
    sceneID = id;
}

const std::vector<std::pair<int, const bath_buildupCell*>>& LogicTableBathBuildUp::GetSceneBuildUpDict(int id) {
    if (id != sceneID) InitScene(id);
    return buildings;
}

int LogicTableBathBuildUp::Neighbour(int id, int building, int step) {
    const auto& list = GetSceneBuildUpDict(id);
    const auto found = std::ranges::find_if(list, [&](const auto& entry) { return entry.first == building; });
    if (found == list.end()) return Const::Invalid_Int;
    // From the middle of 1, 2, 3 a step of 1 gives 3; from 3 it leaves the list and gives
    // Invalid_Int.
    const long index = found - list.begin() + step;
    return index >= 0 && index < long(list.size()) ? list[size_t(index)].first : Const::Invalid_Int;
}

const LogicTableBathBuildUpInfo::Bands& LogicTableBathBuildUpInfo::GetLevelInfoList(int building) {
    // The entry is made before the search, so a building without bands is remembered as an empty
    // list and not searched for again.
    const auto [known, isNew] = bathInfoDict.try_emplace(building);
    Bands& bands = known->second;
    if (!isNew) return bands;
    for (const auto& [key, cell] : bath_buildinfoConfig::getInstace().AllData)
        if (cell.ID == building) bands.push_back(&cell);
    std::ranges::stable_sort(bands, {}, &bath_buildinfoCell::lvmax);
    return bands;
}

LogicTableBathBuildUpInfo::LevelInfo LogicTableBathBuildUpInfo::GetLevelInfo(int building, int lv) {
    LevelInfo info;
    info.list = &GetLevelInfoList(building);
    const Bands& bands = *info.list;
    // With bands ending at 10, 25 and 50, level 10 is in the first and level 11 in the second.
    // Level 51 has none, so only the list is filled in.
    const auto found = std::ranges::find_if(bands, [&](const auto* band) { return band->lvmax >= lv; });
    if (found == bands.end()) return info;
    info.cell = *found;
    info.currIdx = int(found - bands.begin());
    if (found != bands.begin()) info.preCell = found[-1];
    // The last band names itself as the next one, unless it is the only band.
    if (found + 1 != bands.end())
        info.nextCell = found[1];
    else if (found != bands.begin())
        info.nextCell = *found;
    return info;
}

int LogicTableBathBuildUpInfo::GetRank(int buildID, int maxLv) const {
    for (const auto& [key, cell] : bath_buildinfoConfig::getInstace().AllData)
        if (cell.ID == buildID && cell.lvmax == maxLv) return std::stoi(key);
    return Const::Invalid_Int;
}

void LogicTableBathCasher::InitScene(int id) {
    numCheckOut = 0;
    // A counter with open at 0 counts in any scene; another value must be a building of the
    // build-up table, whose scene decides.
    for (const auto& [key, cell] : bath_casherConfig::getInstace().AllData)
        if (cell.open == 0 || bath_buildupConfig::getInstace().getCell(cell.open)->scene <= id) numCheckOut++;
    sceneID = id;
}

int LogicTableBathCasher::GetNumCheckOut(int id) {
    if (id != sceneID) InitScene(id);
    return numCheckOut;
}

LogicTableResource::LogicTableResource() {
    for (const auto& [key, cell] : resourceConfig::getInstace().AllData)
        resTypeMap[int(cell.restype)].push_back({std::stoi(key), &cell});
}

const std::vector<ResourceKeyCell>* LogicTableResource::GetResListByResType(ResType resType) const {
    const auto found = resTypeMap.find(int(resType));
    return found == resTypeMap.end() ? nullptr : &found->second;
}

const std::string& LogicTableResource::GetTemplatePath(int resID) const {
    const resourceCell* cell = resourceConfig::getInstace().getCell(resID);
    if (!cell) throw std::out_of_range(fmt::format("资源表没有这个资源 {}", resID));
    if (cell->loadtype != 1) throw std::out_of_range(fmt::format("没有这种加载类型{}", cell->loadtype));
    return cell->templatepath;
}

int LogicTableResource::GetRandomRes(ResType resType) const {
    const auto* list = GetResListByResType(resType);
    if (!list) throw std::out_of_range(fmt::format("cellList 异常 {}", int(resType)));
    // The list can't be empty here: a type enters the map only with its first resource.
    return (*list)[size_t(Chance::Rules().Int(0, int(list->size())))].key;
}
