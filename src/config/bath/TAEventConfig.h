#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The events that the zoo game reports, with up to five properties each. "{0}" is filled in by the event.
struct TAEventCell {
    std::string isName;
    std::string attribute1_key;
    std::string attribute1_value;
    std::string attribute2_key;
    std::string attribute2_value;
    std::string attribute3_key;
    std::string attribute3_value;
    std::string attribute4_key;
    std::string attribute4_value;
    std::string attribute5_key;
    std::string attribute5_value;

    FIELDS(TAEventCell, isName, attribute1_key, attribute1_value, attribute2_key, attribute2_value, attribute3_key,
           attribute3_value, attribute4_key, attribute4_value, attribute5_key, attribute5_value)
};

struct TAEventConfig : ConfigTable<TAEventConfig, TAEventCell> {
    static constexpr std::string_view Name = "TAEventConfig";
};
