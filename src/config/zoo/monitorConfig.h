#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What the zoo notes about its player, with a name for people.
struct monitorCell {
    std::string keytype;
    std::string valuetype;

    FIELDS(monitorCell, keytype, valuetype)
};

struct monitorConfig : ConfigTable<monitorConfig, monitorCell> {
    static constexpr std::string_view Name = "monitorConfig";
};
