#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// What the zoo's guide says. The key is the step.
struct guideCell {
    std::string guidetext;  // text key
    float time = 0;

    FIELDS(guideCell, guidetext, time)
};

struct guideConfig : ConfigTable<guideConfig, guideCell> {
    static constexpr std::string_view Name = "guideConfig";
};
