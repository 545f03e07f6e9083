/*
 * Derives the texts from the number, or the number and display text from the saved decimal text.
 */
#include "shell/BathCoin.h"

void BathCoin::SetCoin(const BigInt& amount) {
    if (amount == coinBigInt) return;
    coinBigInt = amount;
    coinStr = amount.ToString();
    coinDisplay = MinerBigInt::ToDisplay(amount);
}

void BathCoin::StrToBigint() {
    coinBigInt = BigInt(coinStr);
    coinDisplay = MinerBigInt::ToDisplay(coinBigInt);
}
