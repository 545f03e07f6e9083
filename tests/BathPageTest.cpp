#include <gtest/gtest.h>

#include "bath/ModelCommond.h"
#include "bath/ModelServiceS.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "House.h"
#include "ui/bath/UIBathGateUpgrade_Bath.h"
#include "ui/bath/UIBathHouseUpgrade_Bath.h"
#include "ui/bath/UICheckOut_Bath.h"
#include "ui/bath/UICreateService_Bath.h"
#include "ui/bath/UIMain_Bath.h"
#include "ui/bath/UIoffline_Bath.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"

namespace {
// The real pages over a small save: shower at level 25, scrubbing area, two cashiers, 20000 coins.
struct BathPages : testing::Test {
    static BathPlayerData Save() {
        Platform::SetLanguage("en");
        BathPlayerData save = House::New();
        BathStageData& stage = save.GetBathStageData();
        stage.AddService(1004);
        stage.AddCheckOut(1);
        stage.GetService(1003)->inComeLv = 25;
        return save;
    }
    BathPages() {
        house.Listen([this](const Message& message) {
            if (sent.empty()) sent = fmt::format("{} {}", message.messageID, message.ToString());
        });
    }
    ~BathPages() override {
        for (const LogEntry& entry : Log::Entries())  // a missing part of a template is a warning
            EXPECT_TRUE(entry.kind != LogKind::Warning && entry.kind != LogKind::Exception) << entry.text;
    }

    template <class Page>
    void Open(std::any data = {}) {
        PageMgr::ShowPage<Page>(std::move(data));
        page = PageMgr::GetPage<Page>()->pageObject;
        ASSERT_TRUE(page);
    }
    Node& At(const std::string& path) const {
        Node* node = page->Find(path);
        if (!node) throw std::out_of_range(path);
        return *node;
    }
    std::string TextAt(const std::string& path) const { return At(path).Get<Text>()->GetText(); }
    std::string Press(const std::string& path) {  // and what it asks for
        MessageManager::GetInstance().Tick();
        sent.clear();
        At(path).Get<Button>()->Click();
        MessageManager::GetInstance().Tick();
        return sent;
    }

    Ref<Node> page;
    std::string sent;
    House house{Save()};
};
}  // namespace

TEST_F(BathPages, ServiceUpgradesShowTheirBandAndWhatTheyCost) {
    Open<UIServiceUpgrade_Bath>(1003);
    EXPECT_EQ(TextAt("title"), "Shower Area");
    EXPECT_EQ(TextAt("upgrade_group/price_up/name"), "Upgrade Shower Area");
    EXPECT_EQ(TextAt("info_group/seat/number"), "1/5");
    EXPECT_EQ(TextAt("info_group/jindutiaobg/nowlv"), "25");
    EXPECT_EQ(TextAt("info_group/jindutiaobg/nextlv"), "50");
    EXPECT_EQ(TextAt("info_group/jindutiaobg/profitnumber"), "x3");
    EXPECT_FLOAT_EQ(At("info_group/jindutiaobg/bar").Get<Image>()->FillAmount(), 1 / 26.0f);
    EXPECT_EQ(Press("upgrade_group/price_up/Button"),
              "10189 SetDetailValueOfPlayerData detailVal=1003, deltaVal=0, channelID=0");

    EXPECT_FALSE(At("table/previousButton").Get<Button>()->IsInteractable());
    Press("table/nextButton");
    EXPECT_EQ(TextAt("title"), "Scrubbing Area");
    EXPECT_FALSE(At("table/nextButton").Get<Button>()->IsInteractable());
    EXPECT_EQ(At("label_group").ChildCount(), 2);

    GlobalData().modelServiceS->GetModel(1004)->inComeLv = 5000;
    Open<UIServiceUpgrade_Bath>(1004);
    EXPECT_FALSE(At("upgrade_group/price_up/Button").ActiveSelf());
    EXPECT_TRUE(At("upgrade_group/price_up/lvmax").ActiveSelf());
    EXPECT_EQ(At("info_group/jindutiaobg/bar").Get<Image>()->FillAmount(), 1);
}

TEST_F(BathPages, TheLevelListBeginsWithTheBandThatIsUnderWay) {
    GlobalData().modelServiceS->GetModel(1003)->inComeLv = 30;
    Open<UIServiceUpgrade_Bath>(1003);
    Press("info_group/Button_info");
    const std::string list = "level_list/bg/Scroll View/Viewport/Content";
    const Node& current = *At(list).Child(2);
    EXPECT_EQ(TextAt("level_list/bg/title"), "50 Unlocks");
    EXPECT_EQ(At(list).ChildCount(), 25);
    EXPECT_FLOAT_EQ(current.Find("jindutiaobg/bar")->Get<Image>()->FillAmount(), 6 / 26.0f);
    EXPECT_EQ(current.Find("lv")->Get<Text>()->GetText(), "50");
    EXPECT_TRUE(current.Find("getbg")->ActiveSelf());
    EXPECT_FALSE(At(list + "/iconbg1/getbg").ActiveSelf());
    EXPECT_EQ(At(list).LocalPosition().x, -8 - current.Rect()->Size().x);
}

