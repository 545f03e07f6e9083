/*
 * Keeps a record of each open pen of the current scene and answers visitors from it by message. A
 * visitor first asks for a pen, then for a seat there, and reports the end of its visit, which
 * frees the seat. These handlers share littleZooMap, which Init fills from the save before it
 * starts to listen. Apart from that, Tick looks after the mark over the next pen to open, and
 * messages to animals are passed on to their entities.
 */
#include "zoo/LittleZooModule.h"

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "config/zoo/groupConfig.h"
#include "engine/Chance.h"
#include "framework/EntityManager.h"
#include "framework/Math_F.h"
#include "framework/ResourceManager.h"
#include "geometry/LittleZooPosManager.h"
#include "shell/GlobalDataManager.h"
#include "zoo/EntityAnimalWander.h"
#include "zoo/EntityVisitor.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooPlan.h"
#include "zoo/ZooRunData.h"
#include "zoo/ZooTables.h"

int LittleZoo::Add(std::vector<int>& queue, int entityID) {
    // The queue never grows; its length is the number of places. With {7, -1, 9} a newcomer gets
    // index 1. An entity that is already in it is not noticed, so add each one once.
    const auto place = std::ranges::find(queue, Const::Invalid_Int);
    if (place == queue.end()) return Const::Invalid_Int;
    *place = entityID;
    return int(place - queue.begin());
}

int LittleZoo::Remove(std::vector<int>& queue, int entityID) {
    // The place is marked free and not erased, since erasing would shift the others away from the
    // indices they were given.
    const auto place = std::ranges::find(queue, entityID);
    if (place == queue.end()) return Const::Invalid_Int;
    *place = Const::Invalid_Int;
    return int(place - queue.begin());
}

void LittleZooModule::Init() {
    const PlayerZoo& zoo = SavedZoo();
    // Level 0 means not opened yet. As pens of other scenes stay out too, finding an ID in
    // littleZooMap serves everywhere here as the test for an open pen.
    for (const PenguinLittleZooModuleData& pen : zoo.penguinLittleZooModuleDatas)
        if (pen.level > 0 && pen.sceneID == zoo.currSceneID)
            littleZooMap.emplace(pen.littleZooID, MakeRecord(pen.littleZooID));
    using namespace GameMessageDefine;
    Listen(&LittleZooModule::OnLittleZooData, {GameMessageDefine::LittleZooData});
    Listen(&LittleZooModule::OnVisitorVisitCDFinshed, {GameMessageDefine::VisitorVisitCDFinshed});
    Listen(&LittleZooModule::OnBroadcastOpenNewLittleZoo, {GameMessageDefine::BroadcastOpenNewLittleZoo});
    Listen(&LittleZooModule::OnBroadcastPenguinLittleZooLevel, {BroadcastPenguinLittleZooLevel});
    Listen(&LittleZooModule::OnBroadcastPenguinLittleZooStage, {BroadcastPenguinLittleZooStage});
    Listen(&LittleZooModule::OnBroadcastBuyPenguinNormalAnimal, {BroadcastBuyPenguinNormalAnimal});
    Listen(&LittleZooModule::OnVisitorGetRandomLittleZooApply, {GameMessageDefine::VisitorGetRandomLittleZooApply});
    Listen(&LittleZooModule::OnVisitorGetVisitSeatApply, {GameMessageDefine::VisitorGetVisitSeatApply});
    Listen(&LittleZooModule::OnGetAnimalAtlasDataMessage, {GetAnimalAtlasDataMessage});
    Listen(&LittleZooModule::OnWanderArrived, {VOvuviBuildinMessage::WanderArrived});
    Listen(&LittleZooModule::OnAnimalPlayLevelUpEffect, {AnimalPlayLevelUpEffect});
}

LittleZoo LittleZooModule::MakeRecord(int littleZooID) {
    const globalConfig& settings = globalConfig::getInstace();
    // Pens of later scenes share the places of the first: 2003 maps to 1003. The record keeps its
    // own ID but points at these places, so they must outlive it.
    const LittleZooBuildinPos& places = ZooPlan::PlacesOf(MapToFirstSceneLittleZooID(littleZooID));
    const auto queue = [&](const std::vector<Vec3>& points) {
        // The shorter of the two limits wins: 8 points with 5 seats in the settings give 5 places,
        // all free.
        return std::vector<int>(std::min(points.size(), size_t(settings.SightseeingSeat)), Const::Invalid_Int);
    };
    return {littleZooID, &places, settings.SightseeingTime * 1000, queue(places.visitPosList),
            queue(places.waitPosList)};
}

// Visits.

