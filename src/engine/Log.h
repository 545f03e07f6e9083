#pragma once
#include <fmt/format.h>

#include <functional>
#include <string>
#include <vector>

enum class LogKind { Message, Warning, Error, Assertion, Exception };

// A line of the log.
struct LogEntry {
    LogKind kind;
    std::string text;
    std::string trace;  // which call was running, the innermost first
    int count = 1;      // the same line is kept once and counted
};

// What the program says of itself, for the log file; players see only what went wrong, on the standard error output.
// The game may hook in; tests read the entries.
class Log {
public:
    template <class... Args>
    static void Message(fmt::format_string<Args...> format, Args&&... args) {
        Write(LogKind::Message, fmt::format(format, std::forward<Args>(args)...));
    }
    template <class... Args>
    static void Warning(fmt::format_string<Args...> format, Args&&... args) {
        Write(LogKind::Warning, fmt::format(format, std::forward<Args>(args)...));
    }
    template <class... Args>
    static void Error(fmt::format_string<Args...> format, Args&&... args) {
        Write(LogKind::Error, fmt::format(format, std::forward<Args>(args)...));
    }
    template <class... Args>  // a fault of the program or its assets
    static void Exception(fmt::format_string<Args...> format, Args&&... args) {
        Write(LogKind::Exception, fmt::format(format, std::forward<Args>(args)...));
    }
    static void Write(LogKind kind, std::string text);
    static void Open(const std::string& file, bool append);

    using Hook = std::function<void(const LogEntry&)>;
    static void SetHook(Hook hook);
    static const std::vector<LogEntry>& Entries();
    static void Clear();
    static void SetQuiet(bool quiet);  // also of what went wrong
};

// Runs one callback. An exception that leaves it is logged with the name of the place, and the caller goes on with the
// next callback. `place` is a plain text, or a callable that makes one when it is needed.
template <class Place, class F>
bool Guarded(const Place& place, F&& callback);

namespace log_detail {
void CaughtIn(std::string place);  // inside a catch block: logs the exception in flight
}

template <class Place, class F>
bool Guarded(const Place& place, F&& callback) {
    try {
        callback();
        return true;
    } catch (...) {
        if constexpr (std::is_invocable_v<const Place&>)
            log_detail::CaughtIn(place());
        else
            log_detail::CaughtIn(place);
        return false;
    }
}
