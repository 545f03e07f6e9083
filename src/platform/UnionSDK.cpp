/*
 * Passes advert calls and event reports to the native SDK, by method name and with the arguments
 * wrapped in std::any. The activity and the SDK object are looked up at first use and kept;
 * rewards and splashes talk to native objects of their own.
 */
#include "platform/UnionSDK.h"

#include <nlohmann/json.hpp>

#include "engine/Log.h"

NativeObject::Ref UnionSDK::GetActivity() {
    // If FindClass throws, the static stays unset and the next call tries again.
    static const NativeObject::Ref activity = NativeObject::FindClass("activity");
    return activity;
}

NativeObject::Ref UnionSDK::GetUnionSDK() {
    static const auto unionSDKObj =
        std::any_cast<NativeObject::Ref>(NativeObject::FindClass("com.vestrel.bath.GDTUnionSDK")->Call("getInstance"));
    return unionSDKObj;
}

NativeObject::Ref UnionSDK::Create(std::string_view method) {
    return std::any_cast<NativeObject::Ref>(GetUnionSDK()->Call(method, {GetActivity()}));
}

void UnionSDK::DetectorReport(const std::string& eventName, const Properties& properties) {
    const std::string text = properties.dump();
    Log::Message("GDT android 数据上报{},{}", eventName, text);
    GetUnionSDK()->Call("DetectorReport", {eventName, text});
}

void GDTReward::SetRewardVideoListener(const std::string& posId, std::shared_ptr<IRewardVideoListener> listener) {
    gdtReward->Call("setRewardVideoListener", {posId, std::move(listener)});
}
void GDTReward::LoadRewardVideoAd(const std::string& posId, std::shared_ptr<IRewardVideoListener> listener) {
    gdtReward->Call("loadRewardVideoAD", {posId, std::move(listener)});
}

void GDTReward::ShowRewardVideoAD() {
    // Wrapped in std::function because the receiver casts to that exact type. The lambda holds its
    // own handle to the native object, not `this`, as it may run later.
    UnionSDK::GetActivity()->Call("runOnUiThread",
                                  {std::function<void()>([native = gdtReward] { native->Call("showRewardVideoAd"); })});
}

void GDTSplash::SetSplashListener(const std::string& posId, std::shared_ptr<ISplashListener> listener) {
    Log::Message("GDTSplash.SetSplashListener {}", posId);
    gdtSplash->Call("setListener", {posId, std::move(listener)});
}

void GDTSplash::FetchAndShowIn() {
    Log::Message("GDTSplash.FetchAndShowIn");
    gdtSplash->Call("fetchAndShowIn");
}
