#pragma once
#include <vector>

#include "engine/BigInt.h"
#include "framework/messages/BuildinMessages.h"

class EntityBather;
class UIPage;

// The kind of place that a bather holds at a facility: being served, in the visible line, or reserved and not yet
// shown.
enum class TypeQueue { NA = 0, Service = 1, Wait = 2, Hide = 3 };
// What a tap on the scene opens or takes.
enum class BathClickedType { Service = 0, CheckOut = 1, BathHouse = 2, BathPool = 3, CleckReward = 4 };

// The places of a bath house, by the ids that tables, scenes and ways know them by.
enum class BathBuilding {
    Gate = 1000,
    ChangeClothRight,
    BathPool,
    ShowerRoom,
    MassageRoom,
    ChangeClothLeft,
    SaunaRoom,
    Restaurant,
    RedMassageRoom,
    GameRoom,
    DanceArena,
    Bar,
    Cinema,
    Disco,
    KTV,
    Vending = 1079,
    CheckOutCounter = 1080,
};

// A bather's request for a place, or its answer. All bathers hear the answers and keep those with their own entity id.
struct BathService {
    int entityID = 0;
    int buildingID = 0;
    TypeQueue typeQueue = TypeQueue::NA;
    int idx = 0;
    template <class V>
    static void Fields(V& v) {
        v("entityID", &BathService::entityID);
        v("buildingID", &BathService::buildingID);
        v("typeQueue", &BathService::typeQueue);
        v("idx", &BathService::idx);
    }
};

// A bather and the rooms that it has used. BatherHideArrived has its counter before them.
struct BathEntityAndIntList {
    int entityID = 0;
    std::vector<int> intList{};
    template <class V>
    static void Fields(V& v) {
        v("entityID", &BathEntityAndIntList::entityID);
        v("intList", &BathEntityAndIntList::intList);
    }
};

// No id carries it yet.
struct BathEntityMsg {
    EntityBather* entity = nullptr;
};

// A building was tapped.
struct BathSceneClicked {
    BathClickedType clickedType = BathClickedType::Service;
    BathBuilding building = BathBuilding::Gate;
    template <class V>
    static void Fields(V& v) {
        v("clickedType", &BathSceneClicked::clickedType);
        v("building", &BathSceneClicked::building);
    }
};

// One number in the form that its id needs. AddBuff and AddBuffSucceed: the row of the boost in currNum.
struct BroadcastNum {
    int currNum = 0;
    float fCurrNum = 0;
    BigInt bigCurrNum{};
    template <class V>
    static void Fields(V& v) {
        v("currNum", &BroadcastNum::currNum);
        v("fCurrNum", &BroadcastNum::fCurrNum);
        v("bigCurrNum", &BroadcastNum::bigCurrNum);
    }
};

// Adds to a counter of the save, and starts its cool-down.
struct BroadcastDeBuffMessage {
    int deBuffType = 0;
    float deBuffValue = 0;
    double deBuffCD = 0;
    template <class V>
    static void Fields(V& v) {
        v("deBuffType", &BroadcastDeBuffMessage::deBuffType);
        v("deBuffValue", &BroadcastDeBuffMessage::deBuffValue);
        v("deBuffCD", &BroadcastDeBuffMessage::deBuffCD);
    }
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
    template <class V>
    static void Fields(V& v) {
        v("deltaVal", &SetValueOfPlayerData::deltaVal);
        v("bigIntDeltaVal", &SetValueOfPlayerData::bigIntDeltaVal);
        v("channelID", &SetValueOfPlayerData::channelID);
    }
};

// Also every purchase of the bath house, and its answer: detailVal is the building or the counter, deltaVal the slot of
// a decoration.
struct SetDetailValueOfPlayerData {
    int detailVal = 0;
    int deltaVal = 0;
    int channelID = 0;
    template <class V>
    static void Fields(V& v) {
        v("detailVal", &SetDetailValueOfPlayerData::detailVal);
        v("deltaVal", &SetDetailValueOfPlayerData::deltaVal);
        v("channelID", &SetDetailValueOfPlayerData::channelID);
    }
};

struct BroadcastValueOfPlayerData {
    static constexpr bool tellsID = true;  // in the log
    int currVal = 0;
    int deltaVal = 0;
    BigInt bigIntCurrVal{}, bigIntDeltaVal{};
    template <class V>
    static void Fields(V& v) {
        v("currVal", &BroadcastValueOfPlayerData::currVal);
        v("deltaVal", &BroadcastValueOfPlayerData::deltaVal);
        v("bigIntCurrVal", &BroadcastValueOfPlayerData::bigIntCurrVal);
        v("bigIntDeltaVal", &BroadcastValueOfPlayerData::bigIntDeltaVal);
    }
};

struct BroadcastDetailValueOfPlayerData {
    int detailVal = 0;
    int currVal = 0;
    int deltaVal = 0;
    template <class V>
    static void Fields(V& v) {
        v("detailVal", &BroadcastDetailValueOfPlayerData::detailVal);
        v("currVal", &BroadcastDetailValueOfPlayerData::currVal);
        v("deltaVal", &BroadcastDetailValueOfPlayerData::deltaVal);
    }
};
