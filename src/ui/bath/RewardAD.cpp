#include "ui/bath/RewardAD.h"

#include "platform/GDTAndroidADManager.h"
#include "platform/TAManager.h"
#include "platform/UnionSDKSTDetectorProxy.h"

void RewardAD::ReportOffer() {
    UnionSDKSTDetectorProxy::DetectorNormalReport(UnionSDKSTDetectorEventName::gt_ad_button_show);
}

void RewardAD::Play(ADType_Enum type, std::function<void()> onReward, std::function<void()> onFailed) {
    ADProxyManager::PlayAD([type, onReward = std::move(onReward), onFailed = std::move(onFailed)](int result) {
        constexpr int rewarded = 1;
        if (result == rewarded) {
            onReward();
            TAManager::TADot("RewardAD", {{"ADType", int(type)}});
        } else if (onFailed) {
            onFailed();
        }
    });
}
