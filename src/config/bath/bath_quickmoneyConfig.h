#pragma once
#include "config/ConfigTable.h"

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

    template <class V>
    static void Fields(V& v) {
        v("quickmoney_cdtime", &bath_quickmoneyCell::quickmoney_cdtime);
        v("chance", &bath_quickmoneyCell::chance);
        v("quickmoney1_probability", &bath_quickmoneyCell::quickmoney1_probability);
        v("quickmoney1_time", &bath_quickmoneyCell::quickmoney1_time);
        v("quickmoney2_probability", &bath_quickmoneyCell::quickmoney2_probability);
        v("quickmoney2_time", &bath_quickmoneyCell::quickmoney2_time);
        v("quickmoney3_probability", &bath_quickmoneyCell::quickmoney3_probability);
        v("quickmoney3_time", &bath_quickmoneyCell::quickmoney3_time);
    }
};

struct bath_quickmoneyConfig : ConfigTable<bath_quickmoneyConfig, bath_quickmoneyCell> {
    static constexpr std::string_view Name = "bath_quickmoneyConfig";
};
