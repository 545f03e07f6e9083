#include "zoo/PlayerGenius.h"

#include <algorithm>

#include "config/bath/globalConfig.h"
#include "config/zoo/studyexplainConfig.h"

namespace {
constexpr int skillCount = int(PlayerGeniusType::GeniusSkillIncreaseClickShop);

PlayerGeniusSkill NewSkill(PlayerGeniusType type) {
    int rate = 1;
    if (type == PlayerGeniusType::GeniusSkillIncreaseAllLittleZooCoin) rate = 10;  // tenths
    if (type == PlayerGeniusType::GeniusSkillIncreaseDoubleHeartP) rate = 0;       // a chance
    const bool isBig = studyexplainConfig::getInstace().getCell(int(type))->isbigdate == 1;
    return {type, 0, isBig, MultiCoin(GameConst::First_CoinTypeID, rate), double(rate)};
}
}  // namespace

BigInt PlayerGeniusSkill::Raise(const BigInt& income, int unit) const {
    return isRateBigData ? income * rateBigData.GetBigInt() / unit
                         : income * BigInt(rateNormalData * 1000) / (1000 * unit);
}

void PlayerGenius::SetDefault() {
    *this = {};
    geniusPoint = globalConfig::getInstace().InitialStudyNumber;
    FillSkills();
}

void PlayerGenius::StrToBigint() {
    for (PlayerGeniusSkill& skill : skills) skill.rateBigData.StrToBigint();
}

void PlayerGenius::FillSkills() {
    for (int i = 0; i < skillCount; i++) {
        const PlayerGeniusType type = PlayerGeniusType(i + 1);
        const auto known =
            std::ranges::find(skills.begin() + i, skills.end(), type, &PlayerGeniusSkill::playerGeniusType);
        if (known == skills.end())
            skills.insert(skills.begin() + i, NewSkill(type));
        else
            std::swap(skills[size_t(i)], *known);
    }
    skills.resize(skillCount);
}
