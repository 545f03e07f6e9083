/*
 * Checks how the saved state of a zoo is loaded, converted from older layouts, repaired and
 * written back, and also how table lookups and scene nodes behave at their limits. The save tests
 * go through one stored text: a test puts JSON under PlayerData::prefsName, Load turns it into a
 * PlayerData, PrepareForPlay completes that for a session, and the result is turned into JSON
 * again and compared place by place. Load may also write, since a fresh start is stored at once,
 * so a test that must not profit from an earlier save deletes it before storing its own text. The
 * table and scene tests at the end need no save.
 */
#include <gtest/gtest.h>

#include "Damage.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/Prefs.h"
#include "engine/Scene.h"
#include "Folders.h"
#include "geometry/LittleZooPosManager.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooGameSceneData.h"
#include "zoo/ZooTables.h"

namespace {
// The constructor runs before each test body and opens the preferences under the name of the
// running test, so two tests of this fixture don't read each other's saves. A test that loads
// without storing anything first therefore sees a first start.
class ZooSave : public testing::Test {
protected:
    ZooSave() { Prefs::Open(Scratch(testing::UnitTest::GetInstance()->current_test_info()->name())); }
    static Json Saved() { return json::Parse(Prefs::Get(PlayerData::prefsName)); }
    // Replaces the stored text before loading, so the result comes from this text and not from
    // what the test saved before. An earlier save may still serve as a fallback for damaged text
    // unless the caller deletes it first.
    static PlayerData LoadText(const std::string& text) {
        Prefs::Set(PlayerData::prefsName, text);
        return PlayerData::Load();
    }
};

// Each place is a JSON pointer from the root of the given document, so callers that pass only
// playerZoo leave that prefix out. A missing place is read as the string "nothing", which lets a
// table assert absence: expecting "nothing" at /entryGateList_MS/1 means that the list has no
// second element. The contains check comes first because a const document can't be indexed at a
// missing place.
void ExpectValues(const Json& save, std::initializer_list<std::pair<const char*, Json>> values) {
    for (const auto& [place, value] : values) {
        const Json::json_pointer pointer(place);
        EXPECT_EQ(save.contains(pointer) ? save[pointer] : Json("nothing"), value) << place;
    }
}
}  // namespace

TEST_F(ZooSave, TheFirstStartWritesIt) {
    EXPECT_TRUE(PlayerData::Load().isFirst);
    const std::string written = Prefs::Get(PlayerData::prefsName);
    ExpectValues(Saved(), {{"/playerZoo/playerCoin/multiCoinList/0/coinStr", "1200"},
                           {"/playerZoo/playerCoin/multiCoinList/0/coinShow", "1.20K"},
                           {"/playerZoo/playerHeart/coinType", 1},
                           {"/playerZoo/entryGateList_MS/0/entryGateList/7/entryID", 7},
                           {"/playerZoo/numEntryGate", 8},
                           {"/playerZoo/littleZooModuleDatasMSS/0/littleZooTicketsLevel", 1},
                           {"/playerZoo/littleZooModuleDatasMSS/4/littleZooID", 1005},
                           {"/playerZoo/littleZooModuleDatasMSS/4/littleZooTicketsLevel", 0},
                           {"/playerZoo/littleZooModuleDatasMSS/5", "nothing"},
                           {"/playerZoo/parkingCenterDataList/0/parkingProfitLevel", 1},
                           {"/playerZoo/penguinLittleZooModuleDatas", Json::array()},
                           {"/playerZoo/playerGenius/skills/4/rateBigData/coinStr", "10"},
                           {"/playerZoo/playerGenius/skills/4/isRateBigData", true},
                           {"/playerZoo/playerGenius/skills/6/rateNormalData", 0.0},
                           {"/playerZoo/penguinTaskModuleData/taskList/5/taskType", 8},
                           {"/playerZoo/isGuide_CrossRoad", true},
                           {"/playerLittleGame/strength", globalConfig::getInstace().MaxStrength}});
    // The second load finds what the first one wrote. It must not count as a first start, and it
    // must leave the stored text the same to the last character, so loading an up-to-date save
    // changes nothing.
    const PlayerData second = PlayerData::Load();
    EXPECT_FALSE(second.isFirst);
    EXPECT_EQ(second.playerZoo.playerCoin.GetCoinByScene(3)->GetBigInt(), BigInt(1200));
    EXPECT_EQ(Prefs::Get(PlayerData::prefsName), written);
}

