#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The changing room by its level: how many customers the house holds at once.
struct bath_houseCell {
    int addnumber = 0;
    int number = 0;  // places
    BigInt cost;     // fee of reaching this level from the one below

    FIELDS(bath_houseCell, addnumber, number, cost)
};

struct bath_houseConfig : ConfigTable<bath_houseConfig, bath_houseCell> {
    static constexpr std::string_view Name = "bath_houseConfig";
};
