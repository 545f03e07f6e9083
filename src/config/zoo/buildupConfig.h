#pragma once
#include "config/ConfigTable.h"
#include "engine/Fields.h"

enum class BuildingType {
    Parking = 1,
    EntryGate = 2,
    LittleZoo = 3,     // a pen
    LastBuilding = 4,  // the end piece of the scene
};

// The pens by name, in the order of the table; the last one has none.
enum class LittleZooIDTypeEnumConfig {
    Default = 1000,
    Build_1001 = 1001,
    Build_1002 = 1002,
    Build_1003 = 1003,
    Build_1004 = 1004,
    Build_1005 = 1005,
    Build_1011 = 1011,
    Build_1012 = 1012,
    Build_1013 = 1013,
    Build_1014 = 1014,
    Build_1015 = 1015,
    Build_1016 = 1016,
    Build_1017 = 1017,
    Build_1018 = 1018,
    Build_1019 = 1019,
    Build_1020 = 1020,
    Build_1007 = 1007,
    Build_1008 = 1008,
    Build_1009 = 1009,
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

    FIELDS(buildupCell, buildname, buildtype, scene, ReserveAnimal, NormalAnimal, defaultnum, pricebase, lovebase,
           castbase, lvmax, stagecastbase, stagelvmax, goldgettime, lovegettime, icon, open, number, animalid,
           lowresource, lvmodel, loadresource, animalwanderradius, animalwanderoffset, outpath, pathtype, maxanimal,
           affirmopen, lvshagecoefficient, lvcoefficient1, lvanimal, lvshage, lvrewardtype, lvreward, lvcoefficient,
           star, priceformula, basenumber, castformula, watchbase, watchformula, watchmaxlv, watchupbase, watchlvbase,
           watchlvcoefficient, watchupformula, timebase, timeformula, itemmaxlv, timeupbase, basenumber1, timelvbase,
           timelvcoefficient, timeupformula, starsum, needstar, path)
};

struct buildupConfig : ConfigTable<buildupConfig, buildupCell> {
    static constexpr std::string_view Name = "buildupConfig";
};
