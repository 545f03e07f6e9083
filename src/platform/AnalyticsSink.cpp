/*
 * Appends each event to the chosen file as one JSON object with type, name and properties; with an
 * empty path nothing is written.
 */
#include "platform/AnalyticsSink.h"

#include <fstream>

AnalyticsSink& AnalyticsSink::Get() {
    static AnalyticsSink sink;
    return sink;
}

void AnalyticsSink::SetFile(std::string newPath) {
    // Opening to append tests the path without harming old lines. A throw leaves the previous path
    // in place.
    if (!newPath.empty() && !std::ofstream(newPath, std::ios::app))
        throw std::invalid_argument("--events: can't write " + newPath);
    path = std::move(newPath);
}

void AnalyticsSink::Track(const std::string& eventName, const Properties& properties) {
    if (path.empty()) return;
    Properties all = superProperties;
    all["KEY_UTCTime"] = DateText(Clock::UtcNow());
    // Later entries win: the event's own properties replace the time and the super properties of
    // the same key.
    all.update(properties);
    Write("track", eventName, all);
}

void AnalyticsSink::Report(const std::string& eventName, const std::string& json) {
    if (!path.empty()) Write("report", eventName, Properties::parse(json));
}

void AnalyticsSink::Write(const char* kind, const std::string& name, const Properties& properties) const {
    if (path.empty()) return;
    std::ofstream(path, std::ios::app)
        << Properties({{"type", kind}, {"name", name}, {"properties", properties}}).dump() << '\n';
}
