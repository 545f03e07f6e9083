#pragma once
#include "bath/BatherHelper.h"
#include "framework/EntityState.h"
#include "geometry/SceneBuildinPosManager.h"
#include "shell/BathLogicToGuide.h"

// What all states of a bather share.
class StateBather : public EntityState {
public:
    StateBather(BatherState name, EntityBather& bather)
        : EntityState(int(name), &bather.fsmMachine, bather), bather(bather) {}

protected:
    void Ask(MessageId<BathService> messageID, int buildingID = Const::Invalid_Int, TypeQueue typeQueue = TypeQueue::NA,
             int idx = Const::Invalid_Int) const {
        Send(messageID, {bather.entityID, buildingID, typeQueue, idx});
    }
    void LeaveBathHouse() const {  // its place in the house is free again
        Ask(GameMessageDefine::BatherApplyFinishBathHouse);
        bather.bathHouseWaitIdx = Const::Invalid_Int;
    }
    static const LittleZooBuildinPos& Places(int building) {
        return *SceneBuildinPosManager::GetInstance().GetLittleZooBuildinPos(building);
    }

    // The moments that the tutorial waits for happen once in a run.
    static bool FirstTime(bool BathLogicToGuide::*moment);
    void BecomeTraced(int number) const;  // the camera may follow this bather

    EntityBather& bather;
};
