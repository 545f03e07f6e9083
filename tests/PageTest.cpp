/*
 * Checks the life of pages under PageMgr, and the controls and effects that sit on them, by
 * running frames of a headless app. The plain pages write their calls into one shared string,
 * which tests read and empty in one go, so that each check sees only what happened since the last.
 * PageMgr and Prefs are used through static calls and outlive a single test, so the fixture sets
 * them up and clears the pages again. Time passes only through Run, and messages are delivered
 * through Tell.
 */
#include <gtest/gtest.h>

#include "bath/BathGame.h"
#include "engine/App.h"
#include "engine/Prefs.h"
#include "engine/Scene.h"
#include "engine/ui/Image.h"
#include "engine/ui/Interface.h"
#include "Folders.h"
#include "framework/messages/BathMessages.h"
#include "shell/GlobalDataManager.h"
#include "ui/LongClickButton.h"
#include "ui/PageMgr.h"
#include "ui/Rotate.h"
#include "ui/RotationHelper.h"
#include "ui/ScrollGridVertical.h"
#include "ui/UIMoneyEffect.h"
#include "ui/UIRoot.h"
#include "ui/VerticalScrollMove.h"

namespace {
std::string story;
// Hands out the text and leaves the string empty, so a later check does not see the same events
// twice.
std::string Story() { return std::exchange(story, {}); }

// The number makes each page a type of its own, though all load the same asset: 1 and 2 are normal
// pages with a tween, 3 and 4 are popups, and 4 also saves the player data.
template <int which>
struct PlainPage : UIPage {
    PlainPage() : UIPage("pages/plain", which < 3 ? UIType::Normal : UIType::PopUp) {
        isSavePlayerData = which == 4;
        if (which < 3) mode = UIMode::DoTween;
    }
    void Attach() override {
        UIPage::Attach();
        story += fmt::format("attach{} ", Data<int>());
    }
    void Active() override {
        UIPage::Active();
        story += "active ";
        // Registered each time the page becomes active, and not in Attach, which runs once: a
        // closed page gets no news, and a page shown again has to listen anew.
        Listen(&PlainPage::OnNews, {GameMessageDefine::BroadcastChangeScene});
    }
    void Refresh() override { story += fmt::format("refresh{} ", Data<int>()); }
    void OnNews(const Message&) { story += "news "; }
};

struct Pages : testing::Test {
    explicit Pages(const std::string& assets = TestFiles("assets")) : app({.assetFolder = assets, .headless = true}) {
        Prefs::Open(Scratch("pages"));
        // Throws away what an earlier test may have left, such as the closing of a page after its
        // last check.
        Story();
        RegisterInterface();
        // Has to be known before a page with such a button is built from the assets.
        ComponentType::Register<LongClickButton>("LongClickButton");
    }
    // Runs before the member app is destroyed, so the pages go while the app they were built in
    // still exists.
    ~Pages() override { PageMgr::Clear(); }
    void Run(double seconds) {
        // Counts 60 frames to the second and rounds to the nearest: 0.45 seconds are 27 frames,
        // even if the product comes out slightly below. Zero seconds run none.
        for (int frames = int(seconds * 60 + 0.5); frames > 0; frames--) app.Frame(App::frameSeconds);
    }
    static void Tell() {
        Send(GameMessageDefine::BroadcastChangeScene);
        MessageManager::GetInstance().Tick();
    }
    App app;
};

struct Rewards : Pages {
    // Takes the game's own assets in place of the test assets.
    Rewards() : Pages(AssetFiles::GameFolder()) {}
    static void Request(int amount, MoneyType type) {
        // The callback notes the type as a number and the amount when a reward is paid out, so
        // "0:100 " is 100 of Money.
        PageMgr::ShowPage<UIMoneyEffect>(
            UIMoneyEffectData{{-3, 4}, type, amount, [](const BigInt& val, MoneyType type) {
                                  story += fmt::format("{}:{} ", int(type), val.ToString());
                              }});
    }
};
}  // namespace

