/*
 * Leads from a room to the one before and after it in the stage's list. Show finds both neighbours
 * and disables a button that has none; the dots are refreshed only if SetPagePoint has given the
 * first one.
 */
#include "ui/bath/ServiceTurn.h"

#include <algorithm>

#include "bath/ModelServiceS.h"
#include "engine/ui/Button.h"
#include "shell/GlobalDataManager.h"

void ServiceTurn::SetPagePoint(Node& first) { goPagePointDict[int(GameConst::firstServiceBuilding)] = &first; }

void ServiceTurn::Show(int building) {
    const auto& services = BathPlayer().GetBathStageData().GetServiceList();
    const auto here = std::ranges::find(services, building, &BathServiceData::buildingID);
    // In a list of 1001, 1002 and 1003, room 1001 has no predecessor and 1002 as successor. A
    // building that isn't in the list gets neither.
    preService = here == services.end() || here == services.begin() ? Const::Invalid_Int : (here - 1)->buildingID;
    nextServce = here == services.end() || here + 1 == services.end() ? Const::Invalid_Int : (here + 1)->buildingID;
    btnPre->SetInteractable(preService != Const::Invalid_Int);
    btnNext->SetInteractable(nextServce != Const::Invalid_Int);
    if (!goPagePointDict.empty()) RefreshPagePoint(building);
}

void ServiceTurn::RefreshPagePoint(int building) {
    const Node& first = *goPagePointDict.at(int(GameConst::firstServiceBuilding));
    // The lookup with [] creates an empty entry for a new room, which the copy fills at once.
    for (const BathServiceData& service : BathPlayer().GetBathStageData().GetServiceList())
        if (!goPagePointDict[service.buildingID]) goPagePointDict[service.buildingID] = first.Clone(first.Parent());
    std::erase_if(goPagePointDict, [&](const auto& point) {
        const auto& [service, dot] = point;
        // The first room needs a model in every stage, or its dot, the pattern for the copies,
        // would go too.
        if (GlobalData().modelServiceS->GetModel(service)) {
            dot->Find("bai")->SetActive(service != building);
            dot->Find("huang")->SetActive(service == building);
            return false;
        }
        dot->SetActive(false);  // of an earlier stage
        dot->Destroy();
        return true;
    });
}
