/*
 * Meets rays with level planes and tests points against turned boxes.
 */
#include "camera/CameraMathUtil.h"

#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Node.h"

Vec3 CameraMathUtil::GetPointInPlane(const Ray& ray, const Plane& plane) {
    const float height = plane.normal.y * plane.distance;
    // From height 10 with direction.y -0.5 down to height 0, the point lies 20 directions along
    // the ray.
    return ray.origin - ray.direction / ray.direction.y * (ray.origin.y - height);
}

Vec3 CameraMathUtil::GetPointInPlane(const Camera& camera, Vec2 screenPoint, const Plane& plane) {
    return GetPointInPlane(camera.ScreenPointToRay(screenPoint), plane);
}

// In the box's own space its turn drops out, leaving three comparisons with half the size.
bool CameraMathUtil::IsPointInOABB(Vec3 point, const Collider& box) {
    const Vec3 inside = glm::abs(box.GetNode().InverseTransformPoint(point) - box.centre);
    return glm::all(glm::lessThan(inside, box.size / 2.0f));
}
