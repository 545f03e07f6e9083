#pragma once
#include "config/ConfigTable.h"

// The sectors of the lucky wheel.
struct bath_spinCell {
    int id = 0;                  // 0: coins, 1: diamonds
    float spin_probability = 0;  // weight
    int spin_time = 0;           // minutes of income, or diamonds

    template <class V>
    static void Fields(V& v) {
        v("id", &bath_spinCell::id);
        v("spin_probability", &bath_spinCell::spin_probability);
        v("spin_time", &bath_spinCell::spin_time);
    }
};

struct bath_spinConfig : ConfigTable<bath_spinConfig, bath_spinCell> {
    static constexpr std::string_view Name = "bath_spinConfig";
};
