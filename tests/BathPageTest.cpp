/*
 * Opens the bath house pages over a running House, presses their buttons by node path and compares
 * texts, model values and messages. The fixture builds a save, starts the House from it and keeps
 * the newest page and the first message after a press. Press() delivers the waiting messages
 * around the click; tests of quick double presses click the Button themselves, so that nothing is
 * delivered in between. Time passes through house.Frame() and house.Run(), which is when loading,
 * delayed payments and animations go on.
 */
#include <gtest/gtest.h>

#include "bath/BatherHelper.h"
#include "bath/ModelBathHouseS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelCommond.h"
#include "bath/ModelPermanentBuff.h"
#include "bath/ModelServiceS.h"
#include "config/bath/bath_buffConfig.h"
#include "engine/Input.h"
#include "engine/Shape.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "House.h"
#include "platform/PublishManager.h"
#include "shell/I18N.h"
#include "shell/SaveCheck.h"
#include "ui/bath/BathTaskModule.h"
#include "ui/bath/UI2xbuff_Bath.h"
#include "ui/bath/UIBathGateUpgrade_Bath.h"
#include "ui/bath/UIBathHouseUpgrade_Bath.h"
#include "ui/bath/UICheckOut_Bath.h"
#include "ui/bath/UIChest_Bath.h"
#include "ui/bath/UICreateScene_Bath.h"
#include "ui/bath/UICreateService_Bath.h"
#include "ui/bath/UIdiamond_Bath.h"
#include "ui/bath/UILuckyWheelPanel_Bath.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/bath/UIoffline_Bath.h"
#include "ui/bath/UIOverview_Bath.h"
#include "ui/bath/UIpassengers_Bath.h"
#include "ui/bath/UIPermanentBuff_Bath.h"
#include "ui/bath/UIquickmoney_Bath.h"
#include "ui/bath/UIRank_Bath.h"
#include "ui/bath/UIServiceDecoration_Bath.h"
#include "ui/bath/UIServiceDecorationNew_Bath.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"
#include "ui/bath/UIspeed_Bath.h"
#include "ui/bath/UItask_Bath.h"

namespace {
// The real pages over a small save: shower at level 25, scrubbing area, two cashiers, 20000 coins.
struct BathPages : testing::Test {
    // Static, because it supplies the constructor's default argument, before there is an object.
    static BathPlayerData Save() {
        // Set before the House starts, so that the texts of pages and expectations are in one
        // language.
        Platform::SetLanguage("en");
        BathPlayerData save = House::New();
        BathStageData& stage = save.GetBathStageData();
        stage.AddService(1004);
        // The new save already has cashier 0, so this is the second one.
        stage.AddCheckOut(1);
        stage.GetService(1003)->inComeLv = 25;
        return save;
    }
    explicit BathPages(const BathPlayerData& save = Save()) : house(save) {
        house.Listen([this](const Message& message) {
            // Keeps the first message and ignores those that follow from it, until Press() clears
            // it.
            if (sent.empty()) sent = fmt::format("{} {}", message.messageID, message.ToString());
        });
    }
    // The body runs before the members are destroyed, so the log is read while the House still
    // stands. It applies to each test of the fixture, which thereby also fails on warnings it
    // didn't look for.
    ~BathPages() override {
        for (const LogEntry& entry : Log::Entries())  // a missing part of a template is a warning
            EXPECT_TRUE(entry.kind != LogKind::Warning && entry.kind != LogKind::Exception) << entry.text;
    }

    template <class Page>
    void Open(std::any data = {}) {
        PageMgr::ShowPage<Page>(std::move(data));
        // Paths given to At() begin at this node until another page is opened or a test sets it
        // itself.
        page = PageMgr::GetPage<Page>()->pageObject;
        ASSERT_TRUE(page);
    }
    Node& At(const std::string& path) const {
        Node* node = page->Find(path);
        // Throwing names the missing path in the test's result, where following a null pointer
        // would end the whole run.
        if (!node) throw std::out_of_range(path);
        return *node;
    }
    template <class... Values>
    static std::string Says(const char* key, const Values&... values) {
        // Expectations look their texts up by key like this, so that a changed translation doesn't
        // break them.
        return GlobalData().i18n->GetL10N(key, values...);
    }
    std::string TextAt(const std::string& path) const { return At(path).Get<Text>()->GetText(); }
    std::string Press(const std::string& path) {  // and what it asks for
        // Delivers older messages before sent is cleared; otherwise one of them would be taken for
        // the answer to this click. The second Tick delivers what the click has sent.
        MessageManager::GetInstance().Tick();
        sent.clear();
        At(path).Get<Button>()->Click();
        MessageManager::GetInstance().Tick();
        return sent;
    }

    Ref<Node> page;
    std::string sent;
    // Must stay the last member: it is then built after sent and destroyed before it, and its
    // listener writes to sent.
    House house;
};

// The second house, with one fragment for the first decoration of its shower and two for the second.
struct DecorationPages : BathPages {
    // Hides the function of the same name in the base, so the constructor below passes this save
    // on.
    static BathPlayerData Save() {
        Platform::SetLanguage("en");
        BathPlayerData save = House::New(1);
        save.GetBathStageData().AddService(1004);
        save.GetBathStageData().AddDecoration(1003, 0, 1);
        save.GetBathStageData().AddDecoration(1003, 1, 2);
        return save;
    }
    DecorationPages() : BathPages(Save()) {}

