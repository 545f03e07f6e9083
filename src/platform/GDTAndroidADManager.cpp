/*
 * Loads a rewarded video ahead of time and plays it on request. A request either plays the loaded
 * video at once or opens a waiting page until the SDK reports one as cached. The SDK's events pass
 * through the listener to RewardVieoBack, which moves the flags on. Close and Error end a round:
 * the stored callback is taken out and answered by a coroutine, and ResetAD clears the flags for
 * the next one.
 */
#include "platform/GDTAndroidADManager.h"

#include "config/bath/bath_publish_globalConfig.h"
#include "engine/Log.h"
#include "engine/Platform.h"
#include "engine/Time.h"
#include "framework/RunRoutine.h"
#include "framework/SoundManager.h"
#include "platform/PublishManager.h"
#include "platform/UnionSDKSTDetectorProxy.h"
#include "ui/PageMgr.h"
#include "ui/UIWaitAd_Bath.h"

namespace {
using State = GDTAndroidADManager::Enum_AD_State;

class RewardVideoListener : public IRewardVideoListener {
public:
    void onAdLoaded() override { Forward("onAdLoaded", State::Load); }
    void onVideoCached() override { Forward("onVideoCached", State::Cached); }
    void onAdShow() override { Log::Message("RewardVideoListener.onAdShow"); }
    void OnAdExpose() override { Forward("OnAdExpose", State::Exposed); }
    void onReward(const Properties&) override { Forward("onReward", State::Effective); }
    void onAdClick() override {}
    void onAdClose() override { Forward("onAdClose", State::Close); }
    void onAdError(int errorCode, const std::string& errorMsg) override {
        Log::Error("RewardVideoListener ErrorCode:{} ErrorMsg:{}", errorCode, errorMsg);
        Tell(State::Error);
    }
    void onVideoComplete() override { Tell(State::Complete); }

private:
    static void Tell(State state) {
        // The SDK holds the listener on its own, so an event may come when there is no manager; it
        // is dropped then.
        if (GDTAndroidADManager* manager = GDTAndroidADManager::GetInstance()) manager->RewardVieoBack(state);
    }
    static void Forward(const char* name, State state) {
        Log::Message("RewardVideoListener.{}", name);
        Tell(state);
    }
};
}  // namespace

void ADProxyManager::PlayAD(GDTAndroidADManager::RewardBack callback) {
    if (!Platform::IsNetworkReachable()) return;
    UnionSDKSTDetectorProxy::DetectorNormalReport(UnionSDKSTDetectorEventName::gt_ad_button_click);
    GDTAndroidADManager::GetInstance()->PlayAD(std::move(callback));
}

void GDTAndroidADManager::Start() {
    if (bath_publish_globalConfig::getInstace().AD_TDUNION_ON == 1) InitAD();
}

GDTExpressReward& GDTAndroidADManager::gdtExpressReward() {
    if (!rewardVideo) rewardVideo = std::make_unique<GDTExpressReward>(UnionSDK::CreateAdExpressReward());
    return *rewardVideo;
}

void GDTAndroidADManager::InitAD() {
    const std::string& posId = PublishManager::GetInstance().Get_TD_UNION_REWARD();
    // The listener is set before the first load, so that no answer to it is missed.
    gdtExpressReward().SetRewardVideoListener(posId, std::make_shared<RewardVideoListener>());
    Log::Message("GDTAndroidADManager_LoadAD&postId={}", posId);
    LoadAD();
}

void GDTAndroidADManager::LoadAD() {
    // Stays set until ResetAD, even once the video is cached, and keeps PlayAD from starting a
    // second load meanwhile.
    isLoading = true;
    UnionSDKSTDetectorProxy::DetectorNormalReport(UnionSDKSTDetectorEventName::gt_ad_request);
    gdtExpressReward().LoadRewardVideoAd();
}

