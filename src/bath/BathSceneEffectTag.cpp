#include "bath/BathSceneEffectTag.h"

#include "bath/ModelServiceS.h"
#include "shell/GlobalDataManager.h"

void BathSceneEffectTag::Start() { BathSceneEffectTagManager::GetInstance().AddTag(int(building), &GetNode()); }

void BathSceneEffectTagManager::AddTag(int buildingID, Node* owner) {
    const auto [tag, isNew] = buildingDict.try_emplace(buildingID);
    if (isNew) tag->second.Init(owner);
}

void BathSceneEffectTagManager::PlayEffect() {
    for (auto& [building, effect] : buildingDict)
        if (building == int(BathBuilding::CheckOutCounter) || GlobalData().modelServiceS->GetModel(building))
            effect.Play();
}

void BathSceneEffectTagManager::StopEffect() {
    for (auto& [building, effect] : buildingDict)
        if (effect.IsPlaying()) effect.Stop();
}

Vec3 BathSceneEffectTagManager::GetEffectTagPos(int buildingId) const {
    const auto tag = buildingDict.find(buildingId);
    return tag != buildingDict.end() && tag->second.owner ? tag->second.owner->Position() : Vec3(0);
}

void BathSceneEffectTagManager::Release() {
    for (auto& [building, effect] : buildingDict) effect.Release();
    buildingDict.clear();
}
