#pragma once
#include "shell/Game.h"
#include "zoo/ZooSceneClick.h"

// The zoo, as the shell meets it.
class ZooGame : public Game {
public:
    static constexpr const char* title = "Zoo";
    ZooGame();
    static void Load(int sceneID);  // out of any game; only scenes with pens

    std::string Title() const override { return title; }
    void Start() override;
    int Stage() const override;
    void SetStage(int stage) override;
    std::string SceneOf(int stage) const override;
    void PlaceCamera(int) override {}  // the scene has one
    void BuildScene() override;        // as the save has it
    void AddModules(GameModules& modules) override;
    std::string LoadingPage() const override { return "UIZooLoading"; }
    void ShowLoadingPage() override;
    std::string MainPage() const override { return "UINewIdleUIMainPage"; }
    void ShowMainPage() override;

    void BeginFrame() override;

    void DetectTaps(int deltaTimeMS) override { taps.Tick(deltaTimeMS); }

    void Save() override;
    void Leave() override { Save(); }
    std::string SaveText() const override;
    std::optional<Vec3> PlaceOf(int building) const override;

private:
    ZooSceneClick taps;
};
