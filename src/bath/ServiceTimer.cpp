/*
 * Runs one countdown and draws its progress as a ring that follows the guest. Set fixes the
 * duration and Run starts it and fetches the ring; from then on the countdown's ticks reach
 * OnTick, which applies a late boost and redraws. The guest is kept by pointer and must outlive
 * the ticks that show a ring.
 */
#include "bath/ServiceTimer.h"

#include <algorithm>

#include "bath/SceneStaticData.h"
#include "config/bath/bath_buffConfig.h"
#include "engine/Figure.h"
#include "engine/ui/Image.h"
#include "framework/Math_F.h"
#include "shell/GlobalDataManager.h"

void ServiceTimer::Set(int serviceCD, VoidParamIntCDs::Callback onFinish, float shareDone) {
    // The ratio read next already contains the running boosts, so an older mark must not shorten
    // the time again.
    isTriggerCDSpeedBuff = false;
    const float ratio = BathPlayer().buffData.buffRatioCDSpeedAdd();
    const int duration = ratio == 1
                             ? serviceCD
                             : std::max(GameConst::minCDValMS, Math_F::FloatToInt1000(ratio * float(serviceCD) / 1000));
    IntCD* cd = countdown.AddCD(duration, nullptr, std::move(onFinish), [this](IntCD& cd, IVoidParam*) { OnTick(cd); });
    // Only the remaining time is cut: a duration of 4000 with a share of 0.25 leaves 3000. The
    // minimum applies even when the share is 1.
    cd->cd = std::max(int(float(duration) * (1 - shareDone)), GameConst::minCDValMS);
}

void ServiceTimer::Run(int building, int idx, const EntitySceneObject& newGuest) {
    countdown.Run();
    guest = &newGuest;
    ring = GlobalData().sceneStaticData->GetCycleProcess(building, idx);
    ringPlace = ring->GetNode().Parent()->Position();
}

void ServiceTimer::OnAddBuffSucceed(const BroadcastNum& message) {
    if (message.currNum == BuffRow::FastService) isTriggerCDSpeedBuff = true;
}

void ServiceTimer::OnTick(IntCD& cd) {
    // The mark is cleared as it is read, so one boost shortens the rest once: at a ratio of 0.5,
    // 3000 left becomes 1500.
    if (std::exchange(isTriggerCDSpeedBuff, false))
        cd.ResetAll(cd.org, int(BathPlayer().buffData.buffRatioCDSpeedAdd() * float(cd.cd)));
    if (!ring) return;
    ring->SetFillAmount(1 - float(cd.cd) / float(cd.org));
    // Computed from the stored starting place in each tick, so that offsets do not add up.
    ring->GetNode().Parent()->SetPosition(ringPlace + Figure::SeenAt(*guest->GetTrans()) - guest->position());
}

void ServiceTimer::HideRing() {
    GlobalData().sceneStaticData->HideCycleProcess(ring);
    ring = nullptr;
}

void ServiceTimer::Release() {
    if (ring) HideRing();
    countdown.Release();
}
