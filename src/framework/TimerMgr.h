/*
 * Keeps timers by name and calls a handler when a timer's time has run out. A timer waits in one
 * list until the next Update moves it to the running ones, and lookups by name see just the
 * running ones. Destroying marks a timer, and the next Update frees it.
 */
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/Component.h"

// Named timers on the game's time. What handlers add or destroy takes effect in the next frame.
class TimerMgr : public Component {
public:
    using TimerManagerHandler = std::function<void()>;
    void Awake() override;
    void Update() override;
    void LateUpdate() override;
    void OnDestroy() override;

    // Nobody calls these yet.
    static TimerMgr* Instance();

    // False for a negative duration or an empty name.
    bool AddTimer(const std::string& key, float duration, TimerManagerHandler handler) {
        return Add(key, duration, std::move(handler), false, 0);
    }
    // Ends after so many calls; 0: never.
    bool AddTimerRepeat(const std::string& key, float duration, TimerManagerHandler handler, int times = 0) {
        return Add(key, duration, std::move(handler), true, times);
    }
    bool Destroy(const std::string& key);
    void ClearTimerWithPrefix(const std::string& prefix);
    void BreakTimer(const std::string& key);
    void ResumeTimer(const std::string& key);
    void BreakTimerWithPrefix(const std::string& prefix);
    void ResumeTimerWithPrefix(const std::string& prefix);
    // True for a timer on a break too, and for a destroyed one until the next Update.
    bool IsRunning(const std::string& key) const { return Find(key); }
    float GetTimerLeft(const std::string& key) const;
    float GetTimerLeftWithPrefix(const std::string& prefix) const;
    void setTimerDuration(const std::string& key, float duration);

private:
    struct Timer {
        std::string name;
        bool repeats = false;
        // currentTimes counts calls only when times is at least 1.
        int times = 0, currentTimes = 0;
        float startTime = 0, duration = 0;
        bool isBreak = false;
        // breakStart has a meaning only while isBreak is set; breakDuration sums the finished
        // breaks and returns to 0 with each repeat.
        float breakStart = 0, breakDuration = 0;
        TimerManagerHandler handler;
        float TimeLeft() const;
    };
    bool Add(const std::string& key, float duration, TimerManagerHandler handler, bool repeats, int times);
    Timer* Find(const std::string& key) const;
    void Destroy(Timer* timer);
    void RunTimer(Timer& timer);
    template <class Do>
    void WithPrefix(const std::string& prefix, Do&& apply);

    // Held by pointer, so a Timer keeps its address when it moves between the lists or a list
    // grows; destroyed relies on that.
    std::vector<std::unique_ptr<Timer>> timers, added;
    // Not owned: these point into timers and are dropped in the Update that frees their targets.
    std::vector<Timer*> destroyed;
    static inline TimerMgr* instance = nullptr;
};
