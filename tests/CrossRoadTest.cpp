/*
 * Plays the cross-road game headless through the Crossing helper and compares the model, the saved
 * player and the open pages with what the rules demand. A test builds a save, starts a Crossing
 * with it, presses buttons by path, holds or lifts the finger and lets frames run. The road, the
 * team and the stage manager are singletons, so the helpers below reach them without the game
 * object, but only while a game has filled them. Many tests end by asking House::Faults() for an
 * empty text.
 */
#include <gtest/gtest.h>
#include <malloc.h>

#include "config/zoo/crossroadstageConfig.h"
#include "Crossing.h"
#include "crossroad/CrossRoadGame.h"
#include "crossroad/CrossRoadStageManager.h"
#include "crossroad/EntityCrossRoadAnimal.h"
#include "crossroad/ResourceMgr.h"

namespace {
CrossRoadModelManager& Road() { return CrossRoadModelManager::GetInstance(); }
// Loads the player data again on each call and returns a copy, so a value kept from an earlier
// call doesn't follow the game.
PlayerLittleGame Saved() { return PlayerData::Load().playerLittleGame; }
// The front of the team's list, which must not be empty. The reference belongs to the present
// team, so call this again after a restart.
const EntityCrossRoadAnimal& Leader() { return *Road().animalTeamModel.entityCrossRoadAnimalList.front(); }

// The constructor does all the work. There is no destructor, so isCollision stays false after the
// object is gone until something else sets it.
struct NoCars {  // that hurt anybody
    NoCars() { CrossRoadStageManager::GetInstance()->isCollision = false; }
};

// Plays without looking at the cars until the fail page opens, for at most 120 seconds. The main
// page must be there at the start, since its button is pressed first. False means that the team
// wasn't lost in that time.
bool Lose(Crossing& game) {
    game.Press("UILittleGameMainPage/ReviveButton");
    for (int seconds = 0; seconds < 120 && !game.IsOpen<UIGameFailPage>(); seconds++) {
        // The finger is up in seconds 0, 3, 6 and so on and down for the two between, so the team
        // keeps walking into the roads in bursts.
        game.Hold(seconds % 3 > 0);
        game.Run(1);
    }
    game.Hold(false);
    game.Run(0.5);
    return game.IsOpen<UIGameFailPage>();
}
}  // namespace

// Won, taken on, lost, tried again, left: and the bath house pays for the time.
TEST(CrossRoad, FromTheFirstStageBackToTheBathHouse) {
    { House(House::Full(2)).Run(3); }
    // The bath house was just left at the usual opening time. The next House opens at 13:00
    // instead, which makes the hours away that are checked at the end. The old value is put back
    // afterwards because it is shared with the other tests.
    const std::string opened = std::exchange(House::opensAt, "2026-01-01 13:00:00");
    {
        Crossing game(Crossing::After(0));
        ASSERT_TRUE(game.Play(Crossing::Thumb::SeesCars));
        // The save holds the last stage won, while the model's stageID is the one being played: 1
        // and 2 after this victory. A loss must leave the saved one alone.
        EXPECT_EQ(Saved().stageID, 1);
        EXPECT_EQ(PlayerData::Load().playerZoo.diamond, 10);
        game.Press("UIGameVictoryPage/ButtonGroup/ReceiveButton");
        game.Run(0.3);
        EXPECT_EQ(Road().stageID, 2);
        ASSERT_TRUE(Lose(game));
        EXPECT_EQ(Saved().strength, 4);
        EXPECT_EQ(Saved().stageID, 1);

        game.Press("UIGameFailPage/ButtonGroup/AgainButton/Button");
        // Measures from the press on the button until the leader moves, page change included,
        // which may take half a second at most.
        const double again = Time::Exact();
        while (!game.IsOpen<UILittleGameMainPage>()) game.Frame();
        game.Press("UILittleGameMainPage/ReviveButton");
        game.Frame();
        const float stood = Leader().position().z;
        // The wait is limited to 5 seconds, so a team that never moves ends in a failed
        // expectation and not in an endless loop.
        game.Hold(true);
        while (Leader().position().z == stood && Time::Exact() < again + 5) game.Frame();
        EXPECT_LE(Time::Exact() - again, 0.5);

        ASSERT_TRUE(Lose(game) || game.IsOpen<UIGameFailPage>());
        game.Press("UIGameFailPage/ButtonGroup/ReturnButton/Button");
        game.Run(3);
        EXPECT_EQ(BathPlayer().sceneID, 2);
        EXPECT_EQ(BathPlayer().GetBathStageData().GetServiceList().size(),
                  House::Full(2).GetBathStageData().GetServiceList().size());
        // From 10:00 to 13:00 are 3 * 3600 seconds; a minute is allowed for deviations.
        EXPECT_GE(GlobalData().offlineInCome.secondsAway, 3 * 3600 - 60);
        EXPECT_GT(GlobalData().offlineInCome.coins, 0);
        EXPECT_EQ(House::Faults(), "");
    }
    House::opensAt = opened;
}

