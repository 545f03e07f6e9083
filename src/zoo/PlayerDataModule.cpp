/*
 * Carries out what the zoo's messages ask for: it earns and spends currencies and raises the
 * levels of pens, parking and entrance in the one save behind SavedZoo() and ZooPlayer(). Init
 * ties the messages to their handlers. A purchase runs in a fixed order: find the record, check
 * the limit, take the price, write the new value, broadcast it. Payment is the last step that can
 * refuse, so whatever follows it must succeed, as nothing here gives a price back. Handlers that
 * change what the player can afford end with IsUpdataJudge_Coin, which needs the new values to be
 * in the save already.
 */
#include "zoo/PlayerDataModule.h"

#include "config/zoo/animalupConfig.h"
#include "config/zoo/itemConfig.h"
#include "config/zoo/ticketConfig.h"
#include "platform/GamePoint_New.h"
#include "shell/GlobalDataManager.h"
#include "zoo/EntryGateModule.h"
#include "zoo/LittleZooModule.h"
#include "zoo/ParkingCenter.h"
#include "zoo/ZooRunData.h"
#include "zoo/ZooTables.h"

namespace {
// An unknown pen and a pen of another scene throw alike, so the handlers that use this work only
// on the scene the player is in. They call it before they pay, which means the exception leaves
// the money as it was.
const buildupCell& PenRow(int littleZooID) {
    const buildupCell* row = buildupConfig::getInstace().getCell(littleZooID);
    const int scene = SavedZoo().currSceneID;
    if (!row || row->scene != scene) throw std::out_of_range(fmt::format("没有{}对应的动物栏数据表", scene));
    return *row;
}

// Prices are passed as positive numbers and negated here. False means that nothing was bought, and
// the caller has to return before it touches a level.
bool PayCoins(const BigInt& price) { return SavedZoo().playerCoin.WarpAddCoin(ZooPlayer(), -price, true); }
bool PayHearts(const BigInt& price) { return SavedZoo().playerHeart.WarpAddCoin(ZooPlayer(), -price, true); }
// Only asks, for the red points. The purchase itself goes through PayCoins, which decides anew.
bool HasCoins(const BigInt& price) { return SavedZoo().playerCoin.CheckCoin(SavedZoo().currSceneID, -price); }

// Zero and negative steps are refused first, so no request can lower a level. The limit is
// compared as highest - levels because level + levels could overflow with a huge request. With
// highest 10 and level 8, a step of 2 passes (8 <= 8) and a step of 3 doesn't (8 <= 7).
bool CouldRise(int level, int levels, int highest) { return levels > 0 && level <= highest - levels; }

// Which of a building's levels has risen.
enum Property { Income = 1, Capacity = 2, Speed = 3 };
constexpr int parkingID = 999;

void TellLevelup(BuildingType building, int id, Property property, int level) {
    Send(GameMessageDefine::BuildingLevelup, {int(building), id, property, level});
}

// An animal the player already has is skipped without a message, so a reward that names it again
// changes nothing.
void GiveAnimal(int animalID) {
    PlayerAnimal_MSS_15& animals = SavedZoo().animalMSS15;
    const bool exists = animalupConfig::getInstace().getCell(animalID);  // the pens promise some that don't
    if (!exists || animals.FindAnimalID(animalID)) return;
    animals.AddAnimal(animalID, true);
    Send(GameMessageDefine::GetAnimalAtlasDataMessage, {animalID});
    Send(GameMessageDefine::AnimalBuffAlterSucceed);
}

// The rewards of all thresholds that these levels have crossed, and a star for each.
template <class Building>
void GiveLevelRewards(const Building& row, int before, int level) {
    enum { Item = 1, Animal = 2 };
    constexpr int starItem = 4;
    // The three lists are read with one index: lvreward and lvrewardtype need an entry for each
    // threshold in lvshage.
    for (size_t i = 0; i < row.lvshage.size(); i++) {
        // The old level is excluded and the new one included, so a threshold pays once. Going from
        // 9 to 10 pays the threshold 10, and going on from 10 to 11 doesn't pay it again. A jump
        // from 9 to 25 pays those at 10, 20 and 25 in one call.
        if (row.lvshage[i] <= before || row.lvshage[i] > level) continue;
        const int reward = row.lvreward[i];
        if (row.lvrewardtype[i] == Item) {
            Send(GameMessageDefine::GetItem, {reward});
            if (itemConfig::getInstace().GetRow(reward).itemtype == ItemType::Coin)
                Send(GameMessageDefine::BroadcastCoinReward);
        }
        if (row.lvrewardtype[i] == Animal) GiveAnimal(reward);
        // Outside both conditions: the star comes with each crossed threshold, whatever the type
        // of its reward.
        Send(GameMessageDefine::GetItem, {starItem});
    }
}

// The next level of the parking's spaces or cars.
void RaiseParking(int ParkingCenterData::*property, BigInt (*price)(int), Property kind,
                  MessageId<BroadcastValueOfPlayerData> answer, int deltaVal) {
    // A reference into the save, so the increment below is already the saved change. The price is
    // asked with the level before the rise, and must therefore be taken before it.
    int& level = ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx().*property;
    if (!CouldRise(level, 1, LogicTableParkingData::GetParkingCell(SavedZoo().currSceneID)->touristmaxlv)) return;
    if (!PayCoins(price(level))) return;
    level++;
    Send(answer, {level, deltaVal});
    TellLevelup(BuildingType::Parking, parkingID, kind, level);
}

// One of a pen's three levels. False: it stays.
bool RaisePen(int LittleZooModuleDataMSS::*property, int highest, BigInt (*price)(int, int), Property kind,
              MessageId<BroadcastDetailValueOfPlayerData> answer, const SetDetailValueOfPlayerData& request) {
    const int id = request.detailVal;
    int& level = ZooPlayer().GetLittleZooModuleData(id).*property;
    const int next = level + request.deltaVal;
    // The order of the two tests matters: PayCoins takes the money as it answers, so it may run
    // only once the limit has been checked. The price function gets the level after the rise, for
    // instance 6 when a pen goes from 5 to 6.
    if (!CouldRise(level, request.deltaVal, highest) || !PayCoins(price(id, next))) return false;
    level = next;
    Send(answer, {id, level, request.deltaVal});
    TellLevelup(BuildingType::LittleZoo, id, kind, level);
    // The caller may give rewards only on true. On false neither the level nor the coins have
    // changed.
    return true;
}
}  // namespace

