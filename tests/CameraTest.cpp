/*
 * Checks the camera's geometry on bare scenes first, and then the behaviour of a whole stage's
 * camera, played frame by frame in a headless app. In the stage tests Open builds the camera and
 * fills pan and zoom, which are null until then. Input is set first and takes effect in the next
 * Frames call, after which the tests compare the camera's position, its half height or the ground
 * under a pixel. The screen is 720 by 1280 pixels, so {360, 640} is its middle. The scene, Input's
 * hooks and the managers are shared by the whole process, so what a test leaves in them must be
 * undone.
 */
#include <gtest/gtest.h>

#include "bath/BathGame.h"
#include "bath/BathSceneClick.h"
#include "bath/EntityBather.h"
#include "camera/BathSceneClickTag.h"
#include "camera/CameraMathUtil.h"
#include "camera/CamerViewZone.h"
#include "camera/EasyCameraParam.h"
#include "camera/EasyCameraTrace.h"
#include "camera/EasyCameraZoom.h"
#include "config/bath/bath_scenebuildConfig.h"
#include "engine/App.h"
#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Input.h"
#include "engine/LineRenderer.h"
#include "engine/Node.h"
#include "engine/Prefs.h"
#include "engine/Scene.h"
#include "Folders.h"
#include "framework/Const.h"
#include "framework/EntityManager.h"
#include "geometry/SceneBuildinPosManager.h"
#include "shell/GlobalDataManager.h"

namespace {
void ExpectNear(Vec3 a, Vec3 b) { EXPECT_LT(glm::distance(a, b), 1e-3f) << a.x << " " << a.y << " " << a.z; }

// Without an app, these tests put their nodes straight into the shared scene. Clearing it
// afterwards keeps the boxes of one test out of the next one's raycasts.
struct CameraTest : testing::Test {
    ~CameraTest() override { Scene::Get().Clear(); }
    static Camera* MakeCamera(Vec3 at) {
        Node* node = Node::Make("camera");
        node->SetPosition(at);
        node->SetEulers({47, 170, 0});
        return node->Add<Camera>();
    }
    static Collider* MakeBox(Vec3 at, Vec3 size) {
        Node* node = Node::Make("box");
        node->SetPosition(at);
        Collider* box = node->Add<Collider>();
        box->size = size;
        return box;
    }
};
}  // namespace

TEST_F(CameraTest, PointsOnTheGround) {
    const Plane ground;
    // The direction needn't have unit length: falling 10 at one down per one forward also covers
    // 10 in z, which gives (0, 0, 10).
    ExpectNear(CameraMathUtil::GetPointInPlane({{0, 10, 0}, {0, -1, 1}}, ground), {0, 0, 10});
    ExpectNear(CameraMathUtil::GetPointInPlane({{3, 5, -2}, {0, -0.5f, 0.5f}}, ground), {3, 0, 3});

    const Camera& camera = *MakeCamera({-3, 60, 50});
    // Goes from pixel to ground and back to the same pixel. A mirrored image would survive that
    // round trip, so the last check also asks that a pixel further right sees a larger x.
    const Vec3 seen = CameraMathUtil::GetPointInPlane(camera, {100, 900}, ground);
    const Vec2 back = camera.WorldToScreenPoint(seen);
    EXPECT_NEAR(back.x, 100, 0.01f);
    EXPECT_NEAR(back.y, 900, 0.01f);
    EXPECT_GT(CameraMathUtil::GetPointInPlane(camera, {200, 900}, ground).x, seen.x);
}

