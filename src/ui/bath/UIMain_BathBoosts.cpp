/*
 * Offers adverts on the main page and shows how long boosts and waiting times still run. Three
 * advert buttons go through a cycle: Play counts down, Show offers, Hide waits after the press
 * until ADPlayEnd starts the countdown again. Tick moves these countdowns and rewrites the time
 * texts from the player's data; messages cover what changes at a moment, such as a new service or
 * a finished wheel advert. While the tutorial gate is closed the advert countdowns stand still,
 * but the other times run on.
 */
#include "ui/bath/UIMain_BathBoosts.h"

#include "bath/BathSceneEffectTag.h"
#include "bath/ModelBathHouseS.h"
#include "bath/ModelServiceS.h"
#include "config/bath/bath_buffConfig.h"
#include "config/bath/bath_globalConfig.h"
#include "engine/ui/Animator.h"
#include "engine/ui/Text.h"
#include "framework/Math_F.h"
#include "framework/RunRoutine.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIdiamond_Bath.h"
#include "ui/bath/UIpassengers_Bath.h"
#include "ui/bath/UIquickmoney_Bath.h"
#include "ui/bath/UIspeed_Bath.h"
#include "ui/PageMgr.h"

namespace {
int Milliseconds(int seconds) { return seconds * 1000; }
const bath_globalConfig& Settings() { return bath_globalConfig::getInstace(); }

// Whole seconds that the first boost of the kind still runs; 0: none does.
double LeftOf(BuffType type) {
    const Buff* buff = BathPlayer().buffData.GetBuff(type);
    return buff ? buff->CD.GetLeft() : 0;
}
std::string HourText(double seconds) { return Math_F::OnDounbleToFormatTime_Anhour(int(seconds)); }

// A plain function without captures, so that its address fits ADButton::openPage.
template <class Page>
void Open() {
    PageMgr::ShowPage<Page>();
}

// Shows a running boost in its frame. True: it has ended just now.
bool ShowLeft(Node& box, Text& label, double seconds) {
    // The box itself remembers the last frame: its visibility is read before it is set, so the end
    // is reported once and not in the frames after it.
    const bool isRunning = seconds > 0, wasShown = box.ActiveSelf();
    if (isRunning) label.SetText(HourText(seconds));
    box.SetActive(isRunning);
    return wasShown && !isRunning;
}
}  // namespace

UIMain_Bath::Boosts::Boosts(UIMain_Bath& page)
    : Part(page),
      adButtons{{{ADType_Enum::QuickMoney, Milliseconds(Settings().quickmoney_cdtime), Open<UIquickmoney_Bath>},
                 {ADType_Enum::CDSpeedAdd, Milliseconds(Settings().speed_cdtime), Open<UIspeed_Bath>},
                 {ADType_Enum::PassengersAD, Milliseconds(Settings().keliuliangtime), Open<UIpassengers_Bath>}}} {
    const std::string buttons = "SetMainShow/UpButtonGroup/";
    RegistADButton(adButtons[0], buttons + "QuickMoney", "QuickmoneyBtn");
    RegistADButton(adButtons[1], buttons + "speed", "speedBtn");
    RegistADButton(adButtons[2], buttons + "keliuliang", "keliuliangBtn");
    TexDbInComeRT = page.RegistCompent<Text>(buttons + "Profit*2Button/ButtonText/time");
    speedbuffBox = page.RegistCompent<Node>("speedbuff");
    TetSpeedBuff = page.RegistCompent<Text>("speedbuff/speedBuffRTText");
    passengersbuffBox = page.RegistCompent<Node>("passengersbuff");
    TxtPassengerBuff = page.RegistCompent<Text>("passengersbuff/passengersRTText");
    BtnLootDiamond = page.RegistCompent<Node>(buttons + "diamondButton");
    page.RegistBtnAndClick(BtnLootDiamond, [] {
        // Both are checked at the press: while the waiting time runs, the button shows it and
        // opens nothing.
        if (IsGuideGateOpen() && BathPlayer().lootData.LastLootRemainTime <= 0) PageMgr::ShowPage<UIdiamond_Bath>();
    });
    TxtLootDiamondRT = page.RegistCompent<Text>(buttons + "diamondButton/Text");
    // Needed by InitLootDiamondRT below, which writes this name when no waiting time runs.
    lootDiamondName = GetL10NString("main_diamondbtn");
    TxtSpinWheelADRT = page.RegistCompent<Text>(buttons + "SpinButton/Text");
    TxtSpinWheelADRT->SetText("");
    TxtWheelRemainNum = page.RegistCompent<Text>(buttons + "SpinButton/TipsRed/Text1");
    SetLootDiamondActive();
    InitSpeedBuffEffect();
    InitLootDiamondRT();
}

