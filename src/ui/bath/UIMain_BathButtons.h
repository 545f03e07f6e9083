#pragma once
#include "ui/bath/UIMain_Bath.h"

// The ways to the other pages: the buttons in their box, Back, and the pages that open by themselves.
class UIMain_Bath::Buttons final : public Part {
public:
    explicit Buttons(UIMain_Bath& page);
    void Active();
    void Tick();

    void OnHideMainUIBtn();  // hides the box or shows it again
    void SetMainUIBtnActive(bool isShown);

private:
    void BeginGuide();
    template <class Page>
    void Open(const std::string& button);  // at a press, once the tutorial allows it
    template <class Page>
    void OpenBetweenLessons(const std::string& button, std::any pageData = {});  // while no step of the tutorial runs
    void SetAndroidQuit();
    void OnClickPermanentBuff();
    void OnOpenOfflinePage();
    void OnOpenMainUIBtn();

    Node* mainUIBtnBox = nullptr;
    bool isOfflineWaiting = false;
};
