/*
 * Drives the touch handling, scrolling lists, clips and labels of the interface in a headless app
 * and checks what a player would notice. Most tests build a page from the test assets, look up its
 * nodes by path, and then alternate touches with frames. A touch goes through EventSystem::Step at
 * once, while gliding and clips advance only as frames run, so the order of the two matters in
 * each test. The scene and the event system are reached through static calls, and the fixture's
 * app has to exist before they are used.
 */
#include <gtest/gtest.h>

#include "engine/Animation.h"
#include "engine/App.h"
#include "engine/NodeBuilder.h"
#include "engine/Scene.h"
#include "engine/ui/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/HitFilter.h"
#include "engine/ui/Interface.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "Folders.h"

namespace {
class InterfaceTest : public testing::Test {
protected:
    // Runs after the members below are constructed, so the component types are registered with app
    // and interface in place, and before a test body can build a page from them.
    InterfaceTest() { RegisterInterface(); }

    // The asset is a list of root nodes, each built without a parent. The closing frame lets the
    // new nodes settle, so tests can touch them straight away.
    void Build(const char* path) {
        for (const Value& root : app.Assets().Find(path)->List())
            NodeBuilder::Build(root, root["name"].Text(), nullptr);
        app.NextFrame();
    }
    static Node& Find(const char* path) { return *Scene::Get().Find(path); }
    // Test points are written from the upper left corner, but touches count y from the bottom of a
    // screen 1280 high: {50, 450} becomes {50, 830}.
    static Vec2 Pixel(Vec2 fromUpperLeft) { return {fromUpperLeft.x, 1280 - fromUpperLeft.y}; }
    // Each call is a whole step with finger 0 as its only touch. A finger that stays down
    // therefore needs a Stationary touch in a later step.
    static void Touch(TouchPhase phase, Vec2 fromUpperLeft) { EventSystem::Step({{0, phase, Pixel(fromUpperLeft)}}); }

    App app{{.assetFolder = TestFiles("assets"), .headless = true}};
    // Must stay below app: members are constructed in order of declaration and destroyed in
    // reverse, so app is there for the whole life of interface.
    Interface interface { app };
};
}  // namespace

TEST_F(InterfaceTest, TheTouchTargetThatIsDrawnLastIsHit) {
    Build("pages/touches");
    // Splits the node at x 550: the point at 510 is accepted, while 590 is refused and falls
    // through to what lies behind.
    Find("page/holed").Get<HitFilter>()->accepts = [](Vec2 pixel) { return pixel.x < 550; };
    const struct {
        Vec2 point;
        const char* hit;
    } cases[] = {
        {{50, 50}, "face"},    {{5, 5}, "button"},      // a child lies over its parent, a hidden node takes nothing
        {{150, 25}, "wide"},   {{250, 25}, "behind"},   // cut off by the mask
        {{450, 50}, "behind"},                          // seen from behind: nothing else of its canvas is asked
        {{510, 50}, "holed"},  {{590, 50}, "behind"},   // refused by the filter
        {{610, 50}, "lifted"}, {{690, 50}, "dim"},      // a canvas of its own, above all others
        {{630, 30}, "lifted"}, {{700, 1000}, nullptr},  // the scene
    };
    for (const auto& [point, expected] : cases) {
        const Node* hit = EventSystem::TopAt(Pixel(point));
        EXPECT_EQ(hit ? hit->Name() : "nothing", expected ? expected : "nothing") << point.x << " " << point.y;
    }
    // Without its own canvas the node loses its place above the others, so the point that gave
    // "lifted" in the table now gives "cover".
    Node& lifted = Find("dim/lifted");
    lifted.Remove(lifted.Get<Canvas>());
    EXPECT_EQ(EventSystem::TopAt(Pixel({630, 30}))->Name(), "cover");
}

TEST_F(InterfaceTest, AClickIsPressedAndLiftedOnTheSameControl) {
    Build("pages/touches");
    Button* button = Find("page/button").Get<Button>();
    int clicks = 0;
    // The listener clears the list it is being called from and hides its own button, so the click
    // must survive changes made while it is being delivered.
    button->AddClick([&] {
        clicks++;
        button->RemoveAllClicks();
        button->GetNode().SetActive(false);
    });
    button->AddClick([&] { clicks += 10; });

    // Sliding off the button ends the hold, and lifting the finger elsewhere gives no click.
    Touch(TouchPhase::Began, {50, 50});
    EXPECT_TRUE(button->IsHeld());
    Touch(TouchPhase::Moved, {300, 300});
    EXPECT_FALSE(button->IsHeld());
    Touch(TouchPhase::Ended, {300, 300});
    EXPECT_EQ(clicks, 0);

    // The press lands on "face" and the lift on "button", as the table of the first test shows.
    // They are different nodes but the same control, so it counts as a click: 1 + 10 = 11.
    Touch(TouchPhase::Began, {50, 50});
    Touch(TouchPhase::Ended, {5, 5});
    EXPECT_EQ(clicks, 11);  // the second listener too, though the first has closed the page
}