TEST_F(ZooSave, OlderSavesAreConverted) {
    // Each old fragment is the content of playerZoo, and the expected places count from there. A
    // value that has moved leaves -1, "0" or an empty list in its old field, while a filled new
    // field wins over the old one: tickets level 7 stays although the old field says 1. In the
    // animal case 10502 goes, 10102 goes with its level 0, and 10101 and 10103 remain. Their sumLv
    // is 2, so the level 5 of 10101 adds just 1. The coin of 30 digits is beyond 64 bits and must
    // arrive whole.
    struct {
        const char* old;
        std::initializer_list<std::pair<const char*, Json>> now;
    } cases[] = {
        {R"({"parkingCenterData": {"parkingProfitLevel": 3, "parkingSpaceLevel": 1, "parkingEnterCarSpawnLevel": 2}})",
         {{"/parkingCenterDataList",
           {{{"sceneID", 0}, {"parkingProfitLevel", 3}, {"parkingSpaceLevel", 1}, {"parkingEnterCarSpawnLevel", 2}}}},
          {"/parkingCenterData/parkingProfitLevel", -1}}},
        {R"({"entryTicketsLevel": 4, "entryGateList": [{"entryID": 0, "level": 1}, {"entryID": 1, "level": 9}]})",
         {{"/entryGateList_MS/0/entryTicketsLevel", 4},
          {"/entryGateList_MS/0/entryGateList/1/level", 9},
          {"/entryGateList_MS/1", "nothing"},
          {"/entryTicketsLevel", -1},
          {"/entryGateList", Json::array()}}},
        {R"({"entryTicketsLevel": 1, "entryGateList": [{"entryID": 0, "level": 1}],
             "entryGateList_MS": [{"sceneID": 0, "entryTicketsLevel": 7, "entryGateList": []}]})",
         {{"/entryGateList_MS/0/entryTicketsLevel", 7}, {"/entryGateList/0/level", 1}}},
        // The animal 10502 isn't in the table any more.
        {R"({"playerAnimal": {"animalID": ["10101", "10502", "10102", "10103"], "littleAnimalList":
             [{"animalLevel": 5}, {"animalLevel": 1}, {"animalLevel": 0}, {"animalLevel": 1}]}})",
         {{"/animalMSS15/animalIDs", {10101, 10103}},
          {"/animalMSS15/sumLv", 2},
          {"/animalMSS15/animalProps/1", {{"animalType", 0}, {"animalDetailType", 2}, {"lv", 1}}},
          {"/playerAnimalDatasMSS", Json::array()}}},
        {R"({"playerAnimalDatas": [{"animalID": ["10101"], "littleAnimalList": [{"animalLevel": 5}]}],
             "animalMSS15": {"animalIDs": [10201], "sumLv": 1},
             "littleZooModuleDatas": [{"littleZooID": 1001, "littleZooTicketsLevel": 80}],
             "littleZooModuleDatasMSS": [{"littleZooID": 1001, "littleZooTicketsLevel": 90}],
             "guideMissionPlayerData": {"taskStates": [{"taskId": 3}]},
             "scenePlayerData": {"sceneStates": [{"sceneId": 2}]}})",
         {{"/animalMSS15/animalIDs", Json::array()},
          {"/littleZooModuleDatasMSS/0/littleZooTicketsLevel", 1},
          {"/littleZooModuleDatasMSS/4/littleZooID", 1005},
          {"/littleZooModuleDatas", Json::array()},
          {"/guideMissionPlayerData/taskStates", Json::array()},
          {"/scenePlayerData/sceneStates", Json::array()}}},
        {R"({"coin": "123456789012345678901234567890"})",
         {{"/playerCoin/multiCoinList/0/coinStr", "123456789012345678901234567890"}, {"/coin", "0"}}},
        {R"({"coin": "0", "playerCoin": {"multiCoinList": [{"coinStr": "77"}]}})",
         {{"/playerCoin/multiCoinList/0/coinStr", "77"}}},
        {R"({"scenePlayerDataMSS": {"sceneStates": [{"sceneId": 2, "enterCount": 1}, {"sceneId": 5}]}})",
         {{"/lastUnLockSceneID", 2}}},
        {R"({"playerGenius": {"skills": [{"playerGeniusType": 2, "level": 6, "rateNormalData": 0.5}]}})",
         {{"/playerGenius/skills/0/playerGeniusType", 1},
          {"/playerGenius/skills/1/level", 6},
          {"/playerGenius/skills/8/rateBigData/coinStr", "1"},
          {"/playerGenius/skills/9", "nothing"}}},
    };
    for (const auto& c : cases) {
        // The fragment is wrapped so that it is a complete save with playerZoo as its only member;
        // everything else has to come from defaults.
        PlayerData loaded = LoadText(std::string(R"({"playerZoo": )") + c.old + "}");
        SCOPED_TRACE(c.old);
        ExpectValues(ToJson(loaded.playerZoo), c.now);
        // Converting must be finished after one pass. The emptied old fields matter here: if they
        // kept their values, the next load could take them for unconverted data and change the
        // text again.
        const std::string text = loaded.ToText();
        EXPECT_EQ(LoadText(text).ToText(), text) << "it is converted twice";
    }
}

