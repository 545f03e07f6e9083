// The third bath house: showers behind the pool, a hall along the middle, and a street past its lower end to the red
// massage room, the games and the dance arena. Seven counters.
#include "geometry/PlaceShapes.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"

// Queues and partners are partly derived from other lists of this function, so a change to one
// named list can move more than its own building. Moved reads one offset for each spot and needs
// at least as many offsets as spots.
void SceneBuildinPosManager::AddAll_Scene_2() {
    const int stage = 2;
    const Spot changing{-6.61, -4.39};
    const Spots changingQueue{{-7.110001, -4.359999}, {-7.63, -4.35}, {-8.26, -4.34}, {-8.92, -4.33},    {-9, -3.67},
                              {-9, -3.059999},        {-8.98, -2.44}, {-8.95, -1.88}, {-8.48, -1.779999}};
    Add(stage, 1001, {changing}, changingQueue, {changing});

    const Spots poolEast = PoolEnd({-10.63, -12.56});
    const Spots poolFront = PoolFront({-12.38, -12.54});
    const Spots poolBack = PoolBack({-12.28, -8.1});
    const Spots poolSlots =
        Joined(poolEast, poolFront, poolBack,
               {{-16.27, -12.49}, {-16.53, -11.91}, {-16.27, -10.76}, {-16.27, -9.67}, {-10.63, -8.05}});
    // The last five look across the pool at each other.
    const Spots acrossPool{{-11.54, -8.05}, {-16.31, -12.18}, {-16.06, -12.26}, {-15.44, -10.79}, {-15.44, -9.77}};
    // Joined in the order of poolSlots: east end, front, back, then the rest. Four offsets are
    // given for the east end, so PoolEnd may return no more than four spots, or Moved would read
    // past them.
    const Spots poolFaced = Joined(Moved(poolEast, {{-0.71, 0.02}, {-0.78, -0.01}, {-0.82, 0.01}, {-0.9, 0}}),
                                   PoolFrontFacing(poolFront), PoolBackFacing(poolBack), acrossPool);
    Add(stage, 1002, poolSlots, {}, poolFaced);

    const Spots showers{{-9.351, -15.63}, {-11.631, -15.63}, {-13.941, -15.63}, {-16.276, -15.63}, {-18.626, -15.63}};
    Add(stage, 1003, showers, LineQueue({-10.07, -13.97}), showers);

    const Spots massage{{5.34, -11.156}, {7.45, -11.13}, {9.645, -11.07}, {11.89, -11.1}, {14.15, -11.08}};
    // The first place (5.34, -11.156) gets the partner (5.36, -11.906) to its south, five entries
    // later, and (6.015, -11.315) in the third list. The places stand in a row along x, so the
    // southward offset is nearly the whole distance.
    Add(stage, 1004,
        Joined(massage, Moved(massage, {{0.02, -0.75}, {-0.01, -0.9}, {0.02, -1.02}, {0, -1.08}, {-0.02, -1.14}})),
        GridQueue({-0.81, -10.26}),
        Moved(massage, {{0.675, -0.159}, {0.7, -0.18}, {0.74, -0.2}, {0.78, -0.22}, {0.816, -0.245}}));
    AddChangeClothLeft(stage);

    const Spots sauna{{9.255, -24.83}, {11.188, -24.83}, {11.587, -26.079}, {11.192, -27.037}, {9.261, -27.037}};
    Add(stage, 1006, Joined(sauna, Moved(sauna, {{0, -0.3}, {0, -0.4}, {-0.35, 0}, {0, 0.2}, {0, 0.13}})),
        GridQueue({0.64, -26.35}), sauna);

    const Spots tables{{-17.18, -26.33}, {-15.31, -26.33}, {-13.38, -26.33}, {-11.444, -26.33}, {-9.504, -26.33}};
    const Spots tableQueue{{-4.53, -28.99},  {-4.38, -28.022}, {-4.26, -27.009}, {-4.16, -26.024}, {-4.13, -25.085},
                           {-4.15, -23.905}, {-4.13, -22.655}, {-4.15, -21.517}, {-4.19, -20.33}};
    // The tables stand in one row, and all five partners lie to the south: the first goes from
    // (-17.18, -26.33) to (-17.16, -27.3).
    Add(stage, 1007,
        Joined(tables, Moved(tables, {{0.02, -0.97}, {0, -1.02}, {-0.02, -1.08}, {0.01, -1.12}, {0, -1.15}})),
        tableQueue, tables);

    const Spots cabins{{29.675, -16.469}, {29.675, -12.429}, {29.675, -8.299}, {29.675, -4.114}, {29.675, 0.086}};
    const Spots cabinQueue{{21.36, -14.99}, {21.35, -15.88}, {21.33, -16.69},  {21.32, -17.46}, {21.31, -18.19},
                           {21.3, -18.94},  {21.29, -19.66}, {21.27, -20.395}, {21.25, -20.98}};
    // The cabins share x 29.675. Their partners lie 1 to 1.3 to the east and their anchors 0.705
    // to the west, at x 28.97, so the two sets are on opposite sides.
    Add(stage, 1008, Joined(cabins, Moved(cabins, {{0.99, 0.02}, {1.08, 0}, {1.16, -0.03}, {1.22, 0.01}, {1.28, 0}})),
        cabinQueue, Moved(cabins, {{-0.705, -0.04}, {-0.705, 0}, {-0.705, 0.05}, {-0.705, 0.08}, {-0.705, 0.12}}));

    const Spots games{{28.31, -29.11}, {28.31, -26.17}, {31.762, -29.987}, {31.78, -27.468}, {31.808, -24.766}};
    // The partners show the direction: the first two games look east, the other three west. In the
    // third list just one game is shifted, from x 31.762 to 31.79; the zero offsets keep the
    // others in place and the indexes aligned.
    Add(stage, 1009, Joined(games, Moved(games, {{1.6, 0}, {1.69, 0.02}, {-0.27, 0}, {-0.4, 0.01}, {-0.59, 0}})),
        CornerQueue({22.66, -28.58}), Moved(games, {{0, 0}, {0, 0}, {0.028, 0}, {0, 0}, {0, 0}}));

    const Spots stageFloor{{11.384, -45.751}, {14.99, -45.751}, {9.931, -42.892}, {13.17, -42.892}, {16.107, -42.892}};
    // The queue is that of 1007 carried over by (25.8, -18.19): its first spot (-4.53, -28.99)
    // becomes (21.27, -47.18). Editing tableQueue therefore changes the queue of this building
    // too.
    Add(stage, 1010,
        Joined(stageFloor, {{11.4, -46.796}, {14.957, -46.942}, {9.926, -44.192}, {13.1, -44.41}, {16.07, -44.21}}),
        Moved(tableQueue, {25.8, -18.19}), stageFloor);

    Add(stage, 1079, {}, {}, {{-1.12, -14.5}});

    const Spots counters{{-1.89, 6.957},  {-1.89, 6.362}, {-1.899, 5.676}, {-1.899, 5.01},
                         {-1.928, 4.336}, {-1.954, 3.67}, {-1.954, 2.987}};
    // Has seven entries like the counters, but is not paired with them: it runs west along z 7
    // from the first counter, whereas counters and counterFaced go south together.
    const Spots counterLine{{-2.62, 6.99}, {-3.23, 7},    {-3.81, 7.01},    {-4.54, 7.02},
                            {-5.02, 7.03}, {-5.63, 7.04}, {-6.35, 7.050001}};
    const Spots counterFaced{{-0.423, 6.958}, {-0.411, 6.328}, {-0.394, 5.672}, {-0.385, 5.011},
                             {-0.406, 4.356}, {-0.402, 3.685}, {-0.367, 3.011}};
    Add(stage, 1080, counters, counterLine, counterFaced);
}

