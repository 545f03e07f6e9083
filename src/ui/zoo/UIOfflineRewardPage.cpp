/*
 * Shows the reward kept in the zoo's run data and offers an advert that pays it again. Refresh
 * only reads the reward, OnClickADButton takes a copy for the time after the advert, and Hide
 * empties it and lets coins and hearts fly to the main page's counters.
 */
#include "ui/zoo/UIOfflineRewardPage.h"

#include "config/bath/globalConfig.h"
#include "framework/messages/ZooMessages.h"
#include "platform/FakeMopub.h"
#include "platform/GamePoint_New.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UINewIdleUIMainPage.h"
#include "zoo/BuffModule.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooRunData.h"

void UIOfflineRewardPage::Attach() {
    ZooPage::Attach();
    RegistBtnAndClick("ButtonGroup/ADButton", [this] { OnClickADButton(); });
}

void UIOfflineRewardPage::Refresh() {
    const ZooOfflineReward& reward = GlobalData().zoo->offlineReward;
    const int longest = BuffModule::WaitingADTimeMax();
    SetText(*pageObject, "UIAdvertUpper/UiBg/TextGroup/GoldNumber", MinerBigInt::ToDisplay(reward.coin));
    SetText(*pageObject, "UIAdvertUpper/UiBg/TextGroup/LoveNumber", MinerBigInt::ToDisplay(reward.heart));
    SetText(*pageObject, "UIAdvertLower/UiBg/TextGroup/TitleText", GetL10NString("Ui_Text_173", reward.minutes));
    SetText(*pageObject, "UIAdvertLower/UiBg/TextGroup/TimeText", GetL10NString("Ui_Text_173", longest));
    // Divided as floats: 30 minutes of 120 fill a quarter of the bar.
    SetBar(*pageObject, "UIAdvertLower/UiBg/Schedule/Slider", float(reward.minutes) / float(longest));
}

void UIOfflineRewardPage::OnClickADButton() {
    PlayerNumberOfVideosWatched& watched = SavedZoo().playerNumberOfVideosWatched;
    GamePoint_New::GamePoint_AD_Start(int(AdTagFM::Add_Offline_Advert), watched.playerLockOfflineAdsVideoCount);
    // Paid also when something has closed the page meanwhile.
    FakeMopub::ShowRewardedAd([reward = GlobalData().zoo->offlineReward, &watched](bool) {
        // The reward was paid once before, so one share is taken off: a factor of 3 adds 2 more.
        // The copy is needed because Hide empties the original.
        const int more = globalConfig::getInstace().WaitingADProfit - 1;
        Send(GameMessageDefine::AddCoinOfPlayerDataMSSC, {0, reward.coin * more, 0});
        Send(GameMessageDefine::AddHeartOfPlayerData, {0, reward.heart * more, 0});
        watched.SetNumberOfVideoViews(AdTagFM::Add_Offline_Advert);
        Send(GameMessageDefine::AdWatchComplete, {AdWatchComplete::AdType_RewardedVideo, "Add_Offline_Advert"});
        PageMgr::ClosePage<UIOfflineRewardPage>();
    });
}

void UIOfflineRewardPage::Hide() {
    // A second call must neither empty a reward that has not been shown nor start the flights
    // again.
    if (!isActive()) return;
    GlobalData().zoo->offlineReward = {};
    ZooPage::Hide();
    UINewIdleUIMainPage::OnMoneyEffect();
    UINewIdleUIMainPage::OnHeardEffect();
}
