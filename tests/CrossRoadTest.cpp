#include <gtest/gtest.h>
#include <malloc.h>

#include "config/zoo/crossroadstageConfig.h"
#include "Crossing.h"
#include "crossroad/CrossRoadGame.h"
#include "crossroad/EntityCrossRoadAnimal.h"

namespace {
CrossRoadModelManager& Road() { return CrossRoadModelManager::GetInstance(); }
PlayerLittleGame Saved() { return PlayerData::Load().playerLittleGame; }

bool Lose(Crossing& game) {
    game.Press("UILittleGameMainPage/ReviveButton");
    for (int seconds = 0; seconds < 120 && !game.IsOpen<UIGameFailPage>(); seconds++) {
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
    const std::string opened = std::exchange(House::opensAt, "2026-01-01 13:00:00");
    {
        Crossing game(Crossing::After(0));
        ASSERT_TRUE(game.Play(Crossing::Thumb::SeesCars));
        EXPECT_EQ(Saved().stageID, 1);
        EXPECT_EQ(PlayerData::Load().playerZoo.diamond, 10);
        game.Press("UIGameVictoryPage/ButtonGroup/ReceiveButton");
        game.Run(0.3);
        EXPECT_EQ(Road().stageID, 2);
        ASSERT_TRUE(Lose(game));
        EXPECT_EQ(Saved().strength, 4);
        EXPECT_EQ(Saved().stageID, 1);

        game.Press("UIGameFailPage/ButtonGroup/AgainButton/Button");
        const double again = Time::Exact();
        while (!game.IsOpen<UILittleGameMainPage>()) game.Frame();
        game.Press("UILittleGameMainPage/ReviveButton");
        game.Frame();
        const EntityMovable& leader = *Road().animalTeamModel.entityCrossRoadAnimalList.front();
        const float stood = leader.position().z;
        game.Hold(true);
        while (leader.position().z == stood && Time::Exact() < again + 5) game.Frame();
        EXPECT_LE(Time::Exact() - again, 0.5);

        ASSERT_TRUE(Lose(game) || game.IsOpen<UIGameFailPage>());
        game.Press("UIGameFailPage/ButtonGroup/ReturnButton/Button");
        game.Run(3);
        EXPECT_EQ(BathPlayer().sceneID, 2);
        EXPECT_EQ(BathPlayer().GetBathStageData().GetServiceList().size(),
                  House::Full(2).GetBathStageData().GetServiceList().size());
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
    for (const int stage : {1, 8, 15, 22, 29, 36, 43, 50, 57, 64, 71, 78, 85, 92, 99, 171, 500, 777}) {
        CrossRoadGame::Load(stage);
        game.Run(0.5);
        const crossroadstageCell& row = crossroadstageConfig::getInstace().GetRow(std::min(stage, 500));
        EXPECT_EQ(Road().stageID, row.level);
        EXPECT_EQ(int(Road().animalTeamModel.entityCrossRoadAnimalList.size()), row.animalnum) << stage;
        std::map<float, int> lanes;  // by the cars' interval, which the lanes of a road share
        for (const CrossRoad& lane : Road().roadModel.crossRoadList) {
            lanes[float(lane.spawnCarCDVal)]++;
            EXPECT_GE(float(lane.spawnCarCDVal), row.Intervalmin * 1000 - 1);
            EXPECT_LE(float(lane.spawnCarCDVal), row.Intervalmax * 1000);
        }
        for (const auto& [interval, number] : lanes) {
            EXPECT_GE(number, row.roadweightmin) << stage;
            EXPECT_LE(number, lanes.size() == 6 ? row.roadweightmax : 36) << stage;
        }
        if (stage == 57) memory = mallinfo2().uordblks;
    }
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
    Clock::TryParse("2026-01-01 07:30:00", save.playerLittleGame.increaseStrengthTicks);
    Crossing game(save);  // at 10:00
    const PlayerLittleGame& saved = ZooPlayer().playerLittleGame;
    EXPECT_EQ(saved.strength, 4);
    Clock::Skip(1790);
    game.Run(1);
    EXPECT_EQ(saved.strength, 4);
    Clock::Skip(10);
    game.Run(1);
    EXPECT_EQ(saved.strength, 5);
    ZooPlayer().playerLittleGame.strength = 0;
    Clock::Skip(-7200);  // set back: the running hour begins anew
    game.Run(1);
    game.Press("UILittleGameMainPage/ReviveButton");
    game.Run(0.1);
    EXPECT_EQ(saved.strength, 0);
    EXPECT_TRUE(Scene::Get().Find("UILittleGameMainPage/ReviveButton")->IsActive());
    Clock::Skip(3600);
    game.Run(1);
    EXPECT_EQ(saved.strength, 1);
    EXPECT_EQ(House::Faults(), "");
}
