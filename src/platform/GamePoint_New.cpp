/*
 * Turns game events into analytics records. Each event has a row in TAEventConfig with up to five
 * attribute keys and value patterns; Fill puts the numbers into the patterns and the result goes
 * to ThirdPartTA, which discards it in this build.
 */
#include "platform/GamePoint_New.h"

#include <fmt/format.h>

#include <array>
#include <nlohmann/json.hpp>
#include <stdexcept>

#include "platform/EmptyServices.h"

namespace {
// A row absent from the table throws, even though the event itself goes nowhere.
void Tell(int row, std::string_view eventName, const std::vector<std::string>& values) {
    const TAEventCell* cell = TAEventConfig::getInstace().getCell(row);
    if (!cell) throw std::out_of_range(fmt::format("there is no event {}", row));
    ThirdPartTA::Track(eventName, GamePoint_New::Fill(*cell, values));
}

// Turns the numbers into texts in the order given, which decides the attribute each one fills.
template <class... Numbers>
void Tell(int row, std::string_view eventName, Numbers... numbers) {
    Tell(row, eventName, std::vector{std::to_string(numbers)...});
}

void TellAdvert(int adTagFM, int watched, std::string_view moment) {
    constexpr std::array<std::pair<const char*, const char*>, 3> kinds{
        {{"offlinereward", "离线翻倍广告"}, {"viptiming", "贵宾定时广告"}, {"Love", "爱心礼品箱广告"}}};
    constexpr int first = 4;
    // Tags 4, 5 and 6 stand for the three kinds in order, so 5 gives viptiming; other tags are
    // passed over silently.
    if (adTagFM < first || adTagFM >= first + int(kinds.size())) return;
    const auto& [type, name] = kinds[size_t(adTagFM - first)];
    // The moment shows only in the first value: tag 5 at the start gives
    // "video_type_viptiming_star".
    Tell(10, "video_finish", {fmt::format("video_type_{}_{}", type, moment), name, std::to_string(watched)});
}
}  // namespace

// The cell is taken by value because its patterns are overwritten below; the pointers lead into
// this copy and the table stays intact.
Properties GamePoint_New::Fill(TAEventCell cell, const std::vector<std::string>& values) {
    const std::array<std::pair<std::string*, std::string*>, 5> attributes{{
        {&cell.attribute1_key, &cell.attribute1_value},
        {&cell.attribute2_key, &cell.attribute2_value},
        {&cell.attribute3_key, &cell.attribute3_value},
        {&cell.attribute4_key, &cell.attribute4_value},
        {&cell.attribute5_key, &cell.attribute5_value},
    }};
    Properties properties = Properties::object();
    for (size_t i = 0; i < attributes.size(); i++) {
        const auto& [key, value] = attributes[i];
        // Value i fills the placeholder of pattern i: "step_{}" with "3" would give "step_3". A
        // pattern without a placeholder stays as it is, and values after the fifth are ignored.
        if (i < values.size()) *value = fmt::format(fmt::runtime(*value), values[i]);
        // Attributes whose value is empty are left out, key and all.
        if (!value->empty()) properties[*key] = *value;
    }
    return properties;
}

// The row numbers here and below have to match the table, and the arguments the order of its
// attributes.
void GamePoint_New::GamePoint_GuidaStep(int step) { Tell(3, "newguide_end", step); }
void GamePoint_New::GamePoint_newanimal_buy(int animelID, int level) { Tell(4, "newanimal_buy", animelID, level); }
void GamePoint_New::GamePoint_newbuild_levelup(int build_id, int build_stage_level, int build_level) {
    Tell(5, "newbuild_levelup", build_id, build_stage_level, build_level);
}
void GamePoint_New::GamePoint_gold_draw(int draw_id, int draw_number) { Tell(6, "gold_draw", draw_id, draw_number); }
void GamePoint_New::GamePoint_study_levelup(int study_level) { Tell(7, "study_levelup", study_level); }
void GamePoint_New::GamePoint_skill_levelup(int skill_id, int skill_level) {
    Tell(8, "skill_levelup", skill_id, skill_level);
}
void GamePoint_New::GamePoint_task_reward(int task_id) { Tell(9, "task_reward", task_id); }
void GamePoint_New::GamePoint_AD_Start(int adTagFM, int watched) { TellAdvert(adTagFM, watched, "star"); }
void GamePoint_New::GamePoint_AD_Finish(int adTagFM, int watched) { TellAdvert(adTagFM, watched, "finish"); }
