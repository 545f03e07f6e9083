#pragma once
#include <algorithm>
#include <cstring>
#include <vector>

#include "engine/Log.h"

// A call of one method on one object. Two handlers are equal when they call the same method on the same object, so that
// a callback can be found again and removed.
template <class... Args>
class Handler {
public:
    Handler() = default;
    template <class T, class Base>
    Handler(T* object, void (Base::*method)(Args...))
        : Handler(object, method, [](auto call, Args... args) { call(args...); }) {}
    // A method that takes something else: `adapt` gets a call of it and the arguments, and captures nothing.
    template <class T, class Base, class... Taken, class Adapt>
    Handler(T* object, void (Base::*method)(Taken...), Adapt) : object(static_cast<Base*>(object)) {
        static_assert(sizeof method <= sizeof this->method);
        std::memcpy(this->method, &method, sizeof method);
        call = [](void* object, const char* method, Args... args) {
            void (Base::*typed)(Taken...);
            std::memcpy(&typed, method, sizeof typed);
            Adapt()([&](Taken... taken) { (static_cast<Base*>(object)->*typed)(taken...); }, args...);
        };
    }
    // A plain function.
    explicit Handler(void (*function)(Args...)) {
        std::memcpy(method, &function, sizeof function);
        call = [](void*, const char* method, Args... args) {
            void (*typed)(Args...);
            std::memcpy(&typed, method, sizeof typed);
            typed(args...);
        };
    }

    explicit operator bool() const { return call; }
    void operator()(Args... args) const { call(object, method, args...); }
    friend bool operator==(const Handler& a, const Handler& b) {
        return a.object == b.object && a.call == b.call && !std::memcmp(a.method, b.method, sizeof a.method);
    }

private:
    void* object = nullptr;
    void (*call)(void*, const char*, Args...) = nullptr;
    char method[2 * sizeof(void*)] = {};
};

// Handlers of one event, called in the order of their subscription. They may subscribe and unsubscribe while they run.
template <class... Args>
class Event {
public:
    void Add(Handler<Args...> handler) { handlers.push_back(handler); }
    void Remove(const Handler<Args...>& handler) {
        const auto found = std::find(handlers.begin(), handlers.end(), handler);
        if (found == handlers.end()) return;
        if (depth)
            *found = {};
        else
            handlers.erase(found);
    }
    void operator()(Args... args) {
        depth++;
        for (size_t i = 0; i < handlers.size(); i++)
            if (const Handler<Args...> handler = handlers[i]) Guarded("an event handler", [&] { handler(args...); });
        if (--depth == 0) std::erase_if(handlers, [](const auto& handler) { return !handler; });
    }

private:
    std::vector<Handler<Args...>> handlers;
    int depth = 0;
};
