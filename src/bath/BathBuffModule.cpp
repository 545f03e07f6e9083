#include "bath/BathBuffModule.h"

#include <algorithm>

#include "bath/ModelPermanentBuff.h"
#include "shell/GlobalDataManager.h"
#include "ui/bath/GuideManager.h"

namespace {
constexpr int64_t pauseBetween = 6 * Clock::ticksPerSecond;  // of two catch-ups

// Stores a ratio that has changed and tells the game, which works out its income anew.
void Announce(float& saved, float now, MessageId<OnlyMessageID> messageID) {
    if (saved == now) return;
    saved = now;
    Send(messageID);
}
}  // namespace

void BathBuffModule::Init() {
    isLoadScene = false;
    calcOffineTick = Clock::Now();
    Listen(&BathBuffModule::OnAddBuff, {GameMessageDefine::AddBuff});
    Listen(&BathBuffModule::OnCalcOffline, {GameMessageDefine::CalcOffline});
    GlobalData().currBuffs = BathPlayer().buffData.buffList;  // those of another game may have run here
    if (CalcOffline(GlobalData().isLoginLoadScene) && GuideManager::Instance().ForceGuideFinished())
        BathPlayer().buffData.isLoadingShowOffline = true;
    isLoadScene = true;
}

void BathBuffModule::OnAddBuff(const BroadcastNum& message) {
    const int id = message.currNum;
    Send(GameMessageDefine::AddBuffSucceed, {id});
    const auto added = std::make_shared<Buff>();
    added->Init(id);
    added->CD.Run();
    BuffList& buffs = GlobalData().currBuffs;
    const auto running = std::ranges::find(buffs, added->buffType, &Buff::buffType);
    if (added->couldCombine && running != buffs.end())
        (*running)->BuffCombine(*added);
    else
        buffs.push_back(added);
    // The save knows it at once: a player who comes back in this frame goes on with the boosts of the save.
    BuffList& saved = BathPlayer().buffData.buffList;
    saved = buffs;
    std::erase_if(saved, [](const auto& buff) { return !buff->IsVaild(); });
}

void BathBuffModule::Tick(int deltaTimeMS) {
    if (!isLoadScene) return;
    BathBuffData& data = BathPlayer().buffData;
    data.buffList.clear();
    for (const auto& buff : GlobalData().currBuffs) {
        buff->Tick(deltaTimeMS);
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
    float incomeMul = 1, incomeAdd = 0, passengerMul = 1;
    for (const auto& buff : data.buffList) {
        switch (buff->buffType) {
            case BuffType::RatioCoinInComeMul:
                incomeMul = buff->buffVal;
                break;
            case BuffType::RatioFastTimeAdd:
                break;  // read where a service begins
            case BuffType::RatioCoinInComeAdd:
                incomeAdd =
                    buff->buffVal * (GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::DoubleInComeBuff) +
                                     bath_buffConfig::getInstace().getCell(BuffRow::StackingIncome)->multiple);
                break;
            case BuffType::RatioPassengerMul:
                passengerMul = buff->buffVal;
                break;
            default:
                throw std::out_of_range(fmt::format("没有这个buff类型{}", int(buff->buffType)));
        }
    }
    Announce(data.buffRatioCoinInComeMul, incomeMul, GameMessageDefine::DoubleInComeADReward);
    Announce(data.buffRatioCoinInComeAdd, incomeAdd, GameMessageDefine::DoubleInComeADReward);
    Announce(data.buffRatioPassengerMul, passengerMul, GameMessageDefine::RefreshPassengersBuff);
}

void BathBuffModule::OnCalcOffline() {
    if (!isLoadScene || !CalcOffline(false)) return;
    RefreshRatios();  // before the time away is paid: a boost may have ended meanwhile
    Send(GameMessageDefine::UIMessage_OpenOfflinePage);
}

bool BathBuffModule::CalcOffline(bool forceCalc) {
    if (!forceCalc && Clock::Now() - calcOffineTick < pauseBetween) return false;
    GlobalDataManager& global = GlobalData();
    BathBuffData& data = BathPlayer().buffData;
    global.currBuffs = data.buffList;
    const int seconds = data.GetOfflineSecond();
    if (seconds <= 0) return false;
    data.ComputerOfflineDoubleInComeTime();
    data.offlineBuffList.clear();
    for (const auto& buff : data.buffList) {
        if (const double ran = std::min(buff->CD.cd, double(seconds)); ran > 0) {
            data.offlineBuffList.push_back(std::make_shared<Buff>());
            data.offlineBuffList.back()->Init(buff->buffID, ran);
        }
        buff->CD.cd -= seconds;
    }
    std::erase_if(data.buffList, [](const auto& buff) { return !buff->IsVaild(); });
    calcOffineTick = Clock::Now();
    global.currBuffs = data.buffList;
    global.offlineSeconds = seconds;
    Send(GameMessageDefine::CalcOfflineReply);
    return true;
}
