/*
 * Runs the timed boosts. Live ones stand in currBuffs of the global data; the buffList of the save
 * holds those still valid and is rebuilt from them in each Tick. RefreshRatios derives three
 * ratios from the saved list and sends a message when one changes. CalcOffline goes the other way,
 * from the save to currBuffs, and charges the boosts with the time away.
 */
#include "bath/BathBuffModule.h"

#include <algorithm>
#include <cmath>

#include "bath/ModelCommond.h"
#include "bath/ModelPermanentBuff.h"
#include "config/bath/bath_buffConfig.h"
#include "config/bath/bath_globalConfig.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/GuideManager.h"

namespace {
// Stores a ratio that has changed and tells the game, which works out its income anew.
void Announce(float& saved, float now, MessageId<OnlyMessageID> messageID) {
    // RefreshRatios runs in each Tick, so without this test the messages would go out every time.
    if (saved == now) return;
    saved = now;
    Send(messageID);
}
}  // namespace

void BathBuffModule::Init() {
    // While this is false, Tick and OnCalcOffline do nothing, so neither touches the boosts before
    // the save has been taken over below.
    isLoadScene = false;
    Listen(&BathBuffModule::OnAddBuff, {GameMessageDefine::AddBuff});
    Listen(&BathBuffModule::OnCalcOffline, {GameMessageDefine::CalcOffline});
    CalcOffline();
    RefreshRatios();
    isLoadScene = true;
}

void BathBuffModule::OnAddBuff(const BroadcastNum& message) {
    const int id = message.currNum;
    Send(GameMessageDefine::AddBuffSucceed, {id});
    const auto added = std::make_shared<Buff>();
    added->Init(id);
    added->CD.Run();
    BuffList& buffs = GlobalData().currBuffs;
    // The new boost decides whether to combine. If it can't, it is appended and may run beside
    // another of its type.
    const auto running = std::ranges::find(buffs, added->buffType, &Buff::buffType);
    if (added->couldCombine && running != buffs.end())
        (*running)->BuffCombine(*added);
    else
        buffs.push_back(added);
    // The save knows it at once: a player who comes back in this frame goes on with the boosts of the save.
    BuffList& saved = BathPlayer().buffData.buffList;
    // Both lists share the same Buff objects, so a countdown shows in both; only the membership
    // differs.
    saved = buffs;
    std::erase_if(saved, [](const auto& buff) { return !buff->IsVaild(); });
}

void BathBuffModule::Tick(int deltaTimeMS) {
    if (!isLoadScene) return;
    BathBuffData& data = BathPlayer().buffData;
    data.buffList.clear();
    for (const auto& buff : GlobalData().currBuffs) {
        buff->Tick(deltaTimeMS);
        // An expired boost leaves the save but stays in currBuffs, where a later one of its type
        // can still combine with it.
        if (!buff->IsVaild()) {
            buff->CD.Stop();
            continue;
        }
        buff->CD.Run();
        data.buffList.push_back(buff);
    }
    RefreshRatios();
}

void BathBuffModule::RefreshRatios() {
    BathBuffData& data = BathPlayer().buffData;
    const Ratios ratios = RatiosAfter(0);
    Announce(data.buffRatioCoinInComeMul, ratios.inComeMul, GameMessageDefine::DoubleInComeADReward);
    Announce(data.buffRatioCoinInComeAdd, ratios.inComeAdd, GameMessageDefine::DoubleInComeADReward);
    Announce(data.buffRatioPassengerMul, ratios.passengerMul, GameMessageDefine::RefreshPassengersBuff);
}

