#include "ui/bath/UIoffline_Bath.h"

#include "bath/ModelCommond.h"
#include "bath/ModelPermanentBuff.h"
#include "config/bath/bath_globalConfig.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/RewardAD.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/PageMgr.h"

void UIoffline_Bath::Attach() {
    UIPage::Attach();
    TxtOffInCome = RegistCompent<Text>("info_group/jindutiaobg/content/Text");
    TxtOffDes = RegistCompent<Text>("tipsbg/offlinetime");
    TxtOffTips = RegistCompent<Text>("tipsbg/offlinetimetips");
    textID = TxtOffDes->GetText().substr(1);
    textTipsID = TxtOffTips->GetText().substr(1);
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("Button", [this] { ReceiveOfflineInCome(1); });
    RegistBtnAndClick("info_group/2xButton", [this] { OnReceiveDbOfflineInCome(); });
}

void UIoffline_Bath::Active() {
    UIPage::Active();
    InitOfflineInfo();
    RewardAD::ReportOffer();
}

BathCoin UIoffline_Bath::GetCurrServiceInComePerMin(int shares) {
    const BathBuffData& away = BathPlayer().buffData;
    const float paidPart = bath_globalConfig::getInstace().offlinemoney_moneybase * 1000;
    const BigInt seconds = away.offlineTime + away.offlineDoubleInComeTime;  // doubled ones count twice
    return BathCoin(shares * seconds * GlobalData().modelCommond->inCome.GetBigInt() * BigInt(double(paidPart)) / 1000);
}

void UIoffline_Bath::InitOfflineInfo() {
    const BathCoin share = GetCurrServiceInComePerMin(1);
    const float longest = GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::OfflineRewardDuration) +
                          float(bath_globalConfig::getInstace().offlinemoney_maxtime);
    TxtOffInCome->SetText(share.GetDisPlay());
    TxtOffDes->SetText(GetL10NString(textID, double(GlobalData().realOfflineSeconds / 60),
                                     float(BathPlayer().buffData.offlineTime / 60)));
    TxtOffTips->SetText(GetL10NString(textTipsID, longest / 60));
    BathPlayer().WarpAddCoin(share.GetBigInt(), false);
}

void UIoffline_Bath::OnReceiveDbOfflineInCome() {
    RewardAD::Play(ADType_Enum::OfflineReward, [this] {
        BathPlayer().WarpAddCoin(GetCurrServiceInComePerMin(1).GetBigInt(), false);
        ReceiveOfflineInCome(2);
    });
}

// The coins are in the save already: this only shows them arrive.
void UIoffline_Bath::ReceiveOfflineInCome(int shares) {
    PageMgr::ClosePage(this);
    UIMain_Bath::OnMoneyEffect(GetCurrServiceInComePerMin(shares).GetBigInt(), MoneyType::Money, false);
}
