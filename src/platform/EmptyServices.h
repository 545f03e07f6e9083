#pragma once
#include <string_view>

#include "config/bath/bath_noticeConfig.h"
#include "platform/Properties.h"

// Services that this build does not carry. Every call is accepted and does nothing, so that callers stay as they are in
// a build that brings one.

// The second analytics service, for the events of the zoo game.
struct ThirdPartTA {
    static void Track(std::string_view /*key*/, const Properties& /*properties*/, std::string_view /*appId*/ = {}) {}
};

// Attribution.
struct AppsFlyerEvent {
    static void SendEvent(std::string_view /*eventName*/) {}
};

// Reminders on the device for players who stay away.
struct NotificationIOSManager {
    static const bath_noticeConfig& noticeCfg() { return bath_noticeConfig::getInstace(); }
    static void NotificationMessage(std::string_view /*message*/, int /*hour*/, bool /*isRepeatDay*/) {}
    static void NotificationMessage(std::string_view /*message*/, int64_t /*newDate*/, bool /*isRepeatDay*/) {}
    static void CleanNotification() {}
};
