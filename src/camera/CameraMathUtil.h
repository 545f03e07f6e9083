#pragma once
#include <utility>

#include "engine/Chance.h"
#include "engine/draw/SceneView.h"

class Camera;
class Collider;

// The ground, or a plane at some height over it.
struct Plane {
    Vec3 normal{0, 1, 0};
    float distance = 0;
};

// Geometry and numbers for the stage camera.
namespace CameraMathUtil {
// Where the line of the ray reaches the height of the plane. The ray must not run along it.
Vec3 GetPointInPlane(const Ray& ray, const Plane& plane);
Vec3 GetPointInPlane(const Camera& camera, Vec2 screenPoint, const Plane& plane);

// Nobody calls these yet.
bool IsPointInOABB(Vec3 point, const Collider& box);  // a point on a face is outside

// The area under f, by trapezoids.
template <class F>
float Integrate(F&& f, float x_low, float x_high, int N_steps) {
    const float h = (x_high - x_low) / float(N_steps);
    const float first = f(x_low);
    float sum = (first + f(x_high)) * 0.5f;
    for (int i = 1; i < N_steps; i++) sum += f(x_low + float(i) * h);
    return h * sum;
}
template <class Curve>
float IntegrateCurve(const Curve& curve, float startTime, float endTime, int steps) {
    return Integrate([&](float time) { return curve.Evaluate(time); }, startTime, endTime, steps);
}

template <class List>
void Shuffle(List& list) {
    using std::swap;
    for (int i = 0, count = int(list.size()); i < count; i++) swap(list[i], list[Chance::Rules().Int(i, count)]);
}
}  // namespace CameraMathUtil
