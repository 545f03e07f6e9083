/*
 * Keeps one particle effect for each building id, filled in as the tags start, and switches the
 * effects together with the staff's hurry. Play and stop may be repeated, since each effect is
 * asked first whether it is playing. Release ends the hurry as well, then empties the list.
 */
#include "bath/BathSceneEffectTag.h"

#include "bath/ModelServiceS.h"
#include "bath/Staff.h"
#include "shell/GlobalDataManager.h"

void BathSceneEffectTag::Start() { BathSceneEffectTagManager::GetInstance().AddTag(int(building), &GetNode()); }

void BathSceneEffectTagManager::AddTag(int buildingID, Node* owner) {
    const auto [tag, isNew] = buildingDict.try_emplace(buildingID);
    if (isNew) tag->second.Init(owner);
}

void BathSceneEffectTagManager::PlayEffect() {
    Staff::Hurry(true);
    for (auto& [building, effect] : buildingDict) {
        // The counter has no need of a service model; any other building without one keeps its
        // effect off.
        const bool isOpen =
            building == int(BathBuilding::CheckOutCounter) || GlobalData().modelServiceS->GetModel(building);
        if (isOpen && !effect.IsPlaying()) effect.Play();
    }
}

void BathSceneEffectTagManager::StopEffect() {
    Staff::Hurry(false);
    for (auto& [building, effect] : buildingDict)
        if (effect.IsPlaying()) effect.Stop();
}

Vec3 BathSceneEffectTagManager::GetEffectTagPos(int buildingId) const {
    const auto tag = buildingDict.find(buildingId);
    return tag != buildingDict.end() && tag->second.owner ? tag->second.owner->Position() : Vec3(0);
}

void BathSceneEffectTagManager::Release() {
    Staff::Hurry(false);
    for (auto& [building, effect] : buildingDict) effect.Release();
    buildingDict.clear();
}
