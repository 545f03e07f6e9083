#include "ui/UILoading.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "shell/ZooGameLoader.h"

void UILoading::Attach() {
    UIPage::Attach();
    Slider = RegistCompent<Image>("Slider/bar");
    ValueText = RegistCompent<Text>("Slider/FillArea/ValueText");
    TitleImage = RegistCompent<Image>("title");
    SliderValueLoading(0);
    ZooGameLoader::GetInstance().Load();
    GetTransTemplateAllTextShow(*pageObject);
}

void UILoading::Refresh() { TitleImage->SetNativeSize(); }

void UILoading::Tick(int deltaTimeMS) {
    if (isActive()) ZooGameLoader::GetInstance().Tick(deltaTimeMS);
}

void UILoading::SliderValueLoading(float value) {
    sliderValue = std::min(sliderValue + value, 1.0f);
    Slider->SetFillAmount(sliderValue);
    ValueText->SetText(fmt::format("{}%", int(sliderValue * 100)));
}
