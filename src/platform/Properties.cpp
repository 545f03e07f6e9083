#include "platform/Properties.h"

#include <fmt/format.h>

std::string DateText(int64_t ticks) {
    const Date date = Clock::DateOf(ticks);
    const int64_t ms = ticks % Clock::ticksPerDay / 10000;
    return fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}.{:03}", date.year, date.month, date.day, ms / 3600000,
                       ms / 60000 % 60, ms / 1000 % 60, ms % 1000);
}
