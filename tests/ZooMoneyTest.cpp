/*
 * Checks the zoo's economy without its scenes: prices, incomes, rewards, boosts, studies and
 * adverts. The fixture opens a new save, starts the four modules that keep the books and puts an
 * observer on the message manager. A test sends requests with Ask, which delivers them at once,
 * and compares the save, the prices or the messages heard; messages sent in other ways wait for
 * Deliver. The last test plays a whole week like this and keeps its own books beside those of the
 * game.
 */
#include <gtest/gtest.h>

#include "engine/Chance.h"
#include "engine/Log.h"
#include "engine/Prefs.h"
#include "Folders.h"
#include "framework/messages/BathMessages.h"
#include "shell/Game.h"
#include "shell/GameModuleManager.h"
#include "shell/GlobalDataManager.h"
#include "zoo/AdvertGoldCoin.h"
#include "zoo/BuffModule.h"
#include "zoo/EntryGateModule.h"
#include "zoo/ExitGateModule.h"
#include "zoo/InComeModule.h"
#include "zoo/ItemModule.h"
#include "zoo/LittleZooModule.h"
#include "zoo/ParkingCenter.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooRunData.h"
#include "zoo/ZooTables.h"

using namespace GameMessageDefine;
using Skill = PlayerGeniusType;

namespace {
// Before the fixture's members look at the save.
struct FreshRun {
    // As the first base this runs before the members are set up, so the reference zoo binds to the
    // new save and not to one that Forget drops. The folder is named after the test, which keeps
    // the prefs of different tests apart.
    FreshRun() {
        Game::Forget();
        Prefs::Open(Scratch(testing::UnitTest::GetInstance()->current_test_info()->name()));
    }
};

// A new zoo whose money is real and whose rest isn't there.
class ZooMoney : FreshRun, public testing::Test {
protected:
    ZooMoney() {
        Chance::Rules().Seed(1);
        Log::SetQuiet(true);
        ZooPlayer().PrepareForPlay();
        modules.Add<BuffModule, ItemModule, InComeModule, PlayerDataModule>();
        modules.Run();
        MessageManager::GetInstance().SetObserver([this](const Message& message) { heard[message.messageID]++; });
        // Handles what starting the modules has queued, so that it doesn't count towards a test's
        // first request.
        Deliver();
    }
    ~ZooMoney() {
        // The modules go first, while the game's data is still there.
        modules.Release();
        Game::Forget();
        Log::SetQuiet(false);
    }

    void Deliver() {
        // Cleared before the tick, so that afterwards heard holds what this one delivery brought.
        heard.clear();
        MessageManager::GetInstance().Tick();
    }
    // Payload is taken from the id alone: type_identity_t keeps the second argument out of
    // deduction, which lets callers pass a braced list or nothing.
    template <class Payload>
    void Ask(MessageId<Payload> id, const std::type_identity_t<Payload>& payload = {}) {
        Send(id, payload);
        Deliver();
    }
    static BigInt Coins() { return SavedZoo().playerCoin.GetCoinByScene(0)->GetBigInt(); }
    static BigInt Hearts() { return SavedZoo().playerHeart.GetCoinByScene(0)->GetBigInt(); }
    // A negative amount spends, and one beyond the purse is refused.
    void Earn(const BigInt& coins) { Ask(AddCoinOfPlayerDataMSSC, {0, coins}); }
    static PenguinLittleZooModuleData& Pen(int id) { return SavedZoo().GetPenguinLittleZooModuleData(id); }
    static PlayerGeniusSkill& SkillOf(Skill type) { return SavedZoo().playerGenius.GetSkill(type); }

    PlayerZoo& zoo = SavedZoo();
    GameModules modules;
    std::map<int, int> heard;  // how often each message came, since the last request
};
}  // namespace