// A handler runs only if it is tied to its message here; a new request needs a line in this list
// as well as its method.
void PlayerDataModule::Init() {
    using namespace GameMessageDefine;
    Listen(&PlayerDataModule::OnSetParkingProfitLevelOfPlayerData, {SetParkingProfitLevelOfPlayerData});
    Listen(&PlayerDataModule::OnSetParkingSpaceLevelOfPlayerData, {SetParkingSpaceLevelOfPlayerData});
    Listen(&PlayerDataModule::OnSetParkingEnterCarSpawnLevelOfPlayerData, {SetParkingEnterCarSpawnLevelOfPlayerData});
    Listen(&PlayerDataModule::OnSetCoinOfPlayerDataMSSC, {AddCoinOfPlayerDataMSSC});
    Listen(&PlayerDataModule::OnAddHeartOfPlayerData, {AddHeartOfPlayerData});
    Listen(&PlayerDataModule::OnSetDiamondOfPlayerData, {SetDiamondOfPlayerData});
    Listen(&PlayerDataModule::OnSetStarOfPlayerData, {SetStarOfPlayerData});
    Listen(&PlayerDataModule::OnSetLittleZooTicketsLevelPlayerData, {SetLittleZooTicketsLevelPlayerData});
    Listen(&PlayerDataModule::OnSetPenguinLittleZooLevel, {SetPenguinLittleZooLevel});
    Listen(&PlayerDataModule::OnSetPenguinLittleZooStage, {SetPenguinLittleZooStage});
    Listen(&PlayerDataModule::OnSetLittleZooVisitorLocationLevelOfPlayerData,
           {SetLittleZooVisitorLocationLevelOfPlayerData});
    Listen(&PlayerDataModule::OnSetLittleZooEnterVisitorSpawnLevelOfPlayerData,
           {SetLittleZooEnterVisitorSpawnLevelOfPlayerData});
    Listen(&PlayerDataModule::OnOpenNewLittleZoo, {GameMessageDefine::OpenNewLittleZoo});
    Listen(&PlayerDataModule::OnSetEntryGateLevelOfPlayerData, {SetEntryGateLevelOfPlayerData});
    Listen(&PlayerDataModule::OnSetEntryGatePureLevelOfPlayerData, {SetEntryGatePureLevelOfPlayerData});
    Listen(&PlayerDataModule::OnSetEntryGateNumOfPlayerData, {SetEntryGateNumOfPlayerData});
    Listen(&PlayerDataModule::OnIncreaseCrossRoadStageID, {IncreaseCrossRoadStageID});
    Listen(&PlayerDataModule::OnBuyPenguinNormalAnimal, {BuyPenguinNormalAnimal});
    Listen(&PlayerDataModule::OnSetPlayerGenius, {SetPlayerGenius});
    // The setting is in seconds and the countdown in milliseconds, the unit in which
    // Tick_LeaveSceneCD passes time: 5 becomes 5000.
    leaveSceneCD.ResetOrg(globalConfig::getInstace().LeaveSceneCoinCD * 1000);
    leaveSceneCD.Run();
}

