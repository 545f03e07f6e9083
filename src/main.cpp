#include "camera/BathSceneClickTag.h"
#include "engine/Program.h"
#include "platform/AnalyticsSink.h"
#include "platform/LocalAdverts.h"
#include "shell/GameComponents.h"
#include "shell/GlobalDataManager.h"
#include "shell/LoadingMgr.h"

namespace {
void Prepare(const Options& options) {
    RegisterGameComponents();
    UseLocalAdverts(options.ads);
    AnalyticsSink::Get().SetFile(options.events);
    LoadingMgr::isGuideRefused = options.noTutorial;
}

std::optional<Vec3> PlaceOf(int building) {
    const BathSceneClickTagManager& tags = BathSceneClickTagManager::GetInstance();
    return tags.GetTagTrans(building) ? std::optional(tags.GetTagCenter(building)) : std::nullopt;
}
}  // namespace

int main(int count, char** arguments) {
    const Program program{
        .title = "Bath House",
        .firstScene = "boot",
        .saveKey = std::string(BathPlayerData::prefsName),
        .prepare = Prepare,
        .view = {.placeOf = PlaceOf, .saveText = [] { return PlayerData().ToText(); }},
    };
    return program.Run(count, arguments);
}
