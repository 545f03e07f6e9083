#pragma once
#include <string>
#include <string_view>
#include <vector>

// The base of every settings object: single values, read when they are first asked for from the file that is named
// after the object and stands beside it. A setting that the file leaves out is zero or empty.
// Tables.cpp lists them all.
template <class Config>
class ConfigSettings {
public:
    static const Config& getInstace();
};
