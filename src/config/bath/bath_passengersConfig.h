#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// How many customers come: one row, with the key 0.
struct bath_passengersCell {
    int pnb = 0;    // arrivals in a minute at level 1
    float pn = 0;   // further arrivals in a minute per level
    int costn = 0;  // base of the power that is the upgrade's fee
    int lvmax = 0;

    FIELDS(bath_passengersCell, pnb, pn, costn, lvmax)
};

struct bath_passengersConfig : ConfigTable<bath_passengersConfig, bath_passengersCell> {
    static constexpr std::string_view Name = "bath_passengersConfig";
};
