/*
 * Moves the bath's tasks and the guide forward by messages and button clicks and checks where they
 * stand afterwards. A test first makes a House, then writes a starting state into the player's
 * saved data or the guide, sends what a player would cause and runs frames before it reads the
 * result. The data, the pages and the guide are reached through globals, so what a test sets there
 * is seen by the game code and by the steps that follow.
 */
#include <gtest/gtest.h>

#include "engine/ui/Button.h"
#include "House.h"
#include "ui/bath/BathTaskModule.h"
#include "ui/bath/GuideManager.h"
#include "ui/bath/UItask_Bath.h"

namespace {
using namespace GameMessageDefine;

// How many of the message came while it happened.
template <class Action>
int Count(House& house, int messageID, Action action) {
    int count = 0;
    // The listener refers to count, a local of this function, so it has to be taken off before the
    // function returns. That happens only after one more frame, so messages that come in the frame
    // after the action are counted too.
    house.Listen([&](const Message& message) { count += message.messageID == messageID; });
    action();
    house.Frame();
    house.Listen(nullptr);
    return count;
}
}  // namespace

TEST(Task, FollowsWhatThePlayerBuys) {
    struct Case {
        int task;
        MessageId<SetDetailValueOfPlayerData> request;  // what brings it forward
        int detail;
        // CurrTaskFinishNum before and after the request; equal numbers mean that the request must
        // not count for the task.
        int before, after;
    };
    // The rows share one House and build on each other. The row of task 10 creates the service of
    // 1004 that task 12 upgrades, and the first row of task 12 brings it from 1 to 2, which is why
    // the second one already begins at 2. Reordering the rows changes the numbers.
    const Case cases[] = {
        {1, UpgradeServiceIncomeFeeLv, 1003, 1, 2},
        {7, UpgradeServiceMaxServiceLv, 1003, 1, 2},
        {10, CreateService, 1004, 0, 1},
        {12, UpgradeServiceIncomeFeeLv, 1004, 1, 2},
        {12, UpgradeServiceIncomeFeeLv, 1003, 2, 2},  // of another room
        {2, UpgradeBathHouseCDLv, -1, 1, 2},
        {6, UpgradeBathHouseMaxServiceLv, -1, 1, 2},
        {11, CreateCheckOut, 1, 1, 2},
        {21, CreateService, 1006, 0, 1},
        {22, UpgradeServiceCDLv, 1006, 1, 2},
    };
    House house(House::New());
    // Forty nines go beyond int64_t, so the number is built from text; with that much no request
    // fails for want of money.
    BathPlayer().SetCoin(BigInt(std::string(40, '9')));
    const BathTaskData& progress = BathPlayer().taskData;
    for (const auto& [task, request, detail, before, after] : cases) {
        SCOPED_TRACE(fmt::format("task {}, request {} {}", task, request.number, detail));
        // ReceiveTask leads from the current task to the next, so the one before is set: 11 to
        // arrive at 12. Task 1 has none before it and is written directly, with a count of 1.
        BathPlayer().taskData.TaskId = task - 1;
        if (task == 1)
            BathPlayer().taskData = {1, 1};
        else
            Send(ReceiveTask);
        house.Frame();
        EXPECT_EQ(progress.TaskId, task);
        EXPECT_EQ(progress.CurrTaskFinishNum, before);
        // r and d are copies with names of their own, which also works where a compiler refuses to
        // capture a structured binding.
        const int redrawn = Count(house, RefreshTask, [&, r = request, d = detail] { Send(r, {d}); });
        EXPECT_EQ(progress.CurrTaskFinishNum, after);
        // A request that counts redraws the task exactly once, and one that doesn't count must not
        // redraw it at all.
        EXPECT_EQ(redrawn, before == after ? 0 : 1);
    }
    EXPECT_EQ(House::Faults(), "");
}

TEST(Task, TheOverviewCountsOnlyWhenItWasOpened) {
    House house(House::New());
    BathTaskData& progress = BathPlayer().taskData;
    progress = {42, 0};
    // Task 42 has to ignore a FinishTask that carries 9 and count the one that carries 10.
    Send(FinishTask, {9});
    house.Frame();
    EXPECT_EQ(progress.CurrTaskFinishNum, 0);
    Send(FinishTask, {10});
    house.Frame();
    EXPECT_EQ(progress.CurrTaskFinishNum, 1);
}

TEST(Task, TheLastOneStaysPaidUntilThereAreMore) {
    House house(House::New());
    const int last = bath_taskConfig::getInstace().RowNum;
    // saved holds TaskId, CurrTaskFinishNum and IsLastReceived. With 50 rows, the first case
    // claims task 50 and stays there, now marked as paid; the second comes back to that state
    // unchanged; the third was paid at 49, so it moves on to 50 and loses the mark.
    const struct {
        BathTaskData saved;
        bool isReceived;  // its reward, just now
        int task;
        bool isPaid;
    } cases[] = {
        {{last, 5000, false}, true, last, true},
        {{last, 5000, true}, false, last, true},
        {{last - 1, 5000, true}, false, last, false},  // that was the last one before the table grew
    };
    BathTaskData& progress = BathPlayer().taskData;
    for (const auto& [saved, isReceived, task, isPaid] : cases) {
        SCOPED_TRACE(fmt::format("{} of {}", saved.TaskId, last));
        progress = saved;
        // Only the first case claims a reward. The others enter the scene again, so that the saved
        // state is looked at as it is after loading.
        if (isReceived)
            Send(ReceiveTask);
        else
            ZooGameLoader::GetInstance().ChangeScene(0, false);
        house.Run(1);
        EXPECT_EQ(progress.TaskId, task);
        EXPECT_EQ(progress.IsLastReceived, isPaid);
        // The 5000 in the saved count must not make a paid task look done, or its reward could be
        // claimed a second time.
        EXPECT_FALSE(BathTaskModule::IsTaskDone());
    }
}

