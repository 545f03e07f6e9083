#pragma once
#include "config/ConfigTable.h"

// How many customers come: one row, with the key 0.
struct bath_passengersCell {
    int pnb = 0;    // arrivals in a minute at level 1
    float pn = 0;   // further arrivals in a minute per level
    int costn = 0;  // base of the power that is the upgrade's fee
    int lvmax = 0;

    template <class V>
    static void Fields(V& v) {
        v("pnb", &bath_passengersCell::pnb);
        v("pn", &bath_passengersCell::pn);
        v("costn", &bath_passengersCell::costn);
        v("lvmax", &bath_passengersCell::lvmax);
    }
};

struct bath_passengersConfig : ConfigTable<bath_passengersConfig, bath_passengersCell> {
    static constexpr std::string_view Name = "bath_passengersConfig";
};