    // Joins title, level, profit factor and fragments, as in "... 0 X1 1/1" for a decoration that
    // is not merged yet and has the one fragment it needs.
    std::string Card(int slot) const {
        const std::string card = fmt::format("decorate/zswcard_{}/", slot);
        return fmt::format("{} {} {} {}", TextAt(card + "Imagetitle/title"), TextAt(card + "Imagelevel/leveltxt"),
                           TextAt(card + "content/Text"), TextAt(card + "jindutiaobg/profitnumber"));
    }
    // Whether its object stands in the room, and how it is painted.
    static std::string InRoom(int slot) {
        const Node& object = *GlobalData().modelServiceS->GetDecorationRoot(1003, slot);
        // Looks at the first active child of the slot. "here" means that it stands at the origin
        // of its root, "away" that it was moved off.
        for (int i = 0; i < object.ChildCount(); i++)
            if (const Node& child = *object.Child(i); child.ActiveSelf())
                return fmt::format("{} {}", child.LocalPosition() == Vec3(0) ? "here" : "away",
                                   int(child.Get<Shape>()->Look()));
        return "none";
    }
};
}  // namespace

TEST_F(BathPages, ServiceUpgradesShowTheirBandAndWhatTheyCost) {
    Open<UIServiceUpgrade_Bath>(1003);
    EXPECT_EQ(TextAt("title"), Says("Build_1"));
    EXPECT_EQ(TextAt("upgrade_group/price_up/name"), Says("upgrade_title", Says("Build_1")));
    EXPECT_EQ(TextAt("info_group/seat/number"), "1/5");
    EXPECT_EQ(TextAt("info_group/jindutiaobg/nowlv"), "25");
    EXPECT_EQ(TextAt("info_group/jindutiaobg/nextlv"), "50");
    EXPECT_EQ(TextAt("info_group/jindutiaobg/profitnumber"), "x3");
    // The band from 25 to 50 counts both ends, which makes 26 levels. At level 25 the first one is
    // filled: (25 - 25 + 1) / 26.
    EXPECT_FLOAT_EQ(At("info_group/jindutiaobg/bar").Get<Image>()->FillAmount(), 1 / 26.0f);
    EXPECT_EQ(Press("upgrade_group/price_up/Button"),
              "10189 SetDetailValueOfPlayerData detailVal=1003, deltaVal=0, channelID=0");

    // The save has two areas, so the first has nothing before it and the second nothing after it.
    EXPECT_FALSE(At("table/previousButton").Get<Button>()->IsInteractable());
    Press("table/nextButton");
    EXPECT_EQ(TextAt("title"), Says("Build_2"));
    EXPECT_FALSE(At("table/nextButton").Get<Button>()->IsInteractable());
    EXPECT_EQ(At("label_group").ChildCount(), 2);

    // At this level nothing is left to buy: the button gives way to the lvmax sign and the bar is
    // full.
    GlobalData().modelServiceS->GetModel(1004)->inComeLv = 5000;
    Open<UIServiceUpgrade_Bath>(1004);
    EXPECT_FALSE(At("upgrade_group/price_up/Button").ActiveSelf());
    EXPECT_TRUE(At("upgrade_group/price_up/lvmax").ActiveSelf());
    EXPECT_EQ(At("info_group/jindutiaobg/bar").Get<Image>()->FillAmount(), 1);
}

TEST_F(BathPages, TheLevelListBeginsWithTheBandThatIsUnderWay) {
    // Level 30 is the sixth of the 26 levels of its band, hence 6 / 26 below.
    GlobalData().modelServiceS->GetModel(1003)->inComeLv = 30;
    Open<UIServiceUpgrade_Bath>(1003);
    Press("info_group/Button_info");
    const std::string list = "level_list/bg/Scroll View/Viewport/Content";
    const Node& current = *At(list).Child(2);
    EXPECT_EQ(TextAt("level_list/bg/title"), Says("upgrade_unlock", 50));
    EXPECT_EQ(At(list).ChildCount(), 25);
    EXPECT_FLOAT_EQ(current.Find("jindutiaobg/bar")->Get<Image>()->FillAmount(), 6 / 26.0f);
    EXPECT_EQ(current.Find("lv")->Get<Text>()->GetText(), "50");
    EXPECT_TRUE(current.Find("getbg")->ActiveSelf());
    EXPECT_FALSE(At(list + "/iconbg1/getbg").ActiveSelf());
    // The content is shifted left by the width of one entry and 8 more, which brings the band
    // under way to the front.
    EXPECT_EQ(At(list).LocalPosition().x, -8 - current.Rect()->Size().x);
}

TEST_F(BathPages, OnlyTheNextAreaCanBeBuilt) {
    // Exactly the price of area 1006, so having just enough must be enough.
    BathPlayer().SetCoin(250000000);
    Open<UICreateService_Bath>();
    // Describes an entry in three parts: "built" or its price, whether it can be pressed, and its
    // hint. A hint counts if it is coloured; a plain one is left out.
    const auto entry = [&](const std::string& id) {
        const std::string path = "Scroll View/Viewport/Content/service_" + id;
        const Node& button = At(path + "/Button_" + id);
        const std::string tips = TextAt(path + "/txt");
        return fmt::format(
            "{} {} {}", At(path + "/lvmax").ActiveSelf() ? "built" : TextAt(path + "/Button_" + id + "/content/Text"),
            button.ActiveSelf() && button.Get<Button>()->IsInteractable() ? "open" : "closed",
            tips.starts_with("<color=") ? tips : "");
    };
    EXPECT_EQ(entry("1004"), "built closed ");
    EXPECT_EQ(entry("1006"), "250.00M open ");
    // Too dear as well, but the hint names the other obstacle: the area before it has to be built
    // first.
    EXPECT_EQ(entry("1007"), "10.00B closed " + Says("Build_tips_1", Says("Build_3")));
    EXPECT_EQ(entry("1010"), "9.00ab closed " + Says("Build_tips_2", Says("newcity_name3")));
    // The message carries the id of the area to build.
    EXPECT_EQ(Press("Scroll View/Viewport/Content/service_1006/Button_1006"),
              "10197 SetDetailValueOfPlayerData detailVal=1006, deltaVal=0, channelID=0");
}

