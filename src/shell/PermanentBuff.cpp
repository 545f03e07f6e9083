/*
 * Keeps the levels of upgrades and finds them by type and building: GetBuffID searches the table
 * for an active row, then GetBuff searches the list for its id. Init has to run first, or an
 * upgrade without a record comes back as null.
 */
#include "shell/PermanentBuff.h"

#include <algorithm>

#include "framework/Const.h"

void PermanentBuff::Init() {
    for (const auto& [key, cell] : bath_superupgradeConfig::getInstace().AllData) {
        const int id = std::stoi(key);
        // Records that are there keep their level; missing ones start at 0.
        const bool known = std::ranges::find(buffList, id, &PermanentBuffData::ID) != buffList.end();
        if (cell.active != 0 && !known) buffList.push_back({id, 0});
    }
}

int PermanentBuff::GetBuffID(TypePermanentBuff buffType, int buildID) {
    for (const auto& [key, cell] : bath_superupgradeConfig::getInstace().AllData)
        if (cell.buildtype == buffType && cell.buildid == buildID && cell.active == 1) return std::stoi(key);
    return Const::Invalid_Int;
}

PermanentBuffData* PermanentBuff::GetBuff(TypePermanentBuff buffType, int buildID) {
    const int id = GetBuffID(buffType, buildID);
    if (id == Const::Invalid_Int) return nullptr;
    const auto found = std::ranges::find(buffList, id, &PermanentBuffData::ID);
    // Points into buffList, so it holds only until the list changes its size.
    return found == buffList.end() ? nullptr : &*found;
}

bool PermanentBuff::Upgrade(PermanentBuffData* buff) {
    if (buff) buff->LV++;
    return buff;
}
