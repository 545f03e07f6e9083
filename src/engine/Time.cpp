/*
 * Tells the time since the program started and the date, and turns dates into ticks and text and
 * back. Ticks count from the first day of year 1. Once the clock is set, it leaves the system's
 * time and runs on with the frame time.
 */
#include "engine/Time.h"

#include <fmt/format.h>

#include <chrono>
#include <cstdio>
#include <ctime>
#include <optional>

namespace {
struct SetClock {
    int64_t ticks;
    double since;  // frame time at which it was set
};
std::optional<SetClock> setClock;
const auto programStart = std::chrono::steady_clock::now();

int64_t TicksFromUtc() {
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    // The offset of this moment, summer time included, also when the clock was set to another
    // season.
    return int64_t(local.tm_gmtoff) * Clock::ticksPerSecond;
}

int64_t DaysOf(int year, int month, int day) {
    // The library counts days from 1970, so 1970-01-01 gives 719162 here. DateOf takes the same
    // number off again.
    return std::chrono::sys_days(std::chrono::year(year) / month / day).time_since_epoch().count() + 719162;
}
}  // namespace

double Time::Real() { return std::chrono::duration<double>(std::chrono::steady_clock::now() - programStart).count(); }

// A clock that was set stands in the time zone of the device.
int64_t Clock::UtcNow() {
    // Now and UtcNow call each other, but in only one direction at a time, depending on whether
    // the clock was set.
    if (setClock) return Now() - TicksFromUtc();
    using Ticks = std::chrono::duration<int64_t, std::ratio<1, ticksPerSecond>>;
    return std::chrono::duration_cast<Ticks>(std::chrono::system_clock::now().time_since_epoch()).count() +
           719162 * ticksPerDay;
}

int64_t Clock::Now() {
    // Set to 12:00:00, it shows 12:00:05 after five seconds of frame time.
    if (setClock) return setClock->ticks + int64_t((Time::Exact() - setClock->since) * ticksPerSecond);
    return UtcNow() + TicksFromUtc();
}

Date Clock::DateOf(int64_t ticks) {
    const std::chrono::year_month_day date(std::chrono::sys_days(std::chrono::days(ticks / ticksPerDay - 719162)));
    return {int(date.year()), int(unsigned(date.month())), int(unsigned(date.day()))};
}

bool Clock::TryParse(std::string_view text, int64_t& ticks) {
    int year, month, day, hour = 0, minute = 0, second = 0, length = 0;
    const std::string copy(text);
    if (std::sscanf(copy.c_str(), "%d-%d-%d%n", &year, &month, &day, &length) != 3) return false;
    // %n tells how far the reading came. Anything left must be a time that reaches the end of the
    // text, so "2024-05-01x" is refused.
    if (size_t(length) != copy.size()) {
        int rest = 0;
        if (std::sscanf(copy.c_str() + length, " %d:%d:%d%n", &hour, &minute, &second, &rest) != 3 ||
            size_t(length + rest) != copy.size())
            return false;
    }
    // Checked before the ticks are set, so a refused text leaves them untouched; ok() refuses a 30
    // February.
    if (year < 1 || year > 9999 || !(std::chrono::year(year) / month / day).ok() || hour < 0 || hour > 23 ||
        minute < 0 || minute > 59 || second < 0 || second > 59)
        return false;
    ticks = DaysOf(year, month, day) * ticksPerDay + (hour * 3600 + minute * 60 + second) * ticksPerSecond;
    return true;
}

std::string Clock::Text(int64_t ticks) {
    const Date date = DateOf(ticks);
    const int64_t seconds = ticks % ticksPerDay / ticksPerSecond;
    // 3723 seconds into the day give 01:02:03.
    return fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}", date.year, date.month, date.day, seconds / 3600,
                       seconds / 60 % 60, seconds % 60);
}

void Clock::Set(int64_t ticks) { setClock = {ticks, Time::Exact()}; }
// Starts from the present time, so a skip also sets a clock that was still the system's.
void Clock::Skip(double seconds) { Set(Now() + int64_t(seconds * ticksPerSecond)); }
