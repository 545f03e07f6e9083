#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The pens in the groups that open one after another. Each group brings a piece of ground that lengthens the scene.
struct groupCell {
    std::string test;
    std::vector<int> startid;  // its pens, in their order
    int scene = 0;
    std::vector<int> groupweight;  // how often a visitor picks each of them
    int againweight = 0;           // chances in percent
    int gotoweight = 0;
    int zoopartresID = 0;  // the piece of ground, below 1: none
    float groundsize = 0;  // its length

    FIELDS(groupCell, test, startid, scene, groupweight, againweight, gotoweight, zoopartresID, groundsize)
};

struct groupConfig : ConfigTable<groupConfig, groupCell> {
    static constexpr std::string_view Name = "groupConfig";
};