TEST_F(ZooMoney, PensCostAndEarn) {
    // The rate lowers levelPrice and animalPrice but not stagePrice, which is 1000 times ten for
    // each stage: 100000000 at stage 5.
    struct Case {
        int level, stage, animals;
        double rate;  // of the skill that lowers prices
        int levelPrice, stagePrice, animalPrice, coins, hearts;
    };
    // Lowered prices are cut to whole coins: level 3 costs 144 at rate 1, and at 0.95 the 136.8
    // becomes 136. However low the rate, 1 coin is left to pay, as the last case shows.
    for (const Case& c :
         {Case{1, 0, 0, 1, 100, 1000, 81, 66, 6}, Case{1, 0, 1, 1, 100, 1000, 498, 100, 10},
          Case{2, 1, 2, 0.9, 108, 10000, 2700, 165, 15}, Case{3, 2, 2, 0.95, 136, 100000, 2850, 362, 15},
          Case{3, 5, 4, 1, 144, 100000000, 108000, 16320, 33}, Case{1, 0, 3, 1e-9, 1, 1000, 1, 225, 22}}) {
        // Overwrites the whole pen, so that no case builds on the one before.
        Pen(1001) = {0, 1001, c.level, c.stage, c.animals};
        SkillOf(Skill::GeniusSkillReduceUpgradeLittileZoo).rateNormalData = c.rate;
        SkillOf(Skill::GeniusSkillReduceBuyAnimal).rateNormalData = c.rate;
        EXPECT_EQ(PlayerDataModule::GetUpgradeLittleZooLevelCoin(Pen(1001)), c.levelPrice);
        EXPECT_EQ(PlayerDataModule::GetUpgradeLittleZooStageCoin(Pen(1001)), c.stagePrice);
        EXPECT_EQ(PlayerDataModule::GetBuyNormalAnimalCoin(), c.animalPrice);
        EXPECT_EQ(InComeModule::CalcPerTimeLittleZooIncomeCoin(Pen(1001), 0), c.coins);
        EXPECT_EQ(InComeModule::CalcPerTimeLittleZooIncomeHeart(Pen(1001)), c.hearts);
    }
    // The same rounding for a pen of 1000: 0.9999 gives 999.9 and so 999, while 2.8e-8 would give
    // nothing and is raised to 1.
    for (const auto& [rate, price] : {std::pair{1.0, 1000}, {0.95, 950}, {0.9999, 999}, {2.8e-8, 1}}) {
        SkillOf(Skill::GeniusSkillReduceUpgradeLittileZoo).rateNormalData = rate;
        EXPECT_EQ(LittleZooModule::AddNewPenguinLittleZooCoin(1002), price);
    }
    EXPECT_THROW(LittleZooModule::AddNewPenguinLittleZooCoin(1), std::out_of_range);
}

