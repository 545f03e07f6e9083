#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The stages of the cross-road game.
struct crossroadstageCell {
    int level = 0;
    int animalnum = 0;  // in the team
    int roadnum = 0;
    float animalspeed = 0;
    int roadweightmin = 0;  // lanes of a road
    int roadweightmax = 0;
    float speedmin = 0;  // of a car, in units a second
    float speedmax = 0;
    float Intervalmin = 0;  // seconds between two cars of a lane
    float Intervalmax = 0;
    int rewardtype = 0;
    int firstgoldreward = 0;
    int warddouble = 0;

    FIELDS(crossroadstageCell, level, animalnum, roadnum, animalspeed, roadweightmin, roadweightmax, speedmin, speedmax,
           Intervalmin, Intervalmax, rewardtype, firstgoldreward, warddouble)
};

struct crossroadstageConfig : ConfigTable<crossroadstageConfig, crossroadstageCell> {
    static constexpr std::string_view Name = "crossroadstageConfig";
};