// A negative delta spends. With 20 diamonds, -30 would leave -10, so it is refused with no change
// and no broadcast; -20 leaves 0 and is accepted.
bool PlayerDataModule::WarpAddCoin(int expendDelta) {
    int& diamond = SavedZoo().diamond;
    if (diamond + expendDelta < 0) return false;
    diamond += expendDelta;
    Send(GameMessageDefine::BroadcastDiamondOfPlayerData, {diamond, expendDelta});
    return true;
}

// The next animal costs the same in whichever pen it goes, since its price depends on the number
// of all animals. One open pen with room is therefore enough, and the price is compared once,
// after the search.
bool PlayerDataModule::Judage_Animal() {
    const auto hasPlace = [](const PenguinLittleZooModuleData& pen) {
        return pen.level > 0 && pen.numNormalAnimal < buildupConfig::getInstace().GetRow(pen.littleZooID).maxanimal;
    };
    return std::ranges::any_of(SavedZoo().penguinLittleZooModuleDatas, hasPlace) && HasCoins(GetBuyNormalAnimalCoin());
}

// Here each pen has a price of its own, so the money is compared inside the search. Closed pens
// and those at their highest level drop out before a price is worked out.
bool PlayerDataModule::Judage_Build() {
    return std::ranges::any_of(SavedZoo().penguinLittleZooModuleDatas, [](const PenguinLittleZooModuleData& pen) {
        return pen.level > 0 && pen.level < buildupConfig::getInstace().GetRow(pen.littleZooID).lvmax &&
               HasCoins(GetUpgradeLittleZooLevelCoin(pen));
    });
}

// Sends all three answers each time, also the negative ones, because a red point has to go out
// again once the money is spent or the last pen is full. The answer travels as the text "True" or
// "False", which receivers must compare as such.
void PlayerDataModule::IsUpdataJudge_Coin() {
    const auto tell = [](MessageId<MessageString> point, bool isShown) { Send(point, {isShown ? "True" : "False"}); };
    tell(GameMessageDefine::ShowPenguinAnimalRedPoint, Judage_Animal());
    tell(GameMessageDefine::ShowPenguinBuildRedPoint, Judage_Build());
    tell(GameMessageDefine::ShowPenguinGeniusRedPoin, JUdage_Genius());
}

