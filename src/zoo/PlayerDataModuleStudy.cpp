/*
 * Adds and spends study points. A request with a positive amount adds points; otherwise it names
 * what to study, and Study checks the tables, takes the price and raises a skill level or the
 * stage. The price is also the result: 0 means that nothing changed, and then no broadcast goes
 * out. All state lies in the saved PlayerGenius.
 */
#include "config/bath/globalConfig.h"
#include "zoo/PlayerDataModule.h"
#include "zoo/ZooTables.h"

// Study points buy levels of skills and, when the five skills of a stage stand at their limit, the next stage.

namespace {
using Type = PlayerGeniusType;

bool IsAtLimit(const studyCell* study) {
    return SavedZoo().playerGenius.GetSkill(study->studytype).level >= study->upperlimit;
}

// What it has cost; nothing when the player can't study it now.
int Study(Type type) {
    PlayerGenius& genius = SavedZoo().playerGenius;
    // With 500 points a cost of 300 leaves 200 and returns 300; with 200 points nothing is taken
    // and 0 returns. Costs must be above 0, since the callers read 0 as a refusal.
    const auto pay = [&](int cost) {
        if (genius.geniusPoint < cost) return 0;
        genius.geniusPoint -= cost;
        return cost;
    };
    if (type == Type::UpgradeGeniusStage) {
        const auto* stage = LogicTablePlayerGenius::GetPlayerGeniusStageDic(genius.geniusStage);
        const bool isLast = !LogicTablePlayerGenius::GetPlayerGeniusStageDic(genius.geniusStage + 1);
        if (isLast || !std::ranges::all_of(*stage, IsAtLimit)) return 0;
        const int cost = pay(globalConfig::getInstace().taskupgradecast);
        if (cost) genius.geniusStage++;
        return cost;
    }
    const studyCell* study = LogicTablePlayerGenius::GetPlayerGeniusStageList(genius.geniusStage, type);
    if (!study) return 0;
    // Checked before paying, so the exception leaves the points as they were.
    if (IsAtLimit(study))
        throw std::out_of_range(fmt::format("天赋阶段{}, 天赋技能{}, 升级大于上限", genius.geniusStage, NameOf(type)));
    const int cost = pay(study->studycast);
    if (!cost) return 0;
    PlayerGeniusSkill& skill = genius.GetSkill(type);
    skill.level++;
    // The rate is derived from the level, so this must follow the increment.
    skill.SetRate();
    return cost;
}
}  // namespace

// Looks at skills alone: with all of the stage at their limit it is false, even if the points
// would pay for the next stage.
bool PlayerDataModule::JUdage_Genius() {
    const PlayerGenius& genius = SavedZoo().playerGenius;
    const auto* stage = LogicTablePlayerGenius::GetPlayerGeniusStageDic(genius.geniusStage);
    return stage && std::ranges::any_of(*stage, [&](const studyCell* study) {
               return !IsAtLimit(study) && study->studycast <= genius.geniusPoint;
           });
}

// A deltaVal of 0 or less selects studying, and its size is ignored: the tables set the price.
void PlayerDataModule::OnSetPlayerGenius(const SetDetailValueOfPlayerData& request) {
    if (request.deltaVal > 0) {
        SavedZoo().playerGenius.geniusPoint += request.deltaVal;
        Send(GameMessageDefine::BroadcastSetPlayerGenius, {Const::Invalid_Int, request.deltaVal});
    } else {
        const int cost = Study(Type(request.detailVal));
        if (!cost) return;
        Send(GameMessageDefine::BroadcastSetPlayerGenius, {request.detailVal, cost});
    }
    IsUpdataJudge_Coin();
}
