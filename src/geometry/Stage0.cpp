// The first bath house: changing room in the north-west, pool in the middle, showers, massage, sauna and restaurant
// around it, four counters.
#include "geometry/PlaceShapes.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"

// The lists go to Add in a fixed order: places, then queue, then the spots that are faced or serve
// as anchors. An empty list stands where a building gives none of that kind. Entries that belong
// together share an index, so lists of one building have to be reordered together.
void SceneBuildinPosManager::AddAll_Scene_0() {
    const int stage = 0;
    // Six spots run north with x near -11.2, starting beside the changing place, and the last
    // three turn east at z 9.1, so the queue bends round a corner.
    const Spots changingQueue{{-11.223, 6.864}, {-11.21, 7.234}, {-11.2, 7.65}, {-11.19, 8.07}, {-11.18, 8.47},
                              {-11.17, 8.97},   {-10.51, 9.14},  {-9.92, 9.13}, {-9.36, 9.11}};
    Add(stage, 1001, {{-10.803, 6.555}}, changingQueue, {});

    const Spots poolSlots{{-5.62, -2.53}, {-5.62, -1.44}, {-5.62, -0.37}, {-5.62, 0.69},  {-5.62, 1.67},
                          {-6.04, 2.13},  {-9.03, -2.71}, {-9.03, -1.64}, {-9.03, -0.54}, {-9.03, 0.59},
                          {-8.99, 1.69},  {-8.34, 2.13},  {-7.14, 2.13},  {-6.51, -3.01}, {-8.07, -3.01}};
    // Paired by index with poolSlots, fifteen each, and pointing inwards: slot 0 at x -5.62 goes
    // with -6.27 to its west, slot 6 at x -9.03 with -7.97 to its east, and slot 13 at z -3.01
    // with -2.4 to its north.
    const Spots poolFaced{{-6.27, -2.46}, {-6.4, -1.42},  {-6.56, -0.36}, {-6.42, 0.72},  {-6.35, 1.65},
                          {-6.03, 1.63},  {-7.97, -2.66}, {-8.03, -1.6},  {-7.92, -0.52}, {-7.97, 0.6},
                          {-7.96, 1.66},  {-8.33, 1.63},  {-7.12, 1.63},  {-6.48, -2.4},  {-8.03, -2.4}};
    Add(stage, 1002, poolSlots, {}, poolFaced);

    const Spots showers{{-4.07, -6.61}, {-5.81, -6.61}, {-7.51, -6.61}, {-9.26, -6.61}, {-11.01, -6.61}};
    const Spots showerAnchors{{-4.04, -6.58}, {-5.8, -6.58}, {-7.5, -6.58}, {-9.25, -6.58}, {-11, -6.58}};
    Add(stage, 1003, showers, LineQueue({-4, -4.57}), showerAnchors);

    Spots massageQueue = GridQueue({-1.030001, -1.66, -2.36}, {0.07999969, -0.9200003, -2.02});
    // Overrides one value of the finished grid: the third spot gets x -1.03, while the grid was
    // built from -1.030001. GridQueue has to return at least three spots for this.
    massageQueue[2].x = -1.03;
    // The second five repeat the z of the first five at x 2.2 instead of 1.34, so entries i and i
    // + 5 form a pair 0.86 apart along x.
    const Spots massagePlaces{{1.34, -1.78}, {1.34, -0.27}, {1.34, 1.35}, {1.34, 2.93}, {1.34, 4.49},
                              {2.2, -1.78},  {2.2, -0.27},  {2.2, 1.35},  {2.2, 2.93},  {2.2, 4.49}};
    const Spots massageAnchors{{1.41, -1.211}, {1.41, 0.35}, {1.41, 2.02}, {1.41, 3.69}, {1.41, 5.2}};
    Add(stage, 1004, massagePlaces, massageQueue, massageAnchors);
    AddChangeClothLeft(stage);

    const Spots sauna{{0.34, -3.888}, {1.93, -3.997}, {2.67, -5.05}, {1.95, -6.109}, {0.35, -6.103}};
    // The added five are partners lying towards the middle of the room: seat 0 at z -3.888 has one
    // at -5.17, seat 2 at x 2.67 one at 1.97, seat 3 at z -6.109 one at -5.58.
    Add(stage, 1006, Joined(sauna, {{0.34, -5.17}, {1.929, -4.73}, {1.97, -5.083}, {1.95, -5.58}, {0.35, -5.632}}),
        GridQueue({-1.45, -5}), sauna);

    const Spots tables{{-10.01, -12.46}, {-10.012, -9.52}, {-7.43, -12.37}, {-7.41, -9.62}, {-4.827, -9.58}};
    Spots diners = tables;
    // A copy is changed because the untouched tables are still passed as the third list below.
    diners[2].x = -7.429999;
    const Spots tableQueue{{-5, -13.18},     {-3.93, -13.2},   {-2.8, -13.25},   {-2.18, -14.71}, {-1.75, -13.635},
                           {-1.72, -12.555}, {-1.75, -11.305}, {-1.77, -10.105}, {-1.78, -8.87}};
    // Each table is followed, five entries later, by a partner 1.3 to 1.5 further south, for
    // example z -12.46 and -13.92 for the first.
    Add(stage, 1007, Joined(diners, {{-10.07, -13.92}, {-10, -10.9}, {-7.4, -13.7}, {-7.4, -10.95}, {-4.7, -10.97}}),
        tableQueue, tables);

    Add(stage, 1079, {}, {}, {{-3.28, 1.92}});

    const Spots post{{-185.5, 11.6}, {-185.5, 24.6}, {-185.5, 37.6}, {-185.5, 50.61}, {-185.5, 64.6}};
    // The five far-off points are repeated three times to fill fifteen entries, so entry 5 is the
    // same point as entry 0. The two lists of four around them are paired by index, x -5.21 with
    // -4.478.
    Add(stage, 1080, {{-5.21, 11.949}, {-5.21, 11.256}, {-5.21, 10.461}, {-5.21, 9.778}}, Joined(post, post, post),
        {{-4.478, 12.021}, {-4.478, 11.3}, {-4.478, 10.5}, {-4.478, 9.77}});
}

