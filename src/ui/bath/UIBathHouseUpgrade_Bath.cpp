/*
 * Fills the shared level page with the service level of the bath house and adds two figures: the
 * limit of the service queue and its current length. The base class draws level, bar and price and
 * then calls ShowMore, so both figures are renewed with each redraw.
 */
#include "ui/bath/UIBathHouseUpgrade_Bath.h"

#include "bath/ModelBathHouseS.h"
#include "config/bath/bath_houseConfig.h"
#include "engine/ui/Text.h"

UIBathHouseUpgrade_Bath::UIBathHouseUpgrade_Bath()
    : UIBathHouseLevelPage("UIPrefab/Bath/UILocker_Bath",
                           {"upgrade_group/seat_up", GameMessageDefine::UpgradeBathHouseMaxServiceLv,
                            GameMessageDefine::UpgradeBathHouseMaxServiceLvReply}) {}

void UIBathHouseUpgrade_Bath::Attach() {
    UIBathHouseLevelPage::Attach();
    txtNumMaxService = RegistCompent<Text>("info_group/seattotal/number");
    txtNumWait = RegistCompent<Text>("info_group/seated/number");
}

void UIBathHouseUpgrade_Bath::Active() {
    UIBathHouseLevelPage::Active();
    // These ids differ from levels.reply, so OnUpgrade redraws the page without playing the level
    // effect.
    Listen(&UIBathHouseUpgrade_Bath::OnUpgrade,
           {GameMessageDefine::BatherApplyBathHouseReply, GameMessageDefine::BatherApplyFinishBathHouseReply,
            GameMessageDefine::BatherWaitOnTopApplyBathHouseReply});
}

int UIBathHouseUpgrade_Bath::Level(const ModelBathHouse& house) const { return house.numServiceLv; }
// The row count of the table is the top level.
int UIBathHouseUpgrade_Bath::MaxLevel() const { return bath_houseConfig::getInstace().RowNum; }
BathCoin UIBathHouseUpgrade_Bath::Fee(const ModelBathHouse& house) const { return house.GetUpgradeNumServiceLvFee(); }

void UIBathHouseUpgrade_Bath::ShowMore(const ModelBathHouse& house) {
    txtNumMaxService->SetText(std::to_string(house.maxServiceQueue));
    txtNumWait->SetText(std::to_string(house.currServiceQueue));
}
