#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The car park of each scene, with levels for its income, its spaces and the cars that arrive. Look it up by its scene;
// the key is another number.
struct parkingCell {
    std::string buildname;
    int scene = 0;
    int price = 0;
    int priceformula = 0;
    int touristbase = 0;  // arriving cars at level 0
    int touristformula = 0;
    int touristmaxlv = 0;
    BigInt touristcastbase;  // cost of a level of arriving cars
    int touristcastformula = 0;
    int spacebase = 0;  // spaces at level 0
    int spaceformula = 0;
    int spacemaxlv = 0;
    BigInt spaceupcastbase;  // cost of a level of spaces
    int spaceupcastformula = 0;
    BigInt depletebase;  // cost of an income level
    int depleteformula = 0;
    int lvmax = 0;            // highest income level
    std::vector<int> openlv;  // last level of spaces of each look
    std::string prefabsname;
    std::vector<std::string> openggroup;  // resource of each look
    std::vector<int> openseatdir;         // side of the lane on which each group of spaces lies: 1 or -1
    std::vector<int> lvshage;             // first income level of each band
    std::vector<int> lvrewardtype;        // 1: an item
    std::vector<int> lvreward;
    std::vector<int> star;
    int starsum = 0;
    float basenumber = 0;  // growth of the three costs

    FIELDS(parkingCell, buildname, scene, price, priceformula, touristbase, touristformula, touristmaxlv,
           touristcastbase, touristcastformula, spacebase, spaceformula, spacemaxlv, spaceupcastbase,
           spaceupcastformula, depletebase, depleteformula, lvmax, openlv, prefabsname, openggroup, openseatdir,
           lvshage, lvrewardtype, lvreward, star, starsum, basenumber)
};

struct parkingConfig : ConfigTable<parkingConfig, parkingCell> {
    static constexpr std::string_view Name = "parkingConfig";
};
