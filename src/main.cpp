/*
 * Hands the shared Program a set of hooks and lets it run. The options pick the game and its saved
 * data, set up adverts, event file and guide, and the remaining hooks answer for texts, building
 * places and the save text.
 */
#include "bath/BathGame.h"
#include "crossroad/CrossRoadGame.h"
#include "engine/Platform.h"
#include "engine/Program.h"
#include "Games.h"
#include "platform/AnalyticsSink.h"
#include "platform/LocalAdverts.h"
#include "shell/Game.h"
#include "shell/GlobalDataManager.h"
#include "shell/I18N.h"
#include "shell/LoadingMgr.h"
#include "shell/ZooGameLoader.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooGame.h"

namespace {
// Any name other than crossroad or zoo, a misspelt one too, gives the bath game. Crossroad and zoo
// share one prefs name.
PlayedGame Choose(const Options& options) {
    if (options.game == "crossroad") return {CrossRoadGame::title, std::string(PlayerData::prefsName)};
    if (options.game == "zoo") return {ZooGame::title, std::string(PlayerData::prefsName)};
    return {BathGame::title, std::string(BathPlayerData::prefsName)};
}

void Prepare(const Options& options) {
    RegisterGames(options.game, options.stage);
    UseLocalAdverts(options.ads);
    AnalyticsSink::Get().SetFile(options.events);
    LoadingMgr::isGuideRefused = options.noTutorial;
}
}  // namespace

int main(int count, char** arguments) {
    const Program program{
        .firstScene = "boot",
        .game = Choose,
        .prepare = Prepare,
        .soon = ZooGameLoader::FirstAssets,
        .text =
            [](const std::string& key, const std::string& about) {
                return I18N(I18N::ChooseLanguage({}, Platform::SystemLanguage())).GetL10N(key, about);
            },
        .view = {.placeOf = [](int building) { return Game::Current().PlaceOf(building); },
                 .saveText = [] { return Game::Current().SaveText(); }},
    };
    return program.Run(count, arguments);
}
