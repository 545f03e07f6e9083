/*
 * Shows the income boost and the diamond reward that adverts earn, and lets the player watch an
 * advert or take the reward. The click handlers change only data; Tick reads the save again each
 * frame and redraws bars, times and button. A watched advert feeds both the income buff and the
 * count for the reward, and taking the reward empties that count and starts a pause.
 */
#include "ui/bath/UI2xbuff_Bath.h"

#include "bath/ModelPermanentBuff.h"
#include "config/bath/bath_buffConfig.h"
#include "config/bath/bath_globalConfig.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/Math_F.h"
#include "framework/messages/BathMessages.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/RewardAD.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/PageMgr.h"

namespace {
constexpr int limitNum = 6;  // steps of the income, and adverts that pay diamonds

DeBuff* Reward() { return BathPlayer().deBuffData.GetDeBuff(DeBuffType::DoubleADReward); }
// The debuff is valid while its pause runs, so the reward can be taken only after the pause and
// with six adverts counted.
bool CanReceive(const DeBuff* reward) { return reward && !reward->IsVaild() && reward->buffVal >= limitNum; }
}  // namespace

void UI2xbuff_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    ImgBar = RegistCompent<Image>("info_group/jindutiaobg/bar");
    TxtTime = RegistCompent<Text>("info_group/jindutiaobg/time");
    const std::string reward = "info_groupdown/jindutiaobg/diamondreward";
    ImgRewardBar = RegistCompent<Image>("info_groupdown/jindutiaobg/bar");
    TxtRewardCDTime = RegistCompent<Text>(reward + "/cdtime");
    BtnReceiveReward = RegistCompent<Node>(reward + "/Button");
    RegistBtnAndClick("Button_close", [this] { PageMgr::ClosePage(this); });
    RegistBtnAndClick("info_groupdown/Button", [] { OnWatchAD(); });
    RegistBtnAndClick(BtnReceiveReward, [] { OnReceiveReward(); });
}

void UI2xbuff_Bath::Active() {
    UIPage::Active();
    // The labels are worked out only when the page opens; a permanent buff that changes meanwhile
    // shows at the next opening.
    InitBuffValue();
    SetRemainTime();
    SetReward();
    RewardAD::ReportOffer();
}

void UI2xbuff_Bath::Tick(int) {
    if (GlobalData().isLoadingScene || !isActive()) return;
    SetRemainTime();
    SetReward();
}

void UI2xbuff_Bath::InitBuffValue() {
    // With no permanent buff and a multiple of 0.5, the labels number0 to number5 run from x1.5 to
    // x4, and the tip says 50%.
    const float step = GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::DoubleInComeBuff) +
                       bath_buffConfig::getInstace().getCell(BuffRow::StackingIncome)->multiple;
    for (int i = 0; i < limitNum; i++)
        RegistCompent<Text>(fmt::format("number{}", i))->SetText(FormatText("x{0}", {step * float(i + 1) + 1}));
    RegistCompent<Text>("info_group/tips")->SetText(GetL10NString("2xbuff_tips", FormatText("{0}%", {step * 100})));
}

void UI2xbuff_Bath::SetRemainTime() {
    const Buff* buff = BathPlayer().buffData.GetBuff(BuffType::RatioCoinInComeAdd);
    const bool isRunning = buff && buff->IsVaild();
    // A running buff of 3 fills half the bar. One that has run out may still be in the save, so
    // its value isn't shown.
    ImgBar->SetFillAmount(isRunning ? buff->buffVal / limitNum : 0);
    TxtTime->SetText(isRunning ? Math_F::OnDounbleToFormatTime_Anhour(int(buff->CD.cd)) : "");
}

void UI2xbuff_Bath::SetReward() {
    const DeBuff* reward = Reward();
    const bool isWaiting = reward && reward->IsVaild();
    // Capped, because the count can pass six while the reward isn't taken: 8 of 6 still shows a
    // full bar.
    ImgRewardBar->SetFillAmount(reward ? std::min(reward->buffVal / limitNum, 1.0f) : 0);
    TxtRewardCDTime->SetText(isWaiting ? Math_F::OnDounbleToFormatTime_Anhour(int(reward->CD.cd)) : "");
    BtnReceiveReward->SetActive(CanReceive(reward));
}

void UI2xbuff_Bath::OnWatchAD() {
    // Both messages are sent only from the reward callback, so an advert that fails changes
    // nothing.
    RewardAD::Play(ADType_Enum::DoubleInCome, [] {
        Send(GameMessageDefine::AddBuff, {BuffRow::StackingIncome});
        Send(GameMessageDefine::AddDeBuff, {int(DeBuffType::DoubleADReward), 1});
        Log::Message("双倍收益广告播放成功");
    });
}

// The count falls at once: a second finger finds nothing left.
void UI2xbuff_Bath::OnReceiveReward() {
    DeBuff* reward = Reward();
    if (!CanReceive(reward)) return;
    reward->buffVal = 0;
    UIMain_Bath::OnMoneyEffect(int(reward->buffReward), MoneyType::Diamond, true);
    const double pause = bath_globalConfig::getInstace().buff2x_diamondcd;
    // Adds 0 to the count and brings only the pause, during which CanReceive stays false.
    Send(GameMessageDefine::AddDeBuff, {int(DeBuffType::DoubleADReward), 0, pause});
}
