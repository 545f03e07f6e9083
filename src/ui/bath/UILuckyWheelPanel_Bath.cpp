/*
 * Runs a prize wheel: a finished advert pays for a spin, a sector is drawn by weight, the wheel
 * turns to it, and the prize is credited when the turn ends. The player's adData holds the spins,
 * the adverts left and the sectors won. InitCompent derives weights, prize texts and black covers
 * from it, so it runs again after a win and on a new day. RefreshData derives the buttons and the
 * countdown, and follows whatever changes a spin, a turn or the waiting time.
 */
#include "ui/bath/UILuckyWheelPanel_Bath.h"

#include <algorithm>

#include "bath/ModelCommond.h"
#include "config/bath/bath_globalConfig.h"
#include "config/bath/bath_spinConfig.h"
#include "engine/Chance.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/Math_F.h"
#include "framework/messages/BathMessages.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/RewardAD.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/bath/WheelRotate.h"
#include "ui/PageMgr.h"

namespace {
const bath_spinCell& Prize(int sector) { return bath_spinConfig::getInstace().GetRow(sector); }
// A row with id 0 pays money, a row with another id diamonds.
MoneyType KindOf(int sector) { return Prize(sector).id == 0 ? MoneyType::Money : MoneyType::Diamond; }
bool IsWon(int sector) { return std::ranges::count(BathPlayer().adData.GetGetList(), sector) > 0; }
}  // namespace

void UILuckyWheelPanel_Bath::Attach() {
    UIPage::Attach();
    TxtTimes = RegistCompent<Text>("times");
    TxtCDTime = RegistCompent<Text>("cdtime");
    // The label's own text, less its first character, is the key that RefreshData looks up
    // together with the time left. It is taken before the next call goes over the texts of the
    // page.
    cdTime_translate = TxtCDTime->GetText().substr(1);
    GetTransTemplateAllTextShow(*pageObject);
    wheel = RegistCompent<WheelRotate>("wheel/RotateImg");
    for (size_t i = 0; i < sectors.size(); i++) {
        const std::string sector = fmt::format("wheel/RotateImg/Image{}/", i + 1);
        sectors[i] = {RegistCompent<Text>(sector + "Icon/Text"), RegistCompent<Node>(sector + "black")};
        const bool isMoney = KindOf(int(i) + 1) == MoneyType::Money;
        RegistCompent<Node>(sector + (isMoney ? "Icon/diamond" : "Icon/money"))->SetActive(false);
    }
    RegistBtnAndClick("Tittle/CloseButton", [this] { PageMgr::ClosePage(this); });
    YesBtn = RegistBtnAndClick("YesBtn", [this] { OnClickStart(); });
    ADBtn = RegistBtnAndClick("ADBtn", [this] { OnClickAD(); });
}

void UILuckyWheelPanel_Bath::Active() {
    UIPage::Active();
    Listen(&UILuckyWheelPanel_Bath::InitCompent, {GameMessageDefine::BroadcastNewDay});
    InitCompent();
}

void UILuckyWheelPanel_Bath::Hide() {
    UIPage::Hide();
    EndTurn();
    wheel->GetNode().SetLocalEulers(Vec3(0));
    // Forgets the offer, so that the next showing reports it anew.
    isOffering = false;
}

void UILuckyWheelPanel_Bath::Tick(int deltaTimeMS) {
    if (GlobalData().isLoadingScene || remainCDTime <= 0) return;
    // The step that crosses zero still refreshes: 10 ms left and a frame of 16 make -6, which is
    // shown as 0 and no longer holds back the advert button.
    remainCDTime -= deltaTimeMS;
    RefreshData();
}

bool UILuckyWheelPanel_Bath::IsTurning() const { return wheel && wheel->IsTurning(); }
void UILuckyWheelPanel_Bath::EndTurn() {
    if (wheel) wheel->Finish();
}

// Money is paid in minutes of income: a spin_time of 30 at 200 per minute gives 6000. For diamonds
// spin_time is the amount itself. Win asks again, so the income at the landing counts, not the one
// on the label.
BigInt UILuckyWheelPanel_Bath::GetWheelReward(int sector) {
    const BigInt amount = Prize(sector).spin_time;
    return KindOf(sector) == MoneyType::Money ? amount * GlobalData().modelCommond->inComePerMin.GetBigInt() : amount;
}

