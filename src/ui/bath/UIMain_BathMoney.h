#pragma once
#include "ui/bath/UIMain_Bath.h"

class Animator;

// The counters at the top of the page, and the rewards that fly to them.
class UIMain_Bath::Money final : public Part {
public:
    explicit Money(UIMain_Bath& page);
    void Active();
    void Fly(const BigInt& val, MoneyType type, bool isNew);  // new: its counter shows it once it lands
    static void Tell(const BigInt& val, MoneyType type);      // that the player's money has changed

private:
    struct Counter {
        Text* amount = nullptr;
        Text* wave = nullptr;  // the change, which rises and fades
        Animator* waveAni = nullptr;
        const char* waveState = "";
        Image* icon = nullptr;
        BigInt flying = 0;  // owned, but not shown before it lands
        std::string Shown(const BigInt& owned) const;
    };
    Counter FindCounter(const std::string& path, const char* waveState) const;
    std::string ShownCoin() const;
    std::string ShownDiamond() const;
    void UpdateCoin();
    static std::string InComeText();
    static void PlayWaveText(const Counter& counter, const BigInt& change);
    static void PlayAmount(const Counter& counter, std::string amount, std::function<void()> then);
    void PlayDiamond();

    void OnBroadcastFinishModifyCoin(const BroadcastValueOfPlayerData& message);
    void OnBroadcastFinishModifyDiamond(const BroadcastValueOfPlayerData& message);

    Counter coin, diamond;
    Text* TxtST = nullptr;
};
