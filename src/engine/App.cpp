/*
 * Starts the program's parts, runs its frames and takes it all down again. NextFrame waits for its
 * time, reads the window's events, decides whether to quit, and lets Frame do the work in a fixed
 * order before the picture is shown. A scene asked for with LoadScene is built at the start of the
 * next Frame. Headless, there is no waiting and no drawing, and time advances in equal steps.
 */
#include "engine/App.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <stdexcept>
#include <thread>

#include "engine/Camera.h"
#include "engine/Gestures.h"
#include "engine/Heap.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/NodeBuilder.h"
#include "engine/Routine.h"
#include "engine/Scene.h"
#include "engine/StartFault.h"
#include "engine/Time.h"
#include "engine/Tween.h"

namespace {
// A frame counts for no more than this: after a halt of 2 seconds the game moves on by 0.3.
constexpr float longestFrame = 0.3f;
constexpr double secondsUntilTidy = 2.5, secondsBetweenTidy = 10;
App* running = nullptr;
// The signal handler does nothing but set this flag; NextFrame reads it and quits in the normal
// way.
volatile std::sig_atomic_t stopSignal = 0;
}  // namespace

// The files are opened on another thread while the window is made; get() waits for them and passes
// on what OpenAssets throws. Headless, the opening is deferred and runs inside get().
App::App(AppSettings newSettings)
    : settings(std::move(newSettings)),
      heap(!settings.headless),
      openingAssets(
          std::async(settings.headless ? std::launch::deferred : std::launch::async, [this] { return OpenAssets(); })),
      window(settings.headless ? nullptr : std::make_unique<Window>(settings.title, true)),
      assets(openingAssets.get()),
      speaker(!settings.headless && !settings.mute),
      start(Time::Exact()) {
    Camera::SetScreen(Size().x, Size().y);
    running = this;
    stopSignal = 0;
    if (window) window->OnDisplayLost(&TellQuit);
    for (const int signal : {SIGINT, SIGTERM, SIGHUP}) std::signal(signal, [](int) { stopSignal = 1; });
}

std::unique_ptr<AssetFiles> App::OpenAssets() const {
    // Only the game's own folder is checked for missing files; another one is taken as it is.
    if (settings.assetFolder == AssetFiles::GameFolder())
        if (const std::string missing = AssetFiles::Missing(settings.assetFolder); !missing.empty())
            throw StartFault("start_assets", missing);
    auto files = std::make_unique<AssetFiles>(settings.assetFolder);
    if (settings.headless || !settings.soon) return files;
    for (const std::string& path : settings.soon()) files->Prepare(path);
    return files;
}

void App::TellQuit() {
    Scene::Get().ForEachComponent([](Component& component) {
        Guarded([&] { return component.GetNode().Path() + ": OnApplicationQuit"; },
                [&] { component.OnApplicationQuit(); });
    });
}

// The components hear of the end first, while the scene still stands. A second call returns at
// once, since running is no longer this app.
void App::Close() {
    if (running != this) return;
    TellQuit();
    Routines::Clear();
    Tween::Clear();
    Scene::Get().Clear();
    Input::Clear();
    Gestures::Clear();
    drawScene = drawInterface = nullptr;
    running = nullptr;
}

App& App::Get() {
    if (!running) throw std::logic_error("no app is running");
    return *running;
}

glm::ivec2 App::Size() const { return window ? window->Size() : settings.size; }

void App::SetTitle(const std::string& title) {
    if (window) window->SetTitle(title);
}

// Only notes the wish; the caller watches progress and done in what it gets back. An unknown name
// throws here and not later in the frame. A second call before the change replaces the first,
// whose load is then not carried out.
std::shared_ptr<const SceneLoad> App::LoadScene(const std::string& name) {
    if (!assets->Find("scenes/" + name)) throw std::runtime_error("there is no scene " + name);
    load = std::make_shared<SceneLoad>(SceneLoad{name});
    return load;
}

void App::ChangeScene() {
    // Emptied before building, so that a scene asked for during the build is kept for the next
    // frame.
    const std::shared_ptr<SceneLoad> scene = std::exchange(load, nullptr);
    if (!settings.headless) heap.MakeRoom();
    Scene::Get().Unload();
    NodeBuilder::BuildScene(*assets->Find("scenes/" + scene->name));
    assets->Forget("scenes/" + scene->name);     // a stage is large, and each is played once
    tidyTime = Time::Real() + secondsUntilTidy;  // once the stage has its first picture
    // Set after the build, so whoever sees done finds the new scene standing.
    scene->progress = 1;
    scene->done = true;
}