// Each in turn, where no older copy helps. What a skill brings is known from its level.
TEST_F(ZooSave, AnAmountThatCantBeReadCostsNothingElse) {
    Log::SetQuiet(true);
    PlayerData zoo = PlayerData::Load();
    // This object comes from a first start, but the loads below find a save. Clearing the flag
    // keeps it from being a difference between the two.
    zoo.isFirst = false;
    // The wallet then holds 10^30 + 1200, too much for a 64-bit integer, so an amount that is cut
    // short on the way through text would show as a difference.
    zoo.playerZoo.playerCoin.AddCoinByType(0, BigInt(10).Pow(30));
    for (PlayerGeniusSkill& skill : zoo.playerZoo.playerGenius.skills) {
        // The rates are computed anew after the level changes, so the amounts in the save agree
        // with it. The expected document relies on this, because a damaged skill amount has to
        // come back from level 5 unaltered.
        skill.level = 5;
        skill.SetRate();
    }
    // Flattening gives one entry for each leaf, keyed by its JSON pointer, so every amount is
    // found wherever it is nested. The same key then serves to reach that place in the nested
    // document.
    const Json whole = json::Parse(zoo.ToText()), flat = whole.flatten();
    int places = 0;
    for (const auto& [key, value] : flat.items()) {
        if (!key.ends_with("coinStr")) continue;
        SCOPED_TRACE(key);
        places++;
        // Two kinds of damage: text that is no number, and a number where text belongs.
        for (const Json& fault : {Json("many"), Json(5)}) {
            Json damaged = whole, left = whole;
            damaged[Json::json_pointer(key)] = fault;
            // The expected document differs from the whole one only in the damaged amount. A
            // wallet amount falls to "0" in both of its text fields, so with
            // /playerZoo/playerCoin/multiCoinList/0/coinStr damaged, coinShow next to it is "0"
            // too. Amounts under playerGenius are expected back in full.
            if (!key.starts_with("/playerZoo/playerGenius")) {
                Json& amount = left[Json::json_pointer(key).parent_pointer()];
                amount["coinStr"] = amount["coinShow"] = "0";
            }
            // The previous round left a good save behind, which could otherwise stand in for the
            // damaged one and hide the loss.
            Prefs::Delete(PlayerData::prefsName);
            // The diff is a JSON patch, and an empty one means that the documents are equal. On
            // failure the patch names the places that differ.
            EXPECT_EQ(Json::diff(left, json::Parse(LoadText(damaged.dump()).ToText())), Json::array());
        }
    }
    // Guards against a loop that passes because it found nothing to damage. The number has to
    // follow when amounts are added to the save or taken out.
    EXPECT_EQ(places, 11);
    Log::SetQuiet(false);
}

