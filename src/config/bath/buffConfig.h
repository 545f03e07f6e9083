#pragma once
#include "config/bath/bath_buffConfig.h"

// Older boosts, in the columns of those of the bath house. The copies of running boosts that count the time away take
// kind, strength and merging from here.
using buffCell = bath_buffCell;

struct buffConfig : ConfigTable<buffConfig, buffCell> {
    static constexpr std::string_view Name = "buffConfig";
};
