/*
 * Fills the list of the current study stage: one cell for each of its skills and a last cell for
 * the step to the next stage. A click only sends SetPlayerGenius and changes nothing here. When
 * the broadcast arrives, OnBroadcastSetPlayerGenius draws the list again from the saved data and
 * reports the new level.
 */
#include "ui/zoo/UINewIdleStudyPage.h"

#include <cmath>

#include "config/bath/globalConfig.h"
#include "config/zoo/studyexplainConfig.h"
#include "platform/GamePoint_New.h"
#include "shell/MinerBigInt.h"
#include "zoo/PlayerData.h"
#include "zoo/ZooTables.h"

namespace {
PlayerGenius& Genius() { return SavedZoo().playerGenius; }
// The current stage must have a row in the table. FillStage looks up the next stage itself, since
// null is a valid answer there.
const LogicTablePlayerGenius::Stage& Stage() {
    return *LogicTablePlayerGenius::GetPlayerGeniusStageDic(Genius().geniusStage);
}

// With at most three decimals.
std::string Short(double value) { return fmt::format("{:.10g}", std::round(value * 1000) / 1000); }

// What the skill does: the step of a level, and all of them.
std::pair<std::string, std::string> Effect(const studyCell& study, const PlayerGeniusSkill& skill) {
    const double step = double(study.advance), rate = skill.rateNormalData;
    switch (study.studytype) {
        case PlayerGeniusType::GeniusSkillIncreaseAllLittleZooCoin:
            // A rate of 12 counts as 120%, so the gain shown is 12 * 10 - 100 = 20%.
            return {Short(step / 10), MinerBigInt::ToDisplay(skill.rateBigData.GetBigInt() * 10 - 100) + "%"};
        case PlayerGeniusType::GeniusSkillReduceUpgradeLittileZoo:
        case PlayerGeniusType::GeniusSkillReduceBuyAnimal:
            // The lower the rate, the bigger the saving: 0.9 shows as 10%. Short also rounds away
            // the noise of the subtraction.
            return {Short(step * 100), Short((1 - rate) * 100) + "%"};
        case PlayerGeniusType::GeniusSkillIncreaseDoubleHeartP:
            return {Short(step * 100), fmt::format("{:.0f}%", rate * 100)};
        case PlayerGeniusType::GeniusSkillIncreaseOfflineReward:
            // No percent sign here. At level 0 a rate of 1 reads as 0; from level 1 on the rate is
            // shown as it is.
            return {Short(step), Short(skill.level == 0 ? rate - 1 : rate)};
        default:
            return {Short(step * 100), Short((rate - 1) * 100) + "%"};
    }
}
}  // namespace

void UINewIdleStudyPage::Attach() {
    ZooPage::Attach();
    scrollGridVertical =
        &AddList("UIPage/Studygroup", "Cell", [this](const Node& cell, int index) { OnCellUpdate(cell, index); });
}

void UINewIdleStudyPage::Active() {
    ZooPage::Active();
    Listen(&UINewIdleStudyPage::OnBroadcastSetPlayerGenius, {GameMessageDefine::BroadcastSetPlayerGenius});
}

void UINewIdleStudyPage::Refresh() {
    SetText(*pageObject, "UIPage/NumberGroup/Text_1", GetL10NString("Ui_Text_147", Genius().geniusStage));
    // The extra cell is the stage: with 4 skills, indices 0 to 3 are skills and 4 is the stage.
    scrollGridVertical->SetCellCount(int(Stage().size()) + 1);
}

void UINewIdleStudyPage::OnCellUpdate(const Node& cell, int index) {
    const bool isSkill = size_t(index) < Stage().size();
    cell.Find("StudySkillGroup")->SetActive(isSkill);
    cell.Find("StudyStageGroup")->SetActive(!isSkill);
    if (isSkill)
        FillSkill(*cell.Find("StudySkillGroup"), *Stage()[size_t(index)]);
    else
        FillStage(*cell.Find("StudyStageGroup"));
}

void UINewIdleStudyPage::FillSkill(const Node& cell, const studyCell& study) {
    const studyexplainCell& row = studyexplainConfig::getInstace().GetRow(int(study.studytype));
    const PlayerGeniusSkill& skill = Genius().GetSkill(study.studytype);
    const auto [step, total] = Effect(study, skill);
    const bool isDone = skill.level >= study.upperlimit;
    SetSprite(cell, "Parameter/Icon", row.icon);
    SetText(cell, "Parameter/Text_1", GetL10NString(row.title));
    SetText(cell, "Parameter/Text_2", GetL10NString(row.explain, step, total));
    // The bar covers only the levels of this stage: with limits 10 and 20, level 13 fills 3 of 10.
    SetBar(cell, "Parameter/Slider",
           AddPercentage(skill.level - study.lowerlimit, study.upperlimit - study.lowerlimit));
    SetText(cell, "Parameter/LvNumber", std::to_string(skill.level));
    SetPrice(cell, "StudyButton/Text", study.studycast, isDone);
    // The handler keeps copies of both numbers, so it needs neither the cell nor its row later.
    // The cost goes out negative.
    SetClick(
        cell, "StudyButton",
        [type = int(study.studytype), cost = study.studycast] {
            Send(GameMessageDefine::SetPlayerGenius, {type, -cost, 0});
        },
        !isDone && Genius().geniusPoint >= study.studycast);
}

void UINewIdleStudyPage::FillStage(const Node& cell) {
    const int cost = globalConfig::getInstace().taskupgradecast, next = Genius().geniusStage + 1;
    int done = 0, need = 0;
    // Both sums run over the whole stage, so one skill can make up for another: gains of 5 and 0
    // meet needs of 3 and 2.
    for (const studyCell* study : Stage()) {
        done += Genius().GetSkill(study->studytype).level - study->lowerlimit;
        need += study->upgradelevel;
    }
    // Without a row for the next stage this is the last one: the title reads MAX and the click
    // stays off, however many levels are done.
    const bool isLast = !LogicTablePlayerGenius::GetPlayerGeniusStageDic(next);
    const bool isReady = done >= need && !isLast;
    SetText(cell, "Parameter/Text_1", isLast ? "MAX" : GetL10NString("Ui_Text_157", next));
    SetText(cell, "Parameter/Study/StudyNumber", std::to_string(cost));
    SetBar(cell, "Parameter/Slider", AddPercentage(done, need));
    cell.Find("Parameter/Track")->SetActive(!isReady);
    cell.Find("Parameter/Slider")->SetActive(!isReady);
    cell.Find("Parameter/Study")->SetActive(isReady);
    SetClick(
        cell, "Parameter",
        [] {
            Send(GameMessageDefine::SetPlayerGenius, {int(PlayerGeniusType::UpgradeGeniusStage), -1, 0});
        },
        isReady && Genius().geniusPoint >= cost);
}

void UINewIdleStudyPage::OnBroadcastSetPlayerGenius(const SetDetailValueOfPlayerData& message) {
    Refresh();
    // The stage step is tested first, so that it isn't reported as a skill. Values of 0 or less
    // are not reported at all.
    if (message.detailVal == int(PlayerGeniusType::UpgradeGeniusStage))
        GamePoint_New::GamePoint_study_levelup(Genius().geniusStage);
    else if (message.detailVal > 0)
        GamePoint_New::GamePoint_skill_levelup(message.detailVal,
                                               Genius().GetSkill(PlayerGeniusType(message.detailVal)).level);
}
