/*
 * Holds what the decoration pages share: filling the cards of a room, turning to the next room,
 * and asking for a decoration to be raised. ShowService sets currService, on which the other
 * methods depend, and then calls the virtual InitCompent, where a derived page adds its own parts.
 * A click on compose only sends a message; the cards change when the reply reaches OnUpgrade.
 */
#include "ui/bath/UIServiceDecorationPage.h"

#include "bath/ModelServiceS.h"
#include "config/bath/bath_decorateConfig.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "platform/TAManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/PageMgr.h"

void UIServiceDecorationPage::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("decorate/close", [this] {
        TAManager::TAUserSet();
        PageMgr::ClosePage(this);
    });
    // The neighbours are read from turn at the click, so the handlers stay right after each turn.
    turn.btnPre = RegistBtnAndClick("table/previousButton", [this] { OnClickService(turn.preService); });
    turn.btnNext = RegistBtnAndClick("table/nextButton", [this] { OnClickService(turn.nextServce); });
    txtZoneName = RegistCompent<Text>("decorate/Image/title");
    for (int slot = 0; slot < slots; slot++) {
        const Node& card = *RegistCompent<Node>(fmt::format("decorate/zswcard_{}", slot));
        UICellData& cell = uiCellList[size_t(slot)];
        cell.card = DecorationCard::Find(card);
        cell.goMask = card.Find("unlock");
        cell.sp.Init(card.Find("Fx_Glow"));
    }
}

void UIServiceDecorationPage::Active() {
    UIPage::Active();
    // OnUpgrade is virtual, so the reply reaches the override of a derived page.
    Listen(&UIServiceDecorationPage::OnUpgrade, {GameMessageDefine::ComposeServiceDecorationReply});
}

void UIServiceDecorationPage::Hide() {
    UIPage::Hide();
    Send(GameMessageDefine::RefreshRedDotTips);
}

// currService must name a room that has a model, as the pointer is not tested here.
ModelService& UIServiceDecorationPage::Service() const { return *GlobalData().modelServiceS->GetModel(currService); }

void UIServiceDecorationPage::ShowService(int building) {
    // Set first, because InitCompent reads the room through Service().
    currService = building;
    turn.Show(building);
    InitCompent();
}

void UIServiceDecorationPage::OnUpgrade(const SetDetailValueOfPlayerData& message) {
    InitCompent();
    // deltaVal of the reply is used as the slot whose profit text bounces.
    BtnScaleAnim(uiCellList[size_t(message.deltaVal)].card.txtProfit->GetNode(), 1.7f, 0.9f);
}

void UIServiceDecorationPage::InitCompent() {
    txtZoneName->SetText(GetL10NString("decorate_of", Service().name));
    for (int slot = 0; slot < slots; slot++) {
        const UICellData& cell = uiCellList[size_t(slot)];
        const BathServiceDecoration& decoration = Service().Decoration(slot);
        cell.card.Show(currService, slot, decoration.fragment);
        cell.goMask->SetActive(decoration.Lv < 1);
    }
}

// The level cap is tested before the fragments, so a full slot is Max however many it holds. With
// a cap of 5 and a cost of 10, level 4 gives Compose at 10 fragments and Collect at 9.
UIServiceDecorationPage::Step UIServiceDecorationPage::NextStep(int slot) const {
    const BathServiceDecoration& decoration = Service().Decoration(slot);
    if (decoration.Lv >= Service().DecorationRow(slot).pricelvmax) return Step::Max;
    return decoration.fragment >= Service().GetComposeDecorationConsume(slot) ? Step::Compose : Step::Collect;
}

std::string UIServiceDecorationPage::ComposeText(int slot) const {
    return GetL10NString(Service().Decoration(slot).Lv < 1 ? "decorate_merge" : "decorate_upgrade");
}

void UIServiceDecorationPage::OnClickCompose(int slot) {
    Log::Error("装饰物合成 {}, {}", currService, slot);
    // The glow plays at the click, without waiting for the reply.
    uiCellList[size_t(slot)].sp.Play();
    Send(GameMessageDefine::ComposeServiceDecoration, {currService, slot, 0});
}

void UIServiceDecorationPage::OnClickService(int building) {
    // Invalid_Int means there is no room on that side.
    if (building == Const::Invalid_Int) return;
    ShowService(building);
    TAManager::TAUserSet();
}
