/*
 * Adds milliseconds, at 10000 ticks each, to the clock's text.
 */
#include "platform/Properties.h"

#include <fmt/format.h>

std::string DateText(int64_t ticks) {
    return fmt::format("{}.{:03}", Clock::Text(ticks), ticks % Clock::ticksPerSecond / 10000);
}
