#pragma once
#include <any>
#include <map>
#include <vector>

#include "engine/BigInt.h"
#include "engine/Vec.h"
#include "framework/messages/BuildinMessages.h"

// The messages of the zoo and of the cross-road game. What both games share with the bath house stands in
// BathMessages.h.

enum class ClickedType;
enum class EntityFuncType;
struct Animal;
struct EntryGate;
struct LittleZoo;

// The first state of a new visitor.
enum class VisitorStage { GotoZoo, GotoParking };

struct ShuttleVisitor {
    int entityID = 0;
    EntityFuncType entityFuncType{};
};

// Visitors come, and leave as they came. A groupID with an idx names a space of the ground parking.

// A car, ship or shuttle brings a visitor of this kind.
struct SpawnVisitorFromCar {
    VisitorStage stage{};
    EntityFuncType funcType{};
    template <class V>
    static void Fields(V& v) {
        v("stage", &SpawnVisitorFromCar::stage);
        v("funcType", &SpawnVisitorFromCar::funcType);
    }
};

struct SpawnVisitorFromGroundParking {
    VisitorStage stage{};
    EntityFuncType funcType{};
    int groupID = 0;
    int idx = 0;
    template <class V>
    static void Fields(V& v) {
        v("stage", &SpawnVisitorFromGroundParking::stage);
        v("funcType", &SpawnVisitorFromGroundParking::funcType);
        v("groupID", &SpawnVisitorFromGroundParking::groupID);
        v("idx", &SpawnVisitorFromGroundParking::idx);
    }
};

// Whom a shuttle is to carry away from the exit gate.
struct SpawnShuttle {
    std::vector<ShuttleVisitor> shuttleVisitorList{};
    template <class V>
    static void Fields(V& v) {
        v("shuttleVisitorList", &SpawnShuttle::shuttleVisitorList);
    }
};

// The space was taken, is free again, or its car may leave: the id tells.
struct MessageGroundParkingSpace {
    int groupID = 0;
    int idx = 0;
    template <class V>
    static void Fields(V& v) {
        v("groupID", &MessageGroundParkingSpace::groupID);
        v("idx", &MessageGroundParkingSpace::idx);
    }
};

struct AddGroundParkingReply {
    int groupID = 0;
    int idx = 0;
    template <class V>
    static void Fields(V& v) {
        v("groupID", &AddGroundParkingReply::groupID);
        v("idx", &AddGroundParkingReply::idx);
    }
};

struct VisitorWhereLeaveFromApply {
    int entityID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &VisitorWhereLeaveFromApply::entityID);
    }
};

struct VisitorWhereLeaveFromReply {
    int entityID = 0;
    bool isFromGround = false;
    int groupID = 0;
    int idx = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &VisitorWhereLeaveFromReply::entityID);
        v("isFromGround", &VisitorWhereLeaveFromReply::isFromGround);
        v("groupID", &VisitorWhereLeaveFromReply::groupID);
        v("idx", &VisitorWhereLeaveFromReply::idx);
    }
};

// The ticket windows of the entrance: entryID is the window. A visitor reserves a place at one of them, walks there,
// joins the queue, and pays when it is its head.

struct AddVisitorToEntryQueuePlaceHolderApply {
    int entityID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &AddVisitorToEntryQueuePlaceHolderApply::entityID);
    }
};

// Without a result all queues are full.
struct AddVisitorToEntryQueuePlaceHolderReply {
    bool result = false;
    int entityID = 0;
    std::string pathName{};
    int entryID = 0;
    template <class V>
    static void Fields(V& v) {
        v("result", &AddVisitorToEntryQueuePlaceHolderReply::result);
        v("entityID", &AddVisitorToEntryQueuePlaceHolderReply::entityID);
        v("pathName", &AddVisitorToEntryQueuePlaceHolderReply::pathName);
        v("entryID", &AddVisitorToEntryQueuePlaceHolderReply::entryID);
    }
};

