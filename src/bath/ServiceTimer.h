#pragma once
#include "engine/Ref.h"
#include "framework/Countdowns.h"
#include "framework/Entity.h"
#include "framework/messages/BathMessages.h"

class Image;

// The time that a service or a payment takes, with its ring over the seat. A speed boost that runs at the start
// shortens the whole time, down to a tenth of a second; one that is added later shortens what is left.
class ServiceTimer {
public:
    void Set(int serviceCD, VoidParamIntCDs::Callback onFinish, float shareDone = 0);
    void Run(int building, int idx, const EntitySceneObject& guest);  // shows the ring, over the guest
    void Tick(int deltaTimeMS) { countdown.Tick(deltaTimeMS); }
    void OnAddBuffSucceed(const BroadcastNum& message);
    void HideRing();
    void Release();

private:
    void OnTick(IntCD& cd);
    VoidParamIntCDs countdown;
    Ref<Image> ring;
    Vec3 ringPlace{0};
    const EntitySceneObject* guest = nullptr;  // whose state owns this
    bool isTriggerCDSpeedBuff = false;
};
