// The fourth bath house: massage and sauna across the hall from the pool, restaurant and red massage room below them,
// the dance arena far to the left, games and bar to the right. Eight counters.
#include "geometry/PlaceShapes.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"

// Registers the spots of stage 3, mostly with one Add call per place id. The call takes three
// lists in a fixed order: the places, the queue, and a further list kept in the same place order.
// A list that a place lacks is passed as empty braces so the others keep their position. Where the
// first list is Joined(base, Moved(base, offsets)), its first five entries are the places and the
// next five are the same places shifted, so entry i and entry i + 5 belong together.
void SceneBuildinPosManager::AddAll_Scene_3() {
    const int stage = 3;
    Add(stage, 1001, {{-10.78, -6.33}}, ChangingQueue({-10.78, -5.67}), {{-10.77, -6.31}});

    const Spots poolEast = PoolEnd({-6.7, -16.17});
    const Spots poolFront = PoolFront({-8.25, -16.44});
    const Spots poolBack = PoolBack({-8.15, -12});
    // The west end is written out by hand, so its counterparts need five offsets of their own,
    // turning inward around the curve: the first slot moves -0.84 in z to (-12.27, -12.81), the
    // third 0.88 in x to (-13.09, -14.4), the last 0.87 the other way in z.
    const Spots poolWest{{-12.29, -11.97}, {-13.4, -13.16}, {-13.97, -14.39}, {-13.43, -16.06}, {-12.26, -16.37}};
    // Joined in the same order as the slots below: east, front, back, west. Equal indexes must
    // mean the same place, so a change of order or length has to be made in both lists.
    const Spots poolFaced =
        Joined(Moved(poolEast, {{-0.51, 0.02}, {-0.6, -0.01}, {-0.66, 0.01}, {-0.71, 0}}), PoolFrontFacing(poolFront),
               PoolBackFacing(poolBack),
               Moved(poolWest, {{0.02, -0.84}, {0.81, -0.83}, {0.88, -0.01}, {0.54, 0.41}, {-0.09, 0.87}}));
    Add(stage, 1002, Joined(poolEast, poolFront, poolBack, poolWest), {}, poolFaced);

    const Spots showers{{-6.522, -22.21}, {-8.532, -22.23}, {-10.542, -22.25}, {-12.502, -22.26}, {-14.654, -22.277}};
    Spots showerQueue = LineQueue({-6.68, -20.82});
    // Replaces the first x after the shape is built, a millionth away from the -6.68 passed in.
    // The queue therefore can't be const and must hold at least one spot.
    showerQueue[0].x = -6.679999;
    Add(stage, 1003, showers, showerQueue, showers);

    const Spots massage{{12.625, -8.06}, {15.989, -8.12}, {9.448, -2.969}, {12.718, -2.93}, {16.025, -2.901}};
    // For the first table at (12.625, -8.06) this gives (12.645, -8.91) as entry 5 and (13.06,
    // -8.04) in the last list. The offsets differ per table, so a new table needs its own pair in
    // both.
    Add(stage, 1004,
        Joined(massage, Moved(massage, {{0.02, -0.85}, {0, -0.95}, {-0.02, -1.1}, {0.01, -1.18}, {0, -1.24}})),
        GridQueue({6.38, -7.04}),
        Moved(massage, {{0.435, 0.02}, {0.46, 0.04}, {0.48, -0.02}, {0.51, 0}, {0.542, -0.03}}));
    AddChangeClothLeft(stage);

    const Spots sauna{{10.85, -17.8}, {13.66, -17.8}, {17.075, -17.8}, {12.044, -14.502}, {15.56, -14.492}};
    // The shifted spots lean towards the aisle between the two rows: the three benches at z -17.8
    // move up in z, the two near -14.5 move down. A bench that changes rows needs the other sign.
    Add(stage, 1006, Joined(sauna, Moved(sauna, {{0, 0.33}, {0, 0.45}, {0, 0.54}, {0, -0.37}, {0, -0.51}})),
        GridQueue({6.42, -16.63}), SaunaAnchors(sauna));

    const Spots tables{{-7.95, -39.45}, {-4.89, -39.479}, {-1.875, -39.41}, {-6.68, -36.29}, {-3.668, -36.244}};
    Add(stage, 1007,
        Joined(tables, Moved(tables, {{0.02, -0.97}, {0, -1.02}, {-0.02, -1.08}, {0.01, -1.12}, {0, -1.15}})),
        TableQueue({-3.38, -33.38}), tables);

    const Spots cabins{{11.81, -27.13}, {11.81, -32.24}, {11.81, -37.34}, {11.81, -42.493}, {11.81, -47.693}};
    // The x offset grows down the row, from 0.75 at the first cabin to 1.26 at the last, while the
    // last list moves the cabins 0.83 the other way: the first one gives 12.56 and 10.98.
    Add(stage, 1008, Joined(cabins, Moved(cabins, {{0.75, 0.02}, {0.9, 0}, {1, -0.03}, {1.12, 0.01}, {1.26, 0}})),
        CabinQueue({4.71, -24.13}),
        Moved(cabins, {{-0.83, -0.04}, {-0.83, 0}, {-0.83, 0.03}, {-0.83, 0.05}, {-0.83, 0.06}}));

    const Spots games{{19.032, -27.969}, {21.691, -27.969}, {24.24, -27.969}, {20.155, -23.48}, {23.116, -23.48}};
    // The zero offsets keep four games where they are; the third alone moves, from x 24.24 to
    // 24.268. The zeros must stay so that the offset lands on the third entry.
    Add(stage, 1009, Joined(games, Moved(games, {{0.02, -0.93}, {0, -1}, {-0.02, -1.05}, {0.01, -1.1}, {0, -1.17}})),
        CornerQueue({16.681, -25.9}), Moved(games, {{0, 0}, {0, 0}, {0.028, 0}, {0, 0}, {0, 0}}));

    const Spots dancers{
        {-23.74, -29.507}, {-21.269, -29.507}, {-18.509, -29.507}, {-21.278, -33.15}, {-18.519, -33.21}};
    Add(stage, 1010,
        Joined(dancers, Moved(dancers, {{0.02, -0.97}, {0, -1.05}, {-0.02, -1.14}, {0.01, -1.22}, {0, -1.3}})),
        ArenaQueue({-22.87, -25.42}), dancers);

    const Spots bar{{26.574, -47.351}, {27.371, -47.351}, {28.194, -47.351}, {29.041, -47.351}, {29.808, -47.351}};
    // The second half is derived from bar, so moving a stool moves its partner too. The x values
    // in the 1011 ways of ScenePathManager are separate numbers and must be changed by hand.
    Add(stage, 1011, Joined(bar, BarFacing(bar)), CornerQueue({16.681, -45.1}), bar);

    // This id has neither places nor queue, just one spot in the last list.
    Add(stage, 1079, {}, {}, {{-3.81, -19.442}});

    // Eight counters from z 6.54 down to 1.401, about 0.73 apart. counterFaced repeats the order
    // at x near 1.27, and the ways of 1080 below are built in this order too.
    const Spots counters{{-0.3559999, 6.54},  {-0.3559999, 5.812}, {-0.365, 5.057},     {-0.365, 4.306},
                         {-0.3939999, 3.617}, {-0.42, 2.921},      {-0.4199999, 2.161}, {-0.4199999, 1.401}};
    const Spots counterLine{{-1.1, 6.56}, {-1.71, 6.57}, {-2.29, 6.58},    {-3.02, 6.59},
                            {-3.5, 6.6},  {-4.11, 6.61}, {-4.83, 6.620001}};
    const Spots counterFaced{{1.3, 6.51},    {1.267, 5.801}, {1.283, 5.075}, {1.269, 4.338},
                             {1.248, 3.591}, {1.252, 2.866}, {1.287, 2.168}, {1.287, 1.421}};
    Add(stage, 1080, counters, counterLine, counterFaced);
}

