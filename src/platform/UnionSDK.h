#pragma once
#include <cstdint>

#include "platform/NativeObject.h"
#include "platform/Properties.h"

// The game's side of the native advert bridge: thin objects that forward calls by name, and the listeners that the
// native side reports to.

// Hears what becomes of a rewarded video.
class IRewardVideoListener {
public:
    virtual ~IRewardVideoListener() = default;
    virtual void onAdLoaded() = 0;
    virtual void onVideoCached() = 0;
    virtual void onAdShow() = 0;
    virtual void OnAdExpose() = 0;
    virtual void onReward(const Properties&) = 0;
    virtual void onAdClick() = 0;
    virtual void onAdClose() = 0;
    virtual void onAdError(int errorCode, const std::string& errorMsg) = 0;
    virtual void onVideoComplete() = 0;
};

// Hears what becomes of a splash advert.
class ISplashListener {
public:
    virtual ~ISplashListener() = default;
    virtual void onADDismissed() = 0;
    virtual void onNoAD(int errorCode, const std::string& errorMsg) = 0;
    virtual void onADPresent() = 0;
    virtual void onADClicked() = 0;
    virtual void onADTick(int64_t millisUntilFinished) = 0;
    virtual void onADExposure() = 0;
    virtual void onADLoaded(int64_t expireTimestamp) = 0;
};

// A rewarded video.
class GDTReward {
public:
    explicit GDTReward(NativeObject::Ref native) : gdtReward(std::move(native)) {}
    void SetRewardVideoListener(const std::string& posId, std::shared_ptr<IRewardVideoListener> listener);
    void LoadRewardVideoAd() { gdtReward->Call("loadRewardVideoAD"); }
    void ShowRewardVideoAD();  // later, on the platform's own thread

    // Nobody calls these yet.
    void LoadRewardVideoAd(const std::string& posId, std::shared_ptr<IRewardVideoListener> listener);
    int GetRewardValidity() const { return std::any_cast<int>(gdtReward->Call("GetRewardValidity")); }

private:
    NativeObject::Ref gdtReward;
};
using GDTExpressReward = GDTReward;

class GDTSplash {
public:
    explicit GDTSplash(NativeObject::Ref native) : gdtSplash(std::move(native)) {}
    void SetSplashListener(const std::string& posId, std::shared_ptr<ISplashListener> listener);
    void FetchAndShowIn();

private:
    NativeObject::Ref gdtSplash;
};

// Finds the native wrapper and makes advert objects.
class UnionSDK {
public:
    static NativeObject::Ref GetActivity();
    static NativeObject::Ref GetUnionSDK();
    static GDTExpressReward CreateAdExpressReward() { return GDTExpressReward(Create("createGDTExpressReward")); }
    static GDTSplash CreateSplash() { return GDTSplash(Create("createGDTSplash")); }
    static void DetectorReport(const std::string& eventName, const Properties& properties);

    // Nobody calls these yet.
    static GDTReward CreateAdReward() { return GDTReward(Create("createGDTReward")); }

private:
    static NativeObject::Ref Create(std::string_view method);
};
