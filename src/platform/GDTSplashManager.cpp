/*
 * Requests the splash advert and starts the game afterwards. An advert that was dismissed or is
 * missing starts it at the end of the frame, through the listener; a timer that runs alongside
 * starts it after 8 seconds.
 */
#include "platform/GDTSplashManager.h"

#include "engine/Log.h"
#include "framework/RunRoutine.h"
#include "platform/PublishManager.h"
#include "shell/LoadingMgr.h"

namespace {
constexpr float longestSplash = 8;  // seconds

Routine CoStartGame() {
    co_await EndOfFrame();
    LoadingMgr::Inst()->StartGame();
}

// Nothing cancels this timer, so StartGame is called a second time when the advert ended earlier,
// and has to bear that.
Routine CoStartAnyway() {
    co_await Seconds(longestSplash);
    LoadingMgr::Inst()->StartGame();
}

class SplashListener : public ISplashListener {
public:
    void onADDismissed() override {
        Log::Message("SplashListener.onADDismissed");
        RunRoutine::Run(CoStartGame());
    }
    void onNoAD(int errorCode, const std::string& errorMsg) override {
        Log::Message("SplashListener.onNoAD {}, {}", errorCode, errorMsg);
        RunRoutine::Run(CoStartGame());
    }
    void onADPresent() override { Log::Message("SplashListener.onADPresent"); }
    void onADClicked() override { Log::Message("SplashListener.onADClicked"); }
    void onADTick(int64_t) override {}
    void onADExposure() override { Log::Message("SplashListener.onADExposure"); }
    void onADLoaded(int64_t expireTimestamp) override { Log::Message("SplashListener.onADLoaded {}", expireTimestamp); }
};
}  // namespace

void GDTSplashManager::FetchAndShowIn() {
    // Built on the first call and kept, together with its listener; later calls only fetch and
    // show again.
    static GDTSplash gdtSplash = [] {
        GDTSplash splash = UnionSDK::CreateSplash();
        const std::string& posId = PublishManager::GetInstance().Get_TD_UNION_Splash();
        Log::Message("GDTSplashManager postId= {}", posId);
        splash.SetSplashListener(posId, std::make_shared<SplashListener>());
        return splash;
    }();
    // Started before the fetch, so the wait is already limited when the SDK is asked.
    RunRoutine::Run(CoStartAnyway());
    gdtSplash.FetchAndShowIn();
}
