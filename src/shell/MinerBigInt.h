#pragma once
#include <string>
#include <string_view>

#include "engine/BigInt.h"

// Large amounts as players read them: 999, 1.00K, 1.99M, 12.34aa. Digits are cut, never rounded.
namespace MinerBigInt {
std::string ToDisplay(const BigInt& value);
std::string ToDisplay(std::string_view decimal);  // of an amount that is not negative
}  // namespace MinerBigInt
namespace BathBigInt = MinerBigInt;

namespace BigIntHelper {
// Near f to the power p, times 1000, with four significant digits. All fees grow by it, so its steps are part of the
// prices: the logarithm is rounded to single precision.
BigInt Pow1000(float f, float p);
}  // namespace BigIntHelper

// The power of a decimal factor as an exact fraction.
struct ComputePowFloatToBigInteger {
    BigInt str_numerator, str_denominator;
    BigInt Of(const BigInt& amount) const { return amount * str_numerator / str_denominator; }
};