TEST_F(ZooMoney, PricesOfTheOlderScheme) {
    // The second number of the parking profit price is a count of levels: from level 1, two levels
    // cost 7 and none cost 0.
    const std::pair<BigInt, int64_t> cases[] = {
        {LittleZooModule::GetUpGradeConsumption(1001, 1), 71},
        {LittleZooModule::GetUpGradeConsumption(1002, 30), 53771},
        {LittleZooModule::GetUpGradeConsumption(1001, 360), 7437296620373},
        {LittleZooModule::GetUpGradeVisitorLocationLevelConsumption(1001, 2), 564},
        {LittleZooModule::GetUpGradeVisitorLocationLevelConsumption(1001, 20), 607144357930188},
        {LittleZooModule::GetUpGradeEnterVisitorSpawnLevelConsumption(1001, 20), 320405670},
        {LittleZooModule::GetlittleZooShowExpenditure(1001, 2), 3151},
        {LittleZooModule::GetLittleZooPrice(1001, 25, false), 713},
        {ParkingCenter::GetUpGradeEnterCarSpawnConsumption(8), 1613},
        {ParkingCenter::GetUpGradeNumberConsumption(8), 8148539739},
        {ParkingCenter::GetUpGradeParkingProfitConsumption(-1), 3},
        {ParkingCenter::GetUpGradeParkingProfitConsumption(1, 2), 7},
        {ParkingCenter::GetUpGradeParkingProfitConsumption(1, 0), 0},
        {EntryGateModule::GetUpGradeConsumption(24), 36},
        {EntryGateModule::GetUpGradeConsumption(349), 116564916929},
        {EntryGateModule::GetUpGradeCheckinSpeedConsumption(3, 30), 125660005692},
        {EntryGateModule::GetEntryPrice(1, -1, true), 4},
        {ExitGateModule::GetUpGradeConsumption(101), 0},
        {ExitGateModule::GetUpGradeConsumption(1, 100), 0},
        {ExitGateModule::GetUpGradeConsumption(1, 101), 10100},
    };
    for (const auto& [price, expected] : cases) EXPECT_EQ(price.ToString(), std::to_string(expected));
    EXPECT_EQ(PlayerDataModule::GetAdditionExpect_Animal(600), 30);
    // Past the end the last value holds: levels 19 and 40 both give 647.
    for (const auto& [level, expected] :
         {std::pair{1, 1}, {2, 45}, {8, 309}, {14, 617}, {15, 623}, {19, 647}, {40, 647}})
        EXPECT_EQ(ParkingCenter::ParkingSpaceExpectLevel(level), expected);
    // Bands start at these levels: 24 is still in band 0, 25 already in band 1. FindLevelRangIndex
    // gives the band after that, which stays 8 for level 360, where no further one exists, and is
    // 0 for level 0.
    const std::vector<int> levels{0, 25, 50, 75, 100, 150, 200, 300, 350};
    for (const auto& [level, band, next] : {std::array{0, 0, 0}, {24, 0, 1}, {25, 1, 2}, {30, 1, 2}, {360, 8, 8}}) {
        EXPECT_EQ(PlayerDataModule::FindLevelRangIndex01(levels, level), band);
        EXPECT_EQ(PlayerDataModule::FindLevelRangIndex(levels, level), next);
        // This one takes no level below 1, as the throw below shows, so 0 is raised first.
        EXPECT_EQ(LittleZooModule::FindLevelRangAnimalIndex(levels, std::max(level, 1)), band);
    }
    EXPECT_THROW(LittleZooModule::FindLevelRangAnimalIndex(levels, 0), std::invalid_argument);
}

TEST_F(ZooMoney, WhatIsRefusedCostsNothing) {
    // The whole save as text, so that a change anywhere in it shows, not only one in the purse.
    const auto save = [&] { return ZooPlayer().ToText(); };
    Earn(-Coins());
    const std::string poor = save();
    // One coin more than there is: the purse stays empty and no change of coins is broadcast.
    Earn(-1);
    EXPECT_FALSE(heard.contains(BroadcastCoinOfPlayerDataMSSC));
    EXPECT_EQ(heard[ShowPenguinAnimalRedPoint], 1);
    Ask(GameMessageDefine::OpenNewLittleZoo, {1002});
    Ask(SetPenguinLittleZooLevel, {1001, 1});
    Ask(BuyPenguinNormalAnimal, {1001});
    Ask(SetParkingSpaceLevelOfPlayerData, {1});
    Ask(SetEntryGateLevelOfPlayerData, {1});
    Ask(SetPlayerGenius, {int(Skill::GeniusSkillIncreaseBalloon), -1});
    EXPECT_EQ(save(), poor);

    // Now money is no obstacle and only the limits refuse: level 5000, stage 30 and 12 animals for
    // a pen, 350 for the tickets, and 350, 100 and 100 for parking.
    Earn(BigInt(10).Pow(300));
    Pen(1001) = {0, 1001, 5000, 30, 12};
    zoo.parkingCenterDataList[0] = {0, 350, 100, 100};
    zoo.entryGateList_MS[0].entryTicketsLevel = 350;
    const std::string full = save();
    // The pen is open already, so asking again must not charge for it.
    Ask(GameMessageDefine::OpenNewLittleZoo, {1001});
    Ask(SetPenguinLittleZooLevel, {1001, 1});
    Ask(SetPenguinLittleZooLevel, {1001, -1});
    Ask(SetPenguinLittleZooStage, {1001, 1});
    Ask(BuyPenguinNormalAnimal, {1001});
    Ask(SetParkingProfitLevelOfPlayerData, {1});
    Ask(SetParkingSpaceLevelOfPlayerData, {1});
    Ask(SetParkingEnterCarSpawnLevelOfPlayerData, {1});
    Ask(SetEntryGateLevelOfPlayerData, {1});
    Ask(SetEntryGateNumOfPlayerData, {1});
    EXPECT_EQ(save(), full);
}

