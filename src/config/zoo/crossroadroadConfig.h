#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The roads of the cross-road game, by their number of lanes.
struct crossroadroadCell {
    int resid = 0;  // the road's model

    FIELDS(crossroadroadCell, resid)
};

struct crossroadroadConfig : ConfigTable<crossroadroadConfig, crossroadroadCell> {
    static constexpr std::string_view Name = "crossroadroadConfig";
};