// One of each band of roads, one after another in one run.
TEST(CrossRoad, StagesAsTheirRowsSay) {
    Crossing game(Crossing::After(0));
    size_t memory = 0;
    // The stages up to 99 lie seven apart. 777 is past the last row used: std::min() makes it
    // expect the row of stage 500.
    for (const int stage : {1, 8, 15, 22, 29, 36, 43, 50, 57, 64, 71, 78, 85, 92, 99, 171, 500, 777}) {
        CrossRoadGame::Load(stage);
        game.Run(0.5);
        const crossroadstageCell& row = crossroadstageConfig::getInstace().GetRow(std::min(stage, 500));
        EXPECT_EQ(Road().stageID, row.level);
        EXPECT_EQ(int(Road().animalTeamModel.entityCrossRoadAnimalList.size()), row.animalnum) << stage;
        std::map<float, int> lanes;  // by the cars' interval, which the lanes of a road share
        for (const CrossRoad& lane : Road().roadModel.crossRoadList) {
            // Lanes with an equal interval are counted as one road, so each entry ends up as the
            // number of lanes of that road.
            lanes[float(lane.spawnCarCDVal)]++;
            // The row's limits are multiplied by 1000 to match the unit of the lanes. The lower
            // one leaves 1 of slack for rounding.
            EXPECT_GE(float(lane.spawnCarCDVal), row.Intervalmin * 1000 - 1);
            EXPECT_LE(float(lane.spawnCarCDVal), row.Intervalmax * 1000);
        }
        for (const auto& [interval, number] : lanes) {
            EXPECT_GE(number, row.roadweightmin) << stage;
            // Two roads that draw the same interval merge into one entry. The row's maximum
            // therefore holds only when six different intervals were found; otherwise the loose
            // limit of 36 applies.
            EXPECT_LE(number, lanes.size() == 6 ? row.roadweightmax : 36) << stage;
        }
        // The heap is measured when nine stages have been loaded, so what is loaded once and kept
        // is largely included.
        if (stage == 57) memory = mallinfo2().uordblks;
    }
    // Returns to the stage of the measurement, so that like is compared with like. If loading left
    // its objects behind, the other stages and these ten rounds would add up to more than the 8 MB
    // allowed.
    for (int i = 0; i < 10; i++) {
        CrossRoadGame::Load(57);
        game.Run(0.5);
    }
    EXPECT_LT(double(mallinfo2().uordblks), double(memory) + 8e6);
    EXPECT_EQ(House::Faults(), "");
}

TEST(CrossRoad, StaminaComesBackByTheHour) {
    PlayerData save = Crossing::After(4);
    save.playerLittleGame.strength = 2;
    // From 07:30 to 10:00 two whole hours pass, which raises 2 to 4. The half hour left over must
    // go on counting: another 1800 seconds complete the next point.
    Clock::TryParse("2026-01-01 07:30:00", save.playerLittleGame.increaseStrengthTicks);
    Crossing game(save);  // at 10:00
    const PlayerLittleGame& saved = ZooPlayer().playerLittleGame;
    EXPECT_EQ(saved.strength, 4);
    // With the second that runs after it this stays just short of 1800, and the 10 seconds skipped
    // below go past it.
    Clock::Skip(1790);
    game.Run(1);
    EXPECT_EQ(saved.strength, 4);
    Clock::Skip(10);
    game.Run(1);
    EXPECT_EQ(saved.strength, 5);
    ZooPlayer().playerLittleGame.strength = 0;
    Clock::Skip(-7200);  // set back: the running hour begins anew
    game.Run(1);
    // With no strength left the press must not start the stage, so the button is still there.
    game.Press("UILittleGameMainPage/ReviveButton");
    game.Run(0.1);
    EXPECT_EQ(saved.strength, 0);
    EXPECT_TRUE(Scene::Get().Find("UILittleGameMainPage/ReviveButton")->IsActive());
    Clock::Skip(3600);
    game.Run(1);
    EXPECT_EQ(saved.strength, 1);
    EXPECT_EQ(House::Faults(), "");
}