TEST_F(ZooSave, WhatCantBeReadBeginsAnew) {
    Log::SetQuiet(true);
    // Some of these are not JSON, one is cut off in the middle, and others are well-formed but
    // hold no zoo, such as "{}" and "true". All must end in the same fresh start with 1200 coins.
    const auto texts = {"", "zoo", "[1]", "{\"playerZoo\": {\"playerCoin\": 5", "null", "{}", "[]", "true"};
    for (const char* bad : texts) {
        SCOPED_TRACE(bad);
        // Without this the fresh save from the previous round could be taken as the older copy.
        Prefs::Delete(PlayerData::prefsName);
        PlayerData begun = LoadText(bad);
        ExpectValues(ToJson(begun.playerZoo), {{"/playerCoin/multiCoinList/0/coinStr", "1200"},
                                               {"/playerHeart/multiCoinList/0/coinStr", "1200"},
                                               {"/exitGateLevel", 1},
                                               {"/allZooNumber", 1}});
        // The fresh start must also be in the stored text, not just in the returned object.
        EXPECT_EQ(Saved()["playerZoo"]["playerCoin"]["multiCoinList"][0]["coinStr"], "1200");
    }
    Log::SetQuiet(false);
    int kept = 0;
    // Every rejected text is kept in a file of its own. Eight texts must give eight files, so
    // their names must differ even when the loads follow each other within moments.
    for (const auto& file : std::filesystem::directory_iterator(Prefs::Folder()))
        kept += file.path().filename().string().starts_with("PlayerData.damaged-");
    EXPECT_EQ(kept, int(texts.size()));
}

// Nothing that the player needs later is gone for good.
TEST_F(ZooSave, WhatIsPlayableAgainAfterDamage) {
    Log::SetQuiet(true);
    PlayerData played = PlayerData::Load();
    // The undamaged document is taken after preparation, so the places named in the table exist in
    // it.
    played.PrepareForPlay();
    const Json whole = ToJson(played);
    // Places count from the root here, not from playerZoo. Numbers out of range are brought back
    // to a limit: stageID falls from INT32_MAX to 500, and a negative taskProcess1 rises to 0.
    // Giving gate 3 the ID 2 makes a duplicate among the eight gates 0 to 7. One gate is lost, and
    // the last of the remaining seven has ID 6 at index 6, so no gap is left in the numbering
    // there.
    const struct {
        const char* place;
        Json wrong;
        std::initializer_list<std::pair<const char*, Json>> now;
    } cases[] = {
        {"/playerZoo/penguinTaskModuleData/taskList/1",
         nullptr,
         {{"/playerZoo/penguinTaskModuleData/taskList/6/taskType", 4}}},
        {"/playerZoo/penguinTaskModuleData/taskList/5/taskProcess1",
         INT32_MIN,
         {{"/playerZoo/penguinTaskModuleData/taskList/5/taskProcess1", 0}}},
        {"/playerZoo/penguinTaskModuleData/isCompleteLastTask",
         true,
         {{"/playerZoo/penguinTaskModuleData/isCompleteLastTask", false}}},
        {"/playerZoo/entryGateList_MS/0/entryGateList/3/entryID",
         2,
         {{"/playerZoo/entryGateList_MS/0/entryGateList/6/entryID", 6},
          {"/playerZoo/entryGateList_MS/0/entryGateList/7", "nothing"}}},
        {"/playerZoo/buffList",
         {{{"buffID", 4}, {"buffType", 4}, {"buffVal", 2}}},
         {{"/playerZoo/buffList/0", "nothing"}}},
        {"/playerZoo/isGuide", true, {{"/playerZoo/isGuide", false}}},
        {"/playerLittleGame/stageID", INT32_MAX, {{"/playerLittleGame/stageID", 500}}},
        {"/playerLittleGame/increaseStrengthTicks", INT64_MIN, {{"/playerLittleGame/increaseStrengthTicks", 0}}},
    };
    for (const auto& [place, wrong, now] : cases) {
        SCOPED_TRACE(place);
        Json damaged = whole;
        // at() throws when the place doesn't exist, whereas operator[] could add it. A misspelt
        // place thus fails instead of testing nothing.
        damaged.at(Json::json_pointer(place)) = wrong;
        PlayerData loaded = LoadText(damaged.dump());
        loaded.PrepareForPlay();
        ExpectValues(ToJson(loaded), now);
    }
    Log::SetQuiet(false);
}

