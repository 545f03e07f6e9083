#pragma once
#include "ui/UIPage.h"

class Image;
class Text;

// Covers the screen while a stage loads, and drives the loader. When the player moves to another stage, the old house
// waves goodbye in place of the bar.
class UILoading : public UIPage {
public:
    explicit UILoading(std::string uiPath = "UIPrefab/UILoading")
        : UIPage(std::move(uiPath), UIType::PopUp, UITickedMode::Update) {}
    void Attach() override;
    void Refresh() override;
    void Tick(int deltaTimeMS) override;
    void Hide() override;

    void SliderValueLoading(float value);  // adds to the bar: 1 is a full one
    virtual void ShowSceneProgress(float process) { SliderValueLoading(process / 6); }
    virtual void ShowStepDone() { SliderValueLoading(1.0f / 6); }

private:
    Image* Slider = nullptr;
    Text* ValueText = nullptr;
    Image* TitleImage = nullptr;
    Text* AlertText = nullptr;
    Node* goodbye = nullptr;  // a game of one house has none
    float sliderValue = 0;
};
