/*
 * Declares rows whose amounts are BigInt and so may exceed an int, each with its item kind.
 */
#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// Amounts by kind of item.
struct bath_rechargeCell {
    BigInt val;
    int itemType = 0;

    FIELDS(bath_rechargeCell, val, itemType)
};

struct bath_rechargeConfig : ConfigTable<bath_rechargeConfig, bath_rechargeCell> {
    static constexpr std::string_view Name = "bath_rechargeConfig";
};
