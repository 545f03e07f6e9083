/*
 * Gives the reported events fixed numbers, and EventName turns each into the text of the same
 * spelling. The two lists are kept in step by hand: a new event needs an enumerator and a case.
 */
#pragma once
#include <string_view>

// The events that the bath house reports. The name of a value is the name that is sent.
enum class Bath_TaEventNameEnumConfig {
    game_start_first = 1,
    game_start = 2,
    upgrade_price = 3,
    upgrade_seat = 4,
    upgrade_efficiency = 5,
    // The numbers are written out and skip 6 to 8, so they can't serve as a gapless index.
    upgrade_casher = 9,
    reward_quickmoney = 10,
    upgrade_poor = 11,
    upgrade_locker = 12,
    build_success = 13,
    newcity = 14,
    TaskEvent = 15,
    PermanentBuffEvent = 16,
};

constexpr std::string_view EventName(Bath_TaEventNameEnumConfig event) {
    using enum Bath_TaEventNameEnumConfig;
    // Without a default, compilers can warn about an enumerator that has no case.
    switch (event) {
        case game_start_first:
            return "game_start_first";
        case game_start:
            return "game_start";
        case upgrade_price:
            return "upgrade_price";
        case upgrade_seat:
            return "upgrade_seat";
        case upgrade_efficiency:
            return "upgrade_efficiency";
        case upgrade_casher:
            return "upgrade_casher";
        case reward_quickmoney:
            return "reward_quickmoney";
        case upgrade_poor:
            return "upgrade_poor";
        case upgrade_locker:
            return "upgrade_locker";
        case build_success:
            return "build_success";
        case newcity:
            return "newcity";
        case TaskEvent:
            return "TaskEvent";
        case PermanentBuffEvent:
            return "PermanentBuffEvent";
    }
    // Reached only by a number without an enumerator, such as a cast 7; the name is then empty.
    return {};
}
