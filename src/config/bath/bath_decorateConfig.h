#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The decorations of a room, four slots each. The key is the building id times 100 plus the slot.
struct bath_decorateCell {
    int BuildID = 0;
    int ID = 0;                          // slot
    std::string decoratename;            // text key
    std::string decorateinfo;            // text key
    int pricelvmax = 0;                  // highest level
    int dn = 0;                          // fragments of a level for each level reached
    float dpb = 0;                       // income factor per level
    int dpn = 0;                         // added to that factor
    std::vector<int> levelrange;         // the levels at which the look changes
    std::vector<std::string> icon;       // one for each look
    std::vector<std::string> resources;  // the model of each look
    int chance = 0;                      // weight in a draw from a chest

    FIELDS(bath_decorateCell, BuildID, ID, decoratename, decorateinfo, pricelvmax, dn, dpb, dpn, levelrange, icon,
           resources, chance)
};

struct bath_decorateConfig : ConfigTable<bath_decorateConfig, bath_decorateCell> {
    static constexpr std::string_view Name = "bath_decorateConfig";
};
