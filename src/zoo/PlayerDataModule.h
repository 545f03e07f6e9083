#pragma once
#include "framework/Countdowns.h"
#include "framework/messages/BathMessages.h"
#include "framework/messages/ZooMessages.h"
#include "shell/BathBuffData.h"
#include "shell/GameModule.h"
#include "shell/MinerBigInt.h"
#include "zoo/PlayerData.h"

// A pen with the price of its next level.
struct UpgradeLittleZooCoin {
    int littleZooID = 0;
    BigInt coin;
    bool isEnough = false;  // the player has as much
};

// Whoever wants to earn, buy or study in the zoo asks this module by message. It checks, takes the price, changes the
// save and tells what is new; what is refused costs nothing. The prices and ratios can be had without it.
class PlayerDataModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;

    // Whether the player can buy an animal, a level, a skill; and the red points that say so.
    static bool Judage_Animal();
    static bool Judage_Build();
    static bool JUdage_Genius();
    static void IsUpdataJudge_Coin();

    // Growth. A price of exponent 1 and above is exact to the last coin.
    static ComputePowFloatToBigInteger GetComputePowFloatToBigInteger(float baseVar, int exponent);
    static ComputePowFloatToBigInteger GetGrowth(float baseVar, int exponent);  // below 1 in thousandths
    static float GetAdditionExpect(int level);
    static float GetAdditionExpect_Parking(int level) { return 1 + 0.01f * float(level); }
    static float GetAdditionExpect_Animal(int level);
    // Of a level in ascending thresholds: the next one, and the last one reached.
    static int FindLevelRangIndex(const std::vector<int>& levels, int level);
    static int FindLevelRangIndex01(const std::vector<int>& levels, int level);

    // Prices.
    static BigInt GetReducedPrice(const BigInt& price, PlayerGeniusType skill,
                                  const ComputePowFloatToBigInteger& growth = {1, 1});
    static BigInt GetUpgradeLittleZooLevelCoin(const PenguinLittleZooModuleData& littleZooData);
    static BigInt GetUpgradeLittleZooStageCoin(const PenguinLittleZooModuleData& littleZooData);  // hearts
    static BigInt GetBuyNormalAnimalCoin();
    // The open pens of the scene that can rise, the cheapest first. Whether the player can pay for that one.
    static bool GetUpgradeLittleZooLevelList(std::vector<UpgradeLittleZooCoin>& upgradeList);

    // Incomes.
    static BigInt LeaveScenePerMinCoin(int, bool) { return 0; }  // only pens earn, and only where the player is
    static bool IsGetAnimalHeartDouble();                        // drawn
    static int OnGetAllNormalAnimal();                           // in all scenes

    // Nobody calls these yet.
    bool WarpAddCoin(int expendDelta);  // diamonds; false when there would be fewer than none
    static BigInt GetBandFactor(const std::vector<int>& levels, const std::vector<int>& coefficients, int level);
    static float PlayerRatioCoinInComeMul();
    static float PlayerRatioCoinInComeAll_Calculate(const BuffList& offlineBuffList);
    static BuffList& OnGetBuffCoefficient(BuffList& offlineBuffList);  // sorts them: the first to end comes first
    // What a time brought in which these ran out one by one. big: in a second without them; isDouble: where it began.
    static BigInt OnCalculateCoin(const BigInt& big, BuffList offlineBuffList, double isDouble);
    static float PlayerRatioCoinInComeAll(int sceneID, bool isNeedMulBuff);  // scene -1: the current one
    static float PlayerRatioCoinInComeAdd(int sceneID);
    static BigInt CurrScenePerMinCoin(bool) { return 0; }  // as LeaveScenePerMinCoin
    static int SteameVisitorNameber();                     // visitors that an advert brings
    void Tick_LeaveSceneCD(int deltaTimeMs);               // pays the scenes that the player has left, at intervals
    static void Tick_LeaveSceneCoin(int deltaTimeMs);      // what they earned in that time

private:
    void OnSetParkingProfitLevelOfPlayerData(const SetDetailValueOfPlayerData& request);
    void OnSetParkingSpaceLevelOfPlayerData(const SetValueOfPlayerData& request);
    void OnSetParkingEnterCarSpawnLevelOfPlayerData(const SetValueOfPlayerData& request);
    void OnSetCoinOfPlayerDataMSSC(const SetValueOfPlayerData& request);
    void OnAddHeartOfPlayerData(const SetValueOfPlayerData& request);
    void OnSetDiamondOfPlayerData(const SetValueOfPlayerData& request);
    void OnSetStarOfPlayerData(const SetValueOfPlayerData& request);
    void OnSetLittleZooTicketsLevelPlayerData(const SetDetailValueOfPlayerData& request);
    void OnSetPenguinLittleZooLevel(const SetDetailValueOfPlayerData& request);
    void OnSetPenguinLittleZooStage(const SetDetailValueOfPlayerData& request);
    void OnSetLittleZooVisitorLocationLevelOfPlayerData(const SetDetailValueOfPlayerData& request);
    void OnSetLittleZooEnterVisitorSpawnLevelOfPlayerData(const SetDetailValueOfPlayerData& request);
    void OnOpenNewLittleZoo(const OpenNewLittleZoo& request);
    void OnSetEntryGateLevelOfPlayerData(const SetDetailValueOfPlayerData& request);
    void OnSetEntryGatePureLevelOfPlayerData(const SetDetailValueOfPlayerData& request);
    void OnSetEntryGateNumOfPlayerData(const SetValueOfPlayerData& request);
    void OnIncreaseCrossRoadStageID();
    void OnBuyPenguinNormalAnimal(const MessageInt& littleZooID);
    void OnSetPlayerGenius(const SetDetailValueOfPlayerData& request);

    IntCD leaveSceneCD;
};
