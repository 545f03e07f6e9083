#pragma once
#include "config/ConfigTable.h"

// The families of the animal atlas, a row of the atlas each.
struct animalatlasCell {
    int buildid = 0;
    std::string text;
    int bigtype = 0;
    std::vector<int> smalltypesort;

    template <class V>
    static void Fields(V& v) {
        v("buildid", &animalatlasCell::buildid);
        v("text", &animalatlasCell::text);
        v("bigtype", &animalatlasCell::bigtype);
        v("smalltypesort", &animalatlasCell::smalltypesort);
    }
};

struct animalatlasConfig : ConfigTable<animalatlasConfig, animalatlasCell> {
    static constexpr std::string_view Name = "animalatlasConfig";
};
