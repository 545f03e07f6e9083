#pragma once
#include <string_view>

// The events that the zoo reports. The name of a value is the name that is sent.
enum class TaEventNameEnumConfig {
    register_ = 1,  // sent without the underscore
    gamestart = 2,
    newguide_end = 3,
    newanimal_buy = 4,
    newbuild_levelup = 5,
    gold_draw = 6,
    study_levelup = 7,
    skill_levelup = 8,
    task_reward = 9,
    video_finish = 10,
};

constexpr std::string_view EventName(TaEventNameEnumConfig event) {
    constexpr std::string_view names[] = {"register",         "gamestart",   "newguide_end",  "newanimal_buy",
                                          "newbuild_levelup", "gold_draw",   "study_levelup", "skill_levelup",
                                          "task_reward",      "video_finish"};
    const int index = int(event) - 1;
    return index >= 0 && index < int(std::size(names)) ? names[index] : std::string_view();
}
