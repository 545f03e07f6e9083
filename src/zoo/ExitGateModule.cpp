/*
 * Opens exit gates according to the saved level, queues the leaving visitors and sends them off in
 * shuttles. A visitor that applies joins a random gate with room at once. When its check-in is
 * over it leaves that queue, and the module's own reply, which it also listens to, puts it in the
 * queue for the shuttle. Tick sends a shuttle once enough visitors wait and the interval has
 * passed.
 */
#include "zoo/ExitGateModule.h"

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "config/zoo/exitgateConfig.h"
#include "engine/Chance.h"
#include "engine/Scene.h"
#include "framework/Const.h"
#include "framework/EntityManager.h"
#include "framework/Math_F.h"
#include "zoo/PlayerData.h"
#include "zoo/SceneSigns.h"
#include "zoo/ZooTables.h"

namespace {
const exitgateCell& Row(int entryID) { return exitgateConfig::getInstace().GetRow(entryID); }
constexpr int common = 1;  // the row that holds for all of them
}  // namespace

void ExitGateModule::Init() {
    OpenGates();
    Listen(&ExitGateModule::OnAddVisitorToExitGateQueueApply, {GameMessageDefine::AddVisitorToExitGateQueueApply});
    Listen(&ExitGateModule::OpenGates, {GameMessageDefine::BroadcastExitGateLevelOfPlayerData});
    Listen(&ExitGateModule::OnSendExitGateCheckinCDFinish, {GameMessageDefine::SendExitGateCheckinCDFinish});
    Listen(&ExitGateModule::OnSendExitGateCheckinCDFinishReply, {GameMessageDefine::SendExitGateCheckinCDFinishReply});
}

// Serves both the start and later level changes, since it adds only the gates still missing and
// closes none. At level 250 three gates are due; with one open, the second and third in sorted
// order follow.
void ExitGateModule::OpenGates() {
    const std::vector<int>& all = LogicTableExitGate::GetSortExitGateIDs();
    const size_t open = std::min(all.size(), size_t(GetEntryNum(SavedZoo().exitGateLevel)));
    while (exitGates.size() < open) {
        exitGates.push_back({all[exitGates.size()], {}});
        const ExitGate& gate = exitGates.back();
        if (Node* closed = Scene::Get().Find(Row(gate.entryID).gameobjectpath + "/ggchezhan_03"))
            closed->SetActive(false);
        AlterValue(gate);
    }
}

ExitGate& ExitGateModule::Gate(int entryID) {
    const auto gate = std::ranges::find(exitGates, entryID, &ExitGate::entryID);
    if (gate == exitGates.end()) throw std::out_of_range(fmt::format("exit gate {} is closed", entryID));
    return *gate;
}

void ExitGateModule::AlterValue(const ExitGate& gate) {
    const exitgateCell& row = Row(gate.entryID);
    // Shown as two digits, 12 as 1 and 2, so the signs suit up to 99 free places.
    const int free = row.maxnumofperqueue - int(gate.visitorQueue.size());
    SceneSigns::ShowDigit(Scene::Get().Find(row.gameobjectpath + "/gewei"), free % 10);
    SceneSigns::ShowDigit(Scene::Get().Find(row.gameobjectpath + "/shiwei"), free / 10);
}

void ExitGateModule::OnAddVisitorToExitGateQueueApply(const AddVisitorToExitGateQueueApply& visitor) {
    std::vector<ExitGate*> idleExitGates;
    for (ExitGate& gate : exitGates)
        if (int(gate.visitorQueue.size()) < Row(gate.entryID).maxnumofperqueue) idleExitGates.push_back(&gate);
    if (idleExitGates.empty()) {
        // A refusal still names a gate, the last one open. This needs at least one gate, which
        // GetEntryNum grants from level 0 on if the table lists any.
        Send(GameMessageDefine::AddVisitorToExitGateQueueApplyReply,
             {false, visitor.entityID, {}, Const::Invalid_Int, exitGates.back().entryID});
        return;
    }
    ExitGate& gate = *idleExitGates[size_t(Chance::Rules().Int(0, int(idleExitGates.size())))];
    // Unlike at the entrance, the id itself takes the place before the visitor has walked there.
    // The list has no gaps, so its last index is the place: the third visitor gets 2.
    gate.visitorQueue.push_back(visitor.entityID);
    Send(GameMessageDefine::AddVisitorToExitGateQueueApplyReply,
         {true, visitor.entityID, Row(gate.entryID).positiveexitgate, int(gate.visitorQueue.size()) - 1, gate.entryID});
    AlterValue(gate);
}

