#pragma once
#include <coroutine>
#include <exception>
#include <memory>
#include <utility>

class Node;

// Something that takes several frames: a coroutine on the main thread that lives with a host node.
//
//     Routine Door::OpenSlowly() { SetAngle(45); co_await Seconds(0.5f); SetAngle(90); }
//     RoutineRef running = Routines::Start(GetNode(), OpenSlowly());
//
// Its parameters are values, never references, and it is a member function or a plain one, not a lambda. `co_await`
// stands alone in its statement.
class Routine {
public:
    struct promise_type {
        Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { failure = std::current_exception(); }

        enum class For { Frame, EndOfFrame, Time } wait = For::Frame;
        double due = 0;
        std::exception_ptr failure;
    };
    Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
    ~Routine() {
        if (handle) handle.destroy();
    }

private:
    friend class Routines;
    explicit Routine(std::coroutine_handle<promise_type> handle) : handle(handle) {}
    std::coroutine_handle<promise_type> handle;
};

// What a routine hands to co_await.
struct RoutineWait {
    Routine::promise_type::For wait;
    float seconds;
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<Routine::promise_type> handle) const;
    void await_resume() const {}
};
inline RoutineWait NextFrame() { return {Routine::promise_type::For::Frame, 0}; }
inline RoutineWait EndOfFrame() { return {Routine::promise_type::For::EndOfFrame, 0}; }
inline RoutineWait Seconds(float seconds) { return {Routine::promise_type::For::Time, seconds}; }

struct RunningRoutine;
using RoutineRef = std::weak_ptr<RunningRoutine>;

// All that run. One list for the program, resumed by the app.
class Routines {
public:
    static RoutineRef Start(Node& host, Routine routine);  // runs the first step at once
    static void Stop(const RoutineRef& routine);           // a finished one or none: nothing happens

    static void Resume(bool endOfFrame);  // the frame's two steps
    static void Clear();
};
