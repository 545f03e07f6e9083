#include "zoo/PlayerNumberOfVideosWatched.h"

#include "config/bath/globalConfig.h"

bool PlayerNumberOfVideosWatched::SetNumberOfVideoViews(AdTagFM adTagFM) {
    switch (adTagFM) {
        case AdTagFM::Add_Offline_Advert:
            playerLockOfflineAdsVideoCount++;
            break;
        case AdTagFM::Add_Tourist_Advert:
            playerLockVisitorNumberAdsVideoCount++;
            break;
        case AdTagFM::Add_Visit_Advert:
            playerLockVisitorExpediteAdsVideoCount++;
            break;
        case AdTagFM::Add_Ticket_Advert:
            playerLockEntryExpediteAdsVideoCount++;
            break;
        case AdTagFM::Add_Viptiming_Advert:
            playerFreeItemAdsVideoCount++;
            break;
        case AdTagFM::Add_Heart_Advert:
            playerHeartAdsVideoCount++;
            break;
        case AdTagFM::Add_Double_Advert:
            break;
    }
    if (++playerWatchAdsVideoCount < globalConfig::getInstace().AdvertRewardNumber) return false;
    playerWatchAdsVideoCount = 0;
    return true;
}

void PlayerNumberOfVideosWatched::SetResetVideosWatchedData() {
    playerLockOfflineAdsVideoCount = playerLockGainDoubleAdsVideoCount = 0;
    playerLockVisitorExpediteAdsVideoCount = playerLockEntryExpediteAdsVideoCount = 0;
    playerLockFreeMoneyAdsVideoCount = playerFreeItemAdsVideoCount = 0;
}