TEST_F(ZooMoney, TheLastPenOfAGroupBringsTheNextGroup) {
    Earn(BigInt(10).Pow(30));
    std::vector<int> brought;
    // 1005 is opened out of turn: it takes the list from five pens to eight while 1002 and 1004
    // are still closed, and opening those afterwards adds nothing.
    for (const int id : {1003, 1005, 1004, 1002}) {
        Ask(GameMessageDefine::OpenNewLittleZoo, {id});
        EXPECT_EQ(Pen(id).level, 1);
        brought.push_back(int(zoo.penguinLittleZooModuleDatas.size()));
    }
    EXPECT_EQ(brought, (std::vector{5, 8, 8, 8}));
    // The new pens come closed, at level 0, and have no entry among the incomes yet.
    EXPECT_EQ(Pen(1013).level, 0);
    EXPECT_TRUE(GlobalData().zoo->zooIncomeData.perTimeLittleZooIncome.GetIncome(1005));
    EXPECT_FALSE(GlobalData().zoo->zooIncomeData.perTimeLittleZooIncome.GetIncome(1013));
}

TEST_F(ZooMoney, LevelsAreRewarded) {
    Earn(BigInt(10).Pow(12));
    LittleZooModuleDataMSS& pen = ZooPlayer().GetLittleZooModuleData(1001);
    // One short of the reward at 25: the first step brings the animal and a star, the second, to
    // 26, brings no star.
    pen.littleZooTicketsLevel = 24;
    const int stars = zoo.star;
    Ask(SetLittleZooTicketsLevelPlayerData, {1001, 1});
    EXPECT_TRUE(zoo.animalMSS15.FindAnimalID(10102));
    EXPECT_EQ(zoo.star, stars + 1);
    Ask(SetLittleZooTicketsLevelPlayerData, {1001, 1});
    EXPECT_EQ(zoo.star, stars + 1);

    zoo.parkingCenterDataList[0].parkingProfitLevel = 20;
    // Taken before the request, which changes the level that the price depends on. From 20, 30
    // levels lead to 50, so two rewards are passed in one go, and 2000 coins come with them.
    const BigInt before = Coins(), price = ParkingCenter::GetUpGradeParkingProfitConsumption(20, 30);
    Ask(SetParkingProfitLevelOfPlayerData, {30});
    EXPECT_EQ(zoo.star, stars + 3) << "25 and 50";
    EXPECT_EQ(Coins(), before - price + 2000);
}

TEST_F(ZooMoney, TicketWindowsArePricedTogether) {
    zoo.entryGateList_MS[0].entryGateList.resize(1);
    zoo.numEntryGate = 1;
    // Two windows in one request cost the sum of both rows, and with one coin less neither is
    // bought, not even the cheaper one.
    const BigInt price = ticketConfig::getInstace().GetRow(1).number + ticketConfig::getInstace().GetRow(2).number;
    Earn(price - Coins() - 1);
    Ask(SetEntryGateNumOfPlayerData, {2});
    EXPECT_EQ(zoo.entryGateList_MS[0].entryGateList.size(), 1u);
    Earn(1);
    Ask(SetEntryGateNumOfPlayerData, {2});
    EXPECT_EQ(zoo.entryGateList_MS[0].entryGateList[2].entryID, 2);
    EXPECT_EQ(zoo.numEntryGate, 3);
    EXPECT_EQ(Coins(), 0);
    Ask(SetEntryGatePureLevelOfPlayerData, {2, 1});
    EXPECT_EQ(zoo.entryGateList_MS[0].entryGateList[2].level, 1);
}