TEST_F(CameraTest, RaysHitTheNearestBoxThatIsOn) {
    Collider* low = MakeBox({0, 1, 0}, {2, 2, 2});
    Collider* high = MakeBox({0, 5, 0}, {2, 2, 2});
    // Turned by 45 degrees, the box reaches 1.41 along the x and z axes but covers only points
    // with |x| + |z| below 1.41. The ray at (0.9, 0.9) sums to 1.8 and passes it, while the one at
    // (1.3, 0) hits it and misses the low box, which ends at 1.
    high->GetNode().SetEulers({0, 45, 0});
    const Ray down{{0.9f, 20, 0.9f}, {0, -1, 0}};
    const Ray corner{{1.3f, 20, 0}, {0, -1, 0}};  // only the turned box reaches it
    EXPECT_EQ(Collider::Raycast(down), low);
    EXPECT_EQ(Collider::Raycast(corner), high);
    // Twice as large, the box covers sums up to 2.83 and so catches the ray at 1.8. Its top is now
    // at y = 7, 13 below the ray's start, which is why a reach of 10 finds nothing.
    high->GetNode().SetLocalScale(Vec3(2));
    EXPECT_EQ(Collider::Raycast(down), high);
    EXPECT_EQ(Collider::Raycast(down, ~0, 10), nullptr);
    high->GetNode().SetLayer(5);
    // The mask has a bit for each layer that may be hit; clearing bit 5 lets the ray through to
    // the low box.
    EXPECT_EQ(Collider::Raycast(down, ~(1 << 5)), low);
    high->GetNode().SetActive(false);
    EXPECT_EQ(Collider::Raycast(down), low);
    EXPECT_EQ(Collider::Raycast({{0, 20, 0}, {0, 1, 0}}), nullptr);
}

TEST_F(CameraTest, Numbers) {
    const auto square = [](float x) { return x * x; };
    // The trapezoid rule with 4 steps: (0/2 + 1/16 + 4/16 + 9/16 + 1/2) / 4 = 0.34375. A single
    // step gives (0 + 1) / 2 = 0.5; the exact area would be a third.
    EXPECT_FLOAT_EQ(CameraMathUtil::Integrate(square, 0, 1, 4), 0.34375f);
    EXPECT_FLOAT_EQ(CameraMathUtil::Integrate(square, 0, 1, 1), 0.5f);
    const Collider& box = *MakeBox({0, 0, 0}, {2, 2, 2});
    // Half the size is 1, and a point exactly on the face counts as outside.
    EXPECT_TRUE(CameraMathUtil::IsPointInOABB({0.99f, 0, 0}, box));
    EXPECT_FALSE(CameraMathUtil::IsPointInOABB({1, 0, 0}, box));
}

namespace {
// A stage with its camera, and one finger or two on the screen.
struct StageCameraTest : testing::Test {
    // Members are made before the constructor's body runs, so the app already exists when the game
    // and the preferences are set.
    App app{{.headless = true}};
    EasyCameraMove* pan = nullptr;
    EasyCameraZoom* zoom = nullptr;

    StageCameraTest() {
        Game::SetCurrent(std::make_unique<BathGame>());
        Prefs::Open(Scratch("camera"));
        // Saved progress would change the stage, so every test starts without any.
        Prefs::Delete(BathPlayerData::prefsName);
    }
    void Open(int stage, int frames = 70) {  // the opening zoom is over
        ComponentType::Register<Camera>("Camera");
        ComponentType::Register<EasyCameraMove>("EasyCameraMove");
        ComponentType::Register<EasyCameraZoom>("EasyCameraZoom");
        ComponentType::Register<EasyCameraTrace>("EasyCameraTrace");
        ComponentType::Register<EasyCameraParam>("EasyCameraParam");
        Node* root =
            NodeBuilder::Build(*app.Assets().Find(fmt::format("prefabs/EasyCamera_{}", stage)), "camera", nullptr);
        pan = root->GetInChildren<EasyCameraMove>();
        zoom = root->GetInChildren<EasyCameraZoom>();
        // The movement bounds come from two marker nodes of the prefab and replace those of the
        // stage before. They are set before the first frame runs.
        BathPlayer().GetBathStageData().GetCameraData() = {pan->transCameraMinXMinZ->Position(),
                                                           pan->transCameraMaxXMaxZ->Position()};
        Frames(frames);
    }
    void Frames(int count) {
        for (int i = 0; i < count; i++) app.Frame(1 / 60.0f);
    }
    // Moves the finger through frames + 1 evenly spaced points, both ends included, so frames must
    // be above 0. With rest, the finger stays down at the end for that many frames, so that it has
    // no speed left when it lifts.
    void Drag(Vec2 from, Vec2 to, int frames, int rest = 0) {
        for (int i = 0; i <= frames; i++) {
            Input::MoveFinger(0, true, glm::mix(from, to, float(i) / float(frames)));
            Frames(1);
        }
        Frames(rest);
        Input::MoveFinger(0, false, to);
        Frames(1);
    }
    Vec3 At() const { return pan->GetNode().Position(); }
    Vec3 GroundAt(Vec2 pixel) const { return CameraMathUtil::GetPointInPlane(*pan->CurrentCamera(), pixel, {}); }
};
}  // namespace