// Of the boosts that still run then.
BathBuffModule::Ratios BathBuffModule::RatiosAfter(double seconds) {
    Ratios ratios;
    for (const auto& buff : BathPlayer().buffData.buffList) {
        // A boost with 60 seconds left counts at 59 but no longer at 60. Of two boosts of one
        // type, the later in the list sets the ratio; they aren't multiplied.
        if (buff->CD.cd <= seconds) continue;
        switch (buff->buffType) {
            case BuffType::RatioCoinInComeMul:
                ratios.inComeMul = buff->buffVal;
                break;
            case BuffType::RatioFastTimeAdd:
                break;  // read where a service begins
            case BuffType::RatioCoinInComeAdd:
                ratios.inComeAdd =
                    buff->buffVal * (GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::DoubleInComeBuff) +
                                     bath_buffConfig::getInstace().getCell(BuffRow::StackingIncome)->multiple);
                break;
            case BuffType::RatioPassengerMul:
                ratios.passengerMul = buff->buffVal;
                break;
            case BuffType::SetVisitCDVal:
            case BuffType::SetExitEntryCDVal:
            case BuffType::SetEntryGateCDVal:
                throw std::out_of_range(fmt::format("没有这个buff类型{}", int(buff->buffType)));
        }
    }
    return ratios;
}

void BathBuffModule::OnCalcOffline() {
    if (!isLoadScene || !CalcOffline()) return;
    RefreshRatios();
    if (!GlobalData().isLoadingScene) Send(GameMessageDefine::UIMessage_OpenOfflinePage);
}

bool BathBuffModule::CalcOffline() {
    GlobalDataManager& global = GlobalData();
    BathBuffData& data = BathPlayer().buffData;
    global.currBuffs = data.buffList;
    const int seconds = data.GetOfflineSecond();
    if (seconds <= 0) return false;
    data.ComputerOfflineDoubleInComeTime();
    // The pay comes before the boosts are shortened, because PayOffline needs the time they had
    // left. Until the forced guide is finished nothing is paid, yet the boosts still run down.
    if (GuideManager::Instance().ForceGuideFinished()) PayOffline(seconds);
    data.offlineBuffList.clear();
    for (const auto& buff : data.buffList) {
        // After 300 seconds away, a boost with 500 left is listed as having run 300 and keeps 200;
        // one with 100 left ran 100 and goes to -200.
        if (const double ran = std::min(buff->CD.cd, double(seconds)); ran > 0) {
            data.offlineBuffList.push_back(std::make_shared<Buff>());
            data.offlineBuffList.back()->Init(*buff, ran);
        }
        buff->CD.cd -= seconds;
    }
    std::erase_if(data.buffList, [](const auto& buff) { return !buff->IsVaild(); });
    data.Logout();  // this absence is counted
    BathPlayerData::Save(BathPlayer());
    global.currBuffs = data.buffList;
    global.offlineSeconds = seconds;
    Send(GameMessageDefine::CalcOfflineReply);
    return true;
}

// A part of what the house would have earned, with each boost for the seconds that it ran.
void BathBuffModule::PayOffline(int seconds) {
    BigInt earned;
    for (int from = 0, to = 0; from < seconds; from = to) {
        to = seconds;
        // With 300 seconds away and boosts ending at 100 and 250, the stretches are 0 to 100, 100
        // to 250 and 250 to 300. Rounding up makes each stretch at least a second long: half a
        // second left would otherwise become 0 and the loop would stand still.
        for (const auto& buff : BathPlayer().buffData.buffList)
            if (buff->CD.cd > from) to = std::min(to, int(std::ceil(std::min(buff->CD.cd, double(seconds)))));
        const Ratios ratios = RatiosAfter(from);
        earned += ModelCommond::InComeAt(ratios.inComeMul + ratios.inComeAdd, ratios.passengerMul) * (to - from);
    }
    const float paidPart = bath_globalConfig::getInstace().offlinemoney_moneybase * 1000;
    // The part goes in as thousandths: a base of 0.5 becomes 500, and 2000 earned give 2000 * 500
    // / 1000 = 1000.
    const BigInt coins = earned * BigInt(double(paidPart)) / 1000;
    BathPlayer().WarpAddCoin(coins, false);
    OfflineInCome& told = GlobalData().offlineInCome;
    told.coins += coins;
    told.secondsAway += GlobalData().realOfflineSeconds;
    told.secondsPaid += seconds;
    BathPlayer().buffData.isLoadingShowOffline = GlobalData().isLoadingScene;  // told when the main page opens
}