void GDTAndroidADManager::PlayAD(RewardBack callback) {
    // In test mode the page is rewarded at once, before PlayAD returns, and no video is touched.
    if (PublishManager::GetInstance().isTestModel) {
        if (callback) callback(1);
        return;
    }
    rewardBack = std::move(callback);
    if (isLoaded) {
        PlayReward();
    } else {
        // Tells the Cached event to play the video as soon as it arrives, instead of keeping it
        // for later.
        isRequest = true;
        if (!isLoading) LoadAD();
        isTurnOnWaitLoad = true;
        PageMgr::ShowPage<UIWaitAd_Bath>();
    }
}

void GDTAndroidADManager::PlayReward() {
    Log::Message("GDTAndroidADManager_PlayReward");
    MuteMusic(true);
    UnionSDKSTDetectorProxy::DetectorNormalReport(UnionSDKSTDetectorEventName::gt_ad_show);
    gdtExpressReward().ShowRewardVideoAD();
}

// The player's own switch stays as it is: the music comes back however the advert ends.
void GDTAndroidADManager::MuteMusic(bool mute) {
    // Stores the new state and stops if it is the old one, so an error before any video was shown
    // leaves the sound alone.
    if (std::exchange(isMusicMuted, mute) == mute) return;
    if (SoundManager* sound = SoundManager::GetInstance()) sound->SetMutedByAdvert(mute);
}

void GDTAndroidADManager::ResetAD() {
    isTurnOnWaitLoad = isRequest = isLoading = isLoaded = isEffective = false;
    waitLoadTime = 0;
}

void GDTAndroidADManager::Update() {
    if (!isTurnOnWaitLoad) return;
    waitLoadTime += Time::Delta();
    if (waitLoadTime < MaxWaitLoadTime) return;
    // Giving up clears isRequest too: a video that arrives after the 10 seconds is kept ready and
    // does not start unasked.
    ResetAD();
    Log::Error("trigger waitLoad {}", DateText(Clock::Now()));
    PageMgr::ClosePage<UIWaitAd_Bath>();
}

namespace {
constexpr const char* NameOf(State state) {
    constexpr const char* names[]{"Load",  "Cached",   "Show",  "Exposed", "Effective",
                                  "Close", "Complete", "Error", "Click"};
    // The names follow the order of Enum_AD_State, which starts at 1: Error is 8 and takes index
    // 7. A new state needs its name at the same position.
    return names[int(state) - int(State::Load)];
}
}  // namespace

void GDTAndroidADManager::RewardVieoBack(Enum_AD_State state) {
    Log::Message("GDTAndroidADManager_Enum_AD_State.{}", NameOf(state));
    switch (state) {
        case State::Load:
            UnionSDKSTDetectorProxy::DetectorNormalReport(UnionSDKSTDetectorEventName::gt_ad_send);
            break;
        case State::Cached:
            // Stops the clock in Update, which would otherwise reset everything while the video
            // plays.
            isTurnOnWaitLoad = false;
            isLoaded = true;
            if (!isRequest) break;
            PageMgr::ClosePage<UIWaitAd_Bath>();
            PlayReward();
            break;
        case State::Effective:
            // The reward is only noted here; the page is answered at Close.
            isEffective = true;
            UnionSDKSTDetectorProxy::DetectorNormalReport(UnionSDKSTDetectorEventName::gt_ad_show_end);
            break;
        case State::Close:
            // Has to come before ResetAD, which clears isEffective. The exchange empties
            // rewardBack, so a callback is answered once at most.
            RunRoutine::Run(CORewardBack(std::exchange(rewardBack, nullptr), isEffective ? 1 : 0));
            ResetAD();
            LoadAD();
            break;
        case State::Error:
            // Unlike Close, an error starts no new load; the next PlayAD does that, as ResetAD has
            // cleared isLoading.
            RunRoutine::Run(CORewardBack(std::exchange(rewardBack, nullptr), 2));
            ResetAD();
            PageMgr::ClosePage<UIWaitAd_Bath>();
            break;
        default:
            break;
    }
}

// The page hears of it once, after the frame; closed early (0), it hears nothing.
Routine GDTAndroidADManager::CORewardBack(RewardBack callback, int cbParam) {
    co_await EndOfFrame();
    // The music returns for every result, 0 included, and before the page's callback runs.
    MuteMusic(false);
    if (cbParam != 0 && callback) callback(cbParam);
}