void ExitGateModule::OnSendExitGateCheckinCDFinish(const SendExitGateCheckinCDFinish& visitor) {
    ExitGate& gate = Gate(visitor.entryID);
    // Taken out by id, so it need not be the head. The others close up, and the broadcast carries
    // the ids that remain in their new order.
    std::erase(gate.visitorQueue, visitor.entityID);
    Send(GameMessageDefine::BroadcastForwardOneStepInExitGateQueue, {gate.visitorQueue});
    Send(GameMessageDefine::SendExitGateCheckinCDFinishReply, {visitor.entityID});
    AlterValue(gate);
}

void ExitGateModule::OnSendExitGateCheckinCDFinishReply(const SendExitGateCheckinCDFinishReply& visitor) {
    shuttleVisitorQueue.push_back(visitor.entityID);
}

void ExitGateModule::Tick(int deltaTimeMS) {
    const int maxShuttleInterval = Math_F::FloatToInt1000(globalConfig::getInstace().MaxShuttleInterval);
    const int seats = GetMaxShuttleVisitor();
    shuttleaccumulativeTime += deltaTimeMS;
    // Both conditions must hold. Time goes on adding up while seats are empty, so after a long
    // wait the shuttle leaves as soon as the last seat is filled.
    if (int(shuttleVisitorQueue.size()) < seats || shuttleaccumulativeTime < maxShuttleInterval) return;
    shuttleaccumulativeTime = 0;
    EntityManager& entities = EntityManager::GetInstance();
    SpawnShuttle load;
    for (int i = 0; i < seats; i++)
        if (EntityMovable* visitor = entities.GetEntityMovable(shuttleVisitorQueue[size_t(i)])) {
            // Id and type are copied before the entity is removed, because the shuttle has to know
            // them afterwards.
            load.shuttleVisitorList.push_back({visitor->entityID, EntityFuncType(visitor->entityFuncType)});
            entities.RemoveFromEntityMovables(visitor);
        }
    // Ids whose entity no longer exists are dropped too: with 5 seats and one visitor gone, 4 ride
    // and 5 ids leave the queue.
    shuttleVisitorQueue.erase(shuttleVisitorQueue.begin(), shuttleVisitorQueue.begin() + seats);
    Send(GameMessageDefine::SpawnShuttle, load);
}

// Up to level 99 there is one gate, from 100 two, and from 700 on the limit of 8.
int ExitGateModule::GetEntryNum(int level) { return std::min(level / 100 + 1, 8); }

int ExitGateModule::GetChinkinCDValMs(int level) {
    const int base = Row(common).speed * 1000;
    // At level 50 the time is the plain base, below it a little longer. By level 1950 it has lost
    // 80 percent: a base of 2000 ms falls to 400.
    return base - int(base * (level - 50) * 0.8) / 1900;
}

BigInt ExitGateModule::GetExitPrice(int level) {
    // The exponent is 1.5 times the level, rounded, less one: 1 at level 1, 2 at level 2, 4 at
    // level 3. Level 0 would give -1, which must be raised to 0 before it becomes unsigned.
    const unsigned growth = unsigned(std::max(0, int(double(float(level) * 1.5f) + 0.5) - 1));
    // Growth of 6 percent per step in whole numbers, divided last. A base price of 1000 at level 2
    // gives 1000 * 11236 / 10000 = 1123.
    return BigInt(Row(common).baseprice) * BigInt(106).Pow(growth) / BigInt(100).Pow(growth);
}

int ExitGateModule::GetMaxShuttleVisitor() {
    // During the guide a single visitor fills the shuttle, so Tick need not wait for a whole load.
    return SavedZoo().isGuide ? 1 : globalConfig::getInstace().MaxShuttleVisitor;
}
