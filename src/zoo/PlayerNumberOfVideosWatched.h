#pragma once
#include "engine/Fields.h"

// The zoo's rewarded adverts.
enum class AdTagFM {
    Add_Double_Advert = 0,
    Add_Tourist_Advert = 1,
    Add_Ticket_Advert = 2,
    Add_Visit_Advert = 3,
    Add_Offline_Advert = 4,
    Add_Viptiming_Advert = 5,
    Add_Heart_Advert = 6,
};

// How many adverts the player watched, by their kind and in all.
class PlayerNumberOfVideosWatched {
public:
    int playerLockOfflineAdsVideoCount = 0;
    int playerLockGainDoubleAdsVideoCount = 0;
    int playerLockVisitorNumberAdsVideoCount = 0;
    int playerLockVisitorExpediteAdsVideoCount = 0;
    int playerLockEntryExpediteAdsVideoCount = 0;
    int playerLockFreeMoneyAdsVideoCount = 0;
    int playerFreeItemAdsVideoCount = 0;
    int playerHeartAdsVideoCount = 0;
    int playerWatchAdsVideoCount = 0;  // since the last bonus
    FIELDS(PlayerNumberOfVideosWatched, playerLockOfflineAdsVideoCount, playerLockGainDoubleAdsVideoCount,
           playerLockVisitorNumberAdsVideoCount, playerLockVisitorExpediteAdsVideoCount,
           playerLockEntryExpediteAdsVideoCount, playerLockFreeMoneyAdsVideoCount, playerFreeItemAdsVideoCount,
           playerHeartAdsVideoCount, playerWatchAdsVideoCount)

    void SetNumberOfVideoViews(AdTagFM adTagFM);  // an advert has paid out; every few of them earn a bonus

    // Nobody calls these yet.
    void SetResetVideosWatchedData();  // a new day

private:
    int* CounterOf(AdTagFM adTagFM);  // null: only all together are counted
};
