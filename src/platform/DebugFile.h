#pragma once
#include "framework/Singleton.h"
#include "platform/Properties.h"

// Writes events down for somebody who looks for one: a file for each analytics platform, a line for each event.
class DebugFile : public Singleton<DebugFile> {
public:
    std::string debugFileDir;  // with its last slash; empty: where the program was started

    // Nobody calls these yet.
    void WriteAppsGetEventFile_TA(const std::string& platformName, const std::string& eventName,
                                  const Properties& properties) const;
    void WriteAppsGetEventFile_APS(const std::string& platformName, const std::string& eventName) const;
};
