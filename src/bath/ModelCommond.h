#pragma once
#include "shell/BathCoin.h"

// What the stage earns while it runs: an estimate from arrivals, counters and seats, not from payments.
class ModelCommond {
public:
    BathCoin inCome;  // a second
    BathCoin inComePerMin;
    void RefreshIncomes();
    static BigInt InComeAt(float incomeRatio, float passengerRatio);  // a second, under other boosts
    void Release() { inCome.SetCoin(0), inComePerMin.SetCoin(0); }
};
