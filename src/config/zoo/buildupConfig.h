#pragma once
#include "config/ConfigTable.h"

enum class BuildingType {
    Parking = 1,
    EntryGate = 2,
    LittleZoo = 3,     // a pen
    LastBuilding = 4,  // the end piece of the scene
};

// The buildings of the zoo: the parking, the entrance, the pens with their prices and incomes, and the end piece. Each
// pen has a level, paid in coins, and a stage, paid in hearts. An older scheme with levels for tickets, seats and
// visitors keeps its columns. The order of the rows is that in which the pens open.
struct buildupCell {
    std::string buildname;  // text key
    BuildingType buildtype{};
    int scene = 0;
    int ReserveAnimal = 0;  // comes with the pen
    int NormalAnimal = 0;   // is bought for it
    int defaultnum = 0;     // normal animals of a new pen
    BigInt pricebase;       // coins per coin period
    BigInt lovebase;        // hearts per heart period
    BigInt castbase;        // coins for level 2
    int lvmax = 0;
    BigInt stagecastbase;  // hearts for stage 2
    int stagelvmax = 0;
    int goldgettime = 0;  // coin period, seconds
    int lovegettime = 0;  // heart period, seconds
    std::string icon;
    int open = 0;
    BigInt number;                  // coins for opening it
    std::vector<int> animalid;      // the five animals of its family
    int lowresource = 0;            // model of the closed pen
    std::vector<int> lvmodel;       // last stage of each model
    std::vector<int> loadresource;  // models of the open pen, in the order of lvmodel
    float animalwanderradius = 0;
    std::vector<float> animalwanderoffset;
    std::string outpath;                  // way to the exit gates
    int pathtype = 0;                     // 0: comes to them from the front
    int maxanimal = 0;                    // most normal animals
    int affirmopen = 0;                   // 1: the scene marks the pen when it can be opened
    std::vector<int> lvshagecoefficient;  // price factor of each band of ticket levels
    float lvcoefficient1 = 0;             // expected level of a ticket level: slope and, below, offset
    std::vector<int> lvanimal;
    std::vector<int> lvshage;       // first ticket level of each band
    std::vector<int> lvrewardtype;  // 1: an item, 2: an animal
    std::vector<int> lvreward;
    int lvcoefficient = 0;
    std::vector<int> star;
    int priceformula = 0;
    float basenumber = 0;  // growth of the ticket and seat costs
    int castformula = 0;
    int watchbase = 0;  // seats at seat level 1
    int watchformula = 0;
    int watchmaxlv = 0;
    BigInt watchupbase;   // cost of a seat level
    int watchlvbase = 0;  // expected level at seat level 1, and its growth
    int watchlvcoefficient = 0;
    int watchupformula = 0;
    float timebase = 0;  // visits at visitor level 1
    int timeformula = 0;
    int itemmaxlv = 0;  // highest visitor level
    BigInt timeupbase;  // cost of a visitor level, and its growth
    float basenumber1 = 0;
    int timelvbase = 0;  // expected level at visitor level 1, and its growth
    int timelvcoefficient = 0;
    int timeupformula = 0;
    int starsum = 0;
    int needstar = 0;
    std::vector<std::string> path;  // where its animals wander

    template <class V>
    static void Fields(V& v) {
        v("buildname", &buildupCell::buildname);
        v("buildtype", &buildupCell::buildtype);
        v("scene", &buildupCell::scene);
        v("ReserveAnimal", &buildupCell::ReserveAnimal);
        v("NormalAnimal", &buildupCell::NormalAnimal);
        v("defaultnum", &buildupCell::defaultnum);
        v("pricebase", &buildupCell::pricebase);
        v("lovebase", &buildupCell::lovebase);
        v("castbase", &buildupCell::castbase);
        v("lvmax", &buildupCell::lvmax);
        v("stagecastbase", &buildupCell::stagecastbase);
        v("stagelvmax", &buildupCell::stagelvmax);
        v("goldgettime", &buildupCell::goldgettime);
        v("lovegettime", &buildupCell::lovegettime);
        v("icon", &buildupCell::icon);
        v("open", &buildupCell::open);
        v("number", &buildupCell::number);
        v("animalid", &buildupCell::animalid);
        v("lowresource", &buildupCell::lowresource);
        v("lvmodel", &buildupCell::lvmodel);
        v("loadresource", &buildupCell::loadresource);
        v("animalwanderradius", &buildupCell::animalwanderradius);
        v("animalwanderoffset", &buildupCell::animalwanderoffset);
        v("outpath", &buildupCell::outpath);
        v("pathtype", &buildupCell::pathtype);
        v("maxanimal", &buildupCell::maxanimal);
        v("affirmopen", &buildupCell::affirmopen);
        v("lvshagecoefficient", &buildupCell::lvshagecoefficient);
        v("lvcoefficient1", &buildupCell::lvcoefficient1);
        v("lvanimal", &buildupCell::lvanimal);
        v("lvshage", &buildupCell::lvshage);
        v("lvrewardtype", &buildupCell::lvrewardtype);
        v("lvreward", &buildupCell::lvreward);
        v("lvcoefficient", &buildupCell::lvcoefficient);
        v("star", &buildupCell::star);
        v("priceformula", &buildupCell::priceformula);
        v("basenumber", &buildupCell::basenumber);
        v("castformula", &buildupCell::castformula);
        v("watchbase", &buildupCell::watchbase);
        v("watchformula", &buildupCell::watchformula);
        v("watchmaxlv", &buildupCell::watchmaxlv);
        v("watchupbase", &buildupCell::watchupbase);
        v("watchlvbase", &buildupCell::watchlvbase);
        v("watchlvcoefficient", &buildupCell::watchlvcoefficient);
        v("watchupformula", &buildupCell::watchupformula);
        v("timebase", &buildupCell::timebase);
        v("timeformula", &buildupCell::timeformula);
        v("itemmaxlv", &buildupCell::itemmaxlv);
        v("timeupbase", &buildupCell::timeupbase);
        v("basenumber1", &buildupCell::basenumber1);
        v("timelvbase", &buildupCell::timelvbase);
        v("timelvcoefficient", &buildupCell::timelvcoefficient);
        v("timeupformula", &buildupCell::timeupformula);
        v("starsum", &buildupCell::starsum);
        v("needstar", &buildupCell::needstar);
        v("path", &buildupCell::path);
    }
};

struct buildupConfig : ConfigTable<buildupConfig, buildupCell> {
    static constexpr std::string_view Name = "buildupConfig";
};
