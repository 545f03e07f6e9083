#pragma once
#include <map>

#include "engine/Fields.h"
#include "framework/messages/BathMessages.h"
#include "framework/SimpleParticle.h"
#include "framework/Singleton.h"

// Marks the root of a building's effect in the stage scene.
class BathSceneEffectTag : public Component {
public:
    BathBuilding building = BathBuilding::CheckOutCounter;
    FIELDS(BathSceneEffectTag, building)
    void Start() override;
};

// The buildings' effects: they play while the staff is sped up, and tell the camera where a building is.
class BathSceneEffectTagManager : public Singleton<BathSceneEffectTagManager> {
public:
    void AddTag(int buildingID, Node* owner);  // the first of a building stays
    void PlayEffect();
    void StopEffect();
    Vec3 GetEffectTagPos(int buildingId) const;  // zero: there is none
    void Release();

private:
    std::map<int, SimpleParticle> buildingDict;
};
