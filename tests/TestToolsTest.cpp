/*
 * Works the testers' pages as a tester would, writing into fields and clicking buttons found by
 * their path, and then checks the player's data, the camera or the page itself. Tool does this for
 * one page; its constructor shows the page, so the House must be running and the page awake before
 * it is made. The last test needs no page: it steps a bare App and checks the frame rate's text,
 * the typing effect and the files of events.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <nlohmann/json.hpp>

#include "camera/FingerCamera.h"
#include "engine/ui/InputField.h"
#include "framework/messages/BuildinMessages.h"
#include "House.h"
#include "platform/DebugFile.h"
#include "ui/FPS.h"
#include "ui/TyperTest.h"
#include "ui/zoo/UIEditor.h"
#include "ui/zoo/UITestToolWindowPage.h"
#include "zoo/ZooRunData.h"

namespace {
// A page that nothing in the game opens.
class Tool {
public:
    // Both are kept by reference and have to outlive the Tool. The time that passes here lets the
    // page open before its fields are used.
    Tool(House& house, UIPage& page) : house(house), page(page) {
        PageMgr::ShowPage(page);
        house.Run(0.3);
    }
    void Write(const std::string& path, const std::string& text) const { At(path).Get<InputField>()->SetText(text); }
    std::string Read(const std::string& path) const { return At(path).Get<InputField>()->GetText(); }
    void Press(const std::string& path) const {
        // The frame after the click lets its effects happen before the caller checks them.
        At(path).Get<Button>()->Click();
        house.Frame();
    }
    // The path has to exist, because what Find returns is dereferenced at once.
    Node& At(const std::string& path) const { return *page.pageObject->Find(path); }

private:
    House& house;
    UIPage& page;
};
// Works in the bath and in the zoo alike, as the page is the same one. The field takes seconds,
// and 3600 of them make the hour.
void PretendAnHourAway(House& house) {
    PageMgr::AwakePage<UITestToolWindowPage>();
    const Tool tool(house, *PageMgr::GetPage<UITestToolWindowPage>());
    tool.Write("TestToolTablePanel/CellGroup/OfflineTime/OfflineTimeText", "3600");
    tool.Press("TestToolTablePanel/CellGroup/OfflineTime/TestOfflineTime");
}
// Returned by value, so a sum noted before a click stays what it was.
BigInt Coins() { return SavedZoo().playerCoin.GetCoinByScene(0)->GetBigInt(); }
}  // namespace

TEST(TestTools, GiveWhatATesterNeeds) {
    House zoo(House::Zoo(1));
    PageMgr::AwakePage<UITestToolWindowPage>();
    const Tool tool(zoo, *PageMgr::GetPage<UITestToolWindowPage>());
    const std::string panel = "TestToolButtonPanel/Panel/", table = "TestToolTablePanel/CellGroup/";
    const BigInt coins = Coins();
    tool.Press(panel + "TestAddCoin");
    // The zoo goes on running while a click is handled, so the coins are compared with a bound and
    // not with an exact sum; the same goes for the check after TestClearCoin.
    EXPECT_GE(Coins(), coins * 2);
    tool.Press(table + "TestUpgrade/ParkingUpLv");
    EXPECT_EQ(ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx().parkingProfitLevel, 25);
    tool.Press(table + "TestUpgrade/TicketUpLv");
    EXPECT_EQ(ZooPlayer().GetEntryDateDataIDIndexOfDataIdx().entryTicketsLevel, 25);
    tool.Press(panel + "TestClearCoin");
    EXPECT_LT(Coins(), 10000);
    const int stars = SavedZoo().star;
    tool.Press(panel + "TestAddStar");
    EXPECT_EQ(SavedZoo().star, stars + 10);
    tool.Press(table + "TestUpgrade/TestAddDiamond");
    EXPECT_EQ(SavedZoo().diamond, 1000);
    // "1h" is not a number, so the field must be empty afterwards. "7" is taken, and the saved
    // stageID is one less than what was typed: 6.
    tool.Write(table + "CrossRoadTest/CrossRoadStageID", "1h");
    tool.Press(table + "CrossRoadTest/CrossRoadStageSet");
    EXPECT_EQ(tool.Read(table + "CrossRoadTest/CrossRoadStageID"), "");
    tool.Write(table + "CrossRoadTest/CrossRoadStageID", "7");
    tool.Press(table + "CrossRoadTest/CrossRoadStageSet");
    EXPECT_EQ(ZooPlayer().playerLittleGame.stageID, 6);
    // Setting a stage that is accepted also has to close the page.
    EXPECT_FALSE(PageMgr::GetPage<UITestToolWindowPage>()->isActive());
    EXPECT_EQ(House::Faults(), "");
}

TEST(TestTools, PretendAnAbsence) {
    House house(House::New());
    house.Run(10);
    PretendAnHourAway(house);
    house.Run(0.5);
    const UIPage* offline = PageMgr::GetPage("UIoffline_Bath");
    // The pointer is checked first, so a page that was never made fails the check instead of
    // crashing the test.
    EXPECT_TRUE(offline && offline->isActive());
    EXPECT_EQ(House::Faults(), "");
}

TEST(TestTools, AnAbsenceFromTheZooIsPaidOnce) {
    House zoo(House::Zoo(1));
    zoo.Run(10);
    PretendAnHourAway(zoo);
    // Fifteen seconds give a second payment time to arrive; the minutes have to be 58 even then.
    zoo.Run(15);
    EXPECT_EQ(GlobalData().zoo->offlineReward.minutes, 58);
    EXPECT_EQ(House::Faults(), "");
}

TEST(TestTools, TuneTheCamera) {
    House zoo(House::Zoo(1));
    PageMgr::AwakePage<UIEditor>();
    const Tool tool(zoo, *PageMgr::GetPage<UIEditor>());
    tool.Write("Editor/ipt_DragSensitivity", "0.5");
    tool.Write("Editor/ipt_CrossSensitivity", "7");
    // "soon" is not a number, so pressing OK must take over the other two fields and leave this
    // duration at 100.
    tool.Write("Editor/ipt_dragSmoothDurationMS", "soon");
    tool.Press("Editor/btn_OK");
    tool.Press("Editor/btn_Min");
    const FingerCamera& camera = *FingerCamera::GetInstance();
    EXPECT_EQ(camera.dragSensitivity, 0.5f);
    EXPECT_EQ(camera.crossSensitivity, 7);
    EXPECT_EQ(camera.dragSmoothDurationMS, 100);
    // btn_Min has to leave the camera's smallest size and the field that shows it at the same 30.
    EXPECT_EQ(camera.minOrthographicSize, 30);
    EXPECT_EQ(tool.Read("Editor/ipt_minPinch"), "30");
    Send(VOvuviBuildinMessage::CameraDebug, {"here"});
    zoo.Frame();
    // An entry is put behind a line break, so even the first one begins with it.
    EXPECT_EQ(tool.At("Editor/txt_Log").Get<Text>()->GetText(), "\nhere");
}

TEST(TestTools, WriteWhatTheySee) {
    App app({.headless = true});
    // The second number is the time of one frame in milliseconds: 1000 / 45 = 22.22.
    EXPECT_EQ(FPS::Describe(45), "<color=yellow>FPS:45.00\nM S:22.22</color>");
    Node& sign = *Node::Make("sign");
    Text& text = *sign.Add<Text>();
    // Three characters but five bytes, since 毛 takes three in UTF-8. The effect has to step by
    // characters, or a frame would show a part of one.
    text.SetText("a毛b");
    auto& typer = *sign.Add<TyperTest>();
    typer.charsPerSeconds = 6;
    typer.TyperEffect();
    std::string typed;
    for (int frame = 0; frame < 8; frame++) {
        app.Frame(App::frameSeconds);
        typed += text.GetText() + "|";
    }
    // One entry for each of the eight frames: the first character stands for three, two characters
    // for four, and the whole text is there in the eighth.
    EXPECT_EQ(typed, "a|a|a|a毛|a毛|a毛|a毛|a毛b|");

    int64_t now = 0;
    Clock::TryParse("2026-01-01 10:00:00", now);
    // What is added stays within the same second and appears as the 1230 behind it in the file.
    Clock::Set(now + 1230000);
    // The folder's text is put straight before the name, without a slash, so "events-" and "ta"
    // end up as events-ta.txt.
    DebugFile::GetInstance().debugFileDir = Scratch("events-");
    DebugFile::GetInstance().WriteAppsGetEventFile_TA("ta", "login", {{"stage", 3}, {"name", "Momo"}});
    DebugFile::GetInstance().WriteAppsGetEventFile_APS("ta", "enter_game");
    // Both calls add to the same file, and it is read as binary so that the \r\n at the line ends
    // is compared as written.
    std::ifstream file(Scratch("events-ta.txt"), std::ios::binary);
    const std::string lines(std::istreambuf_iterator<char>(file), {});
    EXPECT_EQ(
        lines,
        "2026-01-01 10:00:00:1230|事件名= login，事件属性1：key=stage，value=3，事件属性2：key=name，value=Momo\r\n"
        "2026-01-01 10:00:00:1230|事件名= enter_game\r\n");
    // The folder was changed on the shared instance, so it is dropped and later users get a new
    // one.
    DebugFile::DestroyInstance();
}