struct AddVisitorToEntryQueueApply {
    int entityID = 0;
    int entryID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &AddVisitorToEntryQueueApply::entityID);
        v("entryID", &AddVisitorToEntryQueueApply::entryID);
    }
};

struct AddVisitorToEntryQueueReply {
    int entityID = 0;
    int indexInQueue = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &AddVisitorToEntryQueueReply::entityID);
        v("indexInQueue", &AddVisitorToEntryQueueReply::indexInQueue);
    }
};

// The head has passed: all others in the queue of the window move up.
struct BroadcastForwardOneStepInQueue {
    int entityID = 0;
    int entryID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &BroadcastForwardOneStepInQueue::entityID);
        v("entryID", &BroadcastForwardOneStepInQueue::entryID);
    }
};

struct GetEntryGateDataApply {
    int entityID = 0;
    int entryID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &GetEntryGateDataApply::entityID);
        v("entryID", &GetEntryGateDataApply::entryID);
    }
};

struct GetEntryGateDataReply {
    int entityID = 0;
    const EntryGate* entryGate = nullptr;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &GetEntryGateDataReply::entityID);
    }
};

struct EntryGateCheckInCDFinshedApply {
    int entityID = 0;
    int entryID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &EntryGateCheckInCDFinshedApply::entityID);
        v("entryID", &EntryGateCheckInCDFinshedApply::entryID);
    }
};

struct EntryGateCheckInCDFinshedReply {
    int entityID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &EntryGateCheckInCDFinshedReply::entityID);
    }
};

struct AddVisitorToEntryQueue {
    int entityID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &AddVisitorToEntryQueue::entityID);
    }
};

struct AddVisitorToEntryQueueResult {
    bool result = false;
    int entityID = 0;
    std::string pathName{};
    int indexInQueue = 0;
    int entryID = 0;
    template <class V>
    static void Fields(V& v) {
        v("result", &AddVisitorToEntryQueueResult::result);
        v("entityID", &AddVisitorToEntryQueueResult::entityID);
        v("pathName", &AddVisitorToEntryQueueResult::pathName);
        v("indexInQueue", &AddVisitorToEntryQueueResult::indexInQueue);
        v("entryID", &AddVisitorToEntryQueueResult::entryID);
    }
};

struct ZooEntryCDFinshed {
    int entryID = 0;
    int entityID = 0;
    bool isHead = false;
    template <class V>
    static void Fields(V& v) {
        v("entryID", &ZooEntryCDFinshed::entryID);
        v("entityID", &ZooEntryCDFinshed::entityID);
        v("isHead", &ZooEntryCDFinshed::isHead);
    }
};

// The pens: a visitor asks for the next one to see, then for a place before it.

// isFirstApply: it comes from the entrance.
struct VisitorGetRandomLittleZooApply {
    int entityID = 0;
    bool isFirstApply = false;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &VisitorGetRandomLittleZooApply::entityID);
        v("isFirstApply", &VisitorGetRandomLittleZooApply::isFirstApply);
    }
};

// Without a result it has seen them all.
struct VisitorGetRandomLittleZooReply {
    int entityID = 0;
    bool result = false;
    int groupID = 0;
    int littleZooID = 0;
    bool isCrossGroup = false;
    std::vector<int> crossLittleZooIDs{};
    template <class V>
    static void Fields(V& v) {
        v("entityID", &VisitorGetRandomLittleZooReply::entityID);
        v("result", &VisitorGetRandomLittleZooReply::result);
        v("groupID", &VisitorGetRandomLittleZooReply::groupID);
        v("littleZooID", &VisitorGetRandomLittleZooReply::littleZooID);
        v("isCrossGroup", &VisitorGetRandomLittleZooReply::isCrossGroup);
        v("crossLittleZooIDs", &VisitorGetRandomLittleZooReply::crossLittleZooIDs);
    }
};

struct VisitorGetVisitSeatApply {
    int entityID = 0;
    int groupID = 0;
    int littleZooID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &VisitorGetVisitSeatApply::entityID);
        v("groupID", &VisitorGetVisitSeatApply::groupID);
        v("littleZooID", &VisitorGetVisitSeatApply::littleZooID);
    }
};