// Through all stages, as far as the table goes.
TEST_F(ZooMoney, Studies) {
    const PlayerGenius& genius = zoo.playerGenius;
    Pen(1001).level = 300;
    BigInt price = PlayerDataModule::GetUpgradeLittleZooLevelCoin(Pen(1001));
    int spent = 0;
    // With 0 in place of a skill the message is about the points themselves: a positive amount
    // adds them, and -1 pays for the step to the next stage.
    Ask(SetPlayerGenius, {0, 10000});
    for (int stage = 1; stage <= 21; stage++) {
        EXPECT_EQ(genius.geniusStage, stage);
        for (const studyCell* study : *LogicTablePlayerGenius::GetPlayerGeniusStageDic(stage)) {
            Ask(SetPlayerGenius, {0, -1});
            EXPECT_EQ(genius.geniusStage, stage) << "a skill is missing";
            // One level per request, from the stage's lower limit to its upper one; the loop's own
            // step adds the cost to spent.
            for (int level = study->lowerlimit; level < study->upperlimit; level++, spent += study->studycast)
                Ask(SetPlayerGenius, {int(study->studytype), -study->studycast});
            const int points = genius.geniusPoint;
            // One request too many: the skill is at the stage's limit, so neither its level nor
            // the points may move.
            Ask(SetPlayerGenius, {int(study->studytype), -study->studycast});
            EXPECT_EQ(SkillOf(study->studytype).level, study->upperlimit);
            EXPECT_EQ(genius.geniusPoint, points);
            const PlayerGeniusSkill& skill = SkillOf(study->studytype);
            // A share of 1, kept as text: 0.2 lowers the animal price to a rate of 0.8, while for
            // hearts it is added to 1.
            const double value = std::stod(study->value);
            if (study->studytype == Skill::GeniusSkillReduceBuyAnimal) {
                EXPECT_NEAR(skill.rateNormalData, 1 - value, 1e-6) << stage;
            } else if (study->studytype == Skill::GeniusSkillIncreaseHeart) {
                EXPECT_NEAR(skill.rateNormalData, 1 + value, 1e-3) << stage;
            }
        }
        // At level 300 the pen is dear enough for the reduction of a single stage to show in whole
        // coins.
        const BigInt lowered = PlayerDataModule::GetUpgradeLittleZooLevelCoin(Pen(1001));
        EXPECT_LT(lowered, price) << stage;
        price = lowered;
        Ask(SetPlayerGenius, {0, -1});
        // Stage 21 is the last, so its request is refused and costs nothing: 21 stages take 20
        // steps.
        spent += stage < 21;
    }
    EXPECT_EQ(genius.geniusStage, 21);
    EXPECT_EQ(genius.geniusPoint, 10000 - spent);
    EXPECT_GT(price, 1);
}