TEST_F(BathPages, CashiersAreCountedAndHired) {
    BathPlayer().SetCoin(1000000);
    Open<UICheckOut_Bath>();
    const std::string list = "Scroll View/Viewport/Content/";
    EXPECT_EQ(TextAt("info_group/casher/number"), "2/4");
    // Two cashiers with 5 customers a minute each.
    EXPECT_EQ(TextAt("info_group/jindutiaobg/content/Text"), "10.00/min");
    EXPECT_EQ(TextAt(list + "casher_1/Button_1/content/Text"), "500");
    // One row for each cashier there is, counted from 0: rows 0 and 1 are shown, and row 2 waits
    // for the next one.
    EXPECT_TRUE(At(list + "casher_1").ActiveSelf());
    EXPECT_FALSE(At(list + "casher_2").ActiveSelf());
    EXPECT_EQ(Press(list + "casher_1/Button_1"),
              "10199 SetDetailValueOfPlayerData detailVal=1, deltaVal=0, channelID=0");
    // Hiring sends the number that the new cashier will get, 2 after 0 and 1.
    EXPECT_EQ(Press(list + "casheradd/Button"),
              "10201 SetDetailValueOfPlayerData detailVal=2, deltaVal=0, channelID=0");
}

TEST_F(BathPages, PoolAndLockersHaveTheirOwnPrice) {
    Open<UIBathGateUpgrade_Bath>();
    EXPECT_EQ(TextAt("upgrade_group/efficiency_up/Button/content/Text"), "400");
    EXPECT_EQ(TextAt("info_group/jindutiaobg/nextlv"), "150");
    // Areas and cashiers send their number as detailVal; here there is none to choose, and it is
    // -1.
    EXPECT_EQ(Press("upgrade_group/efficiency_up/Button"),
              "10203 SetDetailValueOfPlayerData detailVal=-1, deltaVal=0, channelID=0");
    Open<UIBathHouseUpgrade_Bath>();
    EXPECT_EQ(TextAt("upgrade_group/seat_up/Button/content/Text"), "5.00K");
    EXPECT_EQ(TextAt("info_group/seattotal/number"), "8");
    EXPECT_EQ(Press("upgrade_group/seat_up/Button"),
              "10205 SetDetailValueOfPlayerData detailVal=-1, deltaVal=0, channelID=0");
}

// One of each kind, by its row: what its readers compute with changes in the same frame.
TEST_F(BathPages, PermanentUpgradesWorkAtOnce) {
    const GlobalDataManager& data = GlobalData();
    const ModelService& shower = *data.modelServiceS->GetModel(1003);
    const auto factor = [&](TypePermanentBuff kind) { return data.modelPermanentBuff->GetBuffVal(kind); };
    // Puts the logout a day back and asks how much of it counts. The answer is capped: of 86400
    // seconds 14400 count at first, and 15840 after the upgrade.
    const auto away = [] {
        // The time is kept in ticks, so the seconds have to be multiplied.
        BathPlayer().buffData.lastLogoutTime = Clock::Now() - 86400 * Clock::ticksPerSecond;
        BathPlayer().buffData.lastLogoutTimeUTC = 0;
        return BathPlayer().buffData.GetOfflineSecond();
    };
    // The row of the table, a way to read the value it changes, that value before and after, and
    // the texts for effect and price. In row 0, 1.8 raised by 5% is 1.89; in row 18, 809 less 2%
    // is 792.82, which is cut to 792.
    const struct {
        const char* row;
        std::function<double()> read;
        double before, after;
        const char *now, *cost;
    } upgrades[] = {
        {"0", [] { return BatherHelper::MoveSpeed(); }, 1.8, 1.89, "+5%", "30"},
        {"1", [&] { return factor(TypePermanentBuff::Vending); }, 1, 1.2, "+20%", "50"},
        {"2", [&] { return factor(TypePermanentBuff::QuickMoney); }, 1, 1.2, "+20%", "50"},
        {"3", [] { return BathPlayer().buffData.GetSpeedFastSingleTime(); }, 180, 185, "+5", "50"},
        {"4", [] { return BathPlayer().buffData.GetDoubleBuffSingleTime(); }, 1200, 1200.05, "+5%", "50"},
        {"5", away, 14400, 15840, "+1440", "100"},
        {"6", [&] { return data.modelCheckOutS->GetModel(0)->serviceCDPerMinu; }, 5, 5.25, "+5%", "50"},
        {"7", [&] { return shower.serviceCDPerMinu; }, 30, 45, "+50%", "200"},
        {"18", [&] { return shower.GetUpgradeIncomeFee().GetBigInt().ToInt(); }, 809, 792, "-2%", "20"},
        {"29", [&] { return data.modelBathHouseS->GetModel()->maxServiceQueue; }, 8, 13, "+5", "50"},
    };
    for (const auto& upgrade : upgrades) {
        SCOPED_TRACE(upgrade.row);
        const std::string card = fmt::format("Scroll View/Viewport/Content/{}", upgrade.row);
        // The button has the same name as the card it lies in, so the row appears twice in its
        // path.
        const std::string button = fmt::format("{}/{}", card, upgrade.row);
        const int price = std::stoi(upgrade.cost);
        // One diamond short: with a price of 30, 29 leave the button off. The page is closed and
        // opened again with 30, so that it is set up with the new balance, and the purchase leaves
        // 0.
        BathPlayer().SetDiamond(price - 1);
        Open<UIPermanentBuff_Bath>();
        EXPECT_EQ(TextAt(button + "/content/Text"), upgrade.cost);
        EXPECT_FALSE(At(button).Get<Button>()->IsInteractable());
        // Read before buying, so that a value that was already raised can't pass for the effect of
        // the purchase.
        EXPECT_NEAR(upgrade.read(), upgrade.before, 0.001);
        PageMgr::ClosePage<UIPermanentBuff_Bath>();
        BathPlayer().SetDiamond(price);
        Open<UIPermanentBuff_Bath>();
        Press(button);
        EXPECT_NEAR(upgrade.read(), upgrade.after, 0.001);
        EXPECT_EQ(TextAt(card + "/xiaoguo"), upgrade.now);
        EXPECT_EQ(BathPlayer().GetDiamond().GetInt(), 0);
    }
    EXPECT_TRUE(At("Scroll View/Viewport/Content/7/lvmax").ActiveSelf());  // has one level
    EXPECT_EQ(At("Scroll View/Viewport/Content").ChildCount(), 13);        // the template, 8 of the house, 2 a room
}

