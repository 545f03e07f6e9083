/*
 * Runs the queues at the ticket windows by answering messages. A visitor first has a place
 * reserved, then takes one under its own id when it joins, and frees it when its check-in time is
 * over, after which a broadcast lets the queue move up. A slot in visitorQueue holds Invalid_Int
 * when free, Place_Holder_ID when reserved, or else an entity id. Broadcasts about the player's
 * data raise the level of a window or add new windows.
 */
#include "zoo/EntryGateModule.h"

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "engine/Chance.h"
#include "engine/Node.h"
#include "framework/Math_F.h"
#include "shell/GlobalDataManager.h"
#include "zoo/PlayerData.h"
#include "zoo/SceneSigns.h"
#include "zoo/ZooRunData.h"
#include "zoo/ZooTables.h"

// Reserved places count as taken, so a queue can be full while few stand in it.
bool EntryGate::IsQueueFull() const {
    return std::ranges::find(visitorQueue, Const::Invalid_Int) == visitorQueue.end();
}

void EntryGate::AddVisitorPlaceHolder() {
    const auto place = std::ranges::find(visitorQueue, Const::Invalid_Int);
    if (place != visitorQueue.end()) *place = GameConst::Place_Holder_ID;
}

// Reservations bear no name, so whoever arrives first takes the first reserved slot. The result is
// the place in line and not the slot: with 2 standing it returns 2 and the count becomes 3. A slot
// freed at the front may thus belong to the last in line.
int EntryGate::AddVisitorToQueue(int entityID) {
    const auto place = std::ranges::find(visitorQueue, GameConst::Place_Holder_ID);
    if (place == visitorQueue.end()) return Const::Invalid_Int;
    *place = entityID;
    return numOfQueue++;
}

bool EntryGate::RemoveVisitorFromQueue(int entityID) {
    const auto place = std::ranges::find(visitorQueue, entityID);
    // An unknown id leaves the count alone, which keeps numOfQueue equal to the number of ids in
    // the slots.
    if (place == visitorQueue.end()) return false;
    *place = Const::Invalid_Int;
    numOfQueue--;
    return true;
}

void EntryGateModule::Init() {
    for (const GateData& window : ZooPlayer().GetEntryDateDataIDIndexOfDataIdx().entryGateList)
        AddGate(window.entryID, window.level, Math_F::FloatToInt1000(globalConfig::getInstace().TouristSpeed));
    Listen(&EntryGateModule::OnAddVisitorToEntryQueuePlaceHolderApply,
           {GameMessageDefine::AddVisitorToEntryQueuePlaceHolderApply});
    Listen(&EntryGateModule::OnAddVisitorToEntryQueueApply, {GameMessageDefine::AddVisitorToEntryQueueApply});
    Listen(&EntryGateModule::OnGetEntryGateDataApply, {GameMessageDefine::GetEntryGateDataApply});
    Listen(&EntryGateModule::OnEntryGateCheckInCDFinshedApply, {GameMessageDefine::EntryGateCheckInCDFinshedApply});
    Listen(&EntryGateModule::OnBroadcastEntryGatePureLevelOfPlayerData,
           {GameMessageDefine::BroadcastEntryGatePureLevelOfPlayerData});
    Listen(&EntryGateModule::OnBroadcastEntryGateNumOfPlayerData,
           {GameMessageDefine::BroadcastEntryGateNumOfPlayerData});
}

EntryGate& EntryGateModule::Gate(int entryID) {
    const auto gate = std::ranges::find(entryGates, entryID, &EntryGate::entryID);
    // An id without an open window throws, so the handlers below can use the result unchecked.
    if (gate == entryGates.end()) throw std::out_of_range(fmt::format("入口升级异常{}", entryID));
    return *gate;
}

void EntryGateModule::AddGate(int entryID, int level, int checkInCDVal) {
    const size_t places = size_t(ticketConfig::getInstace().GetRow(entryID).maxnumofperqueue);
    // The queue gets its full number of slots at once, all free; later code changes their content
    // but not their number.
    entryGates.push_back({entryID, level, checkInCDVal, std::vector<int>(places, Const::Invalid_Int)});
    const Node* node = GateNode(entryID);
    // The window is already in the list here, so it takes visitors even if the scene has no node
    // for it.
    if (!node) return;
    if (Node* closed = node->Find("jinzhitongxing")) closed->SetActive(false);
    if (Node* booth = node->Find("damen_shoufei")) booth->SetActive(true);
    AlterValue(entryGates.back());
}

// The nodes are matched by position: the third id in the sorted list belongs to the third node. An
// index beyond the nodes gives null, which callers have to check.
const Node* EntryGateModule::GateNode(int entryID) {
    const std::vector<int>& windows = LogicTableEntryGate::GetSortGateIDs(SavedZoo().currSceneID);
    const auto& nodes = GlobalData().zoo->zooGameSceneData.entryGateSenceData.EntrySubscriptGB;
    const size_t index = size_t(std::ranges::find(windows, entryID) - windows.begin());
    return index < nodes.size() ? nodes[index].Get() : nullptr;
}

// Reservations do not lower the number shown: with 8 places, 3 standing and 2 reserved, the sign
// says 5. It has to be called after each change of numOfQueue.
void EntryGateModule::AlterValue(const EntryGate& gate) {
    if (const Node* node = GateNode(gate.entryID))
        SceneSigns::ShowDigit(node->Find("damen_shoufei/gewei"), int(gate.visitorQueue.size()) - gate.numOfQueue);
}

