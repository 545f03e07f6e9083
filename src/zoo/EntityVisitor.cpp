/*
 * Gives a pooled visitor its states, its fresh start, its walks and its clips. The constructor
 * adds the states once per object, while Active clears the fields at each new use. PlayActionAnim
 * draws from the weights that InitAnim has filled, so InitAnim has to run first for the present
 * model. Walks by path name fetch their points from PathManager and hand them to the walker.
 */
#include "zoo/EntityVisitor.h"

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "config/zoo/npcactionConfig.h"
#include "config/zoo/pathConfig.h"
#include "engine/Animation.h"
#include "framework/Const.h"
#include "framework/Math_F.h"
#include "zoo/LittleZooModule.h"
#include "zoo/PathManager.h"
#include "zoo/VisitorStates.h"

ObjectPool<EntityVisitor> EntityVisitor::pool;

EntityVisitor::EntityVisitor() {
    AddEntryStates(*this);
    AddPenStates(*this);
    AddLeaveStates(*this);
    AddRestingStates(*this);
}

void EntityVisitor::Active() {
    EntityWalker::Active();
    Reset();
}

// Indices get Invalid_Int and not 0, because 0 is a real place, the head of a queue. Emptying
// visitedGroupMap matters for a reused object: an old entry would make RecordVisitedLittleZoo
// throw.
void EntityVisitor::Reset() {
    indexInZooEntryQueue = zooEntryID = stayBuildingID = stayGroupID = indexInVisitQueue = Const::Invalid_Int;
    ExitGateEntryID = indexInExitGateEntryQueue = Const::Invalid_Int;
    numOfZooEntryQueueForwardOne = numOfExitGateQueueForwardOne = 0;
    isApproveVisitSeat = false;
    visitedGroupMap.clear();
}

void EntityVisitor::InitAnim() {
    anim.Init(mainSceneObject.Get());
    const Animation* clips = mainSceneObject->GetInChildren<Animation>(true);
    animWeight.clear();
    // Each row gets a weight, even 0 for a clip that the model lacks, since PlayActionAnim uses
    // the index in animWeight as the row in AllData. Leaving a row out would shift all those after
    // it.
    for (const auto& [key, action] : npcactionConfig::getInstace().AllData)
        animWeight.push_back(clips && clips->Has(action.actionname) ? float(action.weight) : 0);
}

const npcactionCell& EntityVisitor::PlayActionAnim() {
    // A negative pick falls back to row 0.
    const int index = std::max(0, Math_F::PickWeighted(animWeight));
    const npcactionCell& action = npcactionConfig::getInstace().AllData[size_t(index)].second;
    PlayActionAnim(action.actionname);
    return action;
}

void EntityVisitor::PlayWalk() { PlayActionAnim(globalConfig::getInstace().VisitorWalk); }

void EntityVisitor::TickAnim() {
    const globalConfig& settings = globalConfig::getInstace();
    const std::string& clip = followPath.IsRunning() ? settings.VisitorWalk : settings.VisitorIdle;
    if (anim.GetLastAnimName() != clip) PlayActionAnim(clip);
}

void EntityVisitor::GotoStartOfPath(const std::string& pathName) {
    WalkTo(PathManager::GetInstance().GetPath(pathName).front());
}

void EntityVisitor::GodownPath(const std::string& pathName, bool isMoveToBegin) {
    GodownPath(PathManager::GetInstance().GetPath(pathName), isMoveToBegin);
}

void EntityVisitor::GodownReversePath(const std::string& pathName) {
    const std::vector<Vec3>& path = PathManager::GetInstance().GetPath(pathName);
    // The points are copied in reverse order, so the path that PathManager keeps stays as it is.
    WalkAlong({path.rbegin(), path.rend()});
}

void EntityVisitor::GodownPath(const std::vector<Vec3>& path, bool isMoveToBegin) {
    // An empty path throws here, before the visitor is moved.
    if (isMoveToBegin) SetPosition(path.at(0));
    Walk(path);
}

const std::string* EntityVisitor::GetPath(int startID, int endID) {
    // Both ids are mapped before the search, as the rows are compared by ids of the first scene.
    // Direction counts: a row from 3 to 5 does not answer for 5 to 3.
    startID = LittleZooModule::MapToFirstSceneLittleZooID(startID);
    endID = LittleZooModule::MapToFirstSceneLittleZooID(endID);
    for (const auto& [key, row] : pathConfig::getInstace().AllData)
        if (row.startid == startID && row.endid == endID) return &row.path;
    return nullptr;
}

void EntityVisitor::RecordVisitedLittleZoo(int groupID, int littleZooID) {
    // A second record of the same pen throws before anything is stored, so a group lists each pen
    // once.
    if (HasVisited(groupID, littleZooID))
        throw std::invalid_argument(fmt::format("{} 重复记录观光 {}", entityID, littleZooID));
    visitedGroupMap[groupID].push_back(littleZooID);
}

bool EntityVisitor::HasVisited(int groupID, int littleZooID) const {
    const auto group = visitedGroupMap.find(groupID);
    return group != visitedGroupMap.end() && std::ranges::find(group->second, littleZooID) != group->second.end();
}
