#pragma once
#include <map>

#include "config/bath/bath_superupgradeConfig.h"
#include "ui/UIPage.h"

struct BroadcastValueOfPlayerData;
struct PermanentBuffData;
class Button;
class Graphic;
class Image;

// Sells the permanent upgrades for diamonds: those of the whole house, then those of the rooms that stand.
class UIPermanentBuff_Bath final : public UIPage {
public:
    UIPermanentBuff_Bath() : UIPage("UIPrefab/Bath/UISuperupgrade_Bath", UIType::Fixed) { isSavePlayerData = true; }
    void Attach() override;
    void Active() override;
    void Refresh() override { InitCompent(); }

    static std::string FormatBuffVal(TypePermanentBuff buffType, float val);

private:
    struct UIModel {
        Node* go;
        Text *txtName, *txtDesc, *txtEffctive, *txtLV, *txtFee;
        Button* btn;
        Graphic* imgLVBG;
        Image* imgLvProcess;
        Node* goMaxLv;
    };
    void InitCompent();
    void LoadCell(bool isByBuilding);
    UIModel CreateGridCell(const std::string& key, const bath_superupgradeCell& row);
    static void RefreshGridCell(const UIModel& card, const bath_superupgradeCell& row, const PermanentBuffData& buff);
    void ScrollViewTo(int row);
    static void OnClickUpgrade(const std::string& buttonName);
    void OnUpgrade(const BroadcastValueOfPlayerData& message);

    Node *gridCellSeedGo = nullptr, *gridCellRoot = nullptr;
    std::map<int, UIModel> uiModelDict;  // by row
    int sceneID = 0;                     // the stage whose rooms the cards belong to
};