struct VisitorGetVisitSeatReply {
    int entityID = 0;
    bool result = false;
    int littleZooID = 0;
    int idxOfQueue = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &VisitorGetVisitSeatReply::entityID);
        v("result", &VisitorGetVisitSeatReply::result);
        v("littleZooID", &VisitorGetVisitSeatReply::littleZooID);
        v("idxOfQueue", &VisitorGetVisitSeatReply::idxOfQueue);
    }
};

struct LittleZooData {
    int entityID = 0;
    int littleZooID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &LittleZooData::entityID);
        v("littleZooID", &LittleZooData::littleZooID);
    }
};

struct LittleZooDataReply {
    int entityID = 0;
    const LittleZoo* littleZoo = nullptr;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &LittleZooDataReply::entityID);
    }
};

struct VisitorVisitCDFinshed {
    int entityID = 0;
    int indexInVisitQueue = 0;
    int littleZooID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &VisitorVisitCDFinshed::entityID);
        v("indexInVisitQueue", &VisitorVisitCDFinshed::indexInVisitQueue);
        v("littleZooID", &VisitorVisitCDFinshed::littleZooID);
    }
};

struct VisitorVisitCDFinshedReply {
    int entityID = 0;
    int indexInVisitQueue = 0;
    int littleZooID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &VisitorVisitCDFinshedReply::entityID);
        v("indexInVisitQueue", &VisitorVisitCDFinshedReply::indexInVisitQueue);
        v("littleZooID", &VisitorVisitCDFinshedReply::littleZooID);
    }
};

struct WaitSeatToVisitSeat {
    int entityID = 0;
    int indexInVisitQueue = 0;
    int littleZooID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &WaitSeatToVisitSeat::entityID);
        v("indexInVisitQueue", &WaitSeatToVisitSeat::indexInVisitQueue);
        v("littleZooID", &WaitSeatToVisitSeat::littleZooID);
    }
};

struct AddVisitorToLittleZoo {
    int groupID = 0;
    int littleZooID = 0;
    int entityID = 0;
    template <class V>
    static void Fields(V& v) {
        v("groupID", &AddVisitorToLittleZoo::groupID);
        v("littleZooID", &AddVisitorToLittleZoo::littleZooID);
        v("entityID", &AddVisitorToLittleZoo::entityID);
    }
};

struct AddVisitorToLittleZooResult {
    bool result = false;
    int groupID = 0;
    int indexInQueue = 0;
    int littleZooID = 0;
    int entityID = 0;
    Vec3 waitPos{};
    template <class V>
    static void Fields(V& v) {
        v("result", &AddVisitorToLittleZooResult::result);
        v("groupID", &AddVisitorToLittleZooResult::groupID);
        v("indexInQueue", &AddVisitorToLittleZooResult::indexInQueue);
        v("littleZooID", &AddVisitorToLittleZooResult::littleZooID);
        v("entityID", &AddVisitorToLittleZooResult::entityID);
        v("waitPos", &AddVisitorToLittleZooResult::waitPos);
    }
};

struct AddVisitorToLittleZooApply {
    int entityID = 0;
    bool isFirstApply = false;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &AddVisitorToLittleZooApply::entityID);
        v("isFirstApply", &AddVisitorToLittleZooApply::isFirstApply);
    }
};

struct AddVisitorToLittleZooApplyReply {
    int entityID = 0;
    bool result = false;
    int groupID = 0;
    int littleZooID = 0;
    int indexInQueue = 0;
    Vec3 waitPos{};
    bool isCrossGroup = false;
    std::vector<int> crossLittleZooIDs{};
    template <class V>
    static void Fields(V& v) {
        v("entityID", &AddVisitorToLittleZooApplyReply::entityID);
        v("result", &AddVisitorToLittleZooApplyReply::result);
        v("groupID", &AddVisitorToLittleZooApplyReply::groupID);
        v("littleZooID", &AddVisitorToLittleZooApplyReply::littleZooID);
        v("indexInQueue", &AddVisitorToLittleZooApplyReply::indexInQueue);
        v("waitPos", &AddVisitorToLittleZooApplyReply::waitPos);
        v("isCrossGroup", &AddVisitorToLittleZooApplyReply::isCrossGroup);
        v("crossLittleZooIDs", &AddVisitorToLittleZooApplyReply::crossLittleZooIDs);
    }
};

