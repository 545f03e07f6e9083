#pragma once
#include <string>
#include <utility>
#include <vector>

#include "engine/BigInt.h"
#include "zoo/ZooProgressData.h"

struct sceneCell;
struct sceneConfig;

// The world map: which scenes of the zoo the player's stars have opened, which of them the player has looked at, and
// what they earn. It keeps nothing itself; all of it stands in the save.
struct WorldMapModel {
    static void Init();  // the first scene is open from the beginning
    static void HandlePlayerStarCountChange();
    static void UnlockScene(int sceneID);
    static void BrowseScene(int sceneID);

    static const ScenePlayerDataMSS::SceneStateMSS* GetSceneState(int sceneID);  // null: neither
    static bool IsUnlocked(int sceneID);
    static bool IsBrowsed(int sceneID);
    static bool CouldEnter(int sceneID);  // it is open, and there are pens in it

    static const sceneConfig& configInst();
    static const std::vector<std::pair<std::string, sceneCell>>& GetAllSceneCell();  // by key
    static const std::vector<int>& GetAllSceneType();                                // the regions
    static std::vector<std::pair<int, const sceneCell*>> FilterSceneCell(int sceneType);
    static bool HasUnlockedSceneByType(int sceneType);

    static BigInt GetSceneEarningsPerMinute(int sceneID);

    // Of the player; the two texts are about the scene in which they are.
    static ScenePlayerDataMSS& scenePlayerData();
    static int currSceneId();
    static int playerStarQuantity();
    static int playerDiamondQuantity();
    static std::string playerCoinQuantity();
    static std::string playerEarningsQuantity();

    // Nobody calls these yet.
    static int GetUnbrowsedSceneCount();
    static BigInt GetLeaveSceneCoins(int sceneID);  // earned there while the player was elsewhere
};
