#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The vehicles that bring visitors: 0 a ship, 1 a train.
struct sceneaddvisitorCell {
    std::string visitortype;
    std::string intopath;
    std::string outpath;  // followed backwards
    float movespeed = 0;  // units a second

    FIELDS(sceneaddvisitorCell, visitortype, intopath, outpath, movespeed)
};

struct sceneaddvisitorConfig : ConfigTable<sceneaddvisitorConfig, sceneaddvisitorCell> {
    static constexpr std::string_view Name = "sceneaddvisitorConfig";
};
