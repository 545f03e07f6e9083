#pragma once
#include <span>

#include "engine/BigInt.h"

struct bath_buildupCell;
struct bath_casherCell;

// Incomes, fees and durations of the bath house. Players see these numbers: they are computed step by step in single
// precision, and money is cut to whole coins at each step.
namespace BathFormulas {
// amount * factor, with the factor cut to thousandths; a factor of exactly 1 changes nothing.
BigInt Scaled(const BigInt& amount, float factor);
int DurationMS(float perMinute);

// What one customer pays at a level: band and stage profit multiply, income ratio and decorations scale.
BigInt ServiceIncome(const bath_buildupCell& cell, int inComeLv, float incomeRatio, const BigInt& bandProfit,
                     const BigInt& stageProfit, std::span<const float> decorations);
BigInt ServiceIncomeFee(const bath_buildupCell& cell, int inComeLv, float discount);
float ServicePerMinute(const bath_buildupCell& cell, int cdLv, float permanent);
BigInt ServiceSpeedFee(const bath_buildupCell& cell, int cdLv);

float CheckOutPerMinute(const bath_casherCell& cell, int cdLv, float permanent);
BigInt CheckOutSpeedFee(const bath_casherCell& cell, int cdLv);

float ArrivalsPerMinute(int cdLv, float passengerRatio);
BigInt ArrivalFee(int cdLv);
int LockerPlaces(int numServiceLv, float permanent);
BigInt LockerFee(int numServiceLv);  // of the next level; 0 at the last

BigInt PerMinute(const BigInt& income, float customers);
}  // namespace BathFormulas
