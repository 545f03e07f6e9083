#pragma once
#include "engine/Time.h"

// Whole seconds since a game was last played. Its save has that moment in local time and in UTC, which is the same in
// every time zone; 0: a save that doesn't know it. Below 0 the clock was set back.
inline int64_t SecondsAwaySince(int64_t lastLogoutTime, int64_t lastLogoutTimeUTC) {
    const int64_t ticks = lastLogoutTimeUTC > 0 ? Clock::UtcNow() - lastLogoutTimeUTC : Clock::Now() - lastLogoutTime;
    return ticks / Clock::ticksPerSecond;
}
