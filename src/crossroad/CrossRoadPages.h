#pragma once
#include "ui/UILoading.h"

// A stage loads: its scene, its roads, its team.
class UICrossRoadLoading final : public UILoading {
public:
    UICrossRoadLoading() : UILoading("UIPrefab/UICrossRoadLoading") {}
    void ShowSceneProgress(float) override {}
    void ShowStepDone() override { SliderValueLoading(1.0f / 3); }
};

// The stage: a cover until the player starts, then how far the team has come.
class UILittleGameMainPage final : public UIPage {
public:
    UILittleGameMainPage() : UIPage("UIPrefab/UIGame", UIType::Fixed) {}
    void Attach() override;
    void Active() override;

private:
    void OnClickReceiveButton();
    void OnGetCrossRoadCameraStopMove();
    void OnGetCrossRoadAnimalTeamMove();
    void OnGetCrossRoadAnimalTeamArrived();
    void ShowProgress(float part);
    void ShowCover(bool on);

    Node* uIBackgroundImage = nullptr;
    Node* reviveButton = nullptr;
    Node* tipsGroup = nullptr;
    Node* holdAgainGroup = nullptr;
    Image* scheduleSlider = nullptr;
    Text* scheduleSlider_text = nullptr;
    Text* numberText = nullptr;
    int singleRoadSucceed = 0;  // roads behind the team
};

// A car has hit somebody.
class UIGameFailPage final : public UIPage {
public:
    UIGameFailPage() : UIPage("UIPrefab/UIGameFail", UIType::Fixed) {}
    void Attach() override;
    void Active() override;

private:
    Button* returnButton = nullptr;
    Node* tipsHand = nullptr;
    Text* money_1_Text = nullptr;
    Text* money_2_Text = nullptr;
    Text* rewardGold_text = nullptr;
};

// Everybody has crossed. The win and its diamonds are in the save before the player sees them.
class UIGameVictoryPage final : public UIPage {
public:
    UIGameVictoryPage() : UIPage("UIPrefab/UIGameVictory", UIType::Fixed) {}
    void Attach() override;
    void Active() override;

private:
    void OnGetBroadcastDiamondOfPlayerData();

    Text* money_1_Text = nullptr;
    Text* money_2_Text = nullptr;
    Text* rewardGold_text = nullptr;
};
