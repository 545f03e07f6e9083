/*
 * Counts a finished advert under its kind and towards a shared bonus. SetNumberOfVideoViews asks
 * CounterOf for the kind's counter, raises it and the common count, pays coins when the common
 * count reaches the configured number, and then reports the kind's new count.
 */
#include "zoo/PlayerNumberOfVideosWatched.h"

#include "config/bath/globalConfig.h"
#include "framework/messages/BathMessages.h"
#include "platform/GamePoint_New.h"
#include "zoo/AdvertGoldCoin.h"
#include "zoo/PlayerData.h"

// The pointer leads into this object, so the caller can raise the count in place. A tag without a
// counter gives null.
int* PlayerNumberOfVideosWatched::CounterOf(AdTagFM adTagFM) {
    switch (adTagFM) {
        case AdTagFM::Add_Offline_Advert:
            return &playerLockOfflineAdsVideoCount;
        case AdTagFM::Add_Tourist_Advert:
            return &playerLockVisitorNumberAdsVideoCount;
        case AdTagFM::Add_Visit_Advert:
            return &playerLockVisitorExpediteAdsVideoCount;
        case AdTagFM::Add_Ticket_Advert:
            return &playerLockEntryExpediteAdsVideoCount;
        case AdTagFM::Add_Viptiming_Advert:
            return &playerFreeItemAdsVideoCount;
        case AdTagFM::Add_Heart_Advert:
            return &playerHeartAdsVideoCount;
        case AdTagFM::Add_Double_Advert:
            break;
    }
    return nullptr;
}

void PlayerNumberOfVideosWatched::SetNumberOfVideoViews(AdTagFM adTagFM) {
    int* counter = CounterOf(adTagFM);
    if (counter) ++*counter;
    // With a reward number of 5, the fifth advert pays and the count returns to 0. The comparison
    // also holds for a count that is already past the number, as after the setting was lowered.
    if (++playerWatchAdsVideoCount >= globalConfig::getInstace().AdvertRewardNumber) {
        Send(GameMessageDefine::AddCoinOfPlayerDataMSSC, {0, OnGetAdvertGoldCoin()});
        playerWatchAdsVideoCount = 0;
    }
    // Comes after the increment, so the report includes this advert.
    if (counter) GamePoint_New::GamePoint_AD_Finish(int(adTagFM), *counter);
}

void PlayerNumberOfVideosWatched::SetResetVideosWatchedData() {
    playerLockOfflineAdsVideoCount = playerLockGainDoubleAdsVideoCount = 0;
    playerLockVisitorExpediteAdsVideoCount = playerLockEntryExpediteAdsVideoCount = 0;
    playerLockFreeMoneyAdsVideoCount = playerFreeItemAdsVideoCount = 0;
    SavedZoo().LastLogingDate_Day = Clock::Today().day;
}
