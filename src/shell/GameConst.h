/*
 * Gathers the fixed numbers, resource paths and animation names for use across the game. The paths
 * and names are string_views over literals, so they own nothing and stay valid for the whole run;
 * a call that takes a std::string needs an explicit conversion, as GameManager::Awake does for the
 * button sound. Units differ from line to line: some times are seconds, others milliseconds.
 */
#pragma once
#include <string_view>

#include "engine/Vec.h"
#include "framework/messages/BathBuilding.h"

// Fixed settings of the game. What a builder of the game may want to change stands in the tables.
namespace GameConst {
// Negative, so it can't be mistaken for a list index, which starts at 0.
inline constexpr int Place_Holder_ID = -2;  // a slot that is reserved
inline constexpr int First_SceneID = 0;
inline constexpr int First_CoinTypeID = 0;
inline constexpr int First_LittleZooID = 1001;
inline constexpr int Second_LittleZooID = 1002;
inline constexpr int First_TaskID = 1;
inline constexpr int firstSceneID = 0;
inline constexpr int firstDecorationSceneID = 1;
// BathServiceData sizes a new decorationList with this, so a new room starts with four slots at
// level 0 and no fragments.
inline constexpr int maxDecorationPerService = 4;
inline constexpr BathBuilding firstServiceBuilding = BathBuilding::ShowerRoom;

inline constexpr std::string_view soundButton = "music/button";
inline constexpr std::string_view soundSceneMoney = "music/SceneMoneyMusic";
inline constexpr std::string_view BGM = "music/zoogame_bgm_01_mp3";
inline constexpr std::string_view flutterTxtRes = "uiprefab/Bath/UIFlutterText";
inline constexpr std::string_view fxGoldRes = "uiprefab/Bath/Fx_gold";
inline constexpr std::string_view cycleProRes = "uiprefab/Bath/CycleProgress";
inline constexpr std::string_view sceneArrowRes = "uiprefab/Bath/fx_jiantou";
inline constexpr std::string_view eff_fog = "Eff/fx_fog";
inline constexpr std::string_view eff_shower = "Eff/fx_shower";
inline constexpr std::string_view checkOutNPC = "casher_";
inline constexpr std::string_view worldUIRes = "uiprefab/Bath/WorldUI";
inline constexpr std::string_view nullStr = "NULL";

inline constexpr std::string_view anim_walk = "walk";
inline constexpr std::string_view anim_idle = "idle";
inline constexpr std::string_view anim_bath = "bath_";  // and a number
inline constexpr std::string_view anim_shower = "shower";
inline constexpr std::string_view anim_massage = "massage";
inline constexpr std::string_view anim_lay_up = "tang";
inline constexpr std::string_view anim_lay_down = "pa";
inline constexpr std::string_view anim_set_eat = "set_eat";
inline constexpr std::string_view anim_set_sauna = "set_sauna";
inline constexpr std::string_view anim_change_cloth = "bianshen";
inline constexpr std::string_view anim_playgame = "jieji";
inline constexpr std::string_view anim_drinking = "hejiu";
inline constexpr std::string_view anim_watchMovie = "kandianying";
inline constexpr std::string_view anim_disco_1 = "dance_02";
inline constexpr std::string_view anim_disco_2 = "dance_03";
inline constexpr std::string_view anim_sing = "sing";

// At this speed 9 units take 5 seconds.
inline constexpr float moveSpeed = 1.8f;      // units a second
inline constexpr float changeClothCD = 1.2f;  // seconds
// Ends 0.1 seconds before changeClothCD if both start together.
inline constexpr float changeClothAnimCD = 1.1f;
inline constexpr int bathAnimCount = 3;
// Const and not constexpr, so it can't stand in a constant expression as its neighbours can.
inline const Vec3 cycleProcess_offset{0, 1.5f, 0};
inline constexpr int maxBathPoolService = 15;
inline constexpr int maxCheckOutService = 1;
inline constexpr int maxCheckOutWait = 6;
inline constexpr float checkOutSpace = 0.3f;
inline constexpr int maxServiceWait = 6;
inline constexpr int maxServiceQueue = 5;
// Milliseconds, unlike changeClothCD: 100 here is 0.1 seconds.
inline constexpr int minCDValMS = 100;
inline constexpr float showMaxPerMinuCD = 500;
}  // namespace GameConst
