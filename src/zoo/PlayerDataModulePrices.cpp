/*
 * Works out prices and income multipliers from the config tables and the current save. Growth is
 * held as a fraction of two whole numbers, so that prices stay exact at high levels where a float
 * would not. GetReducedPrice joins base price, growth and skill and divides once at the end; the
 * prices of levels and animals go through it, that of a stage uses growth alone. Prices follow the
 * save as it is at the call, so a buyer has to ask before he raises anything.
 */
#include <cmath>
#include <numeric>

#include "config/bath/bath_buffConfig.h"
#include "config/bath/globalConfig.h"
#include "config/zoo/sceneConfig.h"
#include "engine/Chance.h"
#include "framework/Math_F.h"
#include "shell/GlobalDataManager.h"
#include "zoo/AdvertGoldCoin.h"
#include "zoo/LittleZooModule.h"
#include "zoo/ParkingCenter.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooRunData.h"

// What things cost in the zoo, and what multiplies its incomes.

namespace {
constexpr int thirdAnimalPrice = 3000;
}

// In lowest terms: a pen at level 2000 has a quarter of the digits then.
ComputePowFloatToBigInteger PlayerDataModule::GetComputePowFloatToBigInteger(float baseVar, int exponent) {
    // Works in thousandths, rounded up, then shortens the fraction. 1.2 becomes 1200/1000 and,
    // divided by 200, 6/5; with exponent 2 the result is 36/25. Negative exponents count as 0 and
    // give 1/1, which is why GetGrowth handles them itself.
    const int thousandths = int(std::ceil(baseVar * 1000)), common = std::gcd(thousandths, 1000);
    const unsigned times = unsigned(std::max(exponent, 0));
    return {BigInt(thousandths / common).Pow(times), BigInt(1000 / common).Pow(times)};
}

ComputePowFloatToBigInteger PlayerDataModule::GetGrowth(float baseVar, int exponent) {
    if (exponent >= 1) return GetComputePowFloatToBigInteger(baseVar, exponent);
    // For the step before the base price: 10 to the power of -1 gives 100/1000, a tenth. Exponent
    // 0 gives 1000/1000.
    return {Math_F::FloatToInt1000(std::pow(baseVar, float(exponent))), 1000};
}

float PlayerDataModule::GetAdditionExpect(int level) {
    return GetAdditionExpect_Parking(level) * GetAdditionExpect_Animal(level);
}

// Three terms on top of the scene's base, cut to whole steps by the int casts. The middle one is
// damped below level 150 and stops at 25 from level 500, the last stops at 25 from level 1750, the
// first has no upper end. Level 75 adds 0 + 0.5 * 3 + 0 = 1.5; level 600 adds 2 + 25 + 2 = 29.
float PlayerDataModule::GetAdditionExpect_Animal(int level) {
    const float reached = float(level);
    const int base = sceneConfig::getInstace().GetRow(SavedZoo().currSceneID).expefficient;
    return float(base + int(std::max((reached - 350) / 100, 0.0f))) +
           std::min(reached / 150, 1.0f) * float(int(std::min(reached / 20, 25.0f))) +
           float(int(std::min(std::max(reached - 500, 0.0f) / 50, 25.0f)));
}

// Level 0 is a case of its own because FindLevelRangIndex01 answers 0 both below and at the first
// threshold. With thresholds 1, 10, 25, level 0 gives index 0, level 12 gives 2, and level 30
// stays at 2, the last. The list must not be empty.
int PlayerDataModule::FindLevelRangIndex(const std::vector<int>& levels, int level) {
    return level == 0 ? 0 : std::min(FindLevelRangIndex01(levels, level) + 1, int(levels.size()) - 1);
}

// upper_bound finds the first threshold above the level, so one equal to it counts as reached:
// with 1, 10, 25, level 10 gives index 1. The list must be ascending.
int PlayerDataModule::FindLevelRangIndex01(const std::vector<int>& levels, int level) {
    return std::max(int(std::ranges::upper_bound(levels, level) - levels.begin()) - 1, 0);
}

