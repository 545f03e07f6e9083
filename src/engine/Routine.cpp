/*
 * Keeps the coroutines that run and moves each on when its wait is over. Start makes the first
 * step; co_await leaves the kind of wait and its due time in the promise, where Resume reads them.
 * Stopped and finished ones are only marked, and Resume frees them after its round.
 */
#include "engine/Routine.h"

#include <vector>

#include "engine/Log.h"
#include "engine/Node.h"
#include "engine/Time.h"

struct RunningRoutine {
    Routine routine;
    Ref<Node> host;
    int64_t begun;  // the frame of its last step
    bool over = false, stepping = false;
};

namespace {
using For = Routine::promise_type::For;
std::vector<std::shared_ptr<RunningRoutine>> running;

// Runs it up to its next wait.
void Step(RunningRoutine& routine, std::coroutine_handle<Routine::promise_type> handle) {
    routine.stepping = true;
    routine.begun = Time::Frame();
    handle.resume();
    routine.stepping = false;
    // An exception also finishes the coroutine, so it is told once and the routine is over.
    if (const std::exception_ptr failure = handle.promise().failure)
        Guarded("a routine", [&] { std::rethrow_exception(failure); });
    if (handle.done()) routine.over = true;
}
}  // namespace

void RoutineWait::await_suspend(std::coroutine_handle<Routine::promise_type> handle) const {
    auto& promise = handle.promise();
    promise.wait = wait;
    promise.due = Time::Exact() + seconds;
}

RoutineRef Routines::Start(Node& host, Routine routine) {
    const auto started = std::make_shared<RunningRoutine>(RunningRoutine{std::move(routine), &host, 0});
    running.push_back(started);
    Step(*started, started->routine.handle);
    return started;
}

void Routines::Stop(const RoutineRef& routine) {
    if (const auto stopped = routine.lock()) stopped->over = true;  // freed after its step, if it stops itself
}

void Routines::Resume(bool endOfFrame) {
    const size_t count = running.size();  // what is started here has made its first step
    for (size_t i = 0; i < count; i++) {
        // Holds the routine through its step, in which a new start may move the elements of
        // `running`.
        const auto routine = running[i];
        if (routine->over || !routine->host) {
            routine->over = true;
            continue;
        }
        const auto handle = routine->routine.handle;
        const auto& promise = handle.promise();
        // Each pass serves its own waits. A routine that waits for a frame and last stepped in
        // frame 7 goes on in 8, not again in 7.
        const bool due = promise.wait == For::EndOfFrame ? endOfFrame
                         : endOfFrame                    ? false
                         : promise.wait == For::Frame    ? routine->begun < Time::Frame()
                                                         : promise.due <= Time::Exact();
        if (due) Step(*routine, handle);
    }
    // One in the middle of a step stays, since freeing it would destroy a coroutine that is
    // running.
    std::erase_if(running, [](const auto& routine) { return routine->over && !routine->stepping; });
}

void Routines::Clear() { running.clear(); }
