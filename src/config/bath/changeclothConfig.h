#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// A customer's three models, found from whichever of them the customer wears.
struct changeclothCell {
    int normal = 0;  // resource ids
    int swimsuit = 0;
    int naked = 0;

    FIELDS(changeclothCell, normal, swimsuit, naked)
};

struct changeclothConfig : ConfigTable<changeclothConfig, changeclothCell> {
    static constexpr std::string_view Name = "changeclothConfig";
};