void UIMain_Bath::Boosts::Active() {
    using namespace GameMessageDefine;
    Listen(&Boosts::OnADPlayEnd, {ADPlayEnd});
    Listen(&Boosts::SetLootDiamondActive, {CreateServiceReply});
    Listen(&Boosts::InitSpeedBuffEffect, {LoadMoudleFinish, CreateServiceReply});
    Listen(&Boosts::OnRewardADFinishReply, {RewardADFinishReply});
    Listen(&Boosts::SetWheelRemianNum, {RewardADFinishReply, BroadcastNewDay});
    // Messages sent while the page was hidden were not heard, so badge and boost times are brought
    // up to date here.
    SetWheelRemianNum();
    SetSpeedAdBuffRemainTimeText();
    SetPassengerMulBuffRemaindTime();
}

void UIMain_Bath::Boosts::Tick(int deltaTimeMS) {
    SetDoubleInComeRemainTimeText();
    SetSpeedAdBuffRemainTimeText();
    SetPassengerMulBuffRemaindTime();
    SetLootDiamondRemaindTime(deltaTimeMS);
    SetSpinWheelADRemainTime(deltaTimeMS);
    RefreshADBtnState(deltaTimeMS);
}

void UIMain_Bath::Boosts::RegistADButton(ADButton& button, const std::string& path, const std::string& child) {
    button.box = page.RegistCompent<Node>(path);
    button.ani = page.RegistCompent<Animator>(path + "/" + child);
    // The handler keeps a reference to the button, which is an element of adButtons and so stays
    // in place as long as this part does.
    page.RegistBtnAndClick(path + "/" + child + "/Icon", [this, &button] {
        if (!IsGuideGateOpen()) return;
        button.openPage();
        ShowADButton(button, false);
    });
    // Hidden at first; the first offer comes after a full countdown.
    button.box->SetActive(false);
}

void UIMain_Bath::Boosts::ShowADButton(ADButton& button, bool isShow) {
    button.state = isShow ? ADButton::State::Show : ADButton::State::Hide;
    button.ani->SetSpeed(isShow ? 1 : 0);
    if (isShow) {
        button.ani->Play("UiSetMainShow_1");
        button.routine = RunRoutine::Run(DelayPlayADBtnTipsAni(button.ani));
    } else {
        // Otherwise a press within the first half second would leave the routine to set the speed
        // of a hidden button back to 1.
        RunRoutine::Stop(button.routine);
    }
    button.box->SetActive(isShow);
}

Routine UIMain_Bath::Boosts::DelayPlayADBtnTipsAni(Animator* ani) {
    // The opening animation gets half a second before the second one takes over.
    co_await Seconds(0.5f);
    ani->SetSpeed(1);
    ani->Play("UiSetMainShow_2");
    if (!PageMgr::OnlyHaveOneActivePage(page.name)) PageMgr::RefreshUIEffectOrder("", true);
}

// Counts down and shows what is due. A button in Hide counts on without effect: it is not due
// until OnADPlayEnd has set it back to Play with its full time. Passengers that are due but of no
// use now stay due and are asked about again at the next tick.
void UIMain_Bath::Boosts::RefreshADBtnState(int deltaTimeMS) {
    if (!IsGuideGateOpen()) return;
    for (ADButton& button : adButtons) {
        if (button.state == ADButton::State::Show) continue;
        button.currTime -= deltaTimeMS;
        const bool isDue = button.currTime < 1 && button.state == ADButton::State::Play;
        if (isDue && (button.type != ADType_Enum::PassengersAD || CouldOfferPassengers())) ShowADButton(button, true);
    }
}

// More customers are of no use to a house that is full, or while more of them come already.
bool UIMain_Bath::Boosts::CouldOfferPassengers() {
    const ModelBathHouse& house = *GlobalData().modelBathHouseS->GetModel();
    // Divided as floats, since whole numbers would make 3 of 10 a 0 instead of 0.3. With a limit
    // of 0.5 that house gets the offer, one with 5 of 10 does not. A maximum of 0 gives infinity
    // or no number, and the comparison fails.
    return float(house.currServiceQueue) / float(house.maxServiceQueue) < Settings().keliuliangpercent &&
           BathPlayer().buffData.buffRatioPassengerMul <= 1;
}

