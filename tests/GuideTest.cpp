/*
 * Plays the tutorials of the bath and the zoo in a headless game and checks that somebody who
 * follows only the pointer gets through them. A simulated player lets frames pass, looks up the
 * node that points somewhere, turns its place into screen pixels and sends a touch there; the zoo
 * variant changes only where to look. One test does without this player and puts the guide
 * straight at a late step. Scene, clock and player data are global, so a house must be open before
 * a player looks around or a step is read, and has to close before the next one opens.
 */
#include <gtest/gtest.h>

#include "camera/EasyCameraMove.h"
#include "camera/FingerCamera.h"
#include "engine/Animation.h"
#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Input.h"
#include "engine/ui/Canvas.h"
#include "framework/messages/BathMessages.h"
#include "House.h"
#include "ui/bath/GuideManager.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"
#include "ui/zoo/UINewIdieGuidePage.h"
#include "ui/zoo/UINewIdleAnimalBuyPage.h"
#include "ui/zoo/UINewIdleBuildPage.h"
#include "zoo/ZooRunData.h"

namespace {
// Somebody who has never seen the game: looks at the screen for a finger or an arrow and touches what it points at,
// with the same input as a mouse.
class Newcomer {
public:
    explicit Newcomer(House& house) : house(house) {}

    // Until the time is over. False: it never was.
    bool PlayUntil(const std::function<bool()>& isOver, double pace) {
        // A round is charged its pace plus the 0.1 seconds that a touch takes, even if nothing was
        // touched. At a pace of 0.5 the hour is over after about 6000 rounds, which keeps a stuck
        // guide from hanging the test.
        for (double seconds = 0; seconds < 3600; seconds += pace + 0.1) {
            if (isOver()) return true;
            house.Run(pace);
            look();
            // The blunder comes before the place is looked up, because it moves the view and may
            // open or close pages. A place found earlier would no longer be where the pointer is.
            if (isClumsy) Blunder();
            if (const auto place = WhereToTouch()) Touch(*place);
        }
        return false;
    }
    void Leave(int seconds) {
        // The clock jumps while the app counts as away, so the time passes without frames. The
        // frame at the end lets the game notice the return before the next touch.
        App::Get().SetAway(true);
        Clock::Skip(seconds);
        App::Get().SetAway(false);
        house.Frame();
    }
    std::function<void()> look = [] {};  // before every touch
    bool isClumsy = false;               // then does everything else

protected:
    // The root node of the tutorial page, which a subclass replaces in its constructor. While that
    // page is active, it goes before whatever Pointed() finds in the scene.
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
            // The fingertip lies at 80% of the height of the arm. TransformPoint applies the arm's
            // own rotation and scale, so this holds whichever way it points.
            const Vec2 tip(finger.TransformPoint({0, finger.Rect()->Size().y * 0.8f, 0}));
            // Canvas units count from the middle of the screen, and worldHeight of them fill its
            // height. On a screen of 720 x 1280, a tip a quarter of worldHeight above the middle
            // is at 640 + 320 = 960 pixels.
            return Camera::ScreenSize() / 2.0f + tip * Camera::ScreenSize().y / Canvas::worldHeight;
        }
        const Node* pointed = Pointed();
        if (!pointed || !pointed->IsActive()) return {};
        return Camera::Main()->WorldToScreenPoint(pointed->Position() + Vec3(0, 1, 0));  // the arrow itself
    }
    void Touch(Vec2 place) {
        // The finger stays down for six frames, and its release gets a frame of its own, so that
        // the game sees both ends of the tap.
        Input::MoveFinger(0, true, place);
        house.Run(0.1);
        Input::MoveFinger(0, false, place);
        house.Frame();
    }
    void Blunder() {
        Touch(Camera::ScreenSize() * Vec2(0.08f, 0.6f));
        Input::MoveFinger(0, true, {360, 500});
        house.Frame();
        // One frame for each ten pixels makes this a gradual drag, from (360, 500) to (170, 690),
        // instead of a single jump. The finger is then lifted at (160, 700).
        for (int i = 0; i < 20; i++) {
            Input::MoveFinger(0, true, {360 - 10 * i, 500 + 10 * i});
            house.Frame();
        }
        Input::MoveFinger(0, false, {160, 700});
        house.Frame();
        Input::PressBack();
        house.Frame();
        Leave(60);
    }
    House& house;
};

