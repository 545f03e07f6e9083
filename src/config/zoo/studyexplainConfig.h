#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// How each study skill is shown. The key is its PlayerGeniusType.
struct studyexplainCell {
    std::string title;    // text key
    std::string explain;  // text key; {0} is the step of a level, {1} the total
    std::string icon;
    int isbigdate = 0;  // 1: its rate is a big number

    FIELDS(studyexplainCell, title, explain, icon, isbigdate)
};

struct studyexplainConfig : ConfigTable<studyexplainConfig, studyexplainCell> {
    static constexpr std::string_view Name = "studyexplainConfig";
};