// Currencies.

void PlayerDataModule::OnSetCoinOfPlayerDataMSSC(const SetValueOfPlayerData& request) {
    // More or fewer coins can change what is affordable, so the red points are worked out after
    // the new balance is in place.
    SavedZoo().playerCoin.WarpAddCoin(ZooPlayer(), request.bigIntDeltaVal, true);
    IsUpdataJudge_Coin();
}

void PlayerDataModule::OnAddHeartOfPlayerData(const SetValueOfPlayerData& request) {
    SavedZoo().playerHeart.WarpAddCoin(ZooPlayer(), request.bigIntDeltaVal, true);
}

void PlayerDataModule::OnSetDiamondOfPlayerData(const SetValueOfPlayerData& request) {
    constexpr int most = 99'999'999;  // above it nothing is earned
    int& diamond = SavedZoo().diamond;
    // The limit is tested before the addition, so one gift may go past it: 99,999,990 and 50 make
    // 100,000,040. From there gains are dropped until spending brings the balance back to the
    // limit or below. Spending passes at any balance.
    if (diamond <= most || request.deltaVal < 0) diamond += request.deltaVal;
    Send(GameMessageDefine::BroadcastDiamondOfPlayerData, {diamond, request.deltaVal});
}

void PlayerDataModule::OnSetStarOfPlayerData(const SetValueOfPlayerData& request) {
    SavedZoo().star += request.deltaVal;
    Send(GameMessageDefine::BroadcastStarOfPlayerData, {SavedZoo().star, request.deltaVal});
}

void PlayerDataModule::OnIncreaseCrossRoadStageID() { ZooPlayer().playerLittleGame.stageID++; }

void PlayerDataModule::Tick_LeaveSceneCD(int deltaTimeMs) {
    leaveSceneCD.Tick(deltaTimeMs);
    if (!leaveSceneCD.IsFinish()) return;
    // The time that has really run, including what a long tick added beyond the interval: with org
    // 5000 and cd at -20 it is 5020. It has to be read before Reset, which winds cd up again.
    const int elapsed = leaveSceneCD.org - leaveSceneCD.cd;
    leaveSceneCD.Reset();
    Tick_LeaveSceneCoin(elapsed);
}

// Pays each scene that was entered and isn't the current one for the given time.
// LeaveScenePerMinCoin gives 0 for all scenes, so at present the loop skips them all and the
// method ends at the empty check, with no message sent.
void PlayerDataModule::Tick_LeaveSceneCoin(int deltaTimeMs) {
    PlayerZoo& zoo = SavedZoo();
    BroadcastLeaveSceneCoin earned;
    for (const auto& scene : zoo.scenePlayerDataMSS.sceneStates) {
        // The first scene counts as entered even when its enterCount is 0.
        const bool isEntered = scene.enterCount > 0 || scene.sceneId == GameConst::First_SceneID;
        if (!isEntered || scene.sceneId == zoo.currSceneID) continue;
        // Multiplied before it is divided, as whole numbers lose the remainder: 100 coins a minute
        // over 5000 ms give 500000 / 60000 = 8, while dividing first would give 0.
        const BigInt coins = LeaveScenePerMinCoin(scene.sceneId, false) * deltaTimeMs / 60000;
        if (coins.Sign() <= 0) continue;
        zoo.playerCoin.AddCoinByScene(scene.sceneId, coins);
        GlobalData().zoo->leaveSceneCoinData.AddCoin(scene.sceneId, coins);
        earned.sceneCoinDict[scene.sceneId] = coins;
    }
    if (earned.sceneCoinDict.empty()) return;
    Send(GameMessageDefine::BroadcastLeaveSceneCoin, earned);
    Send(GameMessageDefine::BroadcastCoinOfPlayerDataMSSC);
    IsUpdataJudge_Coin();
}

// The pens.

