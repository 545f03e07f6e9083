/*
 * Runs the App headless, frame by frame, and checks the order of callbacks, the life of touches
 * and the recognition of gestures. Components, step handlers, routines and gesture handlers append
 * lines to one shared text. Story() returns that text and empties it, so a comparison covers just
 * what happened since the call before. Handlers and hooks that are set on static members outlive
 * the App and are taken back at the end of a test.
 */
#include <gtest/gtest.h>

#include "engine/App.h"
#include "engine/Gestures.h"
#include "engine/Input.h"
#include "engine/Routine.h"
#include "engine/Scene.h"
#include "engine/Time.h"
#include "engine/Tween.h"
#include "Folders.h"

namespace {
// Global, because handlers made from plain function pointers can't capture anything.
std::string story;

struct Witness : Component {
    void Awake() override { Tell("wake"); }
    void Start() override { Tell("start"); }
    void Update() override { Tell("update"); }
    void LateUpdate() override { Tell("late"); }
    void OnApplicationPause(bool pause) override { Tell(pause ? "pause" : "resume"); }
    void OnApplicationFocus(bool focus) override { Tell(focus ? "focus" : "blur"); }
    void OnApplicationQuit() override { Tell("quit"); }
    void OnDestroy() override { Tell("destroy"); }
    void Tell(std::string what) { story += GetNode().Name() + " " + what + "\n"; }
};

AppSettings Headless() { return {.assetFolder = TestFiles("assets"), .headless = true}; }
std::string Story() { return std::exchange(story, {}); }
void Tell(const char* what) { story += std::string(what) + "\n"; }

// Starts running inside Routines::Start, up to the first co_await. It resumes once after
// LateUpdate, and then in the next frame between Update and the clips.
Routine Follow() {
    story += "routine begins\n";
    co_await EndOfFrame();
    story += "end of frame\n";
    co_await NextFrame();
    story += "routine\n";
}
}  // namespace

TEST(App, RunsAFrameInOrder) {
    ComponentType::Register<Witness>("Witness");
    App app(Headless());
    app.OnStep(App::Step::Touches, Handler<>(+[] { story += "touches\n"; }));
    app.OnStep(App::Step::Clips, Handler<>(+[] { story += "clips\n"; }));
    // Throws away what earlier tests may have left.
    Story();
    // Loading is completed by the next frame, so neither done nor a wake can be seen yet.
    const auto load = app.LoadScene("frame");
    EXPECT_FALSE(load->done);
    EXPECT_EQ(Story(), "");
    app.NextFrame();
    EXPECT_TRUE(load->done);
    EXPECT_EQ(Story(),
              "first wake\nchild wake\ntouches\nfirst start\nchild start\nfirst update\nchild update\nclips\n"
              "first late\nchild late\n");

    Routines::Start(*Scene::Get().Find("first"), Follow());
    // With a duration of 0 it reports once and is over: of the two frames below, the first has a
    // tween line.
    Tween::Start(0, [](float) { story += "tween\n"; });
    // Takes effect at the end of the frame. The child still gets its update and late there, is
    // then destroyed, and is missing from the second frame.
    Scene::Get().Find("third")->Destroy();
    app.NextFrame();
    app.NextFrame();
    EXPECT_EQ(
        Story(),
        "routine begins\ntouches\nfirst update\nchild update\nclips\ntween\nfirst late\nchild late\nchild destroy\n"
        "end of frame\ntouches\nfirst update\nroutine\nclips\nfirst late\n");

    app.SetAway(true);
    // A frame while away calls no component: nothing stands between pause and resume.
    app.NextFrame();
    app.SetAway(false);
    EXPECT_EQ(Story(), "first blur\nfirst pause\nfirst resume\nfirst focus\n");
    app.Quit();
    EXPECT_FALSE(app.NextFrame());
}

TEST(App, QuitsBeforeItDestroys) {
    ComponentType::Register<Witness>("Witness");
    {
        // The inner scope ends the App, whose destructor tells everybody to quit before it
        // destroys children and then parents.
        App app(Headless());
        // A failed load must leave the App able to load the next scene.
        EXPECT_ANY_THROW(app.LoadScene("nowhere"));
        app.LoadScene("frame");
        app.NextFrame();
        Story();
    }
    EXPECT_EQ(Story(), "first quit\nchild quit\nchild destroy\nfirst destroy\n");
}

