#include "ui/bath/UIOverview_Bath.h"

#include <algorithm>

#include "bath/ModelBathHouseS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelServiceS.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/BathTaskModule.h"
#include "ui/PageMgr.h"

void UIOverview_Bath::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    RegistBtnAndClick("Button_close", [this] { PageMgr::ClosePage(this); });
    TxtBatherInCome = RegistCompent<Text>("info_group/jindutiao1bg/content/Text");
    TxtBatherNum = RegistCompent<Text>("info_group/jindutiao2bg/content/Text");
    TxtLockerRate = RegistCompent<Text>("info_group/jindutiao4bg/Text");
    TxtSumCashierEfficiency = RegistCompent<Text>("info_group/jindutiao5bg/content/Text");
    SRGrid = RegistCompent<ScrollRect>("Scroll View");
}

void UIOverview_Bath::Active() {
    UIPage::Active();
    RefreshData();
    if (BathTaskModule::taskCell().tasktype == BathTask_Enum::OpenUIOverview)
        Send(GameMessageDefine::FinishTask, {int(BathTask_Enum::OpenUIOverview)});
}

void UIOverview_Bath::RefreshData() {
    BigInt inComePerBather;
    for (const BathServiceData& service : BathPlayer().GetBathStageData().GetServiceList())
        if (const ModelService* model = GlobalData().modelServiceS->GetModel(service.buildingID))
            inComePerBather += model->inCome.GetBigInt();
    TxtBatherInCome->SetText(BathCoin(inComePerBather).GetDisPlay());

    const ModelBathHouse& lockers = *GlobalData().modelBathHouseS->GetModel();
    const float lockerRate = std::min(float(lockers.currServiceQueue) / float(lockers.maxServiceQueue), 1.0f) * 100;
    TxtBatherNum->SetText(GetL10NString("efficiencynum", lockers.serviceCDPerMinu));
    TxtLockerRate->SetText(FormatValue(lockerRate).ToText("0.00") + " %");

    float sumCashierEfficiency = 0;
    ModelCheckOutS& counters = *GlobalData().modelCheckOutS;
    for (int i = 0; i < counters.GetCount(); i++) sumCashierEfficiency += counters.GetModel(i)->serviceCDPerMinu;
    TxtSumCashierEfficiency->SetText(GetL10NString("efficiencynum", sumCashierEfficiency));
    RefreshGrid();
}

// One row a service. The least and the most profitable are marked; with equal ones, the last and the first.
void UIOverview_Bath::RefreshGrid() {
    const std::vector<BathServiceData>& services = BathPlayer().GetBathStageData().GetServiceList();
    const Node& rows = SRGrid->Content()->GetNode();
    BigInt lowest, highest;  // 0: none yet
    Node *bad = nullptr, *good = nullptr;
    for (int i = 0; i < rows.ChildCount(); i++) {
        Node& row = *rows.Child(i);
        row.SetActive(i < int(services.size()));
        if (!row.ActiveSelf()) continue;
        const ModelService& model = *GlobalData().modelServiceS->GetModel(services[size_t(i)].buildingID);
        row.Find("txt")->Get<Text>()->SetText(fmt::format(
            "{} {}\n{} {}\n{} {}", GetL10NString("overview_info1"), model.inCome.GetDisPlay(),
            GetL10NString("overview_info2"), GetL10NString("efficiencynum", model.inComePerMin.GetDisPlay()),
            GetL10NString("overview_info3"),
            GetL10NString("efficiencynum", model.serviceCDPerMinu * float(model.maxServiceQueue))));
        row.Find("bad")->SetActive(false);
        row.Find("good")->SetActive(false);
        const BigInt& profit = model.inComePerMin.GetBigInt();
        if (lowest == 0 || lowest >= profit) lowest = profit, bad = row.Find("bad");
        if (highest == 0 || highest < profit) highest = profit, good = row.Find("good");
    }
    if (services.size() < 2) return;
    bad->SetActive(true);
    good->SetActive(true);
}
