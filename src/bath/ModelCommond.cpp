#include "bath/ModelCommond.h"

#include <algorithm>

#include "bath/BathFormulas.h"
#include "bath/ModelBathHouseS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelServiceS.h"
#include "shell/GlobalDataManager.h"

void ModelCommond::RefreshIncomes() {
    const GlobalDataManager& data = GlobalData();
    float payments = 0;
    for (const auto& counter : data.modelCheckOutS->GetModelDict()) payments += counter->serviceCDPerMinu;
    const float flow = std::min(payments, data.modelBathHouseS->GetModel()->serviceCDPerMinu);
    BigInt total;
    for (const BathServiceData& service : BathPlayer().GetBathStageData().GetServiceList()) {
        ModelService* model = data.modelServiceS->GetModel(service.buildingID);
        if (!model) continue;
        const float served = std::min(model->serviceCDPerMinu * float(model->maxServiceQueue), flow);
        model->inComePerMin.SetCoin(BathFormulas::PerMinute(model->inCome.GetBigInt(), served));
        total += model->inComePerMin.GetBigInt();
    }
    inComePerMin.SetCoin(total);
    inCome.SetCoin(total / 60);
    Send(GameMessageDefine::BroadcastBathModifyInComePerMin);
}
