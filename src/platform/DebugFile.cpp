/*
 * Builds one readable line from an event and its properties and appends it, with the time in
 * front, to the text file named after the platform.
 */
#include "platform/DebugFile.h"

#include <fmt/format.h>

#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/Log.h"

void DebugFile::WriteAppsGetEventFile_TA(const std::string& platformName, const std::string& eventName,
                                         const Properties& properties) const {
    std::string text = "事件名= " + eventName;
    int number = 0;
    // Properties are numbered from 1. Strings go in bare, since dump() would put quotes around
    // them.
    for (const auto& [key, value] : properties.items())
        text += fmt::format("，事件属性{}：key={}，value={}", ++number, key,
                            value.is_string() ? value.get<std::string>() : value.dump());
    const int64_t now = Clock::Now();
    const std::string path = debugFileDir + platformName + ".txt";
    std::ofstream file(path, std::ios::app | std::ios::binary);
    file << fmt::format("{}:{:04}|{}\r\n", Clock::Text(now), now % Clock::ticksPerSecond / 1000, text);
    // Flushing here brings out a failed open as well as a failed write; either is only logged.
    if (!file.flush()) Log::Error("{} can't be written", path);
}

void DebugFile::WriteAppsGetEventFile_APS(const std::string& platformName, const std::string& eventName) const {
    WriteAppsGetEventFile_TA(platformName, eventName, {});
}
