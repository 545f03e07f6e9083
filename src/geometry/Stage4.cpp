// The fifth bath house, on which the sixth and seventh build. A wide hall lies between pool, massage and sauna; the
// street below it joins the dance arena, restaurant and red massage room with the games, the bar and the cinema.
#include "geometry/PlaceShapes.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"
#include "geometry/Streets.h"

// Registers the spots of stage 4 with the same three lists per place as stage 3. Several queues
// and the pool start from a shape helper and then have single values overwritten, so those edits
// must come after the helper call and before the list is handed to Add.
void SceneBuildinPosManager::AddAll_Scene_4() {
    const int stage = 4;
    Spots changingQueue = ChangingQueue({-5.9, -10.49});
    // Replaces the ninth spot of the shape as a whole, so ChangingQueue has to return at least
    // nine spots. Indexing does not extend the list.
    changingQueue[8] = {-5.599999, -6.530001};
    Add(stage, 1001, {{-5.94, -11.02}}, changingQueue, {{-5.92, -10.98}});

    const Spots poolWest = PoolEnd({-13.5, -19.48});
    Spots poolFront = PoolFront({-9.01, -20});
    // A separate list, so the edit of poolFront on the next line does not reach it. That is why
    // its first x is set on its own as well; moving the front of the pool means checking both
    // numbers.
    Spots poolFrontFacing = PoolFrontFacing(poolFront);
    poolFront[0].x = -9.009997;
    poolFrontFacing[0].x = -8.979998;
    const Spots poolBack = PoolBack({-9.1, -14.76});
    const Spots poolSlots =
        Joined(poolWest, poolFront, poolBack,
               {{-7.69, -15.12}, {-7.86, -20.64}, {-6.55, -21.47}, {-4.71, -21.47}, {-4.71, -19.91}});
    // Follows the order of poolSlots: west, front, back, then the five east slots written out by
    // hand. The first of those, (-7.69, -15.12), pairs with (-7.73, -16.02), the last, (-4.71,
    // -19.91), with (-5.37, -19.95).
    const Spots poolFaced =
        Joined(PoolEndFacing(poolWest), poolFrontFacing, PoolBackFacing(poolBack),
               {{-7.73, -16.02}, {-7.18, -19.84}, {-5.91, -20.69}, {-5.37, -21.56}, {-5.37, -19.95}});
    Add(stage, 1002, poolSlots, {}, poolFaced);

    const Spots showers{{-5.467, -25.578}, {-7.637, -25.565}, {-9.817, -25.57}, {-12.02, -25.58}, {-14.31, -25.588}};
    Spots showerQueue = LineQueue({-6.03, -23.41});
    showerQueue[0].x = -6.030001;
    Add(stage, 1003, showers, showerQueue, showers);

    const Spots massage{{17.35, -9.47}, {20.74, -9.53}, {13.98, -5.84}, {17.36, -5.88}, {20.71, -5.911}};
    // The second half shifts the tables along x, the last list along z and away from the aisle:
    // the first row goes down, the second up. The first table at (17.35, -9.47) gives (16.07,
    // -9.45) and (17.37, -10.42).
    Add(stage, 1004,
        Joined(massage, Moved(massage, {{-1.28, 0.02}, {-1.33, 0}, {-1.35, -0.03}, {-1.38, 0.01}, {-1.41, 0}})),
        GridQueue({9.74, -6.6}), Moved(massage, {{0.02, -0.95}, {0, -0.95}, {0.03, 0.85}, {0, 0.98}, {-0.02, 1.11}}));
    AddChangeClothLeft(stage);

    const Spots sauna{{14.78, -20.98}, {17.71, -21.029}, {13.16, -15.46}, {16.16, -15.7}, {19.08, -15.713}};
    // As in stage 3, the shifted spots lean towards the aisle, but here the first row has two
    // benches and the second three, so the sign changes after the second offset.
    Add(stage, 1006, Joined(sauna, Moved(sauna, {{0, 0.5}, {0, 0.54}, {0, -0.77}, {0, -0.88}, {0, -0.96}})),
        GridQueue({9.77, -18.35}), SaunaAnchors(sauna));

    const Spots tables{{-1.9, -37.14}, {1.002, -37.12}, {-2.12, -32.83}, {0.776, -32.88}, {3.465, -32.9}};
    Add(stage, 1007,
        Joined(tables, Moved(tables, {{0.02, -1.11}, {0, -1.2}, {-0.02, -1.34}, {0.01, -1.45}, {0, -1.53}})),
        TableQueue({3.86, -36.76}), tables);

    const Spots cabins{{16.14, -30.58}, {16.14, -37.55}, {16.14, -44.7}, {16.14, -51.61}, {16.14, -58.65}};
    Spots cabinQueue = CabinQueue({9.3, -27.8});
    // Overwrites x of the sixth queue spot, a millionth away from 9.35; the shape must have at
    // least six spots.
    cabinQueue[5].x = 9.349999;
    // A single offset applies to the whole row here, where stage 3 lists one per cabin. The first
    // cabin gives x 16.81 in the first list and 15.41 in the last.
    Add(stage, 1008, Joined(cabins, Moved(cabins, {0.67, -0.06})), cabinQueue, Moved(cabins, {-0.73, 0.03}));

    const Spots games{{26.856, -19.822}, {30.75, -19.85}, {25.839, -16.465}, {28.91, -16.48}, {31.8, -16.495}};
    // Written out by hand, unlike the games queue of stage 3. The line runs down z to the sixth
    // spot at (25.849, -25.42), then turns and continues towards smaller x.
    const Spots gameQueue{{25.839, -21.73}, {25.82, -22.34}, {25.8, -23.21},  {25.789, -23.99}, {25.82, -24.68},
                          {25.849, -25.42}, {25.22, -25.49}, {24.61, -25.46}, {24.14, -25.44}};
    Add(stage, 1009,
        Joined(games, Moved(games, {{0.02, -1.1}, {0, -1.16}, {-0.02, -1.2}, {0.01, -1.25}, {0.022, -1.3}})), gameQueue,
        Moved(games, {{0, 0}, {0, 0}, {0.006, 0}, {0, 0}, {0, 0}}));

    const Spots dancers{{-13.22, -33.08}, {-8.12, -33.676}, {-13.216, -36.05}, {-8.12, -37.624}, {-13.2, -39.03}};
    Spots arenaQueue = ArenaQueue({-9.71, -28.37});
    // Needs a queue of at least nine spots, since the last index touched is 8.
    arenaQueue[8].x = -5.500001;
    Add(stage, 1010,
        Joined(dancers, Moved(dancers, {{0.02, -1.12}, {0, -1.26}, {-0.02, -1.4}, {0.01, -1.55}, {0, -1.68}})),
        arenaQueue, dancers);

    const Spots bar{{26.36, -32.93}, {26.88, -32.94}, {27.43, -32.91}, {28.007, -32.89}, {28.617, -32.87}};
    Add(stage, 1011, Joined(bar, BarFacing(bar)), CornerQueue({20.74, -31.2}), bar);

    // The second half is listed directly, about 1.42 to 1.5 further in x. The z values of the
    // seats return as the ends of the 1012 ways in ScenePathManager, so a seat that moves needs
    // both changed.
    const Spots cinema{{25.69, -37.72}, {25.72, -42.67}, {25.72, -47.6}, {25.74, -52.61}, {25.76, -57.62}};
    Add(stage, 1012,
        Joined(cinema, {{27.12, -37.62}, {27.14, -42.6}, {27.18, -47.56}, {27.22, -52.62}, {27.26, -57.7}}),
        CornerQueue({20.5, -44.99}), cinema);

    Add(stage, 1079, {}, {}, {{2.95, -23.474}});

    // These three lists are the counter lists of stage 3 moved by (3.596, -5.6): the first counter
    // goes from (-0.356, 6.54) to (3.24, 0.94). A change to the layout of the desk has to be
    // carried over by hand.
    const Spots counters{{3.24, 0.94},    {3.24, 0.2119999}, {3.231, -0.5429997}, {3.231, -1.294},
                         {3.202, -1.983}, {3.176, -2.679},   {3.176, -3.439},     {3.176, -4.199}};
    const Spots counterLine{{2.496, 0.96}, {1.886, 0.97},  {1.306, 0.98},     {0.576, 0.99},
                            {0.096, 1},    {-0.514, 1.01}, {-1.234, 1.020001}};
    const Spots counterFaced{{4.896, 0.9100003}, {4.863, 0.2010002}, {4.879, -0.5250001}, {4.865, -1.262},
                             {4.844, -2.009},    {4.848, -2.734},    {4.883, -3.432},     {4.883, -4.179}};
    Add(stage, 1080, counters, counterLine, counterFaced);
}