void UILuckyWheelPanel_Bath::InitCompent() {
    FullChances();
    for (size_t i = 0; i < sectors.size(); i++) {
        const int sector = int(i) + 1;
        sectors[i].prize->SetText(MinerBigInt::ToDisplay(GetWheelReward(sector)));
        sectors[i].black->SetActive(IsWon(sector));
    }
    RefreshData();
}

// An earned spin is offered first; the next advert once its time has come.
void UILuckyWheelPanel_Bath::RefreshData() {
    const ADData& today = BathPlayer().adData;
    const bool hasSpin = today.LuckyWheelRemainNum > 0 && !IsTurning();
    const bool hasAdvert = today.LuckyWheelADRemainNum > 0, isWaiting = remainCDTime > 0;
    YesBtn->GetNode().SetActive(hasSpin);
    ADBtn->GetNode().SetActive(hasAdvert && !hasSpin);
    // During a turn hasSpin is false, so this button can take the place of YesBtn; it must not be
    // pressed then.
    ADBtn->SetInteractable(!isWaiting && !IsTurning());
    TxtTimes->SetText(GetL10NString("spin_times", today.LuckyWheelADRemainNum));
    TxtCDTime->GetNode().SetActive(hasAdvert && isWaiting);
    TxtCDTime->SetText(
        GetL10NString(cdTime_translate, Math_F::OnDounbleToFormatTime_Minute(std::max(remainCDTime, 0) / 1000)));
    const bool offers = isActive() && ADBtn->CanBeClicked();
    // Reports the change from no offer to an offer, not the frames in between; the new state is
    // stored either way.
    if (!std::exchange(isOffering, offers) && offers) RewardAD::ReportOffer();
}

void UILuckyWheelPanel_Bath::OnClickAD() {
    RewardAD::Play(ADType_Enum::LuckyWheelAD, [this] { ADRewardBack(); });
}

void UILuckyWheelPanel_Bath::ADRewardBack() {
    Log::Message("转盘奖励广告播放成功");
    ADData& today = BathPlayer().adData;
    // The spin is booked before the start, so if a turn is still running it stays in adData and
    // YesBtn offers it later.
    today.LuckyWheelRemainNum++;
    today.LuckyWheelADRemainNum--;
    remainCDTime = bath_globalConfig::getInstace().spin_cdtime * 1000;
    OnClickStart();
    // Sent last, because listeners such as the main page's wheel badge read the lowered advert
    // count.
    Send(GameMessageDefine::RewardADFinishReply, {int(ADType_Enum::LuckyWheelAD)});
}

void UILuckyWheelPanel_Bath::FullChances() {
    chances.clear();
    for (const auto& [key, row] : bath_spinConfig::getInstace().AllData) {
        const bool isWon = IsWon(std::stoi(key));
        // A won sector keeps its place with weight 0. OnClickStart makes a sector of the position
        // by adding 1, so skipping it would shift the later ones.
        chances.push_back(isWon ? 0 : row.spin_probability);
        if (isWon) Log::Error("转到过 {} 概率为0", key);
    }
}

// Somewhere in the sector, but never on its edge. Sectors stand 60 degrees apart.
int UILuckyWheelPanel_Bath::GetRandomAngles(int sector) {
    // Sector 3 with an offset of -28 gives 92. Sector 1 can fall below zero: -10 becomes 350, and
    // 0 becomes 360, so the result is above 0.
    const int angle = (sector - 1) * 60 + Chance::Looks().Int(-28, 28);
    return angle > 0 ? angle : angle + 360;
}

// A turn that nobody sees is over at once.
void UILuckyWheelPanel_Bath::OnClickStart() {
    // The spin is taken off in Win, not here, so a running turn has to block a second start. A
    // negative index means no sector was drawn.
    const int index = IsTurning() ? -1 : Math_F::PickWeighted(chances);
    if (index >= 0) {
        const int sector = index + 1;
        Log::Error("转到{}", sector);
        wheel->TurnTo(GetRandomAngles(sector), [this, sector] { Win(sector); });
        if (!isActive()) EndTurn();
    }
    RefreshData();
}

void UILuckyWheelPanel_Bath::Win(int sector) {
    BathPlayer().adData.AddGetList(sector);
    BathPlayer().adData.LuckyWheelRemainNum--;
    UIMain_Bath::OnMoneyEffect(GetWheelReward(sector), KindOf(sector), true);
    InitCompent();
}