// In the zoo arrows float over bubbles and pens. While nothing points anywhere, the coins are worth a tap.
class ZooNewcomer final : public Newcomer {
public:
    explicit ZooNewcomer(House& house) : Newcomer(house) { page = "UINewIdieGuidePage"; }

protected:
    const Node* Pointed() const override {
        // An arrow returns at once and so wins over any coin; of several coins the last one found
        // is kept.
        const Node* coin = nullptr;
        for (const char* group : {"pens", "SceneClick"})
            for (const Collider* target : Scene::Get().Find(group)->GetAllInChildren<Collider>()) {
                const Node& node = target->GetNode();
                for (const char* arrow : {"effect_node/Fx_Ui_Hand", "effectNode"})
                    if (const Node* shown = node.Find(arrow); shown && shown->IsActive()) return &node;
                if (node.Name() == "Fx_jinbi_Modle") coin = &node;
            }
        // While the guide is running, a missing arrow means waiting. Tapping coins then would do
        // things that the guide has not asked for.
        return UINewIdieGuidePage::IsGuiding() ? nullptr : coin;
    }
};

// Where the page opens the next time.
template <class Page>
void ScrollToEnd(House& house) {
    PageMgr::ShowPage<Page>();
    // The page gets a frame before its lists are scrolled and another one before it closes, so
    // that the new position is in effect by then.
    house.Frame();
    for (ScrollRect* list : PageMgr::GetPage<Page>()->pageObject->template GetAllInChildren<ScrollRect>())
        list->SetNormalizedPosition({0, 0});
    house.Frame();
    PageMgr::ClosePage<Page>();
}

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
// Reads like "8.5". Failed expectations print it to show where the play got stuck.
std::string Step() {
    return fmt::format("{}.{}", GuideManager::Instance().currStage, GuideManager::Instance().currStep);
}
}  // namespace

