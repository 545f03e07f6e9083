#include <gtest/gtest.h>

#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Input.h"
#include "engine/ui/Canvas.h"
#include "House.h"
#include "ui/bath/GuideManager.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"
#include "ui/zoo/UINewIdieGuidePage.h"
#include "zoo/ZooRunData.h"

namespace {
// Somebody who has never seen the game: looks at the screen for a finger or an arrow and touches what it points at,
// with the same input as a mouse.
class Newcomer {
public:
    explicit Newcomer(House& house) : house(house) {}

    // Until the time is over. False: it never was.
    bool PlayUntil(const std::function<bool()>& isOver, double pace) {
        for (double seconds = 0; seconds < 3600; seconds += pace + 0.1) {
            if (isOver()) return true;
            house.Run(pace);
            if (isClumsy) Blunder();
            if (const auto place = WhereToTouch()) Touch(*place);
        }
        return false;
    }
    bool isClumsy = false;  // before every touch does everything else

protected:
    const char* page = "UIGuide_Bath";
    virtual const Node* Pointed() const {  // in the scene
        return Scene::Get().Find("fx_jiantou(Clone)");
    }

private:
    std::optional<Vec2> WhereToTouch() const {
        const Node* tutorial = Scene::Get().Find(page);
        if (tutorial && tutorial->IsActive()) {
            const Node& finger = *tutorial->Find("FingerObj/arm");
            if (!finger.IsActive()) return Camera::ScreenSize() / 2.0f;  // read
            const Vec2 tip(finger.TransformPoint({0, finger.Rect()->Size().y * 0.8f, 0}));
            return Camera::ScreenSize() / 2.0f + tip * Camera::ScreenSize().y / Canvas::worldHeight;
        }
        const Node* pointed = Pointed();
        if (!pointed || !pointed->IsActive()) return {};
        return Camera::Main()->WorldToScreenPoint(pointed->Position() + Vec3(0, 1, 0));  // the arrow itself
    }
    void Touch(Vec2 place) {
        Input::MoveFinger(0, true, place);
        house.Run(0.1);
        Input::MoveFinger(0, false, place);
        house.Frame();
    }
    void Blunder() {
        Touch(Camera::ScreenSize() * Vec2(0.08f, 0.6f));
        Input::MoveFinger(0, true, {360, 500});
        house.Frame();
        for (int i = 0; i < 20; i++) {
            Input::MoveFinger(0, true, {360 - 10 * i, 500 + 10 * i});
            house.Frame();
        }
        Input::MoveFinger(0, false, {160, 700});
        house.Frame();
        Input::PressBack();
        house.Frame();
        App::Get().SetAway(true);
        Clock::Skip(60);
        App::Get().SetAway(false);
        house.Frame();
    }
    House& house;
};

// In the zoo arrows float over bubbles and pens. While nothing points anywhere, the coins are worth a tap.
class ZooNewcomer final : public Newcomer {
public:
    explicit ZooNewcomer(House& house) : Newcomer(house) { page = "UINewIdieGuidePage"; }

protected:
    const Node* Pointed() const override {
        const Node* coin = nullptr;
        for (const char* group : {"pens", "SceneClick"})
            for (const Collider* target : Scene::Get().Find(group)->GetAllInChildren<Collider>()) {
                const Node& node = target->GetNode();
                for (const char* arrow : {"effect_node/Fx_Ui_Hand", "effectNode"})
                    if (const Node* shown = node.Find(arrow); shown && shown->IsActive()) return &node;
                if (node.Name() == "Fx_jinbi_Modle") coin = &node;
            }
        return UINewIdieGuidePage::IsGuiding() ? nullptr : coin;
    }
};

bool IsMainPageShown() { return Scene::Get().Find("UIMain_Bath")->Find("SetMainShow")->IsActive(); }
bool IsOver() { return BathPlayer().guideStage == 10; }

BathPlayerData Fresh() {
    BathPlayerData save;
    save.SetDefault();
    return save;
}
// Can pay for what the last two lessons are about.
BathPlayerData Rich() {
    BathPlayerData save = Fresh();
    save.guideStage = 8;
    save.SetCoin(BigInt(int64_t(29'000'000'000)));
    return save;
}
std::string Step() {
    return fmt::format("{}.{}", GuideManager::Instance().currStage, GuideManager::Instance().currStep);
}
}  // namespace

TEST(Guide, ANewcomerPlaysItByWhatIsOnTheScreen) {
    for (const bool isClumsy : {false, true})
        for (int i = 0; i < 20; i += isClumsy ? 3 : 1) {
            const double pace = 0.1 * std::pow(150, i / 19.0);  // to 15 seconds
            SCOPED_TRACE(fmt::format("{} seconds a step{}", pace, isClumsy ? ", clumsy" : ""));
            {
                House house(Fresh(), uint64_t(i));
                Newcomer player(house);
                player.isClumsy = isClumsy;
                EXPECT_TRUE(player.PlayUntil(IsMainPageShown, pace)) << Step();
                EXPECT_EQ(House::Faults(), "");
            }
            House house(Rich(), uint64_t(i));
            Newcomer player(house);
            player.isClumsy = isClumsy;
            EXPECT_TRUE(player.PlayUntil(IsOver, pace)) << Step();
            EXPECT_EQ(BathPlayer().sceneID, 1);
            EXPECT_TRUE(BathPlayer().GetBathStageData().GetService(1004));
            EXPECT_EQ(House::Faults(), "");
        }
}

TEST(Guide, GoesOnAtItsStageAfterARestart) {
    {
        House house(Fresh());
        house.Run(1);
    }
    for (int stage = 1; stage <= 9; stage++) {
        SCOPED_TRACE(stage);
        House house;
        EXPECT_EQ(BathPlayer().guideStage, stage);
        Newcomer player(house);
        if (stage == 2) {  // a page stands open when the first customer leaves the pool
            PageMgr::ShowPage<UIServiceUpgrade_Bath>(1003);
            house.Run(60);
            PageMgr::ClosePage<UIServiceUpgrade_Bath>();
        }
        if (stage >= 8) BathPlayer().WarpAddCoin(BigInt(int64_t(29'000'000'000)), true);
        EXPECT_TRUE(player.PlayUntil([&] { return BathPlayer().guideStage > stage; }, 0.5)) << Step();
    }
}

TEST(Guide, LeadsThroughTheZoo) {
    struct Case {
        int level, animals, secondLevel, secondAnimals, stage;  // what the zoo has already
        int firstStep;
        int coins, hearts;
    };
    for (const Case& c :
         {Case{1, 0, 0, 0, 0, 1, 1200, 1200}, Case{1, 0, 0, 0, 0, 1, 0, 980}, Case{7, 0, 0, 0, 0, 6, 0, 1200},
          Case{5, 1, 1, 0, 0, 16, 1200, 1200}, Case{2, 1, 1, 1, 1, 1, 1200, 0}, Case{9, 9, 9, 9, 9, 25, 0, 0}})
        for (const bool isClumsy : {false, true}) {
            SCOPED_TRACE(fmt::format("from step {}, {} coins{}", c.firstStep, c.coins, isClumsy ? ", clumsy" : ""));
            PlayerData save = House::Zoo(1);
            PlayerZoo& saved = save.playerZoo;
            saved.isNewGuide = true;
            saved.playerCoin.multiCoinList.clear();
            saved.playerCoin.AddCoinByScene(0, c.coins);
            saved.playerHeart.AddCoinByScene(0, c.hearts - 1200);
            saved.penguinLittleZooModuleDatas[0] = {0, 1001, c.level, c.stage, c.animals};
            saved.penguinLittleZooModuleDatas[1] = {0, 1002, c.secondLevel, 0, c.secondAnimals};
            House house(save);
            house.Run(0.5);
            const int& step = GlobalData().zoo->newBieGuide_step;
            EXPECT_EQ(step, c.firstStep);
            ZooNewcomer player(house);
            player.isClumsy = isClumsy;
            EXPECT_TRUE(player.PlayUntil([] { return !SavedZoo().isNewGuide; }, 0.5)) << step;
            const auto& pens = SavedZoo().penguinLittleZooModuleDatas;
            EXPECT_TRUE(pens[0].numNormalAnimal > 0 && pens[0].stage > 0 && pens[1].numNormalAnimal > 0);
            house.Run(0.5);
            EXPECT_TRUE(Scene::Get().Find("UINewIdleUIMainPage")->Find("SetMainShow")->IsActive());
            EXPECT_EQ(House::Faults(), "");
        }
}
