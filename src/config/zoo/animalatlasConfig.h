#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The families of the animal atlas, a row of the atlas each.
struct animalatlasCell {
    int buildid = 0;
    std::string text;
    int bigtype = 0;
    std::vector<int> smalltypesort;

    FIELDS(animalatlasCell, buildid, text, bigtype, smalltypesort)
};

struct animalatlasConfig : ConfigTable<animalatlasConfig, animalatlasCell> {
    static constexpr std::string_view Name = "animalatlasConfig";
};
