/*
 * Keeps the log as a list of distinct lines and passes each newly kept one to the file, the error
 * output and the hook, as far as these are set. Log::Write and CaughtIn both lead to WriteEntry,
 * where a repeated text merely raises a count. The state is made at first use, so logging works
 * even while other statics are being built.
 */
#include "engine/Log.h"

#include <cstdio>
#include <exception>
#include <memory>
#include <unordered_map>

#include "engine/Time.h"

namespace {
struct State {
    std::vector<LogEntry> entries;
    // From a text to its index in `entries`; the two must be cleared together.
    std::unordered_map<std::string, size_t> known;
    Log::Hook hook;
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> file{nullptr, &std::fclose};
    bool quiet = false;
    bool inHook = false;
};
State& Log_() {
    static State state;
    return state;
}
constexpr const char* kindNames[] = {"", "warning: ", "error: ", "assertion: ", "exception: "};
constexpr size_t mostEntries = 20000;

void WriteEntry(LogKind kind, std::string text, std::string trace) {
    State& log = Log_();
    // Looked up before the limit is checked, so known lines are still counted when the log is
    // full. The kind and trace of a repeat are not kept.
    if (const auto known = log.known.find(text); known != log.known.end()) {
        log.entries[known->second].count++;
        return;
    }
    if (log.entries.size() >= mostEntries) return;
    log.known.emplace(text, log.entries.size());
    const std::string line = kindNames[int(kind)] + text + (trace.empty() ? "" : "\n    in " + trace) + "\n";
    // Both without a word when the disk is full: the game goes on.
    if (log.file) std::fputs(fmt::format("{:8.3f} {}", Time::Real(), line).c_str(), log.file.get());
    if (kind >= LogKind::Assertion && !log.quiet) std::fputs(line.c_str(), stderr);
    log.entries.push_back({kind, std::move(text), std::move(trace)});
    if (!log.hook || log.inHook) return;
    log.inHook = true;  // what goes wrong inside the hook is logged without calling it again
    // A copy, since the hook may log something itself, and a growing `entries` would move the
    // original.
    const LogEntry entry = log.entries.back();
    Guarded("the log hook", [&] { log.hook(entry); });
    log.inHook = false;
}
}  // namespace

void Log::Write(LogKind kind, std::string text) { WriteEntry(kind, std::move(text), {}); }
void Log::Open(const std::string& file, bool append) {
    Log_().file.reset(std::fopen(file.c_str(), append ? "a" : "w"));
    if (Log_().file) std::setvbuf(Log_().file.get(), nullptr, _IOLBF, BUFSIZ);  // whole after a crash
}
void Log::SetHook(Hook hook) { Log_().hook = std::move(hook); }
const std::vector<LogEntry>& Log::Entries() { return Log_().entries; }
void Log::SetQuiet(bool quiet) { Log_().quiet = quiet; }
void Log::Clear() {
    Log_().entries.clear();
    Log_().known.clear();
}

void log_detail::CaughtIn(std::string place) {
    try {
        // Throws the current exception again to sort it by type. Outside a catch block this would
        // end the program.
        throw;
    } catch (const std::exception& e) {
        WriteEntry(LogKind::Exception, e.what(), std::move(place));
    } catch (...) {
        WriteEntry(LogKind::Exception, "something that is no std::exception", std::move(place));
    }
}
