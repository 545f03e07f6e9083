#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The chest of each stage; the first stage has none.
struct bath_chestCell {
    int sceneID = 0;
    std::string chestname;       // text key
    int pricelvmax = 0;          // chests in a day
    BigInt cmn;                  // coins of the first chest
    float ccmb = 0;              // exponent of its growth
    int cdn = 0;                 // diamonds of the first chest
    float ccdb = 0;              // further diamonds per chest opened
    std::vector<int> dropgroup;  // the decorations that it can hold

    FIELDS(bath_chestCell, sceneID, chestname, pricelvmax, cmn, ccmb, cdn, ccdb, dropgroup)
};

struct bath_chestConfig : ConfigTable<bath_chestConfig, bath_chestCell> {
    static constexpr std::string_view Name = "bath_chestConfig";
};
