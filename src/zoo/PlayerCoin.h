#pragma once
#include <vector>

#include "engine/Fields.h"
#include "shell/GameConst.h"
#include "shell/MinerBigInt.h"

// The balance of one kind of money. The save keeps its decimal text; the number and the short text for players go with
// it.
class MultiCoin {
public:
    int coinType = GameConst::First_CoinTypeID;  // a key of moneyConfig
    FIELDS(MultiCoin, coinType, coinShow, coinStr)
    MultiCoin() = default;
    MultiCoin(int coinType, const BigInt& amount) : coinType(coinType) { SetCoin(amount); }

    void SetCoin(const BigInt& amount);
    void StrToBigint();  // after loading; throws when the text is no number
    const BigInt& GetBigInt() const { return coinBigInt; }
    const std::string& GetShow() const { return coinShow; }
    const std::string& GetStr() const { return coinStr; }

private:
    std::string coinShow = "0";
    std::string coinStr = "0";
    BigInt coinBigInt;
};

class PlayerData;

enum class CoinType { Cash = 0, Heart = 1 };

// The wallet of one currency: a balance for each kind of money. Scenes with the same money share theirs.
class PlayerCoin {
public:
    CoinType coinType = CoinType::Cash;
    std::vector<MultiCoin> multiCoinList;
    FIELDS(PlayerCoin, coinType, multiCoinList)
    PlayerCoin() = default;
    explicit PlayerCoin(CoinType coinType) : coinType(coinType) {}

    void SetDefault();  // what a new zoo has
    void AddCoinByType(int moneyID, const BigInt& coin);
    void AddCoinByScene(int sceneID, const BigInt& coin);
    const MultiCoin* GetCoinByType(int moneyID) const;  // null: none was ever earned
    const MultiCoin* GetCoinByScene(int sceneID) const;
    const MultiCoin& BalanceIn(int sceneID) const;               // 0 where none was ever earned
    bool CheckCoin(int sceneID, const BigInt& deltaCoin) const;  // whether the balance would stay at 0 or above
    // Changes the balance of the current scene in the player's wallet of this currency, and announces it. False, and
    // nothing changes, when shouldCheck is set and the balance would fall below 0.
    bool WarpAddCoin(PlayerData& playerData, const BigInt& bigDelta, bool shouldCheck);
    void StrToBigint();
    void SingleCoinToMultiCoinData(std::string& coin);  // takes the only balance of an older save over

    // Nobody calls these yet.
    void AddCoinBySceneOnce(int sceneID, const BigInt& coin);  // unless there is a balance already
    void Scale(int n);                                         // multiplies all; below 0 nothing happens
};
