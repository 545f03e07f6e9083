/*
 * Shortens long decimal numbers to their leading digits and a suffix for their size, and raises a
 * factor to a power through its logarithm.
 */
#include "shell/MinerBigInt.h"

#include <cmath>
#include <stdexcept>

std::string MinerBigInt::ToDisplay(std::string_view decimal) {
    constexpr size_t group = 3, decimals = 2;
    constexpr std::string_view suffixes = " KMBT";
    if (decimal.empty()) return "0";
    const size_t length = decimal.size();
    if (length <= group) return std::string(decimal);
    // One to three digits stand before the point: 1234567 has 7, so head is 1, the text 1.23 and,
    // with 3 groups, the suffix M.
    const size_t head = length % group ? length % group : group;
    std::string text(decimal.substr(0, head));
    text += '.';
    text += decimal.substr(head, decimals);
    const size_t groups = (length + group - 1) / group;
    if (groups <= suffixes.size()) return text + suffixes[groups - 1];
    // Past T come pairs of letters: 16 digits make 6 groups and end in aa, 19 digits in ab.
    const size_t letters = groups - suffixes.size() - 1;
    text += char('a' + letters / 26 % 26);
    text += char('a' + letters % 26);
    return text;
}

std::string MinerBigInt::ToDisplay(const BigInt& value) {
    if (value.Sign() < 0) return "-" + ToDisplay((-value).ToString());
    return ToDisplay(value.ToString());
}

BigInt BigIntHelper::Pow1000(float f, float p) {
    const float exponent = float(std::log10(double(f))) * p;
    // The whole part becomes an exact power of ten; only the fraction passes through floating
    // point.
    const int whole = int(exponent);
    if (whole < 0) throw std::invalid_argument("a fee can't shrink by a power of ten");
    const auto digits = int64_t(std::pow(10.0, double(exponent) - whole) * 1000.0);
    return BigInt(10).Pow(unsigned(whole)) * BigInt(digits);
}
