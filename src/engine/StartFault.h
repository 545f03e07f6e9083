#pragma once
#include <stdexcept>
#include <string>

// Why the game can't start. Its player reads it in the own language: the text `key`, with `about` in its place.
struct StartFault : std::runtime_error {
    explicit StartFault(const std::string& key, const std::string& about = {})
        : std::runtime_error(key + ": " + about), key(key), about(about) {}
    std::string key, about;
};
