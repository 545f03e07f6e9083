/*
 * Answers for the device from the environment, the network interfaces and the preferences, and
 * hands web addresses to SDL. What the program sets through SetLanguage or SetNetworkReachable is
 * held here and wins over what the system says. The device id alone outlasts the process: it goes
 * through Prefs, so Prefs::Open comes first.
 */
#include "engine/Platform.h"

#include <fmt/format.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <SDL.h>
#include <sys/socket.h>

#include <cctype>
#include <cstdlib>
#include <optional>
#include <random>
#include <string_view>

#include "engine/Prefs.h"

namespace {
std::string chosenLanguage;
std::optional<bool> chosenNetwork;

std::string Locale() {
    if (!chosenLanguage.empty()) return chosenLanguage;
    // LC_ALL overrides LC_MESSAGES, which overrides LANG, as POSIX has it; one that is set but
    // empty counts as unset.
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* value = std::getenv(name); value && *value) return value;
    return "en";
}
}  // namespace

int Platform::SystemLanguage() {
    constexpr std::pair<std::string_view, int> codes[] = {
        {"zh_TW", 41}, {"zh_HK", 41}, {"zh_MO", 41}, {"zh_Hant", 41}, {"zh_CN", 40}, {"zh", 6},
        {"en", 10},    {"fr", 14},    {"de", 15},    {"ja", 22},      {"ko", 23},    {"ru", 30},
    };
    const std::string locale = Locale();
    // The first match wins, so the longer starts stand before "zh": "zh_TW.UTF-8" gives 41,
    // "zh_SG" gives 6.
    for (const auto& [start, code] : codes)
        if (locale.starts_with(start)) return code;
    return 10;
}

void Platform::SetLanguage(std::string locale) { chosenLanguage = std::move(locale); }

std::string Platform::DeviceId() {
    constexpr const char* key = "deviceId";
    std::string id = Prefs::Get(key);
    if (id.size() != 32 || id.find_first_not_of("0123456789abcdef") != std::string::npos) {  // none yet, or damaged
        std::random_device chance;
        id.clear();
        // Padding keeps each number at eight digits; a shorter id would fail the check above and
        // be drawn anew.
        for (int i = 0; i < 4; i++) id += fmt::format("{:08x}", chance());
        Prefs::Set(key, id);
    }
    return id;
}

bool Platform::IsNetworkReachable() {
    if (chosenNetwork) return *chosenNetwork;
    ifaddrs* all = nullptr;
    if (::getifaddrs(&all) != 0) return false;
    bool found = false;
    for (const ifaddrs* one = all; one; one = one->ifa_next) {
        const bool up = (one->ifa_flags & IFF_RUNNING) && !(one->ifa_flags & IFF_LOOPBACK);
        // An interface without an address has a null ifa_addr, so that is tested before the
        // family.
        found |= up && one->ifa_addr && (one->ifa_addr->sa_family == AF_INET || one->ifa_addr->sa_family == AF_INET6);
    }
    ::freeifaddrs(all);
    return found;
}

void Platform::SetNetworkReachable(bool reachable) { chosenNetwork = reachable; }

bool Platform::OpenPage(const std::string& url) {
    constexpr std::string_view start = "https://";
    constexpr const char* allowed =
        "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~:/?#[]@!$&'()*+,;=%";
    // The size is tested first, so that a character after the start exists.
    const bool isPlain = url.size() > start.size() && SDL_strncasecmp(url.c_str(), start.data(), start.size()) == 0 &&
                         std::isalnum(uint8_t(url[start.size()])) &&
                         url.find_first_not_of(allowed) == std::string::npos;
    return isPlain && SDL_OpenURL(url.c_str()) == 0;
}