// Closes the cycle for the button whose advert type the message carries; other types match none
// and change nothing.
void UIMain_Bath::Boosts::OnADPlayEnd(const MessageInt& message) {
    for (ADButton& button : adButtons)
        if (int(button.type) == message.val) {
            button.state = ADButton::State::Play;
            button.currTime = button.time;
        }
}

void UIMain_Bath::Boosts::SetDoubleInComeRemainTimeText() {
    const double left = LeftOf(BuffType::RatioCoinInComeAdd);
    TexDbInComeRT->SetText(left > 0 ? HourText(left) : "");
}

void UIMain_Bath::Boosts::SetSpeedAdBuffRemainTimeText() {
    // Asks for the boost with the strength of the FastService row, not for the first one of its
    // kind as LeftOf does.
    const float strength = bath_buffConfig::getInstace().getCell(BuffRow::FastService)->multiple;
    const double left = BathPlayer().buffData.GetBuffCD(strength, BuffType::RatioFastTimeAdd);
    // The scene effect stops in the one frame in which the box disappears. InitSpeedBuffEffect
    // starts it.
    if (ShowLeft(*speedbuffBox, *TetSpeedBuff, left)) BathSceneEffectTagManager::GetInstance().StopEffect();
}

void UIMain_Bath::Boosts::SetPassengerMulBuffRemaindTime() {
    ShowLeft(*passengersbuffBox, *TxtPassengerBuff, LeftOf(BuffType::RatioPassengerMul));
}

void UIMain_Bath::Boosts::InitSpeedBuffEffect() {
    if (LeftOf(BuffType::RatioFastTimeAdd) > 0) BathSceneEffectTagManager::GetInstance().PlayEffect();
}

void UIMain_Bath::Boosts::SetLootDiamondActive() {
    // The model's pointer serves as the answer: the button appears once the service with this id
    // exists, which is why CreateServiceReply asks again.
    BtnLootDiamond->SetActive(GlobalData().modelServiceS->GetModel(Settings().daily_diamond_open));
}

void UIMain_Bath::Boosts::InitLootDiamondRT() {
    // A reference into the player's data: what is assigned here and in SetLootDiamondRemaindTime
    // also decides whether the button may be pressed.
    int64_t& left = BathPlayer().lootData.LastLootRemainTime;
    if (left > 0)
        left = Math_F::GetRemainTime_ToRefreshTime();
    else
        TxtLootDiamondRT->SetText(lootDiamondName);
}

// Frames are counted a little short, and none runs while the player is away: the clock knows better.
void UIMain_Bath::Boosts::SetLootDiamondRemaindTime(int deltaTimeMS) {
    int64_t& left = BathPlayer().lootData.LastLootRemainTime;
    if (left < 0) return;
    // With 5000 ms left and a frame of 16 this gives 4984, but 3000 if the clock says so. The
    // smaller value wins, so the time never rises here. Below zero the method returns early, and
    // the name written in the last step stays.
    left = std::min(left - deltaTimeMS, Math_F::GetRemainTime_ToRefreshTime());
    TxtLootDiamondRT->SetText(left > 0 ? HourText(double(left / 1000)) : lootDiamondName);
}

// Runs beside the wheel page's own countdown, which starts from the same setting. From 1500 ms it
// shows one whole second; with no advert left it shows nothing, though it counts on. Below zero it
// rests until the next wheel advert.
void UIMain_Bath::Boosts::SetSpinWheelADRemainTime(int deltaTimeMS) {
    if (spinWheelCDTime < 0) return;
    spinWheelCDTime -= deltaTimeMS;
    const bool isAwaited = spinWheelCDTime >= 1 && BathPlayer().adData.LuckyWheelADRemainNum > 0;
    TxtSpinWheelADRT->SetText(isAwaited ? Math_F::OnDounbleToFormatTime_Minute(spinWheelCDTime / 1000) : "");
}

// Nothing left is no news.
void UIMain_Bath::Boosts::SetWheelRemianNum() {
    const int left = BathPlayer().adData.LuckyWheelADRemainNum;
    TxtWheelRemainNum->SetText(std::to_string(left));
    // The parent is the red badge around the number, so both vanish together.
    TxtWheelRemainNum->GetNode().Parent()->SetActive(left > 0);
}

void UIMain_Bath::Boosts::OnRewardADFinishReply(const MessageInt& message) {
    // Other adverts send this message too, and must not start the wheel's waiting time.
    if (message.val != int(ADType_Enum::LuckyWheelAD)) return;
    spinWheelCDTime = Milliseconds(Settings().spin_cdtime);
}
