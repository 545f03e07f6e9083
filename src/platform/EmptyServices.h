#pragma once
#include <string_view>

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