TEST_F(InterfaceTest, AHeldControlGetsItsReleaseWhenItIsHidden) {
    struct Repeater final : Button {
        int ups = 0;
        // The base class still handles the release; the counter only shows how often it arrives.
        void OnPointerUp(Vec2 point) override { Button::OnPointerUp(point), ups++; }
    };
    Build("pages/touches");
    Node& row = Find("page/list/content/row");
    Repeater* repeater = row.Add<Repeater>();
    row.Remove(row.Get<Button>());
    Touch(TouchPhase::Began, {50, 450});
    // Hiding the row and lifting the finger are both reasons for a release, yet the control may
    // get just one: ups must be 1, not 0 or 2.
    row.SetActive(false);
    Touch(TouchPhase::Ended, {50, 450});
    EXPECT_EQ(repeater->ups, 1);
}

// Also under a finger that keeps still.
TEST_F(InterfaceTest, AHeldControlIsReleasedWhenItSlipsAwayOrIsCovered) {
    Build("pages/touches");
    ScrollRect* list = Find("page/list").Get<ScrollRect>();
    // Nine copies make ten rows, enough to give the list something to scroll.
    for (int i = 0; i < 9; i++) list->Content()->GetNode().Child(0)->Clone(&list->Content()->GetNode());
    app.NextFrame();
    Button* row = Find("content/row").Get<Button>();
    // Presses the row and keeps still for one more step, which shows that a resting finger alone
    // does not end the hold.
    const auto hold = [&] {
        Touch(TouchPhase::Began, {50, 450});
        Touch(TouchPhase::Stationary, {50, 450});
        return row->IsHeld();
    };
    ASSERT_TRUE(hold());
    // The list moves by 100, the distance from one row to the next, so another row comes to lie
    // under the unmoved finger. The hold ends at the next step.
    list->ScrollBy({0, 100});
    Touch(TouchPhase::Stationary, {50, 450});
    EXPECT_FALSE(row->IsHeld());
    Touch(TouchPhase::Ended, {50, 450});

    // Scrolls back so that the same row is under the finger again. The previous touch was ended
    // first, so hold can begin a new one.
    list->ScrollBy({0, -100});
    ASSERT_TRUE(hold());
    // The cover is added as the page's last child and is larger than the screen is high. It needs
    // raycast to take touches; then the row under it loses the finger.
    Node& page = *Node::Make("over it", &Find("page"));
    page.Add<RectTransform>()->SetSize({2000, 2000});
    page.Add<Graphic>()->raycast = true;
    app.NextFrame();
    Touch(TouchPhase::Stationary, {50, 450});
    EXPECT_FALSE(row->IsHeld());
}

TEST_F(InterfaceTest, AListFollowsTheLastOfTwoFingers) {
    Build("pages/touches");
    ScrollRect* list = Find("page/list").Get<ScrollRect>();
    for (int i = 0; i < 9; i++) list->Content()->GetNode().Child(0)->Clone(&list->Content()->GetNode());
    app.NextFrame();
    int clicks = 0;
    for (int i = 0; i < 10; i++) list->Content()->GetNode().Child(i)->Get<Button>()->AddClick([&] { clicks++; });
    // Moves both fingers in a single step and returns the height of the content after a frame.
    // Subtracting up from y moves them towards the top of the screen.
    const auto both = [&](TouchPhase phase, float up) {
        EventSystem::Step({{0, phase, Pixel({50, 420 - up})}, {1, phase, Pixel({150, 480 - up})}});
        app.NextFrame();
        return list->Content()->AnchoredPosition().y;
    };
    both(TouchPhase::Began, 0);
    // Only the difference between two moves is compared, so it does not matter how far the first
    // 20 took the list. From 20 to 50 the content must go 30; adding up both fingers would give
    // 60.
    const float before = both(TouchPhase::Moved, 20);
    EXPECT_FLOAT_EQ(both(TouchPhase::Moved, 50) - before, 30);
    both(TouchPhase::Ended, 50);
    EXPECT_FALSE(list->IsDragged());
    EXPECT_EQ(clicks, 0);
}

