// The second bath house: one long hall from the pool down to the game room, the red massage room beside it, six
// counters.
#include "geometry/PlaceShapes.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"

// Several partner spots are written as offsets here. Moved adds offset i to spot i and rounds to
// thousandths; it does not check lengths, so an offset list must be at least as long as the list
// it moves.
void SceneBuildinPosManager::AddAll_Scene_1() {
    const int stage = 1;
    const Spot changing{-9.31, 4.67};
    const Spots changingQueue{{-9.36, 4.66},  {-9.88, 4.67},  {-10.51, 4.68},    {-11.17, 4.69}, {-11.25, 5.35},
                              {-11.25, 5.96}, {-11.23, 6.58}, {-11.2, 7.139999}, {-10.73, 7.24}};
    Add(stage, 1001, {changing}, changingQueue, {changing});

    const Spots poolSlots{{-7.03, -5.77},     {-7.05, -4.65},     {-7.065, -3.48},    {-7.11, -2.34},
                          {-8.09, -1.28},     {-9.809999, -5.87}, {-9.809999, -4.74}, {-9.809999, -3.56},
                          {-9.809999, -2.43}, {-9.02, -1.28},     {-7.18, -1.275},    {-9.87, -1.2},
                          {-7.58, -5.97},     {-8.37, -5.97},     {-9.07, -5.97}};
    // Must keep the order of poolSlots, as neighbours can look opposite ways: entry 10 goes from x
    // -7.18 west to -7.72, while entry 11 goes from x -9.87 east to -9.31.
    const Spots poolFaced{{-7.62, -5.78}, {-7.69, -4.64}, {-7.75, -3.49}, {-7.82, -2.35}, {-8.02, -1.93},
                          {-9.31, -5.86}, {-9.27, -4.75}, {-9.25, -3.55}, {-9.24, -2.44}, {-9.01, -1.82},
                          {-7.72, -1.28}, {-9.31, -1.21}, {-7.51, -5.61}, {-8.36, -5.61}, {-9.06, -5.6}};
    Add(stage, 1002, poolSlots, {}, poolFaced);

    const Spots showers{{-4.48, -10.63}, {-6.069, -10.64}, {-7.669, -10.65}, {-9.329, -10.66}, {-10.998, -10.665}};
    Spots showerQueue = LineQueue({-4.04, -7.88});
    // Replaces the first spot of the line by values a millionth away from those it was built from;
    // the other spots stay as LineQueue made them.
    showerQueue[0] = {-4.039999, -7.880001};
    Add(stage, 1003, showers, showerQueue, showers);

    const Spots massage{{2.4, -2.68}, {2.4, -1.165}, {2.4, 0.445}, {2.4, 2.075}, {2.4, 3.728}};
    // The first place (2.4, -2.68) gets the partner (3.158, -2.667) five entries later, to its
    // east. In the third list the same place becomes (2.5, -1.99), so a change to massage shifts
    // all three sets together.
    Add(stage, 1004,
        Joined(massage, Moved(massage, {{0.758, 0.013}, {0.82, -0.01}, {0.91, 0.02}, {0.96, 0}, {1.02, -0.02}})),
        GridQueue({-0.6400007, -1.27, -1.969999}, {0.6499996, -0.3500004, -1.45}),
        Moved(massage, {{0.1, 0.69}, {0.08, 0.61}, {0.09, 0.7}, {0.11, 0.76}, {0.12, 0.82}}));
    AddChangeClothLeft(stage);

    const Spots sauna{{1.96, -6.618}, {3.65, -6.637}, {4.365, -8.233}, {3.65, -9.782}, {1.941, -9.771}};
    // The offsets point into the room: seat 0 gets (1.96, -7.368) to its south, seat 2 gets
    // (3.425, -8.233) to its west, and seats 3 and 4 have theirs to the north.
    Add(stage, 1006, Joined(sauna, Moved(sauna, {{0, -0.75}, {0, -1.02}, {-0.94, 0}, {0, 1.14}, {0, 1.12}})),
        GridQueue({-0.58, -7.72}), sauna);

    const Spots tables{{-9.18, -20.693}, {-7.197, -20.693}, {-5.119, -20.693}, {-8.381001, -17.891}, {-5.897, -17.88}};
    const Spots tableQueue{{-4.78, -19.15}, {-4.035, -19.44}, {-3.26, -19.85}, {-2.22, -20.29},   {-2.15, -19.35},
                           {-2.11, -18.27}, {-2.13, -17.07},  {-2.15, -15.82}, {-2.170001, -14.6}};
    // The two rows have their partners on the outer sides: the three tables at z -20.693 further
    // south, the two near z -17.9 further north. A table that changes rows therefore needs the
    // sign of its offset changed as well.
    Add(stage, 1007,
        Joined(tables, Moved(tables, {{0.02, -0.82}, {0.01, -0.9}, {-0.02, -0.96}, {0.01, 0.93}, {0, 0.94}})),
        tableQueue, tables);

    const Spots cabins{{4.141, -13.863}, {4.1, -17.123}, {4.065, -20.313}, {4.02, -23.533}, {3.973, -26.764}};
    const Spots cabinQueue{{0.015, -12.766}, {-0.5, -12.79}, {-1.0, -12.803}, {-1.42, -12.75}, {-1.9, -12.7},
                           {-2.42, -12.64},  {-2.73, -12.6}, {-3.05, -12.55}, {-3.54, -12.6}};
    const Spots cabinAnchors{{3.439, -13.801}, {3.439, -17.08}, {3.439, -20.28}, {3.439, -23.5}, {3.439, -26.78}};
    // Partners lie about 0.9 to 1.35 east of the cabins. The anchors are written out instead,
    // because they keep one x of 3.439 while the cabins drift from 4.141 to 3.973.
    Add(stage, 1008,
        Joined(cabins, Moved(cabins, {{0.867, -0.01}, {1.1, 0.05}, {1.35, -0.08}, {1.2, 0.1}, {1.129, -0.166}})),
        cabinQueue, cabinAnchors);

    const Spots games{{1.557, -32.182}, {1.42, -30.389}, {3.93, -32.844}, {3.495, -31.081}, {3.912, -29.227}};
    // Here the partners are full positions, not offsets, and have to be edited when a game moves.
    // The first two games look east, as from x 1.557 to 2.75, the other three west, as from 3.93
    // to 2.99.
    Add(stage, 1009, Joined(games, {{2.75, -32.19}, {2.71, -30.4}, {2.99, -32.76}, {3.015, -31.08}, {2.832, -29.23}}),
        CornerQueue({0.721, -31.57}), games);

    Add(stage, 1079, {}, {}, {{-3.28, 1.266}});

    const Spots counters{{-2.75, 11.2}, {-2.71, 10.62}, {-2.71, 10.05}, {-2.72, 9.56}, {-2.72, 8.96}, {-2.72, 8.35}};
    // Starts at the first counter and runs west along z 11.3. It has seven spots for six counters
    // and is not paired with them; counters and counterFaced are.
    const Spots counterLine{{-2.74, 11.25}, {-2.91, 11.26}, {-3.52, 11.27}, {-4.25, 11.28},
                            {-4.83, 11.29}, {-5.44, 11.3},  {-6.16, 11.31}};
    const Spots counterFaced{{-1.09, 11.28}, {-1.09, 10.7}, {-1.09, 10.19},
                             {-1.09, 9.74},  {-1.09, 9.15}, {-1.09, 8.53}};
    Add(stage, 1080, counters, counterLine, counterFaced);
}

