#pragma once
#include "config/bath/bath_buffConfig.h"

// Older boosts, in the columns of those of the bath house. Nobody reads them yet.
using buffCell = bath_buffCell;

struct buffConfig : ConfigTable<buffConfig, buffCell> {
    static constexpr std::string_view Name = "buffConfig";
};
