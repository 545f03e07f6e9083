#pragma once
#include <map>

#include "engine/Fields.h"
#include "framework/messages/BathMessages.h"
#include "framework/Singleton.h"

// Marks a collider of the stage as a building that can be tapped.
class BathSceneClickTag : public Component {
public:
    BathClickedType clickedType = BathClickedType::Service;
    BathBuilding building = BathBuilding::Gate;
    FIELDS(BathSceneClickTag, clickedType, building)
    void Start() override;
};

// Where the tapped buildings of the stage are: the tutorial points the camera at them.
class BathSceneClickTagManager : public Singleton<BathSceneClickTagManager> {
public:
    void AddTagTrans(int buildingID, Node* trans);  // throws on the second of a building; the first stays
    Node* GetTagTrans(int buildingID) const;
    Vec3 GetTagCenter(int buildingID) const;  // zero: there is none
    void Release() { buildingDict.clear(); }  // the stage is left

private:
    std::map<int, Ref<Node>> buildingDict;
};
