#pragma once
#include <memory>
#include <unordered_map>
#include <vector>

#include "bath/ModelService.h"
#include "engine/Node.h"
#include "shell/BathStageData.h"

// The built service rooms of the stage, in the order of building, and the scene objects that belong to each room.
class ModelServiceS {
public:
    int currLastBuilding = 0;

    void Init();
    void Release();
    bool AddModel(int buildingID);                 // from the save; false: it has no record
    ModelService* GetModel(int buildingID) const;  // null: not built
    const std::vector<std::unique_ptr<ModelService>>& GetAllModel() const { return models; }
    static BathCoin GetCreateServiceFee(int buildingID);

    // What shows while a seat serves, and what shows once the seat exists.
    Node* GetServiceNPC(int building, int idx) const { return Object(building, &Objects::serviceNPC, idx); }
    Node* GetCreateNPC(int building, int idx) const { return Object(building, &Objects::createNPC, idx); }
    Node* GetDecorationRoot(int building, int decoration) const {
        return Object(building, &Objects::decorationRoot, decoration);
    }
    std::vector<Node*> DecorationPlaces(int building, int decoration) const;  // one, or one in each cabin
    void DisplayServiceBuilding(int buildingID);
    void DisplayNPC(int building, int count);
    void DisplayDecoration(const BathServiceData& serviceData);
    void ChangeDecoration(int building, int decoration);  // when the level just reached brings a new look
    void DisplayDecorationWhenAddMaxServiceQueue(const BathServiceData& serviceData);

    // The next room for a bather: the one with the fewest waiting or on their way, else the lower id; null: none is
    // left.
    ModelService* ChooseHoldModle(const std::vector<int>& holdBuildingList) const;
    bool CouldShowDecorationRedPoint() const;

private:
    using NodeList = std::vector<Ref<Node>>;
    struct Objects {
        NodeList serviceNPC, createNPC, decorationRoot;
        NodeList showObjList, hideObjList;  // switched when the room is built
    };
    Node* Object(int building, NodeList Objects::*list, int idx) const;
    static NodeList FindSeatObjects(const std::string& mark);
    void AddServiceDisplay(int buildingID);

    std::vector<std::unique_ptr<ModelService>> models;
    std::unordered_map<int, Objects> objects;
};
