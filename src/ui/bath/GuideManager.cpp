#include "ui/bath/GuideManager.h"

#include "shell/GlobalDataManager.h"

namespace {
bool IsPast(GuideStage_Enum stage) { return PlayerData().guideStage > int(stage); }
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
