/*
 * Runs the advert balloon as a small state machine. Tick waits, lets the balloon come, watches for
 * taps and clears it away; a PlayBalloonAD message sends it off. The state outlives the module
 * because it is static, while the balloon node belongs to one module, so Init has to bring the two
 * together again.
 */
#include "zoo/MiscModule.h"

#include <cstdio>

#include "config/bath/globalConfig.h"
#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Time.h"
#include "engine/ui/Animator.h"
#include "framework/messages/ZooMessages.h"
#include "framework/ResourceManager.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UINewIdleAdvertPage.h"
#include "zoo/PlayerData.h"

namespace {
constexpr const char *idle = "HotAirBalloon_Idle", *come = "HotAirBalloon_Come", *leave = "HotAirBalloon_Leave";

const Value& FreeItemAdConfig() { return *ResourceManager::GetInstance().LoadObject("configs/free_item_ad_config"); }

Vec3 GetBalloonEndPos() {
    Vec3 place(0);
    const std::string& text = globalConfig::getInstace().AdvertFreeItemPos;
    // All three numbers must be readable; otherwise the balloon goes to the origin, not to a
    // half-read place.
    return std::sscanf(text.c_str(), "%f,%f,%f", &place.x, &place.y, &place.z) == 3 ? place : Vec3(0);
}
}  // namespace

void MiscModule::Init() {
    using enum FreeItemAdState;
    Listen(&MiscModule::OnPlayBalloonAD, {GameMessageDefine::PlayBalloonAD});
    // The balloon was here when the last scene ended, so it is back at once, without its arrival.
    if (model.freeItemAdState == Opening || model.freeItemAdState == Opened || model.freeItemAdState == ViewOpened)
        ShowFreeItemAdButton(true);
    // There is no balloon left to fly off, so the wait starts from 0.
    if (model.freeItemAdState == Closing) model = {CoolDown};
}

void MiscModule::Enter(FreeItemAdState state, const char* clip) {
    // Also sets elapseTime back to 0, which Tick compares with the clip's length. The balloon must
    // be loaded before this call.
    model = {state};
    Animator& animator = *balloonTrans->Child(0)->Get<Animator>();
    animator.Play(clip);
    clipLength = animator.Length(clip);
    // Taps count only once the balloon has arrived.
    balloonTrans->Get<Collider>()->SetEnabled(state == FreeItemAdState::Opened);
}

void MiscModule::ShowFreeItemAdButton(bool immediate) {
    balloonTrans = ResourceManager::GetInstance().LoadSceneObject(FreeItemAdConfig()["balloonTmpl"].Text());
    balloonTrans->SetPosition(GetBalloonEndPos());
    if (immediate)
        Enter(FreeItemAdState::Opened, idle);
    else
        Enter(FreeItemAdState::Opening, come);
}

void MiscModule::Tick(int) {
    using enum FreeItemAdState;
    // The clock stands still during the guide.
    if (!CouldRun() || SavedZoo().isGuide) return;
    const globalConfig& settings = globalConfig::getInstace();
    model.elapseTime += Time::Delta();
    switch (model.freeItemAdState) {
        case Unstart:
            if (model.elapseTime >= float(settings.AdvertFreeItemTime)) ShowFreeItemAdButton(false);
            break;
        case CoolDown:
            if (model.elapseTime >= float(settings.AdvertFreeItemCD)) ShowFreeItemAdButton(false);
            break;
        case Opening:
            if (model.elapseTime >= clipLength) Enter(Opened, idle);
            break;
        case Closing:
            if (model.elapseTime < clipLength) break;
            balloonTrans->Destroy();
            model = {CoolDown};
            break;
        case Opened:
        case ViewOpened:
            DetectButtonClick();
            break;
    }
}

void MiscModule::DetectButtonClick() {
    const Collider* hit = tap.Find(Camera::Main());
    if (!hit || &hit->GetNode() != balloonTrans || SavedZoo().isNewGuide) return;
    // Set without Enter, so the idle clip runs on and the balloon can be tapped again.
    model.freeItemAdState = FreeItemAdState::ViewOpened;
    PageMgr::ShowPage<UINewIdleAdvertPage>(AdTagFM::Add_Viptiming_Advert);
}

void MiscModule::PositionBalloonToView() {
    if (!balloonTrans) return;
    const Vec3 place = FreeItemAdConfig()["balloonViewportPos"].ToVec3();  // z: how far before the camera
    const Ray ray = Camera::Main()->ViewportPointToRay(Vec2(place));
    // Goes 15% of the remaining way per call: from 10 away to 8.5.
    balloonTrans->SetPosition(glm::mix(balloonTrans->Position(), ray.origin + ray.direction * place.z, 0.15f));
}

void MiscModule::OnPlayBalloonAD() {
    using enum FreeItemAdState;
    // A repeated message while the balloon is leaving is ignored.
    if (model.freeItemAdState == Opened || model.freeItemAdState == ViewOpened) Enter(Closing, leave);
}