TEST_F(DecorationPages, TheChosenDecorationIsShownInItsRoom) {
    const auto in = [](SurfaceLook look, const char* where) { return fmt::format("{} {}", where, int(look)); };
    // The two looks of a decoration the player doesn't own yet: moved off while another card is
    // chosen, and standing in its place as a preview while its own card is.
    const std::string hidden = in(SurfaceLook::SeeThrough, "away"), preview = in(SurfaceLook::Pure, "here");
    Open<UIServiceDecorationNew_Bath>(1003);
    EXPECT_EQ(TextAt("decorate/Image/title"), Says("decorate_of", Says("Build_1")));
    EXPECT_EQ(Card(0), Says("decorate_1") + " 0 X1 1/1");
    EXPECT_EQ(TextAt("decorate/infobg/okButton/tips"), Says("decorate_merge"));
    EXPECT_EQ(InRoom(0), preview);
    EXPECT_EQ(InRoom(1), hidden);
    // The main page hides its controls as long as the room is shown, and the last line of the test
    // finds them back.
    EXPECT_FALSE(PageMgr::GetPage<UIMain_Bath>()->pageObject->Find("SetMainShow")->ActiveSelf());

    // Taken before the merge, which doubles it.
    const BigInt income = GlobalData().modelServiceS->GetModel(1003)->inCome.GetBigInt();
    EXPECT_EQ(Press("decorate/infobg/okButton"),
              "10195 SetDetailValueOfPlayerData detailVal=1003, deltaVal=0, channelID=0");
    EXPECT_EQ(GlobalData().modelServiceS->GetModel(1003)->inCome.GetBigInt(), income * 2);
    // The fragment is used up and the next level needs two, so 0/2 is shown and the button goes.
    EXPECT_EQ(Card(0), Says("decorate_1") + " 1 X2 0/2");
    EXPECT_FALSE(At("decorate/infobg/okButton").ActiveSelf());
    EXPECT_EQ(InRoom(0), in(SurfaceLook::Emissive, "here"));

    Press("decorate/zswcard_1/Button_1");
    // Choosing another card turns the glow of the merged decoration into its normal look; it stays
    // in the room, because it is owned.
    EXPECT_EQ(InRoom(0), in(SurfaceLook::Solid, "here"));
    EXPECT_EQ(InRoom(1), preview);
    Press("table/nextButton");
    // Going on to the next area must clear the preview from the room that was left.
    EXPECT_EQ(InRoom(1), hidden);
    EXPECT_EQ(TextAt("decorate/Image/title"), Says("decorate_of", Says("Build_2")));
    EXPECT_FALSE(At("table/nextButton").Get<Button>()->IsInteractable());
    Press("decorate/close");
    EXPECT_TRUE(PageMgr::GetPage<UIMain_Bath>()->pageObject->Find("SetMainShow")->ActiveSelf());
}

TEST_F(DecorationPages, EachCardHasItsButtonWhereNoRoomIsShown) {
    Open<UIServiceDecoration_Bath>(1003);
    EXPECT_EQ(At("label_group").ChildCount(), 2);
    EXPECT_EQ(TextAt("decorate/zswcard_1/okButton_1/tips"), Says("decorate_merge"));
    // The third decoration has no fragments, so there is nothing to merge.
    EXPECT_FALSE(At("decorate/zswcard_2/okButton_2").ActiveSelf());
    Press("decorate/zswcard_1/okButton_1");
    // The first merge takes one of the two fragments and leaves 1 of the 2 that the next level
    // needs.
    EXPECT_EQ(Card(1), Says("decorate_2") + " 1 X4 1/2");
    EXPECT_FALSE(At("decorate/zswcard_1/okButton_1").ActiveSelf());
    // This page works without the room, so the object of the first decoration stays moved off.
    EXPECT_EQ(InRoom(0), fmt::format("away {}", int(SurfaceLook::SeeThrough)));
}

TEST_F(DecorationPages, TwoFingersCantBuyTheLastChest) {
    // Far more than the chest costs, so that the limit on chests is what decides.
    BathPlayer().SetCoin(BigInt(std::string(40, '9')));
    BathPlayer().SetDiamond(1000);
    BathPlayer().ChestNum = 14;  // of 15
    Open<UIChest_Bath>();
    // Both clicks come before the next frame. The first one takes the fifteenth chest for coins,
    // and the second must not take diamonds for a sixteenth.
    for (const char* button : {"m1xButton", "d1xButton"})
        At(std::string("diamondreward/") + button).Get<Button>()->Click();
    house.Frame();
    EXPECT_EQ(BathPlayer().ChestNum, 15);
    EXPECT_EQ(BathPlayer().GetDiamond().GetInt(), 1000);
}

TEST_F(BathPages, TwoFingersPlayOneAdvert) {
    Open<UILuckyWheelPanel_Bath>();
    house.Run(2);  // one is ready
    Button& advert = *At("ADBtn").Get<Button>();
    // The second click comes before the first one has led to anything visible.
    advert.Click(), advert.Click();
    house.Run(5);
    Scene::Get().Find("AdvertCard(Clone)")->Find("page/close")->Get<Button>()->Click();
    house.Run(0.1);
    // A second advert would have left another card standing.
    EXPECT_FALSE(Scene::Get().Find("AdvertCard(Clone)"));
    EXPECT_EQ(BathPlayer().adData.LuckyWheelADRemainNum, 5);
}

