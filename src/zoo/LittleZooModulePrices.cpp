/*
 * Computes what pens cost and what visits pay, from table rows and the growth helpers of
 * PlayerDataModule. The upgrade costs first turn a level into an expected level, which sets the
 * addition. Powers come as a numerator and a denominator, and other fractions become whole
 * hundredths, so that big amounts are multiplied as whole numbers and divided last. Where a value
 * is cut or rounded up decides the amount, so the order of the factors matters.
 */
#include "config/bath/globalConfig.h"
#include "config/zoo/animalupConfig.h"
#include "config/zoo/sceneConfig.h"
#include "zoo/LittleZooModule.h"
#include "zoo/PlayerDataModule.h"

// Each price rounds in its own way: players know the amounts.

namespace {
const buildupCell& Row(int littleZooID) { return buildupConfig::getInstace().GetRow(littleZooID); }

// What a level adds to the price, in hundredths.
int Hundredths(int expectLevel) { return int(PlayerDataModule::GetAdditionExpect(expectLevel) * 100); }
}  // namespace

BigInt LittleZooModule::AddNewPenguinLittleZooCoin(int littleZooID) {
    // Looks the row up by pointer, so that an unknown pen is reported with its ID.
    const buildupCell* cell = buildupConfig::getInstace().getCell(littleZooID);
    if (!cell) throw std::out_of_range(fmt::format("动物栏id 异常{}", littleZooID));
    // The genius skill has already reduced this price; callers must not reduce it again.
    return PlayerDataModule::GetReducedPrice(cell->number, PlayerGeniusType::GeniusSkillReduceUpgradeLittileZoo);
}

BigInt LittleZooModule::GetUpGradeConsumption(int littleZooID, int level) {
    const buildupCell& cell = Row(littleZooID);
    const int expect = GetUpLittleZooPriceExpectLevel(littleZooID, level);
    const auto growth = PlayerDataModule::GetComputePowFloatToBigInteger(cell.basenumber, level - 1);
    // Cut to whole hundredths after the 0.7: an addition of 2 gives 140.
    const int factor = int(PlayerDataModule::GetAdditionExpect(expect) * 0.7f * 100);
    // Divides once, after all products, and adds the level afterwards. Level 2 with growth 3/2,
    // castbase 10 and factor 140 gives 3 * 10 * 140 / 200 = 21, plus 2 is 23.
    return growth.str_numerator * cell.castbase * factor / (growth.str_denominator * 100) + level;
}

BigInt LittleZooModule::GetUpGradeVisitorLocationLevelConsumption(int littleZooID, int level) {
    const buildupCell& cell = Row(littleZooID);
    const int expect = GetUpGradeVisitorLocationExpectLevel(littleZooID, level);
    // The power follows the expected level here, while the other two costs raise theirs by the
    // level itself.
    const auto growth = PlayerDataModule::GetComputePowFloatToBigInteger(cell.basenumber, expect - 1);
    return cell.watchupbase * growth.str_numerator * Hundredths(expect) / (growth.str_denominator * 100);
}

BigInt LittleZooModule::GetUpGradeEnterVisitorSpawnLevelConsumption(int littleZooID, int level) {
    const buildupCell& cell = Row(littleZooID);
    const int expect = GetUpVisitDurationExpectLevel(littleZooID, level);
    // Uses a growth base of its own, basenumber1; the expected level enters through the hundredths
    // alone.
    const auto growth = PlayerDataModule::GetComputePowFloatToBigInteger(cell.basenumber1, level - 1);
    return cell.timeupbase * growth.str_numerator * Hundredths(expect) / (growth.str_denominator * 100);
}

BigInt LittleZooModule::GetlittleZooShowExpenditure(int littleZooID, int level) {
    // Adding 0.999999 rounds a started hundredth up: 1.234 becomes 124, so a pricebase of 50 gives
    // 50 * 124 / 100 = 62.
    return Row(littleZooID).pricebase * int(GetVisitDurationMS(littleZooID, level) * 100 + 0.999999f) / 100;
}

BigInt LittleZooModule::GetLittleZooPrice(int littleZooID, int level, bool isNeedMulBuff) {
    const buildupCell& cell = Row(littleZooID);
    const float ratio =
        GetLittleZooBaseTollPrice(level) * PlayerDataModule::PlayerRatioCoinInComeAll(cell.scene, isNeedMulBuff);
    // The ratio is rounded up to hundredths and the division then cuts: a product of 200 with
    // ratio 1.255 gives 200 * 126 / 100 = 252. The level is added last, so no factor touches it.
    return cell.pricebase * GetLevelAddition(cell, level) * sceneConfig::getInstace().GetRow(cell.scene).doublenum *
               int(ratio * 100 + 0.999999f) / 100 +
           level;
}

