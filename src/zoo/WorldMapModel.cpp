/*
 * Keeps track of which scenes are unlocked and browsed, as a list of records in the save. A record
 * is made when a scene is first marked, so a missing one counts as neither. Init and every star
 * change run through the scene table and unlock all that the stars have reached; nothing here
 * locks a scene again. The queries combine these records with the scene table and, for money, with
 * the data of the running zoo.
 */
#include "zoo/WorldMapModel.h"

#include <algorithm>

#include "config/zoo/sceneConfig.h"
#include "shell/GlobalDataManager.h"
#include "shell/MinerBigInt.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooRunData.h"
#include "zoo/ZooTables.h"

using SceneState = ScenePlayerDataMSS::SceneStateMSS;

namespace {
std::vector<SceneState>& States() { return WorldMapModel::scenePlayerData().sceneStates; }

// Only scenes that are ready take part.
void Mark(int sceneID, int SceneState::*mark) {
    if (WorldMapModel::configInst().GetRow(sceneID).israwopen < 1) return;
    auto state = std::ranges::find(States(), sceneID, &SceneState::sceneId);
    // The new record's place is taken from insert, as the old iterator is no longer valid. Growing
    // the list can also move the other records, so a pointer from GetSceneState must not be kept
    // across an unlock or browse.
    if (state == States().end()) state = States().insert(state, {.sceneId = sceneID});
    (*state).*mark = 1;
}
}  // namespace

void WorldMapModel::Init() {
    // Reads and clears the mark in one go, so the first scene is opened once per save and later
    // starts only check the stars.
    if (std::exchange(scenePlayerData().isFirst, 0) > 0) {
        UnlockScene(GameConst::First_SceneID);
        BrowseScene(GameConst::First_SceneID);
    }
    HandlePlayerStarCountChange();
}

void WorldMapModel::HandlePlayerStarCountChange() {
    // Goes through the whole table, so a jump in stars opens several scenes at once. Exactly
    // openstar is enough, and marking an open scene again changes nothing.
    for (const auto& [key, row] : GetAllSceneCell())
        if (playerStarQuantity() >= row.openstar) UnlockScene(std::stoi(key));
}

void WorldMapModel::UnlockScene(int sceneID) { Mark(sceneID, &SceneState::unlocked); }
void WorldMapModel::BrowseScene(int sceneID) { Mark(sceneID, &SceneState::browsed); }

const SceneState* WorldMapModel::GetSceneState(int sceneID) {
    const auto state = std::ranges::find(States(), sceneID, &SceneState::sceneId);
    return state == States().end() ? nullptr : &*state;
}

bool WorldMapModel::IsUnlocked(int sceneID) {
    const SceneState* state = GetSceneState(sceneID);
    return state && state->unlocked > 0;
}

bool WorldMapModel::IsBrowsed(int sceneID) {
    const SceneState* state = GetSceneState(sceneID);
    return state && state->browsed > 0;
}

bool WorldMapModel::CouldEnter(int sceneID) {
    return IsUnlocked(sceneID) && LogicTableGroup::GetFirstGroupID(sceneID) != Const::Invalid_Int;
}

int WorldMapModel::GetUnbrowsedSceneCount() {
    const auto waits = [](const SceneState& state) { return state.unlocked > 0 && state.browsed < 1; };
    // A scene reached by stars but without a record counts as one more. With three unlocked
    // records, one of them browsed, the result is 2, or 3 if the reached scene has no record.
    const bool isReached = GetSceneState(ZooPlayer().GetcurrSceneIDByStar());
    return int(std::ranges::count_if(States(), waits)) + (isReached ? 0 : 1);
}

const sceneConfig& WorldMapModel::configInst() { return sceneConfig::getInstace(); }
const std::vector<std::pair<std::string, sceneCell>>& WorldMapModel::GetAllSceneCell() { return configInst().AllData; }

const std::vector<int>& WorldMapModel::GetAllSceneType() {
    // Built at the first call and kept, so the table must be loaded by then. Types stand in the
    // order of their first row: 1, 1, 2, 1 gives 1, 2.
    static const auto types = [] {
        std::vector<int> types;
        for (const auto& [key, row] : GetAllSceneCell())
            if (std::ranges::find(types, row.scenetype) == types.end()) types.push_back(row.scenetype);
        return types;
    }();
    return types;
}

std::vector<std::pair<int, const sceneCell*>> WorldMapModel::FilterSceneCell(int sceneType) {
    std::vector<std::pair<int, const sceneCell*>> scenes;
    // The returned pointers lead into the table itself, not to copies.
    for (const auto& [key, row] : GetAllSceneCell())
        if (row.scenetype == sceneType) scenes.emplace_back(std::stoi(key), &row);
    return scenes;
}

bool WorldMapModel::HasUnlockedSceneByType(int sceneType) {
    return std::ranges::any_of(FilterSceneCell(sceneType), [](const auto& scene) { return IsUnlocked(scene.first); });
}

BigInt WorldMapModel::GetSceneEarningsPerMinute(int sceneID) {
    // Only the current scene has running income data; for any other the module works out a figure.
    if (sceneID != currSceneId()) return PlayerDataModule::LeaveScenePerMinCoin(sceneID, true);
    return GlobalData().zoo->zooIncomeData.perMinsLittleZooIncome.GetRefreshCoin().GetBigInt();
}

ScenePlayerDataMSS& WorldMapModel::scenePlayerData() { return SavedZoo().scenePlayerDataMSS; }
int WorldMapModel::currSceneId() { return SavedZoo().currSceneID; }
int WorldMapModel::playerStarQuantity() { return SavedZoo().star; }
int WorldMapModel::playerDiamondQuantity() { return SavedZoo().diamond; }

std::string WorldMapModel::playerCoinQuantity() { return SavedZoo().playerCoin.BalanceIn(currSceneId()).GetShow(); }

std::string WorldMapModel::playerEarningsQuantity() {
    return MinerBigInt::ToDisplay(GetSceneEarningsPerMinute(currSceneId()));
}

BigInt WorldMapModel::GetLeaveSceneCoins(int sceneID) {
    const auto& coins = GlobalData().zoo->leaveSceneCoinData.LeaveSceneCoinDict;
    const auto found = coins.find(sceneID);
    // A scene without an entry has earned nothing, so zero is returned.
    return found == coins.end() ? BigInt(0) : found->second;
}