void EntryGateModule::OnAddVisitorToEntryQueuePlaceHolderApply(const AddVisitorToEntryQueuePlaceHolderApply& visitor) {
    constexpr int onlyEntry = 1;
    std::vector<EntryGate*> idleGates;
    int entryID = Const::Invalid_Int;
    for (EntryGate& gate : entryGates) {
        if (isOnlyOneEntry && gate.entryID != onlyEntry) continue;
        // Remembered even for a full window, so that a refusal can still name one: the last that
        // was looked at, or Invalid_Int if there was none.
        entryID = gate.entryID;
        if (!gate.IsQueueFull()) idleGates.push_back(&gate);
    }
    if (idleGates.empty()) {
        Send(GameMessageDefine::AddVisitorToEntryQueuePlaceHolderReply, {false, visitor.entityID, {}, entryID});
        return;
    }
    EntryGate& gate = *idleGates[isRandomEntry ? size_t(Chance::Rules().Int(0, int(idleGates.size()))) : 0];
    // The place is reserved before the answer goes out. With one place left, a second visitor that
    // applies while the first is still walking is refused.
    gate.AddVisitorPlaceHolder();
    Send(GameMessageDefine::AddVisitorToEntryQueuePlaceHolderReply,
         {true, visitor.entityID, ticketConfig::getInstace().GetRow(gate.entryID).touristwalkinto, gate.entryID});
}

void EntryGateModule::OnAddVisitorToEntryQueueApply(const AddVisitorToEntryQueueApply& visitor) {
    EntryGate& gate = Gate(visitor.entryID);
    // Without a reservation the answer carries Invalid_Int as the place, and the queue stays
    // unchanged.
    Send(GameMessageDefine::AddVisitorToEntryQueueReply, {visitor.entityID, gate.AddVisitorToQueue(visitor.entityID)});
    AlterValue(gate);
}

void EntryGateModule::OnGetEntryGateDataApply(const GetEntryGateDataApply& visitor) {
    // The answer holds a pointer to the window itself. It stays valid when windows are added,
    // because push_back on a deque does not move its elements, as it could in a vector.
    Send(GameMessageDefine::GetEntryGateDataReply, {visitor.entityID, &Gate(visitor.entryID)});
}

void EntryGateModule::OnEntryGateCheckInCDFinshedApply(const EntryGateCheckInCDFinshedApply& visitor) {
    EntryGate& gate = Gate(visitor.entryID);
    // The slot is freed before the others are told to move up, so the queue is already up to date
    // when they react.
    gate.RemoveVisitorFromQueue(visitor.entityID);
    Send(GameMessageDefine::EntryGateCheckInCDFinshedReply, {visitor.entityID});
    Send(GameMessageDefine::BroadcastForwardOneStepInEntryGateQueue, {visitor.entityID, visitor.entryID});
    AlterValue(gate);
}

void EntryGateModule::OnBroadcastEntryGatePureLevelOfPlayerData(const SetDetailValueOfPlayerData& message) {
    // In this message detailVal is the id of the window and deltaVal the number of levels to add,
    // not the new level. The time is worked out again from the sum.
    EntryGate& gate = Gate(message.detailVal);
    gate.level += message.deltaVal;
    gate.checkInCDVal = GetCheckinCDValMs(gate.entryID, gate.level);
}

void EntryGateModule::OnBroadcastEntryGateNumOfPlayerData() {
    // Windows that are already open are passed over, so a repeated broadcast adds nothing. A new
    // one starts at level 1.
    for (const GateData& window : ZooPlayer().GetEntryDateDataIDIndexOfDataIdx().entryGateList)
        if (std::ranges::find(entryGates, window.entryID, &EntryGate::entryID) == entryGates.end())
            AddGate(window.entryID, 1, GetCheckinCDValMs(window.entryID, 1));
}

namespace {
EntryGateSenceData& Gates() { return GlobalData().zoo->zooGameSceneData.entryGateSenceData; }
// The index wraps round: with 3 points, index 4 gives point 1. There must be at least one point,
// or the remainder is undefined.
Vec3 PlaceOf(int index) { return Gates().entryGatesVector.at(size_t(index) % Gates().entryGatesVector.size()); }
const SceneUIArray& Over(int index) { return GlobalData().zoo->littleSceneUI.OverEntryGate(index, PlaceOf(index)); }
}  // namespace

Node* EntryGateModule::GetVisitCDSceneObject(int index) {
    return SceneSigns::ShowRing(Over(index).VisitSeatGB, PlaceOf(index), 0);
}

Node* EntryGateModule::GetFlutterTextSceneObject(int index) {
    const int scene = SavedZoo().currSceneID, level = ZooPlayer().GetEntryDateDataIDIndexOfDataIdx().entryTicketsLevel;
    // The amount is asked for with noBuffAffect set, as in GetEntryPrice_Add.
    return SceneSigns::ShowAmount(Over(index).SceneFlutterGB, "SceneFlutterText01", GetEntryPrice(level, scene, true));
}

void EntryGateModule::PlayEntrySimpleParticle(int index) {
    // Only x and z come from the window; the height is a setting.
    const Vec3 place = PlaceOf(index);
    SceneSigns::PlayCoins(Gates().entryCoinSpList.at(size_t(index)),
                          {place.x, globalConfig::getInstace().TicketEffectOffsetY, place.z});
}
