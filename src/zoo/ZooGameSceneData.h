#pragma once
#include <map>
#include <vector>

#include "framework/SimpleParticle.h"

// What belongs to the ticket windows in the scene.
struct EntryGateSenceData {
    std::vector<Vec3> entryGatesVector;
    std::vector<SimpleParticle> entryCoinSpList;
    std::vector<Ref<Node>> EntrySubscriptGB;  // their numbers
};

// Finds the objects of the loaded scene, and owns those of its pens and of the pieces of ground that came with them.
class ZooGameSceneData {
public:
    Ref<Node> camera;
    Ref<Node> littleZooParentNode;
    Ref<Node> giftBoxParentNode;
    Ref<Node> ParckingSencePos;
    Ref<Node> endNode;  // the exit gates
    EntryGateSenceData entryGateSenceData;
    std::vector<int> loadGroup;
    std::map<int, std::map<int, SimpleParticle>> visitSeatSpDict;  // coin effects by pen and seat

    void AddExtendLoadGroup(int groupID, Node* ground);  // throws when it is there, as does AddLoadLittleZoo
    bool IsExtendGroupContains(int groupID) const { return extendLoadGroup.contains(groupID); }
    void AddLoadLittleZoo(int littleZooID, Node* pen);
    void RemoveLoadLittleZoo(int littleZooID);
    Node* GetLittleZooTransform(int littleZooID) const;  // null: it isn't loaded

    void Release();  // the scene is left

    // Nobody calls these yet.
    int GetExtendLoadGroupCount() const { return int(extendLoadGroup.size()); }
    static Vec3 GetLittleZooFocusPoint(int littleZooID);
    static Vec3 GetParkingFocusPoint(int sceneID);
    static Vec3 GetEntryGateGroupFocusPoint(int sceneID);

private:
    std::map<int, Ref<Node>> extendLoadGroup, loadLittleZoo;
};
