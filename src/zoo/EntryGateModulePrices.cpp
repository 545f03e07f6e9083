/*
 * Works out speeds, check-in times, upgrade costs and ticket prices from the rows of ticketConfig.
 * Speed and its costs use the row of the window itself, while the ticket price and its costs use
 * the scene's first window, which stands for the whole entrance. Big amounts are whole numbers, so
 * fractions enter them as hundredths that are divided out afterwards.
 */
#include "config/zoo/sceneConfig.h"
#include "shell/GlobalDataManager.h"
#include "zoo/EntryGateModule.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooTables.h"

namespace {
const ticketCell& Row(int entryID) { return ticketConfig::getInstace().GetRow(entryID); }

// A base price that grows by a factor with every level.
BigInt UpgradeCost(const BigInt& base, float growthBase, int exponent, int expectLevel, int level) {
    // The growth comes as a fraction, and the single division comes last, so that little is lost
    // to rounding. A base of 100, growth 3/2 and factor 120 give 36000 / 200 = 180, and level 5
    // makes it 185.
    const auto growth = PlayerDataModule::GetComputePowFloatToBigInteger(growthBase, exponent);
    // Cut to whole hundredths: 1.257 counts as 125.
    const int factor = int(PlayerDataModule::GetAdditionExpect(expectLevel) * 100);
    return base * growth.str_numerator * factor / (growth.str_denominator * 100) + level;
}
}  // namespace

const ticketCell& EntryGateModule::GetTicketCell(int sceneID) {
    if (sceneID == Const::Invalid_Int) sceneID = SavedZoo().currSceneID;
    const std::vector<int>& windows = LogicTableEntryGate::GetSortGateIDs(sceneID);
    if (windows.empty()) throw std::out_of_range(fmt::format("scene {} has no entrance", sceneID));
    return Row(windows.front());
}

float EntryGateModule::GetCheckinSpeed(int entryID, int level) {
    const ticketCell& cell = Row(entryID);
    // Level 1 has the plain base speed. With base 10 and ratio 0.5, level 5 gives 12.
    return cell.speedratio * float(level - 1) + float(cell.speedbase);
}

float EntryGateModule::GetCheckinSpeed(int entryID, int level, int changeNumber) {
    return GetCheckinSpeed(entryID, level + changeNumber) - GetCheckinSpeed(entryID, level);
}

// A minute divided by the visitors in it: 12 a minute take 5000 ms each, 7 take 8571, with the
// rest cut off. The speed must not be 0.
int EntryGateModule::GetCheckinCDValMs(int entryID, int level) { return int(60000 / GetCheckinSpeed(entryID, level)); }

float EntryGateModule::GetAllEntryChargeValMs(int senceID) {
    float all = 0;
    for (const GateData& window : ZooPlayer().GetEntryDateDataIDIndexOfDataIdx(senceID).entryGateList)
        all += GetCheckinSpeed(window.entryID, window.level);
    return all;
}

int EntryGateModule::GetUpVisitorSpeedExpectLevel(int entryID, int level) {
    const ticketCell& cell = Row(entryID);
    // Just under one is added before the cut, so 2.3 gives 3 while 4.0 stays 4.
    return int(cell.lvratio * float(level) + float(cell.lvratio1) + 0.999999f);
}

BigInt EntryGateModule::GetUpGradeCheckinSpeedConsumption(int entryID, int level) {
    const ticketCell& cell = Row(entryID);
    return UpgradeCost(cell.lvupcastbase, cell.lvupcastratio, level - 1, GetUpVisitorSpeedExpectLevel(entryID, level),
                       level);
}

BigInt EntryGateModule::GetEntryPrice(int level, int sceneID, bool noBuffAffect) {
    if (sceneID == Const::Invalid_Int) sceneID = SavedZoo().currSceneID;
    const ticketCell& cell = GetTicketCell(sceneID);
    // The level part is 1.0 at level 1 and grows by a tenth per level, to 2.0 at level 11.
    const float ratio =
        (float(level) * 0.1f + 0.9f) * PlayerDataModule::PlayerRatioCoinInComeAll(sceneID, noBuffAffect);
    // The ratio is multiplied in as hundredths before the division, and the level is added outside
    // it. A product of 60 with 125 hundredths gives 75, and level 5 makes it 80.
    return cell.pricebase * sceneConfig::getInstace().GetRow(sceneID).doublenum * GetLevelAddition(cell, level) *
               int(ratio * 100 + 0.999999f) / 100 +
           level;
}

BigInt EntryGateModule::GetEntryPrice_Add(int level, int changeNumber, int sceneID) {
    return GetEntryPrice(level + changeNumber, sceneID, true) - GetEntryPrice(level, sceneID, true);
}

BigInt EntryGateModule::GetLevelAddition(const ticketCell& cell, int level) {
    return PlayerDataModule::GetBandFactor(cell.lvshage, cell.lvshagecoefficient, level);
}

BigInt EntryGateModule::GetUpGradeConsumption(int level) {
    const ticketCell& cell = GetTicketCell();
    return UpgradeCost(cell.depbase, cell.basenumber, level + 1, GetUpTicketExpectLevel(level), level);
}

BigInt EntryGateModule::GetUpGradeConsumption(int level, int changeNumber) {
    BigInt all;
    // Each level has its own cost, so they are added one by one: from level 3, a change of 2 sums
    // the costs at 3 and 4.
    for (int i = 0; i < changeNumber; i++) all += GetUpGradeConsumption(level + i);
    return all;
}
