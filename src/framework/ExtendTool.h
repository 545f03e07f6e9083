#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/BigInt.h"
#include "engine/Node.h"

class InputField;
class Text;

// Directions, layers, and amounts in words of their own: lower-case suffixes and rounded decimals. The pages of the
// game show amounts with MinerBigInt.
namespace ExtendTool {
template <class T>
T* AddMissingComponent(Node& obj) {
    T* known = obj.Get<T>();
    return known ? known : obj.Add<T>();
}

// Nobody calls these yet.
Vec3 AngleToForward(Vec3 Angle);    // degrees
Vec3 ForwardToAngle(Vec3 Forward);  // zero for no direction
Vec3 AngleBetween180(Vec3 vAngle);
Vec3 AngleTo360(Vec3 vAngle);
Vec3 ForwardRotateAngle(Vec3 vCurDir, float dgree, Vec3 Axis);
bool CheckInFrontOfMe(const Node& Trans, const Node& Target);
void ChangeLayer(Node& obj, int Layer);  // with all below it

// digits / 10^decimals
struct Decimal {
    BigInt digits;
    int decimals = 0;
};
std::string GetFormatCoin(const Decimal& coin, int fixNum);  // "1.23m" with fixNum decimals; whole below 1000
Decimal FormatUnitToNumber(std::string_view value);          // reads that; throws on anything else

void FormatDistance(Text& text, float distance);  // "12m"
// ConnectStr stands behind the amount, or before it when `forward` is false.
void FormatCoin(Text& text, const Decimal& coin, int fixNum, const std::optional<std::string>& ConnectStr = {},
                bool forward = true);
void FormatCoin(InputField& text, const Decimal& coin, int fixNum, const std::optional<std::string>& ConnectStr = {},
                bool forward = true);
}  // namespace ExtendTool
