#pragma once
#include <any>
#include <map>
#include <vector>

#include "engine/BigInt.h"
#include "engine/Fields.h"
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
    FIELDS(SpawnVisitorFromCar, stage, funcType)
};

struct SpawnVisitorFromGroundParking {
    VisitorStage stage{};
    EntityFuncType funcType{};
    int groupID = 0;
    int idx = 0;
    FIELDS(SpawnVisitorFromGroundParking, stage, funcType, groupID, idx)
};

// Whom a shuttle is to carry away from the exit gate.
struct SpawnShuttle {
    std::vector<ShuttleVisitor> shuttleVisitorList{};
    FIELDS(SpawnShuttle, shuttleVisitorList)
};

// The space was taken, is free again, or its car may leave: the id tells.
struct MessageGroundParkingSpace {
    int groupID = 0;
    int idx = 0;
    FIELDS(MessageGroundParkingSpace, groupID, idx)
};

struct AddGroundParkingReply {
    int groupID = 0;
    int idx = 0;
    FIELDS(AddGroundParkingReply, groupID, idx)
};

struct VisitorWhereLeaveFromApply {
    int entityID = 0;
    FIELDS(VisitorWhereLeaveFromApply, entityID)
};

struct VisitorWhereLeaveFromReply {
    int entityID = 0;
    bool isFromGround = false;
    int groupID = 0;
    int idx = 0;
    FIELDS(VisitorWhereLeaveFromReply, entityID, isFromGround, groupID, idx)
};

// The ticket windows of the entrance: entryID is the window. A visitor reserves a place at one of them, walks there,
// joins the queue, and pays when it is its head.

struct AddVisitorToEntryQueuePlaceHolderApply {
    int entityID = 0;
    FIELDS(AddVisitorToEntryQueuePlaceHolderApply, entityID)
};

// Without a result all queues are full.
struct AddVisitorToEntryQueuePlaceHolderReply {
    bool result = false;
    int entityID = 0;
    std::string pathName{};
    int entryID = 0;
    FIELDS(AddVisitorToEntryQueuePlaceHolderReply, result, entityID, pathName, entryID)
};

struct AddVisitorToEntryQueueApply {
    int entityID = 0;
    int entryID = 0;
    FIELDS(AddVisitorToEntryQueueApply, entityID, entryID)
};

struct AddVisitorToEntryQueueReply {
    int entityID = 0;
    int indexInQueue = 0;
    FIELDS(AddVisitorToEntryQueueReply, entityID, indexInQueue)
};

// The head has passed: all others in the queue of the window move up.
struct BroadcastForwardOneStepInQueue {
    int entityID = 0;
    int entryID = 0;
    FIELDS(BroadcastForwardOneStepInQueue, entityID, entryID)
};

struct GetEntryGateDataApply {
    int entityID = 0;
    int entryID = 0;
    FIELDS(GetEntryGateDataApply, entityID, entryID)
};

struct GetEntryGateDataReply {
    int entityID = 0;
    const EntryGate* entryGate = nullptr;
    FIELDS(GetEntryGateDataReply, entityID)
};

struct EntryGateCheckInCDFinshedApply {
    int entityID = 0;
    int entryID = 0;
    FIELDS(EntryGateCheckInCDFinshedApply, entityID, entryID)
};

struct EntryGateCheckInCDFinshedReply {
    int entityID = 0;
    FIELDS(EntryGateCheckInCDFinshedReply, entityID)
};

struct AddVisitorToEntryQueue {
    int entityID = 0;
    FIELDS(AddVisitorToEntryQueue, entityID)
};

struct AddVisitorToEntryQueueResult {
    bool result = false;
    int entityID = 0;
    std::string pathName{};
    int indexInQueue = 0;
    int entryID = 0;
    FIELDS(AddVisitorToEntryQueueResult, result, entityID, pathName, indexInQueue, entryID)
};

struct ZooEntryCDFinshed {
    int entryID = 0;
    int entityID = 0;
    bool isHead = false;
    FIELDS(ZooEntryCDFinshed, entryID, entityID, isHead)
};

