#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What a visitor does while it looks at a pen.
struct npcactionCell {
    std::string actionname;  // clip; models without it never do this
    int weight = 0;
    int effectresid = 0;  // resource id, below 1: none
    float effectY = 0;    // height of the effect

    FIELDS(npcactionCell, actionname, weight, effectresid, effectY)
};

struct npcactionConfig : ConfigTable<npcactionConfig, npcactionCell> {
    static constexpr std::string_view Name = "npcactionConfig";
};
