#pragma once
#include "config/bath/globalConfig.h"
#include "zoo/PlayerZoo.h"

// What the save knows of the cross-road game.
struct PlayerLittleGame {
    bool isFirst = true;  // until the first stage is won
    int stageID = 0;      // the last one that was won
    int strength = globalConfig::getInstace().MaxStrength;
    int64_t increaseStrengthTicks = 0;
    int64_t countDownTicks = 0;
    template <class V>
    static void Fields(V& v) {
        v("isFirst", &PlayerLittleGame::isFirst);
        v("stageID", &PlayerLittleGame::stageID);
        v("strength", &PlayerLittleGame::strength);
        v("increaseStrengthTicks", &PlayerLittleGame::increaseStrengthTicks);
        v("countDownTicks", &PlayerLittleGame::countDownTicks);
    }
};

// The saved zoo, and the cross-road game in it. The global data manager owns the one instance; all parts read and
// change it in place.
class PlayerData {
public:
    static constexpr std::string_view prefsName = "PlayerData";

    bool isFirst = false;  // this start created the save
    PlayerZoo playerZoo;
    PlayerLittleGame playerLittleGame;
    template <class V>
    static void Fields(V& v) {
        v("isFirst", &PlayerData::isFirst);
        v("playerZoo", &PlayerData::playerZoo);
        v("playerLittleGame", &PlayerData::playerLittleGame);
    }
};
