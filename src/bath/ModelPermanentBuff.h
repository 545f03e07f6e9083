#pragma once
#include <unordered_map>

#include "config/bath/bath_superupgradeConfig.h"
#include "framework/Const.h"

// The bought upgrades as values that their readers use as they stand: factors, seconds or places.
class ModelPermanentBuff {
public:
    void Init();
    void Release() {}
    // Of one building, or of the whole bath house; -1: there is no such upgrade.
    float GetBuffVal(TypePermanentBuff buffType, int buildID = Const::Invalid_Int) const;
    bool Refresh(TypePermanentBuff buffType, int buildID);  // after a purchase; false: there is no such upgrade
    bool CouldShowRedPoint() const { return CouldShowRedPoint(false) || CouldShowRedPoint(true); }  // one can be paid
    bool CouldShowRedPoint(bool isByBuilding) const;

private:
    void SetBuff(int buffID, int buffLv, TypePermanentBuff buffType);
    std::unordered_map<int, float> buffDict;  // by row
};