// The exit gates: here entryID is the gate.

struct AddVisitorToExitGateQueueApply {
    int entityID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &AddVisitorToExitGateQueueApply::entityID);
    }
};

struct AddVisitorToExitGateQueueApplyReply {
    bool result = false;
    int entityID = 0;
    std::string pathName{};
    int indexInQueue = 0;
    int entryID = 0;
    template <class V>
    static void Fields(V& v) {
        v("result", &AddVisitorToExitGateQueueApplyReply::result);
        v("entityID", &AddVisitorToExitGateQueueApplyReply::entityID);
        v("pathName", &AddVisitorToExitGateQueueApplyReply::pathName);
        v("indexInQueue", &AddVisitorToExitGateQueueApplyReply::indexInQueue);
        v("entryID", &AddVisitorToExitGateQueueApplyReply::entryID);
    }
};

// All of them move up.
struct BroadcastForwardOneStepInExitGateQueue {
    std::vector<int> entityIDs{};
    template <class V>
    static void Fields(V& v) {
        v("entityIDs", &BroadcastForwardOneStepInExitGateQueue::entityIDs);
    }
};

struct SendExitGateCheckinCDFinish {
    int entityID = 0;
    int entryID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &SendExitGateCheckinCDFinish::entityID);
        v("entryID", &SendExitGateCheckinCDFinish::entryID);
    }
};

struct SendExitGateCheckinCDFinishReply {
    int entityID = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &SendExitGateCheckinCDFinishReply::entityID);
    }
};

// Pens, animals and buildings.

// All pens, by their id.
struct BroadcastAllLittleZooData {
    const std::map<int, LittleZoo>* littleZooMap = nullptr;
};

struct OpenNewLittleZoo {
    int littleZooID = 0;
    template <class V>
    static void Fields(V& v) {
        v("littleZooID", &OpenNewLittleZoo::littleZooID);
    }
};

// The pen is open. With isTriggerExtend the scene grows by the group and its pens; a groupID of -1 is none.
struct BroadcastOpenNewLittleZoo {
    int littleZooID = 0;
    bool isTriggerExtend = false;
    int triggerLoadGroupID = 0;
    std::vector<int> triggerLoadLittleZooIDs{};
    template <class V>
    static void Fields(V& v) {
        v("littleZooID", &BroadcastOpenNewLittleZoo::littleZooID);
        v("isTriggerExtend", &BroadcastOpenNewLittleZoo::isTriggerExtend);
        v("triggerLoadGroupID", &BroadcastOpenNewLittleZoo::triggerLoadGroupID);
        v("triggerLoadLittleZooIDs", &BroadcastOpenNewLittleZoo::triggerLoadLittleZooIDs);
    }
};

struct GetUnlockAnimalsReply {
    std::vector<const Animal*> animals{};
    template <class V>
    static void Fields(V& v) {
        v("animals", &GetUnlockAnimalsReply::animals);
    }
};

// Something in the zoo was tapped. littleZooID is -1 when it belongs to no pen.
struct PenguinSceneClicked {
    ClickedType clickedType{};
    int littleZooID = 0;
    template <class V>
    static void Fields(V& v) {
        v("clickedType", &PenguinSceneClicked::clickedType);
        v("littleZooID", &PenguinSceneClicked::littleZooID);
    }
};

