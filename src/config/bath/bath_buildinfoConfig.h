#pragma once
#include "config/ConfigTable.h"

// The bands that cut the income levels of a room: each has a name, a picture and a multiplier of its own.
struct bath_buildinfoCell {
    int ID = 0;        // building id
    int lvmax = 0;     // the last income level of the band
    std::string name;  // text key
    std::string info;  // text key
    std::string icon;
    BigInt profit;      // multiplies the room's income
    BigInt profitnext;  // how much more that is than in the band before

    template <class V>
    static void Fields(V& v) {
        v("ID", &bath_buildinfoCell::ID);
        v("lvmax", &bath_buildinfoCell::lvmax);
        v("name", &bath_buildinfoCell::name);
        v("info", &bath_buildinfoCell::info);
        v("icon", &bath_buildinfoCell::icon);
        v("profit", &bath_buildinfoCell::profit);
        v("profitnext", &bath_buildinfoCell::profitnext);
    }
};

struct bath_buildinfoConfig : ConfigTable<bath_buildinfoConfig, bath_buildinfoCell> {
    static constexpr std::string_view Name = "bath_buildinfoConfig";
};
