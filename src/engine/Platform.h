#pragma once
#include <string>

// What the device says of itself and does for the game.
class Platform {
public:
    // 6 Chinese, 10 English, 14 French, 15 German, 22 Japanese, 23 Korean, 30 Russian, 40 simplified and 41 traditional
    // Chinese; from the locale, English when it names none of these.
    static int SystemLanguage();
    static void SetLanguage(std::string locale);  // instead of the system's: "zh", "en", "zh_TW"

    static std::string DeviceId();  // drawn at the first start and kept in the preferences
    static bool IsNetworkReachable();
    static void SetNetworkReachable(bool reachable);  // for services that ask no network

    // In the player's browser. Takes an address from outside: false, and nothing happens, unless it is a plain https
    // one.
    static bool OpenPage(const std::string& url);
};
