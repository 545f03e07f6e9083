#include "bath/BathSceneClick.h"

#include <algorithm>

#include "camera/BathSceneClickTag.h"
#include "camera/EasyCameraMove.h"
#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Input.h"
#include "engine/Node.h"
#include "engine/Window.h"
#include "shell/LoadingMgr.h"
#include "ui/bath/GuideManager.h"

void BathSceneClick::Tick(int) { Tick_Normal(); }

void BathSceneClick::Tick_Normal() {
    constexpr float farthestTap = 10;  // squared, in reference pixels
    if (Input::IsOverInterface(0)) return;
    if (Input::PointerDown()) lastFingerDownPos = Input::PointerPosition();
    if (!Input::PointerUp()) return;
    const Vec2 perPixel = Vec2(Window::referenceSize) / Camera::ScreenSize();
    const Vec2 way = (Input::PointerPosition() - lastFingerDownPos) * std::max(perPixel.x, perPixel.y);
    if (glm::dot(way, way) > farthestTap) return;

    const EasyCameraMove* stage = EasyCameraMove::GetInstance();
    if (!stage || !stage->IsInitialized()) return;
    const Collider* hit = Collider::Raycast(stage->CurrentCamera()->ScreenPointToRay(Input::PointerPosition()));
    if (hit) OnTap(hit->GetNode().Get<BathSceneClickTag>());
}

void BathSceneClick::OnTap(const BathSceneClickTag* tag) const {
    const LoadingMgr* boot = LoadingMgr::Inst();
    const GuideManager& guide = GuideManager::Instance();
    if (boot && boot->isExcuteGuide && !guide.ForceGuideFinished()) {
        if (!guide.IsCanClickSceneArea()) return;
        if (guide.guideCell && guide.guideCell->guideType == GuideType_Enum::sceneEvent) {
            // Only the building that the tutorial waits for.
            if (!tag || std::to_string(int(tag->building)) != guide.guideCell->targetName) return;
            OnCliked(*tag);
            Send(GameMessageDefine::EnterNextGuideByClickSceneArea, {int(tag->building)});
            return;
        }
    }
    if (tag) OnCliked(*tag);
}

void BathSceneClick::OnCliked(const BathSceneClickTag& tag) {
    Send(GameMessageDefine::BathSceneClicked, {tag.clickedType, tag.building});
}
