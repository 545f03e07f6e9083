/*
 * Switches music and sound effects and keeps both choices in the player's data. A click lets
 * SoundManager change the state and stores what it returns, so the flags follow the manager;
 * Refresh copies them to the switches.
 */
#include "ui/bath/UISeting_Bath.h"

#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "framework/SoundManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"

void UISeting_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    swBGM = RegistCompent<Toggle>("Switch_BGM");
    swSound = RegistCompent<Toggle>("Switch_SOUND");
    RegistCompent<Text>("version")->SetText(GetL10NString("set_version_now", BATH_VERSION));
    RegistBtnAndClick("Button_close", [this] { PageMgr::ClosePage(this); });
    RegistBtnAndClick(
        "Switch_BGM", [] { BathPlayer().isBGM = SoundManager::GetInstance()->PauseBGMusic(); }, false);
    RegistBtnAndClick(
        "Switch_SOUND", [] { BathPlayer().isSound = SoundManager::GetInstance()->SwitchSound(); }, false);
}

void UISeting_Bath::Refresh() {
    // Set without notice, so that showing the stored state does not count as the player switching
    // it.
    swBGM->SetIsOnWithoutNotify(BathPlayer().isBGM);
    swSound->SetIsOnWithoutNotify(BathPlayer().isSound);
}
