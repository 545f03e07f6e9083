/*
 * Estimates the stage's income from three limits: arrivals, the payments that all counters can
 * take, and the seats of each room. RefreshIncomes stores the result in the rooms and here, then
 * announces it; InComeAt runs the same sum for other boosts and stores nothing. Both read rates
 * that the models keep, so those must be refreshed first.
 */
#include "bath/ModelCommond.h"

#include <algorithm>

#include "bath/BathFormulas.h"
#include "bath/ModelBathHouseS.h"
#include "bath/ModelCheckOutS.h"
#include "bath/ModelServiceS.h"
#include "framework/messages/BathMessages.h"
#include "shell/GlobalDataManager.h"

namespace {
// Customers a minute, of which no room gets more.
float Flow(float arrivals) {
    float payments = 0;
    for (const auto& counter : GlobalData().modelCheckOutS->GetModelDict()) payments += counter->serviceCDPerMinu;
    return std::min(payments, arrivals);
}
// A room with 3 seats at 2 customers a minute could serve 6; with a flow of 4 it is counted as 4.
BigInt PerMinute(const ModelService& room, const BigInt& inCome, float flow) {
    return BathFormulas::PerMinute(inCome, std::min(room.serviceCDPerMinu * float(room.maxServiceQueue), flow));
}
}  // namespace

void ModelCommond::RefreshIncomes() {
    const GlobalDataManager& data = GlobalData();
    const float flow = Flow(data.modelBathHouseS->GetModel()->serviceCDPerMinu);
    BigInt total;
    for (const auto& room : data.modelServiceS->GetAllModel()) {
        room->inComePerMin.SetCoin(PerMinute(*room, room->inCome.GetBigInt(), flow));
        total += room->inComePerMin.GetBigInt();
    }
    inComePerMin.SetCoin(total);
    inCome.SetCoin(total / 60);
    // Sent last, so that whoever reacts reads the new figures.
    Send(GameMessageDefine::BroadcastBathModifyInComePerMin);
}

BigInt ModelCommond::InComeAt(float incomeRatio, float passengerRatio) {
    const GlobalDataManager& data = GlobalData();
    const float flow = Flow(BathFormulas::ArrivalsPerMinute(data.modelBathHouseS->GetModel()->cdLv, passengerRatio));
    BigInt total;
    for (const auto& room : data.modelServiceS->GetAllModel())
        total += PerMinute(*room, room->InComeAt(incomeRatio), flow);
    return total / 60;
}
