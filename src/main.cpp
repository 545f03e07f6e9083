#include "engine/Program.h"
#include "Games.h"
#include "platform/AnalyticsSink.h"
#include "platform/LocalAdverts.h"
#include "shell/Game.h"
#include "shell/GlobalDataManager.h"
#include "shell/LoadingMgr.h"

namespace {
void Prepare(const Options& options) {
    RegisterGames();
    UseLocalAdverts(options.ads);
    AnalyticsSink::Get().SetFile(options.events);
    LoadingMgr::isGuideRefused = options.noTutorial;
}
}  // namespace

int main(int count, char** arguments) {
    const Program program{
        .title = "Bath House",
        .firstScene = "boot",
        .saveKey = std::string(BathPlayerData::prefsName),
        .prepare = Prepare,
        .view = {.placeOf = [](int building) { return Game::Current().PlaceOf(building); },
                 .saveText = [] { return Game::Current().SaveText(); }},
    };
    return program.Run(count, arguments);
}
