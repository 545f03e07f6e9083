/*
 * Creates, loads, saves and changes the player's state. Loading reads the stored record and falls
 * back to a new game when it can't be read; saving writes the whole object as JSON text unless
 * isReadySave is off. Coins belong to a stage and the short forms work on the one named by
 * sceneID, so that stage must be in the list before they are called. Changes to balances and new
 * stages are announced with messages.
 */
#include "shell/BathPlayerData.h"

#include <algorithm>

#include "config/bath/bath_globalConfig.h"
#include "config/bath/bath_sceneConfig.h"
#include "engine/SavedRecord.h"
#include "framework/Math_F.h"
#include "framework/messages/BathMessages.h"
#include "shell/SaveCheck.h"

ADData::ADData() : LuckyWheelADRemainNum(bath_globalConfig::getInstace().spin_maxcount) {}
void ADData::LimitRemain() {
    // Only lowers the count: with a maximum of 5, a saved 10 becomes 5 and a saved 3 stays.
    LuckyWheelADRemainNum = std::min(LuckyWheelADRemainNum, bath_globalConfig::getInstace().spin_maxcount);
}

void LootData::ReceiveLootDiamond() {
    LastLootRemainTime = Math_F::GetRemainTime_ToRefreshTime();
    lootIndex = 0;
}

BathPlayerData BathPlayerData::New() {
    BathPlayerData created;
    created.SetDefault();
    return created;
}

BathPlayerData BathPlayerData::LoadFromPlayerPrefs() {
    const bool firstRun = !Prefs::Has(prefsName);
    // The new game is stored and then read back, so a first run takes the same path as later ones.
    if (firstRun) Save(New());
    BathPlayerData loaded;
    if (!ReadSavedRecord(prefsName, loaded, CheckSave, MendSave)) {
        // A record written a moment ago must be readable, so this is an error. An older one that
        // fails is replaced by a new game in memory.
        if (firstRun) throw std::runtime_error(fmt::format("取本地数据{}异常", prefsName));
        loaded = New();
    }
    // Overrides the flag from the record, which tells of an earlier moment.
    loaded.isFirstRunGame = firstRun;
    loaded.adData.LimitRemain();
    loaded.permanentBuff.Init();
    return loaded;
}

std::string BathPlayerData::ToText() const { return ToJsonText(*this); }

void BathPlayerData::Save(const BathPlayerData& pd) {
    if (!pd.isReadySave) return;
    const std::string text = pd.ToText();
    if (text.empty()) throw std::runtime_error(fmt::format("存本地数据{}异常", prefsName));
    Prefs::Set(prefsName, text);
}

void BathPlayerData::SetDefault() {
    guideStage = 1;
    sceneID = GameConst::firstSceneID;
    // The stage must exist before its coins and buildings are set, since both look it up through
    // sceneID.
    AddBathStageData(sceneID);
    SetDefaultCoin();
    SetDefaultStage();
    buffData = {};
    taskData = {};
}

void BathPlayerData::SetDefaultCoin(int id, int row) {
    // The row selects the starting cash and the id the stage that receives it; they may differ.
    SetCoin(id, BigInt(bath_sceneConfig::getInstace().getCell(row)->freecash));
}

void BathPlayerData::SetDefaultStage() {
    BathStageData& stage = GetBathStageData();
    stage.AddService(int(GameConst::firstServiceBuilding));
    stage.AddCheckOut(0);
    stage.InitBathHouse();
}

BathStageData& BathPlayerData::AddBathStageData(int id) {
    // Replaces a stage with the same id, so ids stay unique. The returned reference holds only
    // until the list changes.
    RemoveBathStageData(id);
    bathStageDataList.emplace_back().sceneID = id;
    return bathStageDataList.back();
}

void BathPlayerData::RemoveBathStageData(int id) {
    std::erase_if(bathStageDataList, [&](const BathStageData& stage) { return stage.sceneID == id; });
}

BathStageData* BathPlayerData::GetBathStageData(int id) {
    for (BathStageData& stage : bathStageDataList)
        if (stage.sceneID == id) return &stage;
    return nullptr;
}

// A clock that was set back within the month resets nothing.
bool BathPlayerData::IsNewDay() const {
    const Date last = Clock::DateOf(LastRefreshTime), now = Clock::Today();
    // From 31 January to 1 February the month differs, so it is a new day. From the 15th back to
    // the 14th of the same month it isn't. 0 means that no refresh has happened yet.
    return LastRefreshTime == 0 || last.year != now.year || last.month != now.month || now.day > last.day;
}

bool BathPlayerData::RefreshEveryDay() {
    const bool isNewDay = IsNewDay();
    // This also stores the current time, so a second call on the same day returns false.
    if (isNewDay) RefreshData();
    return isNewDay;
}

void BathPlayerData::RefreshData() {
    LastRefreshTime = Clock::Now();
    adData.SetDefault();
    lootData.SetDefault();
    ChestNum = 0;
}

void BathPlayerData::WarpAddCoin(const BigInt& coin, bool isSendMsg) {
    SetCoin(GetCoin().GetBigInt() + coin);
    // Carries the change in coins, whereas the message for diamonds carries the new balance as
    // well.
    if (isSendMsg) Send(GameMessageDefine::BroadcastFinishModifyCoin, {0, 0, BigInt(), coin});
}

void BathPlayerData::AllCoinStrToBigint() {
    for (BathStageData& stage : bathStageDataList) stage.coin.StrToBigint();
}

void BathPlayerData::WarpAddDiamond(int amount, bool isSendMsg) {
    SetDiamond(diamond.GetInt() + amount);
    if (isSendMsg) Send(GameMessageDefine::BroadcastFinishModifyDiamond, {diamond.GetInt(), amount});
}

bool BathPlayerData::WarpAddScene(int id) {
    // Worked out before anything changes, so a refusal leaves the stages untouched. With 100 coins
    // and a price of 80, the new stage starts with 20.
    const BigInt remaining = GetCoin().GetBigInt() - bath_sceneConfig::getInstace().getCell(id)->openprice;
    if (remaining.Sign() < 0) {
        SetReadySave(true);
        return false;
    }
    AddBathStageData(id);
    // sceneID still names the stage that was played, which is the source of the copy. The new
    // stage must already be in the list.
    SetStageFromSceneID(id, sceneID);
    SetCoin(id, remaining);
    Send(GameMessageDefine::CreateScene, {id});
    return true;
}

// Both stages must exist. Services that the target already has are kept as they are; coins aren't
// copied.
void BathPlayerData::SetStageFromSceneID(int id, int srcSceneID) {
    BathStageData& stage = *GetBathStageData(id);
    const BathStageData& source = *GetBathStageData(srcSceneID);
    for (const BathServiceData& service : source.serviceList) stage.AddService(service);
    for (const BathCheckOutData& checkOut : source.checkOutList) stage.AddCheckOut(checkOut);
    stage.bathHouse.cdLv = source.bathHouse.cdLv;
    stage.bathHouse.numServiceLv = source.bathHouse.numServiceLv;
}
