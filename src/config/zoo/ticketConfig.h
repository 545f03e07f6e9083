#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The eight ticket windows of each scene's entrance. The price of a ticket, its levels and their rewards hold for the
// whole entrance and stand in each of its rows.
struct ticketCell {
    std::string name;
    int scene = 0;
    int open = 0;
    BigInt number;     // coins for opening the window
    BigInt pricebase;  // ticket price
    std::string priceupformula;
    BigInt depbase;  // cost of a ticket level
    int depformula = 0;
    std::string speedupformula;
    int speedbase = 0;     // visitors a minute at window level 1
    float speedratio = 0;  // and what each further level adds
    int speedmaxlv = 0;
    BigInt lvupcastbase;  // cost of a window level, and its growth
    int lvupcastformula = 0;
    float lvupcastratio = 0;
    std::string touristwalkinto;  // way to the queue
    int maxnumofperqueue = 0;
    int space = 0;
    int spaceformula = 0;
    int spacemaxlv = 0;
    int lvmax = 0;  // highest ticket level
    std::string gameobjectpath;
    std::string prohibitroute;
    std::string prefabsname;        // the gate in the scene
    std::vector<int> lvshage;       // first ticket level of each band
    std::vector<int> lvrewardtype;  // 1: an item
    std::vector<int> lvreward;
    float lvratio = 0;  // expected level of a window level: slope and offset
    int lvratio1 = 0;
    std::vector<int> star;
    int starsum = 0;
    float basenumber = 0;                 // growth of the cost of a ticket level
    std::vector<int> lvshagecoefficient;  // price factor of each band

    FIELDS(ticketCell, name, scene, open, number, pricebase, priceupformula, depbase, depformula, speedupformula,
           speedbase, speedratio, speedmaxlv, lvupcastbase, lvupcastformula, lvupcastratio, touristwalkinto,
           maxnumofperqueue, space, spaceformula, spacemaxlv, lvmax, gameobjectpath, prohibitroute, prefabsname,
           lvshage, lvrewardtype, lvreward, lvratio, lvratio1, star, starsum, basenumber, lvshagecoefficient)
};

struct ticketConfig : ConfigTable<ticketConfig, ticketCell> {
    static constexpr std::string_view Name = "ticketConfig";
};