TEST_F(StageCameraTest, TheGroundFollowsTheFingerGlidesOnAndStopsAtTheBounds) {
    Open(0);
    // The ground point first touched must end up under the finger's last position. The 60 frames
    // of rest let the camera catch up and keep a glide from adding to the way.
    const Vec3 grasped = GroundAt({400, 600});
    Drag({400, 600}, {330, 560}, 20, 60);
    ExpectNear(GroundAt({330, 560}), grasped);

    const Vec3 before = At();
    // A short drag lifted without rest: the camera must go on by more than a tenth of the way it
    // had made, and later come to a complete stop.
    Drag({400, 600}, {360, 600}, 4);
    const Vec3 lifted = At();
    Frames(10);
    EXPECT_GT(glm::distance(At(), before), glm::distance(lifted, before) * 1.1f);
    Frames(120);
    const Vec3 still = At();
    Frames(10);
    EXPECT_EQ(At(), still);

    const EasyCameraData& bounds = BathPlayer().GetBathStageData().GetCameraData();
    Input::TurnWheel(100);  // from afar it stays nearer to the middle
    Frames(60);
    // Each drag starts again from the same pixel, and nine of them are more than the way to the
    // corner with the lowest x and z. The camera is held exactly on the bound, hence the
    // comparison without tolerance.
    for (int i = 0; i < 9; i++) Drag({50, 1200}, {650, 100}, 10);
    EXPECT_EQ(At().x, bounds.minXminZ.x);
    EXPECT_EQ(At().z, bounds.minXminZ.z);
    EXPECT_NEAR(At().y, 60, 0.1f);
    // The restaurant moves the lower z bound by -12 once Tick has delivered the message. The same
    // drags then get 12 further, measured from the marker, which still has the first bound.
    Send(GameMessageDefine::CreateServiceReply, {int(BathBuilding::Restaurant)});
    MessageManager::GetInstance().Tick();
    for (int i = 0; i < 9; i++) Drag({50, 1200}, {650, 100}, 10);
    EXPECT_EQ(At().z, pan->transCameraMinXMinZ->Position().z - 12);
}

