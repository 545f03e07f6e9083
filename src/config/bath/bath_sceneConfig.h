#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The stages, from the first small house to the largest.
struct bath_sceneCell {
    int active = 0;         // 1: can be opened
    std::string scenename;  // text key
    std::string sceneinfo;  // text key
    std::string resname;    // name of the scene that holds the stage
    BigInt openprice;
    BigInt profit;     // multiplies all incomes of the stage
    int freecash = 0;  // coins of a new game
    std::string coinres;

    FIELDS(bath_sceneCell, active, scenename, sceneinfo, resname, openprice, profit, freecash, coinres)
};

struct bath_sceneConfig : ConfigTable<bath_sceneConfig, bath_sceneCell> {
    static constexpr std::string_view Name = "bath_sceneConfig";
};