// Who has never won and has no stamina for another try.
TEST(CrossRoad, TheTiredMayLeaveALostStage) {
    PlayerData save = Crossing::After(1);
    // After(1) clears isFirst, so it is set again here.
    save.playerLittleGame.isFirst = true;
    save.playerLittleGame.strength = 1;
    // Puts the start of the running hour later than any time on the clock, so no whole hour has
    // passed when the game opens.
    save.playerLittleGame.increaseStrengthTicks = INT64_MAX;
    Crossing game(save);
    ASSERT_TRUE(Lose(game));
    // The loss took the last point, so trying again is refused and the page stays open. The return
    // button has to work all the same.
    game.Press("UIGameFailPage/ButtonGroup/AgainButton/Button");
    game.Run(1);
    ASSERT_TRUE(game.IsOpen<UIGameFailPage>());
    EXPECT_FALSE(Scene::Get().Find("UIGameFailPage/ButtonGroup/AgainButton/Button/TipsHand")->IsActive());
    game.Press("UIGameFailPage/ButtonGroup/ReturnButton/Button");
    game.Run(1);
    EXPECT_FALSE(game.IsOpen<UIGameFailPage>());
    EXPECT_EQ(House::Faults(), "");
}

// Whatever the machine draws, they need the same time and never stand a step beyond their place.
TEST(CrossRoad, AnimalsStopAtTheirPlaceAtAnyFrameRate) {
    // Starting values that the first run replaces, as long as it takes less than 100 seconds.
    double slowest = 0, fastest = 100;
    for (const std::vector<float>& frames :
         std::vector<std::vector<float>>{{1 / 60.0f}, {1 / 25.0f}, {0.004f, 0.09f, 0.016f, 0.016f, 0.05f}}) {
        Crossing game(Crossing::After(0));
        const NoCars safe;
        Crossing::Press("UILittleGameMainPage/ReviveButton");
        const auto& team = Road().animalTeamModel.entityCrossRoadAnimalList;
        // The place of the i-th animal before the second road: the leader stops 0.8 of a box
        // length short of it, the next 1.8, and so on.
        const auto place = [&](size_t i) {
            return Road().roadModel.animalRoadSegment[1].z - Road().standardAnimalBoxSize.z * (0.8f + float(i));
        };
        game.Hold(true);
        const double start = Time::Exact();
        // The camera moves on once the team has arrived. The limit of 2000 frames, about 33
        // seconds at 60 a second, ends a run in which it never does.
        for (size_t i = 0; !Road().isCameraMoving && i < 2000; i++) {
            game.Frame(frames[i % frames.size()]);
            // Checked after each frame, because a long one could carry an animal past its place
            // and a later correction would hide it.
            for (size_t k = 0; k < team.size(); k++) EXPECT_LE(team[k]->position().z, place(k) + 0.001f);
        }
        for (size_t k = 0; k < team.size(); k++) EXPECT_NEAR(team[k]->position().z, place(k), 0.001f);
        slowest = std::max(slowest, Time::Exact() - start);
        fastest = std::min(fastest, Time::Exact() - start);
        game.Hold(false);
    }
    EXPECT_LT(slowest, fastest * 1.1);
}

