#pragma once
#include "ui/bath/UpgradeParts.h"
#include "ui/UIPage.h"

class ModelCheckOut;

// The check-out counters of the stage: faster ones, and one more.
class UICheckOut_Bath final : public UIPage {
public:
    UICheckOut_Bath() : UIPage("UIPrefab/Bath/UICheck_Bath", UIType::Fixed) {}
    void Attach() override;
    void Active() override;
    void Refresh() override { InitCompent(); }

private:
    struct CheckOutUIData {
        Node* goCell;
        Text *txtCD, *txtwait, *txtLv, *txtbuilding;
        std::string transCD;
        PriceButton upgrade;
    };
    void CreateCheckOutUIData();
    void InitCompent();
    void ShowCreate();
    void ShowCounter(const CheckOutUIData& cell, ModelCheckOut& counter, float efficiency) const;
    void OnClickCreateCheckOut();
    static void OnClickUpgradeCDLv(const std::string& buttonName);
    void OnReply() { InitCompent(); }
    void OnCreateCheckOutReply(const SetDetailValueOfPlayerData& message);

    std::vector<CheckOutUIData> checkOutUIDataList;  // by counter
    PriceButton create;
    Node* next = nullptr;  // frames the cell of the next counter while it can be had
    Text *txtCheckOutCD = nullptr, *txtNumCheckOut = nullptr, *txtCreateInfo = nullptr;
    std::string transCheckOutCD, orgCreateInfo;
};