// The pens: a visitor asks for the next one to see, then for a place before it.

// isFirstApply: it comes from the entrance.
struct VisitorGetRandomLittleZooApply {
    int entityID = 0;
    bool isFirstApply = false;
    FIELDS(VisitorGetRandomLittleZooApply, entityID, isFirstApply)
};

// Without a result it has seen them all.
struct VisitorGetRandomLittleZooReply {
    int entityID = 0;
    bool result = false;
    int groupID = 0;
    int littleZooID = 0;
    bool isCrossGroup = false;
    std::vector<int> crossLittleZooIDs{};
    FIELDS(VisitorGetRandomLittleZooReply, entityID, result, groupID, littleZooID, isCrossGroup, crossLittleZooIDs)
};

struct VisitorGetVisitSeatApply {
    int entityID = 0;
    int groupID = 0;
    int littleZooID = 0;
    FIELDS(VisitorGetVisitSeatApply, entityID, groupID, littleZooID)
};

struct VisitorGetVisitSeatReply {
    int entityID = 0;
    bool result = false;
    int littleZooID = 0;
    int idxOfQueue = 0;
    FIELDS(VisitorGetVisitSeatReply, entityID, result, littleZooID, idxOfQueue)
};

struct LittleZooData {
    int entityID = 0;
    int littleZooID = 0;
    FIELDS(LittleZooData, entityID, littleZooID)
};

struct LittleZooDataReply {
    int entityID = 0;
    const LittleZoo* littleZoo = nullptr;
    FIELDS(LittleZooDataReply, entityID)
};

struct VisitorVisitCDFinshed {
    int entityID = 0;
    int indexInVisitQueue = 0;
    int littleZooID = 0;
    FIELDS(VisitorVisitCDFinshed, entityID, indexInVisitQueue, littleZooID)
};

struct VisitorVisitCDFinshedReply {
    int entityID = 0;
    int indexInVisitQueue = 0;
    int littleZooID = 0;
    FIELDS(VisitorVisitCDFinshedReply, entityID, indexInVisitQueue, littleZooID)
};

struct WaitSeatToVisitSeat {
    int entityID = 0;
    int indexInVisitQueue = 0;
    int littleZooID = 0;
    FIELDS(WaitSeatToVisitSeat, entityID, indexInVisitQueue, littleZooID)
};

struct AddVisitorToLittleZoo {
    int groupID = 0;
    int littleZooID = 0;
    int entityID = 0;
    FIELDS(AddVisitorToLittleZoo, groupID, littleZooID, entityID)
};

struct AddVisitorToLittleZooResult {
    bool result = false;
    int groupID = 0;
    int indexInQueue = 0;
    int littleZooID = 0;
    int entityID = 0;
    Vec3 waitPos{};
    FIELDS(AddVisitorToLittleZooResult, result, groupID, indexInQueue, littleZooID, entityID, waitPos)
};

struct AddVisitorToLittleZooApply {
    int entityID = 0;
    bool isFirstApply = false;
    FIELDS(AddVisitorToLittleZooApply, entityID, isFirstApply)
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
    FIELDS(AddVisitorToLittleZooApplyReply, entityID, result, groupID, littleZooID, indexInQueue, waitPos, isCrossGroup,
           crossLittleZooIDs)
};

// The exit gates: here entryID is the gate.

struct AddVisitorToExitGateQueueApply {
    int entityID = 0;
    FIELDS(AddVisitorToExitGateQueueApply, entityID)
};

struct AddVisitorToExitGateQueueApplyReply {
    bool result = false;
    int entityID = 0;
    std::string pathName{};
    int indexInQueue = 0;
    int entryID = 0;
    FIELDS(AddVisitorToExitGateQueueApplyReply, result, entityID, pathName, indexInQueue, entryID)
};

// All of them move up.
struct BroadcastForwardOneStepInExitGateQueue {
    std::vector<int> entityIDs{};
    FIELDS(BroadcastForwardOneStepInExitGateQueue, entityIDs)
};

struct SendExitGateCheckinCDFinish {
    int entityID = 0;
    int entryID = 0;
    FIELDS(SendExitGateCheckinCDFinish, entityID, entryID)
};