TEST_F(StageCameraTest, APinchZoomsAndHoldsThePan) {
    Open(0);
    const Camera& camera = *pan->CurrentCamera();
    // The half height runs from far at zoom factor 0 down to 6 at factor 1. If far were 16, a
    // tenth would be 1 and a factor of 0.2 would give 14.
    const float far = camera.halfHeight, tenth = (far - 6) / 10;
    // One finger drags by 50 pixels first, so that the pan is moving when the second finger
    // arrives and has to be held.
    Input::MoveFinger(0, true, {300, 600});
    Frames(2);
    Input::MoveFinger(0, true, {250, 600});
    Frames(1);
    Input::MoveFinger(1, true, {400, 600});
    Frames(1);
    const Vec3 before = At();
    // The fingers go from 150 to 300 pixels apart, which is worth a zoom factor of 0.2.
    Input::MoveFinger(1, true, {550, 600});
    Frames(1);
    EXPECT_FALSE(pan->ListeningEvents());
    EXPECT_FLOAT_EQ(zoom->CurrentZoomFactor(), 0.2f);
    EXPECT_FLOAT_EQ(camera.halfHeight, far - 2 * tenth);
    Frames(20);
    EXPECT_LT(glm::distance(At(), before), 2);
    Input::MoveFinger(0, false, {250, 600});
    Input::MoveFinger(1, false, {550, 600});
    Frames(2);
    EXPECT_TRUE(pan->ListeningEvents());

    // A page shows a place: nothing of the old swipe pulls the camera back.
    pan->FocusOnWorldPointAnimated({-7, 0, 0}, 0.5f);
    Frames(120);
    ExpectNear(GroundAt({360, 640}), {-7, 0, 0});

    // A finger that isn't down still moves the pointer, and the wheel zooms around that place: the
    // ground under it has to stay there.
    Input::MoveFinger(0, false, {500, 700});  // the pointer
    Frames(1);
    const Vec3 pointed = GroundAt({500, 700});
    const float width = camera.halfHeight;
    Input::TurnWheel(1);
    Frames(2);
    // The wheel's step is eased: after two frames less than 0.5 is done, and after 60 more the
    // whole tenth.
    EXPECT_GT(camera.halfHeight, width - 0.5f);
    Frames(60);
    EXPECT_FLOAT_EQ(camera.halfHeight, width - tenth);
    ExpectNear(GroundAt({500, 700}), pointed);
    Input::TurnWheel(100);
    Frames(60);
    EXPECT_FLOAT_EQ(camera.halfHeight, 6);
}

// However many fingers come and go, none of them far in a frame.
TEST_F(StageCameraTest, TheCameraNeverLeaps) {
    Open(0);
    // Touches in the lowest 200 pixels belong to the interface, so the random fingers begin on
    // both sides of that border.
    Input::hitsInterface = [](Vec2 pixel) { return pixel.y < 200; };
    Chance chance;
    std::array<std::optional<Vec2>, 3> fingers;
    for (int frame = 0; frame < 20'000; frame++) {
        for (int i = 0; i < 3; i++) {
            std::optional<Vec2>& finger = fingers[size_t(i)];
            // In about one frame of thirty a finger is lifted where it was or put down at a random
            // place. Otherwise it moves by at most 10 pixels along each axis.
            if (chance.Int(0, 30) == 0) {
                if (finger) Input::MoveFinger(i, false, *finger);
                finger = finger ? std::nullopt : std::optional(Vec2(chance.Range(0, 720), chance.Range(0, 1280)));
            } else if (finger) {
                *finger =
                    glm::clamp(*finger + Vec2(chance.Range(-10, 10), chance.Range(-10, 10)), Vec2(0), {720, 1280});
            }
            if (finger) Input::MoveFinger(i, true, *finger);
        }
        const Vec3 before = GroundAt({360, 640});
        const float width = pan->CurrentCamera()->halfHeight;
        Frames(1);
        // The size of a pixel in world units: with a half height of 16 it is 32 / 1280 = 0.025,
        // which allows the middle of the view 1.5 units in a frame. Measuring on the ground
        // catches leaps of the pan and of the zoom alike.
        const float pixel = 2 * width / 1280;
        ASSERT_LT(glm::distance(GroundAt({360, 640}), before), 60 * pixel) << frame;
        ASSERT_NEAR(pan->CurrentCamera()->halfHeight, width, 0.5f) << frame;
    }
    Input::hitsInterface = nullptr;
}

// The old camera goes with its stage, and the new one begins in the middle of the movement.
TEST_F(StageCameraTest, APinchMayLastUntilTheNextStage) {
    Open(0);
    for (int i = 0; i < 20; i++) {
        // Halfway through the pinch the stage is unloaded while both fingers stay down. The old
        // pan mustn't be used from here until Open has found the new one.
        if (i == 10) {
            pan->GetNode().SetActive(false);
            EXPECT_FALSE(pan->ListeningEvents());
            Scene::Get().Unload();
        }
        Input::MoveFinger(0, true, {200 + 5 * i, 600});
        Input::MoveFinger(1, true, {500 - 5 * i, 600});
        // Open runs just one frame here, so the new camera meets the pinch during its opening
        // zoom.
        i == 10 ? Open(1, 1) : Frames(1);
    }
}

