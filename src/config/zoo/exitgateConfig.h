#pragma once
#include "config/ConfigTable.h"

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

    template <class V>
    static void Fields(V& v) {
        v("name", &exitgateCell::name);
        v("open", &exitgateCell::open);
        v("number", &exitgateCell::number);
        v("baseprice", &exitgateCell::baseprice);
        v("priceupformula", &exitgateCell::priceupformula);
        v("speed", &exitgateCell::speed);
        v("speedupformula", &exitgateCell::speedupformula);
        v("positiveexitgate", &exitgateCell::positiveexitgate);
        v("negativeexitgate", &exitgateCell::negativeexitgate);
        v("maxnumofperqueue", &exitgateCell::maxnumofperqueue);
        v("space", &exitgateCell::space);
        v("spaceformula", &exitgateCell::spaceformula);
        v("lvmax", &exitgateCell::lvmax);
        v("gameobjectpath", &exitgateCell::gameobjectpath);
        v("depbase", &exitgateCell::depbase);
        v("depformula", &exitgateCell::depformula);
    }
};

struct exitgateConfig : ConfigTable<exitgateConfig, exitgateCell> {
    static constexpr std::string_view Name = "exitgateConfig";
};