void ScenePathManager::AddAll_Scene_1() {
    const int stage = 1;
    // Written from the counters outwards; the way in to 1005 uses it reversed and the ways out of
    // 1080 append it, so both follow a change here.
    const Spots exitRoad{{-8.06, 13.02}, {-8.06, 16.72}, {-5.5, 15.03}, {13.78, 15.03}};
    const Spot counterHall{-5.26, 7.93};
    Add(stage, "1000_1001",
        {{-16.12, 15.27}, {-10.98, 15.11}, {-7.91, 17.02}, {-8.16, 8.66}, {-10.78, 8.49}, {-10.92, 4.58}});
    // Enters the full way near its end: it starts at x -10.78 a little below the point where that
    // way turns south, and shares its last point.
    Add(stage, "1000_1001_sp", {{-10.78, 8.23}, {-10.92, 4.58}});
    Add(stage, "1000_1005", Joined(Reversed(exitRoad), {counterHall, {-5.194, 4.29}}));
    Add(stage, "1001_1002", {{-9.46, 4.25}, {-7.86, 4.25}, {-8.19, 0.37}});

    const Spot dressing{-5.17, 4.36};
    const Spot dressingDoor{-5.19, 4.28};
    const Spot passage{-7.62, 4.28};  // from the dressing room past the changing room into the pool hall
    const Spot poolHall{-7.89, 0.88};
    const Spot besidePool{-5.28, 0.88};
    const Spot belowPool{-5.28, -7.1};
    // This spot and the next are 0.02 apart in x and 0.01 in z, yet not interchangeable by name:
    // the first starts the ways to 1003, 1004 and 1005, the second those to 1006 up to 1009.
    const Spot poolExit{-8.39, -7.48};
    const Spot poolExitEast{-8.37, -7.47};

    const Spot showerIn{-4.78, -7.96};
    const Spot showerOut{-5.8, -7.39};
    const Spot massageFront{-1.33, 0.58};
    const Spot saunaFront{-1.61, -7.96};
    // Ends the five ways that lead to 1007 from other buildings and starts the two that lead on
    // from it, so moving it shifts seven ways at one end.
    const Spot restaurantFront{-1.7, -19.8};
    const Spot cabinsFront{-0.45, -12.42};
    const Spot gamesFront{-1.66, -29.1};
    const Spot gamesIn{-0.82, -31.88};

    Add(stage, "1002_1003", {poolExit, {-4.77, -7.96}});
    Add(stage, "1002_1004", {poolExit, belowPool, {-1.28, -2.4}});
    // Goes round the pool: north along x -5.28 from z -7.1 to 0.88, west to x -7.89, north through
    // the passage and back east to the dressing room. 1003_1005 joins this route at belowPool,
    // 1004_1005 at poolHall.
    Add(stage, "1002_1005", {poolExit, {-5.6, -7.4}, belowPool, besidePool, poolHall, passage, dressing});
    Add(stage, "1002_1006", {poolExitEast, {-2.61, -7.51}});
    const Spot hallFromPool{-1.74, -7.54};
    Add(stage, "1002_1007", {poolExitEast, hallFromPool, restaurantFront});
    Add(stage, "1002_1008", {poolExitEast, hallFromPool, cabinsFront});
    Add(stage, "1002_1009", {poolExitEast, hallFromPool, gamesFront});

    AddIn(stage, 1003,
          {{showerIn, {-4.48, -10.27}},
           {showerIn, {-6.04, -10.36}},
           {showerIn, {-7.63, -10.4}},
           {showerIn, {-9.27, -10.5}},
           {showerIn, {-10.96, -10.65}}});
    // All ways out meet at showerOut, the first point of each way from 1003 to another building.
    // The ways in use showerIn, about a unit further east, so those who come and those who leave
    // pass different spots.
    AddOut(stage, 1003,
           {{{-4.443, -10.237}, showerOut},
            {{-6.07, -10.28}, showerOut},
            {{-7.66, -10.3}, showerOut},
            {{-9.3, -10.4}, showerOut},
            {{-10.93, -10.58}, showerOut}});
    const Spot hallFromShowers{-1.55, -7.72};
    Add(stage, "1003_1004", {showerOut, {-2.6, 0.1}, {-1.05, 0.37}});
    Add(stage, "1003_1005", {showerOut, belowPool, besidePool, poolHall, passage, dressing});
    Add(stage, "1003_1006", {showerOut, {-0.87, -7.65}});
    Add(stage, "1003_1007", {showerOut, hallFromShowers, restaurantFront});
    Add(stage, "1003_1008", {showerOut, hallFromShowers, cabinsFront});
    Add(stage, "1003_1009", {showerOut, hallFromShowers, {-0.95, -31.95}});

    // The first points are staggered by 0.05 in z, from 0.53 for place 0 to 0.73 for place 4, so
    // the ways do not begin on one spot.
    AddIn(stage, 1004,
          {{{0.21, 0.53}, {0.6, -2.1}, {1.55, -2.6}},
           {{0.21, 0.58}, {0.6, -0.9}, {1.55, -1.2}},
           {{0.21, 0.63}, {1.55, 0.45}},
           {{0.21, 0.68}, {1.55, 2}},
           {{0.21, 0.73}, {0.6, 3.2}, {1.55, 3.7}}});
    const Spot massageOut{-1.42, 0.92};
    const Spot aboveQueue{0.1, 1.15};
    // Four of the ways pass aboveQueue, while place 3 at z 1.85 goes straight to massageOut. The
    // ways on to other buildings start at massageFront, a separate spot about 0.35 away.
    AddOut(stage, 1004,
           {{{1.5, -2.9}, {0.5, -2.3}, aboveQueue, massageOut},
            {{1.5, -1.35}, {0.5, -1}, aboveQueue, massageOut},
            {{1.5, 0.7}, {0.9, 1}, aboveQueue, massageOut},
            {{1.5, 1.85}, massageOut},
            {{1.5, 3.9}, {0.5, 3.3}, aboveQueue, massageOut}});
    Add(stage, "1004_1005", {massageFront, {-2.4, 0.3}, {-4.8, 0.3}, poolHall, {-7.65, 3.9}, {-7.3, 4.28}, dressing});
    Add(stage, "1004_1006", {massageFront, {-1.21, -5.12}});
    Add(stage, "1004_1007", {massageFront, restaurantFront});
    Add(stage, "1004_1008", {massageFront, cabinsFront});
    Add(stage, "1004_1009", {massageFront, gamesFront});

    const Spots toHall{dressingDoor, passage, poolHall, besidePool, {-5.28, -7.78}};
    // Joined takes its first list by value, so toHall stays unchanged and can be given another
    // ending for 1006. The ways to 1007, 1008 and 1009 share the longer list, which goes on to
    // (-1.97, -8.08).
    const Spots downHall = Joined(toHall, {{-1.97, -8.08}});
    Add(stage, "1005_1006", Joined(toHall, {{-1.71, -7.62}}));
    Add(stage, "1005_1007", Joined(downHall, {restaurantFront}));
    Add(stage, "1005_1008", Joined(downHall, {cabinsFront}));
    Add(stage, "1005_1009", Joined(downHall, {{-0.975, -31.77}}));
    Add(stage, "1005_1080", {{-5.22, 4.41}, {-5.13, 8.24}});

    const Spot saunaIn{-1.03, -7.51};
    const Spot saunaMiddle{1.2, -7.7};
    AddIn(stage, 1006,
          {{saunaIn, {1.9, -6.7}},
           {saunaIn, saunaMiddle, {3.6, -6.73}},
           {saunaIn, saunaMiddle, {3.2, -8.2}, {4.27, -8.24}},
           {saunaIn, saunaMiddle, {2.6, -8.8}, {3.62, -9.69}},
           {saunaIn, {1.9, -9.7}}});
    const Spot saunaBack{1, -7.9};
    // Not a mirror of the ways in: the seats leave over saunaBack or points of their own, and the
    // ends are spread from (-1.02, -7.62) for seat 0 to (-1.13, -7.89) for seat 4 instead of
    // meeting in one spot.
    AddOut(stage, 1006,
           {{{1.85, -6.8}, {0.8, -7.3}, {-1.02, -7.62}},
            {{3.5, -6.8}, {2.4, -7.7}, saunaBack, {-1.05, -7.69}},
            {{4.15, -8.3}, {3.1, -8.3}, {2.2, -8.1}, saunaBack, {-1.08, -7.76}},
            {{3.5, -9.5}, {2.4, -8.7}, saunaBack, {-1.1, -7.82}},
            {{1.85, -9.6}, {0.6, -8.4}, {-1.13, -7.89}}});
    Add(stage, "1006_1007", {saunaFront, restaurantFront});
    Add(stage, "1006_1008", {saunaFront, cabinsFront});
    Add(stage, "1006_1009", {saunaFront, gamesFront});

    const Spot restaurantIn{-4.56, -19.5};
    AddIn(stage, 1007,
          {{restaurantIn, {-8.75, -20.45}},
           {restaurantIn, {-6.8, -20.4}},
           {restaurantIn, {-4.84, -20.34}},
           {restaurantIn, {-8, -18.2}},
           {restaurantIn, {-5.6, -18.25}}});
    // These end at restaurantIn, the spot at which the ways in begin, whereas the ways on to 1008
    // and 1009 start at restaurantFront, nearly three units further east.
    AddOut(stage, 1007,
           {{{-8.75, -20.45}, restaurantIn},
            {{-6.75, -20.35}, restaurantIn},
            {{-4.73, -20.41}, restaurantIn},
            {{-7.9, -18.25}, restaurantIn},
            {{-5.5, -18.3}, restaurantIn}});
    Add(stage, "1007_1008", {restaurantFront, cabinsFront});
    Add(stage, "1007_1009", {restaurantFront, gamesFront});

    const Spot cabinsIn{-0.45, -12.47};
    const Spot cabinsOut{-0.28, -12.39};
    const std::vector<Spots> toCabins{{{-0.31, -16.6}, {0.79, -16.6}, {4.08, -16.08}},
                                      {{-0.31, -19.77}, {0.79, -19.77}, {4.08, -19.25}},
                                      {{-0.31, -22.99}, {0.79, -22.99}, {4.05, -22.47}},
                                      {{-0.31, -26.08}, {0.79, -26.08}, {4.03, -25.7}}};
    // Cabin 0 is put in before the loop because its way out has an extra point, (-0.35, -13.41),
    // that its way in lacks. Coming first also makes it number 0, so the four ways of toCabins
    // become numbers 1 to 4.
    std::vector<Spots> in{{cabinsIn, {0.79, -13.3}, {4.08, -12.8}}};
    std::vector<Spots> out{{{4.08, -12.8}, {0.79, -13.3}, {-0.35, -13.41}, cabinsOut}};
    for (const Spots& way : toCabins) {
        // For the first entry this gives number 1: in by cabinsIn, (-0.31, -16.6), (0.79, -16.6)
        // and (4.08, -16.08), and out by the last three in reverse and then cabinsOut. Entry and
        // exit differ, so a plain mirrored way would not do.
        in.push_back(Joined({cabinsIn}, way));
        out.push_back(Joined(Reversed(way), {cabinsOut}));
    }
    AddIn(stage, 1008, in);
    AddOut(stage, 1008, out);
    Add(stage, "1008_1009", {cabinsFront, {-0.93, -31.81}});

    const Spot gamesAisle{0.65, -31.9};
    // No door is given, so the ways back end at gamesIn; in this stage no way leads on from 1009
    // to a later building. Games 2 and 3 are reached from behind, south to z -34.01 and then east
    // to x 4.199.
    AddInAndBack(stage, 1009,
                 {{gamesIn, {1.1, -32.15}},
                  {gamesIn, {0.9, -30.5}},
                  {gamesIn, gamesAisle, {0.88, -34.01}, {4.199, -34.01}, {4.253, -32.836}},
                  {gamesIn, gamesAisle, {0.88, -34.01}, {4.199, -34.01}, {4.15, -31.2}},
                  {gamesIn, gamesAisle, {0.7, -28.4}, {3.3, -28.4}, {3.85, -28.85}}});

    // The ways in stop near x -5.1, while the places at the counters and the starts of the ways
    // out are near x -2.7. Both lists run from north to south, like the counters among the places.
    AddIn(stage, 1080,
          {{{-5.1, 8.23}, {-5.14, 11.4}},
           {{-5.25, 8.09}, {-5.12, 10.72}},
           {counterHall, {-5.08, 10.15}},
           {counterHall, {-5.12, 9.52}},
           {counterHall, {-5.16, 8.97}},
           {counterHall, {-5.2, 8.49}}});
    std::vector<Spots> leaving;
    // One z for each of the six counters, in their order. Counter 0 gives (-2.7, 11.24), then
    // exitRoad from (-8.06, 13.02) to (13.78, 15.03).
    for (float z : {11.24f, 10.8f, 10.12f, 9.58f, 9.0f, 8.46f}) leaving.push_back(Joined({{-2.7, z}}, exitRoad));
    AddOut(stage, 1080, leaving);
}
