#pragma once
#include "ui/UIPage.h"

class Image;
class Text;

// Covers the screen while a stage loads, and drives the loader. Its bar only grows: at the next stages of a run it is
// full, and the old house waves goodbye instead.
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
