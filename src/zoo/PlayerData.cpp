/*
 * Loads, completes and saves the player's record, and finds the parts of it that belong to a
 * scene, gate or pen. Load reads the stored text, fills in what is missing and converts older
 * forms; PrepareForPlay then makes sure that the current scene has its records. The logout times
 * decide how long the player counts as away, so Logout is called only where that absence may end.
 * The lookups return references, pointers or indexes into the lists of the save, which hold only
 * while those lists keep their size and order.
 */
#include "zoo/PlayerData.h"

#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/SavedRecord.h"
#include "shell/GlobalDataManager.h"
#include "shell/TimeAway.h"
#include "zoo/ZooSaveCheck.h"
#include "zoo/ZooSaveConversion.h"
#include "zoo/ZooTables.h"

namespace {
// The first record with this value, or an exception with the text.
template <class Record, class Key>
Record& Find(std::vector<Record>& list, Key Record::*key, int value, const char* fault) {
    // With duplicates the first record wins.
    const auto found = std::ranges::find(list, value, key);
    if (found == list.end()) throw std::out_of_range(fmt::format(fmt::runtime(fault), value));
    return *found;
}

// What an older version didn't write, and what isn't written.
void Complete(PlayerZoo& zoo) {
    // Set before anything is paid, since a wallet picks its currency by this type.
    zoo.playerCoin.coinType = CoinType::Cash;
    zoo.playerHeart.coinType = CoinType::Heart;
    // Throws when a text is no number. That is why mending a save runs MendCoins before it comes
    // here.
    zoo.playerCoin.StrToBigint();
    zoo.playerHeart.StrToBigint();
    zoo.playerGenius.StrToBigint();
    zoo.playerGenius.FillSkills();
    zoo.penguinTaskModuleData.SetDefault();
    if (zoo.entryGateList_MS.empty()) zoo.SetDefaultEntryGateData(GameConst::First_SceneID);
    if (zoo.littleZooModuleDatasMSS.empty()) zoo.SetDefaultlittleZooData(GameConst::First_SceneID);
    if (zoo.parkingCenterDataList.empty()) zoo.SetDefaultParkingCenterData(GameConst::First_SceneID);
}

// An amount that can't be read is lost, and nothing else.
void MendCoins(PlayerCoin& wallet) {
    // Puts 0 in place of unreadable text, which StrToBigint can then read. Other balances stay.
    for (MultiCoin& balance : wallet.multiCoinList)
        if (BigInt amount; !BigInt::TryParse(balance.GetStr(), amount)) balance.SetCoin(0);
}
}  // namespace

PlayerData PlayerData::New() {
    PlayerData created;
    created.playerZoo.SetDefault();
    return created;
}

PlayerData PlayerData::Load() {
    // Asked before the new zoo is written, because afterwards the record exists on a first run as
    // well.
    const bool firstRun = !Prefs::Has(prefsName);
    if (firstRun) Save(New());
    const auto prepare = [](PlayerData& read) {
        // Completed first, so that the conversion works with numbers already read from their
        // texts.
        Complete(read.playerZoo);
        ConvertZooSave(read);
    };
    // The same as prepare, but with unreadable amounts replaced beforehand, as prepare would throw
    // on them.
    const auto mend = [&](PlayerData& read) {
        MendCoins(read.playerZoo.playerCoin);
        MendCoins(read.playerZoo.playerHeart);
        read.playerZoo.playerGenius.Mend();
        prepare(read);
    };
    PlayerData loaded;
    if (!ReadSavedRecord(prefsName, loaded, prepare, mend, New)) {
        loaded = New();
        Save(loaded);  // a zoo that nobody plays isn't saved again
    }
    // Set last, because the record may have been read from the save or replaced by a new one
    // above.
    loaded.isFirst = firstRun;
    return loaded;
}

void PlayerData::Save(const PlayerData& playerData) {
    const std::string text = playerData.ToText();
    // Throws before the write, so that an empty text doesn't replace the stored zoo.
    if (text.empty()) throw std::runtime_error(fmt::format("存本地数据{}异常", prefsName));
    Prefs::Set(prefsName, text);
}

std::string PlayerData::ToText() const { return ToJsonText(*this); }

void PlayerData::SavePlayed() {
    // While an absence still counts, the old logout time stays, since a new one would wipe it out.
    // With a MinOfflineSecond of 120, 300 seconds away leave 180 and keep the time, while 60 leave
    // 0 and set it anew.
    if (GetOfflineSecond() <= 0) Logout();
    Save(*this);
}

// Brings the save into a state in which the current scene can be played. Records that exist are
// kept, so it can run before each visit.
void PlayerData::PrepareForPlay() {
    PlayerZoo& zoo = playerZoo;
    CheckZooSave(*this);
    if (zoo.lastLogoutTime == 0) Logout();  // nobody knows since when
    if (!zoo.IsExistEntryModuleDatas(zoo.currSceneID)) zoo.SetDefaultEntryGateData(zoo.currSceneID);
    if (!zoo.IsExistPackingModuleDatas(zoo.currSceneID)) zoo.SetDefaultParkingCenterData(zoo.currSceneID);
    // With pens on record the scene has been prepared before, and the logout time must survive.
    // Only a scene that gets its pens now starts without an absence.
    if (zoo.IsExistPenguinLittleZooModuleDatas(zoo.currSceneID)) return;
    zoo.SetDefaultPenguinLittleZooData(zoo.currSceneID);
    Logout();
}

