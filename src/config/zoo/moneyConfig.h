#pragma once
#include "config/ConfigTable.h"

// The kinds of money and how each is shown.
struct moneyCell {
    std::string moneyname;
    std::string moneyicon;
    std::string bigmoneyicon;
    std::string moneyeffect;
    std::string mapmoneyeffect;  // child of the map page

    template <class V>
    static void Fields(V& v) {
        v("moneyname", &moneyCell::moneyname);
        v("moneyicon", &moneyCell::moneyicon);
        v("bigmoneyicon", &moneyCell::bigmoneyicon);
        v("moneyeffect", &moneyCell::moneyeffect);
        v("mapmoneyeffect", &moneyCell::mapmoneyeffect);
    }
};

struct moneyConfig : ConfigTable<moneyConfig, moneyCell> {
    static constexpr std::string_view Name = "moneyConfig";
};