TEST_F(ZooMoney, Boosts) {
    const auto tick = [&](int seconds) {
        // Ten steps of 100 milliseconds make a second.
        for (int i = 0; i < seconds * 10; i++) modules.Tick(100);
    };
    Ask(GetItem, {500});
    Ask(GetItem, {500});
    Ask(UseItem, {500});
    EXPECT_EQ(zoo.itemList, std::vector{500});
    tick(1100);
    EXPECT_EQ(zoo.buffRatioCoinInComeMul, 2);
    // Two requests, but one item is left. It prolongs the running boost instead of adding a
    // second: 1200 - 1100 + 1200 = 1300 seconds. Had both worked, it would be 2500.
    Ask(UseItem, {500});
    Ask(UseItem, {500});
    ASSERT_EQ(BuffModule::GetCurrBuffs().size(), 1u);
    EXPECT_NEAR(BuffModule::GetCurrBuffs()[0]->CD.cd, 1300, 0.2);
    tick(1);
    EXPECT_EQ(zoo.buffVisitCDVal, -1);

    // Away for 1000 seconds, of which 120 don't count.
    zoo.lastLogoutTime = Clock::Now() - 1000 * Clock::ticksPerSecond;
    zoo.lastLogoutTimeUTC = 0;
    Ask(CalcOffline);
    EXPECT_EQ(heard[UIMessage_OpenOfflinePage], 1);
    EXPECT_NEAR(zoo.offlineBuffList.at(0)->CD.cd, 880, 0.1);
    // 1299 seconds were left, and the absence takes the 880 that count.
    EXPECT_NEAR(BuffModule::GetCurrBuffs().at(0)->CD.cd, 419, 0.2);
    // The absence is settled by now, so asking again must not open the page a second time.
    Ask(CalcOffline);
    EXPECT_FALSE(heard.contains(UIMessage_OpenOfflinePage));
    tick(420);
    EXPECT_EQ(zoo.buffRatioCoinInComeMul, 1);
    EXPECT_TRUE(zoo.buffList.empty());

    // Two that double, of 10 and 30 seconds.
    BuffList both{std::make_shared<Buff>(), std::make_shared<Buff>()};
    both[0]->Init(1);
    both[1]->Init(*both[0], 10);
    both[0]->Init(*both[0], 30);
    // For 10 seconds both run and the income is doubled twice, for the other 20 only one does: 5 *
    // (40 + 40) = 400.
    EXPECT_EQ(PlayerDataModule::OnCalculateCoin(5, both, 0), 5 * (10 * 4 + 20 * 2));

    // Those of another game don't go on here.
    const auto other = std::make_shared<Buff>();
    other->Init(4);
    GlobalData().currBuffs = {other};
    GameModules again;
    again.Add<BuffModule>();
    // Adding the module is enough to drop the foreign boost; it isn't run before this check.
    EXPECT_TRUE(GlobalData().currBuffs.empty());
    again.Release();
}

TEST_F(ZooMoney, EverySixthAdvertEarnsABonus) {
    const BigInt bonus = OnGetAdvertGoldCoin(), before = Coins();
    PlayerNumberOfVideosWatched& adverts = zoo.playerNumberOfVideosWatched;
    // Views 6 and 12 earn the bonus and the thirteenth doesn't, so two are paid.
    for (int i = 0; i < 13; i++) adverts.SetNumberOfVideoViews(AdTagFM::Add_Heart_Advert);
    Deliver();
    EXPECT_EQ(Coins(), before + bonus * 2);
    EXPECT_GT(bonus, 0);
    adverts.SetResetVideosWatchedData();
    EXPECT_EQ(adverts.playerHeartAdsVideoCount, 13);
    EXPECT_EQ(adverts.playerWatchAdsVideoCount, 1);
}

TEST_F(ZooMoney, TheNextLevelIsOfferedWhereThereIsOne) {
    std::vector<UpgradeLittleZooCoin> pens;
    Pen(1001).level = 5000;
    EXPECT_FALSE(PlayerDataModule::GetUpgradeLittleZooLevelList(pens));
    Earn(BigInt(10).Pow(20));
    Ask(GameMessageDefine::OpenNewLittleZoo, {1002});
    SkillOf(Skill::GeniusSkillReduceUpgradeLittileZoo).rateNormalData = 1e-9;  // both cost 1
    // At equal prices only the level limit can keep 1001 out of the list.
    EXPECT_TRUE(PlayerDataModule::GetUpgradeLittleZooLevelList(pens));
    ASSERT_EQ(pens.size(), 1u);
    EXPECT_EQ(pens[0].littleZooID, 1002);
}

TEST_F(ZooMoney, AnswersWithoutPens) {
    zoo.penguinLittleZooModuleDatas.clear();
    // The incomes worked out earlier must not answer for pens that are gone, so they are dropped
    // and marked for a new calculation.
    GlobalData().zoo->zooIncomeData.Release();
    GlobalData().zoo->zooIncomeData.SetDirty();
    std::vector<UpgradeLittleZooCoin> pens;
    EXPECT_FALSE(PlayerDataModule::GetUpgradeLittleZooLevelList(pens));
    EXPECT_EQ(OnGetAdvertGoldCoin(), 0);
    Earn(5);
    EXPECT_EQ(heard[ShowPenguinBuildRedPoint], 1);
}

