#pragma once
#include "config/ConfigTable.h"

// The vehicles that bring visitors: 0 a ship, 1 a train.
struct sceneaddvisitorCell {
    std::string visitortype;
    std::string intopath;
    std::string outpath;  // followed backwards
    float movespeed = 0;  // units a second

    template <class V>
    static void Fields(V& v) {
        v("visitortype", &sceneaddvisitorCell::visitortype);
        v("intopath", &sceneaddvisitorCell::intopath);
        v("outpath", &sceneaddvisitorCell::outpath);
        v("movespeed", &sceneaddvisitorCell::movespeed);
    }
};

struct sceneaddvisitorConfig : ConfigTable<sceneaddvisitorConfig, sceneaddvisitorCell> {
    static constexpr std::string_view Name = "sceneaddvisitorConfig";
};
