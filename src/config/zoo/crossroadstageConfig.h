#pragma once
#include "config/ConfigTable.h"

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

    template <class V>
    static void Fields(V& v) {
        v("level", &crossroadstageCell::level);
        v("animalnum", &crossroadstageCell::animalnum);
        v("roadnum", &crossroadstageCell::roadnum);
        v("animalspeed", &crossroadstageCell::animalspeed);
        v("roadweightmin", &crossroadstageCell::roadweightmin);
        v("roadweightmax", &crossroadstageCell::roadweightmax);
        v("speedmin", &crossroadstageCell::speedmin);
        v("speedmax", &crossroadstageCell::speedmax);
        v("Intervalmin", &crossroadstageCell::Intervalmin);
        v("Intervalmax", &crossroadstageCell::Intervalmax);
        v("rewardtype", &crossroadstageCell::rewardtype);
        v("firstgoldreward", &crossroadstageCell::firstgoldreward);
        v("warddouble", &crossroadstageCell::warddouble);
    }
};

struct crossroadstageConfig : ConfigTable<crossroadstageConfig, crossroadstageCell> {
    static constexpr std::string_view Name = "crossroadstageConfig";
};
