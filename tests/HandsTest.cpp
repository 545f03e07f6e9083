#include <gtest/gtest.h>

#include <filesystem>
#include <sstream>

#include "engine/Camera.h"
#include "engine/Gestures.h"
#include "engine/Hands.h"
#include "engine/Input.h"
#include "engine/Json.h"
#include "engine/Scene.h"
#include "engine/ui/RectTransform.h"

namespace {
Node* Box() { return Scene::Get().Find("box"); }

// A touch on it moves the box.
struct Pusher : Component {
    Vec3 way{0};
    template <class V>
    static void Fields(V& v) {
        v("way", &Pusher::way);
    }
    static Node* At(Vec2 pixel) {
        Node* found = nullptr;
        const Vec3 point((pixel - Vec2(360, 640)) / 128.0f, 0);
        for (Pusher* pusher : Scene::Get().Find("UIBox")->GetAllInChildren<Pusher>()) {
            const RectTransform& rect = *pusher->GetNode().Rect();
            const Vec2 inside = Vec2(pusher->GetNode().InverseTransformPoint(point)) - rect.LocalMin();
            if (inside.x >= 0 && inside.y >= 0 && inside.x < rect.Size().x && inside.y < rect.Size().y)
                found = &pusher->GetNode();
        }
        return found;
    }
    void Update() override {
        if (Input::PointerUp() && At(Input::PointerPosition()) == &GetNode())
            Box()->SetPosition(Box()->Position() + way);
    }
};

// Pulls the box along with a swipe over the stage.
struct Puller {
    Puller() { Gestures::Swipe.Add({this, &Puller::Pull}); }
    ~Puller() { Gestures::Swipe.Remove({this, &Puller::Pull}); }
    void Pull(const Gesture& gesture) { Box()->SetPosition(Vec3((gesture.position - Vec2(360, 640)) / 128.0f, 0)); }
};

// The end of a play in the scene of the box, and what it said.
std::pair<Hands::End, std::string> Play(const std::string& play) {
    ComponentType::Register<Camera>("Camera");
    ComponentType::Register<RectTransform>("RectTransform");
    ComponentType::Register<Pusher>("Pusher");
    App app({.assetFolder = std::string(BATH_ASSETS) + "/../tests/assets", .headless = true});
    app.LoadScene("box");
    app.NextFrame();
    Input::hitsInterface = [](Vec2 pixel) { return Pusher::At(pixel) != nullptr; };
    const Puller puller;
    HandsView view;
    view.nodeAt = Pusher::At;
    view.textOf = [](const Node& node) { return node.Name(); };
    view.placeOf = [](int id) { return id == 1 ? std::optional(Box()->Position()) : std::nullopt; };
    view.saveText = [] { return ToJsonText(std::vector{Box()->Position()}); };
    std::vector<std::string> lines;
    std::istringstream in(play);
    for (std::string line; std::getline(in, line);) lines.push_back(line);
    testing::internal::CaptureStderr();
    const Hands::End end = Hands(app, view).Run("play", lines);
    Input::hitsInterface = nullptr;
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
expect UIBox/row = row
expect-hidden UIBox/lid
random 20
)");
    EXPECT_EQ(said, "");
    EXPECT_EQ(end, Hands::End::Done);
}

TEST(Hands, PlayTheSameTwice) {
    const auto first = Play("random 60\nexpect-save /0/x = ?");
    EXPECT_EQ(Play("random 60\nexpect-save /0/x = ?"), first);
}

TEST(Hands, SayWhatWasThereInstead) {
    const struct {
        const char *play, *said;
    } cases[] = {
        {"press UIBox/row/pull", "UIBox/row has no pull, it has: push, push"},
        {"press UIBox/lid", "UIBox/lid is hidden"},
        {"press UIBox/row", "nothing takes touches"},
        {"expect UIBox/row = line", "it reads row"},
        {"expect-save /0/x = 1", "it is 0.0"},
        {"expect-save /1/x = 1", "no such member"},
        {"wait-for UIBox/lid", "after 30 seconds"},
        {"tap 2", "no building 2"},
        {"drag 1 2", "it takes 5 numbers"},
        {"dance", "no such action"},
    };
    for (const auto& [play, expected] : cases) {
        const auto [end, said] = Play(play);
        EXPECT_EQ(end, Hands::End::Failed) << play;
        EXPECT_NE(said.find(expected), said.npos) << said;
        EXPECT_TRUE(said.starts_with("play:1: ")) << said;
    }
}
