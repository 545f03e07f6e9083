#pragma once
#include "bath/BathSceneClick.h"
#include "shell/Game.h"

class EasyCameraMove;

// The bath house, as the shell meets it.
class BathGame : public Game {
public:
    static constexpr const char* title = "Bath House";
    BathGame();
    ~BathGame() override;

    std::string Title() const override { return title; }
    int Stage() const override;
    void SetStage(int stage) override;
    std::string SceneOf(int stage) const override;
    void PlaceCamera(int stage) override;
    void BuildScene() override;  // the signs over the seats
    void AddModules(GameModules& modules) override;
    void Open() override;
    std::string MainPage() const override { return "UIMain_Bath"; }
    void ShowMainPage() override;
    void Release() override;

    void BeginFrame() override;
    void DetectTaps(int deltaTimeMS) override { taps.Tick(deltaTimeMS); }

    void Save() override;
    void Leave() override;
    std::string SaveText() const override;
    std::optional<Vec3> PlaceOf(int building) const override;

private:
    void LookAtNewRoom(EasyCameraMove& camera);
    static void Welcome(Vec3 view);

    BathSceneClick taps;
    std::optional<Vec3> firstView;  // where the camera goes once the player can see the new house
};
