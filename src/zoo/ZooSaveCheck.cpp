#include "zoo/ZooSaveCheck.h"

#include <algorithm>

#include "config/zoo/animalupConfig.h"
#include "config/zoo/groupConfig.h"
#include "config/zoo/itemConfig.h"
#include "config/zoo/ticketConfig.h"
#include "engine/Node.h"
#include "zoo/PlayerZoo.h"
#include "zoo/ZooTables.h"

namespace {
template <class T>
void Limit(T& value, T low, T high) {
    value = std::clamp(value, low, high);
}

// The pens stand in the save group after group, each group whole. What is missing comes back closed.
void CheckPens(std::vector<PenguinLittleZooModuleData>& pens) {
    std::vector<PenguinLittleZooModuleData> checked;
    size_t reached = 0;
    for (const auto& [key, group] : groupConfig::getInstace().AllData) {
        for (const int id : group.startid) {
            const buildupCell& row = *buildupConfig::getInstace().getCell(id);
            const auto saved = std::ranges::find(pens, id, &PenguinLittleZooModuleData::littleZooID);
            if (saved != pens.end()) reached = checked.size() + 1;
            PenguinLittleZooModuleData& pen =
                checked.emplace_back(saved == pens.end() ? PenguinLittleZooModuleData() : *saved);
            pen.sceneID = group.scene;
            pen.littleZooID = id;
            Limit(pen.level, 0, row.lvmax);
            Limit(pen.stage, 0, row.stagelvmax);
            Limit(pen.numNormalAnimal, 0, row.maxanimal);
        }
        if (reached > checked.size() - group.startid.size()) reached = checked.size();
        if (checked.back().level > 0) reached = checked.size() + 1;  // it has brought the next group
    }
    checked.resize(std::min(reached, checked.size()));
    pens = std::move(checked);
}

void CheckEntrance(EntryGateData_MS& entrance) {
    const auto& windows = ticketConfig::getInstace();
    std::erase_if(entrance.entryGateList, [&](const GateData& window) {
        const ticketCell* row = windows.getCell(window.entryID);
        return !row || row->scene != entrance.sceneID;
    });
    for (GateData& window : entrance.entryGateList) Limit(window.level, 1, windows.getCell(window.entryID)->speedmaxlv);
    if (!entrance.entryGateList.empty())
        Limit(entrance.entryTicketsLevel, 1, windows.getCell(entrance.entryGateList[0].entryID)->lvmax);
}

void CheckAnimals(PlayerAnimal_MSS_15& animals) {
    const PlayerAnimal_MSS_15 saved = std::move(animals);
    animals = {};
    for (const int id : saved.animalIDs)
        if (animalupConfig::getInstace().getCell(id) && !animals.FindAnimalID(id)) animals.AddAnimal(id, true);
    animals.sumLv = 0;
    for (AnimalProp& kind : animals.animalProps) {
        for (const AnimalProp& known : saved.animalProps)
            if (known.animalType == kind.animalType && known.animalDetailType == kind.animalDetailType)
                kind.lv = std::clamp(known.lv, 1, 1'000'000);
        animals.sumLv += kind.lv;
    }
}
}  // namespace

void CheckZooSave(PlayerZoo& zoo) {
    constexpr int most = 1'000'000'000;
    CheckPens(zoo.penguinLittleZooModuleDatas);
    CheckAnimals(zoo.animalMSS15);
    for (EntryGateData_MS& entrance : zoo.entryGateList_MS) CheckEntrance(entrance);
    std::erase_if(zoo.entryGateList_MS, [](const auto& entrance) { return entrance.entryGateList.empty(); });
    std::erase_if(zoo.parkingCenterDataList,
                  [](const auto& parking) { return !LogicTableParkingData::GetParkingCell(parking.sceneID); });
    for (ParkingCenterData_MS& parking : zoo.parkingCenterDataList) {
        const parkingCell& row = *LogicTableParkingData::GetParkingCell(parking.sceneID);
        Limit(parking.parkingProfitLevel, 1, row.lvmax);
        Limit(parking.parkingSpaceLevel, 1, row.touristmaxlv);
        Limit(parking.parkingEnterCarSpawnLevel, 1, row.touristmaxlv);
    }
    std::erase(zoo.buffList, nullptr);
    std::erase(zoo.offlineBuffList, nullptr);
    std::erase_if(zoo.itemList, [](int item) { return !itemConfig::getInstace().getCell(item); });
    Limit(zoo.playerGenius.geniusPoint, 0, most);
    Limit(zoo.playerGenius.geniusStage, 1, studyConfig::getInstace().AllData.back().second.studystage);
    Limit(zoo.penguinTaskModuleData.currTaskID, 1, taskConfig::getInstace().RowNum);
    Limit(zoo.diamond, 0, most);
    Limit(zoo.star, 0, most);
    Limit(zoo.exitGateLevel, 1, most);
    Limit<int64_t>(zoo.lastLogoutTime, 0, Clock::Now());
    Limit<int64_t>(zoo.lastLogoutTimeUTC, 0, Clock::UtcNow());
}
