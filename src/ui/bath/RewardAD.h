#pragma once
#include <functional>

// Adverts that a player may watch for something, by the number that the statistics know them by.
enum class ADType_Enum {
    QuickMoney = 1,
    DoubleInCome,
    OfflineReward,
    CDSpeedAdd,
    DoubleTaskReward,
    LuckyWheelAD,
    PassengersAD,
    LootDiamondAD,
};

namespace RewardAD {
void ReportOffer();  // a page shows one

// Calls onReward once the advert was watched, or onFailed. Neither comes when there is no network or no advert in time.
void Play(ADType_Enum type, std::function<void()> onReward, std::function<void()> onFailed = {});
}  // namespace RewardAD
