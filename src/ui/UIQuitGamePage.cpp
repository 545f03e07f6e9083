/*
 * Fills in the translated texts once and binds three buttons: Yes quits the app, while No and the
 * close button both close this page.
 */
#include "ui/UIQuitGamePage.h"

#include "engine/App.h"
#include "ui/PageMgr.h"

void UIQuitGamePage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    const auto close = [this] { PageMgr::ClosePage(this); };
    RegistBtnAndClick("UiBgMask/TipsGroup/ButtonGroup/YesButton", [] { App::Get().Quit(); });
    RegistBtnAndClick("UiBgMask/TipsGroup/ButtonGroup/NoButton", close);
    RegistBtnAndClick("UiBgMask/TipsGroup/AdvertTipsBg/CloseButton", close);
}
