/*
 * Shows coins, diamonds and income, and lets rewards fly to their counters. A reward is owned
 * before it lands, so each counter shows what is owned less what still flies. Fly raises flying
 * and hands the flight to UIMoneyEffect; at the landing flying drops and Tell broadcasts the
 * change. The same broadcast brings back the wave text and the counting, so gains that flew and
 * changes from elsewhere take one path.
 */
#include "ui/bath/UIMain_BathMoney.h"

#include "bath/ModelCommond.h"
#include "engine/ui/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/messages/BathMessages.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"
#include "ui/UIMoneyEffect.h"

namespace {
constexpr float changeTime = 0.5f;  // each half of the movement of an amount
constexpr float grown = 1.1f;       // still inside its pill
}  // namespace

UIMain_Bath::Money::Money(UIMain_Bath& page)
    : Part(page),
      coin(FindCounter("MoneyGroup/MoneyNumber", "WaveText")),
      diamond(FindCounter("MoneyGroup/DiamondNumber", "WaveText_Diamond")),
      inCome(*page.RegistCompent<Text>("MoneyGroup/MoneyST/SText"), [](const BigInt& perMinute) {
          return GetL10NString("efficiencynum", MinerBigInt::ToDisplay(perMinute));
      }) {
    coin.amount.Set(ShownCoin());
    diamond.amount.Set(ShownDiamond());
    inCome.Set(GlobalData().modelCommond->inComePerMin.GetBigInt());
}

UIMain_Bath::Money::Counter UIMain_Bath::Money::FindCounter(const std::string& path, const char* waveState) const {
    Counter counter;
    counter.amount = {*page.RegistCompent<Text>(path + "/GoldText"),
                      [](const BigInt& amount) { return MinerBigInt::ToDisplay(amount); }};
    counter.wave = page.RegistCompent<Text>(path + "/WaveText");
    counter.waveAni = page.RegistCompent<Animator>(path + "/WaveText");
    counter.waveState = waveState;
    counter.icon = page.RegistCompent<Image>(path + "/Icon");
    // The wave text stays hidden until the first change plays it.
    counter.wave->GetNode().SetActive(false);
    return counter;
}

void UIMain_Bath::Money::Active() {
    using namespace GameMessageDefine;
    Listen(&Money::OnBroadcastFinishModifyCoin, {BroadcastFinishModifyCoin});
    Listen(&Money::OnBroadcastFinishModifyDiamond, {BroadcastFinishModifyDiamond});
    Listen(&Money::PlayDiamond, {UpgradePermanentBuffReply});
    Listen(&Money::UpdateCoin, {BroadcastBathModifyInComePerMin});
}

// Who spends what still flies sees nothing below zero.
BigInt UIMain_Bath::Money::Counter::Shown(const BigInt& owned) const {
    // With 150 owned and 50 flying it shows 100. If 120 are then spent, 30 less 50 would be -20,
    // and 0 is shown.
    return flying.Sign() > 0 ? std::max(owned - flying, BigInt()) : owned;
}
// What came in during an absence flies once the player has read of it.
BigInt UIMain_Bath::Money::ShownCoin() const {
    // Limited to zero a second time, since the offline coins are taken off after Shown has made
    // its own cut.
    return std::max(coin.Shown(BathPlayer().GetCoin().GetBigInt()) - GlobalData().offlineInCome.coins, BigInt());
}
BigInt UIMain_Bath::Money::ShownDiamond() const { return diamond.Shown(BathPlayer().GetDiamond().GetInt()); }

void UIMain_Bath::Money::UpdateCoin() {
    coin.amount.CountTo(ShownCoin());
    inCome.CountTo(GlobalData().modelCommond->inComePerMin.GetBigInt());
}

void UIMain_Bath::Money::PlayWaveText(const Counter& counter, const BigInt& change) {
    // A gain gets its plus here; other changes are shown as ToDisplay writes them.
    counter.wave->SetText((change.Sign() > 0 ? "+" : "") + MinerBigInt::ToDisplay(change));
    counter.waveAni->SetSpeed(1);
    counter.wave->GetNode().SetActive(true);
    counter.waveAni->Play(counter.waveState);
}

// The amount grows, then counts to what is owned by then while it shrinks back. Changes that come meanwhile join in.
void UIMain_Bath::Money::PlayAmount(Counter& counter, std::function<void()> count) {
    // A change during the movement needs none of its own, because count reads what is owned when
    // it runs.
    if (counter.movement.IsRunning()) return;
    Node& node = counter.amount.GetNode();
    const auto shrink = [&node, &counter, count = std::move(count)] {
        count();
        // Counts once more at the end, for changes that came while the amount shrank.
        counter.movement = Tween::Scale(node, Vec3(1), changeTime).OnComplete(count);
    };
    counter.movement = Tween::Scale(node, Vec3(grown), changeTime).SetEase(Ease::InBack).OnComplete(shrink);
}

void UIMain_Bath::Money::OnBroadcastFinishModifyCoin(const BroadcastValueOfPlayerData& message) {
    // The wave shows the change in the message, while the amount is read from the player's data.
    PlayWaveText(coin, message.bigIntDeltaVal);
    PlayAmount(coin, [this] { UpdateCoin(); });
}

void UIMain_Bath::Money::OnBroadcastFinishModifyDiamond(const BroadcastValueOfPlayerData& message) {
    PlayWaveText(diamond, message.deltaVal);
    PlayDiamond();
}

// Also answers UpgradePermanentBuffReply, where the diamonds change without a wave text.
void UIMain_Bath::Money::PlayDiamond() {
    PlayAmount(diamond, [this] { diamond.amount.CountTo(ShownDiamond()); });
}

void UIMain_Bath::Money::Fly(const BigInt& val, MoneyType type, bool isNew) {
    Counter& counter = type == MoneyType::Money ? coin : diamond;
    counter.flying += val;
    // Already credited by the caller, so the counter may show it too early: 150 owned with 50 now
    // flying goes back to 100 until the landing.
    if (!isNew) counter.amount.Set(type == MoneyType::Money ? ShownCoin() : ShownDiamond());
    UIMoneyEffectData request;
    request.v = Vec2(counter.icon->GetNode().Position());
    request.type = type;
    request.val = val;
    request.callback = [&counter, val](const BigInt& landed, MoneyType kind) {
        // Must come before Tell, whose message makes the counter count: still flying, the landed
        // amount would be held back. It takes off the whole val, so it has to run once for a
        // flight.
        counter.flying -= val;
        Tell(landed, kind);
    };
    PageMgr::ShowPage<UIMoneyEffect>(request);
}

void UIMain_Bath::Money::Tell(const BigInt& val, MoneyType type) {
    if (type == MoneyType::Money)
        Send(GameMessageDefine::BroadcastFinishModifyCoin, {0, 0, BigInt(), val});
    else
        Send(GameMessageDefine::BroadcastFinishModifyDiamond, {BathPlayer().GetDiamond().GetInt(), val.ToInt()});
}
