#pragma once
#include <vector>

#include "engine/BigInt.h"
#include "engine/Fields.h"
#include "framework/messages/BathBuilding.h"
#include "framework/messages/BuildinMessages.h"

class EntityBather;
class UIPage;

// The kind of place that a bather holds at a facility: being served, in the visible line, or reserved and not yet
// shown.
enum class TypeQueue { NA = 0, Service = 1, Wait = 2, Hide = 3 };
// What a tap on the scene opens or takes.
enum class BathClickedType { Service = 0, CheckOut = 1, BathHouse = 2, BathPool = 3, CleckReward = 4 };

// A bather's request for a place, or its answer. All bathers hear the answers and keep those with their own entity id.
struct BathService {
    int entityID = 0;
    int buildingID = 0;
    TypeQueue typeQueue = TypeQueue::NA;
    int idx = 0;
    FIELDS(BathService, entityID, buildingID, typeQueue, idx)
};

// A bather and the rooms that it has used. BatherHideArrived has its counter before them.
struct BathEntityAndIntList {
    int entityID = 0;
    std::vector<int> intList{};
    FIELDS(BathEntityAndIntList, entityID, intList)
};

// No id carries it yet.
struct BathEntityMsg {
    EntityBather* entity = nullptr;
};

// A building was tapped.
struct BathSceneClicked {
    BathClickedType clickedType = BathClickedType::Service;
    BathBuilding building = BathBuilding::Gate;
    FIELDS(BathSceneClicked, clickedType, building)
};

// One number in the form that its id needs. AddBuff and AddBuffSucceed: the row of the boost in currNum.
struct BroadcastNum {
    int currNum = 0;
    float fCurrNum = 0;
    BigInt bigCurrNum{};
    FIELDS(BroadcastNum, currNum, fCurrNum, bigCurrNum)
};

// Adds to a counter of the save, and starts its cool-down.
struct BroadcastDeBuffMessage {
    int deBuffType = 0;
    float deBuffValue = 0;
    double deBuffCD = 0;
    FIELDS(BroadcastDeBuffMessage, deBuffType, deBuffValue, deBuffCD)
};

// A page wants to be ticked in every frame.
struct UIMessage_AddToTick {
    UIPage* page = nullptr;
};

// Requests to change a value of the save, and the announcements of what it is now.

struct SetValueOfPlayerData {
    int deltaVal = 0;
    BigInt bigIntDeltaVal{};
    int channelID = 0;
    FIELDS(SetValueOfPlayerData, deltaVal, bigIntDeltaVal, channelID)
};

// Also every purchase of the bath house, and its answer: detailVal is the building or the counter, deltaVal the slot of
// a decoration.
struct SetDetailValueOfPlayerData {
    int detailVal = 0;
    int deltaVal = 0;
    int channelID = 0;
    FIELDS(SetDetailValueOfPlayerData, detailVal, deltaVal, channelID)
};

struct BroadcastValueOfPlayerData {
    static constexpr bool tellsID = true;  // in the log
    int currVal = 0;
    int deltaVal = 0;
    BigInt bigIntCurrVal{}, bigIntDeltaVal{};
    FIELDS(BroadcastValueOfPlayerData, currVal, deltaVal, bigIntCurrVal, bigIntDeltaVal)
};

struct BroadcastDetailValueOfPlayerData {
    int detailVal = 0;
    int currVal = 0;
    int deltaVal = 0;
    FIELDS(BroadcastDetailValueOfPlayerData, detailVal, currVal, deltaVal)
};
