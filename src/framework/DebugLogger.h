#pragma once
#include <string>

#include "engine/Log.h"
#include "framework/Singleton.h"

// Lines for developers, once somebody has switched them on.
class DebugLogger : public Utils::Singleton<DebugLogger> {
public:
    static DebugLogger& GetInstance() { return Instance(); }
    void Log(const std::string& logContent) const {
        if (isDebugMode) ::Log::Message("{}", logContent);
    }

    bool isDebugMode = false;
};
