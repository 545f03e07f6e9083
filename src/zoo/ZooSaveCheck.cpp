/*
 * Repairs the zoo and cross-road parts of a save in place. CheckZooSave walks through PlayerData
 * field by field, and helpers take the pens, entrances, animals and tasks, whose entries depend on
 * one another. Numbers are limited to bounds that mostly come from the config tables, and list
 * entries without a table row go. Where a bound is read through a table pointer, the unknown
 * entries are erased first, so the order of those steps matters.
 */
#include "zoo/ZooSaveCheck.h"

#include "config/zoo/animalupConfig.h"
#include "config/zoo/crossroadstageConfig.h"
#include "config/zoo/groupConfig.h"
#include "config/zoo/itemConfig.h"
#include "config/zoo/ticketConfig.h"
#include "engine/Node.h"
#include "shell/SaveLimits.h"
#include "zoo/BuffModule.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooTables.h"

namespace {
constexpr int most = 1'000'000'000;

// The pens stand in the save group after group, each group whole. What is missing comes back closed.
void CheckPens(std::vector<PenguinLittleZooModuleData>& pens) {
    std::vector<PenguinLittleZooModuleData> checked;
    // How many entries at the front of checked are to stay. It can be one more than checked holds,
    // which then pulls in the next group.
    size_t reached = 0;
    for (const auto& [key, group] : groupConfig::getInstace().AllData) {
        for (const int id : group.startid) {
            // An id listed in a group needs its row in the buildup table, since the pointer is
            // followed untested.
            const buildupCell& row = *buildupConfig::getInstace().getCell(id);
            // Of several saved pens with one id the first counts. Saved ids that no group lists
            // are never looked up and so get lost.
            const auto saved = std::ranges::find(pens, id, &PenguinLittleZooModuleData::littleZooID);
            // The + 1 counts the pen itself, which is added just below.
            if (saved != pens.end()) reached = checked.size() + 1;
            PenguinLittleZooModuleData& pen =
                checked.emplace_back(saved == pens.end() ? PenguinLittleZooModuleData() : *saved);
            // Scene and id come from the table for saved pens too, so a wrong scene in the save is
            // corrected.
            pen.sceneID = group.scene;
            pen.littleZooID = id;
            Limit(pen.level, 0, row.lvmax);
            Limit(pen.stage, 0, row.stagelvmax);
            Limit(pen.numNormalAnimal, 0, row.maxanimal);
        }
        // Rounds up to the end of the group. With groups of 3 and 2, a save with just the second
        // pen gives 2 > 3 - 3, so 3 stay. If the third pen has a level, reached becomes 4, and
        // after the next group 4 > 5 - 2 makes it 5.
        if (reached > checked.size() - group.startid.size()) reached = checked.size();
        if (checked.back().level > 0) reached = checked.size() + 1;  // it has brought the next group
    }
    // After the last group reached may be one past the end; without the min, resize would add an
    // empty pen.
    checked.resize(std::min(reached, checked.size()));
    pens = std::move(checked);
}

// Windows are numbered in the order in which they stand there.
void CheckEntrance(EntryGateData_MS& entrance) {
    // A scene without windows gives an empty list, which empties the entrance below; CheckZooSave
    // then erases it.
    const std::vector<int>& windows = LogicTableEntryGate::GetSortGateIDs(entrance.sceneID);
    // Comes before the cut, or a repeated window could push out a real one.
    DropRepeated(entrance.entryGateList, &GateData::entryID);
    if (entrance.entryGateList.size() > windows.size()) entrance.entryGateList.resize(windows.size());
    for (size_t i = 0; i < entrance.entryGateList.size(); i++) {
        GateData& window = entrance.entryGateList[i];
        // With windows 11, 12 and 13 in the table, saved entries 11 and 13 become 11 and 12 and
        // keep their levels.
        window.entryID = windows[i];
        Limit(window.level, 1, ticketConfig::getInstace().GetRow(window.entryID).speedmaxlv);
    }
    if (!windows.empty()) Limit(entrance.entryTicketsLevel, 1, ticketConfig::getInstace().GetRow(windows[0]).lvmax);
}

// Rebuilds the record from the owned ids through AddAnimal, then carries over the levels of the
// kinds that this produced.
void CheckAnimals(PlayerAnimal_MSS_15& animals) {
    const PlayerAnimal_MSS_15 saved = std::move(animals);
    animals = {};
    for (const int id : saved.animalIDs)
        if (animalupConfig::getInstace().getCell(id) && !animals.FindAnimalID(id)) animals.AddAnimal(id, true);
    animals.sumLv = 0;
    for (AnimalProp& kind : animals.animalProps) {
        // A kind that the save doesn't know keeps the level it got from AddAnimal; if it is there
        // twice, the last one counts.
        for (const AnimalProp& known : saved.animalProps)
            if (known.animalType == kind.animalType && known.animalDetailType == kind.animalDetailType)
                kind.lv = std::clamp(known.lv, 1, 1'000'000);
        animals.sumLv += kind.lv;
    }
}

void CheckTasks(PenguinTaskModuleData& tasks) {
    const taskConfig& table = taskConfig::getInstace();
    Limit(tasks.currTaskID, 1, table.RowNum);
    // A task that has a successor can't be the completed last one.
    if (table.GetRow(tasks.currTaskID).nextid != Const::Invalid_Int) tasks.isCompleteLastTask = false;
    for (PenguinTask& counter : tasks.taskList)
        for (int* count : {&counter.taskProcess1, &counter.taskProcess2}) Limit(*count, 0, most);
}
}  // namespace