// Nine visitors, at windows with eight places each.
TEST_F(ZooMoney, WindowsFillOneAfterAnother) {
    // Without chance, window 0 fills up and the ninth visitor goes on to window 1. With
    // isOnlyOneEntry they all ask at window 1, and the ninth gets no place, noted as Invalid_Int.
    for (const auto& [isOnlyOne, first, ninth] : {std::tuple{false, 0, 1}, {true, 1, Const::Invalid_Int}}) {
        GameModules entrance;
        entrance.Add<EntryGateModule>();
        auto& gates = *entrance.Find<EntryGateModule>();
        gates.isRandomEntry = false;
        gates.isOnlyOneEntry = isOnlyOne;
        std::vector<int> windows, expected(8, first);
        expected.push_back(ninth);
        // Takes the place of the fixture's observer, so heard counts nothing from here on. Get
        // gives null for other messages, which are passed over.
        MessageManager::GetInstance().SetObserver([&](const Message& message) {
            if (const auto* place = message.Get(GameMessageDefine::AddVisitorToEntryQueuePlaceHolderReply))
                windows.push_back(place->result ? place->entryID : Const::Invalid_Int);
        });
        for (int visitor = 1; visitor <= 9; visitor++)
            Send(GameMessageDefine::AddVisitorToEntryQueuePlaceHolderApply, {visitor});
        Deliver();
        EXPECT_EQ(windows, expected);
    }
}

TEST_F(ZooMoney, TheAtlasKnowsWhatIsOwned) {
    zoo.animalMSS15.AddAnimal(10101, true);
    zoo.animalMSS15.animalProps.push_back({0, 3, 1});
    LogicAnimalAtlasData& atlas = GlobalData().zoo->logicAnimalAtlasData;
    // Read twice, because a second reading must not count an animal again.
    for (int i = 0; i < 2; i++) atlas.GetAnimalAtlasData();
    atlas.SetAnimalAtlasData(38, 0);
    atlas.SetAnimalAtlasData(37, 4);
    // Two animals from the save and the one set as 37, 4 make 3. Family 38 doesn't exist, so
    // setting it changes nothing and reading it gives -1, while a kind that exists but isn't owned
    // gives 0.
    EXPECT_EQ(atlas.animalAtlasNambe, 3);
    for (const auto& [family, kind, expected] : {std::array{0, 0, 1}, {0, 1, 0}, {37, 4, 1}, {38, 0, -1}, {0, -1, -1}})
        EXPECT_EQ(atlas.GetAnimalAtlasData(family, kind), expected) << family << " " << kind;

    EXPECT_FALSE(LittleZooModule::GetExamineAnimalShowToLittleZooScene(10102));
    // The entry in animalProps is what lets 10104 pass, and asking writes it into animalIDs, only
    // once even when asked twice.
    for (int i = 0; i < 2; i++) EXPECT_TRUE(LittleZooModule::GetExamineAnimalShowToLittleZooScene(10104));
    EXPECT_EQ(zoo.animalMSS15.animalIDs, (std::vector{10101, 10104}));

    PlayerAnimal_MSS scene;
    scene.InitPlayerAnimalDic(0);
    // Only the first opening is news and sends a message.
    for (int i = 0; i < 2; i++) scene.SetPlayerAnimalDataAlreadyOpen(10101, 7);
    Deliver();
    EXPECT_EQ(heard[SetAnimalAtlasDataMessage], 1);
}

