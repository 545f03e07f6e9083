/*
 * Builds boosts from their table row and the permanent bonuses, and merges a new boost into one
 * already running. Init fills in type, strength and time; BuffCombine then changes the running
 * boost by rules that depend on its type. IsKnown checks a boost against the table, such as one
 * that was loaded and not built by Init.
 */
#include "bath/Buff.h"

#include <fmt/format.h>

#include <algorithm>

#include "bath/ModelPermanentBuff.h"
#include "config/bath/bath_buffConfig.h"
#include "config/bath/bath_globalConfig.h"
#include "shell/GlobalDataManager.h"

namespace {
constexpr float mostStacks = 6;

const bath_buffCell& Row(int id) {
    const bath_buffCell* cell = bath_buffConfig::getInstace().getCell(id);
    if (!cell) throw std::out_of_range(fmt::format("Buff表中没有这个{}", id));
    return *cell;
}
}  // namespace

void Buff::Init(int id) {
    const bath_buffCell& cell = Row(id);
    buffType = cell.bufftype;
    buffID = id;
    buffVal = cell.multiple;
    double seconds = cell.time;
    if (buffType == BuffType::RatioCoinInComeMul) {
        maxTime = float(bath_globalConfig::getInstace().buff2x_timemax);
        seconds += GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::DoubleInComeBuff);
    } else if (buffType == BuffType::RatioFastTimeAdd) {
        seconds += GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::CDSpeedBuff);
    } else if (buffType == BuffType::RatioCoinInComeAdd) {
        // Here buffVal counts stacks, so it starts at one whatever the table says.
        buffVal = 1;
    }
    CD = DoubleCD(seconds);
    couldCombine = cell.merge != 0;
}

void Buff::Init(const Buff& running, double leftTime) {
    *this = running;
    CD = DoubleCD(leftTime);
}

void Buff::BuffCombine(const Buff& other) {
    if (!couldCombine) return;
    switch (buffType) {
        case BuffType::RatioCoinInComeMul: {
            if (buffVal != 2) return;
            const int longest = bath_globalConfig::getInstace().buff2x_timemax;
            const int grants = longest / Row(buffID).time;
            // Each full grant that fits the limit raises it by the bonus: with a limit of 7200, a
            // row time of 1200 and a bonus of 60, six grants make 7560.
            maxTime = float(longest) +
                      GlobalData().modelPermanentBuff->GetBuffVal(TypePermanentBuff::DoubleInComeBuff) * float(grants);
            CD.org = std::min(CD.org + other.CD.org, double(maxTime));
            CD.cd = std::min(CD.cd + other.CD.cd, double(maxTime));
            break;
        }
        case BuffType::RatioFastTimeAdd:
        case BuffType::RatioPassengerMul:
            CD.org += other.CD.org;
            CD.cd += other.CD.cd;
            break;
        case BuffType::RatioCoinInComeAdd:
            // While it runs, another one adds a stack, up to six, and leaves the time alone; once
            // it has run out, it starts anew with the other's time and stacks.
            if (IsVaild()) {
                buffVal = std::min(buffVal + 1, mostStacks);
            } else {
                CD.ResetOrg(other.CD.org);
                buffVal = other.buffVal;
            }
            break;
        default:
            break;
    }
}

bool Buff::IsKnown() const {
    constexpr float strongest = 1000;
    // Asks the table directly, as Row would throw on an unknown id. A strength that is not a
    // number fails the comparisons below.
    const bath_buffCell* row = bath_buffConfig::getInstace().getCell(buffID);
    return row && buffType == row->bufftype && buffVal >= 0 && buffVal <= strongest;
}

void DeBuff::Init(int type, float val, double cdTime) {
    buffVal = val;
    buffType = DeBuffType(type);
    CD = DoubleCD(cdTime);
    if (buffType == DeBuffType::DoubleADReward) buffReward = float(bath_globalConfig::getInstace().buff2x_diamond);
}