void PlayerDataModule::OnOpenNewLittleZoo(const OpenNewLittleZoo& request) {
    PlayerZoo& zoo = SavedZoo();
    const int id = request.littleZooID, scene = zoo.currSceneID;
    PenguinLittleZooModuleData& pen = zoo.GetPenguinLittleZooModuleData(id);
    const buildupCell& row = PenRow(id);
    // A pen is opened once. Its record must already be in the save at level 0; a second request
    // throws here, before it can cost anything.
    if (pen.level != 0) throw std::invalid_argument(fmt::format("开启的动物栏 {} 在用户数据中等级!=0", id));
    if (!PayCoins(LittleZooModule::AddNewPenguinLittleZooCoin(id))) return;
    // Level 1 is what makes the pen open, for other methods take level 0 as closed. This is
    // written before the loop below because push_back may move the records and leave a reference
    // into them dangling. After the loop use id, not pen.
    pen = {scene, id, 1, 0, row.defaultnum};
    // The last pen of a group brings the next one.
    int next = Const::Invalid_Int;
    std::vector<int> added;
    // Pens that already have a record are passed over, so none is entered twice and no progress is
    // overwritten.
    if (LogicTableGroup::IsTrigerLoadNextGroupID(scene, id, next))
        for (const int later : LogicTableGroup::GetSortedLittleZooIDs(scene, next))
            if (zoo.GetPenguinLittleZooIDIndexOfDataIdx(later) == Const::Invalid_Int) {
                // Gets only scene and id. The pen stays closed until its own OpenNewLittleZoo
                // message arrives, which finds this record.
                zoo.penguinLittleZooModuleDatas.push_back({scene, later});
                added.push_back(later);
            }
    // Listeners learn from the flag whether new pens came along. If there are none, the list is
    // empty.
    Send(GameMessageDefine::BroadcastOpenNewLittleZoo, {id, !added.empty(), next, added});
    IsUpdataJudge_Coin();
}

void PlayerDataModule::OnSetPenguinLittleZooLevel(const SetDetailValueOfPlayerData& request) {
    PenguinLittleZooModuleData& pen = SavedZoo().GetPenguinLittleZooModuleData(request.detailVal);
    if (!CouldRise(pen.level, request.deltaVal, PenRow(pen.littleZooID).lvmax)) return;
    // The price is derived from pen.level, so it has to be taken before the level changes;
    // afterwards it would be that of the following level.
    if (!PayCoins(GetUpgradeLittleZooLevelCoin(pen))) return;
    pen.level += request.deltaVal;
    Send(GameMessageDefine::BroadcastPenguinLittleZooLevel, {pen.littleZooID, pen.level, request.deltaVal});
    IsUpdataJudge_Coin();
}

void PlayerDataModule::OnSetPenguinLittleZooStage(const SetDetailValueOfPlayerData& request) {
    PenguinLittleZooModuleData& pen = SavedZoo().GetPenguinLittleZooModuleData(request.detailVal);
    if (!CouldRise(pen.stage, request.deltaVal, PenRow(pen.littleZooID).stagelvmax)) return;
    // Stages are paid in hearts, levels in coins. As with levels, the price depends on the stage
    // before the rise.
    if (!PayHearts(GetUpgradeLittleZooStageCoin(pen))) return;
    pen.stage += request.deltaVal;
    Send(GameMessageDefine::BroadcastPenguinLittleZooStage, {pen.littleZooID, pen.stage, request.deltaVal});
    IsUpdataJudge_Coin();
}

