#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/Vec.h"

class GameModules;

// One of the games that the program carries, as the shell meets it: each gives its own, in its own folder. What a game
// keeps for the whole run stands in the global data; this object goes when another game takes over.
class Game {
public:
    virtual ~Game() = default;
    static Game& Current() { return *current; }
    static void SetCurrent(std::unique_ptr<Game> game) { current = std::move(game); }
    // After the last run in a process: the game goes, with everything that it and the shell have made.
    static void Forget();

    virtual std::string Title() const = 0;  // of the window

    // Opens it, from its loading page to its main page.
    virtual void Start();

    // Its stages, in the order in which the loader asks for them.
    virtual int Stage() const = 0;  // that the save stands in
    virtual void SetStage(int stage) = 0;
    virtual std::string SceneOf(int stage) const = 0;
    virtual void PlaceCamera(int stage) = 0;  // the scene is there
    virtual void BuildScene() = 0;            // what the scene doesn't bring along
    virtual void AddModules(GameModules& modules) = 0;
    virtual void Open() {}  // the modules run
    virtual std::string LoadingPage() const { return "UILoading"; }
    virtual void ShowLoadingPage();
    virtual std::string MainPage() const = 0;
    virtual void ShowMainPage() = 0;
    virtual void Release() {}  // the stage is left

    // In every frame, also while the game pauses.
    virtual void BeginFrame() {}
    virtual void DetectTaps(int) {}

    virtual void Save() = 0;
    virtual void Leave() = 0;  // the player goes: saves
    virtual std::string SaveText() const = 0;
    virtual std::optional<Vec3> PlaceOf(int building) const = 0;

private:
    static inline std::unique_ptr<Game> current;
};
