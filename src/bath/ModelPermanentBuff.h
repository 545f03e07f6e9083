#pragma once
#include <unordered_map>

#include "config/bath/bath_superupgradeConfig.h"

// The bought upgrades as values that their readers use as they stand: factors, seconds or places.
class ModelPermanentBuff {
public:
    void Init();
    void Release() {}
    float GetBuffVal(TypePermanentBuff buffType, int buildID) const;  // -1: there is no such upgrade
    bool Refresh(TypePermanentBuff buffType, int buildID);  // after a purchase; false: there is no such upgrade
    bool CouldShowRedPoint() const { return CouldShowRedPoint(false) || CouldShowRedPoint(true); }  // one can be paid
    bool CouldShowRedPoint(bool isByBuilding) const;

private:
    void SetBuff(int buffID, int buffLv, TypePermanentBuff buffType);
    std::unordered_map<int, float> buffDict;  // by row
};
