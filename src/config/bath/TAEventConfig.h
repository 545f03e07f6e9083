#pragma once
#include "config/ConfigTable.h"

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

    template <class V>
    static void Fields(V& v) {
        v("isName", &TAEventCell::isName);
        v("attribute1_key", &TAEventCell::attribute1_key);
        v("attribute1_value", &TAEventCell::attribute1_value);
        v("attribute2_key", &TAEventCell::attribute2_key);
        v("attribute2_value", &TAEventCell::attribute2_value);
        v("attribute3_key", &TAEventCell::attribute3_key);
        v("attribute3_value", &TAEventCell::attribute3_value);
        v("attribute4_key", &TAEventCell::attribute4_key);
        v("attribute4_value", &TAEventCell::attribute4_value);
        v("attribute5_key", &TAEventCell::attribute5_key);
        v("attribute5_value", &TAEventCell::attribute5_value);
    }
};

struct TAEventConfig : ConfigTable<TAEventConfig, TAEventCell> {
    static constexpr std::string_view Name = "TAEventConfig";
};
