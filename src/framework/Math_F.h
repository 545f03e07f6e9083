#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <vector>

#include "engine/Vec.h"

// Times, weighted picks and geometry for the whole game.
namespace Math_F {
inline constexpr float PI = 3.1415927f;

int FloatToInt1000(float val);                          // seconds to whole milliseconds; the float is widened first
std::string OnDounbleToFormatTime_Minute(int seconds);  // "02:05"; whole hours are dropped
std::string OnDounbleToFormatTime_Anhour(int seconds);  // "01:02:05"; whole days are dropped
int64_t GetRemainTime_ToRefreshTime();                  // milliseconds until the next local midnight

// Draws an entry by weight. -1: none has a weight above 0.
int PickWeighted(std::span<const float> weights);

Vec2 Vector3_2D(Vec3 v);
Vec3 Normalized(Vec3 v);  // the zero vector for one without length
Vec3 RandomInsideCircle(Vec3 orgPos, float radius);
bool ApproximateNumber(float a, float b, float approximateValue);
bool Approximate3D(Vec3 a, Vec3 b, float approximateValue);
Vec3 TwoPositionDir(Vec3 sour, Vec3 dest);
Vec3 GetIntersectWithLineAndGround(Vec3 point, Vec3 direct);
bool IsPointInPolygon(Vec2 p, const std::vector<Vec2>& vertexs);

// Nobody calls these yet.
int FloatToInt(float val);  // toward zero
float IntToFloat_SToHr(int val);
std::string OnDounbleToFormatTime_ToRefreshTime();
// Other draws by weight. One of exactly 1 may fall behind the last entry and gives -1, too.
int TableProbability(std::span<const float> weights);
float TableProbability(std::vector<float>& weights);  // the weight itself; sorts the list
int TableProbability(std::vector<int>& weights);
int TableProbability(const std::vector<int>& weights, int& index);
Vec3 GetIntersectWithLineAndPlane(Vec3 point, Vec3 direct, Vec3 planeNormal, Vec3 planePoint);
bool Approximate2D(Vec2 a, Vec2 b, float approximateValue);
float TwoDirYRadian(Vec3 sour, Vec3 dest);
float TwoDirYAngle(Vec3 sour, Vec3 dest);
float RadianToAngle(float radian);
float AngleToRadian(float angle);
float PointToLineDistanceSqr2D(Vec2 point, Vec2 linePoint1, Vec2 linePoint2, Vec2& cross);
float PointToLineDistance2D(Vec2 point, Vec2 linePoint1, Vec2 linePoint2);
float PointToLineDistance3D(Vec3 point, Vec3 linePoint1, Vec3 linePoint2);
// A side of a polygon, with the numbers of its corners.
struct Edge {
    Vec2 lineStart{0};
    int idxStart = 0;
    Vec2 lineEnd{0};
    int idxEnd = 0;
};
Vec2 GetClosestCrossPoint(Vec2 p, const std::vector<Vec2>& vertexs);
Vec2 GetClosestCrossPoint(Vec2 p, const std::vector<Vec2>& vertexs, Edge& nearest);
}  // namespace Math_F
