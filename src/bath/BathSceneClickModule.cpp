/*
 * Opens the page that belongs to a tapped building and runs the vending machine in a cycle. A
 * countdown ends, VendingCDFinishCB fixes the reward and shows the coin object, and a tap on it
 * pays out, hides it and starts the countdown again. Init creates the countdown and finds the
 * object that these handlers use, and time passes only while CouldRun() holds.
 */
#include "bath/BathSceneClickModule.h"

#include "bath/BathFormulas.h"
#include "bath/ModelCommond.h"
#include "bath/ModelPermanentBuff.h"
#include "bath/ModelServiceS.h"
#include "bath/SceneObjects.h"
#include "bath/SceneStaticData.h"
#include "config/bath/bath_globalConfig.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/UIBathGateUpgrade_Bath.h"
#include "ui/bath/UIBathHouseUpgrade_Bath.h"
#include "ui/bath/UICheckOut_Bath.h"
#include "ui/bath/UICreateService_Bath.h"
#include "ui/bath/UIServiceDecorationNew_Bath.h"
#include "ui/bath/UIServiceUpgrade_Bath.h"
#include "ui/PageMgr.h"

void BathSceneClickModule::Init() {
    Listen(&BathSceneClickModule::OnBathSceneClicked, {GameMessageDefine::BathSceneClicked});
    const bath_globalConfig& settings = bath_globalConfig::getInstace();
    // A first run gets its own first wait; the later waits, set in OnClickReward, are
    // Vendingmachine_cd for everybody. Settings are in seconds and the countdown in milliseconds,
    // so 60 becomes 60000.
    const int seconds = BathPlayer().isFirstRunGame ? settings.Vendingmachine_fristmoney : settings.Vendingmachine_cd;
    vendingCD = vendingCDs.AddCD(seconds * 1000, nullptr, [this](IntCD&, IVoidParam*) { VendingCDFinishCB(); });
    vendingCDs.Run();
    vendingGo = &RequiredObject(settings.Vendingmachine_money);
    vendingGo->SetActive(false);
}

void BathSceneClickModule::Release() { vendingCDs.Release(); }

void BathSceneClickModule::Tick(int deltaTimeMS) {
    if (CouldRun()) vendingCDs.Tick(deltaTimeMS);
}

void BathSceneClickModule::OnBathSceneClicked(const BathSceneClicked& click) {
    // The room in sight above the decorations is there to be looked at.
    if (const UIPage* page = PageMgr::GetPage<UIServiceDecorationNew_Bath>(); page && page->isActive()) return;
    switch (click.clickedType) {
        case BathClickedType::Service:
            // Without a model the service does not exist yet, so the page that creates one opens
            // instead of the upgrade page.
            if (GlobalData().modelServiceS->GetModel(int(click.building)))
                PageMgr::ShowPage<UIServiceUpgrade_Bath>(int(click.building));
            else
                PageMgr::ShowPage<UICreateService_Bath>();
            break;
        case BathClickedType::CheckOut:
            PageMgr::ShowPage<UICheckOut_Bath>();
            break;
        case BathClickedType::BathHouse:
            PageMgr::ShowPage<UIBathHouseUpgrade_Bath>();
            break;
        case BathClickedType::BathPool:
            PageMgr::ShowPage<UIBathGateUpgrade_Bath>();
            break;
        case BathClickedType::CleckReward:
            OnClickReward();
            break;
    }
}

void BathSceneClickModule::VendingCDFinishCB() {
    // The amount is fixed when the countdown ends: an income of 100 and a factor of 5 give 500,
    // which the vending buff then scales. Income that rises later does not change a coin that
    // already waits.
    const BigInt coins =
        GlobalData().modelCommond->inCome.GetBigInt() * bath_globalConfig::getInstace().Vendingmachine_moneynumber;
    vendingReward.SetCoin(
        BathFormulas::Scaled(coins, GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::Vending)));
    vendingGo->SetActive(true);
}

void BathSceneClickModule::OnClickReward() {
    constexpr int machine = int(BathBuilding::Vending);
    Send(GameMessageDefine::CollectVendingMachineReward);
    BathPlayer().WarpAddCoin(vendingReward.GetBigInt(), true);
    GlobalData().sceneStaticData->ShowFloatText(machine, 0, vendingReward.GetDisPlay());
    GlobalData().sceneStaticData->ShowEffCoin(machine, 0);
    // Cleared only after it was paid and displayed above, for both read vendingReward.
    vendingReward.SetCoin(0);
    vendingGo->SetActive(false);
    // Nothing else in this class restarts the countdown, so no new coin is prepared until the
    // waiting one is collected.
    vendingCD->ResetOrg(bath_globalConfig::getInstace().Vendingmachine_cd * 1000);
    vendingCD->Run();
}