TEST_F(InterfaceTest, AListTakesTheFingerOverAndGlidesOn) {
    Build("pages/touches");
    ScrollRect* list = Find("page/list").Get<ScrollRect>();
    for (int i = 0; i < 9; i++) list->Content()->GetNode().Child(0)->Clone(&list->Content()->GetNode());
    // Read before a frame has run, so the layout must be up to date as soon as it is asked for.
    // Ten rows of 90 with gaps of 10 make 990, and the middle of the last is at 9 * 100 + 45 =
    // 945.
    EXPECT_EQ(list->Content()->Size().y, 990);  // right after the clone
    EXPECT_EQ(list->Content()->GetNode().Child(9)->LocalPosition().y, -945);

    int clicks = 0, changes = 0;
    Find("content/row").Get<Button>()->AddClick([&] { clicks++; });
    list->onValueChanged = [&](Vec2) { changes++; };
    app.NextFrame();
    Touch(TouchPhase::Began, {50, 450});
    // Five moves of 10 with a frame after each give the list a speed to glide on with. The lift at
    // 400 adds no movement of its own.
    for (int i = 1; i <= 5; i++) {
        Touch(TouchPhase::Moved, {50, 450 - 10 * i});
        app.NextFrame();
    }
    Touch(TouchPhase::Ended, {50, 400});
    EXPECT_EQ(clicks, 0);
    const float lifted = list->Content()->AnchoredPosition().y;
    app.NextFrame();
    EXPECT_GT(list->Content()->AnchoredPosition().y, lifted);
    EXPECT_GE(changes, 4);
    // The list was still gliding here. Two frames later the height must still be 0, so the glide
    // may not write over a position set from outside.
    list->Content()->SetAnchoredPosition({100, 0});  // whoever writes the position stops it
    app.NextFrame();
    app.NextFrame();
    EXPECT_EQ(list->Content()->AnchoredPosition().y, 0);
}

TEST_F(InterfaceTest, ALayerCanvasKeepsItsPlace) {
    Build("pages/touches");
    Node& page = Find("page");
    // Scale and position written by hand must have no effect on a page whose canvas places it. Its
    // lower left corner stays at half the height, -5, and 9/16 of that across, -2.8125.
    page.SetLocalScale(Vec3(1));
    page.SetLocalPosition({5, 5, 5});
    const Vec3 corner = page.TransformPoint(Vec3(page.Rect()->LocalMin(), 0));
    EXPECT_NEAR(corner.x, -2.8125f, 1e-5);
    EXPECT_NEAR(corner.y, -5, 1e-5);
}

TEST_F(InterfaceTest, ClipsAndStatesStartOverAsTheyShould) {
    Build("pages/clips");
    const auto play = [&](float seconds) {
        // Steps of a quarter second; the margin of 0.01 keeps a rounding remainder from adding a
        // frame. play(0.5f) runs two.
        for (float left = seconds; left > 0.01f; left -= 0.25f) app.Frame(0.25f);
    };
    Animation& clips = *Find("player").Get<Animation>();
    EXPECT_THROW(clips.Play("unknown"), std::out_of_range);
    clips.Play("once");
    play(0.5f);
    // Play on a running clip does not restart it: the scale stays 2 and reaches 3 half a second
    // later. Once the clip has ended, Play starts over and shows the first pose, 1, without
    // waiting for a frame.
    clips.Play("once");  // runs on
    EXPECT_EQ(Find("player").LocalScale().x, 2);
    play(0.5f);
    EXPECT_FALSE(clips.IsPlaying());
    EXPECT_EQ(Find("player").LocalScale().x, 3);
    clips.Play("once");
    EXPECT_EQ(Find("player").LocalScale().x, 1);
    clips.Play("again");
    // At double speed, 0.75 seconds of frames take the clip 1.5 seconds on.
    clips.SetSpeed("again", 2);
    play(0.75f);
    EXPECT_EQ(Find("player").LocalPosition().x, 5);

    Node& node = Find("states");
    Animator& states = *node.Get<Animator>();
    node.SetActive(false);
    // A state chosen while the node is inactive must still play once it is active.
    states.Play("grow");
    node.SetActive(true);
    play(0.5f);
    EXPECT_EQ(node.LocalScale().x, 2);
    states.SetSpeed(0);
    play(0.5f);
    EXPECT_EQ(node.LocalScale().x, 2);
    states.SetSpeed(1);
    // A disabled animator leaves the scale alone, so the 7 stays. Playing the same state after
    // enabling starts from the beginning: a quarter second gives 1.5, less than the 2 reached
    // before.
    states.SetEnabled(false);
    node.SetLocalScale(Vec3(7));
    play(0.5f);
    EXPECT_EQ(node.LocalScale().x, 7);
    states.SetEnabled(true);
    states.Play("grow");
    play(0.25f);
    EXPECT_EQ(node.LocalScale().x, 1.5f);
}

TEST_F(InterfaceTest, ALabelTakesItsNewColourAndKeepsItsText) {
    Text* label = Node::Make("label")->Add<Text>();
    label->SetText("<color=#54c87b>+20%</color> a minute");
    // The last letter stands after the closing colour tag, so it shows the label's colour and not
    // the tag's.
    const auto lastLetter = [&] { return label->Mesh(*Interface::GetPainter(), 0, {}).back().colour; };
    EXPECT_EQ(lastLetter(), Vec4(1));
    label->SetColour({1, 0, 0, 0.5f});
    // The alpha is kept out of the letters: they hold the new colour with alpha 1, and the 0.5 is
    // found in the mesh tint.
    EXPECT_EQ(lastLetter(), Vec4(1, 0, 0, 1));
    EXPECT_EQ(label->MeshTint().w, 0.5f);
    EXPECT_EQ(label->GetText(), "<color=#54c87b>+20%</color> a minute");
}
