#pragma once
#include "engine/Csv.h"
#include "engine/Embedded.h"

// The base of every settings object: single values, read when they are first asked for from the file that is named
// after the object and stands beside it. A setting that the file leaves out is zero or empty.
template <class Config>
class ConfigSettings {
public:
    static const Config& getInstace() {
        static const Config instance = [] {
            Config settings;
            ReadCsvRecord(Config::Name, EmbeddedFile(std::string(Config::Name) + ".csv"), settings);
            return settings;
        }();
        return instance;
    }
};