// Registers the ways of stage 4, with the same keys and the same lower-to-higher order as stage 3.
// Long ways are put together from a start belonging to one place and an end belonging to another.
// Spots such as crossing, laneTop and arenaFront are not declared in this method, whereas stage 3
// has its own crossing and arenaFront, so editing those shared spots can reach beyond this stage.
void ScenePathManager::AddAll_Scene_4() {
    const int stage = 4;
    // Leads outwards and stops at (3.1, 20.4). Both its users add one more spot near (13.9, 20.8)
    // themselves: at the front when walking it reversed to 1005, at the back when leaving the
    // counters.
    const Spots exitRoad{{-6.4, 3.8}, {-6.1, 17.6}, {3.1, 20.4}};
    const Spots entrance{{-5.8, -7.1}, {-5.85, -10.909}};
    Add(stage, "1000_1001", Joined({{-16.4, 24.18}, {-6.1, 20.02}, {-6.43, 4.03}, {-8.8, -1.3}}, entrance));
    Add(stage, "1000_1001_sp", entrance);
    Add(stage, "1000_1005",
        Joined(Joined({{13.9, 20.8}}, Reversed(exitRoad)), {{0.4, -4.4}, {0.78, -5.1}, {0.81, -11.1}}));
    Add(stage, "1001_1002", {{-5.85, -10.9}, {-2.79, -11.16}, {-2.7, -13.96}, {-6.06, -14.59}});

    const Spot poolExit{-2.42, -21.46};
    const Spot dressing{0.8, -11.12};
    const Spot showerIn{-6.22, -23.28};
    // The showers are entered and left at different spots, 2.51 apart in x. Ways to 1003 must end
    // at showerIn, ways from 1003 must start at showerOut.
    const Spot showerOut{-3.71, -23.28};
    const Spot massageIn{9.81, -6.69};
    const Spot saunaIn{9.88, -18.425};
    const Spot restaurantIn{3.99, -36.69};
    const Spot cabinsIn{9.305, -27.945};
    const Spot gamesIn{25.79, -21.93};
    const Spot barIn{19.46, -31.261};
    const Spot cinemaIn{20.8, -45.4};
    // Beside the queues at the doors.
    const Spot massageFront{10.3, -6.8};
    const Spot saunaFront{10.3, -18.4};

    // The four lists here are endings and are joined behind a start. They suit the pool, showers
    // and dressing room; the other places write their last stretch out themselves.
    const Spots toGames{{23.6, -23.8}, {24.7, -23.3}, gamesIn};
    const Spots toArena{belowShowers, {-2.6, -27.3}, {-3.6, -27.6}, arenaFront};
    const Spots toBar{{17.8, -23.8}, {18.4, -24.4}, laneAtBar, barIn};
    const Spots toCinema{laneTop, laneMiddle, laneAtCinema, cinemaIn};

    Add(stage, "1002_1003", {poolExit, showerIn});
    Add(stage, "1002_1004", {poolExit, {-1.8, -20.8}, {2, -16.2}, {7.6, -9.2}, massageIn});
    Add(stage, "1002_1005", {poolExit, {-2, -20.6}, {-1, -17.6}, {0.4, -13.8}, dressingDoor, dressing});
    Add(stage, "1002_1006", {poolExit, {-1.7, -21.5}, {7.6, -18.2}, saunaIn});
    Add(stage, "1002_1007", {poolExit, besideShowers, belowShowers, restaurantCorner, {5, -35.6}, restaurantIn});
    Add(stage, "1002_1008", {poolExit, {-1.7, -21.9}, {2, -25}, {8.4, -27.7}, cabinsIn});
    // Ends at crossing, so that the endings to the games, bar and cinema can follow directly. To
    // the games this makes seven spots: these four, then (23.6, -23.8), (24.7, -23.3) and gamesIn.
    // The way to the arena branches off earlier and does not use it.
    const Spots fromPool{poolExit, {-1.7, -21.5}, {1, -22}, crossing};
    Add(stage, "1002_1009", Joined(fromPool, toGames));
    Add(stage, "1002_1010", Joined({poolExit, besideShowers}, toArena));
    Add(stage, "1002_1011", Joined(fromPool, toBar));
    Add(stage, "1002_1012", Joined(fromPool, toCinema));

    std::vector<Spots> in, out;
    // Builds both directions from the same x, so each way out starts where its way in ended. The
    // ways stop at z -24.9, roughly 0.7 before the showers.
    for (float x : {-5.41f, -7.6f, -9.77f, -11.95f, -14.2f}) {
        in.push_back({showerIn, {x, -24.9}});
        out.push_back({{x, -24.9}, showerOut});
    }
    AddIn(stage, 1003, in);
    AddOut(stage, 1003, out);
    Add(stage, "1003_1004", {showerOut, {-1.9, -22.8}, {2.4, -17}, {7.6, -9.4}, massageIn});
    Add(stage, "1003_1005", {showerOut, {-2.2, -22.6}, {-1.5, -19.5}, {0.3, -13.9}, dressingDoor, dressing});
    Add(stage, "1003_1006", {showerOut, {-1.9, -22.8}, {7.6, -18.4}, saunaIn});
    Add(stage, "1003_1007", {showerOut, besideShowers, belowShowers, restaurantCorner, {5, -35.6}, restaurantIn});
    Add(stage, "1003_1008", {showerOut, {-1.9, -23.6}, {2, -25.3}, {8.4, -27.7}, cabinsIn});
    // Meets the pool ways at crossing, which lets the same three endings be used again.
    const Spots fromShowers{showerOut, {-1.7, -22.8}, {1, -22.1}, crossing};
    Add(stage, "1003_1009", Joined(fromShowers, toGames));
    Add(stage, "1003_1010", Joined({showerOut, {-2.4, -23.8}}, toArena));
    Add(stage, "1003_1011", Joined(fromShowers, toBar));
    Add(stage, "1003_1012", Joined(fromShowers, toCinema));

    AddInAndBack(stage, 1004,
                 {{massageIn, {16.3, -9.1}},
                  {massageIn, {19.7, -9}},
                  {massageIn, {11.4, -7.4}, {12.6, -7.1}, {12.95, -6.1}},
                  {massageIn, {11.6, -7.6}, {15.4, -7.4}, {16.3, -6.2}},
                  {massageIn, {11.6, -7.7}, {18.8, -7.4}, {19.65, -6.2}}});
    Add(stage, "1004_1005", {massageIn, {7.6, -8.9}, {5.2, -11.3}, {2.6, -13.3}, {1.3, -13.5}, dressingDoor, dressing});
    Add(stage, "1004_1006", {massageFront, saunaFront});
    Add(stage, "1004_1007", {massageIn, belowCrossing, restaurantIn});
    Add(stage, "1004_1008", {massageFront, cabinsFront});
    Add(stage, "1004_1009", {massageIn, crossing, streetEnd, gamesIn});
    Add(stage, "1004_1010", {massageIn, belowCrossing, arenaFront});
    Add(stage, "1004_1011", {massageIn, crossing, laneTop, laneAtBar, barIn});
    Add(stage, "1004_1012", {massageIn, crossing, laneTop, laneMiddle, laneAtCinema, cinemaIn});

    const Spots fromDressing{dressing, dressingDoor, {1.3, -13.7}};
    // Extends the start down to the street for the games, bar and cinema. The sauna, restaurant
    // and cabins turn off before that and use the shorter fromDressing.
    const Spots fromDressingToStreet = Joined(fromDressing, {{4.4, -18.6}, {7.2, -22.7}, {8.6, -23.8}});
    Add(stage, "1005_1006", Joined(fromDressing, {{3.4, -14.8}, {7.8, -17.6}, saunaIn}));
    Add(stage, "1005_1007",
        Joined(fromDressing, {{4.4, -21.8}, {5.2, -26}, restaurantCorner, {5, -35.6}, restaurantIn}));
    Add(stage, "1005_1008", Joined(fromDressing, {{4.6, -21.2}, {6.6, -25.4}, {8.4, -27.6}, cabinsIn}));
    Add(stage, "1005_1009", Joined(fromDressingToStreet, toGames));
    // Can't use the street start, because toArena begins on the other side, below the showers. It
    // drops from the dressing room door to (-1.7, -21.5) first.
    Add(stage, "1005_1010", Joined({dressing, dressingDoor, {0.4, -14.2}, {-1.7, -21.5}}, toArena));
    Add(stage, "1005_1011", Joined(fromDressingToStreet, toBar));
    Add(stage, "1005_1012", Joined(fromDressingToStreet, toCinema));
    // Ends at (0.78, -5.04), close to where the ways to the counters begin near (0.78, -5.15).
    // Keep the two together.
    Add(stage, "1005_1080", {{0.79, -11.16}, {0.78, -5.04}});

    AddInAndBack(stage, 1006,
                 {{saunaIn, {12.8, -18.7}, {14.5, -20.1}},
                  {saunaIn, {12.8, -18.5}, {16.2, -18.8}, {17.5, -20.1}},
                  {saunaIn, {12.2, -17.8}, {12.95, -16.4}},
                  {saunaIn, {12.8, -18.4}, {15.2, -17.9}, {15.95, -16.7}},
                  {saunaIn, {12.8, -18.4}, {18.1, -17.9}, {18.9, -16.7}}});
    const Spot belowSauna{10.6, -23.6};
    Add(stage, "1006_1007", {saunaIn, belowCrossing, restaurantIn});
    Add(stage, "1006_1008", {saunaIn, cabinsFront});
    // The ways to the games, bar and cinema start from saunaFront and pass belowSauna; those to
    // the restaurant, cabins and arena start from saunaIn.
    Add(stage, "1006_1009", {saunaFront, belowSauna, streetEnd, gamesIn});
    Add(stage, "1006_1010", {saunaIn, belowCrossing, arenaFront});
    Add(stage, "1006_1011", {saunaFront, belowSauna, laneTop, laneAtBar, barIn});
    Add(stage, "1006_1012", {saunaFront, belowSauna, laneTop, laneMiddle, laneAtCinema, cinemaIn});

    AddInAndBack(stage, 1007,
                 {{restaurantIn, {2.9, -35.4}, {-1.2, -35.3}, {-1.8, -36.2}},
                  {restaurantIn, {2.4, -35.5}, {1.1, -36.2}},
                  {restaurantIn, {2.9, -35.3}, {0, -35}, {-1.7, -34.7}, {-2.1, -33.8}},
                  {restaurantIn, {2.9, -35.3}, {1.2, -34.8}, {0.8, -33.9}},
                  {restaurantIn, {3.6, -35}, {3.5, -33.9}}});
    Add(stage, "1007_1008", {restaurantIn, {7.6, -29.4}, cabinsIn});
    Add(stage, "1007_1009", {restaurantIn, belowCrossing, crossing, streetEnd, gamesIn});
    Add(stage, "1007_1010", {restaurantIn, restaurantCorner, {-3.6, -27.7}, arenaFront});
    Add(stage, "1007_1011", {restaurantIn, belowCrossing, crossing, laneTop, laneAtBar, barIn});
    Add(stage, "1007_1012", {restaurantIn, belowCrossing, crossing, laneTop, laneAtCinema, cinemaIn});

    in = {{cabinsIn, {12.4, -28.4}, {12.9, -30.4}, {14.9, -30.58}}};
    // The z values are those of cabins two to five. The walker goes down the corridor at x 12.4 to
    // the height of the cabin, then straight across to 14.9, which is 1.24 short of it. The first
    // cabin, set just above, has its own bend, and setting it also throws away the shower ways
    // left in the vector.
    for (float z : {-37.55f, -44.7f, -51.61f, -58.65f}) in.push_back({cabinsIn, {12.4, -28.7}, {12.4, z}, {14.9, z}});
    AddInAndBack(stage, 1008, in);
    Add(stage, "1008_1009", {cabinsFront, crossing, streetEnd, gamesIn});
    Add(stage, "1008_1010", {cabinsFront, arenaFront});
    Add(stage, "1008_1011", {cabinsFront, crossing, laneTop, laneAtBar, barIn});
    Add(stage, "1008_1012", {cabinsFront, crossing, laneTop, laneAtCinema, cinemaIn});

    AddInAndBack(stage, 1009,
                 {{gamesIn, {26.6, -20.9}},
                  {gamesIn, {29, -21.4}, {30.4, -20.9}},
                  {gamesIn, {25.2, -19.8}, {25.6, -17.5}},
                  {gamesIn, {28.4, -21.3}, {28.8, -17.6}},
                  {gamesIn, {28.4, -21.3}, {31.4, -17.6}}});
    const Spot laneFromGames{18.6, -26};
    Add(stage, "1009_1010", {gamesIn, streetEnd, crossing, belowCrossing, arenaFront});
    Add(stage, "1009_1011", {gamesIn, streetEnd, laneFromGames, laneAtBar, barIn});
    Add(stage, "1009_1012", {gamesIn, streetEnd, laneFromGames, laneAtCinema, cinemaIn});

    const Spot arenaIn{-9.675, -28.334};
    AddInAndBack(stage, 1010,
                 {{arenaIn, {-10.6, -31}, {-12.4, -31.8}, {-13, -32.1}},
                  {arenaIn, {-9.3, -31.8}, {-8.4, -32.7}},
                  {arenaIn, {-10.8, -31.5}, {-10.9, -34.5}, {-12.3, -35.6}},
                  {arenaIn, {-10.3, -34.5}, {-8.9, -36.9}},
                  {arenaIn, {-10.8, -31.5}, {-10.9, -37.5}, {-12.3, -38.6}}});
    Add(stage, "1010_1011", {arenaFront, belowCrossing, crossing, laneTop, laneAtBar, barIn});
    Add(stage, "1010_1012", {arenaFront, belowCrossing, crossing, laneTop, laneAtCinema, cinemaIn});

    in = {{barIn, {24.6, -30.9}, {26.3, -32}}};
    // Stools two to five: along to the x of the stool at z -31, then straight down to -32, about
    // 0.9 before it. The x values are those of bar, rounded to two places, so they need changing
    // along with it.
    for (float x : {26.88f, 27.43f, 28.01f, 28.62f}) in.push_back({barIn, {22.4, -30.7}, {x, -31}, {x, -32}});
    AddInAndBack(stage, 1011, in);
    Add(stage, "1011_1012", {barIn, laneAtCinema, cinemaIn});

    // Along the aisle behind the seats.
    AddInAndBack(stage, 1012,
                 {{cinemaIn, {22, -45.4}, {22.9, -45}, {23.3, -44.1}, {23.3, -38.7}, {23.7, -37.9}, {24.6, -37.72}},
                  {cinemaIn, {22, -45.4}, {22.9, -45}, {23.3, -44.1}, {23.4, -43.3}, {23.8, -42.8}, {24.6, -42.67}},
                  {cinemaIn, {22, -45.4}, {22.9, -45.8}, {23.3, -46.4}, {23.4, -47}, {23.8, -47.5}, {24.6, -47.6}},
                  {cinemaIn, {22, -45.4}, {22.9, -45.8}, {23.3, -46.6}, {23.3, -51.6}, {23.7, -52.4}, {24.6, -52.61}},
                  {cinemaIn, {22, -45.4}, {22.9, -45.8}, {23.3, -46.6}, {23.3, -56.6}, {23.7, -57.4}, {24.6, -57.62}}});

    in = {{{0.78, -5.15}, {3.054, 0.93}}};
    // Together with the first way set above this makes eight, in the order of the counters.
    for (float z : {0.233f, -0.595f, -1.23f, -1.98f, -2.721f, -3.485f, -4.212f})
        in.push_back({{0.74, -5.15}, {3.054, z}});
    // Drops the five shower ways still held from the loop for 1003. Without it the counter ways
    // would be added behind them, and out[7] below would hit the third counter instead of the
    // last.
    out.clear();
    // Each way out starts at the last spot of the way in, so no way in may be empty. The result
    // has five spots: the counter, the three of exitRoad and (13.8, 20.6).
    for (const Spots& way : in) out.push_back(Joined(Joined({way.back()}, exitRoad), {{13.8, 20.6}}));
    // The last counter is left from a slightly different spot than the (3.054, -4.212) where its
    // way in ends. This relies on exactly eight ways being present and must come after the loop.
    out[7][0] = {3.094, -4.272};
    AddIn(stage, 1080, in);
    AddOut(stage, 1080, out);
}
