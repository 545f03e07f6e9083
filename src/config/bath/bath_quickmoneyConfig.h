#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The instant reward: row 0 pays coins, row 1 diamonds.
struct bath_quickmoneyCell {
    int quickmoney_cdtime = 0;
    float chance = 0;                   // weight of this row
    float quickmoney1_probability = 0;  // weight of the first amount
    int quickmoney1_time = 0;           // minutes of income, or diamonds
    float quickmoney2_probability = 0;
    int quickmoney2_time = 0;
    float quickmoney3_probability = 0;
    int quickmoney3_time = 0;

    FIELDS(bath_quickmoneyCell, quickmoney_cdtime, chance, quickmoney1_probability, quickmoney1_time,
           quickmoney2_probability, quickmoney2_time, quickmoney3_probability, quickmoney3_time)
};

struct bath_quickmoneyConfig : ConfigTable<bath_quickmoneyConfig, bath_quickmoneyCell> {
    static constexpr std::string_view Name = "bath_quickmoneyConfig";
};