BigInt PlayerDataModule::GetBandFactor(const std::vector<int>& levels, const std::vector<int>& coefficients,
                                       int level) {
    // Multiplies the coefficients of all bands up to the reached one. With thresholds 1, 10, 25
    // and coefficients 2, 3, 5, level 12 gives 2 * 3 = 6. Too short a list of coefficients throws.
    BigInt factor = 1;
    for (int i = 0; i <= FindLevelRangIndex01(levels, level); i++) factor *= coefficients.at(size_t(i));
    return factor;
}

// A skill takes a fifth of a price and then a fifth of the rest, down to the last millionths. Nothing becomes free.
BigInt PlayerDataModule::GetReducedPrice(const BigInt& price, PlayerGeniusType type,
                                         const ComputePowFloatToBigInteger& growth) {
    // BigInt has no fractions, so a rate such as 0.8 is scaled to 800000000000 and the scale
    // divided out again. Everything is multiplied first, so only one remainder is lost: 3000 * 6
    // at rate 0.8 gives 14400.
    constexpr double decimals = 1e12;
    const PlayerGeniusSkill& skill = SavedZoo().playerGenius.GetSkill(type);
    const BigInt rate =
        skill.isRateBigData ? skill.rateBigData.GetBigInt() : BigInt(std::round(skill.rateNormalData * decimals));
    const BigInt scale = skill.isRateBigData ? BigInt(1) : BigInt(decimals);
    return std::max(price * growth.str_numerator * rate / (growth.str_denominator * scale), BigInt(1));
}

// Level 1 pays castbase itself. At level 3 the growth is 36/25, so a base of 100 becomes 144
// before the skill.
BigInt PlayerDataModule::GetUpgradeLittleZooLevelCoin(const PenguinLittleZooModuleData& pen) {
    return GetReducedPrice(buildupConfig::getInstace().GetRow(pen.littleZooID).castbase,
                           PlayerGeniusType::GeniusSkillReduceUpgradeLittileZoo, GetGrowth(1.2f, pen.level - 1));
}

// Stages count from 0, so the first costs a tenth of stagecastbase, the second the base itself,
// and each later one ten times the one before.
BigInt PlayerDataModule::GetUpgradeLittleZooStageCoin(const PenguinLittleZooModuleData& pen) {
    return GetGrowth(10, pen.stage - 1).Of(buildupConfig::getInstace().GetRow(pen.littleZooID).stagecastbase);
}

// With two animals in the zoo the exponent is 0 and the third costs the base price. The fourth
// costs six times as much, before the skill.
BigInt PlayerDataModule::GetBuyNormalAnimalCoin() {
    return GetReducedPrice(thirdAnimalPrice, PlayerGeniusType::GeniusSkillReduceBuyAnimal,
                           GetGrowth(6, SavedZoo().GetTotalNormalAnimalNum() - 2));
}

bool PlayerDataModule::GetUpgradeLittleZooLevelList(std::vector<UpgradeLittleZooCoin>& upgradeList) {
    const PlayerZoo& zoo = SavedZoo();
    upgradeList.clear();
    for (const PenguinLittleZooModuleData& pen : zoo.penguinLittleZooModuleDatas) {
        const bool canRise = pen.level > 0 && pen.level < buildupConfig::getInstace().GetRow(pen.littleZooID).lvmax;
        if (pen.sceneID != zoo.currSceneID || !canRise) continue;
        const BigInt price = GetUpgradeLittleZooLevelCoin(pen);
        upgradeList.push_back({pen.littleZooID, price, zoo.playerCoin.CheckCoin(zoo.currSceneID, -price)});
    }
    std::ranges::stable_sort(upgradeList, {}, &UpgradeLittleZooCoin::coin);
    // After sorting, the first entry is the cheapest; if that can't be paid, none can. The empty
    // test must come first, as front() needs an element.
    return !upgradeList.empty() && upgradeList.front().isEnough;
}

