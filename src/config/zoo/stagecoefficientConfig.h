#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What the stages of a pen, the keys, do for its coins.
struct stagecoefficientCell {
    int coefficient = 0;        // factor of this stage alone
    BigInt coefficientproduct;  // of all stages so far

    FIELDS(stagecoefficientCell, coefficient, coefficientproduct)
};

struct stagecoefficientConfig : ConfigTable<stagecoefficientConfig, stagecoefficientCell> {
    static constexpr std::string_view Name = "stagecoefficientConfig";
};
