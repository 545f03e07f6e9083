/*
 * Offers a reward for a video and pays it from the callback of the video. Active reads the kind of
 * advert from the page's data, works out the amount and keeps both in the fields. OnClickReceive
 * hands copies of them to the callback, where Pay sends the reward, counts the view and closes the
 * page. Hide sends a message of its own when an offer of hearts goes away.
 */
#include "ui/zoo/UINewIdleAdvertPage.h"

#include "config/bath/globalConfig.h"
#include "framework/messages/BathMessages.h"
#include "framework/messages/ZooMessages.h"
#include "platform/FakeMopub.h"
#include "platform/GamePoint_New.h"
#include "shell/GlobalDataManager.h"
#include "shell/MinerBigInt.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UINewIdleUIMainPage.h"
#include "zoo/AdvertGoldCoin.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooRunData.h"

void UINewIdleAdvertPage::Attach() {
    ZooPage::Attach();
    RegistBtnAndClick("UIPage/AdvertInfoGroup/AdvertGroup/ReceiveButton", [this] { OnClickReceive(); });
}

void UINewIdleAdvertPage::Active() {
    ZooPage::Active();
    const globalConfig& settings = globalConfig::getInstace();
    adTagFM = Data<AdTagFM>();
    const bool isHeart = adTagFM == AdTagFM::Add_Heart_Advert;
    ZooIncomeData& income = GlobalData().zoo->zooIncomeData;
    if (isHeart) {
        const auto* first = income.perTimeLittleZooIncome.GetIncome(GameConst::First_LittleZooID);
        // Without an income entry for the first pen the offer is 0. Otherwise 20 hearts and a
        // loveboxcoefficient of 3 give 60.
        coin = first ? first->heart.GetBigInt() * settings.loveboxcoefficient : BigInt(0);
    } else {
        coin = income.perMinsballoonReward.GetRefreshData().GetBigInt();
    }
    SetText(*pageObject, "AdvertName", GetL10NString(isHeart ? "Ui_Text_187" : "Ui_Text_111"));
    SetText(*pageObject, "WordText", GetL10NString(isHeart ? "Ui_Text_164" : "Ui_Text_112"));
    const Node& offer = *pageObject->Find("UIPage/AdvertInfoGroup/AdvertGroup");
    SetSprite(offer, "RewardIcon", isHeart ? settings.AdvertAddLoveItem : settings.AdvertAddFreeItem);
    SetText(offer, "Text_2", MinerBigInt::ToDisplay(coin));
    const Node& bonus = *pageObject->Find("UIPage/AdvertInfoGroup/RewardGroup");
    const PlayerNumberOfVideosWatched& watched = SavedZoo().playerNumberOfVideosWatched;
    const int count = watched.playerWatchAdsVideoCount;
    SetText(bonus, "Text_2", GetL10NString("Ui_Text_127", count, settings.AdvertRewardNumber));
    SetBar(bonus, "Slider", AddPercentage(count, settings.AdvertRewardNumber));
    SetText(bonus, "ReceiveButton/NumberText", MinerBigInt::ToDisplay(OnGetAdvertGoldCoin()));
    GamePoint_New::GamePoint_AD_Start(int(adTagFM),
                                      isHeart ? watched.playerHeartAdsVideoCount : watched.playerFreeItemAdsVideoCount);
}

void UINewIdleAdvertPage::Hide() {
    // isActive is asked before ZooPage::Hide, so that it tells whether the page was on show. The
    // message goes out whether the hearts were paid or not.
    if (isActive() && adTagFM == AdTagFM::Add_Heart_Advert) Send(GameMessageDefine::SetPenguinHeartADs);
    ZooPage::Hide();
}

void UINewIdleAdvertPage::OnClickReceive() {
    // Copies, and no this: the fields change when the page is activated again with another offer,
    // and Pay is static for the same reason.
    FakeMopub::ShowRewardedAd([adTagFM = adTagFM, coin = coin](bool) { Pay(adTagFM, coin); });
}

// What was offered, also when another page has closed this one meanwhile.
void UINewIdleAdvertPage::Pay(AdTagFM adTagFM, const BigInt& coin) {
    using namespace GameMessageDefine;
    const bool isHeart = adTagFM == AdTagFM::Add_Heart_Advert;
    Send(isHeart ? AddHeartOfPlayerData : AddCoinOfPlayerDataMSSC, {0, coin, 0});
    Send(isHeart ? BroadcastCompleteOneGiftBox : PlayBalloonAD);
    SavedZoo().playerNumberOfVideosWatched.SetNumberOfVideoViews(adTagFM);
    // The full name is needed, as AdWatchComplete alone also means the scope of
    // AdType_RewardedVideo below.
    Send(GameMessageDefine::AdWatchComplete,
         {AdWatchComplete::AdType_RewardedVideo, isHeart ? "Add_Heart_Advert" : "Add_Viptiming_Advert"});
    PageMgr::ClosePage<UINewIdleAdvertPage>();
    isHeart ? UINewIdleUIMainPage::OnHeardEffect() : UINewIdleUIMainPage::OnMoneyEffect();
}
