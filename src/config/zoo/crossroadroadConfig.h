#pragma once
#include "config/ConfigTable.h"

// The roads of the cross-road game, by their number of lanes.
struct crossroadroadCell {
    int resid = 0;  // the road's model

    template <class V>
    static void Fields(V& v) {
        v("resid", &crossroadroadCell::resid);
    }
};

struct crossroadroadConfig : ConfigTable<crossroadroadConfig, crossroadroadCell> {
    static constexpr std::string_view Name = "crossroadroadConfig";
};
