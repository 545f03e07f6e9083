#pragma once
#include "camera/SceneTap.h"
#include "engine/Node.h"
#include "shell/GameModule.h"

enum class FreeItemAdState { Unstart, CoolDown, Opening, Opened, Closing, ViewOpened };

// Where the balloon's coming and going stands. It goes on from one scene to the next.
struct MiscModel {
    FreeItemAdState freeItemAdState = FreeItemAdState::Unstart;
    float elapseTime = 0;  // seconds since the state began
};

// A hot-air balloon that comes at intervals and offers coins for an advert.
class MiscModule : public GameModule {
public:
    using GameModule::GameModule;
    void Init() override;
    void Tick(int deltaTimeMS) override;

    static inline MiscModel model;

    // Nobody calls these yet.
    void PositionBalloonToView();  // draws the balloon a little nearer to its place in the picture

private:
    void Enter(FreeItemAdState state, const char* clip);
    void ShowFreeItemAdButton(bool immediate);
    void DetectButtonClick();
    void OnPlayBalloonAD();

    Ref<Node> balloonTrans;
    float clipLength = 0;
    SceneTap tap;
};
