#include "ui/bath/UIMain_BathMoney.h"

#include "bath/ModelCommond.h"
#include "engine/ui/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "ui/GraphicTweens.h"
#include "ui/PageMgr.h"
#include "ui/UIMoneyEffect.h"

namespace {
constexpr float changeTime = 0.5f;  // each half of the movement of an amount
}

UIMain_Bath::Money::Money(UIMain_Bath& page)
    : Part(page),
      coin(FindCounter("MoneyGroup/MoneyNumber", "WaveText")),
      diamond(FindCounter("MoneyGroup/DiamondNumber", "WaveText_Diamond")),
      TxtST(page.RegistCompent<Text>("MoneyGroup/MoneyST/SText")) {
    coin.amount->SetText(ShownCoin());
    diamond.amount->SetText(ShownDiamond());
    TxtST->SetText(InComeText());
}

UIMain_Bath::Money::Counter UIMain_Bath::Money::FindCounter(const std::string& path, const char* waveState) const {
    Counter counter;
    counter.amount = page.RegistCompent<Text>(path + "/GoldText");
    counter.wave = page.RegistCompent<Text>(path + "/WaveText");
    counter.waveAni = page.RegistCompent<Animator>(path + "/WaveText");
    counter.waveState = waveState;
    counter.icon = page.RegistCompent<Image>(path + "/Icon");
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
std::string UIMain_Bath::Money::Counter::Shown(const BigInt& owned) const {
    return MinerBigInt::ToDisplay(flying.Sign() > 0 ? std::max(owned - flying, BigInt()) : owned);
}
std::string UIMain_Bath::Money::ShownCoin() const { return coin.Shown(BathPlayer().GetCoin().GetBigInt()); }
std::string UIMain_Bath::Money::ShownDiamond() const { return diamond.Shown(BathPlayer().GetDiamond().GetInt()); }

std::string UIMain_Bath::Money::InComeText() {
    return GetL10NString("efficiencynum", GlobalData().modelCommond->inComePerMin.GetDisPlay());
}

void UIMain_Bath::Money::UpdateCoin() {
    coin.amount->SetText(ShownCoin());
    if (const std::string inCome = InComeText(); inCome != TxtST->GetText()) TweenText(*TxtST, inCome, changeTime);
}

void UIMain_Bath::Money::PlayWaveText(const Counter& counter, const BigInt& change) {
    counter.wave->SetText((change.Sign() > 0 ? "+" : "") + MinerBigInt::ToDisplay(change));
    counter.waveAni->SetSpeed(1);
    counter.wave->GetNode().SetActive(true);
    counter.waveAni->Play(counter.waveState);
}

// The amount grows, turns into the new one and shrinks back.
void UIMain_Bath::Money::PlayAmount(const Counter& counter, std::string amount, std::function<void()> then) {
    Node& node = counter.amount->GetNode();
    const auto shrink = [&node, label = counter.amount, amount = std::move(amount), then = std::move(then)] {
        TweenText(*label, amount, changeTime);
        Tween::Scale(node, Vec3(1), changeTime).OnComplete(then);
    };
    Tween::Scale(node, Vec3(1.5f), changeTime).SetEase(Ease::InBack).OnComplete(shrink);
}

void UIMain_Bath::Money::OnBroadcastFinishModifyCoin(const BroadcastValueOfPlayerData& message) {
    PlayWaveText(coin, message.bigIntDeltaVal);
    PlayAmount(coin, ShownCoin(), [this] { UpdateCoin(); });
}

void UIMain_Bath::Money::OnBroadcastFinishModifyDiamond(const BroadcastValueOfPlayerData& message) {
    PlayWaveText(diamond, message.deltaVal);
    PlayDiamond();
}

void UIMain_Bath::Money::PlayDiamond() {
    PlayAmount(diamond, ShownDiamond(), [this] { diamond.amount->SetText(ShownDiamond()); });
}

void UIMain_Bath::Money::Fly(const BigInt& val, MoneyType type, bool isNew) {
    Counter& counter = type == MoneyType::Money ? coin : diamond;
    const BigInt held = isNew ? val : 0;
    counter.flying += held;
    UIMoneyEffectData request;
    request.v = Vec2(counter.icon->GetNode().Position());
    request.type = type;
    request.val = val;
    request.callback = [&counter, held](const BigInt& landed, MoneyType kind) {
        counter.flying -= held;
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
