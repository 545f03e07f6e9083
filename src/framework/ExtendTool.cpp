/*
 * Turns big amounts into short text and back, and converts between directions and Euler angles in
 * degrees. GetFormatCoin and FormatUnitToNumber share the units table and both rely on its order.
 * Amounts stay BigInt throughout, so scaling and rounding are exact integer arithmetic. Both
 * FormatCoin overloads get their text from Connected and differ just in the widget that shows it.
 */
#include "framework/ExtendTool.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/ui/InputField.h"
#include "framework/Math_F.h"

namespace ExtendTool {
namespace {
struct Unit {
    int zeros;
    std::string_view suffix;
};
// Largest first, so that formatting stops at the largest unit that fits. Reading needs "ab" ahead
// of "b", or "5ab" would be taken for a number ending in "b".
constexpr Unit units[] = {{26, "ae"}, {24, "ad"}, {21, "ac"}, {18, "ab"}, {15, "aa"},
                          {12, "t"},  {9, "b"},   {6, "m"},   {3, "k"}};

BigInt PowerOfTen(int exponent) { return BigInt(10).Pow(unsigned(exponent)); }

// digits / 10^shift with so many decimals; halves are rounded away from zero.
std::string Rounded(const BigInt& digits, int shift, int decimals) {
    const BigInt divisor = PowerOfTen(shift), size = digits.Sign() < 0 ? -digits : digits;
    // Adding half the divisor rounds the quotient; doubling both sides keeps that half whole.
    // 1234567 with shift 6 and 2 decimals: 247913400 / 2000000 = 123, later "1.23".
    std::string text = ((size * PowerOfTen(decimals) * 2 + divisor) / (divisor * 2)).ToString();
    // Leaves at least one digit before the point: "5" with 2 decimals becomes "005", then "0.05".
    text.insert(0, size_t(std::max(0, decimals + 1 - int(text.size()))), '0');
    // Checked after rounding, so that a small negative amount does not become "-0".
    const bool isZero = text.find_first_not_of('0') == text.npos;
    if (decimals > 0) text.insert(text.size() - size_t(decimals), ".");
    return digits.Sign() < 0 && !isZero ? "-" + text : text;
}

std::string Connected(const Decimal& coin, int fixNum, const std::optional<std::string>& text, bool forward) {
    const std::string amount = GetFormatCoin(coin, fixNum);
    return forward ? amount + text.value_or("") : text.value_or("") + amount;
}
}  // namespace

Vec3 AngleToForward(Vec3 Angle) { return Math_F::Normalized(RotationOf(Angle) * Vec3(0, 0, 1)); }
Vec3 ForwardToAngle(Vec3 Forward) { return Forward == Vec3(0) ? Vec3(0) : Node::EulersOf(Node::LookRotation(Forward)); }
Vec3 AngleBetween180(Vec3 vAngle) {
    // At most one turn is taken off: 270 becomes -90, while 180 stays.
    for (int axis = 0; axis < 3; axis++)
        if (vAngle[axis] > 180) vAngle[axis] -= 360;
    return vAngle;
}
Vec3 AngleTo360(Vec3 vAngle) {
    for (int axis = 0; axis < 3; axis++)
        if (vAngle[axis] < 0) vAngle[axis] += 360;
    return vAngle;
}
Vec3 ForwardRotateAngle(Vec3 vCurDir, float dgree, Vec3 Axis) {
    // The degrees are shared out over the Euler angles by the axis: 90 about (0, 1, 0) adds 90 to
    // the y angle.
    return AngleToForward(ForwardToAngle(vCurDir) + Math_F::Normalized(Axis) * dgree);
}
bool CheckInFrontOfMe(const Node& Trans, const Node& Target) {
    // Positive means less than 90 degrees off the forward direction; a target at the same position
    // has no direction and gives false.
    return glm::dot(Trans.Forward(), Math_F::TwoPositionDir(Trans.Position(), Target.Position())) > 0;
}
void ChangeLayer(Node& obj, int Layer) {
    obj.SetLayer(Layer);
    for (int i = 0; i < obj.ChildCount(); i++) ChangeLayer(*obj.Child(i), Layer);
}

std::string GetFormatCoin(const Decimal& coin, int fixNum) {
    // The threshold includes the stored decimals: digits 1234567 with 0 decimals fall short of "b"
    // but reach "m".
    for (const Unit& unit : units)
        if (coin.digits >= PowerOfTen(unit.zeros + coin.decimals))
            return Rounded(coin.digits, unit.zeros + coin.decimals, std::max(fixNum, 0)) + std::string(unit.suffix);
    return Rounded(coin.digits, coin.decimals, 0);
}

Decimal FormatUnitToNumber(std::string_view value) {
    int zeros = 0;
    for (const Unit& unit : units)  // those of two letters come first
        if (value.ends_with(unit.suffix)) {
            zeros = unit.zeros;
            value.remove_suffix(unit.suffix.size());
            break;
        }
    const size_t point = std::min(value.find('.'), value.size());
    std::string digits(value.substr(0, point));
    if (point < value.size()) digits += value.substr(point + 1);
    // Without a point this is 0. "1.5k" has digits 15 and 1 decimal, so two of its three zeros
    // remain and give 1500; "1.2345k" uses up all three and keeps 1 decimal, 1234.5.
    const int decimals = int(digits.size() - point);
    return {BigInt(digits) * PowerOfTen(std::max(0, zeros - decimals)), std::max(0, decimals - zeros)};
}

void FormatDistance(Text& text, float distance) { text.SetText(fmt::format("{}m", Math_F::FloatToInt(distance))); }
void FormatCoin(Text& text, const Decimal& coin, int fixNum, const std::optional<std::string>& ConnectStr,
                bool forward) {
    text.SetText(Connected(coin, fixNum, ConnectStr, forward));
}
void FormatCoin(InputField& text, const Decimal& coin, int fixNum, const std::optional<std::string>& ConnectStr,
                bool forward) {
    text.SetText(Connected(coin, fixNum, ConnectStr, forward));
}
}  // namespace ExtendTool
