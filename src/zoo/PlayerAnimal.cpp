/*
 * Records which animals a player owns and their levels, in two shapes. The older one has a record
 * per scene, with IDs and animals in two lists that must stay in step. The newer one lists the
 * owned IDs of all scenes and keeps one level for each kind, that is each pair of bigtype and
 * smalltype. Both carry totals that the methods here raise together with the single levels, so a
 * level changed elsewhere would leave them behind.
 */
#include "zoo/PlayerAnimal.h"

#include <algorithm>

#include "config/zoo/animalupConfig.h"
#include "config/zoo/buildupConfig.h"
#include "config/zoo/groupConfig.h"
#include "framework/messages/BuildinMessages.h"

// Only appends, so it wants empty lists: a second call would add the same IDs again.
void PlayerAnimal::InitPlayerAnimalDic(int scene) {
    for (const auto& [key, group] : groupConfig::getInstace().AllData) {
        if (group.scene != scene) continue;
        for (const int pen : group.startid)
            for (const int animal : buildupConfig::getInstace().getCell(pen)->animalid) {
                animalID.push_back(std::to_string(animal));
                littleAnimalList.emplace_back();
            }
    }
}

LittleAnimal& PlayerAnimal::getPlayerAnimalCell(int key) {
    // An unknown ID gives the index just past the last one, which the check below turns into an
    // exception.
    const size_t index = size_t(std::ranges::find(animalID, std::to_string(key)) - animalID.begin());
    if (index >= littleAnimalList.size())
        throw std::out_of_range(fmt::format("scene {} has no animal {}", sceneID, key));
    return littleAnimalList[index];
}

bool PlayerAnimal::SetPlayerAnimalDataAlreadyOpen(int id, int entityID) {
    LittleAnimal& animal = getPlayerAnimalCell(id);
    // Level 0 means not owned. Returning here keeps the totals from counting an animal twice.
    if (animal.animalLevel != 0) return false;
    animal = {AnimalState::AlreadyOpen, 1, entityID};
    playerAnimalsNumber++;
    playerAllAnimalsLevel++;
    return true;
}

// Hides the method of the base class and doesn't override it, so a call through a PlayerAnimal
// reference sends no message.
bool PlayerAnimal_MS::SetPlayerAnimalDataAlreadyOpen(int id, int entityID) {
    const bool opens = PlayerAnimal::SetPlayerAnimalDataAlreadyOpen(id, entityID);
    if (opens) Send(GameMessageDefine::SetAnimalAtlasDataMessage, {id});
    return opens;
}

// Leaves the number of animals alone, so the animal should be open already.
void PlayerAnimal::SetPlayerAnimalLevelData(int id) {
    getPlayerAnimalCell(id).animalLevel++;
    playerAllAnimalsLevel++;
}

void PlayerAnimal::ClearData() {
    *this = {};
    // After clearing, the totals are Invalid_Int and not 0, while the lists are empty and the
    // scene is the first one again.
    playerAnimalsNumber = playerAllAnimalsLevel = Const::Invalid_Int;
}

void PlayerAnimal_MSS_15::AddAnimal(int id, bool isFindProp) {
    const animalupCell* animal = animalupConfig::getInstace().getCell(id);
    if (!animal) throw std::out_of_range(fmt::format("动物表animalup不存在 {}", id));
    // Both checks come before the first change, so a refused animal leaves the record as it was.
    if (FindAnimalID(id)) throw std::invalid_argument(fmt::format("动物id重复添加 {}", id));
    animalIDs.push_back(id);
    // A second animal of a known kind shares its level and adds nothing to sumLv. Without
    // isFindProp the kind isn't entered at all.
    if (!isFindProp || FindAnimalProp(animal->bigtype, animal->smalltype)) return;
    animalProps.push_back({animal->bigtype, animal->smalltype, 1});
    sumLv++;
}

bool PlayerAnimal_MSS_15::FindAnimalID(int id) const { return std::ranges::find(animalIDs, id) != animalIDs.end(); }

AnimalProp* PlayerAnimal_MSS_15::FindAnimalProp(int type, int detailType) {
    for (AnimalProp& prop : animalProps)
        if (prop.animalType == type && prop.animalDetailType == detailType) return &prop;
    return nullptr;
}

// Tells two cases apart: null for an animal that isn't owned, an exception for an owned one whose
// kind has no level.
AnimalProp* PlayerAnimal_MSS_15::GetAnimalProp(int id) {
    if (!FindAnimalID(id)) return nullptr;
    const animalupCell& animal = *animalupConfig::getInstace().getCell(id);
    AnimalProp* prop = FindAnimalProp(animal.bigtype, animal.smalltype);
    if (!prop)
        throw std::out_of_range(fmt::format("动物类型属性在用户数据中不存在 动物id{}, 大类型 {} ，小类型{}", id,
                                            animal.bigtype, animal.smalltype));
    return prop;
}

void PlayerAnimal_MSS_15::AnimalLvUp(int id, int lv) {
    AnimalProp* prop = GetAnimalProp(id);
    if (!prop) throw std::out_of_range(fmt::format("AnimalLvUp 没有获取到动物属性 animalid = {}", id));
    // Raises the level for all animals of this kind, not just for this one.
    prop->lv += lv;
    sumLv += lv;
}

// Takes an ID from the table, not from animalIDs, so it may be another animal of the kind than the
// one owned.
int PlayerAnimal_MSS_15::GetAnimalID(int type, int detailType) {
    if (FindAnimalProp(type, detailType))
        for (const auto& [key, animal] : animalupConfig::getInstace().AllData)
            if (animal.bigtype == type && animal.smalltype == detailType) return std::stoi(key);
    return Const::Invalid_Int;
}
