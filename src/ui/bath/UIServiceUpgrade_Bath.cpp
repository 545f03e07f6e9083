/*
 * Shows the figures of one service building and sells its three upgrades: income, seats and speed.
 * A button only sends a message with the building; the reply, or a change of coins, comes back
 * through OnUpgrade and redraws the page in InitCompent. Refresh and GoTo set the building first,
 * since the drawing methods read it through Service(). The text templates saved in
 * RegistAllCompent are filled in anew at each redraw.
 */
#include "ui/bath/UIServiceUpgrade_Bath.h"

#include "bath/BathSceneEffectTag.h"
#include "bath/ModelServiceS.h"
#include "engine/Figure.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "platform/TAManager.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/GuideManager.h"
#include "ui/PageMgr.h"

UIServiceUpgrade_Bath::UIServiceUpgrade_Bath() : UIPage("UIPrefab/Bath/UIUpgrade_Bath", UIType::Fixed) {
    isSavePlayerData = true;
}

// Throws out_of_range for a building without a model, so the callers need no test of their own.
ModelService& UIServiceUpgrade_Bath::Service() const {
    ModelService* service = GlobalData().modelServiceS->GetModel(building);
    if (!service) throw std::out_of_range(fmt::format("service {} is not built", building));
    return *service;
}

void UIServiceUpgrade_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistAllCompent();
    RegistInfoList();
}

void UIServiceUpgrade_Bath::RegistAllCompent() {
    RegistBtnAndClick("Button_close", [this] { OnClickClose(); });
    // The neighbour is read at the click, after turn.Show has set it for the present building.
    turn.btnPre = RegistBtnAndClick("table/previousButton", [this] { GoTo(turn.preService); });
    turn.btnNext = RegistBtnAndClick("table/nextButton", [this] { GoTo(turn.nextServce); });
    RegistUpgrade(inCome, "upgrade_group/price_up", GameMessageDefine::UpgradeServiceIncomeFeeLv, true);
    RegistUpgrade(seat, "upgrade_group/seat_up", GameMessageDefine::UpgradeServiceMaxServiceLv, false);
    RegistUpgrade(speed, "upgrade_group/efficiency_up", GameMessageDefine::UpgradeServiceCDLv, true);

    txtTitle = RegistCompent<Text>("title");
    txtInCome = RegistCompent<Text>("info_group/price/number");
    txtSeat = RegistCompent<Text>("info_group/seat/number");
    txtQueue = RegistCompent<Text>("info_group/queue/number");
    txtCD = RegistCompent<Text>("info_group/efficiency/number");
    txtUpgradeName = RegistCompent<Text>("upgrade_group/price_up/name");
    txtUpgradeInfo = RegistCompent<Text>("upgrade_group/price_up/txt");
    // Kept as templates, because ShowFigures writes its results over these same texts and the
    // placeholders would be gone after the first time.
    transCD = txtCD->GetText();
    transUpgradeName = txtUpgradeName->GetText();
    transUpgradeInfo = txtUpgradeInfo->GetText();

    txtZoneName = RegistCompent<Text>("info_group/name");
    txtZoneDesc = RegistCompent<Text>("info_group/txt");
    imgZone = RegistCompent<Image>("info_group/icon");
    txtProfit = RegistCompent<Text>("info_group/jindutiaobg/profitnumber");
    bonusFeast = RegistCompent<Node>("bonus");
    process = LevelBar::Find(*RegistCompent<Node>("info_group/jindutiaobg"));
    turn.SetPagePoint(*RegistCompent<Node>("label_group/content"));
}

// The request reads building when it is sent, so one handler serves every building the page turns
// to. With isRepeated the same request also goes out while the button is held; seats are sold by
// single clicks.
void UIServiceUpgrade_Bath::RegistUpgrade(PriceButton& upgrade, const std::string& group,
                                          MessageId<SetDetailValueOfPlayerData> messageID, bool isRepeated) {
    upgrade = PriceButton::Find(*RegistCompent<Node>(group));
    const auto request = [this, messageID](const std::string&) { Send(messageID, {building}); };
    RegistBtnAndClick(&upgrade.button->GetNode(), request);
    if (isRepeated) upgrade.RepeatWhileHeld(request);
}

void UIServiceUpgrade_Bath::Active() {
    UIPage::Active();
    using namespace GameMessageDefine;
    // Coins are listened to as well, so that the price buttons are drawn again when the balance
    // changes.
    Listen(&UIServiceUpgrade_Bath::OnUpgrade, {UpgradeServiceIncomeFeeLvReply, UpgradeServiceMaxServiceLvReply,
                                               UpgradeServiceCDLvReply, BroadcastFinishModifyCoin});
}

void UIServiceUpgrade_Bath::Refresh() {
    building = Data<int>(building);
    bonusFeast->SetActive(false);  // the page was closed over it, or over the list
    levelList->SetActive(false);
    pageObject->Find("hold_tip")->SetActive(GuideManager::Instance().ForceGuideFinished());
    turn.Show(building);
    InitCompent(false);
}

