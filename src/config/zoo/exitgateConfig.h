#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

// The exit gates, the same in every scene. Row 1 gives the fee and the time of all.
struct exitgateCell {
    std::string name;
    int open = 0;
    int number = 0;
    int baseprice = 0;  // fee
    std::string priceupformula;
    int speed = 0;  // seconds for one visitor at exit-gate level 50
    std::string speedupformula;
    std::string positiveexitgate;  // way to the queue from pens of path type 0
    std::string negativeexitgate;  // and from the others
    int maxnumofperqueue = 0;
    int space = 0;
    int spaceformula = 0;
    int lvmax = 0;
    std::string gameobjectpath;
    int depbase = 0;
    int depformula = 0;

    FIELDS(exitgateCell, name, open, number, baseprice, priceupformula, speed, speedupformula, positiveexitgate,
           negativeexitgate, maxnumofperqueue, space, spaceformula, lvmax, gameobjectpath, depbase, depformula)
};

struct exitgateConfig : ConfigTable<exitgateConfig, exitgateCell> {
    static constexpr std::string_view Name = "exitgateConfig";
};
