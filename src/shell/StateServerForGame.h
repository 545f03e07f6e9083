#pragma once
#include "framework/FSMMachine.h"
#include "platform/ServiceRequest.h"

// The first step of loading: where the game is published, and what the services are told. It can hear from the game's
// own service whether there is a newer version.
class StateServerForGame : public FSMState {
public:
    using FSMState::FSMState;
    void Tick(int) override {}
    void AddAllConvertCond() override {
        AddConvertCond(stateName + 1, [this] { return isToStateLoadOrg; });
    }
    void Enter(int preStateName) override;

    // Nobody calls these yet.
    // Opens the page of the new version and leaves. Without such a page the game goes on.
    void OnServiceRequestSuccess(int sendId, const Corvane::Common::SysConfig::Result& result);
    void OnServiceRequestFail(int, const Corvane::Common::Service::ServiceError&) { isToStateLoadOrg = true; }

private:
    static Routine CoOnServiceRequestSuccess();
    bool isToStateLoadOrg = false;
};
