/*
 * Shows the check-out counters, upgrades their speed and buys the next one. Attach binds one cell
 * for each table row, and InitCompent redraws the purchase cell, the counter cells and the total
 * from the models. The purchase and upgrade buttons only send messages; the replies, and changes
 * of the coins, lead back to InitCompent. Cells and models are matched by a zero-based index,
 * which is also part of the widget names.
 */
#include "ui/bath/UICheckOut_Bath.h"

#include "bath/ModelCheckOutS.h"
#include "config/bath/bath_casherConfig.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/messages/BathMessages.h"
#include "platform/TAManager.h"
#include "shell/GlobalDataManager.h"
#include "shell/LogicTables.h"
#include "ui/PageMgr.h"

void UICheckOut_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    const std::string add = "Scroll View/Viewport/Content/casheradd";
    RegistBtnAndClick("Button_close", [this] { PageMgr::ClosePage(this); });
    RegistBtnAndClick(add + "/Button", [this] { OnClickCreateCheckOut(); });
    create = PriceButton::Find(*RegistCompent<Node>(add));
    next = RegistCompent<Node>(add + "/next");
    txtCreateInfo = RegistCompent<Text>(add + "/txt");
    txtCheckOutCD = RegistCompent<Text>("info_group/jindutiaobg/content/Text");
    txtNumCheckOut = RegistCompent<Text>("info_group/casher/number");
    // Both labels still hold their original texts here. They are saved before the first redraw
    // overwrites them.
    orgCreateInfo = txtCreateInfo->GetText();
    transCheckOutCD = txtCheckOutCD->GetText();
    CreateCheckOutUIData();
}

void UICheckOut_Bath::CreateCheckOutUIData() {
    for (int i = 0; i < bath_casherConfig::getInstace().RowNum; i++) {
        const std::string cell = fmt::format("Scroll View/Viewport/Content/casher_{}", i);
        Node* node = RegistCompent<Node>(cell);
        Text* efficiency = RegistCompent<Text>(cell + "/nowefficiency/number");
        // The text of this label is stored as transCD below, because ShowCounter later replaces it
        // with a formatted number.
        checkOutUIDataList.push_back({node, efficiency, RegistCompent<Text>(cell + "/jindutiaobg/content/Text"),
                                      RegistCompent<Text>(cell + "/lvbg/lv"),
                                      RegistCompent<Text>(cell + "/numberbg/number"), efficiency->GetText(),
                                      PriceButton::Find(*node, fmt::format("Button_{}", i))});
        // This reference lasts for one pass only, as the next push_back may move the elements. The
        // handler is static and learns its counter from the button's name, so it needs nothing
        // from the list.
        const PriceButton& upgrade = checkOutUIDataList.back().upgrade;
        RegistBtnAndClick(&upgrade.button->GetNode(), OnClickUpgradeCDLv);
        upgrade.RepeatWhileHeld(OnClickUpgradeCDLv);
    }
}

void UICheckOut_Bath::Active() {
    UIPage::Active();
    Listen(&UICheckOut_Bath::OnReply,
           {GameMessageDefine::UpgradeCheckOutCDLvReply, GameMessageDefine::BroadcastFinishModifyCoin});
    Listen(&UICheckOut_Bath::OnCreateCheckOutReply, {GameMessageDefine::CreateCheckOutReply});
}

void UICheckOut_Bath::InitCompent() {
    ShowCreate();
    // Any ratio other than 1 makes each counter show the constant showMaxPerMinuCD instead of its
    // own rate. The total adds up what is shown: with three counters it is three times that
    // constant.
    const bool isSpedUp = BathPlayer().buffData.buffRatioCDSpeedAdd() != 1;
    float total = 0;
    for (size_t i = 0; i < checkOutUIDataList.size(); i++) {
        const CheckOutUIData& cell = checkOutUIDataList[i];
        ModelCheckOut* counter = GlobalData().modelCheckOutS->GetModel(int(i));
        cell.goCell->SetActive(counter);
        // A row without a model has no counter yet. Its cell stays hidden and adds nothing to the
        // total.
        if (!counter) continue;
        const float efficiency = isSpedUp ? GameConst::showMaxPerMinuCD : counter->serviceCDPerMinu;
        ShowCounter(cell, *counter, efficiency);
        total += efficiency;
    }
    txtCheckOutCD->SetText(FormatText(transCheckOutCD, {total}));
}

void UICheckOut_Bath::ShowCreate() {
    const ModelCheckOutS& counters = *GlobalData().modelCheckOutS;
    const int stage = BathPlayer().sceneID;
    std::string info;
    const int answer = counters.CouldCreate(stage, orgCreateInfo, info);
    txtCreateInfo->SetText(info);
    // The count doubles as the index of the next counter: with 2 present, the fee is that of index
    // 2, the third. Once there are as many counters as cells, no fee is asked for.
    if (counters.GetCount() < int(checkOutUIDataList.size()))
        create.ShowPrice(ModelCheckOutS::GetCreateCheckOutFee(counters.GetCount()));
    create.button->SetInteractable(answer == ModelCheckOutS::Could);
    // The frame also appears when nothing but coins is lacking, while the button needs the full
    // Could.
    next->SetActive(answer == ModelCheckOutS::Could || answer == ModelCheckOutS::NeedsCoins);
    // Comes after ShowPrice, because the stage may have all its counters while the table still has
    // rows. Then a price was just shown, and the maximum has to win.
    if (answer == ModelCheckOutS::AllCreated) create.ShowMax();
    const bool isLater = info != orgCreateInfo;  // the next stage has more
    create.lvmax->Find("lock")->SetActive(isLater);
    create.lvmax->Find("max")->SetActive(!isLater);
    txtNumCheckOut->SetText(
        fmt::format("{}/{}", counters.GetCount(), GlobalData().logicTableBathCasher->GetNumCheckOut(stage)));
}

void UICheckOut_Bath::ShowCounter(const CheckOutUIData& cell, ModelCheckOut& counter, float efficiency) const {
    if (counter.cdLv < bath_casherConfig::getInstace().getCell(counter.idxQueue)->lvmax)
        cell.upgrade.ShowPrice(counter.GetUpgradeCDLvFee());
    else
        cell.upgrade.ShowMax();
    cell.txtwait->SetText(std::to_string(counter.currWaitQueue()));
    cell.txtLv->SetText(std::to_string(counter.cdLv));
    // Counters are numbered from one for the player: index 0 reads 1.
    cell.txtbuilding->SetText(std::to_string(counter.idxQueue + 1));
    cell.txtCD->SetText(FormatText(cell.transCD, {efficiency}));
}

void UICheckOut_Bath::OnClickCreateCheckOut() {
    Send(GameMessageDefine::CreateCheckOut, {GlobalData().modelCheckOutS->GetCount()});
}

// Buttons end in the number of their counter.
void UICheckOut_Bath::OnClickUpgradeCDLv(const std::string& buttonName) {
    // Only the last character is read, so indexes must have one digit: "Button_3" gives 3.
    Send(GameMessageDefine::UpgradeCheckOutCDLv, {buttonName.back() - '0'});
}

void UICheckOut_Bath::OnCreateCheckOutReply(const SetDetailValueOfPlayerData& message) {
    InitCompent();
    TAManager::TADot("create_casher", {{"upgradeType", 1}, {"upgradeId", message.detailVal}});
}