int LittleZooModule::PickLittleZoo(const EntityVisitor& visitor, int groupID) const {
    // The IDs and the weights of a group belong together by index; an ID beyond the end of the
    // weights gets weight 0.
    const groupCell& group = groupConfig::getInstace().GetRow(groupID);
    std::vector<int> wouldGotoLittleZooIDs;
    std::vector<float> wouldGotoWeights;
    for (size_t i = 0; i < group.startid.size(); i++) {
        if (!littleZooMap.contains(group.startid[i]) || visitor.HasVisited(groupID, group.startid[i])) continue;
        wouldGotoLittleZooIDs.push_back(group.startid[i]);
        wouldGotoWeights.push_back(i < group.groupweight.size() ? float(group.groupweight[i]) : 0);
    }
    if (wouldGotoLittleZooIDs.empty()) return Const::Invalid_Int;
    // A negative result of the draw becomes index 0, so a visitor with at least one candidate
    // always gets a pen.
    return wouldGotoLittleZooIDs[size_t(std::max(0, Math_F::PickWeighted(wouldGotoWeights)))];
}

void LittleZooModule::OnVisitorGetRandomLittleZooApply(const VisitorGetRandomLittleZooApply& request) {
    auto* visitor = static_cast<EntityVisitor*>(EntityManager::GetInstance().GetEntityMovable(request.entityID));
    if (!visitor) return;  // it has left
    const int sceneID = SavedZoo().currSceneID;
    const auto isOpen = [&](int littleZooID) { return littleZooMap.contains(littleZooID); };
    // A first request starts at the first group of the scene, a later one at the group the visitor
    // is in.
    int groupID = request.isFirstApply ? LogicTableGroup::GetFirstGroupID(sceneID) : visitor->stayGroupID;
    // The condition does the moving on: it ends the search at a group without an open pen, and
    // otherwise has GetNextGroupID put the following group into groupID.
    do {
        const int picked = PickLittleZoo(*visitor, groupID);
        // In a do-while loop this jumps to the condition, so the next group is still tried.
        if (picked == Const::Invalid_Int) continue;
        // Recorded when it is picked, not when it is seen, so the next request already leaves this
        // pen out.
        visitor->RecordVisitedLittleZoo(groupID, picked);
        Send(GameMessageDefine::VisitorGetRandomLittleZooReply, {request.entityID, true, groupID, picked});
        return;
        // Groups open one after another.
    } while (std::ranges::any_of(LogicTableGroup::GetSortedLittleZooIDs(sceneID, groupID), isOpen) &&
             LogicTableGroup::GetNextGroupID(sceneID, groupID, groupID));
    // Tells the visitor that nothing is left to see; without this it would get no answer to its
    // request.
    Send(GameMessageDefine::VisitorGetRandomLittleZooReply,
         {request.entityID, false, Const::Invalid_Int, Const::Invalid_Int});
}

std::vector<int> LittleZooModule::GetFreeLittleZooIDs() const {
    std::vector<int> free;
    for (const auto& [littleZooID, pen] : littleZooMap)
        if (std::ranges::find(pen.waitQueue, Const::Invalid_Int) != pen.waitQueue.end()) free.push_back(littleZooID);
    return free;
}

bool LittleZooModule::WouldGotoGroupByGotoweight(int groupID) {
    // The weight is a percentage: a draw of 0.25 passes a weight of 30, a draw of 0.4 does not.
    return Chance::Rules().Float() * 100 <= float(groupConfig::getInstace().GetRow(groupID).gotoweight);
}

bool LittleZooModule::WouldGotoGroupByAgainweight(int groupID) {
    return Chance::Rules().Float() * 100 <= float(groupConfig::getInstace().GetRow(groupID).againweight);
}

void LittleZooModule::OnVisitorGetVisitSeatApply(const VisitorGetVisitSeatApply& request) {
    const auto pen = littleZooMap.find(request.littleZooID);
    // A pen that is not open gets no reply at all, while a full one is answered with false and -1
    // for both pen and seat.
    if (pen == littleZooMap.end()) return;
    const int seat = pen->second.AddVisitorToVisitQueue(request.entityID);
    const bool result = seat != Const::Invalid_Int;
    Send(GameMessageDefine::VisitorGetVisitSeatReply,
         {request.entityID, result, result ? request.littleZooID : Const::Invalid_Int, seat});
}

void LittleZooModule::OnLittleZooData(const LittleZooData& request) {
    const auto pen = littleZooMap.find(request.littleZooID);
    if (pen == littleZooMap.end()) throw std::out_of_range(fmt::format("没找到动物栏信息 {}", request.littleZooID));
    // Hands out a pointer into the map. Adding other pens does not move the record, but the
    // pointer must not be used once the record is gone.
    Send(GameMessageDefine::LittleZooDataReply, {request.entityID, &pen->second});
}