// Spots that several ways share are named once, so changing one moves all of its ways together:
// hall, for instance, bends the ways from 1002 and 1003 to both 1004 and 1005. Points written out
// in a way belong to that way alone.
void ScenePathManager::AddAll_Scene_0() {
    const int stage = 0;
    // From the counters to the street.
    const Spots exitRoad{{-7.95, 13.02}, {-7.95, 17.57}, {-7.34, 19.43}, {-2.44, 18.22}, {7.03, 18.22}};
    const Spot hall{-4.18, -4.06};  // the corner between pool, showers and sauna
    const Spot hallEast{-4.3, -4.3};
    const Spot southGate{-1.8, -4.3};  // into the corridor that leads to the restaurant
    const Spot southGateWest{-3.9, -3.8};
    const Spot dressing{-4.45, 6.35};

    Add(stage, "1000_1001",
        {{-8.48, 19.42}, {-8.1, 17.6}, {-7.55, 12.16}, {-8.86, 9.55}, {-11.05, 8.76}, {-11.11, 6.63}});
    // Starts at the last but one point of the full way above, (-11.05, 8.76), and so leaves out
    // the street and the walk past the counters.
    Add(stage, "1000_1001_sp", {{-11.05, 8.76}, {-11.11, 6.64}});
    // exitRoad is written outwards, so it is reversed here to lead in from (7.03, 18.22) to
    // (-7.95, 13.02).
    Add(stage, "1000_1005", Joined(Reversed(exitRoad), {{-6.486, 8.82}, {-4.49, 8.34}, {-4.49, 6.37}}));
    Add(stage, "1001_1002", {{-10.76, 6.64}, {-9.28, 6.55}, {-8.16, 6}, {-7.83, 3.51}});

    const Spot showerDoor{-7.37, -4.8};
    const Spot showerIn{-5.08, -5.57};
    const Spot massageDoor{-4.18, 0.12};
    const Spot saunaDoor{-2.7, -3.9};
    const Spot saunaIn{-1.03, -4.96};
    const Spot restaurantDoor{-1.82, -13.18};
    const Spot restaurantIn{-5.16, -13.18};

    Add(stage, "1002_1003", {{-8.39, -4.22}});
    Add(stage, "1002_1004", {{-8.37, -4.06}, hall, {-4.18, -0.07}});
    // Goes west along z 3.1 to x -7.6, north to z 6.3 and back east to the dressing spot. The ways
    // from 1003 and 1004 to 1005 take the same bend.
    Add(stage, "1002_1005", {{-8.37, -4.08}, hall, {-4.2, 3}, {-7.6, 3.1}, {-7.6, 6.3}, dressing});
    Add(stage, "1002_1006", {{-8.37, -4.1}, {-4.18, -4.2}, {-2.72, -3.96}});
    Add(stage, "1002_1007", {{-8.37, -4.12}, {-4.18, -4.22}, {-1.79, -4.06}, {-1.78, -7.79}});

    AddIn(stage, 1003,
          {{showerIn, {-4.1, -6.45}},
           {showerIn, {-5.85, -6.42}},
           {showerIn, {-7.45, -6.4}},
           {showerIn, {-9.2, -5.5}, {-9.2, -6.3}},
           {{-6, -6.06}, {-11.08, -5.53}, {-11.08, -6.37}}});
    // Position in the list is the shower's number, in the order of the ways in. All five end at
    // showerDoor, exactly where the ways from 1003 to other buildings begin, so a walk can go on
    // without a jump.
    AddOut(stage, 1003,
           {{{-4.2, -6.06}, showerDoor},
            {{-5.7, -6.06}, showerDoor},
            {{-7.4, -6.06}, showerDoor},
            {{-8.8, -6.06}, showerDoor},
            {{-10.93, -6.06}, showerDoor}});
    Add(stage, "1003_1004", {showerDoor, hall, {-4.18, 0}});
    Add(stage, "1003_1005", {showerDoor, hall, {-4.2, 3.02}, {-7.6, 3.12}, {-7.6, 6.32}, dressing});
    Add(stage, "1003_1006", {showerDoor, hallEast, saunaDoor});
    Add(stage, "1003_1007", {showerDoor, hallEast, southGate, restaurantDoor});

    const Spot massageIn{0.21, 0.12};
    AddIn(stage, 1004,
          {{{0.21, -0.83}, {1.2, -1.1}, {1.59, -1.3}},
           {massageIn, {1.59, 0.15}},
           {massageIn, {1.59, 0.9}},
           {massageIn, {0.3, 2.4}, {1.59, 2.5}},
           {massageIn, {0.3, 4}, {1.59, 4.05}}});
    // Written out instead of mirrored because the way back is not quite the way in: it passes x
    // 1.22 where the way in has 1.2, and 0.32 where that has 0.3.
    AddOut(stage, 1004,
           {{{1.59, -1.3}, {1.22, -1.1}, {0.21, -0.83}, massageDoor},
            {{1.59, 0.15}, massageIn, massageDoor},
            {{1.59, 0.9}, massageIn, massageDoor},
            {{1.59, 2.5}, {0.32, 2.4}, massageIn, massageDoor},
            {{1.59, 4.05}, {0.32, 4}, massageIn, massageDoor}});
    Add(stage, "1004_1005", {{-4.1, 0.01}, {-4.18, 3}, {-7.58, 3.1}, {-7.58, 6.3}, {-4.43, 6.36}});
    Add(stage, "1004_1006", {{-4.18, 0.05}, saunaDoor});
    Add(stage, "1004_1007", {{-4.18, 0.05}, southGateWest, {-1.81, -4.3}, restaurantDoor});

    const Spots toHall{{-4.4, 6.3}, {-7.55, 6.28}, {-7.55, 3.1}, {-4.2, 3.05}, {-4.18, -2}};
    Add(stage, "1005_1006", Joined(toHall, {{-3, -4.3}, {-1.93, -4.58}}));
    // Takes the bend of toHall with slightly different points, such as x -7.52 for -7.55, so a
    // change to toHall does not reach this way.
    Add(stage, "1005_1007",
        {{-4.4, 6.3},
         {-7.52, 6.28},
         {-7.52, 3.14},
         {-4.2, 3.07},
         {-4.18, -2},
         southGateWest,
         {-1.83, -4.3},
         restaurantDoor});
    Add(stage, "1005_1080", {{-4.34, 6.28}, {-4.5, 8.3}, {-6.48, 8.85}});

    const Spot benches{0.4, -5};
    const std::vector<Spots> toSauna{{saunaIn, {0.2, -4.2}},
                                     {saunaIn, benches, {1.9, -4.3}},
                                     {saunaIn, benches, {1.8, -5.05}, {2.35, -5.05}},
                                     {saunaIn, benches, {1.9, -5.95}},
                                     {saunaIn, {0.3, -6.02}}};
    // The door lengthens the ways back: seat 0 goes in by saunaIn and (0.2, -4.2), and out by
    // (0.2, -4.2), saunaIn and saunaDoor, from which 1006_1007 starts.
    AddInAndBack(stage, 1006, toSauna, {saunaDoor});
    Add(stage, "1006_1007", {saunaDoor, {-1.82, -4.3}, restaurantDoor});

    const Spot westAisle{-8.8, -11};
    const Spot eastAisle{-6.1, -11};
    // Tables 0 and 1 are reached by the west aisle, 3 and 4 by the east aisle, and table 2
    // straight from the entrance. The order is that of the tables among the places.
    const std::vector<Spots> toTables{{restaurantIn, westAisle, {-9.8, -12.3}},
                                      {restaurantIn, westAisle, {-9.9, -9.8}},
                                      {restaurantIn, {-7.4, -12.65}},
                                      {restaurantIn, eastAisle, {-7.3, -9.85}},
                                      {restaurantIn, eastAisle, {-4.9, -9.75}}};
    AddInAndBack(stage, 1007, toTables, {restaurantDoor});

    AddIn(stage, 1080,
          {{{-6.47, 8.81}, {-5.59, 11.97}},
           {{-6.48, 8.83}, {-5.61, 11.2}},
           {{-6.47, 8.83}, {-5.61, 10.4}},
           {{-6.48, 8.86}, {-5.6, 9.55}}});
    std::vector<Spots> leaving;
    // Counter 0 leaves by (-5.6, 11.926) and then the five points of exitRoad. The loop variable
    // has to be a float, since a double variable may not be narrowed inside the braces of a Spot.
    for (float z : {11.926f, 11.25f, 10.46f, 9.77f}) leaving.push_back(Joined({{-5.6, z}}, exitRoad));
    AddOut(stage, 1080, leaving);
}
