/*
 * Runs an upgrade page for one level of the bath house. The derived class supplies the level, its
 * maximum, the fee and the message ids. A click only sends the request; the reply then brings
 * OnUpgrade, which redraws everything from the model.
 */
#include "ui/bath/UIBathHouseLevelPage.h"

#include "bath/ModelBathHouseS.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"

void UIBathHouseLevelPage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("Button_close", [this] { PageMgr::ClosePage(this); });
    upgrade = PriceButton::Find(*RegistCompent<Node>(levels.button));
    RegistBtnAndClick(&upgrade.button->GetNode(), [this] { Send(levels.request, {Const::Invalid_Int}); });
    process = LevelBar::Find(*RegistCompent<Node>("info_group/jindutiaobg"));
    txtCD = RegistCompent<Text>("info_group/efficiency/number");
    // Saves the pattern before InitCompent writes the formatted number over it.
    transTxtCD = txtCD->GetText();
}

void UIBathHouseLevelPage::Active() {
    UIPage::Active();
    Listen(&UIBathHouseLevelPage::OnUpgrade, {levels.reply, GameMessageDefine::BroadcastFinishModifyCoin});
}

void UIBathHouseLevelPage::InitCompent(bool isPlaySp) {
    const ModelBathHouse& house = *GlobalData().modelBathHouseS->GetModel();
    const int level = Level(house), max = MaxLevel();
    if (level < max)
        upgrade.ShowPrice(Fee(house));
    else
        upgrade.ShowMax();
    txtCD->SetText(FormatText(transTxtCD, {house.serviceCDPerMinu}));
    // The casts keep the fraction: level 3 of 12 gives 0.25, where whole numbers would give 0.
    process.Show(float(level) / float(max), level, max);
    ShowMore(house);
    if (isPlaySp) process.PlayProcessEff();
}