TEST_F(Pages, LiveFromTheirFirstShowOn) {
    using Page = PlainPage<3>;
    PageMgr::ShowPage<Page>(7);
    EXPECT_EQ(Story(), "attach7 active refresh7 ");
    // Showing an open page without data does nothing, while new data only refreshes it; attach and
    // active are not repeated.
    PageMgr::ShowPage<Page>();
    EXPECT_EQ(Story(), "");
    PageMgr::ShowPage<Page>(8);
    Tell();
    EXPECT_EQ(Story(), "refresh8 news ");

    Page& page = *PageMgr::GetPage<Page>();
    page.onClose.push_back([](int detail) { story += fmt::format("closed{} ", detail); });
    PageMgr::ClosePage<Page>();
    // The second close finds the page closed already and must not call the listeners again. The -1
    // is what they get when ClosePage is given no detail, and the news sent afterwards no longer
    // arrives.
    PageMgr::ClosePage<Page>();
    Tell();
    EXPECT_EQ(Story(), "closed-1 ");
    EXPECT_FALSE(page.pageObject->IsActive());

    // The closed page was kept, so it is not attached again, but its data is gone: refresh0.
    PageMgr::ShowPage<Page>();
    EXPECT_EQ(Story(), "active refresh0 ");
    // The other popup comes to lie above this one. Closing and showing the first again must bring
    // it to the front, at index 1 of the two.
    PageMgr::ShowPage<PlainPage<4>>();
    PageMgr::ClosePage<Page>();
    PageMgr::ShowPage<Page>();
    EXPECT_EQ(page.pageObject->Parent(), UIRoot::Instance().popupRoot);
    EXPECT_EQ(page.pageObject->SiblingIndex(), 1);
}

TEST_F(Pages, GoBackToThePageBefore) {
    PageMgr::ShowPage<PlainPage<1>>();
    PageMgr::ShowPage<PlainPage<2>>();
    PageMgr::ShowPage<PlainPage<3>>();  // takes no part
    UIPage *first = PageMgr::GetPage<PlainPage<1>>(), *second = PageMgr::GetPage<PlainPage<2>>();
    EXPECT_EQ(PageMgr::CurrentPageNodes(), (std::vector{first, second}));
    // Hidden by hand, the first page still keeps its place in the list. When the second closes it
    // is therefore shown again, and its tween must end at full scale.
    first->Hide();
    // Half a second gives the tween time to finish before the state is read.
    Run(0.5);
    EXPECT_FALSE(first->isActive());
    PageMgr::ClosePage();
    Run(0.5);
    EXPECT_TRUE(first->isActive());
    EXPECT_FALSE(second->isActive());
    EXPECT_EQ(first->pageObject->LocalScale(), Vec3(1));
    PageMgr::ClosePage();
    EXPECT_TRUE(first->isActive());
}

TEST_F(Pages, SaveWhenTheyHide) {
    // Saving needs a current game with player data. It is set for the whole program, so the test
    // takes it back at the end.
    Game::SetCurrent(std::make_unique<BathGame>());
    // Removes an earlier save, so that finding the key later proves that page 4 wrote it.
    Prefs::Delete(BathPlayerData::prefsName);
    PageMgr::AwakePage<PlainPage<3>>();
    EXPECT_FALSE(Prefs::Has(BathPlayerData::prefsName));
    PageMgr::AwakePage<PlainPage<4>>();
    EXPECT_TRUE(Prefs::Has(BathPlayerData::prefsName));
    Game::SetCurrent(nullptr);
}

TEST_F(Pages, AHeldButtonBuysTenTimesASecond) {
    PageMgr::ShowPage<PlainPage<3>>();
    auto& button = *PageMgr::GetPage<PlainPage<3>>()->pageObject->Find("Buy")->Get<LongClickButton>();
    int bought = 0;
    // Counts a purchase only if the button reports its own node's name.
    button.AddListener([&](const std::string& name) { bought += name == "Buy"; });
    // The half second after the release is part of the count, so a purchase that came too late
    // would show up as well.
    const auto hold = [&](double seconds) {
        button.OnPointerDown(Vec2(0));
        Run(seconds);
        button.OnPointerUp(Vec2(0));
        Run(0.5);
        return std::exchange(bought, 0);
    };
    EXPECT_EQ(hold(0.15), 0);
    // The counts fit a first purchase after about 0.2 seconds and one every 0.1 after that: 0.2,
    // 0.3 and 0.4 make 3, and 0.2 to 2.0 make 19. The odd 0.05 keeps the release away from the
    // moment of a purchase.
    EXPECT_EQ(hold(0.45), 3);
    EXPECT_EQ(hold(2.05), 19);
    button.SetInteractable(false);
    EXPECT_EQ(hold(1), 0);
}