// Wherever and whenever it is lifted, the next touch leads the team.
TEST(CrossRoad, ALiftedFingerIsNeverMissed) {
    Crossing game(Crossing::After(0));
    const NoCars safe;
    Crossing::Press("UILittleGameMainPage/ReviveButton");
    game.Hold(true);
    for (int i = 0; i < 600 && !Road().isCameraMoving; i++) game.Frame();
    ASSERT_TRUE(Road().isCameraMoving);
    game.Hold(false);  // while the camera moves
    // Gives the camera time to arrive, after which the second road, number 1, is the current one.
    game.Run(1.1);
    ASSERT_EQ(Road().animalTeamModel.currentRoad, 1);

    const EntityMovable& last = *Road().animalTeamModel.entityCrossRoadAnimalList.back();
    const float before = Leader().position().z, behind = last.position().z;
    game.Hold(true);
    // Long enough for the leader to set out, but not for the last of the team.
    game.Run(0.2);
    EXPECT_GT(Leader().position().z, before);
    // The place is given in parts of the window, so -0.3 and 1.2 lie outside it. The release must
    // count there too, or the team would go on walking.
    game.Hold(false, {-0.3f, 1.2f});  // outside the window
    game.Run(4);
    EXPECT_LT(last.position().z, behind + 12) << "who had not set out waits";
    game.Hold(true);
    game.Run(4);
    EXPECT_EQ(Road().animalTeamModel.currentRoad, 2);
    EXPECT_EQ(House::Faults(), "");
}

// A new team sets out over the roads that are there, between the cars that are on them.
TEST(CrossRoad, TheSameRoadsOnceMore) {
    Crossing game(Crossing::After(1));
    // A copy, since the model's own list is what the restart could change.
    const std::vector<Vec3> roads = Road().roadModel.animalRoadSegment;
    const float stood = Leader().position().z;
    ASSERT_TRUE(Lose(game));
    const size_t cars = EntityCrossRoadCar::Driving().size();
    CrossRoadStageManager::GetInstance()->Load_Restart();
    Crossing::Press("UILittleGameMainPage/ReviveButton");
    // Compared before a frame runs, so no car can have arrived or left in between and the number
    // must be equal.
    EXPECT_EQ(EntityCrossRoadCar::Driving().size(), cars);
    EXPECT_EQ(Road().roadModel.animalRoadSegment, roads);
    EXPECT_EQ(Road().animalTeamModel.entityCrossRoadAnimalList.size(), 10u);
    EXPECT_EQ(Leader().position().z, stood);
    game.Run(0.1);
    game.Hold(true);
    game.Run(0.4);
    EXPECT_GT(Leader().position().z, stood);

    // The counterpart of the restart: this clears the cars away but leaves the road segments as
    // they were.
    Road().Release_NoRoad();
    game.Run(0.1);
    EXPECT_TRUE(EntityCrossRoadCar::Driving().empty());
    EXPECT_EQ(Road().roadModel.animalRoadSegment, roads);
    EXPECT_EQ(House::Faults(), "");
}

TEST(CrossRoad, StreetFurnitureByName) {
    App app({.assetFolder = TestFiles("assets"), .headless = true});
    // The log is shared, so earlier entries would spoil the counts below. Entries are still
    // recorded while it is quiet.
    Log::Clear();
    Log::SetQuiet(true);
    const Node *one = ResourceMgr::LoadCar("bus"), *other = ResourceMgr::LoadCar("bus");
    ASSERT_TRUE(one && other);
    // Each call makes a car of its own, so moving one doesn't move the other.
    EXPECT_NE(one, other);
    EXPECT_TRUE(one->Find("wheel"));
    EXPECT_TRUE(ResourceMgr::LoadRoadTexture("zebra"));
    EXPECT_TRUE(ResourceMgr::LoadSprite("Texture/Road/zebra"));
    // A path that exists but holds no sprite gives null, and it adds no entry to the log, as the
    // count below shows.
    EXPECT_FALSE(ResourceMgr::LoadSprite("Prefab/Car/bus"));
    // Asking twice for the same absent building gives one entry with a count of 2.
    EXPECT_FALSE(ResourceMgr::LoadBuilding("tower"));
    EXPECT_FALSE(ResourceMgr::LoadBuilding("tower"));
    ASSERT_EQ(Log::Entries().size(), 1u);
    EXPECT_EQ(Log::Entries()[0].text, "建筑不存在:tower");
    EXPECT_EQ(Log::Entries()[0].count, 2);
    Log::SetQuiet(false);
}
