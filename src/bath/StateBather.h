#pragma once
#include "bath/BatherHelper.h"
#include "framework/FSMMachine.h"
#include "framework/messages/MessageListener.h"
#include "geometry/SceneBuildinPosManager.h"
#include "shell/BathLogicToGuide.h"

// What all states of a bather share. Handlers listen from Enter to Leave; exits are flags that they set.
class StateBather : public FSMState, public MessageListener {
public:
    StateBather(BatherState name, FSMBather* machine) : FSMState(int(name), machine), bather(*machine->ownerEntity) {}
    void Tick(int) override {}
    void AddAllConvertCond() override {}
    void Enter(int preStateName) final;
    void Leave() final;

protected:
    virtual void OnEnter() {}
    virtual void OnLeave() {}
    virtual void OnArrive() {}  // the own walk has reached its end

    void ListenToArrival();
    void Exit(BatherState target, const bool& flag) {
        AddConvertCond(int(target), [&flag] { return flag; });
    }
    bool CameFrom(BatherState state) const { return preStateName == int(state); }

    bool Own(const BathService& answer) const { return answer.entityID == bather.entityID; }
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

private:
    void OnArrived(const MessageArrived& message);
};