// Registers the ways of stage 3 under keys of the form "from_to", as lists of spots in walking
// order. Ways between two places are entered in one direction, lower id first. The ways inside a
// place go through AddIn, AddOut or AddInAndBack, with one way per place in the order used by
// SceneBuildinPosManager. Named spots are shared by many ways, so moving one bends every way that
// uses it.
void ScenePathManager::AddAll_Scene_3() {
    const int stage = 3;
    // Runs outwards, from the building to (15.2, 33.8). The ways out of the counters append it as
    // it is, while the way from 1000 to 1005 walks it reversed, so its order matters to both.
    const Spots exitRoad{{-8.57, 11.24}, {-8.46, 15.2}, {-8.12, 23.39}, {-4.29, 23.39}, {-3, 33.8}, {15.2, 33.8}};
    const Spots entrance{{-10.5, -2.3}, {-10.74, -5.76}};
    Add(stage, "1000_1001", Joined({{-8.23, 24.97}, {-8.56, 15.53}, {-8.8, 8.6}}, entrance));
    // Holds just the last stretch of the way above, from (-10.5, -2.3) to the changing room door.
    Add(stage, "1000_1001_sp", entrance);
    Add(stage, "1000_1005", Joined(Reversed(exitRoad), {{-3.29, -0.83}, {-4.43, -3.11}, {-4.11, -6.65}}));
    Add(stage, "1001_1002", {{-10.2, -6.29}, {-7.07, -6.65}, {-6.91, -10.25}});

    const Spot dressing{-4.11, -6.66};
    const Spot passage{-7.073, -6.674};  // between the changing rooms, down to the pool
    const Spot poolHall{-6.97, -10.33};
    const Spot hall{4.571, -11.399};
    const Spot poolExit{-4.48, -14.9};
    const Spot hallBelowPool{-2.72, -17.73};
    const Spot hallBelowSauna{4.95, -18.87};
    const Spot crossing{4.76, -24.32};       // where the long street from the dance arena ends
    // Shares its z of -21.464 with gamesCorner, which keeps that stretch of street straight along
    // x. From there to barCorner x stays at about 15.37, so the second stretch runs straight along
    // z.
    const Spot crossingEast{4.76, -21.464};  // the street to the games and the bar
    const Spot gamesCorner{15.366, -21.464};
    const Spot barCorner{15.367, -45.183};

    const Spot showerDoor{-6.393, -20.748};
    const Spot showerFront{-6.372, -20.752};
    // Several doors have two nearby spots: the In spot starts the ways inside, the Front spot ends
    // or starts the ways between places. Here they are 0.1 apart in x, so if one moves, the other
    // should follow or walkers will jump at the door.
    const Spot massageIn{6.4, -7.11};
    const Spot massageFront{6.3, -7.15};
    const Spot saunaFront{6.23, -16.2};
    const Spot restaurantIn{-2.981, -33.283};
    const Spot cabinsIn{4.75, -24.3};
    const Spot cabinsFront{4.74, -24.2};
    const Spot gamesIn{16.46, -25.94};
    const Spot arenaFront{-23.54, -25.51};
    const Spot barIn{16.462, -45.135};
    const Spot barFront{16.43, -45.09};

    // Common start of the ways from the pool to the restaurant, cabins, games, arena and bar. The
    // nearer places leave the pool exit in other directions and are written out in full.
    const Spots fromPool{poolExit, hallBelowPool, hallBelowSauna};
    Add(stage, "1002_1003", {poolExit, {-4.86, -20.74}, {-6.4, -20.74}});
    Add(stage, "1002_1004", {poolExit, {-2.9, -14.4}, {4.5, -9.4}, massageFront});
    Add(stage, "1002_1005", {poolExit, {-4.6, -11.1}, poolHall, passage, dressing});
    Add(stage, "1002_1006", {poolExit, {-2.9, -15.3}, saunaFront});
    Add(stage, "1002_1007", Joined(fromPool, {{3.9, -24.6}, restaurantIn}));
    Add(stage, "1002_1008", Joined(fromPool, {cabinsFront}));
    Add(stage, "1002_1009", Joined(fromPool, {crossingEast, gamesCorner, gamesIn}));
    Add(stage, "1002_1010", Joined(fromPool, {crossing, arenaFront}));
    Add(stage, "1002_1011", Joined(fromPool, {crossingEast, gamesCorner, barCorner, barFront}));

    // One list of ways is given for both directions. They share a door spot and fan out in x,
    // ending about 0.1 short of the shower spots in z.
    AddInAndBack(stage, 1003,
                 {{showerDoor, {-6.5, -22.12}},
                  {showerDoor, {-8.48, -22.12}},
                  {showerDoor, {-10.48, -22.13}},
                  {showerDoor, {-12.42, -22.13}},
                  {showerDoor, {-14.53, -22.14}}});
    // Around the vending machine into the hall, or down to the long street.
    const Spot besideShowers{-4.79, -20.77};
    const Spots fromShowers{showerFront, besideShowers, {-2.8, -20.6}};
    const Spots fromShowersToStreet{showerFront, besideShowers, {-4.7, -23.9}};
    Add(stage, "1003_1004", Joined(fromShowers, {{4.6, -11.4}, massageFront}));
    Add(stage, "1003_1005", {showerFront, besideShowers, {-4.75, -11.1}, poolHall, passage, dressing});
    Add(stage, "1003_1006", Joined(fromShowers, {{4.8, -17.4}, saunaFront}));
    Add(stage, "1003_1007", Joined(fromShowersToStreet, {{-4.4, -25.6}, {-3.2, -31.9}, restaurantIn}));
    Add(stage, "1003_1008", Joined(fromShowersToStreet, {{-4.1, -24.4}, cabinsFront}));
    Add(stage, "1003_1009", Joined(fromShowers, {{3.2, -21.2}, crossingEast, gamesCorner, {15.5, -23.4}, gamesIn}));
    Add(stage, "1003_1010", {showerFront, {-5.1, -20.8}, {-4.9, -21.3}, {-4.9, -24.3}, {-5.6, -25}, arenaFront});
    Add(stage, "1003_1011", Joined(fromShowers, {{3.2, -21.2}, crossingEast, gamesCorner, barCorner, barFront}));

    AddInAndBack(stage, 1004,
                 {{massageIn, {11.65, -7.9}},
                  {massageIn, {11.2, -6.8}, {14.4, -6.8}, {15.1, -7.7}},
                  {massageIn, {8.62, -7.11}, {8.6, -3.2}},
                  {massageIn, {8.62, -7.11}, {11.25, -5.49}, {11.8, -3.1}},
                  {massageIn, {8.62, -7.11}, {11.25, -5.49}, {14.53, -5.49}, {15.13, -3.06}}});
    Add(stage, "1004_1005", {massageFront, {4.7, -10.6}, {3.6, -11.3}, poolHall, passage, dressing});
    Add(stage, "1004_1006", {massageFront, saunaFront});
    Add(stage, "1004_1007", {massageFront, {4.4, -24.6}, restaurantIn});
    Add(stage, "1004_1008", {massageFront, cabinsFront});
    Add(stage, "1004_1009", {massageFront, {5, -20.9}, {5.6, -21.464}, gamesCorner, gamesIn});
    Add(stage, "1004_1010", {massageFront, crossing, arenaFront});
    Add(stage, "1004_1011", {massageFront, crossingEast, gamesCorner, barCorner, barFront});

    // The walk from the dressing room to the hall, through the same passage that the ways ending
    // in 1005 take in the opposite order.
    const Spots fromDressing{dressing, passage, poolHall, hall};
    Add(stage, "1005_1006", Joined(fromDressing, {saunaFront}));
    Add(stage, "1005_1007", Joined(fromDressing, {{4.2, -24.4}, restaurantIn}));
    Add(stage, "1005_1008", Joined(fromDressing, {cabinsFront}));
    Add(stage, "1005_1009", Joined(fromDressing, {{4.75, -20.9}, {5.3, -21.464}, gamesCorner, gamesIn}));
    Add(stage, "1005_1010", Joined(fromDressing, {crossing, arenaFront}));
    Add(stage, "1005_1011", Joined(fromDressing, {crossingEast, gamesCorner, barCorner, barFront}));
    Add(stage, "1005_1080", {{-4.09, -6.59}, {-4.44, -3.1}, {-3.29, -0.87}});

    const Spot saunaAisle{9.11, -17.18};
    const Spot saunaAisleBack{9.11, -14.95};
    // The sauna has separate lists for in and out because the door end differs slightly: the first
    // way enters at z -16.21 and leaves at -16.11. The last two ways go round by the aisle to
    // reach the back row.
    AddIn(stage, 1006,
          {{{6.226, -16.21}, {10.85, -17.26}},
           {{6.226, -16.25}, {13.6, -17.3}},
           {{6.226, -16.15}, {17, -17.25}},
           {{6.226, -16.11}, saunaAisle, saunaAisleBack, {11.5, -14.8}},
           {{6.226, -16.1}, saunaAisle, saunaAisleBack, {15.1, -14.9}}});
    // A way out must start exactly where the way in with the same index ended, for instance
    // (10.85, -17.26) for the first bench. The aisle spots appear in reverse order.
    AddOut(stage, 1006,
           {{{10.85, -17.26}, {6.226, -16.11}},
            {{13.6, -17.3}, {6.226, -16.1}},
            {{17, -17.25}, {6.226, -16.13}},
            {{11.5, -14.8}, saunaAisleBack, saunaAisle, {6.226, -16.09}},
            {{15.1, -14.9}, saunaAisleBack, saunaAisle, {6.226, -16.1}}});
    Add(stage, "1006_1007", {saunaFront, {4.4, -24.6}, restaurantIn});
    Add(stage, "1006_1008", {saunaFront, cabinsFront});
    Add(stage, "1006_1009", {saunaFront, {5.4, -20.9}, {6, -21.464}, gamesCorner, gamesIn});
    Add(stage, "1006_1010", {saunaFront, crossing, arenaFront});
    Add(stage, "1006_1011", {saunaFront, {5.6, -21.464}, gamesCorner, barCorner, barFront});

    const Spot tableAisle{-5.74, -33.283};
    AddInAndBack(stage, 1007,
                 {{restaurantIn, {-8.5, -35.3}, {-8, -39.1}},
                  {restaurantIn, tableAisle, {-5, -39.12}},
                  {restaurantIn, tableAisle, {-5.2, -37.9}, {-2.15, -39.2}},
                  {restaurantIn, tableAisle, {-6.5, -36}},
                  {restaurantIn, tableAisle, {-4.6, -35.5}, {-3.85, -35.95}}});
    Add(stage, "1007_1008", {restaurantIn, {4, -25}, cabinsFront});
    Add(stage, "1007_1009", {restaurantIn, {4.3, -24.5}, crossingEast, {5.2, -21.464}, gamesCorner, gamesIn});
    Add(stage, "1007_1010", {restaurantIn, {-3.6, -31.9}, {-9.5, -26}, arenaFront});
    Add(stage, "1007_1011", {restaurantIn, {4.3, -24.5}, crossingEast, gamesCorner, barCorner, barFront});

    const Spot cabinHall{9.4, -24.9};
    // The ways stop about 1.2 in z before the cabin spots, for instance at -31.06 for the cabin at
    // -32.24. The first cabin lies so close to the door that it has its own bends instead of
    // cabinHall.
    AddInAndBack(stage, 1008,
                 {{{4.75, -24.14}, {9, -24.4}, {10.6, -25.6}, {11.7, -25.95}},
                  {cabinsIn, cabinHall, {9.4, -31}, {11.7, -31.06}},
                  {cabinsIn, cabinHall, {9.4, -36.1}, {11.7, -36.14}},
                  {cabinsIn, cabinHall, {9.4, -41.2}, {11.7, -41.28}},
                  {cabinsIn, cabinHall, {9.4, -46.4}, {11.7, -46.46}}});
    Add(stage, "1008_1009", {cabinsFront, {4.8, -22}, {5.3, -21.464}, gamesCorner, gamesIn});
    Add(stage, "1008_1010", {cabinsFront, arenaFront});
    Add(stage, "1008_1011", {cabinsFront, crossingEast, gamesCorner, barCorner, barFront});

    AddInAndBack(stage, 1009,
                 {{gamesIn, {17.9, -26}, {18.9, -26.95}},
                  {gamesIn, {19.8, -26.1}, {21.6, -26.95}},
                  {gamesIn, {22.2, -26.1}, {24.1, -26.95}},
                  {gamesIn, {18.2, -25.1}, {19.4, -24.2}},
                  {gamesIn, {21.2, -25.1}, {22.4, -24.2}}});
    Add(stage, "1009_1010", {gamesIn, {15.35, -22}, {14.8, -21.464}, crossingEast, crossing, arenaFront});
    Add(stage, "1009_1011", {gamesIn, {15.35, -26.6}, barCorner, barFront});

    AddInAndBack(stage, 1010,
                 {{{-23.6, -25.4}, {-23.7, -29.1}},
                  {{-23.4, -25.35}, {-21.4, -29.1}},
                  {{-23.3, -25.35}, {-19.8, -28}, {-18.7, -29.1}},
                  {{-23.5, -25.4}, {-22.6, -28.9}, {-22.5, -31.8}, {-21.5, -32.75}},
                  {{-23.5, -25.4}, {-22.6, -28.9}, {-22.3, -31.4}, {-20, -31.6}, {-18.8, -32.8}}});
    Add(stage, "1010_1011",
        {arenaFront, crossing, crossingEast, gamesCorner, {15.35, -25.94}, barCorner, {16.46, -45.113}});

    const Spots toBar{barIn, {21.04, -46.02}, {23.46, -46.66}};
    std::vector<Spots> in, out;
    // Each stool gets the shared approach plus one last spot, ending at z -47.13, just short of
    // the stools at -47.351. The order of the x values is the stool order.
    for (float x : {26.55f, 27.35f, 28.17f, 29.01f, 29.772f}) in.push_back(Joined(toBar, {{x, -47.13}}));
    AddInAndBack(stage, 1011, in);

    in = {{{-3.36, -0.86}, {-0.496, 6.55}}};
    // Assigning, not appending, matters for both vectors: in still held the five bar ways until it
    // was overwritten just above. The first counter is set apart because its spots differ slightly
    // from those in the loop.
    out = {Joined({{-0.51, 6.54}}, exitRoad)};
    // Adds the other seven counters, keeping in and out the same length. For 5.853 the way in ends
    // at (-0.496, 5.853), and the way out starts there and follows exitRoad to (15.2, 33.8).
    for (float z : {5.853f, 5.025f, 4.39f, 3.64f, 2.899f, 2.135f, 1.408f}) {
        in.push_back({{-3.4, -0.86}, {-0.496, z}});
        out.push_back(Joined({{-0.496, z}}, exitRoad));
    }
    AddIn(stage, 1080, in);
    AddOut(stage, 1080, out);
}