float PlayerDataModule::PlayerRatioCoinInComeMul() { return SavedZoo().buffRatioCoinInComeMul; }

float PlayerDataModule::PlayerRatioCoinInComeAll_Calculate(const BuffList& offlineBuffList) {
    float ratio = 1;
    for (const auto& buff : offlineBuffList)
        if (buff->buffType == BuffType::RatioCoinInComeMul) ratio *= buff->buffVal;
    return ratio;
}

BuffList& PlayerDataModule::OnGetBuffCoefficient(BuffList& offlineBuffList) {
    std::ranges::stable_sort(offlineBuffList, {}, [](const auto& buff) { return buff->CD.org; });
    return offlineBuffList;
}

// Cuts the time at each buff's end and pays each piece with the buffs still running. With big 10
// from 0, a double until 60 and a triple until 100 give 60 * 6 + 40 * 3 = 480, so 4800 coins. An
// empty list gives 0. The list is taken by value because the loop empties it.
BigInt PlayerDataModule::OnCalculateCoin(const BigInt& big, BuffList offlineBuffList, double isDouble) {
    BigInt coins;
    for (OnGetBuffCoefficient(offlineBuffList); !offlineBuffList.empty();
         offlineBuffList.erase(offlineBuffList.begin())) {
        const double end = offlineBuffList.front()->CD.org;
        coins += big * BigInt((end - isDouble) * PlayerRatioCoinInComeAll_Calculate(offlineBuffList));
        isDouble = end;
    }
    return coins;
}

// Multiplies the bonuses, where PlayerRatioCoinInComeAdd sums them: an animal buff of 0.5 and a
// parking profit of 20 make 1.5 * 1.2 = 1.8 here and 0.7 there, before the timed buffs.
float PlayerDataModule::PlayerRatioCoinInComeAll(int sceneID, bool isNeedMulBuff) {
    const int level = ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx(sceneID).parkingProfitLevel;
    return (1 + LittleZooModule::GetAllAnimalsBuff()) * (1 + float(ParkingCenter::GetParkingProfit(level)) / 100) *
           (isNeedMulBuff ? PlayerRatioCoinInComeMul() : 1);
}

float PlayerDataModule::PlayerRatioCoinInComeAdd(int sceneID) {
    const int level = ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx(sceneID).parkingProfitLevel;
    return LittleZooModule::GetAllAnimalsBuff() + float(ParkingCenter::GetParkingProfit(level)) / 100 +
           SavedZoo().buffRatioCoinInComeAdd;
}

int PlayerDataModule::SteameVisitorNameber() {
    constexpr int levelsEach = 20, mostMore = 40;
    const globalConfig& settings = globalConfig::getInstace();
    const int level = ZooPlayer().GetEntryDateDataIDIndexOfDataIdx().entryTicketsLevel;
    // The division drops the remainder: level 130 adds 6 visitors to the drawn number. From level
    // 800 the addition stays at 40.
    return Chance::Rules().Int(settings.AdvertVisitorMin, settings.AdvertVisitorMax) +
           std::min(level / levelsEach, mostMore);
}

BigInt OnGetAdvertGoldCoin() {
    return GlobalData().zoo->zooIncomeData.perMinsLittleZooIncome.GetRefreshCoin().GetBigInt() *
           globalConfig::getInstace().AdvertGoldReward;
}

bool PlayerDataModule::IsGetAnimalHeartDouble() {
    const PlayerGeniusSkill& skill =
        SavedZoo().playerGenius.GetSkill(PlayerGeniusType::GeniusSkillIncreaseDoubleHeartP);
    // The rate is the chance itself: at 0.25, draws up to and including 0.25 win.
    return skill.rateNormalData >= Chance::Rules().Float();
}

int PlayerDataModule::OnGetAllNormalAnimal() {
    int animals = 0;
    for (const PenguinLittleZooModuleData& pen : SavedZoo().penguinLittleZooModuleDatas) animals += pen.numNormalAnimal;
    return animals;
}