void UIServiceUpgrade_Bath::OnUpgrade(const Message& message) {
    // Only an income upgrade moves the level band, so only its reply may play the band effects.
    InitCompent(message.messageID == GameMessageDefine::UpgradeServiceIncomeFeeLvReply);
}

void UIServiceUpgrade_Bath::GoTo(int otherBuilding) {
    // Invalid_Int means there is no building on that side, and the page stays as it is.
    if (otherBuilding == Const::Invalid_Int) return;
    building = otherBuilding;
    turn.Show(building);
    InitCompent(false);
    TAManager::TAUserSet();
}

void UIServiceUpgrade_Bath::InitCompent(bool isUpgraded) {
    ModelService& service = Service();
    const bath_buildupCell& cell = service.Cell();
    // Each upgrade has its own cap: with a seatnumber of 4, a maxServiceQueue of 3 shows a price
    // and 4 shows the maximum.
    service.inComeLv < cell.pricelvmax ? inCome.ShowPrice(service.GetUpgradeIncomeFee()) : inCome.ShowMax();
    service.maxServiceQueue < cell.seatnumber ? seat.ShowPrice(service.GetUpgradeMaxServiceFee()) : seat.ShowMax();
    service.cdLv < cell.efficiencylvmax ? speed.ShowPrice(service.GetUpgradeCDLvFee()) : speed.ShowMax();
    ShowFigures(service);
    ShowBand(service, isUpgraded);
}

void UIServiceUpgrade_Bath::ShowFigures(const ModelService& service) {
    // A ratio other than 1 means a speed buff is running; then the fixed showMaxPerMinuCD stands
    // in place of the service's own rate.
    const bool isSpedUp = BathPlayer().buffData.buffRatioCDSpeedAdd() != 1;
    txtTitle->SetText(service.name);
    txtInCome->SetText(service.inCome.GetDisPlay());
    txtSeat->SetText(fmt::format("{}/{}", service.maxServiceQueue, service.Cell().seatnumber));
    txtQueue->SetText(std::to_string(service.currWaitQueue()));
    txtCD->SetText(FormatText(transCD, {isSpedUp ? GameConst::showMaxPerMinuCD : service.serviceCDPerMinu}));
    txtUpgradeName->SetText(FormatText(transUpgradeName, {service.name}));
    txtUpgradeInfo->SetText(FormatText(transUpgradeInfo, {service.name}));
}

// Draws the way from the end of the band before to the first level of the next one. With bands
// ending at 10 and 25 and a cap of 100, level 11 gives (11 - 10) / (26 - 10), or 1/16. The band
// that ends at the cap has no level after it, so its bar is full at the cap itself.
void UIServiceUpgrade_Bath::ShowBand(const ModelService& service, bool isUpgraded) {
    const int level = service.inComeLv;
    const auto band = GlobalData().logicTableBathBuildUpInfo->GetLevelInfo(building, level);
    // Without a band the texts and the bar keep what they showed before.
    if (!band.cell) return;
    const int before = band.preCell ? band.preCell->lvmax : 0;
    const int next = band.cell->lvmax < service.Cell().pricelvmax ? band.cell->lvmax + 1 : band.cell->lvmax;
    process.Show(float(level - before) / float(next - before), level, next);
    // This is the factor still to be won; in the last band it is the present one.
    txtProfit->SetText("x" + MinerBigInt::ToDisplay((band.nextCell ? band.nextCell : band.cell)->profitnext));
    txtZoneName->SetText(service.zoneName);
    txtZoneDesc->SetText(service.zoneDesc);
    if (isUpgraded) process.PlayProcessEff();
    // Level before + 1 is the first of this band, level 11 in the example above. The very first
    // band has no preCell and is not celebrated.
    if (isUpgraded && band.preCell && level == before + 1)
        PlayRankAnim("x" + MinerBigInt::ToDisplay(band.cell->profitnext));
    imgZone->SetSprite(band.cell->icon);
}

// The icon of a new band jumps into its place, and its factor is celebrated, by the guests outside too.
void UIServiceUpgrade_Bath::PlayRankAnim(const std::string& factor) {
    bonusFeast->Find("factor")->Get<Text>()->SetText(factor);
    // Switching off first makes the effect start again if it is still on from the last band.
    bonusFeast->SetActive(false);
    bonusFeast->SetActive(true);
    Figure::CheerFor(BathSceneEffectTagManager::GetInstance().GetEffectTagPos(building));
    constexpr float seconds = 0.1f;
    Node& icon = imgZone->GetNode();
    // Shrinks to a tenth and grows back, 0.1 seconds each. The lambda refers to the node itself,
    // which outlives this call.
    Tween::Scale(icon, Vec3(0.1f), seconds).OnComplete([&icon] { Tween::Scale(icon, Vec3(1), seconds); });
}

void UIServiceUpgrade_Bath::OnClickClose() {
    TAManager::TAUserSet();
    PageMgr::ClosePage(this);
}
