#pragma once
#include "config/bath/globalConfig.h"
#include "engine/Fields.h"
#include "zoo/PlayerZoo.h"

// What the save knows of the cross-road game.
struct PlayerLittleGame {
    bool isFirst = true;  // until the first stage is won
    int stageID = 0;      // the last one that was won
    int strength = globalConfig::getInstace().MaxStrength;
    int64_t increaseStrengthTicks = 0;
    int64_t countDownTicks = 0;
    FIELDS(PlayerLittleGame, isFirst, stageID, strength, increaseStrengthTicks, countDownTicks)
};

// The saved zoo, and the cross-road game in it. The global data manager owns the one instance; all parts read and
// change it in place.
class PlayerData {
public:
    static constexpr std::string_view prefsName = "PlayerData";

    bool isFirst = false;  // this start created the save
    PlayerZoo playerZoo;
    PlayerLittleGame playerLittleGame;
    FIELDS(PlayerData, isFirst, playerZoo, playerLittleGame)

    // Reads the preferences, brings an older save to its present form, and creates one at the first start. From a save
    // that is damaged, as all its older ones are, it takes what can be read.
    static PlayerData Load();
    static void Save(const PlayerData& playerData);
    std::string ToText() const;  // what Save would write
    // Saves a zoo that is played, and when it was. An absence that isn't paid yet keeps its beginning.
    void SavePlayed();
    // To be called before the zoo is played: it opens in a scene that has pens, and with its first pens if it has none.
    void PrepareForPlay();

    void Logout();                        // the time away counts from now
    double GetRealOfflineSecond() const;  // whole seconds
    double GetOfflineSecond() const;      // of them those that pay

    // Records of a scene or a building. Scene -1 is the current one; they throw when there is none, unless it says
    // otherwise.
    ParkingCenterData_MS& GetParkingCenterDataIDIndexOfDataIdx(int sceneID = Const::Invalid_Int);
    EntryGateData_MS& GetEntryDateDataIDIndexOfDataIdx(int sceneID = Const::Invalid_Int);
    GateData& GetEntryGateIDIndexOfDataIdx(int entryID);
    int GetLittleZooIDIndexOfDataIdx(int littleZooID) const;
    LittleZooModuleDataMSS& GetLittleZooModuleData(int littleZooID);
    int GetcurrSceneIDByStar() const;  // the last scene that the stars unlock

    // Nobody calls these yet.
    int GetSceneIDGoToEntryDataListSubscript() const;                         // index in entryGateList_MS, else 0
    bool GetOpenedLittleZooIDIndexOfData(int littleZooID, int& idx) const;    // idx is -1 unless the pen is open
    int GetFirstUnopenLittleZooID() const;                                    // -1: none
    PlayerAnimal_MSS* GetPlayerAnimalData(int sceneID = Const::Invalid_Int);  // null: none

private:
    static PlayerData New();
};

PlayerZoo& SavedZoo();  // the one that the global data owns
