#include "ui/bath/GuideManager.h"

#include "bath/SceneStaticData.h"
#include "engine/Log.h"
#include "shell/GlobalDataManager.h"

namespace {
bool IsPast(GuideStage_Enum stage) { return BathPlayer().guideStage > int(stage); }
}  // namespace

GuideManager& GuideManager::Instance() {
    static GuideManager instance;
    return instance;
}

bool GuideManager::ForceGuideFinished() const { return IsPast(GuideStage_Enum::Stage_7); }
bool GuideManager::CanStartTaskGuide() const { return IsPast(GuideStage_Enum::Stage_6); }
bool GuideManager::CanStartCameraFocus() const { return IsPast(GuideStage_Enum::Stage_8); }

bool GuideManager::IsCanClickSceneArea() const {
    return !guideCell || guideCell->guideType == GuideType_Enum::sceneEvent || ForceGuideFinished();
}

void GuideManager::ShowGuide(int stage, int step) {
    isGuiding = true;
    currStage = stage;
    currStep = step;
    guideCell = nullptr;
    for (const auto& [key, cell] : bath_guideConfig::getInstace().AllData)
        if (!guideCell && cell.stage == stage && cell.step == step) guideCell = &cell;
    if (!guideCell) Log::Error("未找到引导配置数据");
}

void GuideManager::EnterNextGuideFromScene(int val) {
    if (!guideCell) return;
    const bool isAwaited =
        guideCell->targetName == std::to_string(val) && (guideCell->guideType == GuideType_Enum::arriveEvent ||
                                                         guideCell->eventType == GuideEvent_Enum::CheckOutFinish);
    if (val == anyStep || isAwaited) ShowGuide(currStage, currStep + 1);
}

void GuideManager::EnterNextGuideFromSceneClick(int building) {
    if (!guideCell || guideCell->guideType != GuideType_Enum::sceneEvent) return;
    if (guideCell->targetName != std::to_string(building)) return;
    GlobalData().sceneStaticData->RefreshArrowObj(false, Vec3(0));
    ShowGuide(currStage, currStep + 1);
}

void GuideManager::BeginNewStageGuideFromScene(int stage) {
    int& reached = BathPlayer().guideStage;
    if (isGuiding || stage != reached) return;
    if (reached == int(GuideStage_Enum::Stage_9) && BathPlayer().GetNumScene() >= 2)
        reached = int(GuideStage_Enum::Finish);
    else
        ShowGuide(reached, 1);
}