// The page was closed while the advert loaded, and what it would have doubled was taken by hand.
TEST_F(BathPages, AWatchedAdvertPaysAlsoAfterItsPage) {
    BathPlayer().taskData = {.TaskId = 10, .CurrTaskFinishNum = 1};  // 10 diamonds for a room
    // How to open the page, its advert button, its plain button, and the diamonds that the plain
    // button pays.
    const std::tuple<std::function<void()>, const char*, const char*, int> cases[] = {
        {[&] { Open<UItask_Bath>(); }, "info_group/2xButton", "info_group/Button_get", 10},
        {[&] { Open<UIdiamond_Bath>(); }, "diamondreward/Content/2xButton", "diamondreward/Content/okButton", 30},
    };
    for (const auto& [open, advert, take, diamonds] : cases) {
        house.Run(2);  // one is ready
        BathPlayer().SetDiamond(0);
        open();
        Press(advert);
        // Closes the page but keeps the main one, while the advert is still loading.
        PageMgr::CloseAllPage("UIMain_Bath");
        // The same page again, now for the plain reward.
        open();
        Press(take);
        EXPECT_EQ(BathPlayer().GetDiamond().GetInt(), diamonds) << advert;
        house.Run(5);
        Scene::Get().Find("AdvertCard(Clone)")->Find("page/close")->Get<Button>()->Click();
        house.Run(0.1);
        // The advert adds the plain amount once more, 10 + 10 or 30 + 30, although the page that
        // asked for it is gone.
        EXPECT_EQ(BathPlayer().GetDiamond().GetInt(), 2 * diamonds) << advert;
    }
}

TEST_F(DecorationPages, TheLogTellsWhatWasWatchedAndDrawn) {
    // Compares whole lines, not parts of them.
    const auto isLogged = [](std::string_view line) {
        return std::ranges::any_of(Log::Entries(), [&](const LogEntry& entry) { return entry.text == line; });
    };
    // Opening the page, the button to press, and the line that the log must then have.
    const std::tuple<std::function<void()>, const char*, const char*> cases[] = {
        {[&] { Open<UI2xbuff_Bath>(); }, "info_groupdown/Button", "双倍收益广告播放成功"},
        {[&] { Open<UIquickmoney_Bath>(); }, "info_group/2xButton", "天使投资广告播放成功"},
        {[&] { Open<UIspeed_Bath>(); }, "info_group/2xButton", "员工激励广告播放完毕"},
        {[&] { Open<UIpassengers_Bath>(); }, "info_group/2xButton", "客流量广告播放完毕"},
        {[&] { Open<UILuckyWheelPanel_Bath>(); }, "ADBtn", "转盘奖励广告播放成功"},
        {[&] { Open<UIServiceDecorationNew_Bath>(1003); }, "decorate/zswcard_1/Button_1", "装饰物合成 1003, 1"},
        {[&] { Open<UIServiceDecorationNew_Bath>(1004); }, "decorate/infobg/okButton", "装饰物合成 1004, 0"},
    };
    PublishManager::GetInstance().isTestModel = true;  // adverts reward at once
    for (const auto& [open, button, line] : cases) {
        open();
        Press(button);
        EXPECT_TRUE(isLogged(line)) << line;
    }
    // Belongs to a singleton and would otherwise change later tests as well. It must be off for
    // the failing advert below, too.
    PublishManager::GetInstance().isTestModel = false;
    PageMgr::ClosePage<UILuckyWheelPanel_Bath>();
    // The first prize that was drawn; at() throws if the wheel gave none.
    const int won = BathPlayer().adData.getList.at(0);
    EXPECT_TRUE(isLogged(fmt::format("转到{}", won)));
    EXPECT_TRUE(isLogged(fmt::format("转到过 {} 概率为0", won)));

    // From here on adverts fail, and the log has to say so.
    UseLocalAdverts("fail");
    Open<UIspeed_Bath>();
    Press("info_group/2xButton");
    house.Run(2);
    EXPECT_TRUE(isLogged("Play ad error"));
}

TEST_F(BathPages, SixAdvertsPayTheirDiamondsOnce) {
    // Starts from no diamonds and no earlier entry, adds a number of adverts and a pause, and
    // returns what pressing the button brings.
    const auto collected = [&](float adverts, double pause) {
        BathPlayer().SetDiamond(0);
        BathPlayer().deBuffData.deBuffList.clear();
        Send(GameMessageDefine::AddDeBuff, {int(DeBuffType::DoubleADReward), adverts, pause});
        // Lets the message arrive, so that the button acts on the new state.
        house.Frame();
        Button& collect = *At("info_groupdown/jindutiaobg/diamondreward/Button").Get<Button>();
        // Two clicks within a frame and one after it: both ways in which a reward could be paid
        // twice.
        collect.Click(), collect.Click();  // two fingers
        house.Frame();
        collect.Click();
        return BathPlayer().GetDiamond().GetInt();
    };
    Open<UI2xbuff_Bath>();
    EXPECT_EQ(collected(5, 0), 0);
    // 9 adverts pay the same 50 as a full set, once, and start a pause of a day.
    EXPECT_EQ(collected(9, 0), 50);
    // The tolerance allows for the time that passes while the frames run.
    EXPECT_NEAR(BathPlayer().deBuffData.GetDeBuffCD(DeBuffType::DoubleADReward), 86400, 1);
    // Enough adverts, but the pause isn't over.
    EXPECT_EQ(collected(9, 60), 0);
}

