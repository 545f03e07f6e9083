/*
 * Drives the zoo's world map from outside: stars are sent as messages or written into the save,
 * and what opens is read from WorldMapModel and from the nodes of UIMapPage. A House runs the game
 * behind each test, and Run gives it time for messages and animations. The helpers click page
 * nodes found by path, so the page has to be shown first. The last test goes from a bath house to
 * the zoo and back.
 */
#include <gtest/gtest.h>

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/messages/BathMessages.h"
#include "House.h"
#include "ui/PageMgr.h"
#include "ui/zoo/UIMapPage.h"
#include "ui/zoo/UISceneUnlockPage.h"
#include "zoo/WorldMapModel.h"
#include "zoo/ZooGame.h"

namespace {
namespace Id = GameMessageDefine;

template <class Page>
Node& Part(const std::string& path) {
    return *PageMgr::GetPage<Page>()->pageObject->Find(path);
}
void Select(int scene) {
    // Groups hold five scenes and count from 1, so scene 1 lies in SceneGroup_1 and scene 20 in
    // SceneGroup_5, as 20 / 5 + 1 = 5.
    Part<UIMapPage>(fmt::format("MapBg/SceneGroup_{}/Scene_{}", scene / 5 + 1, scene)).Get<Button>()->Click();
}
bool IsShown(const std::string& path) { return Part<UIMapPage>(path).IsActive(); }
std::string TextOf(const std::string& path) { return Part<UIMapPage>(path).Get<Text>()->GetText(); }
}  // namespace

TEST(WorldMap, ScenesOpenWithTheStarsAndStayOpen) {
    House zoo(House::Zoo(3));
    const auto open = [] {
        std::vector<int> scenes;
        for (int i = 0; i < 25; i++)
            if (WorldMapModel::IsUnlocked(i)) scenes.push_back(i);
        return scenes;
    };
    EXPECT_EQ(open(), std::vector{0});
    EXPECT_TRUE(WorldMapModel::IsBrowsed(0));
    Send(Id::SetStarOfPlayerData, {37});
    zoo.Run(0.1);
    EXPECT_EQ(open(), std::vector{0});
    // The amounts add up: 37 stars leave scene 1 shut, and one more opens it.
    Send(Id::SetStarOfPlayerData, {1});
    zoo.Run(0.1);
    EXPECT_EQ(open(), (std::vector{0, 1}));
    EXPECT_EQ(WorldMapModel::GetUnbrowsedSceneCount(), 1);
    // Stars fall below what scene 1 asked for, yet Init must not shut a scene that was open.
    SavedZoo().star = 5;
    WorldMapModel::Init();
    EXPECT_EQ(open(), (std::vector{0, 1}));
    SavedZoo().star = 100000;
    WorldMapModel::HandlePlayerStarCountChange();
    EXPECT_EQ(open().size(), 15u) << "the last regions never open";
    EXPECT_EQ(SavedZoo().scenePlayerDataMSS.sceneStates.size(), 15u);
}

TEST(WorldMap, ANewSceneIsAnnouncedOnceAndWithoutPensNotEntered) {
    House zoo(House::Zoo(3));
    zoo.Run(1);
    SavedZoo().star = 40;
    PageMgr::ShowPage<UIMapPage>();
    const std::string first = "MapBg/SceneGroup_1/Scene_0", second = "MapBg/SceneGroup_1/Scene_1";
    EXPECT_EQ(TextOf("MapBg/SceneGroup_2/BigLock/StarBg/StarNum"), "491");
    EXPECT_TRUE(IsShown("MapBg/SceneGroup_2/BigLock"));
    EXPECT_TRUE(IsShown(first + "/MapName"));
    EXPECT_FALSE(IsShown(second + "/MapName"));
    EXPECT_EQ(TextOf("MapBg/SceneGroup_1/Scene_2/StarBg/StarNum"), "102");

    Select(1);
    // The first click on a newly opened scene brings the unlock page in place of the scene's info;
    // its name appears on the map once that page is closed.
    EXPECT_FALSE(IsShown("SceneInfo"));
    Part<UISceneUnlockPage>("ReceiveBg/SortCanvas/CloseButton").Get<Button>()->Click();
    EXPECT_TRUE(IsShown(second + "/MapName"));
    EXPECT_TRUE(PageMgr::GetPage<UIMapPage>()->isActive());
    EXPECT_FALSE(IsShown("MapBg/GetIntoButton"));
    Send(Id::SetPenguinLittleZooLevel, {1001, 9});
    zoo.Run(0.1);
    PageMgr::GetPage<UIMapPage>()->UpdatePieceCoinDisplay();
    EXPECT_EQ(TextOf(first + "/StarBg/StarNum"), WorldMapModel::playerEarningsQuantity() + "/min");
    EXPECT_EQ(TextOf("MapBg/SceneGroup_1/Scene_2/StarBg/StarNum"), "102");
    EXPECT_EQ(SavedZoo().currSceneID, 0);

    Select(1);
    EXPECT_FALSE(PageMgr::GetPage<UISceneUnlockPage>()->isActive());
    EXPECT_TRUE(IsShown("SceneInfo"));
    zoo.Run(0.1);
    Select(20);
    zoo.Run(0.5);
    // Choosing another scene must bring the one chosen before back to its normal size within half
    // a second.
    EXPECT_EQ(Part<UIMapPage>(second).LocalScale(), Vec3(1));
    EXPECT_EQ(TextOf("SceneInfo/NameText"), UIPage::GetL10NString("Ui_Text_113"));
    zoo.Run(3);
    EXPECT_FALSE(IsShown("SceneInfo"));
    EXPECT_EQ(House::Faults(), "");
}

TEST(WorldMap, TheWayToTheZooLeavesTheBathHouseAsItIs) {
    House house(House::New(2));
    house.Run(1);
    ZooGame::Load(0);
    house.Run(5);
    EXPECT_EQ(Game::Current().MainPage(), "UINewIdleUIMainPage");
    // The bath's own scene number stays 2, in memory and in the prefs, and the way back ends at
    // stage 2.
    EXPECT_EQ(BathPlayer().sceneID, 2);
    EXPECT_EQ(BathPlayerData::LoadFromPlayerPrefs().sceneID, 2);
    ZooGameLoader::GetInstance().BackFromCrossRoad();
    house.Run(5);
    EXPECT_EQ(Game::Current().Stage(), 2);
    EXPECT_EQ(House::Faults(), "");
}
