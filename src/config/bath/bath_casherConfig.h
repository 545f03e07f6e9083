#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The check-out counters in the order in which they are built.
struct bath_casherCell {
    std::string name;  // text key
    int open = 0;      // the room that must be there first
    BigInt opencost;
    int casherefficiencybase = 0;  // payments in a minute at level 1
    float casherefficiencyn = 0;   // further payments in a minute per level
    int cashercostbase = 0;        // fee of the first upgrade
    float cashercostn = 0;         // growth of that fee
    int lvmax = 0;

    FIELDS(bath_casherCell, name, open, opencost, casherefficiencybase, casherefficiencyn, cashercostbase, cashercostn,
           lvmax)
};

struct bath_casherConfig : ConfigTable<bath_casherConfig, bath_casherCell> {
    static constexpr std::string_view Name = "bath_casherConfig";
};