TEST_F(BathPages, TheSpeedUpTellsHowLongItLastsNow) {
    Open<UIspeed_Bath>();
    // 180 seconds are told as 3 minutes.
    EXPECT_EQ(TextAt("info_group/txt"), Says("speed_tips", "3"));
    PageMgr::ClosePage<UIspeed_Bath>();
    // Sets the level without a purchase, so the value derived from it has to be refreshed by hand
    // before the page reads it.
    BathPlayer().permanentBuff.GetBuff(TypePermanentBuff::CDSpeedBuff, -1)->LV = 4;
    GlobalData().modelPermanentBuff->Refresh(TypePermanentBuff::CDSpeedBuff, -1);
    Open<UIspeed_Bath>();
    EXPECT_EQ(TextAt("info_group/txt"), Says("speed_tips", "3.50"));
}

TEST_F(BathPages, AWheelWithoutPrizesTakesNoSpin) {
    ADData& today = BathPlayer().adData;
    today.LuckyWheelRemainNum = 1;
    // With all six prizes drawn, each has a chance of 0 and the wheel has nothing to stop at.
    today.getList = {1, 2, 3, 4, 5, 6};
    Open<UILuckyWheelPanel_Bath>();
    Press("YesBtn");
    house.Run(4);
    // The spin isn't used up when there was nothing to win.
    EXPECT_EQ(today.LuckyWheelRemainNum, 1);
    EXPECT_EQ(BathPlayer().GetDiamond().GetInt(), 0);
    // The check of the save takes away the spin that has no prize left.
    CheckSave(BathPlayer());
    EXPECT_EQ(today.LuckyWheelRemainNum, 0);
}

TEST_F(BathPages, AYesPaysOnceAndTheLastNoIsFinal) {
    RankData& rank = BathPlayer().rankData;
    // Moves to a task, lets the module decide whether to ask, and answers with the given button.
    // Returns false if no question is on the screen; the button is then not pressed and may be
    // empty.
    const auto answer = [&](int task, const std::string& button) {
        BathPlayer().taskData.TaskId = task;
        BathTaskModule::RefreshRank();
        BathTaskModule::Tick_Rank();
        const UIPage* asked = PageMgr::GetPage<UIRank_Bath>();
        if (!asked || !asked->isActive()) return false;
        page = asked->pageObject;
        Press(button);
        return true;
    };
    EXPECT_FALSE(answer(4, ""));
    EXPECT_TRUE(answer(5, "info_group/Button"));
    // The first refusal leaves the question open for a later task.
    EXPECT_FALSE(rank.isRank);
    EXPECT_TRUE(answer(43, "info_group/close"));
    // Checks that the refusal at task 43 is final, and puts the mark back so that the question can
    // come once more.
    EXPECT_TRUE(std::exchange(rank.isRank, false));
    EXPECT_TRUE(answer(32, "info_group/2xButton"));
    Press("diamondreward/close");
    house.Run(2);
    EXPECT_TRUE(rank.isRank);
    EXPECT_EQ(BathPlayer().GetDiamond().GetInt(), 50);
    // After a yes the same task asks no longer.
    EXPECT_FALSE(answer(43, ""));
}

TEST_F(BathPages, TheTimeAwayIsPaidBeforeThePageOpens) {
    BigInt paid;
    BathPlayer().SetCoin(0);
    // Two absences in a row add up, both in the balance and on the open page.
    for (const int seconds : {300, 200}) {  // the second time the page is still open
        Clock::Skip(seconds);
        house.Frame();
        // The income is multiplied before it is divided, so that little is lost to rounding. An
        // income of 100 gives 100 * 300 * 167 / 1000 = 5010 for the first absence and 3340 for the
        // second.
        paid += GlobalData().modelCommond->inCome.GetBigInt() * seconds * 167 / 1000;
        EXPECT_EQ(BathPlayer().GetCoin().GetBigInt(), paid);
        page = PageMgr::GetPage<UIoffline_Bath>()->pageObject;
        // The player began with 0 coins, so the sum on the page equals the balance.
        EXPECT_EQ(TextAt("info_group/jindutiaobg/content/Text"), BathPlayer().GetCoin().GetDisPlay());
    }
    Press("Button");
    house.Run(2);
    // The button closes the page and pays nothing more.
    EXPECT_EQ(BathPlayer().GetCoin().GetBigInt(), paid);
    EXPECT_FALSE(page->IsActive());
}

// It is saved before its coins have flown to the counter, which goes up when the first one lands.
TEST_F(BathPages, ARewardIsThePlayersWhenItIsGranted) {
    using namespace GameMessageDefine;
    BathPlayer().SetCoin(500);
    // Brings the counter to 500 first, the value from which the change is observed.
    GlobalData().modelCommond->RefreshIncomes();
    house.Run(1);
    page = PageMgr::GetPage<UIMain_Bath>()->pageObject;
    std::string told;
    house.Listen([&](const Message& message) {
        // The two messages that announce a landed reward, coins and diamonds; others are left out.
        if (message.messageID == BroadcastFinishModifyCoin || message.messageID == BroadcastFinishModifyDiamond)
            told += fmt::format("{} ", message.messageID);
    });
    UIMain_Bath::OnMoneyEffect(300, MoneyType::Money, true);
    UIMain_Bath::OnMoneyEffect(20, MoneyType::Diamond, true);
    // The balance has changed before a frame has run.
    EXPECT_EQ(BathPlayer().GetCoin().GetStr(), "800");
    EXPECT_EQ(BathPlayer().GetDiamond().GetInt(), 20);
    GlobalData().modelCommond->RefreshIncomes();  // as a purchase does meanwhile
    house.Run(0.7);
    EXPECT_EQ(told, "");
    // The refresh above must not give the reward away early: the counter waits for the first coin.
    EXPECT_EQ(TextAt("MoneyGroup/MoneyNumber/GoldText"), "500");
    house.Run(2);
    EXPECT_EQ(told, "10207 10208 ");
    EXPECT_EQ(TextAt("MoneyGroup/MoneyNumber/GoldText"), "800");
    EXPECT_EQ(TextAt("MoneyGroup/DiamondNumber/GoldText"), "20");

    // Without the main page there is no counter to fly to, and the message comes with the next
    // frame.
    PageMgr::ClosePage<UIMain_Bath>();
    UIMain_Bath::OnMoneyEffect(1, MoneyType::Money, true);
    house.Frame();
    EXPECT_EQ(told, "10207 10208 10207 ");
    EXPECT_EQ(BathPlayer().GetCoin().GetStr(), "801");
}