TEST_F(Pages, AListMovesItsFewCells) {
    PageMgr::ShowPage<PlainPage<3>>();
    Node& list = *PageMgr::GetPage<PlainPage<3>>()->pageObject->Find("List");
    auto& grid = *list.Add<ScrollGridVertical>();
    grid.tempCell = list.Find("Cell");
    std::map<int, float> shown;  // where each item is
    // Set before the cell count, so that the first filling is recorded too.
    grid.AddCellListener(
        [&](ScrollGridCell& cell) { shown[cell.index] = cell.GetNode().Rect()->AnchoredPosition().y; });
    grid.SetCellCount(100);
    // The window is 500 high and a cell 100, so five fit and a sixth covers the case where the
    // first and last are both cut off.
    EXPECT_EQ(shown.size(), 6u);
    EXPECT_EQ(list.Find("content")->Rect()->Size().y, 10000);
    shown.clear();
    // 1 is the top and 9500 the way to scroll, 10000 - 500. At 250 down, items 2 to 7 are in view;
    // 2 to 5 keep their cells, and only 6 and 7 are filled anew, at -(100 * index + 50).
    list.Get<ScrollRect>()->SetNormalizedPosition({0, 1 - 250 / 9500.0f});
    Run(0.1);
    EXPECT_EQ(shown, (std::map<int, float>{{6, -650}, {7, -750}}));
    shown.clear();
    // At the very end only five items are left for six cells, and the listener must not be asked
    // for an item 100.
    list.Get<ScrollRect>()->SetNormalizedPosition({0, 0});
    Run(0.1);
    EXPECT_EQ(shown.begin()->first, 95);
    EXPECT_EQ(shown.rbegin()->first, 99);
    grid.SetCellCount(3);
    EXPECT_EQ(list.GetAllInChildren<ScrollGridCell>().size(), 3u);
}

TEST_F(Rewards, LandOnceEach) {
    Request(100, MoneyType::Money);
    Run(0.4);
    // Requested while the first is still on its way. Each reward keeps its own time: at 0.85
    // seconds only the first has landed.
    Request(5, MoneyType::Diamond);
    EXPECT_EQ(Story(), "");
    Run(0.45);
    EXPECT_EQ(Story(), "0:100 ");
    Run(0.65);
    EXPECT_TRUE(PageMgr::GetPage<UIMoneyEffect>()->isActive());
    // Nobody closes the page here; it goes by itself once the last reward is paid.
    Run(2);
    EXPECT_EQ(Story(), "1:5 ");
    EXPECT_FALSE(PageMgr::GetPage<UIMoneyEffect>()->isActive());
    EXPECT_EQ(PageMgr::GetPage<UIMoneyEffect>()->pageObject->ChildCount(), 2);

    Request(1, MoneyType::Money);
    Request(2, MoneyType::Heart);
    // Closing pays out at once what is still under way, in the order of the requests. The two
    // seconds after it show that nothing is paid again.
    PageMgr::CloseAllPage();
    EXPECT_EQ(Story(), "0:1 3:2 ");
    Run(2);
    EXPECT_EQ(Story(), "");
}