struct SendExitGateCheckinCDFinishReply {
    int entityID = 0;
    FIELDS(SendExitGateCheckinCDFinishReply, entityID)
};

// Pens, animals and buildings.

// All pens, by their id.
struct BroadcastAllLittleZooData {
    const std::map<int, LittleZoo>* littleZooMap = nullptr;
};

struct OpenNewLittleZoo {
    int littleZooID = 0;
    FIELDS(OpenNewLittleZoo, littleZooID)
};

// The pen is open. With isTriggerExtend the scene grows by the group and its pens; a groupID of -1 is none.
struct BroadcastOpenNewLittleZoo {
    int littleZooID = 0;
    bool isTriggerExtend = false;
    int triggerLoadGroupID = 0;
    std::vector<int> triggerLoadLittleZooIDs{};
    FIELDS(BroadcastOpenNewLittleZoo, littleZooID, isTriggerExtend, triggerLoadGroupID, triggerLoadLittleZooIDs)
};

struct GetUnlockAnimalsReply {
    std::vector<const Animal*> animals{};
    FIELDS(GetUnlockAnimalsReply, animals)
};

// Something in the zoo was tapped. littleZooID is -1 when it belongs to no pen.
struct PenguinSceneClicked {
    ClickedType clickedType{};
    int littleZooID = 0;
    FIELDS(PenguinSceneClicked, clickedType, littleZooID)
};

// buildingType: 1 the parking, 2 the entrance, 3 a pen. buildingProperty: which of its levels has risen.
struct BuildingLevelup {
    int buildingType = 0;
    int buildingId = 0;
    int buildingProperty = 0;
    int currLevel = 0;
    std::any others{};
    FIELDS(BuildingLevelup, buildingType, buildingId, buildingProperty, currLevel)
};

struct BuildingUnlock {
    int buildingType = 0;
    int buildingId = 0;
    std::any others{};
    FIELDS(BuildingUnlock, buildingType, buildingId)
};

// A visit was paid.
struct VisitorReceiveComplete {
    int littleZooId = 0;
    FIELDS(VisitorReceiveComplete, littleZooId)
};

// What the scenes that the player has left earned in a tick, by scene.
struct BroadcastLeaveSceneCoin {
    std::map<int, BigInt> sceneCoinDict{};
    FIELDS(BroadcastLeaveSceneCoin, sceneCoinDict)
};

// Adverts and missions.

// An advert was watched to its end. adTag is the name of its kind.
struct AdWatchComplete {
    enum AdType { AdType_Interstitial = 1, AdType_RewardedVideo };
    int adType = 0;
    std::string adTag{};
    FIELDS(AdWatchComplete, adType, adTag)
};

struct GuideMissionStateChanged {
    enum ChangeDetail { ChangeDetail_NewTask = 1, ChangeDetail_TaskProgress };
    int taskId = 0;
    int detail = 0;
    FIELDS(GuideMissionStateChanged, taskId, detail)
};

struct GameSendMissionSpecificMessage {
    int taskType = 0;
    int taskparam1 = 0;
    int taskparam2 = 0;
    int nowVal = 0;
    FIELDS(GameSendMissionSpecificMessage, taskType, taskparam1, taskparam2, nowVal)
};

// The cross-road game.

struct CrossRoadGameAnimalMoveMessage {
    int location = 0;
    Vec3 vector{};
    bool isFinally = false;
    FIELDS(CrossRoadGameAnimalMoveMessage, location, vector, isFinally)
};

// No id carries these yet.

struct GetAddNewAnimalData {
    int animalID = 0;
    int littleZooID = 0;
    FIELDS(GetAddNewAnimalData, animalID, littleZooID)
};

struct SetBuyAnimalObjectData {
    int belongID = 0;
    int goodsID = 0;
    int purchaseQuantity = 0;
    BigInt bigIntCostVal{};
    int littleZooID = 0;
    int costVal = 0;
    FIELDS(SetBuyAnimalObjectData, belongID, goodsID, purchaseQuantity, bigIntCostVal, littleZooID, costVal)
};
