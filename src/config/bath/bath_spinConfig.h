#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The sectors of the lucky wheel.
struct bath_spinCell {
    int id = 0;                  // 0: coins, 1: diamonds
    float spin_probability = 0;  // weight
    int spin_time = 0;           // minutes of income, or diamonds

    FIELDS(bath_spinCell, id, spin_probability, spin_time)
};

struct bath_spinConfig : ConfigTable<bath_spinConfig, bath_spinCell> {
    static constexpr std::string_view Name = "bath_spinConfig";
};
