#pragma once
#include <functional>
#include <memory>

#include "engine/Routine.h"
#include "framework/Singleton.h"
#include "platform/UnionSDK.h"

// Keeps one rewarded video ready, plays it when a page asks, and tells the page whether the player earned the reward.
class GDTAndroidADManager : public SingletonComponent<GDTAndroidADManager> {
public:
    using RewardBack = std::function<void(int)>;  // 1 rewarded, 2 failed
    enum class Enum_AD_State { Load = 1, Cached, Show, Exposed, Effective, Close, Complete, Error, Click };

    void PlayAD(RewardBack callback);
    void RewardVieoBack(Enum_AD_State state);

    void Start() override;
    void Update() override;

private:
    void InitAD();
    void LoadAD();
    void PlayReward();
    void ResetAD();
    void MuteMusic(bool mute);
    Routine CORewardBack(RewardBack callback, int cbParam);
    GDTExpressReward& gdtExpressReward();

    bool isRequest = false;  // a page waits for the video
    bool isLoading = false;
    bool isLoaded = false;
    bool isEffective = false;  // the reward was earned
    bool isTurnOnWaitLoad = false;
    float waitLoadTime = 0;
    static constexpr float MaxWaitLoadTime = 10;
    bool isMusicMuted = false;
    RewardBack rewardBack;  // of the page that waits for the end of an advert
    std::unique_ptr<GDTExpressReward> rewardVideo;
};

// Where pages ask for an advert. Without a network nothing happens.
class ADProxyManager {
public:
    static void PlayAD(GDTAndroidADManager::RewardBack callback);
};
