/*
 * Runs the list of boosts and turns time away into income. Tick counts the boosts down, drops
 * those that are over and writes their combined effect to the save. CalcOffline, reached from Init
 * or by message, charges them with the absence and then has PayOffline credit the money. The
 * running list and the one in the save hold the same Buff objects by pointer, so a list is copied
 * across whenever its entries change.
 */
#include "zoo/BuffModule.h"

#include <algorithm>
#include <limits>

#include "config/bath/bath_buffConfig.h"
#include "config/bath/globalConfig.h"
#include "shell/GlobalDataManager.h"
#include "zoo/PlayerData.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooRunData.h"

namespace {
bool IsIncome(BuffType type) { return type == BuffType::RatioCoinInComeMul || type == BuffType::RatioCoinInComeAdd; }
}  // namespace

BuffList& BuffModule::GetCurrBuffs() { return GlobalData().currBuffs; }

// Neither of the two types named here may get into the running list: Tick has no case for them and
// throws.
bool BuffModule::Runs(BuffType type) {
    return type != BuffType::RatioFastTimeAdd && type != BuffType::RatioPassengerMul;
}

void BuffModule::Init() {
    Listen(&BuffModule::OnAddBuff, {GameMessageDefine::AddBuff});
    Listen(&BuffModule::OnCalcOffline, {GameMessageDefine::CalcOffline});
    PlayerZoo& zoo = SavedZoo();
    GetCurrBuffs() = zoo.buffList;  // those of another game may have run here
    if (zoo.isGuide) return;
    CalcOffline();
    // With the guide on, Init returns before this, and Tick and OnCalcOffline then do nothing
    // until Init runs again.
    isLoadScene = true;
}

void BuffModule::OnAddBuff(const BroadcastNum& message) {
    Send(GameMessageDefine::AddBuffSucceed, {message.currNum});
    const auto added = std::make_shared<Buff>();
    added->Init(message.currNum);
    // Without what the upgrades of the bath house add.
    added->CD = DoubleCD(bath_buffConfig::getInstace().GetRow(message.currNum).time);
    added->CD.Run();
    BuffList& buffs = GetCurrBuffs();
    const auto same = std::ranges::find_if(buffs, [&](const auto& buff) {
        return buff->couldCombine && buff->buffType == added->buffType && buff->buffVal == added->buffVal;
    });
    // An equal income boost is made longer instead of being added beside the old one, since Tick
    // multiplies the entries. Two boosts of x2 for 60 seconds give x2 for 120, not x4 for 60. If
    // the first has 20 left, it goes on with 80 of 120.
    if (added->couldCombine && IsIncome(added->buffType) && same != buffs.end()) {
        (*same)->CD.org += added->CD.org;
        (*same)->CD.cd += added->CD.org;
    } else {
        buffs.push_back(added);
    }
    SavedZoo().buffList = buffs;  // at once: the player may leave in this frame
}

void BuffModule::Tick(int deltaTimeMS) {
    if (!isLoadScene) return;
    // Stands for "no boost of this kind". The smallest value wins, so 3 and 2 give 2, and a kind
    // without boosts is saved as Invalid_Float.
    constexpr float none = std::numeric_limits<float>::max();
    float add = 0, mul = 1, visit = none, exit = none, entry = none;
    BuffList& buffs = GetCurrBuffs();
    for (const auto& buff : buffs) {
        buff->Tick(deltaTimeMS);
        buff->CD.Run();
    }
    // Removed before the sums are made, so a boost that ends in this tick no longer counts in it.
    std::erase_if(buffs, [](const auto& buff) { return !buff->IsVaild(); });
    PlayerZoo& zoo = SavedZoo();
    zoo.buffList = buffs;
    for (const auto& buff : buffs) {
        switch (buff->buffType) {
            case BuffType::RatioCoinInComeMul:
                mul *= buff->buffVal;
                break;
            case BuffType::RatioCoinInComeAdd:
                add += buff->buffVal;
                break;
            case BuffType::SetVisitCDVal:
                visit = std::min(visit, buff->buffVal);
                break;
            case BuffType::SetExitEntryCDVal:
                exit = std::min(exit, buff->buffVal);
                break;
            case BuffType::SetEntryGateCDVal:
                entry = std::min(entry, buff->buffVal);
                break;
            default:
                throw std::out_of_range(fmt::format("没有这个buff类型{}", int(buff->buffType)));
        }
    }
    const auto orInvalid = [](float value) { return value == none ? Const::Invalid_Float : value; };
    if (add != 0) zoo.buffRatioCoinInComeAdd = add;
    zoo.buffRatioCoinInComeMul = mul;
    zoo.buffVisitCDVal = orInvalid(visit);
    zoo.buffExitEntryCDVal = orInvalid(exit);
    zoo.buffEntryGateCDVal = orInvalid(entry);
}

