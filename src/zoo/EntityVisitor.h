#pragma once
#include <map>
#include <string>

#include "framework/EntityWalker.h"

enum class VisitorState {
    GotoZooEntry = 1,
    EntryQueue,
    StayFirstPosInEntryQueue,
    ChoseLittleZoo,
    EnterLittleZooApply,
    StayWaitSeat = 7,
    StayVisitSeat,
    LeaveZooEntryQueueFull = 10,
    LeaveNonLittleZoo,
    GotoStartOfExitGateEntryPath = 13,
    GotoExitGateEntryQueue,
    LeaveFromZooEntry,
    GotoParking,
    GotoGroundParking,
};

struct npcactionCell;

// A visitor of the zoo: a pooled entity that its states lead from car to car. They hand on what they know in its
// fields.
class EntityVisitor : public EntityWalker {
public:
    static ObjectPool<EntityVisitor> pool;
    EntityVisitor();

    int zooEntryID = 0;                    // its ticket window
    int indexInZooEntryQueue = 0;          // its place there, 0: the head
    int numOfZooEntryQueueForwardOne = 0;  // steps that it owes the queue
    int stayBuildingID = 0;                // the pen or building where it stands
    int stayGroupID = 0;                   // the group of that pen
    bool isApproveVisitSeat = false;
    int indexInVisitQueue = 0;  // its seat at the pen
    int ExitGateEntryID = 0;    // the same at the exit gates
    int indexInExitGateEntryQueue = 0;
    int numOfExitGateQueueForwardOne = 0;
    int groundParkingGroupID = 0;  // the space of its car
    int groundParkingIdx = 0;

    void Active() override;
    void Reset();  // it has seen nothing yet

    void InitAnim();                        // for its present model
    const npcactionCell& PlayActionAnim();  // something that it likes to do
    void PlayActionAnim(std::string_view clip) { anim.Play(clip); }

    // Start a walk at its own speed; with isMoveToBegin it is put on the first point. They throw for a way that there
    // is not.
    void GotoStartOfPath(const std::string& pathName);
    void GodownPath(const std::string& pathName, bool isMoveToBegin);
    void GodownReversePath(const std::string& pathName);
    void GodownPath(const std::vector<Vec3>& path, bool isMoveToBegin);

    // The way between two buildings of any scene; null: there is none.
    static const std::string* GetPath(int startID, int endID);

    void RecordVisitedLittleZoo(int groupID, int littleZooID);
    bool HasVisited(int groupID, int littleZooID) const;

    // Nobody calls these yet.
    void TickAnim();  // it walks while it is on its way, and else stands

private:
    void PlayWalk() override;
    std::map<int, std::vector<int>> visitedGroupMap;  // pens by group
    std::vector<float> animWeight;                    // of each row of npcactionConfig, for this model
};
