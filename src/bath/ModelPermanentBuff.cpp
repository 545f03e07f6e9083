/*
 * Translates the levels of the bought permanent upgrades into ready values and finds out whether
 * another level can be paid. The save holds the level, buffDict the value computed from it, both
 * under the row's id. The two agree only if Refresh runs after the save has been changed;
 * GetBuffVal reads the stored value and computes nothing.
 */
#include "bath/ModelPermanentBuff.h"

#include <fmt/format.h>

#include "bath/ModelServiceS.h"
#include "shell/GlobalDataManager.h"

void ModelPermanentBuff::Init() {
    buffDict.clear();
    for (const PermanentBuffData& buff : BathPlayer().permanentBuff.GetBuffList()) {
        const bath_superupgradeCell* cell = bath_superupgradeConfig::getInstace().getCell(buff.ID);
        // The 1 only claims the key, so that a second record with the same id fails here; SetBuff
        // overwrites it at once.
        if (!cell || !buffDict.emplace(buff.ID, 1.0f).second)
            throw std::out_of_range(fmt::format("the permanent upgrade {} is unknown or saved twice", buff.ID));
        SetBuff(buff.ID, buff.LV, cell->buildtype);
    }
}

void ModelPermanentBuff::SetBuff(int buffID, int buffLv, TypePermanentBuff buffType) {
    const float effect = bath_superupgradeConfig::getInstace().getCell(buffID)->GetLevel(buffLv).effect;
    // A type without a case below keeps this value, which readers take as no upgrade.
    float value = Const::Invalid_Float;
    switch (buffType) {
        case TypePermanentBuff::BatherMoveSpeed:
        case TypePermanentBuff::Vending:
        case TypePermanentBuff::QuickMoney:
        case TypePermanentBuff::CheckOutCD:
        case TypePermanentBuff::SerivceCD:
            // An effect of 0.25 becomes the factor 1.25.
            value = 1 + effect;
            break;
        case TypePermanentBuff::ServiceUpgradeInComeFee:
            // Here the effect is a discount: 0.25 leaves a factor of 0.75 on the fee.
            value = 1 - effect;
            break;
        case TypePermanentBuff::CDSpeedBuff:
        case TypePermanentBuff::DoubleInComeBuff:
        case TypePermanentBuff::OfflineRewardDuration:
        case TypePermanentBuff::AddBathHouseMaxService:
            value = effect;
            break;
    }
    buffDict[buffID] = value;
}

float ModelPermanentBuff::GetBuffVal(TypePermanentBuff buffType, int buildID) const {
    const PermanentBuffData* buff = BathPlayer().permanentBuff.GetBuff(buffType, buildID);
    if (!buff) return Const::Invalid_Float;
    const auto found = buffDict.find(buff->ID);
    return found == buffDict.end() ? Const::Invalid_Float : found->second;
}

bool ModelPermanentBuff::Refresh(TypePermanentBuff buffType, int buildID) {
    const PermanentBuffData* buff = BathPlayer().permanentBuff.GetBuff(buffType, buildID);
    if (!buff) return false;
    SetBuff(buff->ID, buff->LV, buffType);
    return true;
}

bool ModelPermanentBuff::CouldShowRedPoint(bool isByBuilding) const {
    BathPlayerData& player = BathPlayer();
    for (const auto& [key, cell] : bath_superupgradeConfig::getInstace().AllData) {
        // One call looks either at rows tied to a building or at those for the whole house, never
        // at both.
        if (cell.active != 1 || (cell.buildid != Const::Invalid_Int) != isByBuilding) continue;
        // An upgrade for a room that is not built yet does not count.
        if (isByBuilding && !GlobalData().modelServiceS->GetModel(cell.buildid)) continue;
        const PermanentBuffData* buff = player.permanentBuff.GetBuff(cell.buildtype, cell.buildid);
        // Checked before the price, so that the level after levelmax is never looked up.
        if (!buff || buff->LV >= cell.levelmax) continue;
        if (player.GetDiamond().GetInt() >= cell.GetLevel(buff->LV + 1).cost) return true;
    }
    return false;
}
