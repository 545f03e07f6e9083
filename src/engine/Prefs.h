#pragma once
#include <string>
#include <string_view>

// What the program remembers between two starts: texts by key, one file a key. A text is on the disk when Set returns,
// and a file is always whole, whenever the program or the device stops.
class Prefs {
public:
    static void Open(std::string folder);  // made when it is missing
    static const std::string& Folder();

    static std::string Get(std::string_view key);  // empty when there is none
    static bool Has(std::string_view key);
    static void Set(std::string_view key, std::string_view text);  // throws when it can't be written
    static void Delete(std::string_view key);
    static std::string PathOf(std::string_view key);
};