TEST_F(ZooSave, SurvivesDamage) {
    PlayerData zoo = PlayerData::Load();
    zoo.PrepareForPlay();
    // Animals and items are added so that these lists have content that can be damaged.
    zoo.playerZoo.animalMSS15.AddAnimal(10101, true);
    zoo.playerZoo.animalMSS15.AddAnimal(10102, true);
    zoo.playerZoo.itemList = {500, 501};
    const std::string save = zoo.ToText();
    Chance chance;
    // With a fixed seed the same 100 damaged texts are meant to come in every run, so a failure
    // can be repeated. The trace below also shows the text itself.
    chance.Seed(7);
    Log::SetQuiet(true);
    for (int i = 0; i < 100; i++) {
        const std::string text = Damaged(save, chance);
        SCOPED_TRACE(text);
        PlayerData loaded = LoadText(text);
        loaded.PrepareForPlay();
        // These are the things that play depends on, whatever was damaged: pen 1001 at index 0, at
        // least one entry gate, parking of level 1 or more, nine skills, a property for each
        // listed animal, and time away that isn't negative. ASSERT ends the test at the first text
        // that breaks one of them.
        ASSERT_TRUE(loaded.playerZoo.GetPenguinLittleZooIDIndexOfDataIdx(1001) == 0);
        ASSERT_FALSE(loaded.GetEntryDateDataIDIndexOfDataIdx().entryGateList.empty());
        ASSERT_GE(loaded.GetParkingCenterDataIDIndexOfDataIdx().parkingSpaceLevel, 1);
        ASSERT_EQ(loaded.playerZoo.playerGenius.skills.size(), 9u);
        for (const int id : loaded.playerZoo.animalMSS15.animalIDs)
            ASSERT_TRUE(loaded.playerZoo.animalMSS15.GetAnimalProp(id));
        ASSERT_GE(loaded.GetRealOfflineSecond(), 0);
    }
    Log::SetQuiet(false);
}

TEST_F(ZooSave, OpensWithPens) {
    PlayerData zoo = PlayerData::Load();
    zoo.playerZoo.lastLogoutTime = 0;
    // Scene 3 can't be the current scene in a zoo that has just begun, so preparation has to lead
    // back to scene 0.
    zoo.playerZoo.currSceneID = 3;
    zoo.PrepareForPlay();
    EXPECT_EQ(zoo.playerZoo.currSceneID, 0);
    // A new zoo gets the five pens 1001 to 1005. The first is open at level 1, and the last is
    // checked to be still closed at level 0.
    ExpectValues(ToJson(zoo.playerZoo.penguinLittleZooModuleDatas),
                 {{"/0", {{"sceneID", 0}, {"littleZooID", 1001}, {"level", 1}, {"stage", 0}, {"numNormalAnimal", 0}}},
                  {"/4/littleZooID", 1005},
                  {"/4/level", 0},
                  {"/5", "nothing"}});
    EXPECT_LT(zoo.GetRealOfflineSecond(), 60) << "the time before the first pen doesn't count";

    // A played zoo keeps its pens; what the tables don't know goes, what a group lacks comes.
    zoo.playerZoo.penguinLittleZooModuleDatas = {{0, 1011, 9999, -1, 5}, {0, 1006, 1, 1, 1}, {0, 1001, 7, 1, 2}};
    // Unlike the 0 above, 1 counts as a real logout time, so preparation must leave it alone.
    zoo.playerZoo.lastLogoutTime = 1;
    zoo.PrepareForPlay();
    // A reference to the member, so it also shows the lists that are assigned and prepared in the
    // loop below.
    const auto& pens = zoo.playerZoo.penguinLittleZooModuleDatas;
    // Three pens went in and eight come out. 1006 is dropped, the pens that were lacking are
    // added, and 1001 moves from last to first. The level 9999 of pen 1011 is limited to 5000 at
    // index 5.
    ASSERT_EQ(pens.size(), 8u);
    EXPECT_EQ(pens[0].level, 7);
    EXPECT_EQ(pens[5].level, 5000);
    EXPECT_EQ(pens[7].littleZooID, 1013);
    EXPECT_EQ(zoo.playerZoo.lastLogoutTime, 1);

    // Where all pens are open there is a next one, as far as the table goes.
    for (const auto& [open, last] : {std::pair{1003, 1005}, {1010, 1010}}) {
        // One open pen is enough to bring in what belongs before and after it. 1003 completes its
        // group, so the list goes on to 1005. Nothing follows 1010, although 1011 is a known pen
        // too: the order of the groups isn't that of the IDs.
        zoo.playerZoo.penguinLittleZooModuleDatas = {{0, open, 1}};
        zoo.PrepareForPlay();
        EXPECT_EQ(pens.back().littleZooID, last);
    }
}

