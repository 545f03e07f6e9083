/*
 * Runs the loader and shows how far it has come, as a bar and a percentage. Attach finds the parts
 * before it starts the loader, and the page's tick then carries the loading on while the page is
 * active. The progress is a running sum that SliderValueLoading adds to and Refresh sets back to 0
 * for a login load.
 */
#include "ui/UILoading.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "shell/ZooGameLoader.h"

void UILoading::Attach() {
    UIPage::Attach();
    Slider = RegistCompent<Image>("Slider/bar");
    ValueText = RegistCompent<Text>("Slider/FillArea/ValueText");
    TitleImage = RegistCompent<Image>("title");
    AlertText = RegistCompent<Text>("AlertText");
    goodbye = pageObject->Find("goodbye");
    SliderValueLoading(0);
    ZooGameLoader::GetInstance().Load();
    GetTransTemplateAllTextShow(*pageObject);
    RegistCompent<Text>("versions")->SetText(GetL10NString("set_version_now", BATH_VERSION));
}

void UILoading::Refresh() {
    TitleImage->SetNativeSize();
    const bool isMove = !GlobalData().isLoginLoadScene;
    if (!isMove) sliderValue = 0;
    SliderValueLoading(0);
    // Without that node the title, the alert and the bar are left as they are.
    if (!goodbye) return;
    goodbye->SetActive(isMove);
    for (const Component* part : {static_cast<Component*>(TitleImage), static_cast<Component*>(AlertText)})
        part->GetNode().SetActive(!isMove);
    Slider->GetNode().Parent()->SetActive(!isMove);
}

void UILoading::Tick(int deltaTimeMS) {
    if (isActive()) ZooGameLoader::GetInstance().Tick(deltaTimeMS);
}

// Without the page nothing would go on with the loading.
void UILoading::Hide() {
    if (!GlobalData().isLoadingScene) UIPage::Hide();
}

void UILoading::SliderValueLoading(float value) {
    sliderValue = std::min(sliderValue + value, 1.0f);
    Slider->SetFillAmount(sliderValue);
    // Cut, not rounded: one step of 1/6 shows as 16%.
    ValueText->SetText(fmt::format("{}%", int(sliderValue * 100)));
}