void CheckZooSave(PlayerData& playerData) {
    PlayerZoo& zoo = playerData.playerZoo;
    CheckPens(zoo.penguinLittleZooModuleDatas);
    CheckAnimals(zoo.animalMSS15);
    for (EntryGateData_MS& entrance : zoo.entryGateList_MS) CheckEntrance(entrance);
    // Follows CheckEntrance, which is what empties the entrances of unknown scenes.
    std::erase_if(zoo.entryGateList_MS, [](const auto& entrance) { return entrance.entryGateList.empty(); });
    std::erase_if(zoo.parkingCenterDataList,
                  [](const auto& parking) { return !LogicTableParkingData::GetParkingCell(parking.sceneID); });
    // The rows can be dereferenced here because the parkings without one were erased just before.
    for (ParkingCenterData_MS& parking : zoo.parkingCenterDataList) {
        const parkingCell& row = *LogicTableParkingData::GetParkingCell(parking.sceneID);
        Limit(parking.parkingProfitLevel, 1, row.lvmax);
        Limit(parking.parkingSpaceLevel, 1, row.touristmaxlv);
        Limit(parking.parkingEnterCarSpawnLevel, 1, row.touristmaxlv);
    }
    std::erase_if(zoo.buffList,
                  [](const auto& buff) { return !buff || !buff->IsKnown() || !BuffModule::Runs(buff->buffType); });
    std::erase(zoo.offlineBuffList, nullptr);
    std::erase_if(zoo.itemList, [](int item) { return !itemConfig::getInstace().getCell(item); });
    Limit(zoo.playerGenius.geniusPoint, 0, most);
    // Takes the last row's stage as the highest, so the study table has to end with it.
    Limit(zoo.playerGenius.geniusStage, 1, studyConfig::getInstace().AllData.back().second.studystage);
    CheckTasks(zoo.penguinTaskModuleData);
    ForEachField(zoo.playerNumberOfVideosWatched, [](std::string_view, int& count) { Limit(count, 0, most); });
    Limit(zoo.diamond, 0, most);
    Limit(zoo.star, 0, most);
    Limit(zoo.exitGateLevel, 1, most);
    // A logout in the future is brought back to now, so that the time away can't be negative.
    Limit<int64_t>(zoo.lastLogoutTime, 0, Clock::Now());
    Limit<int64_t>(zoo.lastLogoutTimeUTC, 0, Clock::UtcNow());
    if (LogicTableGroup::GetFirstGroupID(zoo.currSceneID) == Const::Invalid_Int)
        zoo.currSceneID = GameConst::First_SceneID;
    zoo.isGuide = false;  // of an older version: nothing would end it

    PlayerLittleGame& crossing = playerData.playerLittleGame;
    Limit(crossing.stageID, 0, crossroadstageConfig::getInstace().RowNum);
    Limit(crossing.strength, 0, globalConfig::getInstace().MaxStrength);
    Limit<int64_t>(crossing.increaseStrengthTicks, 0, Clock::Now());
}
