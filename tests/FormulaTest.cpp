/*
 * Pins the numbers of the game's economy: how amounts are shown, and what the bath formulas give
 * for incomes, durations, fees and lockers. The small helpers fetch rows of the config tables and
 * hand them to the formulas, so a change in a table can fail these tests as well as a change in a
 * formula. Most expected values are exact.
 */
#include <gtest/gtest.h>

#include "bath/BathFormulas.h"
#include "config/bath/bath_buildupConfig.h"
#include "config/bath/bath_casherConfig.h"
#include "config/bath/bath_superupgradeConfig.h"
#include "shell/MinerBigInt.h"

using namespace BathFormulas;

namespace {
// The row is dereferenced unchecked, so the id must be in the table. The same holds for the two
// helpers below.
const bath_buildupCell& Room(int id) { return *bath_buildupConfig::getInstace().getCell(id); }
const bath_casherCell& Counter(int index) { return *bath_casherConfig::getInstace().getCell(index); }
float Effect(int upgrade, int level) {
    return bath_superupgradeConfig::getInstace().getCell(upgrade)->GetLevel(level).effect;
}
// Builds round amounts too large for an int64: Zeros(5, 36) is 5 with 36 zeros.
BigInt Zeros(int digits, int zeros) { return BigInt(digits) * BigInt(10).Pow(unsigned(zeros)); }
}  // namespace

TEST(Amounts, AreCutNeverRounded) {
    const std::pair<const char*, const char*> cases[] = {
        {"0", "0"},
        {"999", "999"},
        {"1000", "1.00K"},
        {"1999", "1.99K"},
        {"12345", "12.34K"},
        {"999999", "999.99K"},
        {"999999999", "999.99M"},
        {"45000000000000", "45.00T"},
        {"999999999999999", "999.99T"},
        {"1000000000000000", "1.00aa"},
        {"-5", "-5"},
        {"-1234", "-1.23K"},
    };
    for (const auto& [amount, text] : cases) EXPECT_EQ(MinerBigInt::ToDisplay(BigInt(amount)), text);
    // After T the units are pairs of letters, each a thousand times the last: aa is 10^15, so az
    // is 10^90 and 10^92 shows as 100.00az. The next power moves on to ba, and zz is 10^2040.
    EXPECT_EQ(MinerBigInt::ToDisplay(Zeros(1, 92)), "100.00az");
    EXPECT_EQ(MinerBigInt::ToDisplay(Zeros(1, 93)), "1.00ba");
    EXPECT_EQ(MinerBigInt::ToDisplay(Zeros(1, 2042)), "100.00zz");
    // The power comes back in thousandths and is cut: 1.15^10 is about 4.0456, hence 4045.
    EXPECT_EQ(BigIntHelper::Pow1000(1.15f, 10), 4045);
    EXPECT_EQ(BigIntHelper::Pow1000(1.15f, 0), 1000);
}

TEST(Formulas, Incomes) {
    struct Case {
        int level;
        float ratio;
        int band, stage;
        std::vector<float> decorations;
        int64_t income;
    };
    // Fractions are cut here too: 259 times 1.2 is 310.8 and gives 310. Decorations multiply one
    // another, so 200 * 2 * 1 * 1 * 5940 = 2376000.
    for (const Case& c : {Case{1, 1, 1, 1, {}, 200}, Case{2, 1, 1, 1, {}, 220}, Case{4, 1, 1, 1, {}, 259},
                          Case{5000, 1, 1, 1, {}, 100179}, Case{4, 1.2f, 1, 1, {}, 310}, Case{25, 1, 2, 50, {}, 68000},
                          Case{1, 1, 1, 1, {2, 1, 1, 5940}, 2376000}})
        EXPECT_EQ(ServiceIncome(Room(1003), c.level, c.ratio, c.band, c.stage, c.decorations), BigInt(c.income))
            << c.level;
    EXPECT_EQ(PerMinute(200, 2.5f), 500);
}

TEST(Formulas, Durations) {
    // A duration is worked back from a rate per minute, so some miss the round number by a few
    // milliseconds, such as 24999.
    const std::pair<int, int> services[] = {{1003, 2000},    {1004, 3000},     {1006, 8000},    {1007, 10000},
                                            {1008, 24999},   {1009, 120000},   {1010, 600000},  {1011, 1800018},
                                            {1012, 7199999}, {1013, 14399999}, {1014, 28800005}};
    for (const auto& [room, duration] : services)
        EXPECT_EQ(DurationMS(ServicePerMinute(Room(room), 1, 1)), duration) << room;
    EXPECT_EQ(DurationMS(ServicePerMinute(Room(1003), 1, 1 + Effect(7, 1))), 1333);
    EXPECT_EQ(DurationMS(CheckOutPerMinute(Counter(0), 1, 1)), 12000);
    EXPECT_EQ(DurationMS(CheckOutPerMinute(Counter(0), 50, 1)), 6060);
    EXPECT_EQ(DurationMS(CheckOutPerMinute(Counter(0), 1, 1 + Effect(6, 5))), 9600);
    EXPECT_EQ(DurationMS(ArrivalsPerMinute(1, 1)), 6000);
    EXPECT_EQ(DurationMS(ArrivalsPerMinute(1, 2)), 3000);
    EXPECT_EQ(DurationMS(ArrivalsPerMinute(150, 1)), 464);
}

TEST(Formulas, Fees) {
    EXPECT_EQ(ServiceIncomeFee(Room(1014), 1, 1), Zeros(5, 36));
    EXPECT_EQ(ServiceIncomeFee(Room(1003), 1, 1 - Effect(18, 5)), 160);
    EXPECT_EQ(ServiceSpeedFee(Room(1010), 1), Zeros(16, 10));  // the first upgrade already costs the base twice
    EXPECT_EQ(CheckOutSpeedFee(Counter(7), 1), 1000000);
    EXPECT_EQ(ArrivalFee(1), 400);
    // The fee is 100 * 2^(level + 1), so level 1 costs 400. For level 62 the expected value comes
    // from Pow1000, whose thousandths divided by 10 give the same factor of 100.
    EXPECT_EQ(ArrivalFee(61), BigInt(2).Pow(62) * 100);
    EXPECT_EQ(ArrivalFee(62), BigIntHelper::Pow1000(2, 63) / 10);
}

TEST(Formulas, Lockers) {
    EXPECT_EQ(LockerPlaces(1, 0), 8);
    EXPECT_EQ(LockerPlaces(50, Effect(29, 5)), 440);
    EXPECT_EQ(LockerFee(1), 5000);
    EXPECT_EQ(LockerFee(34), Zeros(5, 41));
    EXPECT_EQ(LockerFee(50), 0);
}
