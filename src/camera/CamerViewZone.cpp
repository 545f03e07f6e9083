/*
 * Turns the stage camera's view into the four points where its screen corners meet the ground. The
 * camera is fetched once FinishedInitCamera arrives; from then on the outline can be drawn, or its
 * corners computed for another camera position.
 */
#include "camera/CamerViewZone.h"

#include "camera/EasyCameraMove.h"
#include "engine/LineRenderer.h"
#include "engine/Node.h"
#include "framework/Math_F.h"

void CamerViewZone::Awake() { Listen(&CamerViewZone::OnFinishedInitCamera, {GameMessageDefine::FinishedInitCamera}); }

void CamerViewZone::OnFinishedInitCamera() { cam = EasyCameraMove::GetInstance()->CurrentCamera(); }

void CamerViewZone::DrawCamerZone() const {
    if (!cam) return;
    const auto [rr, lr, ld, rd] = CornersOf(cam->View());
    // The first corner comes again at the end to close the line.
    GetNode().Get<LineRenderer>()->SetPositions({rr, lr, ld, rd, rr});
}

CamerViewZone::Corners CamerViewZone::DrawCamerZone(Vec3 position) const {
    SceneView view = cam->View();
    // The casts keep the fraction: 1920 by 1080 gives 1.78, not 1.
    const float aspect = float(view.width) / float(view.height);
    constexpr float aside = 0.99608785f;
    view.position = position + Vec3(aside, 0, -(0.8509035f * aspect + aside / 2)) * view.halfHeight;
    return CornersOf(view);
}

CamerViewZone::Corners CamerViewZone::CornersOf(const SceneView& view) {
    const auto ground = [&](int x, int y) {
        const Ray ray = view.ScreenToRay({x, y});
        return Math_F::GetIntersectWithLineAndGround(ray.origin, ray.direction);
    };
    // Screen y grows upwards here: the full height gives the upper corners.
    return {ground(view.width, view.height), ground(0, view.height), ground(0, 0), ground(view.width, 0)};
}
