/*
 * Keeps the study skills in order and turns their levels into rates. A skill starts from a neutral
 * rate, and SetRate replaces it with one worked out from the study row that covers the level.
 * FillSkills puts each type at the position one below its number, on which GetSkill relies, so it
 * has to run before skills are looked up by type.
 */
#include "zoo/PlayerGenius.h"

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "config/zoo/studyexplainConfig.h"
#include "framework/Math_F.h"

namespace {
// Types count from 1, so the number of the last one is also how many there are.
constexpr int skillCount = int(PlayerGeniusType::GeniusSkillIncreaseClickShop);

// The rate set here is the one that changes nothing: 1 for a factor, 10 where the unit is tenths,
// 0 for a chance. Both forms are filled, whichever of them counts.
PlayerGeniusSkill NewSkill(PlayerGeniusType type, int level = 0) {
    int rate = 1;
    if (type == PlayerGeniusType::GeniusSkillIncreaseAllLittleZooCoin) rate = 10;  // tenths
    if (type == PlayerGeniusType::GeniusSkillIncreaseDoubleHeartP) rate = 0;       // a chance
    const bool isBig = studyexplainConfig::getInstace().getCell(int(type))->isbigdate == 1;
    return {type, level, isBig, MultiCoin(GameConst::First_CoinTypeID, rate), double(rate)};
}

// The rate after a step of the stage. previous: where the stage found it.
template <class Rate, class Step>
Rate NextRate(PlayerGeniusType type, const Rate& previous, const Step& step) {
    // With previous 0.5 and step 0.2, a reduction gives 0.5 * 0.8 = 0.4 of the price, a sum gives
    // 0.7, and the default gives 1.5 * 1.2 = 1.8.
    switch (type) {
        case PlayerGeniusType::GeniusSkillReduceUpgradeLittileZoo:
        case PlayerGeniusType::GeniusSkillReduceBuyAnimal:
            return (1 - previous) * (1 - step);
        case PlayerGeniusType::GeniusSkillIncreaseDoubleHeartP:
        case PlayerGeniusType::GeniusSkillIncreaseOfflineReward:
            return previous + step;
        default:
            return (previous + 1) * (step + 1);
    }
}
}  // namespace

// Multiplies before dividing, so that the fraction isn't lost early: income 200 at rate 15 and
// unit 10 gives 300. A normal rate goes in as thousandths: 80 at 1.25 is 80 * 1250 / 1000 = 100.
BigInt PlayerGeniusSkill::Raise(const BigInt& income, int unit) const {
    return isRateBigData ? income * rateBigData.GetBigInt() / unit
                         : income * BigInt(rateNormalData * 1000) / (1000 * unit);
}

// Begins again from the neutral rate and keeps just type and level, so repeated calls don't pile
// up.
void PlayerGeniusSkill::SetRate() {
    *this = NewSkill(playerGeniusType, level);
    const auto& studies = studyConfig::getInstace().AllData;
    const auto found = std::ranges::find_if(studies, [&](const auto& row) {
        const studyCell& study = row.second;
        // The lower limit is outside the range and the upper one inside. With rows 0 to 5 and 5 to
        // 10, level 5 belongs to the first and level 6 to the second.
        return study.studytype == playerGeniusType && study.lowerlimit < level && level <= study.upperlimit;
    });
    // Level 0 lies above no lower limit of 0 or more, so such a skill keeps its neutral rate.
    if (found == studies.end()) return;
    const studyCell& study = found->second;
    // Steps count from the start of the row: level 7 in the row 5 to 10 has taken 2.
    const int steps = level - study.lowerlimit;
    // Both factors are in thousandths and the result is in tenths: previous 500, advance 200 and 2
    // steps give 1500 * 1400 / 100000 = 21, which is 2.1 times.
    if (playerGeniusType == PlayerGeniusType::GeniusSkillIncreaseAllLittleZooCoin)
        rateBigData.SetCoin((BigInt(study.previousvalue) + 1000) * (steps * int(study.advance) + 1000) / 100000);
    else if (isRateBigData)
        rateBigData.SetCoin(NextRate(playerGeniusType, BigInt(study.previousvalue),
                                     BigInt(steps * Math_F::FloatToInt1000(study.advance) / 1000)));
    else
        rateNormalData = NextRate(playerGeniusType, std::stod(study.previousvalue), study.advance * float(steps));
}

void PlayerGenius::SetDefault() {
    *this = {};
    geniusPoint = globalConfig::getInstace().InitialStudyNumber;
    FillSkills();
}

void PlayerGenius::StrToBigint() {
    for (PlayerGeniusSkill& skill : skills) skill.rateBigData.StrToBigint();
}

// Order comes first, then the rates are replaced by what the present tables give for the levels.
void PlayerGenius::Mend() {
    FillSkills();
    for (PlayerGeniusSkill& skill : skills) skill.SetRate();
}

void PlayerGenius::FillSkills() {
    // Searching from i on leaves settled places alone. Types 3, 1 become 1, 3 by a swap, then 1,
    // 2, 3 by an insertion.
    for (int i = 0; i < skillCount; i++) {
        const PlayerGeniusType type = PlayerGeniusType(i + 1);
        const auto known =
            std::ranges::find(skills.begin() + i, skills.end(), type, &PlayerGeniusSkill::playerGeniusType);
        if (known == skills.end())
            skills.insert(skills.begin() + i, NewSkill(type));
        else
            std::swap(skills[size_t(i)], *known);
    }
    // Duplicates and unknown types have been pushed behind the last place and are cut off here.
    skills.resize(skillCount);
}
