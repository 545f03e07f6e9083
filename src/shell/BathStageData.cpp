/*
 * Keeps one stage's buildings, their levels and decorations, and its camera area. Services and
 * check-outs are found by buildingID in plain lists, and most changes go through these lookups. A
 * missing building is ignored by the upgrades, but an exception for decorations.
 */
#include "shell/BathStageData.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_scenebuildConfig.h"

namespace {
// The pointer leads into the vector, so it must not be kept across an insertion or removal.
template <class T>
T* FindByID(std::vector<T>& list, int buildingID) {
    const auto found = std::ranges::find(list, buildingID, &T::buildingID);
    return found == list.end() ? nullptr : &*found;
}
}  // namespace

void BathStageData::WidenCameraArea(int building) {
    // All rows for this scene and building add up, and so do repeated calls: each call widens the
    // area again.
    for (const auto& [key, cell] : bath_scenebuildConfig::getInstace().AllData) {
        if (cell.scene != sceneID || cell.build != building) continue;
        cameraData.minXminZ.z += cell.camExZ;
        cameraData.maxXmaxZ.x += cell.camExX;
    }
}

BathServiceData* BathStageData::GetService(int buildingID) { return FindByID(serviceList, buildingID); }

// False means that the table has no such building. For one that is already built the result is
// true, though nothing is added.
bool BathStageData::AddService(int building) {
    const bath_buildupCell* cell = bath_buildupConfig::getInstace().getCell(building);
    if (!cell) return false;
    BathServiceData service;
    service.buildingID = building;
    service.numServiceLv = cell->seat0;
    AddService(service);
    return true;
}

void BathStageData::AddService(const BathServiceData& service) {
    // An existing entry wins, so its levels aren't overwritten by a second add.
    if (!GetService(service.buildingID)) serviceList.push_back(service);
}

BathCheckOutData* BathStageData::GetCheckOut(int buildingID) { return FindByID(checkOutList, buildingID); }

bool BathStageData::AddCheckOut(int building) {
    BathCheckOutData checkOut;
    checkOut.buildingID = building;
    AddCheckOut(checkOut);
    return true;
}

bool BathStageData::InitBathHouse() {
    bathHouse.numServiceLv = bathHouse.cdLv = 1;
    return true;
}

BathServiceDecoration& BathStageData::GetDecoration(int building, int decoration) {
    BathServiceData* service = GetService(building);
    if (!service) throw std::out_of_range(fmt::format("building {} is not built", building));
    // at() throws for a slot outside the list; a negative number becomes a huge size_t and throws
    // as well.
    return service->decorationList.at(size_t(decoration));
}

// The fragment count may be negative, which is how ComposeDecoration takes fragments away.
BathServiceDecoration& BathStageData::AddDecoration(int building, int decoration, int fragment) {
    BathServiceDecoration& slot = GetDecoration(building, decoration);
    slot.fragment += fragment;
    return slot;
}

// With 12 fragments and a consume of 10, 2 remain and the level rises by one. The slot must hold
// enough beforehand, as the subtraction has no lower bound.
BathServiceDecoration& BathStageData::ComposeDecoration(int building, int decoration, int consume) {
    BathServiceDecoration& slot = AddDecoration(building, decoration, -consume);
    slot.Lv++;
    return slot;
}

// Like the other upgrades, it adds one level without an upper limit of its own.
void BathStageData::UpgradeService_Income(int building) {
    if (BathServiceData* service = GetService(building)) service->inComeLv++;
}
void BathStageData::UpgradeService_NumService(int building) {
    if (BathServiceData* service = GetService(building)) service->numServiceLv++;
}
void BathStageData::UpgradeService_CD(int building) {
    if (BathServiceData* service = GetService(building)) service->cdLv++;
}
void BathStageData::UpgradeCheckOut_CD(int buildingID) {
    if (BathCheckOutData* checkOut = GetCheckOut(buildingID)) checkOut->cdLv++;
}