TEST_F(BathPages, OnlyTheNextAreaCanBeBuilt) {
    BathPlayer().SetCoin(250000000);
    Open<UICreateService_Bath>();
    const auto entry = [&](const std::string& id) {
        const std::string path = "Scroll View/Viewport/Content/service_" + id;
        const Node& button = At(path + "/Button_" + id);
        return fmt::format(
            "{} {} {}", At(path + "/lvmax").ActiveSelf() ? "built" : TextAt(path + "/Button_" + id + "/content/Text"),
            button.ActiveSelf() && button.Get<Button>()->IsInteractable() ? "open" : "closed",
            TextAt(path + "/txt").substr(0, 7) == "<color=" ? TextAt(path + "/txt").substr(17) : "");
    };
    EXPECT_EQ(entry("1004"), "built closed ");
    EXPECT_EQ(entry("1006"), "250.00M open ");
    EXPECT_EQ(entry("1007"), "10.00B closed Unlocked by building Sauna Area</color>");
    EXPECT_EQ(entry("1010"), "9.00ab closed Unlocked by upgrading to High-end Bath House</color>");
    EXPECT_EQ(Press("Scroll View/Viewport/Content/service_1006/Button_1006"),
              "10197 SetDetailValueOfPlayerData detailVal=1006, deltaVal=0, channelID=0");
}

TEST_F(BathPages, CashiersAreCountedAndHired) {
    BathPlayer().SetCoin(1000000);
    Open<UICheckOut_Bath>();
    const std::string list = "Scroll View/Viewport/Content/";
    EXPECT_EQ(TextAt("info_group/casher/number"), "2/4");
    EXPECT_EQ(TextAt("info_group/jindutiaobg/content/Text"), "10.00/min");
    EXPECT_EQ(TextAt(list + "casher_1/Button_1/content/Text"), "500");
    EXPECT_TRUE(At(list + "casher_1").ActiveSelf());
    EXPECT_FALSE(At(list + "casher_2").ActiveSelf());
    EXPECT_EQ(Press(list + "casher_1/Button_1"),
              "10199 SetDetailValueOfPlayerData detailVal=1, deltaVal=0, channelID=0");
    EXPECT_EQ(Press(list + "casheradd/Button"),
              "10201 SetDetailValueOfPlayerData detailVal=2, deltaVal=0, channelID=0");
}

TEST_F(BathPages, PoolAndLockersHaveTheirOwnPrice) {
    Open<UIBathGateUpgrade_Bath>();
    EXPECT_EQ(TextAt("upgrade_group/efficiency_up/Button/content/Text"), "400");
    EXPECT_EQ(TextAt("info_group/jindutiaobg/nextlv"), "150");
    EXPECT_EQ(Press("upgrade_group/efficiency_up/Button"),
              "10203 SetDetailValueOfPlayerData detailVal=-1, deltaVal=0, channelID=0");
    Open<UIBathHouseUpgrade_Bath>();
    EXPECT_EQ(TextAt("upgrade_group/seat_up/Button/content/Text"), "5.00K");
    EXPECT_EQ(TextAt("info_group/seattotal/number"), "8");
    EXPECT_EQ(Press("upgrade_group/seat_up/Button"),
              "10205 SetDetailValueOfPlayerData detailVal=-1, deltaVal=0, channelID=0");
}

TEST_F(BathPages, TheTimeAwayIsPaidBeforeThePageOpens) {
    BigInt paid;
    BathPlayer().SetCoin(0);
    for (const int seconds : {300, 200}) {  // the second time the page is still open
        Clock::Skip(seconds);
        house.Frame();
        paid += GlobalData().modelCommond->inCome.GetBigInt() * seconds * 167 / 1000;
        EXPECT_EQ(BathPlayer().GetCoin().GetBigInt(), paid);
        page = PageMgr::GetPage<UIoffline_Bath>()->pageObject;
        EXPECT_EQ(TextAt("info_group/jindutiaobg/content/Text"), BathPlayer().GetCoin().GetDisPlay());
    }
    Press("Button");
    house.Run(2);
    EXPECT_EQ(BathPlayer().GetCoin().GetBigInt(), paid);
    EXPECT_FALSE(page->IsActive());
}

// It is saved before its coins have flown to the counter, which goes up when the first one lands.
TEST_F(BathPages, ARewardIsThePlayersWhenItIsGranted) {
    using namespace GameMessageDefine;
    BathPlayer().SetCoin(500);
    GlobalData().modelCommond->RefreshIncomes();
    house.Run(1);
    page = PageMgr::GetPage<UIMain_Bath>()->pageObject;
    std::string told;
    house.Listen([&](const Message& message) {
        if (message.messageID == BroadcastFinishModifyCoin || message.messageID == BroadcastFinishModifyDiamond)
            told += fmt::format("{} ", message.messageID);
    });
    UIMain_Bath::OnMoneyEffect(300, MoneyType::Money, true);
    UIMain_Bath::OnMoneyEffect(20, MoneyType::Diamond, true);
    EXPECT_EQ(BathPlayer().GetCoin().GetStr(), "800");
    EXPECT_EQ(BathPlayer().GetDiamond().GetInt(), 20);
    GlobalData().modelCommond->RefreshIncomes();  // as a purchase does meanwhile
    house.Run(0.7);
    EXPECT_EQ(told, "");
    EXPECT_EQ(TextAt("MoneyGroup/MoneyNumber/GoldText"), "500");
    house.Run(2);
    EXPECT_EQ(told, "10207 10208 ");
    EXPECT_EQ(TextAt("MoneyGroup/MoneyNumber/GoldText"), "800");
    EXPECT_EQ(TextAt("MoneyGroup/DiamondNumber/GoldText"), "20");

    PageMgr::ClosePage<UIMain_Bath>();
    UIMain_Bath::OnMoneyEffect(1, MoneyType::Money, true);
    house.Frame();
    EXPECT_EQ(told, "10207 10208 10207 ");
    EXPECT_EQ(BathPlayer().GetCoin().GetStr(), "801");
}
