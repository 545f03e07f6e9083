/*
 * Offers the daily diamonds, which adverts can multiply before they are taken. The state is
 * lootIndex in the player's data, the number of successes so far: both the amount and the next
 * chance are worked out from it. An advert leads to a roll in GetLootDiamondProbability, then
 * SetLootTips redraws the page; the OK button pays and closes.
 */
#include "ui/bath/UIdiamond_Bath.h"

#include "config/bath/bath_globalConfig.h"
#include "engine/Chance.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/RewardAD.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/PageMgr.h"

void UIdiamond_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    TxtDiamondNum = RegistCompent<Text>("diamondreward/diamond/number");
    diamonds = {*TxtDiamondNum, [](const BigInt& number) { return number.ToString(); }};
    TxtTitle = RegistCompent<Text>("diamondreward/tips1");
    TxtTips = RegistCompent<Text>("diamondreward/tipsbg/tips2");
    BtnAD = RegistCompent<Node>("diamondreward/Content/2xButton");
    EffectDiamondNum = TxtDiamondNum->GetNode().Child(0);
    RegistBtnAndClick(BtnAD, [this] { OnWatchAD(); });
    RegistBtnAndClick("diamondreward/Content/okButton", [this] { OnClickOKBtn(); });
    RegistBtnAndClick("close", [this] { PageMgr::ClosePage(this); });
}

void UIdiamond_Bath::Active() {
    UIPage::Active();
    EffectDiamondNum->SetActive(false);
    // The amount is set at once here, without the counting animation.
    SetLootTips(true, true);
    RewardAD::ReportOffer();
}

// Indexed by the successes so far: the first try has chance 1, and after five successes the result
// is 0, which ends the offers. A negative lootIndex counts as 0.
float UIdiamond_Bath::NextLootProbability() {
    const bath_globalConfig& settings = bath_globalConfig::getInstace();
    const float chances[]{1, settings.daily_diamond_probability2, settings.daily_diamond_probability3,
                          settings.daily_diamond_probability4, float(settings.daily_diamond_probability5)};
    const size_t successes = size_t(std::max(BathPlayer().lootData.lootIndex, 0));
    return successes < std::size(chances) ? chances[successes] : 0;
}

// Multiplies once for each success: a base of 10, a multiple of 2 and a lootIndex of 3 give 80.
int UIdiamond_Bath::LootRewardNum() {
    int diamonds = bath_globalConfig::getInstace().daily_diamond_number;
    for (int i = 0; i < BathPlayer().lootData.lootIndex; i++)
        diamonds *= bath_globalConfig::getInstace().daily_diamond_multiple;
    return diamonds;
}

bool UIdiamond_Bath::GetLootDiamondProbability() {
    const float chance = NextLootProbability();
    // The second test keeps a roll of exactly 0 from winning when the chance is 0.
    const bool isSuccess = Chance::Rules().Float() <= chance && chance > 0;
    if (isSuccess) BathPlayer().lootData.lootIndex++;
    return isSuccess;
}

// Expects lootIndex to be raised already, so next is the chance of the following try. After a
// failed roll the number stays, and the advert button remains while there is a chance.
void UIdiamond_Bath::SetLootTips(bool isSuccess, bool isInit) {
    const float next = NextLootProbability();
    const bool isFirst = BathPlayer().lootData.lootIndex < 1;
    if (isInit)
        diamonds.Set(LootRewardNum());
    else if (isSuccess)
        RefreshLootDiamondNum();
    TxtTitle->SetText(GetL10NString(isFirst ? "diamond_title1" : isSuccess ? "diamond_title2" : "diamond_title3"));
    const char* tips = isFirst ? "diamond_tips1" : next > 0 ? "diamond_tips2" : "diamond_tips3";
    // A chance of 0.5 is shown as 50%; the text for no further chance takes no number.
    TxtTips->SetText(next > 0 ? GetL10NString(tips, FormatText("{0}%", {next * 100})) : GetL10NString(tips));
    BtnAD->SetActive(next > 0);
}

void UIdiamond_Bath::RefreshLootDiamondNum() {
    constexpr float seconds = 0.5f;
    Node& node = TxtDiamondNum->GetNode();
    // The number grows for half a second, counts up under the effect while it shrinks back, and
    // then the effect goes off.
    Tween::Scale(node, Vec3(1.5f), seconds).SetEase(Ease::InBack).OnComplete([this, &node] {
        EffectDiamondNum->SetActive(true);
        diamonds.CountTo(LootRewardNum());
        Tween::Scale(node, Vec3(1), seconds).OnComplete([this] { EffectDiamondNum->SetActive(false); });
    });
}

void UIdiamond_Bath::OnWatchAD() {
    // Chance and amount are fixed before the advert starts, since the diamonds can be taken while
    // it plays.
    RewardAD::Play(ADType_Enum::LootDiamondAD, [this, chance = NextLootProbability(), gift = LootRewardNum()] {
        if (BathPlayer().lootData.LastLootRemainTime <= 0) return SetLootTips(GetLootDiamondProbability(), false);
        // They were taken meanwhile.
        const int more = gift * (bath_globalConfig::getInstace().daily_diamond_multiple - 1);
        if (Chance::Rules().Float() <= chance) UIMain_Bath::OnMoneyEffect(more, MoneyType::Diamond, true);
    });
}

void UIdiamond_Bath::OnClickOKBtn() {
    // Read before ReceiveLootDiamond, because the amount depends on the lootData which that call
    // works on.
    const int diamonds = LootRewardNum();
    BathPlayer().lootData.ReceiveLootDiamond();
    UIMain_Bath::OnMoneyEffect(diamonds, MoneyType::Diamond, true);
    PageMgr::ClosePage(this);
}
