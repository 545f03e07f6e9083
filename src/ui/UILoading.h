#pragma once
#include "ui/UIPage.h"

class Image;
class Text;

// Covers the screen while a stage loads, and drives the loader. When the player moves to another stage, the old house
// waves goodbye in place of the bar.
class UILoading final : public UIPage {
public:
    UILoading() : UIPage("UIPrefab/UILoading", UIType::PopUp, UITickedMode::Update) {}
    void Attach() override;
    void Refresh() override;
    void Tick(int deltaTimeMS) override;

    void SliderValueLoading(float value);  // adds to the bar: 1 is a full one

private:
    Image* Slider = nullptr;
    Text* ValueText = nullptr;
    Image* TitleImage = nullptr;
    Text* AlertText = nullptr;
    Node* goodbye = nullptr;
    float sliderValue = 0;
};
