#include <gtest/gtest.h>

#include <cmath>

#include "camera/CameraMathUtil.h"
#include "engine/AssetFiles.h"
#include "engine/Camera.h"
#include "engine/Collider.h"
#include "engine/Node.h"
#include "engine/Scene.h"

namespace {
void ExpectNear(Vec3 a, Vec3 b) { EXPECT_LT(glm::distance(a, b), 1e-3f) << a.x << " " << a.y << " " << a.z; }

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
    ExpectNear(CameraMathUtil::GetPointInPlane({{0, 10, 0}, {0, -1, 1}}, ground), {0, 0, 10});
    ExpectNear(CameraMathUtil::GetPointInPlane({{3, 5, -2}, {0, -0.5f, 0.5f}}, ground), {3, 0, 3});

    const Camera& camera = *MakeCamera({-3, 60, 50});
    const Vec3 seen = CameraMathUtil::GetPointInPlane(camera, {100, 900}, ground);
    const Vec2 back = camera.WorldToScreenPoint(seen);
    EXPECT_NEAR(back.x, 100, 0.01f);
    EXPECT_NEAR(back.y, 900, 0.01f);
    EXPECT_GT(CameraMathUtil::GetPointInPlane(camera, {200, 900}, ground).x, seen.x);
}

TEST_F(CameraTest, RaysHitTheNearestBoxThatIsOn) {
    Collider* low = MakeBox({0, 1, 0}, {2, 2, 2});
    Collider* high = MakeBox({0, 5, 0}, {2, 2, 2});
    high->GetNode().SetEulers({0, 45, 0});
    const Ray down{{0.9f, 20, 0.9f}, {0, -1, 0}};
    const Ray corner{{1.3f, 20, 0}, {0, -1, 0}};  // only the turned box reaches it
    EXPECT_EQ(Collider::Raycast(down), low);
    EXPECT_EQ(Collider::Raycast(corner), high);
    high->GetNode().SetLocalScale(Vec3(2));
    EXPECT_EQ(Collider::Raycast(down), high);
    EXPECT_EQ(Collider::Raycast(down, ~0, 10), nullptr);
    high->GetNode().SetLayer(5);
    EXPECT_EQ(Collider::Raycast(down, ~(1 << 5)), low);
    high->GetNode().SetActive(false);
    EXPECT_EQ(Collider::Raycast(down), low);
    EXPECT_EQ(Collider::Raycast({{0, 20, 0}, {0, 1, 0}}), nullptr);
}

TEST_F(CameraTest, Numbers) {
    const auto square = [](float x) { return x * x; };
    EXPECT_FLOAT_EQ(CameraMathUtil::Integrate(square, 0, 1, 4), 0.34375f);
    EXPECT_FLOAT_EQ(CameraMathUtil::Integrate(square, 0, 1, 1), 0.5f);
    const Collider& box = *MakeBox({0, 0, 0}, {2, 2, 2});
    EXPECT_TRUE(CameraMathUtil::IsPointInOABB({0.99f, 0, 0}, box));
    EXPECT_FALSE(CameraMathUtil::IsPointInOABB({1, 0, 0}, box));
}
