/*
 * Runs named timers by comparing the game's time with each one's start, duration and finished
 * breaks. Add and Destroy only fill waiting lists, which Update applies before it runs anything,
 * so the list of timers doesn't change while handlers run. Timers with a duration run in Update,
 * those with zero in LateUpdate.
 */
#include "framework/TimerMgr.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/Scene.h"
#include "engine/Time.h"

TimerMgr* TimerMgr::Instance() {
    if (!instance) instance = Scene::Get().FindComponent<TimerMgr>();
    return instance;
}

void TimerMgr::Awake() {
    // The first instance stays; a later one destroys its own node.
    if (instance && instance != this)
        GetNode().Destroy();
    else
        instance = this;
}

void TimerMgr::OnDestroy() {
    // A surplus instance that goes away must not clear the pointer to the one in use.
    if (instance == this) instance = nullptr;
}

// Finished breaks push the end back: start 10, duration 5 and a break of 2 leave 2 + 5 - 4 = 3 at
// time 14. Overdue timers give 0.
float TimerMgr::Timer::TimeLeft() const { return std::max(0.0f, breakDuration + duration - (Time::Now() - startTime)); }

bool TimerMgr::Add(const std::string& key, float duration, TimerManagerHandler handler, bool repeats, int times) {
    if (duration < 0 || key.empty()) return false;
    // Searches the waiting list, so adding a name twice before the next Update leaves one entry,
    // with the later settings.
    const auto known = std::ranges::find_if(added, [&](const auto& timer) { return timer->name == key; });
    Timer& timer = known == added.end() ? *added.emplace_back(std::make_unique<Timer>()) : **known;
    timer = Timer();
    timer.name = key;
    timer.repeats = repeats;
    timer.times = times;
    timer.startTime = Time::Now();
    timer.duration = duration;
    timer.handler = std::move(handler);
    return true;
}

TimerMgr::Timer* TimerMgr::Find(const std::string& key) const {
    const auto found = std::ranges::find_if(timers, [&](const auto& timer) { return timer->name == key; });
    return found == timers.end() ? nullptr : found->get();
}

void TimerMgr::Destroy(Timer* timer) {
    // Only noted here, because a handler may call this while the timers are being walked. Each
    // pointer is listed once.
    if (std::ranges::find(destroyed, timer) == destroyed.end()) destroyed.push_back(timer);
}

bool TimerMgr::Destroy(const std::string& key) {
    Timer* timer = Find(key);
    if (timer) Destroy(timer);
    return timer;
}

template <class Do>
void TimerMgr::WithPrefix(const std::string& prefix, Do&& apply) {
    // The actions passed in mark or change timers but don't resize the list, so the loop stays
    // valid.
    for (const auto& timer : timers)
        if (timer->name.starts_with(prefix)) apply(timer->name);
}

void TimerMgr::ClearTimerWithPrefix(const std::string& prefix) {
    WithPrefix(prefix, [&](const std::string& name) { Destroy(name); });
}
void TimerMgr::BreakTimerWithPrefix(const std::string& prefix) {
    WithPrefix(prefix, [&](const std::string& name) { BreakTimer(name); });
}
void TimerMgr::ResumeTimerWithPrefix(const std::string& prefix) {
    WithPrefix(prefix, [&](const std::string& name) { ResumeTimer(name); });
}

void TimerMgr::BreakTimer(const std::string& key) {
    Timer* timer = Find(key);
    if (!timer || timer->isBreak) return;
    timer->isBreak = true;
    timer->breakStart = Time::Now();
}

void TimerMgr::ResumeTimer(const std::string& key) {
    Timer* timer = Find(key);
    if (!timer || !timer->isBreak) return;
    timer->isBreak = false;
    // Added to earlier breaks, so several breaks in one run sum up.
    timer->breakDuration += Time::Now() - timer->breakStart;
}

float TimerMgr::GetTimerLeft(const std::string& key) const {
    const Timer* timer = Find(key);
    return timer ? timer->TimeLeft() : 0;
}

float TimerMgr::GetTimerLeftWithPrefix(const std::string& prefix) const {
    for (const auto& timer : timers)
        if (timer->name.starts_with(prefix)) return timer->TimeLeft();
    return 0;
}

void TimerMgr::setTimerDuration(const std::string& key, float duration) {
    // The start stays as it was: with 4 seconds gone, changing 10 to 6 leaves 2.
    if (Timer* timer = Find(key)) timer->duration = duration;
}

void TimerMgr::RunTimer(Timer& timer) {
    if (timer.isBreak || timer.TimeLeft() > 0) return;
    if (timer.handler) Guarded([&] { return "timer " + timer.name; }, timer.handler);
    if (!timer.repeats) {
        Destroy(&timer);
        return;
    }
    // Counts from now, not from the moment it was due: a 1 second timer due at 11 but run at 11.2
    // is next due at 12.2.
    timer.startTime = Time::Now();
    timer.breakDuration = 0;
    // With times 3 the count goes 1, 2, 3 and the third call ends it; with 0 the count is not
    // touched.
    if (timer.times >= 1 && ++timer.currentTimes == timer.times) Destroy(&timer);
}

void TimerMgr::Update() {
    for (const Timer* gone : destroyed) std::erase_if(timers, [&](const auto& timer) { return timer.get() == gone; });
    destroyed.clear();
    std::move(added.begin(), added.end(), std::back_inserter(timers));
    // The moved entries are null now, and Add would dereference them in its search.
    added.clear();
    for (const auto& timer : timers)
        if (timer->duration != 0) RunTimer(*timer);
}

void TimerMgr::LateUpdate() {
    for (const auto& timer : timers)
        if (timer->duration == 0) RunTimer(*timer);
}
