/*
 * Turns a tap on the stage into a BathSceneClicked message with the tag's click type and building.
 * Tick hands the camera to the tap finder only once the stage is initialized, and passes a hit to
 * OnTap. While the forced guide runs, OnTap lets through only what the tutorial allows; otherwise
 * a hit with a tag goes straight to OnCliked, and one without a tag is ignored.
 */
#include "bath/BathSceneClick.h"

#include "camera/BathSceneClickTag.h"
#include "camera/EasyCameraMove.h"
#include "engine/Collider.h"
#include "engine/Node.h"
#include "shell/LoadingMgr.h"
#include "ui/bath/GuideManager.h"

void BathSceneClick::Tick(int) {
    const EasyCameraMove* stage = EasyCameraMove::GetInstance();
    const Collider* hit = tap.Find(stage && stage->IsInitialized() ? stage->CurrentCamera() : nullptr);
    if (hit) OnTap(hit->GetNode().Get<BathSceneClickTag>());
}

void BathSceneClick::OnTap(const BathSceneClickTag* tag) const {
    const LoadingMgr* boot = LoadingMgr::Inst();
    const GuideManager& guide = GuideManager::Instance();
    if (boot && boot->isExcuteGuide && !guide.ForceGuideFinished()) {
        if (!guide.IsCanClickSceneArea()) return;
        if (guide.guideCell && guide.guideCell->guideType == GuideType_Enum::sceneEvent) {
            // Only the building that the tutorial waits for, or the arrow over it, which alone has no tag.
            const BathSceneClickTagManager& tags = BathSceneClickTagManager::GetInstance();
            const Node* awaited = tags.GetTagTrans(std::stoi(guide.guideCell->targetName));
            if (!awaited || (tag && &tag->GetNode() != awaited)) return;
            // The tap may have hit the arrow, which leaves tag null, so the tag is taken again
            // from the awaited building itself.
            tag = awaited->Get<BathSceneClickTag>();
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