TEST_F(StageCameraTest, ATapFindsTheBuildingAndADragDoesNot) {
    Open(0);
    Node* pool = Node::Make("pool");
    pool->SetPosition({-7.3f, 0, -0.4f});
    pool->Add<Collider>()->size = {4, 1, 5};
    BathSceneClickTag* tag = pool->Add<BathSceneClickTag>();
    tag->clickedType = BathClickedType::BathPool;
    tag->building = BathBuilding::BathPool;
    std::vector<int> tapped;
    MessageManager::GetInstance().SetObserver([&](const Message& message) {
        if (const auto* tap = message.Get(GameMessageDefine::BathSceneClicked)) tapped.push_back(int(tap->building));
    });
    BathSceneClick taps;
    // Presses at one place, releases at another and returns how many taps were reported. The taps
    // are polled after each frame, and the messages must be delivered before counting; exchange
    // empties the list for the next press.
    const auto press = [&](Vec2 from, Vec2 to) {
        for (const auto& [down, at] : {std::pair(true, from), std::pair(false, to)}) {
            Input::MoveFinger(0, down, at);
            Frames(1);
            taps.Tick(16);
        }
        MessageManager::GetInstance().Tick();
        return std::exchange(tapped, {}).size();
    };
    const Vec2 there = pan->CurrentCamera()->WorldToScreenPoint(pool->Position());
    // A finger may slip by 14 pixels and still tap, but 16 make it a drag.
    EXPECT_EQ(press(there, there + Vec2(14, 0)), 1u);
    EXPECT_EQ(press(there, there + Vec2(16, 0)), 0u);
    EXPECT_EQ(press(there + Vec2(250, 0), there + Vec2(250, 0)), 0u);
    Input::MoveFinger(1, true, there + Vec2(250, 0));  // a pinch
    EXPECT_EQ(press(there, there), 0u);
    Input::MoveFinger(1, false, there + Vec2(250, 0));
    // Gives the end of the pinch time to pass before a single finger counts as a tap again.
    Frames(2);
    EXPECT_EQ(press(there, there), 1u);
    Input::hitsInterface = [](Vec2) { return true; };
    EXPECT_EQ(press(there, there), 0u);
    Input::hitsInterface = nullptr;
    // The observer refers to the local list, so it has to go before the test returns.
    MessageManager::GetInstance().SetObserver({});
}

TEST_F(StageCameraTest, OutlinesWhatItSees) {
    Open(0);
    Node& node = *Node::Make("view");
    const LineRenderer& outline = *node.Add<LineRenderer>();
    CamerViewZone& zone = *node.Add<CamerViewZone>();
    zone.DrawCamerZone();
    EXPECT_TRUE(outline.Positions().empty());  // it hasn't heard of the camera
    zone.OnFinishedInitCamera();
    zone.DrawCamerZone();
    // Four corners and the first one again, which closes the outline.
    ASSERT_EQ(outline.Positions().size(), 5u);
    const Vec2 corners[] = {{720, 1280}, {0, 1280}, {0, 0}, {720, 0}, {720, 1280}};
    for (size_t i = 0; i < 5; i++) ExpectNear(outline.Positions()[i], GroundAt(corners[i]));
    const CamerViewZone::Corners beside = zone.DrawCamerZone(At());
    // Given a position, the zone returns corners that lie beside the real ones by an offset
    // growing with the half height: at 10 it would be (9.96, 0, -9.77).
    ExpectNear(beside.ld - GroundAt({0, 0}), Vec3(0.996088f, 0, -0.976677f) * pan->CurrentCamera()->halfHeight);
}

