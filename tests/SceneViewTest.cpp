/*
 * Fixes which way the world's axes run on the screen and checks that turning a pixel into a ray
 * and projecting it back agree.
 */
#include <gtest/gtest.h>

#include "engine/draw/SceneView.h"

// The camera node's angles decide where the whole stage appears on the screen.
TEST(SceneView, XRunsRightAndZTowardsThePlayer) {
    const SceneView view{{3, 40, 30}, RotationOf({47, 170, 0})};
    const Vec2 origin = view.WorldToScreen({0, 0, 0});
    // Screen y grows upwards. The margin of 20 pixels rules out an axis that barely leans the
    // right way.
    EXPECT_GT(view.WorldToScreen({1, 0, 0}).x, origin.x + 20);
    EXPECT_LT(view.WorldToScreen({0, 0, 1}).y, origin.y - 20);
    EXPECT_GT(view.WorldToScreen({0, 1, 0}).y, origin.y + 20);
}

TEST(SceneView, RayThroughAPixelMeetsWhatIsSeenThere) {
    const SceneView view{{3, 40, 30}, RotationOf({47, 170, 0}), 6};
    const Vec2 pixel(100, 900);
    const Ray ray = view.ScreenToRay(pixel);
    // Every point on the ray should fall on this pixel; 25 is an arbitrary distance.
    const Vec2 seen = view.WorldToScreen(ray.origin + ray.direction * 25.f);
    EXPECT_NEAR(seen.x, pixel.x, 0.01f);
    EXPECT_NEAR(seen.y, pixel.y, 0.01f);
}
