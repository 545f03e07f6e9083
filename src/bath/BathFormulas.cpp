/*
 * Turns levels and table rows into money, rates and intervals. Factors are brought to thousandths,
 * multiplied as whole numbers and divided by 1000 again, so large amounts stay exact in BigInt.
 * Levels count from 1, where a term with level - 1 vanishes and leaves the base value. The
 * functions keep no state.
 */
#include "bath/BathFormulas.h"

#include <cmath>

#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_casherConfig.h"
#include "config/bath/bath_houseConfig.h"
#include "config/bath/bath_passengersConfig.h"
#include "framework/Math_F.h"
#include "shell/MinerBigInt.h"

namespace BathFormulas {
BigInt Scaled(const BigInt& amount, float factor) {
    return factor == 1 ? amount : amount * Math_F::FloatToInt1000(factor) / 1000;
}
int DurationMS(float perMinute) { return Math_F::FloatToInt1000(60 / perMinute); }

BigInt ServiceIncome(const bath_buildupCell& cell, int inComeLv, float incomeRatio, const BigInt& bandProfit,
                     const BigInt& stageProfit, std::span<const float> decorations) {
    // Growth is linear: with pricen 0.5, level 3 gives 0.5 * 2 + 1 = 2, twice the base price.
    const float growth = cell.pricen * float(inComeLv - 1) + 1;
    BigInt income =
        Scaled(cell.pricebase * Math_F::FloatToInt1000(growth) / 1000, incomeRatio) * bandProfit * stageProfit;
    // Each factor is applied and cut in turn; multiplying the factors together first could change
    // the last coins.
    for (const float factor : decorations) income = Scaled(income, factor);
    return income;
}

BigInt ServiceIncomeFee(const bath_buildupCell& cell, int inComeLv, float discount) {
    return Scaled(cell.costbase * BigIntHelper::Pow1000(cell.costn, float(inComeLv - 1)) / 1000, discount);
}

float ServicePerMinute(const bath_buildupCell& cell, int cdLv, float permanent) {
    const float rate = cell.efficiencybase * (cell.efficiencyn * float(cdLv - 1) + 1);
    return permanent == 1 ? rate : rate * permanent;
}

BigInt ServiceSpeedFee(const bath_buildupCell& cell, int cdLv) {
    // The exponent is cdLv itself, so level 1 already pays one growth step, unlike in
    // CheckOutSpeedFee.
    return cell.efficiencycostbase * BigIntHelper::Pow1000(cell.efficiencycostn, float(cdLv)) / 1000;
}

float CheckOutPerMinute(const bath_casherCell& cell, int cdLv, float permanent) {
    const float rate = cell.casherefficiencyn * float(cdLv - 1) + float(cell.casherefficiencybase);
    return permanent == 1 ? rate : rate * permanent;
}

BigInt CheckOutSpeedFee(const bath_casherCell& cell, int cdLv) {
    return BigInt(cell.cashercostbase) * BigIntHelper::Pow1000(cell.cashercostn, float(cdLv - 1)) / 1000;
}

float ArrivalsPerMinute(int cdLv, float passengerRatio) {
    const bath_passengersCell& cell = *bath_passengersConfig::getInstace().getCell(0);
    return passengerRatio * (cell.pn * float(cdLv - 1) + float(cell.pnb));
}

BigInt ArrivalFee(int cdLv) {
    const int base = bath_passengersConfig::getInstace().getCell(0)->costn, exponent = cdLv + 1;
    const double power = std::pow(double(base), double(exponent));
    // An int64_t ends just below 2^63, so larger powers go through Pow1000. That result is a
    // thousandfold, and / 10 leaves the same factor 100. With base 3, level 1 costs 3^2 * 100 =
    // 900.
    if (power < 9223372036854775808.0) return BigInt(int64_t(power)) * 100;
    return BigIntHelper::Pow1000(float(base), float(exponent)) / 10;
}

int LockerPlaces(int numServiceLv, float permanent) {
    // The permanent bonus adds whole places here instead of multiplying. The level must have a row
    // in the table.
    return bath_houseConfig::getInstace().getCell(numServiceLv)->number + int(permanent);
}

BigInt LockerFee(int numServiceLv) {
    const bath_houseCell* next = bath_houseConfig::getInstace().getCell(numServiceLv + 1);
    return next ? next->cost : BigInt();
}

BigInt PerMinute(const BigInt& income, float customers) { return income * BigInt(double(customers * 1000)) / 1000; }
}  // namespace BathFormulas
