#pragma once
#include "config/ConfigTable.h"

// What the zoo notes about its player, with a name for people.
struct monitorCell {
    std::string keytype;
    std::string valuetype;

    template <class V>
    static void Fields(V& v) {
        v("keytype", &monitorCell::keytype);
        v("valuetype", &monitorCell::valuetype);
    }
};

struct monitorConfig : ConfigTable<monitorConfig, monitorCell> {
    static constexpr std::string_view Name = "monitorConfig";
};
