/*
 * Fits the shared level page of the bath house to the gate: it names the prefab, the button and
 * the messages, and reads level, limit and fee.
 */
#include "ui/bath/UIBathGateUpgrade_Bath.h"

#include "bath/ModelBathHouseS.h"
#include "config/bath/bath_passengersConfig.h"

UIBathGateUpgrade_Bath::UIBathGateUpgrade_Bath()
    : UIBathHouseLevelPage("UIPrefab/Bath/UIGate_Bath",
                           {"upgrade_group/efficiency_up", GameMessageDefine::UpgradeBathHouseCDLv,
                            GameMessageDefine::UpgradeBathHouseCDLvReply}) {}

// The same level that UpgradeBathPool tasks measure in BathTaskModule.
int UIBathGateUpgrade_Bath::Level(const ModelBathHouse& house) const { return house.cdLv; }
int UIBathGateUpgrade_Bath::MaxLevel() const { return bath_passengersConfig::getInstace().getCell(0)->lvmax; }
BathCoin UIBathGateUpgrade_Bath::Fee(const ModelBathHouse& house) const { return house.GetUpgradeCDLvFee(); }