TEST(Input, ATouchLastsAFrameAndIsFixedForIt) {
    App app(Headless());
    static bool covered = true;
    Input::hitsInterface = [](Vec2) { return covered; };
    // Runs after the touches of the frame were fixed. In the first frame it sets covered to false,
    // yet IsOverInterface still says true, so the answer is from the beginning of the frame.
    app.OnStep(App::Step::Touches, Handler<>(+[] { covered = Input::Touches().empty(); }));
    // Three changes of one finger before a single frame. They are spread over three frames, down,
    // up and down again, so that a quick tap isn't lost.
    Input::MoveFinger(0, true, {5, 6});
    Input::MoveFinger(0, false, {5, 6});
    Input::MoveFinger(0, true, {7, 8});
    app.NextFrame();
    EXPECT_TRUE(Input::PointerDown() && !Input::PointerUp() && Input::IsOverInterface(0));
    app.NextFrame();
    EXPECT_TRUE(!Input::PointerDown() && Input::PointerUp() && !Input::IsOverInterface(0));
    EXPECT_EQ(Input::PointerPosition(), Vec2(5, 6));
    app.NextFrame();
    EXPECT_TRUE(Input::PointerDown());
    EXPECT_EQ(Input::PointerPosition(), Vec2(7, 8));
    // The hook is static and would go on answering in later tests.
    Input::hitsInterface = nullptr;
}

TEST(Gestures, APinchCutsASwipeShort) {
    static float pinchedIn = 0;
    App app(Headless());
    Story();
    const std::tuple<Event<const Gesture&>*, void (*)(const Gesture&)> wanted[] = {
        {&Gestures::SwipeStart, [](const Gesture&) { Tell("swipe starts"); }},
        {&Gestures::Swipe, [](const Gesture&) { Tell("swipe"); }},
        {&Gestures::SwipeEnd, [](const Gesture&) { Tell("swipe ends"); }},
        {&Gestures::PinchOut,
         [](const Gesture& g) {
             EXPECT_EQ(g.pinch, 40);
             Tell("pinch out");
         }},
        {&Gestures::PinchIn,
         [](const Gesture& g) {
             pinchedIn += g.pinch;
             Tell("pinch in");
         }},
        {&Gestures::PinchEnd, [](const Gesture&) { Tell("pinch ends"); }},
    };
    for (const auto& [event, handler] : wanted) event->Add(Handler<const Gesture&>(handler));
    // One frame per movement, so that no two positions fall together.
    const auto move = [&](int finger, bool down, Vec2 position) {
        Input::MoveFinger(finger, down, position);
        app.NextFrame();
    };
    // A way of 10 is still a tap, 20 starts the swipe. The second finger comes down 70 away and
    // moves to 110, which is the pinch of 40.
    move(0, true, {100, 100});
    move(0, true, {110, 100});
    EXPECT_EQ(Story(), "");  // still a tap
    move(0, true, {120, 100});
    move(0, true, {130, 100});
    move(1, true, {200, 100});
    move(1, true, {240, 100});
    EXPECT_EQ(Story(), "swipe starts\nswipe\npinch out\n");
    // No frame in between: both fingers leave in the same one. The swipe was interrupted by the
    // pinch, but its end is told only now, after that of the pinch.
    Input::MoveFinger(0, false, {130, 100});
    move(1, false, {240, 100});
    EXPECT_EQ(Story(), "pinch ends\nswipe ends\n");
    app.NextFrame();
    Input::TurnWheel(-1);
    std::string turn;
    // Collects the story of each frame, since one turn of the wheel is spread over several pinches
    // that add up to 75.
    for (int frame = 0; frame < 60; frame++, turn += Story()) app.NextFrame();
    EXPECT_TRUE(turn.starts_with("pinch in\npinch in\n")) << turn;  // in several frames
    EXPECT_TRUE(turn.ends_with("pinch in\npinch ends\n")) << turn;
    EXPECT_FLOAT_EQ(pinchedIn, 75);

    // A finger that comes down at x 10 belongs to the interface and makes no gesture after leaving
    // it, not even together with a second finger outside.
    Input::hitsInterface = [](Vec2 at) { return at.x < 50; };
    move(0, true, {10, 100});
    move(0, true, {100, 100});
    move(1, true, {300, 100});
    move(1, true, {400, 100});
    EXPECT_EQ(Story(), "");
    Input::hitsInterface = nullptr;
    // An equal handler built from the same function finds the one to remove.
    for (const auto& [event, handler] : wanted) event->Remove(Handler<const Gesture&>(handler));
}