void LittleZooModule::OnVisitorVisitCDFinshed(const VisitorVisitCDFinshed& request) {
    const auto pen = littleZooMap.find(request.littleZooID);
    if (pen == littleZooMap.end()) throw std::out_of_range(fmt::format("查不到LittleZoo {}", request.littleZooID));
    // The seat is free before the messages go out, so whoever asks for one on hearing them can
    // have it.
    pen->second.RemoveVisitorFromVisitQueue(request.entityID);
    Send(GameMessageDefine::VisitorVisitCDFinshedReply,
         {request.entityID, request.indexInVisitQueue, request.littleZooID});
    Send(GameMessageDefine::VisitorReceiveComplete, {request.littleZooID});
}

void LittleZooModule::TickBroadcast(int deltaTimeMS) {
    constexpr int broadcastInterval = 1000;
    broadcastAccumulate += deltaTimeMS;
    if (broadcastAccumulate < broadcastInterval) return;
    // Keeps the rest for the next interval: 990 + 30 sends once and leaves 20. Setting it to 0
    // would let the beat drift.
    broadcastAccumulate -= broadcastInterval;
    Send(GameMessageDefine::BroadcastAllLittleZooData, {&littleZooMap});
}

// The mark over the next pen.

void LittleZooModule::Tick(int deltaTimeMS) {
    if (CouldRun()) TickOpenNewPenguinLittleZooFlag(deltaTimeMS);
}

void LittleZooModule::TickOpenNewPenguinLittleZooFlag(int deltaTimeMS) {
    // The accumulator starts at a full interval, so the first tick that runs looks at once instead
    // of a second later.
    newLittleZooFlagAccumulate += deltaTimeMS;
    if (newLittleZooFlagAccumulate < newLittleZooFlagInterval) return;
    newLittleZooFlagAccumulate -= newLittleZooFlagInterval;

    const globalConfig& settings = globalConfig::getInstace();
    PlayerZoo& zoo = SavedZoo();
    ZooRunData& running = *GlobalData().zoo;
    // Also left in the run data for others to read, even when no pen remains and it is
    // Invalid_Int.
    const int next = running.FirstUnOpenPenguinLittleZooID = zoo.GetFirstUnopenPenguinLittleZooID();
    if (next == Const::Invalid_Int) {
        // Hidden and not destroyed; the mark may never have been loaded if all pens were open from
        // the start.
        if (newLittleZooFlagTrans) newLittleZooFlagTrans->SetActive(false);
        return;
    }
    // One mark serves every pen: it is loaded at the first need and moved from then on.
    if (!newLittleZooFlagTrans)
        newLittleZooFlagTrans = ResourceManager::GetInstance().LoadSceneObject(settings.ExclamatoryEffectRes);
    const Node* pen = running.zooGameSceneData.GetLittleZooTransform(next);
    Node* close = pen ? pen->Find("animation/close") : nullptr;
    // Catches both a pen without a transform and a model without this child, so close can be used
    // below without a test.
    if (!close) throw std::out_of_range(fmt::format("报错：动物栏{}下没有子对象close", next));
    const BigInt& coins = zoo.playerCoin.BalanceIn(zoo.currSceneID).GetBigInt();
    // Having exactly the price is enough, but the table must also allow the mark for this pen.
    const bool isMarked =
        coins >= AddNewPenguinLittleZooCoin(next) && buildupConfig::getInstace().GetRow(next).affirmopen != 0;
    newLittleZooFlagTrans->SetActive(isMarked);
    // The mark and the closed sign take turns: one of them shows at a time.
    close->SetActive(!isMarked);
    const Vec3 place = LittleZooPosManager::GetPos(next);
    // The mark follows the pen in x and z; its height comes from the settings, whatever the ground
    // there.
    newLittleZooFlagTrans->SetPosition({place.x, settings.LittleZooExclamatoryEffectOffsetY, place.z});
}

// Animals hear of the end of their way through here.

void LittleZooModule::OnWanderArrived(const WanderArrived& animal) {
    // The entity may have gone before the message came. The cast is not checked at run time, so
    // the ID must belong to an animal and not to a visitor.
    if (auto* entity = EntityManager::GetInstance().GetEntityMovable(animal.entityID))
        static_cast<EntityAnimalWander*>(entity)->OnWanderArrived();
}

void LittleZooModule::OnAnimalPlayLevelUpEffect(const MessageInt& animal) {
    if (auto* entity = EntityManager::GetInstance().GetEntityMovable(animal.val))
        static_cast<EntityAnimalWander*>(entity)->PlayLevelUpEffect();
}
