#pragma once
#include <vector>

#include "config/bath/bath_superupgradeConfig.h"
#include "engine/Fields.h"

// One upgrade and how far it was bought.
struct PermanentBuffData {
    int ID = 0;  // row of the upgrade
    int LV = 0;  // 0: not bought
    FIELDS(PermanentBuffData, ID, LV)
};

// The upgrades bought with diamonds, for all stages.
class PermanentBuff {
public:
    std::vector<PermanentBuffData> buffList;
    FIELDS(PermanentBuff, buffList)

    void Init();  // after loading: a record for every upgrade that exists
    std::vector<PermanentBuffData>& GetBuffList() { return buffList; }
    PermanentBuffData* GetBuff(TypePermanentBuff buffType, int buildID);
    static int GetBuffID(TypePermanentBuff buffType, int buildID);
    static bool Upgrade(PermanentBuffData* buff);
};