TEST_F(StageCameraTest, TheCameraFollowsACustomer) {
    Open(0);
    EntityBather& bather = *EntityBather::pool.New();
    bather.entityFuncType = int(EntityFuncType::Bather_Normal);
    bather.entityID = 0;
    bather.mainSceneObject = Node::Make("customer");
    bather.SetPosition({-4, 0, 3});
    EntityManager::GetInstance().AddToEntityMovables(&bather);
    EntityManager::GetInstance().Tick(0);

    EasyCameraTrace& trace = *EasyCameraTrace::GetInstance();
    const Vec3 before = At();
    trace.BeginTrace(0.5f);  // there is nobody to follow yet, though an entity may have the id 0
    Frames(60);
    EXPECT_EQ(At(), before);
    trace.SetTraceEntity(&bather);
    trace.BeginTrace(0.5f);
    // 60 frames cover the half second of approach and as much of following. The height must hold
    // in each of them, since the camera goes to where it sees the customer and not to the
    // customer's own position.
    for (int i = 0; i < 60; i++) {
        Frames(1);
        ASSERT_NEAR(At().y, 60, 0.1f);  // never at the customer's feet
    }
    EXPECT_FALSE(pan->ListeningEvents());
    // A jump of about 5.4 units. After one frame the view is still within 1 of the old place, and
    // it arrives gradually.
    bather.SetPosition({-9, 0, 1});  // into the pool, at once
    Frames(1);
    EXPECT_LT(glm::distance(GroundAt({360, 640}), Vec3(-4, 0, 3)), 1);
    Frames(120);
    ExpectNear(GroundAt({360, 640}), {-9, 0, 1});
    // A customer who is hidden this way must not draw the camera along.
    bather.SetPosition(Const::Invisible_Postion);
    Frames(1);
    ExpectNear(GroundAt({360, 640}), {-9, 0, 1});
    trace.FinishTrace();
    EXPECT_TRUE(pan->ListeningEvents());
    // The manager outlives the test and would otherwise keep this customer for the next one.
    EntityManager::GetInstance().Release();
}

// The next room can be tapped before it is built, and stands in the middle afterwards.
TEST_F(StageCameraTest, EveryRoomOfEveryStageCanBeReached) {
    for (int stage = 0; stage < 7; stage++) {
        SCOPED_TRACE(stage);
        Open(stage);
        EasyCameraData& bounds = BathPlayer().GetBathStageData().GetCameraData();
        // The order matters, because the bounds grow room by room: each room is looked at with
        // just the extensions of the rooms before it.
        for (int room : {1001, 1002, 1080, 1003, 1004, 1006, 1007, 1008, 1009, 1010, 1011, 1012, 1013, 1014}) {
            const LittleZooBuildinPos* places =
                SceneBuildinPosManager::GetInstance().GetLittleZooBuildinPos(stage, room);
            if (!places) continue;
            SCOPED_TRACE(room);
            const auto [west, east] =
                std::ranges::minmax_element(places->visitPosList, [](Vec3 a, Vec3 b) { return a.x < b.x; });
            const auto [north, south] =
                std::ranges::minmax_element(places->visitPosList, [](Vec3 a, Vec3 b) { return a.z < b.z; });
            // The middle of the box around the visitors' places: from x = -6 to x = 2 it would be
            // -2.
            const Vec3 middle{(west->x + east->x) / 2, 0, (north->z + south->z) / 2};
            pan->FocusOnWorldPoint(middle);
            pan->RepositionCamera(0, 0);
            const Vec2 seen = pan->CurrentCamera()->WorldToScreenPoint(middle);
            // Before the room is built, the bounds may keep it from the middle, but it has to be
            // well inside the screen, away from the edges.
            EXPECT_GT(seen.x, 80);
            EXPECT_LT(seen.x, 640);
            EXPECT_GT(seen.y, 250);
            EXPECT_LT(seen.y, 950);
            for (const auto& [key, cell] : bath_scenebuildConfig::getInstace().AllData) {
                // Adds the room's own extension. A negative camExZ lowers the smallest z and a
                // positive camExX raises the largest x; afterwards the room must stand exactly in
                // the middle.
                if (cell.scene != stage || cell.build != room) continue;
                bounds.minXminZ.z += cell.camExZ;
                bounds.maxXmaxZ.x += cell.camExX;
            }
            pan->FocusOnWorldPoint(middle);
            pan->RepositionCamera(0, 0);
            ExpectNear(GroundAt({360, 640}), middle);
        }
        Scene::Get().Unload();
    }
}