// buildingType: 1 the parking, 2 the entrance, 3 a pen. buildingProperty: which of its levels has risen.
struct BuildingLevelup {
    int buildingType = 0;
    int buildingId = 0;
    int buildingProperty = 0;
    int currLevel = 0;
    std::any others{};
    template <class V>
    static void Fields(V& v) {
        v("buildingType", &BuildingLevelup::buildingType);
        v("buildingId", &BuildingLevelup::buildingId);
        v("buildingProperty", &BuildingLevelup::buildingProperty);
        v("currLevel", &BuildingLevelup::currLevel);
    }
};

struct BuildingUnlock {
    int buildingType = 0;
    int buildingId = 0;
    std::any others{};
    template <class V>
    static void Fields(V& v) {
        v("buildingType", &BuildingUnlock::buildingType);
        v("buildingId", &BuildingUnlock::buildingId);
    }
};

// A visit was paid.
struct VisitorReceiveComplete {
    int littleZooId = 0;
    template <class V>
    static void Fields(V& v) {
        v("littleZooId", &VisitorReceiveComplete::littleZooId);
    }
};

// What the scenes that the player has left earned in a tick, by scene.
struct BroadcastLeaveSceneCoin {
    std::map<int, BigInt> sceneCoinDict{};
    template <class V>
    static void Fields(V& v) {
        v("sceneCoinDict", &BroadcastLeaveSceneCoin::sceneCoinDict);
    }
};

// Adverts and missions.

// An advert was watched to its end. adTag is the name of its kind.
struct AdWatchComplete {
    enum AdType { AdType_Interstitial = 1, AdType_RewardedVideo };
    int adType = 0;
    std::string adTag{};
    template <class V>
    static void Fields(V& v) {
        v("adType", &AdWatchComplete::adType);
        v("adTag", &AdWatchComplete::adTag);
    }
};

struct GuideMissionStateChanged {
    enum ChangeDetail { ChangeDetail_NewTask = 1, ChangeDetail_TaskProgress };
    int taskId = 0;
    int detail = 0;
    template <class V>
    static void Fields(V& v) {
        v("taskId", &GuideMissionStateChanged::taskId);
        v("detail", &GuideMissionStateChanged::detail);
    }
};

struct GameSendMissionSpecificMessage {
    int taskType = 0;
    int taskparam1 = 0;
    int taskparam2 = 0;
    int nowVal = 0;
    template <class V>
    static void Fields(V& v) {
        v("taskType", &GameSendMissionSpecificMessage::taskType);
        v("taskparam1", &GameSendMissionSpecificMessage::taskparam1);
        v("taskparam2", &GameSendMissionSpecificMessage::taskparam2);
        v("nowVal", &GameSendMissionSpecificMessage::nowVal);
    }
};

// The cross-road game.

struct CrossRoadGameAnimalMoveMessage {
    int location = 0;
    Vec3 vector{};
    bool isFinally = false;
    template <class V>
    static void Fields(V& v) {
        v("location", &CrossRoadGameAnimalMoveMessage::location);
        v("vector", &CrossRoadGameAnimalMoveMessage::vector);
        v("isFinally", &CrossRoadGameAnimalMoveMessage::isFinally);
    }
};

// No id carries these yet.

struct GetAddNewAnimalData {
    int animalID = 0;
    int littleZooID = 0;
    template <class V>
    static void Fields(V& v) {
        v("animalID", &GetAddNewAnimalData::animalID);
        v("littleZooID", &GetAddNewAnimalData::littleZooID);
    }
};

struct SetBuyAnimalObjectData {
    int belongID = 0;
    int goodsID = 0;
    int purchaseQuantity = 0;
    BigInt bigIntCostVal{};
    int littleZooID = 0;
    int costVal = 0;
    template <class V>
    static void Fields(V& v) {
        v("belongID", &SetBuyAnimalObjectData::belongID);
        v("goodsID", &SetBuyAnimalObjectData::goodsID);
        v("purchaseQuantity", &SetBuyAnimalObjectData::purchaseQuantity);
        v("bigIntCostVal", &SetBuyAnimalObjectData::bigIntCostVal);
        v("littleZooID", &SetBuyAnimalObjectData::littleZooID);
        v("costVal", &SetBuyAnimalObjectData::costVal);
    }
};
