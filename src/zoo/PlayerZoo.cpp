/*
 * Fills the save of a new zoo and answers questions about its pens. The default methods append
 * records for one scene, taken from the tables, and the IsExist methods tell whether a scene has
 * such records already. The penguin pens of all scenes share one list; lookups by id go through
 * GetPenguinLittleZooIDIndexOfDataIdx, while the questions about the current scene filter by
 * currSceneID.
 */
#include "zoo/PlayerZoo.h"

#include <fmt/format.h>

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "engine/Node.h"
#include "zoo/ZooTables.h"

namespace {
// Calls add(pen, whether it is open) for the pens that a new zoo shows.
template <class Add>
void ForFirstPens(int sceneID, Add&& add) {
    const globalConfig& settings = globalConfig::getInstace();
    const std::vector<int>& groups = LogicTableGroup::GetSortedGroupIDs(sceneID);
    // A scene with fewer groups than this simply shows all it has.
    const size_t shown = size_t(settings.DefaultOpenGroup + settings.ExtendLoadGroup);
    // Counts across the groups, not within each. With 2 groups of 3 pens and DefaultOpenLittleZoo
    // at 1, six pens are passed on and the first alone is open.
    int count = 0;
    for (size_t i = 0; i < std::min(shown, groups.size()); i++)
        for (const int pen : LogicTableGroup::GetSortedLittleZooIDs(sceneID, groups[i]))
            add(pen, count++ < settings.DefaultOpenLittleZoo);
}

// Any record type with a sceneID member will do; an empty list gives false.
template <class Record>
bool IsExist(const std::vector<Record>& list, int sceneID) {
    return std::ranges::find(list, sceneID, &Record::sceneID) != list.end();
}
}  // namespace

// Penguin pens aren't filled here: after this their list is empty until
// SetDefaultPenguinLittleZooData runs for a scene.
void PlayerZoo::SetDefault() {
    const globalConfig& settings = globalConfig::getInstace();
    *this = {};
    // These append to their lists, so they need the reset above; without it the records of the old
    // zoo would stay in front.
    SetDefaultParkingCenterData(GameConst::First_SceneID);
    SetDefaultEntryGateData(GameConst::First_SceneID);
    SetDefaultlittleZooData(GameConst::First_SceneID);
    exitGateLevel = 1;
    diamond = settings.InitialrmbNumber;
    star = settings.InitialStarNumber;
    isGuide_CrossRoad = true;
    isShowAnimalCultivate = false;
    allZooNumber = 1;
    // The new zoo counts its absence from now instead of from 0.
    lastLogoutTime = Clock::Now();
    LastLogingDate_Day = Clock::Today().day;
    playerCoin.SetDefault();
    playerHeart.SetDefault();
    playerGenius.SetDefault();
    penguinTaskModuleData.SetDefault();
}

// Adds a record without looking for an earlier one, so a scene should get it once;
// IsExistEntryModuleDatas tells beforehand.
void PlayerZoo::SetDefaultEntryGateData(int sceneID) {
    EntryGateData_MS& entrance = entryGateList_MS.emplace_back();
    entrance.sceneID = sceneID;
    for (const int window : LogicTableEntryGate::GetSortGateIDs(sceneID)) entrance.entryGateList.push_back({window, 1});
    // Replaces the number, so it describes the scene filled last, not the sum of all scenes.
    numEntryGate = int(entrance.entryGateList.size());
}

void PlayerZoo::SetDefaultlittleZooData(int sceneID) {
    ForFirstPens(sceneID, [&](int pen, bool isOpen) {
        // The open flag fills three values at once: 1 for an open pen, 0 for a closed one.
        littleZooModuleDatasMSS.push_back({sceneID, pen, isOpen, isOpen, isOpen});
    });
}

void PlayerZoo::SetDefaultParkingCenterData(int sceneID) { parkingCenterDataList.emplace_back().sceneID = sceneID; }

void PlayerZoo::SetDefaultPenguinLittleZooData(int sceneID) {
    ForFirstPens(sceneID, [&](int pen, bool isOpen) {
        // Closed pens get a record too, with no animals, so that GetFirstUnopenPenguinLittleZooID
        // can find them.
        const int animals = isOpen ? buildupConfig::getInstace().getCell(pen)->defaultnum : 0;
        penguinLittleZooModuleDatas.push_back({sceneID, pen, isOpen, 0, animals});
    });
}

// Searches the pens of all scenes, whatever the current one is.
int PlayerZoo::GetPenguinLittleZooIDIndexOfDataIdx(int littleZooID) const {
    const auto& pens = penguinLittleZooModuleDatas;
    const auto found = std::ranges::find(pens, littleZooID, &PenguinLittleZooModuleData::littleZooID);
    return found == pens.end() ? Const::Invalid_Int : int(found - pens.begin());
}

// For callers that need the pen to exist. The reference points into the list and doesn't survive
// its growth.
PenguinLittleZooModuleData& PlayerZoo::GetPenguinLittleZooModuleData(int littleZooID) {
    const int index = GetPenguinLittleZooIDIndexOfDataIdx(littleZooID);
    if (index == Const::Invalid_Int) throw std::out_of_range(fmt::format("动物栏ID在用户数据中没找到{}", littleZooID));
    return penguinLittleZooModuleDatas[size_t(index)];
}

bool PlayerZoo::GetPenguinOpenedLittleZooIDIndexOfData(int littleZooID, int& idx) const {
    idx = GetPenguinLittleZooIDIndexOfDataIdx(littleZooID);
    // The first test guards the access by index. A closed pen turns idx into -1 as well, so idx
    // and the result agree.
    if (idx != Const::Invalid_Int && penguinLittleZooModuleDatas[size_t(idx)].level < 1) idx = Const::Invalid_Int;
    return idx != Const::Invalid_Int;
}

// The first in list order, which is the order in which the pens were added.
int PlayerZoo::GetFirstUnopenPenguinLittleZooID() const {
    for (const PenguinLittleZooModuleData& pen : penguinLittleZooModuleDatas)
        if (pen.sceneID == currSceneID && pen.level == 0) return pen.littleZooID;
    return Const::Invalid_Int;
}

// Open pens with 3 and 4 animals give 7; a closed pen or one of another scene adds nothing.
int PlayerZoo::GetTotalNormalAnimalNum() const {
    int animals = 0;
    for (const PenguinLittleZooModuleData& pen : penguinLittleZooModuleDatas)
        if (pen.sceneID == currSceneID && pen.level > 0) animals += pen.numNormalAnimal;
    return animals;
}

bool PlayerZoo::IsExistlittleZooModuleDatas(int sceneID) const { return IsExist(littleZooModuleDatasMSS, sceneID); }
bool PlayerZoo::IsExistPackingModuleDatas(int sceneID) const { return IsExist(parkingCenterDataList, sceneID); }
bool PlayerZoo::IsExistEntryModuleDatas(int sceneID) const { return IsExist(entryGateList_MS, sceneID); }
bool PlayerZoo::IsExistPlayerAnimalModuleDatas(int sceneID) const { return IsExist(playerAnimalDatasMSS, sceneID); }
bool PlayerZoo::IsExistPenguinLittleZooModuleDatas(int sceneID) const {
    return IsExist(penguinLittleZooModuleDatas, sceneID);
}
