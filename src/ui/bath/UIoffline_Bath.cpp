/*
 * Tells the player what was earned while away and offers to double it for an advert. The amount
 * lies in GlobalData().offlineInCome until Hide takes it out, and that emptied value also tells a
 * late advert that the page is gone.
 */
#include "ui/bath/UIoffline_Bath.h"

#include "bath/ModelPermanentBuff.h"
#include "config/bath/bath_globalConfig.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "shell/MinerBigInt.h"
#include "ui/bath/RewardAD.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/PageMgr.h"

void UIoffline_Bath::Attach() {
    UIPage::Attach();
    TxtOffInCome = RegistCompent<Text>("info_group/jindutiaobg/content/Text");
    TxtOffDes = RegistCompent<Text>("tipsbg/offlinetime");
    TxtOffTips = RegistCompent<Text>("tipsbg/offlinetimetips");
    // Read before GetTransTemplateAllTextShow can replace the texts. The first character is
    // dropped to get the id, so the texts must not be empty.
    textID = TxtOffDes->GetText().substr(1);
    textTipsID = TxtOffTips->GetText().substr(1);
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("Button", [this] { PageMgr::ClosePage(this); });
    RegistBtnAndClick("info_group/2xButton", [this] { OnReceiveDbOfflineInCome(); });
}

void UIoffline_Bath::Active() {
    UIPage::Active();
    isDoubled = false;
    RewardAD::ReportOffer();
}

void UIoffline_Bath::Refresh() {
    const OfflineInCome& earned = GlobalData().offlineInCome;
    // The times are in seconds and shown in minutes: 7200 becomes 120.
    const float longest = GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::OfflineRewardDuration) +
                          float(bath_globalConfig::getInstace().offlinemoney_maxtime);
    TxtOffInCome->SetText(MinerBigInt::ToDisplay(earned.coins));
    TxtOffDes->SetText(GetL10NString(textID, double(earned.secondsAway / 60), float(earned.secondsPaid / 60)));
    TxtOffTips->SetText(GetL10NString(textTipsID, longest / 60));
}

void UIoffline_Bath::OnReceiveDbOfflineInCome() {
    RewardAD::Play(ADType_Enum::OfflineReward, [this, offered = GlobalData().offlineInCome.coins] {
        // Paid also when something has closed the page meanwhile.
        if (offered > GlobalData().offlineInCome.coins)
            return UIMain_Bath::OnMoneyEffect(offered, MoneyType::Money, true);
        // Adds the same amount a second time: with 500 earned, 500 more are booked and Hide shows
        // 1000.
        BathPlayer().WarpAddCoin(GlobalData().offlineInCome.coins, false);
        // Set before closing, because Hide reads it.
        isDoubled = true;
        PageMgr::ClosePage(this);
    });
}

// The coins are in the save already: this only shows them arrive.
void UIoffline_Bath::Hide() {
    // Without this test, hiding a page that is not shown would throw away the stored income.
    if (!isActive()) return;
    UIPage::Hide();
    const BigInt coins = std::exchange(GlobalData().offlineInCome, {}).coins;
    UIMain_Bath::OnMoneyEffect(isDoubled ? coins * 2 : coins, MoneyType::Money, false);
}
