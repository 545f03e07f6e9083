#pragma once
#include "engine/Fields.h"
#include "shell/MinerBigInt.h"

// An amount of coins. The save keeps its decimal text; the number and the short text for players go with it.
class BathCoin {
public:
    FIELDS(BathCoin, coinDisplay, coinStr)
    BathCoin() = default;
    explicit BathCoin(const BigInt& amount) { SetCoin(amount); }

    void SetCoin(const BigInt& amount);
    void StrToBigint();  // after loading; throws when the text is no number
    const BigInt& GetBigInt() const { return coinBigInt; }
    const std::string& GetDisPlay() const { return coinDisplay; }

    // Nobody calls these yet.
    const std::string& GetStr() const { return coinStr; }

private:
    std::string coinDisplay = "0";
    std::string coinStr = "0";
    BigInt coinBigInt;
};

// The balance of diamonds, or a price in them.
class BathDiamond {
public:
    FIELDS(BathDiamond, diamondDisplay, diamondInt)
    void SetDiamond(int amount) {
        diamondInt = amount;
        IntToStr();
    }
    void IntToStr() { diamondDisplay = MinerBigInt::ToDisplay(BigInt(diamondInt)); }
    int GetInt() const { return diamondInt; }

    // Nobody calls these yet.
    const std::string& GetDisPlay() const { return diamondDisplay; }

private:
    std::string diamondDisplay = "0";
    int diamondInt = 0;
};