TEST(Task, GoOpensThePagesThatNeedNoWay) {
    House house(House::New());
    const std::pair<int, const char*> cases[] = {{40, "UICreateScene_Bath"}, {42, "UIOverview_Bath"}};
    for (const auto& [task, target] : cases) {
        // The count starts at 0 for both tasks, so the 1 checked after the loop comes from the
        // page that task 42 opened.
        BathPlayer().taskData = {task, 0};
        PageMgr::ShowPage<UItask_Bath>();
        PageMgr::GetPage<UItask_Bath>()->pageObject->Find("info_group/Button_go")->Get<Button>()->Click();
        house.Frame();
        const UIPage* page = PageMgr::GetPage(target);
        EXPECT_TRUE(page && page->isActive()) << target;
        PageMgr::CloseAllPage("UIMain_Bath");
    }
    EXPECT_EQ(BathPlayer().taskData.CurrTaskFinishNum, 1);  // the overview was all it asked for
}

TEST(Guide, OnlyWhatAStepWaitsForEndsIt) {
    House house(House::New());
    GuideManager& guide = GuideManager::Instance();
    house.Run(60);
    EXPECT_FALSE(guide.guideCell);  // the tutorial is off: whatever happens begins none of it
    GlobalData().bathLogicToGuide.reports.clear();

    // Step 3 ends only when both the kind of message and its number fit: 1002 is the wrong number,
    // and a click with 1001 is the wrong kind.
    guide.ShowGuide(1, 3);  // the first customer reaches the changing room
    Send(EnterNextGuide, {1002});
    Send(EnterNextGuideByClickSceneArea, {1001});
    house.Frame();
    EXPECT_EQ(guide.currStep, 3);
    Send(EnterNextGuide, {1001});
    house.Frame();
    EXPECT_EQ(guide.currStep, 4);

    guide.ShowGuide(1, 5);  // one reaches the pool, and the step stays for another second
    Send(EnterNextGuide, {1002});
    // 0.9 seconds are short of the one second, and 0.9 + 0.2 = 1.1 are past it.
    house.Run(0.9);
    EXPECT_EQ(guide.currStep, 5);
    house.Run(0.2);
    EXPECT_EQ(guide.currStep, 6);

    guide.ShowGuide(1, 3);  // that report has come before
    house.Frame();
    EXPECT_EQ(guide.currStep, 4);

    guide.ShowGuide(3, 3);  // a tap on the shower
    Send(EnterNextGuideByClickSceneArea, {1003});
    house.Frame();
    EXPECT_EQ(guide.currStep, 4);
    // The manager is shared by whatever runs later in this process, so the step set here is wiped.
    guide = {};
}

TEST(Task, TheFirstTenAreReachedByGoAndClaimed) {
    House house(House::New());
    BathPlayer().SetCoin(BigInt(int64_t(1'000'000'000)));
    const auto click = [](const std::string& page, std::string_view path) {
        PageMgr::GetPage(page)->pageObject->Find(path)->Get<Button>()->Click();
    };
    // Plays each task through the buttons alone: open the task page, go, buy, close, claim. A
    // claim moves TaskId on by one, so the tenth leaves it at 11.
    for (int task = 1; task <= 10; task++) {
        SCOPED_TRACE(task);
        EXPECT_EQ(BathPlayer().taskData.TaskId, task);
        click("UIMain_Bath", "SetMainShow/UpButtonGroup/TaskButton");
        click("UItask_Bath", "info_group/Button_go");
        house.Run(4);  // the camera goes there
        const std::vector<UIPage*> open = PageMgr::GetActivePages();
        // Two pages mean the main one and the one that the go button led to, so the task page has
        // to be gone by now. The check ends the test when it fails, because both entries are read
        // next.
        ASSERT_EQ(open.size(), 2u);
        UIPage& page = *(open[0]->name == "UIMain_Bath" ? open[1] : open[0]);
        // A hundred rounds at most, so a task that can't be finished leads to failed checks
        // instead of an endless loop. The buttons are gathered anew in each round, since a
        // purchase may change the page.
        for (int i = 0; i < 100 && !BathTaskModule::IsTaskDone(); i++) {  // buys whatever is offered
            for (Button* button : page.pageObject->GetAllInChildren<Button>())
                if (const std::string& name = button->GetNode().Name(); name == "Button" || name == "Button_1004")
                    button->Click();
            house.Frame();
        }
        PageMgr::ClosePage(&page);
        click("UIMain_Bath", "SetMainShow/UpButtonGroup/TaskButton");
        click("UItask_Bath", "info_group/Button_get");
        house.Run(3);
    }
    EXPECT_EQ(BathPlayer().taskData.TaskId, 11);
    EXPECT_EQ(House::Faults(), "");
}