void PlayerDataModule::OnBuyPenguinNormalAnimal(const MessageInt& littleZooID) {
    const int id = littleZooID.val;
    PenguinLittleZooModuleData& pen = SavedZoo().GetPenguinLittleZooModuleData(id);
    const buildupCell& row = PenRow(id);
    // A full pen is treated as a wrong request and throws, while too few coins merely end the
    // call.
    if (pen.numNormalAnimal >= row.maxanimal)
        throw std::invalid_argument(
            fmt::format("购买普通动物异常:动物栏{}普通动物数量已经达到上限{}", id, row.maxanimal));
    // Has to come before the increment: the price grows with the number of animals, and the new
    // one would count towards its own price.
    if (!PayCoins(GetBuyNormalAnimalCoin())) return;
    pen.numNormalAnimal++;
    Send(GameMessageDefine::BroadcastBuyPenguinNormalAnimal, {id});
    IsUpdataJudge_Coin();
    // Reported last so that the total includes the animal just bought.
    GamePoint_New::GamePoint_newanimal_buy(row.NormalAnimal, OnGetAllNormalAnimal());
}

void PlayerDataModule::OnSetLittleZooTicketsLevelPlayerData(const SetDetailValueOfPlayerData& request) {
    const buildupCell& row = PenRow(request.detailVal);
    if (!RaisePen(&LittleZooModuleDataMSS::littleZooTicketsLevel, row.lvmax, LittleZooModule::GetUpGradeConsumption,
                  Income, GameMessageDefine::BroadcastLittleZooTicketsLevelPlayerData, request))
        return;
    // Read again after the rise, so subtracting the step gives the old level. A pen that went from
    // 9 to 12 yields 9 and 12, and the thresholds 10 to 12 are paid.
    const int level = ZooPlayer().GetLittleZooModuleData(request.detailVal).littleZooTicketsLevel;
    GiveLevelRewards(row, level - request.deltaVal, level);
}

void PlayerDataModule::OnSetLittleZooVisitorLocationLevelOfPlayerData(const SetDetailValueOfPlayerData& request) {
    // PenRow runs while the arguments are evaluated, so a pen of another scene throws before
    // RaisePen can take coins.
    RaisePen(&LittleZooModuleDataMSS::littleZooVisitorSeatLevel, PenRow(request.detailVal).watchmaxlv,
             LittleZooModule::GetUpGradeVisitorLocationLevelConsumption, Capacity,
             GameMessageDefine::BroadcastLittleZooVisitorLocationLevelOfPlayerData, request);
}

void PlayerDataModule::OnSetLittleZooEnterVisitorSpawnLevelOfPlayerData(const SetDetailValueOfPlayerData& request) {
    RaisePen(&LittleZooModuleDataMSS::littleZooEnterVisitorSpawnLevel, PenRow(request.detailVal).itemmaxlv,
             LittleZooModule::GetUpGradeEnterVisitorSpawnLevelConsumption, Speed,
             GameMessageDefine::BroadcastLittleZooEnterVisitorSpawnLevelOfPlayerData, request);
}

// The parking.

void PlayerDataModule::OnSetParkingProfitLevelOfPlayerData(const SetDetailValueOfPlayerData& request) {
    int& level = ZooPlayer().GetParkingCenterDataIDIndexOfDataIdx().parkingProfitLevel;
    const parkingCell& row = *LogicTableParkingData::GetParkingCell(SavedZoo().currSceneID);
    // The number of levels comes in detailVal here, not in deltaVal as for the pens. The price
    // covers the whole step, since both the level and the number are handed over.
    const int levels = request.detailVal;
    if (!CouldRise(level, levels, row.lvmax)) return;
    if (!PayCoins(ParkingCenter::GetUpGradeParkingProfitConsumption(level, levels))) return;
    level += levels;
    Send(GameMessageDefine::BroadcastParkingProfitLevelOfPlayerData, {level, levels});
    TellLevelup(BuildingType::Parking, parkingID, Income, level);
    // The level has already risen, so the old one is found by subtraction: 20 after a step of 5
    // rewards the thresholds above 15 up to 20.
    GiveLevelRewards(row, level - levels, level);
}

void PlayerDataModule::OnSetParkingSpaceLevelOfPlayerData(const SetValueOfPlayerData& request) {
    RaiseParking(&ParkingCenterData::parkingSpaceLevel, ParkingCenter::GetUpGradeNumberConsumption, Capacity,
                 GameMessageDefine::BroadcastParkingSpaceLevelOfPlayerData, request.deltaVal);
}

