#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// The time of the frames, in seconds.
class Time {
public:
    static float Delta() { return delta; }     // length of this frame
    static float Now() { return float(now); }  // since the start; the total is kept in double precision
    static double Exact() { return now; }
    static double Real();  // since the start, also while no frames run

    static void Advance(float seconds) { delta = seconds, now += seconds, frame++; }
    static int64_t Frame() { return frame; }
    static void Restart() { delta = 0, now = 0, frame = 0; }  // before another run in one process

private:
    static inline float delta = 0;
    static inline double now = 0;
    static inline int64_t frame = 0;
};

struct Date {
    int year = 1, month = 1, day = 1;
    friend bool operator==(const Date&, const Date&) = default;
};

// The wall clock of the device, in ticks of 100 ns since 1 January of year 1, local time. A test sets it, and from then
// on it moves with the frames.
class Clock {
public:
    static constexpr int64_t ticksPerSecond = 10'000'000, ticksPerDay = 86400 * ticksPerSecond;

    static int64_t Now();
    static int64_t UtcNow();
    static Date DateOf(int64_t ticks);
    static Date Today() { return DateOf(Now()); }
    static int64_t SinceMidnight() { return Now() % ticksPerDay; }

    static bool TryParse(std::string_view text, int64_t& ticks);  // "2026-01-01 10:00:00"
    static std::string Text(int64_t ticks);                       // the same form
    static void Set(int64_t ticks);
    static void Skip(double seconds);  // moves a clock that was set; a real one is set first
};
