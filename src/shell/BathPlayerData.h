#pragma once
#include <string>
#include <string_view>

#include "engine/Fields.h"
#include "framework/Const.h"
#include "shell/BathBuffData.h"
#include "shell/BathStageData.h"
#include "shell/PermanentBuff.h"

// The task that the player is at.
struct BathTaskData {
    int TaskId = 1;
    int CurrTaskFinishNum = 0;
    bool IsLastReceived = false;  // the last of all tasks pays once
    FIELDS(BathTaskData, TaskId, CurrTaskFinishNum, IsLastReceived)

    // Nobody calls these yet.
    void SetDefault() { *this = {}; }
};

// Whether the player was asked for a rating.
struct RankData {
    bool isRank = false;
    bool isTrigger = false;
    int numTask = Const::Invalid_Int;
    FIELDS(RankData, isRank, isTrigger, numTask)
};

// The lucky wheel's counters of the day.
class ADData {
public:
    int LuckyWheelADRemainNum;
    int LuckyWheelRemainNum = 0;
    std::vector<int> getList;
    FIELDS(ADData, LuckyWheelADRemainNum, LuckyWheelRemainNum, getList)
    ADData();
    void SetDefault() { *this = {}; }
    void LimitRemain();
    void AddGetList(int idx) { getList.push_back(idx); }
    std::vector<int>& GetGetList() { return getList; }
};

// The daily diamonds.
class LootData {
public:
    int64_t LastLootRemainTime = 0;  // milliseconds until they may be taken again
    int lootIndex = 0;
    FIELDS(LootData, LastLootRemainTime, lootIndex)
    void SetDefault() { *this = {}; }
    void ReceiveLootDiamond();
};

// The saved game. The global data manager owns the one instance; all parts read and change it in place.
class BathPlayerData {
public:
    static constexpr std::string_view prefsName = "BathPlayerData";

    int guideStage = 1;  // above 1: the opening tutorial is past
    bool isFirstRunGame = false;
    bool isBGM = true;
    bool isSound = true;
    int sceneID = GameConst::firstSceneID;
    std::vector<BathStageData> bathStageDataList;
    BathBuffData buffData;
    BathTaskData taskData;
    BathDeBuffData deBuffData;
    BathDiamond diamond;
    PermanentBuff permanentBuff;
    RankData rankData;
    ADData adData;
    LootData lootData;
    int ChestNum = 0;
    int64_t LastRefreshTime = 0;
    FIELDS(BathPlayerData, guideStage, isFirstRunGame, isBGM, isSound, sceneID, bathStageDataList, buffData, taskData,
           deBuffData, diamond, permanentBuff, rankData, adData, lootData, ChestNum, LastRefreshTime)

    // Reads the preferences, or creates them at the first run. From a save that is damaged, as all its older ones are,
    // it takes what can be read.
    static BathPlayerData LoadFromPlayerPrefs();
    static void Save(const BathPlayerData& pd);
    std::string ToText() const;                             // what Save would write
    void SetReadySave(bool ready) { isReadySave = ready; }  // Save does nothing while false

    void SetDefault();
    void SetDefaultCoin() { SetDefaultCoin(sceneID, 0); }
    void SetDefaultStage();
    BathStageData& AddBathStageData(int sceneID);
    void RemoveBathStageData(int sceneID);

    bool IsNewDay() const;   // since the counters of the day began
    bool RefreshEveryDay();  // begins them anew on a new day; whether it is one
    void RefreshData();

    BathStageData& GetBathStageData() { return *GetBathStageData(sceneID); }
    BathStageData* GetBathStageData(int sceneID);
    int GetNumScene() const { return sceneID + 1; }
    BathCoin& GetCoin() { return GetBathStageData().coin; }
    BathCoin& GetCoin(int sceneID) { return GetBathStageData(sceneID)->coin; }
    void SetCoin(const BigInt& coin) { GetCoin().SetCoin(coin); }
    void SetCoin(int sceneID, const BigInt& coin) { GetCoin(sceneID).SetCoin(coin); }
    void WarpAddCoin(const BigInt& coin, bool isSendMsg);

    BathDiamond& GetDiamond() { return diamond; }
    void SetDiamond(int amount) { diamond.SetDiamond(amount); }
    void WarpAddDiamond(int amount, bool isSendMsg);

    // Buys the next stage with the coins of this one. False: they don't suffice, and saving is allowed again.
    bool WarpAddScene(int sceneID);
    void SetStageFromSceneID(int sceneID, int srcSceneID);

    // Nobody calls these yet.
    bool GetReadySave() const { return isReadySave; }
    void SetDefaultCoin(int sceneID) { SetDefaultCoin(sceneID, sceneID); }
    void AllCoinStrToBigint();

private:
    static BathPlayerData New();
    void SetDefaultCoin(int sceneID, int row);

    bool isReadySave = true;
};