TEST_F(ZooSave, TheTimeAwayCountsOnce) {
    PlayerData zoo = PlayerData::Load();
    zoo.playerZoo.lastLogoutTime -= 3600 * Clock::ticksPerSecond;
    zoo.SavePlayed();
    // SavePlayed alone must not move the logout time, or a game that ends before the player gets
    // the reward would lose the hour. Only after Logout does the next save start counting anew;
    // the 60 seconds leave room for a slow run.
    EXPECT_GE(PlayerData::Load().GetRealOfflineSecond(), 3600) << "it is owed until it is paid";
    zoo.Logout();
    zoo.SavePlayed();
    EXPECT_LT(PlayerData::Load().GetRealOfflineSecond(), 60);
}

// By the clock that is the same everywhere, as far as the save knows it.
TEST_F(ZooSave, AJourneyIsNoTimeAway) {
    PlayerData zoo = PlayerData::Load();
    // Marks the case where the save has no UTC time. It is stored as 0 below, and the local time
    // then decides.
    constexpr int unknown = -99;
    // Hours since logout by the local clock, by UTC, and as they should count. With {8, 0, 0} the
    // local clock was moved by eight hours while no time passed, so nothing counts. {-6, 2, 2} is
    // the reverse, and {-2, -2, 0} has a logout in the future.
    for (const auto& [local, utc, away] : {std::array{3, 3, 3}, {3, unknown, 3}, {8, 0, 0}, {-6, 2, 2}, {-2, -2, 0}}) {
        const auto before = [](int64_t now, int hours) { return now - hours * 3600 * Clock::ticksPerSecond; };
        zoo.playerZoo.lastLogoutTime = before(Clock::Now(), local);
        zoo.playerZoo.lastLogoutTimeUTC = utc == unknown ? 0 : before(Clock::UtcNow(), utc);
        // The first 120 seconds don't count and the result stops at 0, so three hours give 10800 -
        // 120 = 10680 seconds. The tolerance of 5 covers the time between the clock readings.
        EXPECT_NEAR(zoo.GetOfflineSecond(), std::max(away * 3600 - 120, 0), 5) << local << " " << utc;
    }
}

TEST_F(ZooSave, Wallets) {
    PlayerData zoo = PlayerData::Load();
    PlayerCoin& coins = zoo.playerZoo.playerCoin;
    // One more than the 1200 at hand is refused, and the refusal must take nothing, or the exact
    // payment after it would fail too.
    EXPECT_FALSE(coins.WarpAddCoin(zoo, -1201, true));
    EXPECT_TRUE(coins.WarpAddCoin(zoo, -1200, true));
    EXPECT_EQ(coins.GetCoinByType(0)->GetStr(), "0");
    coins.multiCoinList.clear();
    // With no entry of type 0 at all, a price of 0 can be paid and a missing coin can't.
    EXPECT_TRUE(coins.CheckCoin(0, 0));
    EXPECT_FALSE(coins.CheckCoin(0, -1));
    coins.AddCoinByType(2, 5);
    // A negative factor changes nothing: 5 stays 5 and then becomes 15. Had it been applied, the
    // result would be -30.
    coins.Scale(-2);
    coins.Scale(3);
    EXPECT_EQ(coins.GetCoinByType(2)->GetShow(), "15");
    // Neither the checks nor the scaling may leave an entry of type 0 behind.
    EXPECT_FALSE(coins.GetCoinByType(0));
}

TEST_F(ZooSave, TheStarsLeadToAScene) {
    PlayerData zoo = PlayerData::Load();
    // Set to 1 to tell two answers apart: 3287 stars still give scene 23 from the table, but 3288
    // are beyond it and give the current scene. The 0 for few stars shows that the table is asked
    // first.
    zoo.playerZoo.currSceneID = 1;
    for (const auto& [stars, scene] : {std::pair{0, 0}, {37, 0}, {38, 1}, {192, 2}, {3287, 23}, {3288, 1}}) {
        zoo.playerZoo.star = stars;
        EXPECT_EQ(zoo.GetcurrSceneIDByStar(), scene) << stars;
    }
}

