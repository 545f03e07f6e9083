/*
 * Converts numbers and times, draws by weight and computes geometry, keeping no state of its own;
 * chance comes from Chance::Rules and the time of day from Clock. The weighted picks all rest on
 * Draw, which reports a miss as -1, and PickWeighted alone replaces a miss by an entry. Polygons
 * are lists of corners in which the last one joins the first, hence the modulo in their loops.
 */
#include "framework/Math_F.h"

#include <fmt/format.h>

#include <algorithm>
#include <climits>
#include <cmath>

#include "engine/Chance.h"
#include "engine/Time.h"

namespace Math_F {
namespace {
int Truncated(double val) {
    // Clamped before the cast, because converting a double outside the range of int is undefined.
    // NaN fails both comparisons and becomes 0.
    return val >= INT_MAX ? INT_MAX : val <= INT_MIN ? INT_MIN : std::isnan(val) ? 0 : int(val);
}

// Lays the weights end to end as shares of 1 and finds the share that the drawn number falls into.
// Weights 1 and 3 cover 0 to 0.25 and 0.25 to 1, so 0.5 picks index 1. An empty list gives -1, and
// so do weights that are all 0: their shares are NaN, which no comparison accepts.
template <class T>
int Draw(std::span<const T> weights) {
    float total = 0, from = 0;
    for (const T weight : weights) total += float(weight);
    const float drawn = Chance::Rules().Float();
    for (size_t i = 0; i < weights.size(); i++) {
        const float next = from + float(weights[i]) / total;
        if (from <= drawn && drawn < next) return int(i);
        from = next;
    }
    return -1;
}

// Returns the weight, not its index, which would refer to the sorted order.
template <class T>
T DrawSorted(std::vector<T>& weights) {
    std::ranges::sort(weights);
    const int index = Draw(std::span<const T>(weights));
    return index < 0 ? T(-1) : weights[size_t(index)];
}

// The sign is written apart because a width of 2 would count it: -5 gives "-05", not "-5".
std::string TwoDigits(int part) { return fmt::format("{}{:02}", part < 0 ? "-" : "", std::abs(part)); }
}  // namespace

int FloatToInt(float val) { return Truncated(val); }
int FloatToInt1000(float val) { return Truncated(double(val) * 1000.0); }
float IntToFloat_SToHr(int val) { return float(val) / 3600.0f; }

std::string OnDounbleToFormatTime_Minute(int seconds) {
    return TwoDigits(seconds / 60 % 60) + ":" + TwoDigits(seconds % 60);
}
std::string OnDounbleToFormatTime_Anhour(int seconds) {
    // 90061 seconds are 25 hours, 1 minute and 1 second, shown as "01:01:01".
    return TwoDigits(seconds / 3600 % 24) + ":" + OnDounbleToFormatTime_Minute(seconds);
}
// A day in milliseconds less the time gone by; the clock counts in units of 100 ns, 10000 to the
// millisecond.
int64_t GetRemainTime_ToRefreshTime() { return 86400000 - Clock::SinceMidnight() / 10000; }
std::string OnDounbleToFormatTime_ToRefreshTime() {
    return OnDounbleToFormatTime_Anhour(int(GetRemainTime_ToRefreshTime() / 1000));
}

int TableProbability(std::span<const float> weights) { return Draw(weights); }
float TableProbability(std::vector<float>& weights) { return DrawSorted(weights); }
int TableProbability(std::vector<int>& weights) { return DrawSorted(weights); }
int TableProbability(const std::vector<int>& weights, int& index) {
    const int drawn = Draw(std::span<const int>(weights));
    // On a miss the caller's index stays as it was.
    if (drawn < 0) return -1;
    index = drawn;
    return weights[size_t(drawn)];
}
int PickWeighted(std::span<const float> weights) {
    const int drawn = Draw(weights);
    if (drawn >= 0) return drawn;
    // A draw can miss the end of the last share. The last entry with a weight then takes it, so
    // one of weight 0 is not picked: {2, 0} gives index 0.
    for (int i = int(weights.size()) - 1; i >= 0; i--)
        if (weights[size_t(i)] > 0) return i;
    return -1;
}

Vec2 Vector3_2D(Vec3 v) { return {v.x, v.z}; }
Vec3 Normalized(Vec3 v) {
    const float length = glm::length(v);
    // Shorter vectors count as having no direction, which avoids dividing by almost nothing.
    return length > 0.00001f ? v / length : Vec3(0);
}
Vec3 GetIntersectWithLineAndPlane(Vec3 point, Vec3 direct, Vec3 planeNormal, Vec3 planePoint) {
    const Vec3 d = Normalized(direct);
    // The quotient is the distance along d: from height 10 straight down to the ground it is -10 /
    // -1 = 10. The line must not be parallel to the plane, or the divisor is 0; a negative result
    // lies behind the point.
    return point + d * (glm::dot(planePoint - point, planeNormal) / glm::dot(d, planeNormal));
}
Vec3 GetIntersectWithLineAndGround(Vec3 point, Vec3 direct) {
    // The ground is the plane y = 0; the x of 1 has no effect, since the normal picks out y alone.
    return GetIntersectWithLineAndPlane(point, direct, {0, 1, 0}, {1, 0, 0});
}
Vec3 RandomInsideCircle(Vec3 orgPos, float radius) {
    // The y of the flat disc becomes z, so the height stays that of the centre.
    const Vec2 p = Chance::Rules().InsideUnitCircle() * radius;
    return {orgPos.x + p.x, orgPos.y, orgPos.z + p.y};
}
bool ApproximateNumber(float a, float b, float approximateValue) { return std::abs(a - b) <= approximateValue; }
bool Approximate2D(Vec2 a, Vec2 b, float value) {
    return ApproximateNumber(a.x, b.x, value) && ApproximateNumber(a.y, b.y, value);
}
bool Approximate3D(Vec3 a, Vec3 b, float value) {
    return ApproximateNumber(a.x, b.x, value) && ApproximateNumber(a.y, b.y, value) &&
           ApproximateNumber(a.z, b.z, value);
}
Vec3 TwoPositionDir(Vec3 sour, Vec3 dest) { return Normalized(dest - sour); }
// Both directions must have length 1. The angle runs from 0 to PI and does not tell the side.
float TwoDirYRadian(Vec3 sour, Vec3 dest) { return std::acos(glm::dot(sour, dest)); }
float TwoDirYAngle(Vec3 sour, Vec3 dest) { return RadianToAngle(TwoDirYRadian(sour, dest)); }
float RadianToAngle(float radian) { return radian * 180 / PI; }
float AngleToRadian(float angle) { return PI * angle / 180; }

bool IsPointInPolygon(Vec2 p, const std::vector<Vec2>& vertexs) {
    // Flips at each side crossed on the way from p towards larger x; an odd number means inside.
    // In a square from 0 to 2, the point (1, 1) crosses just the side at x = 2.
    bool inside = false;
    for (size_t i = 0; i < vertexs.size(); i++) {
        const Vec2 a = vertexs[i], b = vertexs[(i + 1) % vertexs.size()];
        // A horizontal side fails both tests, so the division below never has a divisor of 0.
        if ((a.y < p.y && b.y > p.y) || (a.y > p.y && b.y < p.y))
            inside ^= a.x + (p.y - a.y) * (b.x - a.x) / (b.y - a.y) > p.x;
    }
    return inside;
}

float PointToLineDistanceSqr2D(Vec2 point, Vec2 linePoint1, Vec2 linePoint2, Vec2& cross) {
    // The line is endless, so the foot may lie beyond either point. If both points coincide, u is
    // zero and the distance is that to linePoint1.
    const Vec2 u = Vec2(Normalized(Vec3(linePoint2 - linePoint1, 0))), way = point - linePoint1;
    const float t = glm::dot(way, u);
    cross = linePoint1 + u * t;
    // Pythagoras: for (3, 4) and the x axis from 0, 25 - 9 = 16.
    return glm::dot(way, way) - t * t;
}
float PointToLineDistance2D(Vec2 point, Vec2 linePoint1, Vec2 linePoint2) {
    Vec2 cross;
    return std::sqrt(PointToLineDistanceSqr2D(point, linePoint1, linePoint2, cross));
}
float PointToLineDistance3D(Vec3 point, Vec3 linePoint1, Vec3 linePoint2) {
    const Vec3 way = point - linePoint1;
    const float t = glm::dot(way, Normalized(linePoint2 - linePoint1));
    return std::sqrt(glm::dot(way, way) - t * t);
}

Vec2 GetClosestCrossPoint(Vec2 p, const std::vector<Vec2>& vertexs) {
    Edge nearest;
    return GetClosestCrossPoint(p, vertexs, nearest);
}
Vec2 GetClosestCrossPoint(Vec2 p, const std::vector<Vec2>& vertexs, Edge& nearest) {
    // With no corners, the caller gets this empty edge and the zero point.
    nearest = {};
    Vec2 closest(0);
    float least = INFINITY;
    for (size_t i = 0; i < vertexs.size(); i++) {
        const size_t next = (i + 1) % vertexs.size();
        Vec2 cross;
        const float distance = PointToLineDistanceSqr2D(p, vertexs[i], vertexs[next], cross);
        // Of equally near sides, the first one stays.
        if (distance >= least) continue;
        least = distance;
        closest = cross;
        nearest = {vertexs[i], int(i), vertexs[next], int(next)};
    }
    return closest;
}
}  // namespace Math_F