TEST(Guide, ANewcomerPlaysItByWhatIsOnTheScreen) {
    for (const bool isClumsy : {false, true})
        for (int i = 0; i < 20; i += isClumsy ? 3 : 1) {
            // The paces grow by a constant factor: 0.1 seconds for i = 0, about 1.4 for i = 10,
            // and 15 for i = 19. The clumsy player takes every third of them, seven in all.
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

TEST(Guide, ItsFingerIsSeenWhole) {
    const auto hidden = [] {  // by how many pixels the picture leaves the screen
        const Node* tutorial = Scene::Get().Find("UIGuide_Bath");
        const Node* finger = tutorial ? tutorial->Find("FingerObj/arm/Finger") : nullptr;
        if (!finger || !finger->IsActive()) return 0.0f;
        const Vec2 screen = Camera::ScreenSize(), from = finger->Rect()->LocalMin(), size = finger->Rect()->Size();
        float most = 0;
        for (const Vec2 corner : {Vec2(0, 0), Vec2(0, 1), Vec2(1, 0), Vec2(1, 1)}) {
            // The corners are transformed one by one, since the finger may be rotated. Places
            // count from the middle of the screen: at a width of 720, a corner at x = 380 is 380 -
            // 360 = 20 pixels outside.
            const Vec2 at =
                Vec2(finger->TransformPoint(Vec3(from + corner * size, 0))) * screen.y / Canvas::worldHeight;
            most = std::max({most, std::abs(at.x) - screen.x / 2, std::abs(at.y) - screen.y / 2});
        }
        return most;
    };
    for (const glm::ivec2 size : {glm::ivec2(720, 1280), {720, 1700}, {400, 1280}, {1280, 720}})
        for (const BathPlayerData& save : {Fresh(), Rich()}) {
            SCOPED_TRACE(fmt::format("{} x {}", size.x, size.y));
            House house(save, 1, {.headless = true, .size = size});
            Newcomer player(house);
            // Runs before every touch of the play, so all positions that the finger takes on the
            // way are measured. Half a pixel is left for rounding.
            player.look = [&] { EXPECT_LE(hidden(), 0.5f) << Step(); };
            EXPECT_TRUE(player.PlayUntil(save.guideStage < 8 ? IsMainPageShown : IsOver, 0.5)) << Step();
        }
}

TEST(Guide, TheFirstNewRoomIsOpenWhenItIsPraised) {
    for (const float frame : {App::frameSeconds, 0.1f, 0.3f}) {
        SCOPED_TRACE(frame);
        House house(Rich());
        house.Run(0.5);
        // With the camera elsewhere, the guide has to travel to the new room first. The three
        // frame lengths let that journey and the opening of the room fall together differently.
        EasyCameraMove::GetInstance()->FocusOnWorldPointAnimated(Vec3(-20, 0, 0), 0, {});  // away from it
        house.Frame();
        Send(GameMessageDefine::CreateService, {1004});
        GuideManager::Instance().ShowGuide(8, 4);
        PageMgr::CloseAllPage("UIMain_Bath");
        GuideManager::Instance().ShowGuide(8, 5);
        for (int i = 0; i < 1000 && Step() == "8.5"; i++) house.Frame(frame);
        EXPECT_EQ(Step(), "8.6");
        int sites = 0;  // of rooms that are there
        Scene::Get().ForEachRoot([&](Node& root) {
            for (const Animation* moment : root.GetAllInChildren<Animation>())
                for (int i = 0; i < moment->GetNode().ChildCount(); i++) {
                    const Node& part = *moment->GetNode().Child(i);
                    if (!part.Name().starts_with("site")) continue;
                    sites++;
                    EXPECT_FALSE(part.ActiveSelf());
                }
        });
        // Without this count the test would also pass if the loop had found no building site at
        // all.
        EXPECT_EQ(sites, 1);
    }
}

TEST(Guide, GoesOnAtItsStageAfterARestart) {
    {
        House house(Fresh());
        house.Run(1);
    }
    for (int stage = 1; stage <= 9; stage++) {
        SCOPED_TRACE(stage);
        // Opens on what the house of the round before saved when it closed. Its play ended as soon
        // as guideStage had passed the old stage, so this one must find exactly the next.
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
            // Unlike the coins, which were cleared, the hearts are added to those of the default
            // save, hence the subtraction: 980 adds -220, and 1200 adds nothing.
            saved.playerHeart.AddCoinByScene(0, c.hearts - 1200);
            saved.penguinLittleZooModuleDatas[0] = {0, 1001, c.level, c.stage, c.animals};
            saved.penguinLittleZooModuleDatas[1] = {0, 1002, c.secondLevel, 0, c.secondAnimals};
            House house(save);
            house.Run(0.5);
            // A reference, so that the message of a failed play shows the step reached by then and
            // not the first one.
            const int& step = GlobalData().zoo->newBieGuide_step;
            EXPECT_EQ(step, c.firstStep);
            if (isClumsy) {
                // Leaves both lists scrolled away from their beginning, so the guide can't count
                // on its item being in view.
                ScrollToEnd<UINewIdleAnimalBuyPage>(house);
                ScrollToEnd<UINewIdleBuildPage>(house);
            }
            ZooNewcomer player(house);
            player.isClumsy = isClumsy;
            EXPECT_TRUE(player.PlayUntil([] { return !SavedZoo().isNewGuide; }, 0.5)) << step;
            const auto& pens = SavedZoo().penguinLittleZooModuleDatas;
            EXPECT_TRUE(pens[0].numNormalAnimal > 0 && pens[0].stage > 0 && pens[1].numNormalAnimal > 0);
            if (isClumsy) player.Leave(3600);  // while the picture darkens
            house.Run(1.6);
            EXPECT_TRUE(Scene::Get().Find("UINewIdleUIMainPage")->Find("SetMainShow")->IsActive());
            EXPECT_TRUE(FingerCamera::GetInstance()->Enabled());
            EXPECT_EQ(House::Faults(), "");
        }
}
