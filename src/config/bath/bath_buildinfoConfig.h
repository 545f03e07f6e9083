#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The bands that cut the income levels of a room: each has a name, a picture and a multiplier of its own.
struct bath_buildinfoCell {
    int ID = 0;        // building id
    int lvmax = 0;     // the last income level of the band
    std::string name;  // text key
    std::string info;  // text key
    std::string icon;
    BigInt profit;      // multiplies the room's income
    BigInt profitnext;  // how much more that is than in the band before

    FIELDS(bath_buildinfoCell, ID, lvmax, name, info, icon, profit, profitnext)
};

struct bath_buildinfoConfig : ConfigTable<bath_buildinfoConfig, bath_buildinfoCell> {
    static constexpr std::string_view Name = "bath_buildinfoConfig";
};