TEST(ZooTables, Views) {
    // Each lookup has its own answer for what it doesn't know, and callers must check accordingly:
    // an empty list for gates, an exception for the groups of a scene, -1 for a building, a null
    // result for parking and skill stages, and the zero vector for a pen's position.
    EXPECT_EQ(LogicTableEntryGate::GetSortGateIDs(3).front(), 24);
    EXPECT_TRUE(LogicTableEntryGate::GetSortGateIDs(20).empty());
    EXPECT_EQ(LogicTableExitGate::GetSortExitGateIDs().size(), 8u);
    EXPECT_EQ(LogicTableGroup::GetSortedLittleZooIDs(0, 7), (std::vector<int>{1007, 1008}));
    EXPECT_THROW(LogicTableGroup::GetSortedGroupIDs(1), std::out_of_range);
    // A value that is no expected answer, to show that the output argument stays untouched when
    // the function returns false.
    int next = 99;
    EXPECT_FALSE(LogicTableGroup::IsTrigerLoadNextGroupID(0, 1010, next));
    EXPECT_FALSE(LogicTableGroup::IsTrigerLoadNextGroupID(0, 1002, next));
    EXPECT_EQ(next, 99);
    EXPECT_TRUE(LogicTableGroup::IsTrigerLoadNextGroupID(0, 1003, next));
    EXPECT_EQ(next, 2);
    EXPECT_EQ(LogicTableGroup::GetSingleBuildingID(0, BuildingType::LastBuilding), 1050);
    EXPECT_EQ(LogicTableGroup::GetSingleBuildingID(1, BuildingType::EntryGate), -1);
    EXPECT_EQ(LogicTableParkingData::GetParkingCell(19)->lvmax, 1550);
    EXPECT_FALSE(LogicTableParkingData::GetParkingCell(20));
    EXPECT_EQ(LogicTablePlayerGenius::GetPlayerGeniusStageDic(2)->front()->studytype,
              PlayerGeniusType::GeniusSkillIncreaseHeart);
    EXPECT_FALSE(LogicTablePlayerGenius::GetPlayerGeniusStageDic(22));
    EXPECT_EQ(LittleZooPosManager::GetPos(2003), Vec3(50.99f, 0.1f, 63.7f));
    EXPECT_EQ(LittleZooPosManager::GetPos(1006), Vec3(0));
}

TEST(ZooScene, ItsPiecesGoWithIt) {
    ZooGameSceneData scene;
    // The scene gets no pointer to these nodes; it has to find the parking by name and take the
    // position of its "Center" child.
    Node* parking = Node::Make("parking_01", Node::Make("damen"));
    Node::Make("Center", parking)->SetPosition({1, 2, 3});
    EXPECT_EQ(scene.GetParkingFocusPoint(0), Vec3(1, 2, 3));
    EXPECT_EQ(scene.GetEntryGateGroupFocusPoint(0), Vec3(0)) << "the gate has no middle of its own";
    scene.giftBoxParentNode = Node::Make("gifts");
    scene.AddLoadLittleZoo(1001, Node::Make("closed pen"));
    // An ID can be held by one node at a time. After the removal the same ID is free for another
    // pen.
    EXPECT_THROW(scene.AddLoadLittleZoo(1001, parking), std::invalid_argument);
    scene.RemoveLoadLittleZoo(1001);
    scene.AddLoadLittleZoo(1001, Node::Make("open pen"));
    scene.AddExtendLoadGroup(1, Node::Make("ground"));
    scene.Release();
    // The names are looked up only after pending destruction has been carried out; before that,
    // released nodes could still be found. The pen removed earlier must be gone as well, not just
    // those still held at Release.
    Scene::Get().DestroyPending();
    for (const char* gone : {"closed pen", "open pen", "ground"}) EXPECT_FALSE(Scene::Get().Find(gone)) << gone;
    // The gift box parent isn't among the pieces that Release takes away, unlike the pens and the
    // loaded group.
    EXPECT_TRUE(scene.giftBoxParentNode);
    EXPECT_EQ(scene.GetExtendLoadGroupCount(), 0);
    // Scene::Get() is shared, so the nodes that are left, such as the parking, must not reach a
    // later test.
    Scene::Get().Clear();
}