// Each frame shows a sum on the way from the old one to the new, which is there after half a second of counting.
TEST_F(BathPages, AmountsCountFromOldToNew) {
    page = PageMgr::GetPage<UIMain_Bath>()->pageObject;
    BathPlayer().SetCoin(999'000);
    GlobalData().modelCommond->RefreshIncomes();
    house.Run(1);
    const std::string path = "MoneyGroup/MoneyNumber/GoldText";
    ASSERT_EQ(TextAt(path), "999.00K");
    // Reads the counter in each of 90 frames. Every sum must lie between the one before and the
    // target, so the count never turns back or overshoots.
    const auto follow = [&](double from, double to) {
        int steps = 0;
        for (int frame = 0; frame < 90; frame++) {
            house.Frame();
            const std::string text = TextAt(path);
            // stod stores here where the number ends; the rest is the unit. "1.25M" gives 1.25 and
            // "M", which makes 1'250'000.
            size_t end = 0;
            const double sum = std::stod(text, &end) * (text.substr(end) == "M" ? 1e6 : 1e3);
            ASSERT_TRUE(text.substr(end) == "M" || text.substr(end) == "K") << text;
            ASSERT_TRUE(from <= to ? from <= sum && sum <= to : to <= sum && sum <= from) << text;
            steps += sum != from;
            // Narrows the allowed range to what is still ahead.
            from = sum;
        }
        // Works because the targets, 1.25M and 40.00K, can be shown without rounding.
        EXPECT_EQ(from, to);
        // Between 11 and 31 changes: neither a jump nor a count that goes on through all 90
        // frames.
        EXPECT_GT(steps, 10);
        EXPECT_LE(steps, 31);
    };
    BathPlayer().SetCoin(1'250'000);
    GlobalData().modelCommond->RefreshIncomes();
    follow(999'000, 1'250'000);
    // Downwards, and across the change of unit from M to K.
    BathPlayer().SetCoin(40'000);
    GlobalData().modelCommond->RefreshIncomes();
    follow(1'250'000, 40'000);
}

// Whenever the game is closed after a press, the save has either the price or the thing.
TEST(Purchases, ArePaidWhenTheyHappen) {
    // Sums up a save in one text, which is "1000 2 0" before a purchase. Levels of decorations and
    // of permanent upgrades are counted together, as a purchase here raises one of them at most.
    const auto state = [] {  // diamonds, fragments, levels
        int fragments = 0, levels = 0;
        for (const BathServiceDecoration& slot : BathPlayer().GetBathStageData().GetService(1003)->decorationList) {
            fragments += slot.fragment;
            levels += slot.Lv;
        }
        for (const PermanentBuffData& buff : BathPlayer().permanentBuff.GetBuffList()) levels += buff.LV;
        return fmt::format("{} {} {}", BathPlayer().GetDiamond().GetInt(), fragments, levels);
    };
    const auto press = [](const UIPage* page, const char* path) {
        page->pageObject->Find(path)->Get<Button>()->Click();
    };
    // How to buy, and the state afterwards. "800 2 1" is 200 diamonds for one level, "990 3 0" is
    // 10 diamonds for one fragment, and "1000 1 1" is one fragment for one level.
    const struct {
        std::function<void()> buy;
        const char* bought;
    } purchases[] = {
        {[&] {
             PageMgr::ShowPage<UIPermanentBuff_Bath>();
             press(PageMgr::GetPage<UIPermanentBuff_Bath>(), "Scroll View/Viewport/Content/7/7");
         },
         "800 2 1"},
        {[&] {
             PageMgr::ShowPage<UIChest_Bath>();
             press(PageMgr::GetPage<UIChest_Bath>(), "diamondreward/d1xButton");
         },
         "990 3 0"},
        {[&] {
             PageMgr::ShowPage<UIChest_Bath>();
             press(PageMgr::GetPage<UIChest_Bath>(), "diamondreward/d10xButton");
         },
         "675 12 0"},
        {[&] {
             PageMgr::ShowPage<UIServiceDecorationNew_Bath>(1003);
             press(PageMgr::GetPage<UIServiceDecorationNew_Bath>(), "decorate/infobg/okButton");
         },
         "1000 1 1"},
    };
    BathPlayerData save = House::New(1);
    save.GetBathStageData().AddDecoration(1003, 0, 2);
    save.SetDiamond(1000);
    for (const auto& purchase : purchases)
        for (const int frames : {0, 1, 62}) {
            SCOPED_TRACE(fmt::format("{} after {} frames", purchase.bought, frames));
            {
                // The scope ends this House as if the game were closed at that moment.
                House house(save);
                purchase.buy();
                for (int i = 0; i < frames; i++) house.Frame();
            }
            // Gets no save passed in, so it shows what the first House left behind.
            const House house;
            const std::string found = state();
            // Without a frame the purchase may still be undone, but as a whole: "990 2 0", paid
            // and nothing received, fails. From the first frame on it has to be there.
            if (frames == 0)
                EXPECT_TRUE(found == purchase.bought || found == "1000 2 0") << found;
            else
                EXPECT_EQ(found, purchase.bought);
        }
}

TEST_F(BathPages, TheOverviewMarksWhoEarnsMostAndLeast) {
    const ModelServiceS& services = *GlobalData().modelServiceS;
    // Gives the areas from 1003 on their profits and opens the page anew to read them. Returns a
    // mark for each of three rows: g for the best, b for the worst, - for a hidden row, nothing
    // for neither.
    const auto rows = [&](std::initializer_list<int> profits) {
        int building = 1003;
        for (const int profit : profits) services.GetModel(building++)->inComePerMin.SetCoin(profit);
        PageMgr::ClosePage<UIOverview_Bath>();
        Open<UIOverview_Bath>();
        std::string marks;
        for (int i = 0; i < 3; i++) {
            const Node& row = *At("Scroll View/Viewport/Content").Child(i);
            marks += !row.ActiveSelf() ? "-" : row.Find("good")->ActiveSelf() ? "g" : "";
            if (row.ActiveSelf() && row.Find("bad")->ActiveSelf()) marks += "b";
            marks += " ";
        }
        return marks;
    };
    EXPECT_EQ(rows({5000, 2000}), "g b - ");
    // Of two equal ones the first is the best and the second the worst, so no row has both marks.
    EXPECT_EQ(rows({2000, 2000}), "g b - ");
    // A row without profit gets no mark, so the one that earns is best and worst at once.
    EXPECT_EQ(rows({0, 5000}), " gb - ");  // 0 counts as nothing yet

    ModelBathHouse& lockers = *GlobalData().modelBathHouseS->GetModel();
    lockers.maxServiceQueue = 40;
    // Of 40 lockers, 2 are 5% and 15 are 37.5%. With 41 in use the share stays at 100%.
    for (const auto& [used, shown] : {std::pair(2, "5.00 %"), {15, "37.50 %"}, {41, "100.00 %"}}) {
        lockers.currServiceQueue = used;
        // The profits don't matter here; the call opens the page again with the new numbers.
        rows({1, 1});
        EXPECT_EQ(TextAt("info_group/jindutiao4bg/Text"), shown);
    }
    EXPECT_EQ(TextAt("info_group/jindutiao5bg/content/Text"), "10.00/min");
}

TEST_F(BathPages, ATaskIsClaimedOnceAndTheLastOneStaysPaid) {
    BathPlayer().taskData = {.TaskId = 22, .CurrTaskFinishNum = 0};  // of a room that doesn't stand
    Open<UItask_Bath>();
    EXPECT_FALSE(At("info_group/Button_go").Get<Button>()->IsInteractable());

    const int last = bath_taskConfig::getInstace().RowNum;
    const bath_taskCell& task = bath_taskConfig::getInstace().GetRow(last);
    BathPlayer().taskData = {.TaskId = last, .CurrTaskFinishNum = task.need};
    // The page is already open and learns of the new task through this message, once the frame
    // delivers it.
    Send(GameMessageDefine::RefreshTask);
    house.Frame();
    EXPECT_FALSE(At("info_group/Button_go").ActiveSelf());
    BathPlayer().SetCoin(0);
    Press("info_group/Button_get");
    // A task pays in one of the two currencies, and as both start at 0 the sum fits either.
    EXPECT_EQ(BathPlayer().GetCoin().GetBigInt() + BathPlayer().GetDiamond().GetInt(), task.reward);
    Open<UItask_Bath>();
    // The last task has no successor and stays in the save, so the page must not offer its reward
    // again.
    EXPECT_FALSE(At("info_group/Button_get").ActiveSelf());
    EXPECT_FALSE(At("info_group/2xButton").ActiveSelf());
    PageMgr::ClosePage<UItask_Bath>();

    BathPlayer().taskData = {.TaskId = 2, .CurrTaskFinishNum = 1};
    Open<UItask_Bath>();
    EXPECT_TRUE(At("info_group/Button_go").Get<Button>()->IsInteractable());
    Press("info_group/Button_go");
    // The page makes way at once, while the one for the pool opens after some time.
    EXPECT_FALSE(page->IsActive());
    house.Run(3);
    EXPECT_TRUE(PageMgr::GetPage<UIBathGateUpgrade_Bath>()->isActive());
}

TEST_F(BathPages, NothingClosesThePageWhileAHouseIsBought) {
    const std::string buy = "Scroll View/Viewport/Content/city_1/Button_1";
    Open<UICreateScene_Bath>();
    EXPECT_EQ(TextAt(buy + "/content/Text"), "28.00B");
    EXPECT_FALSE(At(buy).Get<Button>()->IsInteractable());

    BathPlayer().SetCoin(BigInt(int64_t(30'000'000'000)));
    // Presses buy and then tries to leave by the close button, the back key and CloseAllPage. The
    // page has to stay through all of it.
    const auto buyAndLeave = [&] {
        Open<UICreateScene_Bath>(1);
        Press(buy);
        // Saving is held back from the press until the purchase is decided.
        EXPECT_FALSE(BathPlayer().GetReadySave());
        Press("Button_close");
        Input::PressBack();
        house.Run(0.2);
        PageMgr::CloseAllPage("UIMain_Bath");
        EXPECT_TRUE(page->IsActive());
    };
    buyAndLeave();
    // The price was there at the press but isn't when the purchase is carried out, so the balance
    // counts again at that later moment.
    BathPlayer().SetCoin(5);  // the house is refused
    house.Run(1);
    // A refusal must release saving as well, or nothing would be saved from then on.
    EXPECT_TRUE(BathPlayer().GetReadySave());
    EXPECT_FALSE(At("bg").ActiveSelf());
    EXPECT_FALSE(At(buy).Get<Button>()->IsInteractable());

    BathPlayer().SetCoin(BigInt(int64_t(30'000'000'000)));
    buyAndLeave();
    house.Run(1);
    EXPECT_TRUE(BathPlayer().GetReadySave());
    EXPECT_EQ(BathPlayer().sceneID, 1);
    // 30 billion less the price of 28 billion, so the second attempt is charged once and the
    // refused one not at all.
    EXPECT_EQ(BathPlayer().GetCoin().GetStr(), "2000000000");
    EXPECT_FALSE(page->IsActive());
}