void PlayerDataModule::OnSetParkingEnterCarSpawnLevelOfPlayerData(const SetValueOfPlayerData& request) {
    RaiseParking(&ParkingCenterData::parkingEnterCarSpawnLevel, ParkingCenter::GetUpGradeEnterCarSpawnConsumption,
                 Speed, GameMessageDefine::BroadcastParkingEnterCarSpawnLevelOfPlayerData, request.deltaVal);
}

// The entrance.

void PlayerDataModule::OnSetEntryGateLevelOfPlayerData(const SetDetailValueOfPlayerData& request) {
    int& level = ZooPlayer().GetEntryDateDataIDIndexOfDataIdx().entryTicketsLevel;
    const ticketCell& row = EntryGateModule::GetTicketCell();
    // As for the parking profit, detailVal is the number of levels to buy at once.
    const int levels = request.detailVal;
    if (!CouldRise(level, levels, row.lvmax)) return;
    if (!PayCoins(EntryGateModule::GetUpGradeConsumption(level, levels))) return;
    level += levels;
    Send(GameMessageDefine::BroadcastEntryGateLevelOfPlayerData, {level, request.deltaVal});
    TellLevelup(BuildingType::EntryGate, Const::Invalid_Int, Income, level);
    GiveLevelRewards(row, level - levels, level);
}

void PlayerDataModule::OnSetEntryGatePureLevelOfPlayerData(const SetDetailValueOfPlayerData& request) {
    // detailVal is a position in the scene's sorted gates, not an id. An index outside the list
    // throws; a negative one does too, as it turns into a huge size_t.
    const int id = LogicTableEntryGate::GetSortGateIDs(SavedZoo().currSceneID).at(size_t(request.detailVal));
    int& level = ZooPlayer().GetEntryGateIDIndexOfDataIdx(id).level;
    // The limit comes from the entrance's row, so all gates of the scene share it, though each has
    // its own level.
    if (!CouldRise(level, request.deltaVal, EntryGateModule::GetTicketCell().speedmaxlv)) return;
    if (!PayCoins(EntryGateModule::GetUpGradeCheckinSpeedConsumption(id, level))) return;
    level += request.deltaVal;
    Send(GameMessageDefine::BroadcastEntryGatePureLevelOfPlayerData, {id, request.deltaVal});
    TellLevelup(BuildingType::EntryGate, id, Capacity, level);
}

void PlayerDataModule::OnSetEntryGateNumOfPlayerData(const SetValueOfPlayerData& request) {
    std::vector<GateData>& open = ZooPlayer().GetEntryDateDataIDIndexOfDataIdx().entryGateList;
    const std::vector<int>& windows = LogicTableEntryGate::GetSortGateIDs(SavedZoo().currSceneID);
    // Windows open in sorted order, so the number of open ones is also the position of the next
    // closed one. This check keeps the iterators below inside the list, and as the step is at
    // least 1, end[-1] exists.
    if (!CouldRise(int(open.size()), request.deltaVal, int(windows.size()))) return;
    const auto first = windows.begin() + int(open.size()), end = first + request.deltaVal;
    // The prices are added up and paid in one go, so either all the requested windows open or
    // none. With one window open and a step of 2, the second and third are charged, and the third
    // is the one broadcast.
    BigInt price;
    for (auto id = first; id != end; id++) price += ticketConfig::getInstace().GetRow(*id).number;
    if (!PayCoins(price)) return;
    for (auto id = first; id != end; id++) open.push_back({*id, 1});
    // The save keeps this count beside the list of open gates, so the two have to grow together.
    SavedZoo().numEntryGate += request.deltaVal;
    Send(GameMessageDefine::BroadcastEntryGateNumOfPlayerData, {end[-1], 0, request.channelID});
}
