#pragma once
#include "config/ConfigTable.h"

// Amounts by kind of item.
struct bath_rechargeCell {
    BigInt val;
    int itemType = 0;

    template <class V>
    static void Fields(V& v) {
        v("val", &bath_rechargeCell::val);
        v("itemType", &bath_rechargeCell::itemType);
    }
};

struct bath_rechargeConfig : ConfigTable<bath_rechargeConfig, bath_rechargeCell> {
    static constexpr std::string_view Name = "bath_rechargeConfig";
};
