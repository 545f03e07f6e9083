#pragma once
#include <functional>
#include <future>
#include <memory>
#include <string>
#include <vector>

#include "engine/AssetFiles.h"
#include "engine/Handler.h"
#include "engine/Heap.h"
#include "engine/sound/Speaker.h"
#include "engine/Window.h"

// How an app is started: by main() from the options, by tests and tools as they need it.
struct AppSettings {
    std::string title = "Bath House";
    std::string assetFolder = AssetFiles::GameFolder();
    // Names the assets that the first second needs. Called and read on another thread, while this one opens the window.
    std::function<std::vector<std::string>()> soon = {};
    bool headless = false;  // no window, no sound; frames of exactly 1/60 s, as fast as they go
    bool mute = false;
    double seconds = 0;                       // of play, then it quits; 0: never
    glm::ivec2 size = Window::referenceSize;  // of the picture when headless
};

// A scene that is on its way. It is never done in the frame that asked for it.
struct SceneLoad {
    std::string name;
    float progress = 0;
    bool done = false;
};

// The running program: owns assets, sound and window, and runs the frames. Made by main() and by tests, one at a time.
//
//     App app(settings);
//     app.LoadScene("boot");
//     while (app.NextFrame()) {}
class App {
public:
    explicit App(AppSettings settings);
    ~App() { Close(); }
    void Close();     // every component gets its quit call before anything is destroyed
    struct Closing {  // however the program ends
        explicit Closing(App& app) : app(app) {}
        ~Closing() { app.Close(); }
        App& app;
    };
    App(const App&) = delete;
    static App& Get();

    AssetFiles& Assets() { return *assets; }
    Speaker& GetSpeaker() { return speaker; }
    bool IsHeadless() const { return settings.headless; }
    glm::ivec2 Size() const;  // of the picture, in pixels
    void SetTitle(const std::string& title);

    // The asset scenes/NAME lists the root nodes. It replaces all but the surviving nodes at the start of a later
    // frame. Throws when there is no such scene.
    std::shared_ptr<const SceneLoad> LoadScene(const std::string& name);

    void Quit(bool leave = true) { quitting = leave; }        // after this frame
    void Fail(std::string why) { failure = std::move(why); }  // the program can't go on: the next frame throws
    void SetAway(bool away);  // the player looks at something else: no frame runs until they come back

    bool NextFrame();           // waits for its time and runs it; false when the program is over
    void Frame(float seconds);  // one frame of this length, at once
    static constexpr float frameSeconds = 1 / 60.0f;
    void Tidy();  // gives free memory back; NextFrame does so now and then

    // Where others join the frame: with its touches, before any component; and when clips write their poses, before
    // tweens do.
    enum class Step { Touches, Clips };
    void OnStep(Step step, Handler<> handler) { steps[int(step)].Add(handler); }
    void LeaveStep(Step step, const Handler<>& handler) { steps[int(step)].Remove(handler); }

    // Draw into the bound framebuffer. What they own is freed while the OpenGL context is still there.
    std::function<void(int width, int height)> drawScene, drawInterface;
    void SavePicture(const std::string& file);  // of the present state; also without a window

private:
    std::unique_ptr<AssetFiles> OpenAssets() const;
    void ChangeScene();
    static void TellQuit();
    void Draw();
    void WaitForNextFrame();

    AppSettings settings;
    Heap heap;
    std::future<std::unique_ptr<AssetFiles>> openingAssets;  // while the window opens
    std::unique_ptr<Window> window;
    std::unique_ptr<AssetFiles> assets;
    Speaker speaker;
    std::shared_ptr<SceneLoad> load;
    Event<> steps[2];
    double start, lastFrame = 0, nextFrame = 0, tidyTime = 0;
    bool quitting = false, away = false;
    std::string failure;
};