void PlayerData::Logout() {
    // Both clocks are stored together because GetRealOfflineSecond compares with both.
    playerZoo.lastLogoutTime = Clock::Now();
    playerZoo.lastLogoutTimeUTC = Clock::UtcNow();
    GlobalData().isTestOfflineRewardPage = false;  // an absence that a tester pretends counts once
}

double PlayerData::GetRealOfflineSecond() const {
    return double(SecondsAwaySince(playerZoo.lastLogoutTime, playerZoo.lastLogoutTimeUTC));
}

double PlayerData::GetOfflineSecond() const {
    const GlobalDataManager& global = GlobalData();
    const double seconds = global.isTestOfflineRewardPage ? global.isTestOfflineRewardTime : GetRealOfflineSecond();
    // Only what exceeds the minimum counts, and the result isn't negative: 90 seconds with a
    // minimum of 120 give 0.
    return std::max(seconds - globalConfig::getInstace().MinOfflineSecond, 0.0);
}

// Invalid_Int means the current scene. Throws when the scene has no car park on record.
ParkingCenterData_MS& PlayerData::GetParkingCenterDataIDIndexOfDataIdx(int sceneID) {
    if (sceneID == Const::Invalid_Int) sceneID = playerZoo.currSceneID;
    return Find(playerZoo.parkingCenterDataList, &ParkingCenterData_MS::sceneID, sceneID, "场景为{}的停车场数据为空");
}

EntryGateData_MS& PlayerData::GetEntryDateDataIDIndexOfDataIdx(int sceneID) {
    if (sceneID == Const::Invalid_Int) sceneID = playerZoo.currSceneID;
    return Find(playerZoo.entryGateList_MS, &EntryGateData_MS::sceneID, sceneID, "场景为{}的售票口数据为空");
}

GateData& PlayerData::GetEntryGateIDIndexOfDataIdx(int entryID) {
    // Searches only the gates of the current scene, so an ID from another scene throws.
    return Find(GetEntryDateDataIDIndexOfDataIdx().entryGateList, &GateData::entryID, entryID,
                "售票口ID在用户数据中没找到{}id");
}

int PlayerData::GetSceneIDGoToEntryDataListSubscript() const {
    const auto& list = playerZoo.entryGateList_MS;
    const auto found = std::ranges::find(list, playerZoo.currSceneID, &EntryGateData_MS::sceneID);
    // Gives 0 both for the first record and for a scene without one, so the result alone doesn't
    // show that a record exists.
    return found == list.end() ? 0 : int(found - list.begin());
}

int PlayerData::GetLittleZooIDIndexOfDataIdx(int littleZooID) const {
    const auto& pens = playerZoo.littleZooModuleDatasMSS;
    // Goes from the back, so with duplicates the last record wins. The test comes before the
    // decrement because size_t can't go below 0.
    for (size_t i = pens.size(); i-- > 0;)
        if (pens[i].littleZooID == littleZooID) return int(i);
    throw std::out_of_range(fmt::format("动物栏ID在用户数据中没找到{}", littleZooID));
}

LittleZooModuleDataMSS& PlayerData::GetLittleZooModuleData(int littleZooID) {
    return playerZoo.littleZooModuleDatasMSS[size_t(GetLittleZooIDIndexOfDataIdx(littleZooID))];
}

// Wants a pen with a ticket level above 0. A pen that is on record but not open gives false and
// Invalid_Int, like an unknown one.
bool PlayerData::GetOpenedLittleZooIDIndexOfData(int littleZooID, int& idx) const {
    const auto& pens = playerZoo.littleZooModuleDatasMSS;
    const auto found = std::ranges::find_if(
        pens, [&](const auto& pen) { return pen.littleZooID == littleZooID && pen.littleZooTicketsLevel > 0; });
    idx = found == pens.end() ? Const::Invalid_Int : int(found - pens.begin());
    return found != pens.end();
}

// First in the order of the records, not by the smallest ID. Invalid_Int when all pens on record
// in the scene are open.
int PlayerData::GetFirstUnopenLittleZooID() const {
    for (const LittleZooModuleDataMSS& pen : playerZoo.littleZooModuleDatasMSS)
        if (pen.sceneID == playerZoo.currSceneID && pen.littleZooTicketsLevel == 0) return pen.littleZooID;
    return Const::Invalid_Int;
}

// Null when the older records have nothing for this scene, so unlike the lookups above it doesn't
// throw.
PlayerAnimal_MSS* PlayerData::GetPlayerAnimalData(int sceneID) {
    if (sceneID == Const::Invalid_Int) sceneID = playerZoo.currSceneID;
    auto& scenes = playerZoo.playerAnimalDatasMSS;
    const auto found = std::ranges::find(scenes, sceneID, &PlayerAnimal_MSS::sceneID);
    return found == scenes.end() ? nullptr : &*found;
}

// The last scene that the player's stars open. The search needs the list sorted by openStar: with
// 0, 100 and 300, both 100 and 150 stars give the second scene. When all are open it returns the
// current scene, and with too few stars for the first one still the first.
int PlayerData::GetcurrSceneIDByStar() const {
    const std::vector<SceneData>& scenes = LogicTableSceneData::GetSceneDataList();
    const auto locked = std::ranges::upper_bound(scenes, playerZoo.star, {}, &SceneData::openStar);
    if (locked == scenes.end()) return playerZoo.currSceneID;
    return locked == scenes.begin() ? scenes.front().sceneID : locked[-1].sceneID;
}

PlayerZoo& SavedZoo() { return ZooPlayer().playerZoo; }
