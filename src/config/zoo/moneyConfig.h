#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The kinds of money and how each is shown.
struct moneyCell {
    std::string moneyname;
    std::string moneyicon;
    std::string bigmoneyicon;
    std::string moneyeffect;
    std::string mapmoneyeffect;  // child of the map page

    FIELDS(moneyCell, moneyname, moneyicon, bigmoneyicon, moneyeffect, mapmoneyeffect)
};

struct moneyConfig : ConfigTable<moneyConfig, moneyCell> {
    static constexpr std::string_view Name = "moneyConfig";
};
