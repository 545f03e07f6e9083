#pragma once
#include "platform/GDTAndroidADManager.h"

// The rewarded adverts of the zoo. Only one that was watched to its end has an answer.
struct FakeMopub {
    static void ShowRewardedAd(std::function<void(bool)> callback) {
        ADProxyManager::PlayAD([callback = std::move(callback)](int result) {
            if (result == 1) callback(true);
        });
    }
};
