#pragma once
#include "shell/LogicTables.h"
#include "ui/bath/ServiceTurn.h"
#include "ui/bath/UpgradeParts.h"
#include "ui/UIPage.h"

class ModelService;

// Sells the upgrades of one service area, whose building id it is shown with; arrows lead to the others of the stage.
// Its info button opens the list of level bands.
class UIServiceUpgrade_Bath final : public UIPage {
public:
    UIServiceUpgrade_Bath();
    void Attach() override;
    void Active() override;
    void Refresh() override;

private:
    void RegistAllCompent();
    void RegistUpgrade(PriceButton& upgrade, const std::string& group, MessageId<SetDetailValueOfPlayerData> messageID,
                       bool isRepeated);
    void InitCompent(bool isUpgraded);
    void ShowFigures(const ModelService& service);
    void ShowBand(const ModelService& service, bool isUpgraded);
    void PlayRankAnim(const std::string& factor);
    void GoTo(int otherBuilding);
    void OnClickClose();
    void OnUpgrade(const Message& message);
    ModelService& Service() const;

    int building = 0;
    ServiceTurn turn;
    PriceButton inCome, seat, speed;
    Text *txtTitle = nullptr, *txtInCome = nullptr, *txtSeat = nullptr, *txtQueue = nullptr, *txtCD = nullptr;
    Text *txtUpgradeName = nullptr, *txtUpgradeInfo = nullptr;
    std::string transCD, transUpgradeName, transUpgradeInfo;
    Text *txtZoneName = nullptr, *txtZoneDesc = nullptr, *txtProfit = nullptr;
    Image* imgZone = nullptr;
    LevelBar process;
    Node* bonusFeast = nullptr;  // plays when it is switched on

    // The list of level bands: one cell for each, after a cell with the icon of the first
    void RegistInfoList();
    void OnClickInfo();
    void FullInfoList(const LogicTableBathBuildUpInfo::LevelInfo& band, int level);
    Node *levelList = nullptr, *infoCells = nullptr;
    Text* txtInfoTitle = nullptr;
    std::string transInfoTitle;
    std::vector<Node*> goInfoList;
};
