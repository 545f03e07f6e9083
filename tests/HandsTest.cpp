/*
 * Runs short scripts of player actions against a small scene with one box and checks how the run
 * ended and what it printed. Play() builds the app afresh for a script, and buttons and swipes
 * move the box. The script sees the box through a view that gives places for numbers and the save
 * as JSON, so an expectation about the save is one about the position of the box.
 */
#include <gtest/gtest.h>

#include <sstream>

#include "engine/Camera.h"
#include "engine/Gestures.h"
#include "engine/Hands.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Scene.h"
#include "engine/SceneDrawer.h"
#include "engine/ui/Button.h"
#include "engine/ui/Interface.h"
#include "Folders.h"

namespace {
Node* Box() { return Scene::Get().Find("box"); }

// A click on it moves the box.
struct Pusher : Component {
    Vec3 way{0};
    template <class V>
    static void Fields(V& v) {
        v("way", &Pusher::way);
    }
    void Start() override {
        GetNode().Get<Button>()->SetClick([this] { Box()->SetPosition(Box()->Position() + way); });
    }
};

// Pulls the box along with a swipe over the stage.
struct Puller {
    // The destructor must remove the same pair of object and method. Otherwise the global Swipe
    // would call a dead object in the next play.
    Puller() { Gestures::Swipe.Add({this, &Puller::Pull}); }
    ~Puller() { Gestures::Swipe.Remove({this, &Puller::Pull}); }
    // The place is set, not added to. A swipe that ends at (104, 640) gives (104 - 360) / 128 = -2
    // for x, whatever the buttons did before.
    void Pull(const Gesture& gesture) { Box()->SetPosition(Vec3((gesture.position - Vec2(360, 640)) / 128.0f, 0)); }
};

// The end of a play in the scene of the box, and what it said.
std::pair<Hands::End, std::string> Play(const std::string& play) {
    // The types must be known by name before the scene that uses them is loaded.
    ComponentType::Register<Camera>("Camera");
    ComponentType::Register<Pusher>("Pusher");
    RegisterInterface();
    App app({.assetFolder = TestFiles("assets"), .headless = true});
    const SceneDrawer drawer(app);
    const Interface interface(app);
    app.LoadScene("box");
    app.NextFrame();
    const Puller puller;
    HandsView view;
    // Number 2 has no place and number 3 raises an exception, for the two failing taps below;
    // other numbers stand for the box.
    view.placeOf = [](int id) {
        if (id == 3) Log::Exception("the floor gives way");
        return id == 2 ? std::nullopt : std::optional(Box()->Position());
    };
    // A list with one position, so paths in the save start with /0 and there is no /1.
    view.saveText = [] { return ToJsonText(std::vector{Box()->Position()}); };
    std::vector<std::string> lines;
    std::istringstream in(play);
    for (std::string line; std::getline(in, line);) lines.push_back(line);
    Log::Clear();
    Log::SetQuiet(true);
    testing::internal::CaptureStderr();
    const Hands::End end = Hands(app, view).Run("play", lines);
    Log::SetQuiet(false);
    return {end, testing::internal::GetCapturedStderr()};
}
}  // namespace

TEST(Hands, MoveTheBox) {
    const auto [end, said] = Play(R"(# the second button, then a drag
press UIBox/row/push[1]
press UIBox/row/push[1]
press UIBox/row/push
expect-save /0/x = 1.0
expect-shown box
drag 360 600 104 640 0.5
expect-save /0/x = -2.0
press UIBox/list/content/line[20]
expect-save /0/y = 2.0
press UIBox/list/content/line
expect-save /0/y = 2.0
expect UIBox/title = Move the box
expect UIBox/title = *the*
expect-hidden UIBox/secret
random 20
)");
    EXPECT_EQ(said, "");
    EXPECT_EQ(end, Hands::End::Done);
}

TEST(Hands, PlayTheSameTwice) {
    // Compares the end and the printed text together. When the value doesn't match, that text
    // holds the actual position, so two different random plays would give themselves away.
    const auto first = Play("random 60\nexpect-save /0/x = ?");
    EXPECT_EQ(Play("random 60\nexpect-save /0/x = ?"), first);
}

#ifndef __SANITIZE_ADDRESS__  // the graphics driver keeps a few bytes of each window
// A slow computer shows a stage before its first model is made.
TEST(Hands, TakeAPictureOfAStageWithoutModels) {
    const auto [end, said] = Play("shot " + Scratch("empty.png"));
    EXPECT_EQ(said, "");
    EXPECT_EQ(end, Hands::End::Done);
}
#endif

TEST(Hands, SayWhatWasThereInstead) {
    const struct {
        const char *play, *said;
    } cases[] = {
        {"press UIBox/row/pull", "UIBox/row has no pull, it has: push, push, under"},
        {"press UIBox/secret", "UIBox/secret is hidden"},
        {"press UIBox/row/under", "covered by UIBox/lid"},
        {"press UIBox/title", "nothing takes touches"},
        {"expect UIBox/title = Move", "it reads Move the box"},
        {"expect-save /0/x = 1", "it is 0.0"},
        {"expect-save /1/x = 1", "no such member"},
        {"wait-for UIBox/secret", "after 30 seconds"},
        {"tap 2", "no building 2"},
        {"tap 3", "the floor gives way"},
        {"drag 1 2", "it takes 5 numbers"},
        {"dance", "no such action"},
    };
    for (const auto& [play, expected] : cases) {
        const auto [end, said] = Play(play);
        EXPECT_EQ(end, Hands::End::Failed) << play;
        EXPECT_NE(said.find(expected), said.npos) << said;
        // The prefix is the name given to Run and the number of the line, which is 1 as these
        // scripts have just one.
        EXPECT_TRUE(said.starts_with("play:1: ")) << said;
    }
}
