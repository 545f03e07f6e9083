/*
 * Presents a closed pen with its expected income and its price, and sends the request to open it.
 * Refresh computes the figures for the pen in the page's data and enables the button if the coins
 * suffice. The click checks the pen's state again, sends OpenNewLittleZoo and closes the page.
 */
#include "ui/zoo/UIBuildOpenPage.h"

#include "config/bath/globalConfig.h"
#include "config/zoo/buildupConfig.h"
#include "config/zoo/moneyConfig.h"
#include "config/zoo/sceneConfig.h"
#include "framework/SoundManager.h"
#include "ui/PageMgr.h"
#include "zoo/InComeModule.h"
#include "zoo/LittleZooModule.h"
#include "zoo/PlayerData.h"

void UIBuildOpenPage::Active() {
    ZooPage::Active();
    // Coins can change while the page is open, and the buy button has to follow.
    Listen(&UIBuildOpenPage::Refresh, {GameMessageDefine::BroadcastCoinOfPlayerDataMSSC});
}

void UIBuildOpenPage::Refresh() {
    const int littleZooID = Data<int>();
    const buildupCell& row = buildupConfig::getInstace().GetRow(littleZooID);
    const BigInt needCoin = LittleZooModule::AddNewPenguinLittleZooCoin(littleZooID);
    const Node& group = *pageObject->Find("UpButtonGroup");
    SetText(group, "TitleText", GetL10NString(row.buildname));
    SetSprite(group, "TouristIcon", row.icon);
    // A temporary record describes the pen as if it were open, so that its income can be shown
    // before the purchase.
    const PenguinLittleZooModuleData opened{row.scene, littleZooID, 1, 0, row.defaultnum};
    const BigInt income =
        InComeModule::PerMinute(InComeModule::CalcPerTimeLittleZooIncomeCoin(opened, 0), row.goldgettime);
    SetText(group, "GameObject/RewardText", MinerBigInt::ToDisplay(income) + GetL10NString("Ui_Text_67"));
    const sceneCell& scene = sceneConfig::getInstace().GetRow(SavedZoo().currSceneID);
    SetSprite(group, "GameObject/RewardIcon", moneyConfig::getInstace().GetRow(scene.moneyid).moneyicon);
    SetText(group, "AdvertPalyButton/NeedNumText", MinerBigInt::ToDisplay(needCoin));
    SetClick(
        group, "AdvertPalyButton", [this, littleZooID] { OnClickAddLittleZoo(littleZooID); }, needCoin <= Coins());
}

void UIBuildOpenPage::OnClickAddLittleZoo(int littleZooID) {
    const PenguinLittleZooModuleData* pen = FindLittleZoo(littleZooID);
    // A pen that isn't found or is already above level 0 is refused, so a further click after the
    // opening sends nothing.
    if (!pen || pen->level > 0) return;
    Send(GameMessageDefine::OpenNewLittleZoo, {littleZooID});
    if (SoundManager* sound = SoundManager::GetInstance()) sound->PlaySound(globalConfig::getInstace().BuildOpenMusic);
    PageMgr::ClosePage(this);
}
