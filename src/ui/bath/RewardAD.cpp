/*
 * Reports that an advert is on offer, and plays one for a caller who passes what should happen
 * afterwards. The result arrives in a callback, where 1 means watched: the caller's function runs
 * first, then the statistics are told.
 */
#include "ui/bath/RewardAD.h"

#include "config/bath/serviceConfig.h"
#include "platform/GDTAndroidADManager.h"
#include "platform/ReyunProxyManager.h"
#include "platform/TAManager.h"
#include "platform/UnionSDKSTDetectorProxy.h"

namespace {
constexpr const char* NameOf(ADType_Enum type) {
    constexpr const char* names[]{"QuickMoney",       "DoubleInCome", "OfflineReward", "CDSpeedAdd",
                                  "DoubleTaskReward", "LuckyWheelAD", "PassengersAD",  "LootDiamondAD"};
    // The types count from 1 and the array from 0, so QuickMoney takes entry 0. The names must
    // keep the order of ADType_Enum.
    return names[int(type) - 1];
}
}  // namespace

void RewardAD::ReportOffer() {
    UnionSDKSTDetectorProxy::DetectorNormalReport(UnionSDKSTDetectorEventName::gt_ad_button_show);
}

void RewardAD::Play(ADType_Enum type, std::function<void()> onReward, std::function<void()> onFailed) {
    constexpr const char* platform = "csj";
    ReyunProxyManager::GetInstance()->SetTrackAdClick(platform, serviceConfig::getInstace().PangoliniosSlotID);
    // Both functions are moved into the callback, so they don't depend on Play still running.
    ADProxyManager::PlayAD([type, onReward = std::move(onReward), onFailed = std::move(onFailed)](int result) {
        const bool isRewarded = result == 1;
        if (isRewarded) {
            // Called without a check, so a caller has to pass onReward; only onFailed may be
            // empty.
            onReward();
            TAManager::TADot("RewardAD", {{"ADType", NameOf(type)}});
        } else if (onFailed) {
            onFailed();
        }
        ReyunProxyManager::GetInstance()->SetTrackAdShow(platform, serviceConfig::getInstace().PangoliniosSlotID,
                                                         isRewarded);
    });
}
