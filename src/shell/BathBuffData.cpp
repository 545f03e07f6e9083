/*
 * Looks up timed boosts and cool-downs, and works out how much time away is paid. Boosts are
 * searched in GlobalData's currBuffs, not in this object's buffList. Logout stores the moment that
 * SecondsAway measures from; GetOfflineSecond turns this into the capped offlineTime, which
 * ComputerOfflineDoubleInComeTime needs and so must follow.
 */
#include "shell/BathBuffData.h"

#include <algorithm>

#include "bath/ModelPermanentBuff.h"
#include "config/bath/bath_buffConfig.h"
#include "config/bath/bath_globalConfig.h"
#include "config/bath/globalConfig.h"
#include "shell/GlobalDataManager.h"
#include "shell/TimeAway.h"

namespace {
// The id must be a row of the table, as the result is dereferenced directly.
const bath_buffCell& Row(int id) { return *bath_buffConfig::getInstace().getCell(id); }
}  // namespace

float BathBuffData::buffRatioCDSpeedAdd() const {
    const float multiple = Row(BuffRow::FastService).multiple;
    return GetBuffCD(multiple, BuffType::RatioFastTimeAdd) > 0 ? multiple : 1;
}

// Adds up all boosts of this type and exactly this value: two with a cd of 30 and 45 give 75.
// Without a match it is 0.
double BathBuffData::GetBuffCD(float buffValue, BuffType type) const {
    double seconds = 0;
    for (const auto& buff : GlobalData().currBuffs)
        if (buff->buffType == type && buff->buffVal == buffValue) seconds += buff->CD.cd;
    return seconds;
}

Buff* BathBuffData::GetBuff(BuffType type) const {
    for (const auto& buff : GlobalData().currBuffs)
        if (buff->buffType == type) return buff.get();
    return nullptr;
}

double BathBuffData::GetSpeedFastSingleTime() const {
    return Row(BuffRow::FastService).time +
           double(GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::CDSpeedBuff));
}
double BathBuffData::GetDoubleBuffSingleTime() const {
    return Row(BuffRow::DoubleIncome).time +
           double(GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::DoubleInComeBuff));
}

float BathBuffData::GetDoubleBuffMaxTime() const {
    const Buff* buff = GetBuff(BuffType::RatioCoinInComeMul);
    return buff ? buff->maxTime : float(bath_globalConfig::getInstace().buff2x_timemax);
}

void BathBuffData::Logout() {
    lastLogoutTime = Clock::Now();
    lastLogoutTimeUTC = Clock::UtcNow();
}

int64_t BathBuffData::SecondsAway() const { return SecondsAwaySince(lastLogoutTime, lastLogoutTimeUTC); }

bool BathBuffData::IsAway() const { return SecondsAway() > int64_t(globalConfig::getInstace().MinOfflineSecond); }

int BathBuffData::GetOfflineSecond() {
    GlobalDataManager& data = GlobalData();
    int64_t seconds = SecondsAway();
    // The test value replaces the measured time before the minimum is applied, so it must exceed
    // that too.
    if (data.isTestOfflineRewardPage) seconds = data.isTestOfflineRewardTime;
    // Exactly the minimum still pays nothing, and the fields keep their earlier values.
    if (seconds <= int64_t(globalConfig::getInstace().MinOfflineSecond)) return 0;
    data.realOfflineSeconds = seconds;
    const float most = float(bath_globalConfig::getInstace().offlinemoney_maxtime) +
                       GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::OfflineRewardDuration);
    // With a limit of 7200, an absence of 10000 pays 7200, while realOfflineSeconds keeps 10000.
    offlineTime = most >= float(seconds) ? int(seconds) : int(most);
    return offlineTime;
}

void BathBuffData::ComputerOfflineDoubleInComeTime() {
    // Counts boosts with the value 2 only. With 600 seconds of them and 3600 paid seconds, 600 are
    // doubled.
    offlineDoubleInComeTime = int(std::min(GetBuffCD(2.0f, BuffType::RatioCoinInComeMul), double(offlineTime)));
}

DeBuff* BathDeBuffData::GetDeBuff(DeBuffType type) const {
    for (const auto& deBuff : deBuffList)
        if (deBuff->buffType == type) return deBuff.get();
    return nullptr;
}

double BathDeBuffData::GetDeBuffCD(DeBuffType type) const {
    const DeBuff* deBuff = GetDeBuff(type);
    return deBuff ? deBuff->CD.cd : 0;
}