void BuffModule::OnCalcOffline() {
    if (isLoadScene && CalcOffline()) Send(GameMessageDefine::UIMessage_OpenOfflinePage);
}

bool BuffModule::CalcOffline() {
    PlayerZoo& zoo = SavedZoo();
    if (zoo.isGuide) return false;
    GetCurrBuffs() = zoo.buffList;
    const double seconds = ZooPlayer().GetOfflineSecond();
    if (seconds <= 0) return false;
    zoo.offlineBuffList.clear();
    for (const auto& buff : zoo.buffList) {
        // What a boost covered of the absence, worked out before its time is reduced below. With
        // 3600 left and 600 away it ran 600 and keeps 3000; with 600 left and 3600 away it also
        // ran 600, and is used up.
        const double ran = std::min(buff->CD.cd, seconds);
        if (IsIncome(buff->buffType) && ran > 0) {
            zoo.offlineBuffList.push_back(std::make_shared<Buff>());
            zoo.offlineBuffList.back()->Init(*buff, ran);
        }
        buff->CD.cd -= seconds;
    }
    std::erase_if(zoo.buffList, [](const auto& buff) { return !buff->IsVaild(); });
    GetCurrBuffs() = zoo.buffList;
    GlobalData().offlineSeconds = seconds;
    PayOffline(seconds);
    return true;
}

int BuffModule::WaitingADTimeMax() {
    // At skill level 0 one minute is taken off. A rate of 30 and a setting of 7200 seconds give
    // 150 minutes, or 149 at level 0.
    const PlayerGeniusSkill& skill =
        SavedZoo().playerGenius.GetSkill(PlayerGeniusType::GeniusSkillIncreaseOfflineReward);
    return int(skill.rateNormalData) - (skill.level == 0) + globalConfig::getInstace().WaitingADTimeMax / 60;
}

// At once, before the player sees it: so nothing of it can be lost, or paid twice.
void BuffModule::PayOffline(double seconds) {
    constexpr int shortest = 2;  // minutes
    ZooPlayer().Logout();
    // Only whole minutes count, up to the limit: 150 seconds pay for 2, while 119 make 1 and pay
    // nothing.
    const int minutes = std::min(int(seconds / 60), WaitingADTimeMax());
    if (minutes < shortest) return;
    RefreshPerMinsLittleZooIncome& income = GlobalData().zoo->zooIncomeData.perMinsLittleZooIncome;
    const BigInt coin = income.GetRefreshCoin().GetBigInt() * minutes;
    const BigInt heart = income.GetRefreshHeart().GetBigInt() * minutes;
    SavedZoo().playerCoin.WarpAddCoin(ZooPlayer(), coin, true);
    SavedZoo().playerHeart.WarpAddCoin(ZooPlayer(), heart, true);
    PlayerDataModule::IsUpdataJudge_Coin();
    ZooOfflineReward& reward = GlobalData().zoo->offlineReward;
    // Adds to a reward that may still be waiting to be shown: absences of 10 and 5 minutes are
    // told as 15.
    reward = {reward.minutes + minutes, reward.coin + coin, reward.heart + heart};
    SavedZoo().isLoadingShowOffline = GlobalData().isLoadingScene;  // told when the main page opens
}
