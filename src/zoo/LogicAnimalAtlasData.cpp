/*
 * Builds a table of owned animal kinds from the save and keeps its count right as kinds are added.
 */
#include "zoo/LogicAnimalAtlasData.h"

#include "config/zoo/animalatlasConfig.h"
#include "config/zoo/buildupConfig.h"
#include "zoo/PlayerData.h"

void LogicAnimalAtlasData::InitAnimalAtlasData() {
    // Every row is as wide as the first pen's family.
    const size_t kinds = buildupConfig::getInstace().GetRow(GameConst::First_LittleZooID).animalid.size();
    animalAtlasData.assign(animalatlasConfig::getInstace().AllData.size(), std::vector<int>(kinds));
    animalAtlasNambe = 0;
}

void LogicAnimalAtlasData::GetAnimalAtlasData() {
    InitAnimalAtlasData();
    for (const AnimalProp& kind : SavedZoo().animalMSS15.animalProps)
        SetAnimalAtlasData(kind.animalType, kind.animalDetailType);
}

bool LogicAnimalAtlasData::Contains(int a, int b) const {
    return a >= 0 && a < int(animalAtlasData.size()) && b >= 0 && b < int(animalAtlasData[size_t(a)].size());
}

void LogicAnimalAtlasData::SetAnimalAtlasData(int a, int b) {
    if (!Contains(a, b)) return;
    int& kind = animalAtlasData[size_t(a)][size_t(b)];
    // Adds 1 for a new kind and 0 for one already marked, so marking a kind twice doesn't count it
    // twice.
    animalAtlasNambe += 1 - kind;
    kind = 1;
}

int LogicAnimalAtlasData::GetAnimalAtlasData(int a, int b) const {
    return Contains(a, b) ? animalAtlasData[size_t(a)][size_t(b)] : Const::Invalid_Int;
}
