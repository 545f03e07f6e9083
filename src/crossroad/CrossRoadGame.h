#pragma once
#include "shell/Game.h"

// A stage of the cross-road game, as the shell meets it.
class CrossRoadGame : public Game {
public:
    static constexpr const char* title = "Cross the Road";
    explicit CrossRoadGame(int stageID = 0);  // 0: the next one of the save
    static void Load(int stageID);            // leaves this one for it

    std::string Title() const override { return title; }
    void Start() override;
    int Stage() const override { return stageID; }
    void SetStage(int stage) override { stageID = stage; }
    std::string SceneOf(int stage) const override;
    void PlaceCamera(int) override {}  // the scene has one
    void BuildScene() override;
    void AddModules(GameModules& modules) override;
    void Open() override;
    std::string LoadingPage() const override { return "UICrossRoadLoading"; }
    void ShowLoadingPage() override;
    std::string MainPage() const override { return "UILittleGameMainPage"; }
    void ShowMainPage() override;
    void Release() override;

    void Save() override;
    void Leave() override { Save(); }
    std::string SaveText() const override;
    std::optional<Vec3> PlaceOf(int) const override { return std::nullopt; }

private:
    int stageID;
};