BigInt LittleZooModule::GetLittleZooPrice(int littleZooID, int level, int changeNumber) {
    // Both sides leave out the buff. The difference includes one coin for each added level, from
    // the level at the end of the price.
    return GetLittleZooPrice(littleZooID, level + changeNumber, false) - GetLittleZooPrice(littleZooID, level, false);
}

BigInt LittleZooModule::GetLevelAddition(const buildupCell& cell, int level) {
    return PlayerDataModule::GetBandFactor(cell.lvshage, cell.lvshagecoefficient, level);
}

int LittleZooModule::GetUpLittleZooPriceExpectLevel(int littleZooID, int level) {
    const buildupCell& cell = Row(littleZooID);
    // Multiplies by the level itself, not by level - 1 as the next two do, and cuts the fraction:
    // 1.5 * 3 + 2 = 6.5 gives 6.
    return int(cell.lvcoefficient1 * float(level) + float(cell.lvcoefficient));
}

int LittleZooModule::GetUpGradeVisitorLocationExpectLevel(int littleZooID, int level) {
    const buildupCell& cell = Row(littleZooID);
    // Level 1 gives the base alone; with coefficient 3 and base 5, level 4 gives 14.
    return cell.watchlvcoefficient * (level - 1) + cell.watchlvbase;
}

int LittleZooModule::GetUpVisitDurationExpectLevel(int littleZooID, int level) {
    const buildupCell& cell = Row(littleZooID);
    return cell.timelvcoefficient * (level - 1) + cell.timelvbase;
}

int LittleZooModule::GetAnimalExpectLevel(int animalID) {
    const animalupCell& animal = animalupConfig::getInstace().GetRow(animalID);
    // Nine steps of Dvalue over the base, cut to a whole number: 1.5 * 9 + 4 = 17.5 gives 17.
    return int(animal.Dvalue * 9 + float(animal.animallvbase));
}

int LittleZooModule::FindLevelRangAnimalIndex(const std::vector<int>& levels, int level) {
    if (level == 0) throw std::invalid_argument(fmt::format("报错：获取动物ID的时候等级={}，不能为零", level));
    return PlayerDataModule::FindLevelRangIndex01(levels, level);
}

float LittleZooModule::GetVisitDurationMS(int littleZooID, int level) {
    const float base = Row(littleZooID).timebase;
    // Grows in a straight line, by a twentieth of the base per level: base 10 gives 11 at level 3.
    return base + base * float(level - 1) / 20;
}

float LittleZooModule::GetVisitDurationMS(int littleZooID, int level, int getUpLeve) {
    return GetVisitDurationMS(littleZooID, level + getUpLeve) - GetVisitDurationMS(littleZooID, level);
}

float LittleZooModule::GetComeVisitorSpeedCD(int littleZooID, int level) {
    // The fraction is cut before the result goes back to float: a duration of 11 gives 5454.
    return float(int(60 / GetVisitDurationMS(littleZooID, level) * 1000));
}

float LittleZooModule::GetLittleZooVisitorNumberMS(int littleZooID, const LittleZooModuleDataMSS& pen) {
    // The two factors follow different levels of the pen, one for its visits and one for its
    // seats.
    return GetVisitDurationMS(littleZooID, pen.littleZooEnterVisitorSpawnLevel) *
           float(OpenVisitPosNumber(littleZooID, pen.littleZooVisitorSeatLevel));
}

// Level 1 opens watchbase seats and each further level one more: watchbase 4 gives 6 at level 3.
int LittleZooModule::OpenVisitPosNumber(int littleZooID, int level) { return level + Row(littleZooID).watchbase - 1; }

int LittleZooModule::OpenVisitPosNumber(int littleZooID, int level, int getUpLevel) {
    // The base cancels out, so this comes to getUpLevel itself.
    return OpenVisitPosNumber(littleZooID, level + getUpLevel) - OpenVisitPosNumber(littleZooID, level);
}

float LittleZooModule::GetAllAnimalsBuff() {
    const PlayerAnimal_MSS_15& animals = SavedZoo().animalMSS15;
    // With 3 kinds and a level sum of 5 this is 2.7 + 0.5 = 3.2.
    return float(animals.animalProps.size()) * 0.9f + float(animals.sumLv) * 0.1f;
}

int LittleZooModule::GetAnimalsBuff(int animalID) {
    const AnimalProp* kind = SavedZoo().animalMSS15.GetAnimalProp(animalID);
    // Level 1 gives 100, the same as an animal that is not owned; each further level adds 10, so
    // level 4 gives 130.
    return kind ? kind->lv * 10 + 90 : 100;
}

int LittleZooModule::GetAnimalUpLevelPriceFormula() { return globalConfig::getInstace().AnimalPriceBase; }

int LittleZooModule::AddNewlittleZooCoin(int littleZooID) { return Row(littleZooID).needstar; }
