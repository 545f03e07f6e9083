#pragma once
#include "config/ConfigTable.h"

// A customer's three models, found from whichever of them the customer wears.
struct changeclothCell {
    int normal = 0;  // resource ids
    int swimsuit = 0;
    int naked = 0;

    template <class V>
    static void Fields(V& v) {
        v("normal", &changeclothCell::normal);
        v("swimsuit", &changeclothCell::swimsuit);
        v("naked", &changeclothCell::naked);
    }
};

struct changeclothConfig : ConfigTable<changeclothConfig, changeclothCell> {
    static constexpr std::string_view Name = "changeclothConfig";
};
