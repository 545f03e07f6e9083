/*
 * Holds the player's balances and changes them. A scene leads through its moneyid to a balance, so
 * scenes with the same money pay from one. MultiCoin keeps a number, its decimal text and its
 * display text in step through SetCoin. Only the texts are saved, so StrToBigint must run after
 * loading, before anyone calculates.
 */
#include "zoo/PlayerCoin.h"

#include <algorithm>

#include "config/zoo/sceneConfig.h"
#include "framework/messages/BathMessages.h"
#include "framework/messages/GameMessageDefine.h"
#include "framework/messages/Message.h"
#include "zoo/PlayerData.h"

namespace {
int MoneyOf(int sceneID) {
    const sceneCell* scene = sceneConfig::getInstace().getCell(sceneID);
    if (!scene) throw std::out_of_range(fmt::format("the zoo has no scene {}", sceneID));
    return scene->moneyid;
}

[[noreturn]] void WrongType(CoinType type) { throw std::invalid_argument(fmt::format("coin类型错误{}", int(type))); }
}  // namespace

// The one place that sets all three forms; setting one alone would let the save and the number
// drift apart.
void MultiCoin::SetCoin(const BigInt& amount) {
    coinBigInt = amount;
    coinStr = amount.ToString();
    coinShow = MinerBigInt::ToDisplay(amount);
}

void MultiCoin::StrToBigint() { SetCoin(BigInt(coinStr)); }

void PlayerCoin::SetDefault() {
    // Checked first, because the choice below would take an unknown type for Heart.
    if (coinType != CoinType::Cash && coinType != CoinType::Heart) WrongType(coinType);
    const sceneCell& first = *sceneConfig::getInstace().getCell(GameConst::First_SceneID);
    multiCoinList = {
        MultiCoin(first.moneyid, coinType == CoinType::Cash ? first.scenelnitialgoldnum : first.scenelnitiallovenum)};
}

// Opens a balance with the amount when there is none yet. It sets no lower limit: a negative coin
// can take the balance below 0, so use CheckCoin before spending.
void PlayerCoin::AddCoinByType(int moneyID, const BigInt& coin) {
    const auto balance = std::ranges::find(multiCoinList, moneyID, &MultiCoin::coinType);
    if (balance == multiCoinList.end())
        multiCoinList.emplace_back(moneyID, coin);
    else
        balance->SetCoin(balance->GetBigInt() + coin);
}

void PlayerCoin::AddCoinByScene(int sceneID, const BigInt& coin) { AddCoinByType(MoneyOf(sceneID), coin); }

void PlayerCoin::AddCoinBySceneOnce(int sceneID, const BigInt& coin) {
    // A balance of 0 is a balance too, and so is one earned in another scene with the same money.
    if (!GetCoinByScene(sceneID)) AddCoinByScene(sceneID, coin);
}

const MultiCoin* PlayerCoin::GetCoinByType(int moneyID) const {
    const auto balance = std::ranges::find(multiCoinList, moneyID, &MultiCoin::coinType);
    // Points into multiCoinList, so it holds only until a new money is added.
    return balance == multiCoinList.end() ? nullptr : &*balance;
}

const MultiCoin* PlayerCoin::GetCoinByScene(int sceneID) const { return GetCoinByType(MoneyOf(sceneID)); }

const MultiCoin& PlayerCoin::BalanceIn(int sceneID) const {
    // Static, so that the returned reference outlives the call.
    static const MultiCoin none;
    const MultiCoin* balance = GetCoinByScene(sceneID);
    return balance ? *balance : none;
}

bool PlayerCoin::CheckCoin(int sceneID, const BigInt& deltaCoin) const {
    // Spending is a negative delta: from 50, -50 leaves 0 and passes, while -60 would leave -10
    // and fails.
    return (BalanceIn(sceneID).GetBigInt() + deltaCoin).Sign() >= 0;
}

bool PlayerCoin::WarpAddCoin(PlayerData& playerData, const BigInt& bigDelta, bool shouldCheck) {
    if (coinType != CoinType::Cash && coinType != CoinType::Heart) WrongType(coinType);
    const bool isCash = coinType == CoinType::Cash;
    PlayerZoo& zoo = playerData.playerZoo;
    // This object only says which currency is meant. The change goes to the wallet in playerData,
    // which may be a different object.
    PlayerCoin& wallet = isCash ? zoo.playerCoin : zoo.playerHeart;
    if (shouldCheck && !wallet.CheckCoin(zoo.currSceneID, bigDelta)) return false;
    wallet.AddCoinByScene(zoo.currSceneID, bigDelta);
    Send(isCash ? GameMessageDefine::BroadcastCoinOfPlayerDataMSSC : GameMessageDefine::BroadcastHeartOfPlayerData);
    return true;
}

void PlayerCoin::Scale(int n) {
    if (n < 0) return;
    for (MultiCoin& balance : multiCoinList) balance.SetCoin(balance.GetBigInt() * BigInt(n));
}

void PlayerCoin::StrToBigint() {
    for (MultiCoin& balance : multiCoinList) balance.StrToBigint();
}

// Takes over a positive amount, replacing the whole list, and sets the old text to 0 so that a
// second call changes nothing. Text that is no number, or not above 0, leaves both as they are.
void PlayerCoin::SingleCoinToMultiCoinData(std::string& coin) {
    BigInt amount;
    if (BigInt::TryParse(coin, amount) && amount.Sign() > 0) {
        multiCoinList = {MultiCoin(GameConst::First_CoinTypeID, amount)};
        coin = '0';
    }
}