// A player who takes the incomes of every minute and spends them on whatever can be had.
TEST_F(ZooMoney, AWeekIsExactToTheLastCoin) {
    ZooIncomeData& incomes = GlobalData().zoo->zooIncomeData;
    BigInt coins = Coins(), hearts = Hearts();
    int points = zoo.playerGenius.geniusPoint;
    // Books the price, then sends the request. The price is worked out by the caller beforehand,
    // since buying changes what the next one costs.
    const auto buy = [&](BigInt& purse, const BigInt& price, auto id, const auto& request) {
        if (price > purse) return false;
        purse -= price;
        Ask(id, request);
        return true;
    };
    for (int minute = 0; minute < 7 * 24 * 60; minute++) {
        // Gift boxes come every 5 minutes and balloons every 60, both also in minute 0, where the
        // remainders are 0.
        const BigInt earned = incomes.perMinsLittleZooIncome.GetRefreshCoin().GetBigInt() +
                              (minute % 5 ? BigInt() : incomes.perMinsGiftBoxReward.GetRefreshData().GetBigInt()) +
                              (minute % 60 ? BigInt() : incomes.perMinsballoonReward.GetRefreshData().GetBigInt());
        const BigInt loved = incomes.perMinsLittleZooIncome.GetRefreshHeart().GetBigInt();
        Earn(earned);
        Ask(AddHeartOfPlayerData, {0, loved});
        coins += earned;
        hearts += loved;
        if (minute % 20 == 0) {
            Ask(SetPlayerGenius, {0, 1});
            points++;
        }

        const auto* studies = LogicTablePlayerGenius::GetPlayerGeniusStageDic(zoo.playerGenius.geniusStage);
        // Turns false even if the last missing level is bought in this very minute, so the next
        // stage comes a minute later at the earliest.
        bool isStageDone = true;
        for (const studyCell* study : *studies) {
            if (SkillOf(study->studytype).level == study->upperlimit) continue;
            isStageDone = false;
            if (points < study->studycast) continue;
            // studycast is what gets booked, while the request carries just -1: the module has to
            // find the price by itself.
            points -= study->studycast;
            Ask(SetPlayerGenius, {int(study->studytype), -1});
        }
        if (isStageDone && points > 0) {
            points--;
            Ask(SetPlayerGenius, {0, -1});
        }

        // The loop below holds references into the list of pens, so the purchase that can lengthen
        // this list comes before it.
        const int closed = zoo.GetFirstUnopenPenguinLittleZooID();
        if (closed != -1)
            buy(coins, LittleZooModule::AddNewPenguinLittleZooCoin(closed), GameMessageDefine::OpenNewLittleZoo,
                ::OpenNewLittleZoo{closed});
        for (size_t i = 0; i < zoo.penguinLittleZooModuleDatas.size(); i++) {
            // A reference into the save, so the values read below are those after the latest
            // request.
            const PenguinLittleZooModuleData& pen = zoo.penguinLittleZooModuleDatas[i];
            const int id = pen.littleZooID;
            if (pen.level == 0) continue;
            if (pen.numNormalAnimal < 12)
                buy(coins, PlayerDataModule::GetBuyNormalAnimalCoin(), BuyPenguinNormalAnimal, MessageInt{id});
            if (pen.stage < 30)
                buy(hearts, PlayerDataModule::GetUpgradeLittleZooStageCoin(pen), SetPenguinLittleZooStage,
                    SetDetailValueOfPlayerData{id, 1});
            // The remaining coins go into levels, one at a time, until the next costs more than
            // the purse holds or 5000 is reached. The call in the condition does the work, so the
            // body is empty.
            while (pen.level < 5000 && buy(coins, PlayerDataModule::GetUpgradeLittleZooLevelCoin(pen),
                                           SetPenguinLittleZooLevel, SetDetailValueOfPlayerData{id, 1})) {
            }
        }
        // ASSERT stops at the first minute in which the books differ; the minutes after it would
        // only carry the difference on.
        ASSERT_EQ(Coins(), coins) << minute;
        ASSERT_EQ(Hearts(), hearts) << minute;
        ASSERT_EQ(zoo.playerGenius.geniusPoint, points) << minute;
    }
    EXPECT_GT(PenguinParkingCenter::GetNumOpenLittleZoo(0), 10);
}
