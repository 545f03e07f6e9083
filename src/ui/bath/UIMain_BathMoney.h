#pragma once
#include "ui/bath/UIMain_Bath.h"
#include "ui/CountingText.h"

class Animator;

// The counters at the top of the page, and the rewards that fly to them.
class UIMain_Bath::Money final : public Part {
public:
    explicit Money(UIMain_Bath& page);
    void Active();
    void Fly(const BigInt& val, MoneyType type, bool isNew);  // not new: its counter may show it already
    static void Tell(const BigInt& val, MoneyType type);      // that the player's money has changed

private:
    struct Counter {
        CountingText amount;
        TweenRef movement;
        Text* wave = nullptr;  // the change, which rises and fades
        Animator* waveAni = nullptr;
        const char* waveState = "";
        Image* icon = nullptr;
        BigInt flying = 0;  // owned, but not shown before it lands
        BigInt Shown(const BigInt& owned) const;
    };
    Counter FindCounter(const std::string& path, const char* waveState) const;
    BigInt ShownCoin() const;
    BigInt ShownDiamond() const;
    void UpdateCoin();
    static void PlayWaveText(const Counter& counter, const BigInt& change);
    static void PlayAmount(Counter& counter, std::function<void()> count);
    void PlayDiamond();

    void OnBroadcastFinishModifyCoin(const BroadcastValueOfPlayerData& message);
    void OnBroadcastFinishModifyDiamond(const BroadcastValueOfPlayerData& message);

    Counter coin, diamond;
    CountingText inCome;  // a minute
};