// Ten rows of two: five of them exist.
TEST_F(Pages, ALoopingListMovesWholeRows) {
    struct Shown : ItemCell {
        void updateItem(int index) override {
            ItemCell::updateItem(index);
            // The name tells which item a reused node shows at the moment; rows reads it back.
            GetNode().SetName(std::to_string(index));
        }
    };
    PageMgr::ShowPage<PlainPage<3>>();
    Node& window = *PageMgr::GetPage<PlainPage<3>>()->pageObject->Find("List");
    auto& content = *Node::Make("content", &window)->Add<RectTransform>();
    // Anchored to the top edge, so places further down have a larger negative y.
    content.SetAnchors({0.5f, 1}, {0.5f, 1});
    content.SetPivot({0.5f, 1});
    auto& list = *window.Add<VerticalScrollMove>();
    list.scrollRect = window.Add<ScrollRect>();
    list.scrollRect->SetContent(&content);
    list.gridRect = &content;
    list.cellTemplate = window.Find("Cell")->Rect();
    list.cellTemplate->SetAnchors({0.5f, 1}, {0.5f, 1});
    list.spacing = {0, 25};
    list.colCount = 2;
    // Comes last, since the list needs its template, spacing and columns to lay out the rows.
    list.InitListData<Shown>(21);
    // The rows by the first of their items, from above.
    const auto rows = [&] {
        std::map<float, std::string> byPlace;
        // Children come in pairs, one pair to a row, so every second one stands for its row. The
        // map sorts them by place, because reused rows are no longer in order among the children.
        for (int i = 0; i < content.GetNode().ChildCount(); i += 2)
            byPlace[-content.GetNode().Child(i)->Rect()->AnchoredPosition().y] = content.GetNode().Child(i)->Name();
        std::string all;
        for (const auto& [place, name] : byPlace) all += fmt::format("{}@{} ", name, place);
        return all;
    };
    Run(0.1);
    // Ten rows of 125, spacing included. The middle of row n is at 125 * n + 62.5, so row 2, which
    // starts with item 4, is at 312.5.
    EXPECT_EQ(content.Size().y, 1250);
    EXPECT_EQ(rows(), "0@62.5 2@187.5 4@312.5 6@437.5 8@562.5 ");
    // The 2 counts rows, not items: item 4 comes to the top. The rows of 0 and 2 are moved below
    // and become 10 and 12.
    list.setPosition(2, true);
    Run(0.5);
    EXPECT_EQ(rows(), "4@312.5 6@437.5 8@562.5 10@687.5 12@812.5 ");
    list.scrollRect->SetNormalizedPosition({0, 0});
    Run(0.1);
    EXPECT_EQ(rows(), "10@687.5 12@812.5 14@937.5 16@1062.5 18@1187.5 ");
    list.scrollRect->SetNormalizedPosition({0, 1});
    Run(0.1);
    EXPECT_EQ(rows(), "0@62.5 2@187.5 4@312.5 6@437.5 8@562.5 ");
}

TEST_F(Pages, ThingsSpin) {
    Node& top = *Node::Make("top");
    top.SetEulers({10, 20, 30});
    top.Add<Rotate>();
    Node& wheel = *Node::Make("wheel");
    auto& helper = *wheel.Add<RotationHelper>();
    helper.duration = 2;
    helper.rotation = 360;
    Run(1);
    // From 20 to 120 in a second makes 100 degrees a second about y. The margin of 2 is a little
    // more than one frame's turn.
    EXPECT_NEAR(top.Eulers().y, 120, 2);
    EXPECT_NEAR(top.Eulers().x, 10, 0.1);
    Run(1.5);
    // After 2.5 seconds at 180 degrees a second the wheel has turned 450. Forward points down only
    // if the turn is about x; about z it would not change.
    EXPECT_NEAR(wheel.Forward().y, -1, 0.1) << "a quarter of its second turn";
}

TEST_F(Pages, ANoticeRisesAndFades) {
    Node& node = *Node::Make("notice", UIRoot::Instance().fixedRoot);
    node.Add<RectTransform>()->SetAnchoredPosition({30, -20});
    Image& notice = *node.Add<Image>();
    // The seconds add up: up 50 and visible by 0.6, resting until 1.4, up to 100 and faded out by
    // 2.1. Heights count from the starting y of -20, so 50 means y 30.
    const struct {
        double seconds;
        float height, alpha;
    } steps[] = {{0, 0, 0}, {0.6, 50, 1}, {0.8, 50, 1}, {0.7, 100, 0}};
    // The first step runs no frame, so the notice must be transparent as soon as this returns.
    UIPage::FlyTo(notice);
    for (const auto& step : steps) {
        Run(step.seconds);
        EXPECT_NEAR(node.Get<RectTransform>()->AnchoredPosition().y, step.height - 20, 0.1);
        EXPECT_NEAR(notice.Alpha(), step.alpha, 0.01);
    }
}