// Coming back, the pause ends before the focus returns; going away, the focus is lost before the
// pause begins. Without a change nobody is told.
void App::SetAway(bool nowAway) {
    if (nowAway == away) return;
    away = nowAway;
    const auto tell = [&](const char* name, void (Component::*method)(bool), bool state) {
        Scene::Get().ForEachComponent([&](Component& component) {
            Guarded([&] { return component.GetNode().Path() + ": " + name; }, [&] { (component.*method)(state); });
        });
    };
    if (!away) tell("OnApplicationPause", &Component::OnApplicationPause, false);
    tell("OnApplicationFocus", &Component::OnApplicationFocus, !away);
    if (away) tell("OnApplicationPause", &Component::OnApplicationPause, true);
    speaker.SetPaused(away);
    // With 0 the next frame takes the standard length, so time spent away doesn't count.
    lastFrame = 0;
}

// The order matters: clips and tweens write after Update, so LateUpdate sees their results and
// drawing comes last. The routines resumed after drawing may destroy nodes too, hence the second
// DestroyPending.
void App::Frame(float seconds) {
    if (away) return;
    Scene& scene = Scene::Get();
    Time::Advance(std::min(seconds, longestFrame));
    if (load) ChangeScene();
    Input::Step();
    steps[int(Step::Touches)]();
    Gestures::Step();
    scene.StartNew();
    scene.Update();
    scene.RunInvokes();
    Routines::Resume(false);
    steps[int(Step::Clips)]();
    Tween::Step(Time::Delta());
    scene.LateUpdate();
    scene.DestroyPending();
    if (window && !settings.headless) Draw();
    Routines::Resume(true);
    scene.DestroyPending();
}

void App::Draw() {
    const glm::ivec2 size = window->Size();
    if (drawScene) Guarded("drawing the scene", [&] { drawScene(size.x, size.y); });
    if (drawInterface) Guarded("drawing the interface", [&] { drawInterface(size.x, size.y); });
}

void App::SavePicture(const std::string& file) {
    // A headless app gets its window only here; Frame goes on without drawing, since it asks for
    // headless as well.
    if (!window) window = std::make_unique<Window>(settings.title, false, settings.size);
    Draw();
    window->SavePicture(file);
}

bool App::NextFrame() {
    // Emptied as it is thrown, so one failure is reported once.
    if (!failure.empty()) throw std::runtime_error(std::exchange(failure, {}));
    // Stands for headless runs and for the first frame, which has none before it to measure from.
    float seconds = frameSeconds;
    if (!settings.headless) {
        WaitForNextFrame();
        window->ReadEvents(away);
        Camera::SetScreen(Size().x, Size().y);
        if (window->IsClosed()) Quit();
        SetAway(!window->IsVisible());
        const double now = Time::Real();
        if (lastFrame > 0) seconds = float(now - lastFrame);
        lastFrame = now;
    }
    if (stopSignal || (settings.seconds > 0 && Time::Exact() - start >= settings.seconds)) Quit();
    if (quitting) return false;
    Frame(seconds);
    if (!settings.headless && !away) {
        window->Show();
        if (Time::Real() >= tidyTime) Tidy();
    }
    // Asked again, as the frame itself may have called for the end.
    return !quitting;
}

// Drawing a new stage or page leaves a third of the heap free, but in pieces that the system would not get back. What
// GL keeps for further shaders is 6 MiB; it makes that anew when one comes.
void App::Tidy() {
    glReleaseShaderCompiler();
    heap.Tidy();
    tidyTime = Time::Real() + secondsBetweenTidy;
}

// Counts on from the planned time, so small delays don't add up. Planned for 10.000 and reached at
// 10.005, the next is due at 10.0167; reached at 10.1, it is due at once.
void App::WaitForNextFrame() {
    const double now = Time::Real();
    if (now < nextFrame) std::this_thread::sleep_for(std::chrono::duration<double>(nextFrame - now));
    // A late frame may be caught up with, but no more than one.
    nextFrame = std::max(nextFrame + 1 / 60.0, now);
}
