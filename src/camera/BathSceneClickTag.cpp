/*
 * Registers tagged nodes by building id when they start, so that other code can find a building's
 * node or centre.
 */
#include "camera/BathSceneClickTag.h"

#include <stdexcept>

#include "engine/Node.h"

void BathSceneClickTag::Start() { BathSceneClickTagManager::GetInstance().AddTagTrans(int(building), &GetNode()); }

void BathSceneClickTagManager::AddTagTrans(int buildingID, Node* trans) {
    // The lookup creates an empty entry for a new id, so a filled one means a duplicate.
    Ref<Node>& known = buildingDict[buildingID];
    if (known) throw std::invalid_argument(fmt::format("building {} has two tags: {}", buildingID, trans->Path()));
    known = trans;
}

Node* BathSceneClickTagManager::GetTagTrans(int buildingID) const {
    const auto found = buildingDict.find(buildingID);
    return found == buildingDict.end() ? nullptr : found->second.Get();
}

Vec3 BathSceneClickTagManager::GetTagCenter(int buildingID) const {
    const Node* trans = GetTagTrans(buildingID);
    const Node* centre = trans ? trans->Find("centerPoint") : nullptr;
    // The origin stands for both a missing tag and a tag without a centre child.
    return centre ? centre->Position() : Vec3(0);
}
