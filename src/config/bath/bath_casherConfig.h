#pragma once
#include "config/ConfigTable.h"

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

    template <class V>
    static void Fields(V& v) {
        v("name", &bath_casherCell::name);
        v("open", &bath_casherCell::open);
        v("opencost", &bath_casherCell::opencost);
        v("casherefficiencybase", &bath_casherCell::casherefficiencybase);
        v("casherefficiencyn", &bath_casherCell::casherefficiencyn);
        v("cashercostbase", &bath_casherCell::cashercostbase);
        v("cashercostn", &bath_casherCell::cashercostn);
        v("lvmax", &bath_casherCell::lvmax);
    }
};

struct bath_casherConfig : ConfigTable<bath_casherConfig, bath_casherCell> {
    static constexpr std::string_view Name = "bath_casherConfig";
};