void ScenePathManager::AddAll_Scene_2() {
    const int stage = 2;
    const Spot street{-7.4, 31.15};
    const Spots approach{{-5.32, 17.77}, {-4.5, 23.58}, {-7.56, 24.97}, street};
    // Eight points from the counters outwards: two before approach, its four, and two that go on
    // east from the street to (15.2, 33.8).
    const Spots exitRoad = Joined(Joined({{-7.74, 11.24}, {-7.45, 15.2}}, approach), {{-3, 33.8}, {15.2, 33.8}});
    // Uses approach alone, so this way starts at the street spot (-7.4, 31.15), while 1000_1005
    // below starts at the far end of exitRoad.
    Add(stage, "1000_1001", Joined(Reversed(approach), {{-7.54, 14.07}, {-8.62, -4.1}, {-6.59, -4.35}}));
    Add(stage, "1000_1001_sp", {{-8.61, -0.72}, {-8.61, -4.05}, {-6.54, -4.39}});
    Add(stage, "1000_1005", Joined(Reversed(exitRoad), {{-3.37, -0.87}, {-2.38, -3.71}}));
    Add(stage, "1001_1002", {{-6.56, -4.33}, {-4.86, -4.076}, {-5.12, -6.63}, {-8.19, -10.3}});

    const Spot dressing{-2.41, -3.68};
    const Spot dressingDoor{-4.31, -4.06};
    const Spot hall{-3.16, -13.68};  // where the shower corridor meets the hall
    const Spot hallMiddle{-3.2, -20.47};
    // With cornerEast this is the link between the two halves of the stage: the ways from 1002 to
    // 1007 that lead to 1008, 1009 or 1010 pass both corners in this order. Ways among those last
    // three stay on the east side and need neither.
    const Spot cornerWest{-2.5, -33.16};  // the street past the lower end
    const Spot cornerEast{21.47, -33.45};
    const Spot poolExit{-17.9, -10.99};
    const Spot poolExitSide{-17.895, -11.01};
    const Spot besideShowers{-17.9, -13.8};

    // Several buildings have spots that nearly coincide but serve different ways. At the games,
    // for example, gamesIn at z -28.66 starts the ways to the seats, gamesFront at -28.6 ends ways
    // from other buildings, and gamesOut at -31.35 ends the ways back.
    const Spot showerDoor{-14.05, -13.94};
    const Spot showerFront{-13.97, -13.95};
    const Spot massageIn{-0.52, -10.2};
    const Spot massageFront{-3.25, -10.19};
    const Spot saunaOut{-1.5, -25.72};
    const Spot saunaFront{-1.542, -25.673};
    const Spot saunaQueue{-0.02, -25.97};
    const Spot restaurantIn{-4.902, -28.286};
    const Spot restaurantFront{-4.9, -28.2};
    const Spot restaurantOut{-3.43, -28.3};
    const Spot cabinsDoor{22.263, -16.76};
    const Spot cabinsFront{22.26, -16.72};
    const Spot cabinsOut{22.14, -16.64};
    const Spot gamesIn{22.68, -28.66};
    const Spot gamesFront{22.66, -28.6};
    const Spot gamesOut{22.28, -31.35};
    const Spot arenaIn{21.46, -47.93};
    const Spot arenaFront{21.46, -47.885};
    const Spot arenaOut{22.08, -49.75};

    const Spots fromPool{poolExitSide, besideShowers, {-3.21, -13.66}};
    // Extends fromPool without changing it, since Joined works on a copy. The ways to 1006 and
    // 1007 turn off in the hall and use the shorter list.
    const Spots fromPoolToStreet = Joined(fromPool, {cornerWest, cornerEast});
    Add(stage, "1002_1003", {poolExit, {-17.99, -13.85}, {-14.07, -13.85}});
    Add(stage, "1002_1004", {poolExitSide, besideShowers, {-3.4, -13.6}, {-1.64, -12.35}});
    Add(stage, "1002_1005", {poolExit, besideShowers, hall, dressingDoor, dressing});
    Add(stage, "1002_1006", Joined(fromPool, {saunaQueue}));
    Add(stage, "1002_1007", Joined(fromPool, {restaurantFront}));
    Add(stage, "1002_1008", Joined(fromPoolToStreet, {cabinsFront}));
    Add(stage, "1002_1009", Joined(fromPoolToStreet, {gamesFront}));
    Add(stage, "1002_1010", Joined(fromPoolToStreet, {arenaFront}));

    std::vector<Spots> in, out;
    // The x values stand in the order of the showers, and the position becomes the number in the
    // name. Shower 1 gives in by showerDoor and (-11.66, -15.39), and out by the same two points
    // reversed.
    for (float x : {-9.39f, -11.66f, -13.94f, -16.25f, -18.6f}) {
        in.push_back({showerDoor, {x, -15.39}});
        out.push_back({{x, -15.39}, showerDoor});
    }
    // The first way out has points of its own, a few hundredths from those the loop made. It is
    // replaced before AddOut hands the list on.
    out[0] = {{-9.401, -15.42}, {-14.09, -13.99}};
    AddIn(stage, 1003, in);
    AddOut(stage, 1003, out);
    const Spots fromShowers{showerFront, {-3.28, -13.7}};
    const Spots fromShowersToStreet = Joined(fromShowers, {cornerWest, cornerEast});
    Add(stage, "1003_1004", {showerFront, {-3.4, -13.6}, {-1.61, -12.18}});
    Add(stage, "1003_1005", {showerFront, hall, dressingDoor, dressing});
    Add(stage, "1003_1006", Joined(fromShowers, {{0, -25.9}}));
    Add(stage, "1003_1007", Joined(fromShowers, {restaurantFront}));
    Add(stage, "1003_1008", Joined(fromShowersToStreet, {cabinsFront}));
    Add(stage, "1003_1009", Joined(fromShowersToStreet, {gamesFront}));
    Add(stage, "1003_1010", {{-13.95, -13.98}, {-3.28, -13.7}, cornerWest, cornerEast, {21.48, -47.83}});

    // Both lists are used again for each building. Without clearing, the five shower ways would
    // stay in front and the massage places would be numbered from 5.
    in.clear();
    out.clear();
    // These x values are about 0.7 west of the places. Place 0 is reached by (-0.52, -10.2), then
    // along z -9.79 to x 4.6, then south to z -11.237; the way out goes back along z -9.79 but
    // ends further west, at (-3.22, -10.2).
    for (float x : {4.6f, 6.75f, 8.995f, 11.2f, 13.4f}) {
        in.push_back({massageIn, {x, -9.79}, {x, -11.237}});
        out.push_back({{x, -11.237}, {x, -9.79}, {-3.22, -10.2}});
    }
    AddIn(stage, 1004, in);
    AddOut(stage, 1004, out);
    Add(stage, "1004_1005", {massageFront, {-4.2, -4.9}, dressingDoor, dressing});
    Add(stage, "1004_1006", {massageFront, hallMiddle, {0.54, -26.09}});
    Add(stage, "1004_1007", {massageFront, hallMiddle, restaurantFront});
    Add(stage, "1004_1008", {massageFront, cornerWest, cornerEast, cabinsFront});
    Add(stage, "1004_1009", {massageFront, cornerWest, cornerEast, gamesFront});
    Add(stage, "1004_1010", {massageFront, cornerWest, cornerEast, arenaFront});

    const Spots fromDressing{dressing, dressingDoor, hall};
    // The dressing room's ways to the east side are this list and a last point. 1006 and 1007
    // instead continue from hall through hallMiddle.
    const Spots fromDressingToStreet = Joined(fromDressing, {cornerWest, cornerEast});
    Add(stage, "1005_1006", Joined(fromDressing, {hallMiddle, {-1.48, -25.63}}));
    Add(stage, "1005_1007", Joined(fromDressing, {hallMiddle, {-3.498, -28.24}}));
    Add(stage, "1005_1008", Joined(fromDressingToStreet, {{22.14, -16.68}}));
    Add(stage, "1005_1009", Joined(fromDressingToStreet, {gamesOut}));
    Add(stage, "1005_1010", Joined(fromDressingToStreet, {{22.09, -49.74}}));
    Add(stage, "1005_1080", {{-2.36, -3.72}, {-3.29, -0.87}});

    const Spot saunaIn{2.32, -26.17};
    // saunaOut is added to the ways back: seat 0 returns by (9.2, -25.2), (2.32, -26.07) and
    // (-1.5, -25.72). Seat 2, at the east wall, is approached through the middle of the room,
    // along z -26.
    AddInAndBack(stage, 1006,
                 {{{2.32, -26.07}, {9.2, -25.2}},
                  {saunaIn, {11.1, -25.2}},
                  {saunaIn, {9.8, -26}, {11.2, -26.05}},
                  {saunaIn, {11.1, -26.7}},
                  {saunaIn, {9.2, -26.7}}},
                 {saunaOut});
    Add(stage, "1006_1007", {saunaFront, restaurantFront});
    Add(stage, "1006_1008", {saunaFront, cornerWest, cornerEast, cabinsFront});
    Add(stage, "1006_1009", {saunaFront, cornerWest, cornerEast, gamesFront});
    Add(stage, "1006_1010", {saunaFront, cornerWest, cornerEast, arenaFront});

    in.clear();
    out.clear();
    // About 0.85 east of each table, so the way runs along z -28.286 and then north beside it. The
    // ways out do not mirror this fully: they pass restaurantIn and go on to x -3.5.
    for (float x : {-16.33f, -14.48f, -12.54f, -10.6f, -8.65f}) {
        in.push_back({restaurantIn, {x, -28.286}, {x, -26.21}});
        out.push_back({{x, -26.21}, {x, -28.286}, {-3.5, -28.286}});
    }
    AddIn(stage, 1007, in);
    AddOut(stage, 1007, out);
    Add(stage, "1007_1008", {restaurantOut, cornerWest, cornerEast, cabinsFront});
    Add(stage, "1007_1009", {restaurantOut, cornerWest, cornerEast, gamesFront});
    Add(stage, "1007_1010", {restaurantOut, cornerWest, cornerEast, arenaFront});

    // Without a door the ways back end where the ways in begin, near (22.26, -16.76). The ways on
    // to 1009 and 1010 start from cabinsOut, about 0.12 away from that.
    AddInAndBack(stage, 1008,
                 {{{22.29, -16.71}, {22.4, -15.4}, {29.6, -15.4}},
                  {cabinsDoor, {22.44, -11.38}, {28.8, -11.38}, {29.6, -11.4}},
                  {cabinsDoor, {22.42, -7.25}, {28.8, -7.25}, {29.6, -7.27}},
                  {cabinsDoor, {22.4, -3.05}, {28.8, -3.05}, {29.6, -3.08}},
                  {cabinsDoor, {22.38, 1.15}, {28.8, 1.15}, {29.6, 1.1}}});
    Add(stage, "1008_1009", {cabinsOut, gamesFront});
    Add(stage, "1008_1010", {cabinsOut, {21.466, -47.854}});

    // gamesOut closes the ways back, beyond the entrance gamesIn. Game 2 is reached from the
    // south: along z -30.74 to x 27.8, then east to (31.981, -30.784).
    AddInAndBack(stage, 1009,
                 {{gamesIn, {27.6, -29.1}},
                  {gamesIn, {27.6, -26.3}},
                  {gamesIn, {27.8, -30.74}, {31.981, -30.784}},
                  {gamesIn, {28, -27.6}, {31, -27.5}},
                  {gamesIn, {28, -24.8}, {31, -24.7}}},
                 {gamesOut});
    Add(stage, "1009_1010", {{22.269, -31.34}, arenaFront});

    const Spot arenaDoor{16.36, -48.76};
    in.clear();
    out.clear();
    // Holds the part between door and place, in the order of stageFloor. The first two share the
    // way up x 13.09, the next two the one further west, and the last has its own at x 17.
    for (const Spots& way : std::vector<Spots>{{arenaDoor, {13.09, -48.76}, {13.08, -45.69}, {11.39, -45.53}},
                                               {arenaDoor, {13.09, -48.76}, {13.08, -45.69}, {14.97, -45.53}},
                                               {arenaDoor, {8.95, -48.76}, {8.71, -42.67}, {9.9, -42.67}},
                                               {arenaDoor, {8.95, -48.76}, {8.71, -42.67}, {13.15, -42.67}},
                                               {arenaDoor, {17, -43.3}, {16.12, -42.67}}}) {
        // Entrance and exit differ, so a mirrored way would end at the wrong spot. The last place
        // goes in by arenaIn, arenaDoor, (17, -43.3) and (16.12, -42.67), and out by those last
        // three in reverse and then arenaOut.
        in.push_back(Joined({arenaIn}, way));
        out.push_back(Joined(Reversed(way), {arenaOut}));
    }
    AddIn(stage, 1010, in);
    AddOut(stage, 1010, out);

    const Spots counters{{-2.32, 6.993}, {-2.33, 6.317},  {-2.33, 5.676}, {-2.33, 5.014},
                         {-2.34, 4.342}, {-2.345, 3.701}, {-2.345, 3.032}};
    in.clear();
    out.clear();
    // A way in has two points, from the shared start at (-3.4, -0.86) straight to the counter; the
    // way out is the counter followed by the eight points of exitRoad.
    for (Spot counter : counters) {
        in.push_back({{-3.4, -0.86}, counter});
        out.push_back(Joined({counter}, exitRoad));
    }
    // Changes one point of the finished way: counter 0 is left from z 7.004, though its way in
    // ends at 6.993. The road behind it stays, and this has to happen before AddOut.
    out[0][0] = {-2.32, 7.004};
    AddIn(stage, 1080, in);
    AddOut(stage, 1080, out);
}
