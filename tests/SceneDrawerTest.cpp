/*
 * Draws a small scene into an offscreen window and reads back the pixel in the middle, where the
 * things of the scene are red. Switching nodes on and off shows whether a thing is visible at
 * once, while its model or the picture of what stands still is unfinished, and whether it is gone
 * once it is hidden. The checks follow on from each other, since each one needs the picture that
 * the last one left.
 */
#include <epoxy/gl.h>
#include <gtest/gtest.h>

#include <array>

#include "engine/App.h"
#include "engine/Camera.h"
#include "engine/Scene.h"
#include "engine/SceneDrawer.h"
#include "engine/Shape.h"
#include "Folders.h"

#ifndef __SANITIZE_ADDRESS__  // the graphics driver keeps a few bytes of each window
// The models of what stands still are made beside the frames, and its picture over several. Players see nothing of
// that.
TEST(SceneDrawer, NothingIsMissingWhileItIsPainted) {
    ComponentType::Register<Camera>("Camera");
    ComponentType::Register<Shape>("Shape");
    ::setenv("SDL_VIDEODRIVER", "offscreen", 1);
    {
        App app({.assetFolder = TestFiles("assets"), .headless = false, .mute = true});
        SceneDrawer drawer(app);
        // Draws one frame and then reads its middle, so calling it also moves the drawer on, even
        // where the result is ignored. Blue isn't looked at.
        const auto showsRed = [&] {
            app.Frame(App::frameSeconds);
            std::array<uint8_t, 4> colour{};
            glReadPixels(app.Size().x / 2, app.Size().y / 2, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, colour.data());
            return colour[0] > 200 && colour[1] < 50;
        };
        const auto show = [](const char* name, bool on) { Scene::Get().Find(name)->SetActive(on); };
        // Draws up to 600 frames until the drawer is complete; the comma drops their results. One
        // more frame gives the answer.
        const auto showsRedAtLast = [&] {
            for (int i = 0; i < 600 && (showsRed(), !SceneDrawer::IsComplete()); i++) {
            }
            return showsRed();
        };
        app.LoadScene("shapes");
        EXPECT_FALSE(showsRedAtLast());

        show("copy", true);
        ASSERT_TRUE(showsRedAtLast());
        // The finished picture still shows the copy, so the thing must be seen from its first
        // frame and through the 20 in which the picture is replaced.
        show("copy", false), show("thing", true);
        for (int i = 0; i < 20; i++) EXPECT_TRUE(showsRed()) << "frame " << i << " without the copy";
        show("thing", false);
        EXPECT_FALSE(showsRedAtLast());

        // A cut leaves no time to catch up: the first frame of the new view counts.
        show("camera", false), show("other camera", true), show("other thing", true);
        EXPECT_TRUE(showsRed()) << "after a cut";

        SceneDrawer::SetCurtain(SceneDrawer::Curtain::Building);
        app.LoadScene("shapes");
        showsRed();
        // Switched on after the first frame, so its model is still to be made when the curtain
        // opens.
        show("detailed thing", true);
        SceneDrawer::SetCurtain(SceneDrawer::Curtain::Painting);
        showsRed();  // begins to make its model
        SceneDrawer::SetCurtain(SceneDrawer::Curtain::Open);
        EXPECT_TRUE(showsRed()) << "when the curtain opens early";

        show("detailed thing", false), show("copy", true);
        ASSERT_TRUE(showsRedAtLast());
        // The copy is hidden in the same frame as the view changes, so red could only come from
        // the old picture.
        show("copy", false), show("floor", false), show("camera", false), show("other camera", true);
        EXPECT_FALSE(showsRed()) << "what went with the old view";
    }
    ::unsetenv("SDL_VIDEODRIVER");
}
#endif
