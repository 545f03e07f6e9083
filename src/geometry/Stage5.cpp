// The sixth bath house: the fifth with another pool and a disco below the restaurant.
#include "geometry/PlaceShapes.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"
#include "geometry/Streets.h"

// Places the stage 5 buildings as stage 4 plus two changes: 1002 gets new spots and 1013 is added.
// Everything else is inherited.
void SceneBuildinPosManager::AddAll_Scene_5() {
    const int stage = 5;
    // Starts from what stage 4 holds at this moment, so stage 4 has to be filled before this runs.
    littleZooBuildinPosMap[stage] = littleZooBuildinPosMap[4];
    littleZooBuildinPosMap[stage].erase(1002);

    const Spots poolWest = PoolEnd({-13.5, -19.48});
    Spots poolFront = PoolFront({-8.02, -20});
    // The facing spots are worked out from the untouched front row, before one x is moved by hand
    // below. Swapping the two steps would shift the facing too.
    const Spots poolFrontFacing = PoolFrontFacing(poolFront);
    poolFront[1].x = -9.298998;
    Spots poolBack = PoolBack({-8.11, -14.76});
    const Spots poolBackFacing = PoolBackFacing(poolBack);
    poolBack[0].x = -8.110002;
    const Spots poolSlots =
        Joined(poolWest, poolFront, poolBack,
               {{-11.96, -14.73}, {-6.57, -21.22}, {-4.98, -21.22}, {-6.8, -15.46}, {-4.85, -19.99}});
    // Same order as poolSlots: end, front, back, then five single spots. Entry n here belongs to
    // entry n there, so {-11.98, -15.565} goes with {-11.96, -14.73}; add or drop in both lists at
    // once.
    const Spots poolFaced =
        Joined(PoolEndFacing(poolWest), poolFrontFacing, poolBackFacing,
               {{-11.98, -15.565}, {-6.49, -20.71}, {-5.63, -21.25}, {-6.85, -16.08}, {-5.65, -20.14}});
    Add(stage, 1002, poolSlots, {}, poolFaced);

    const Spots disco{{2.03, -54.23}, {2.03, -51.23}, {-1.27, -57.02}, {-1.26, -54.18}, {-1.19, -51.22}};
    const Spots discoQueue{{6.88, -57.72}, {7.37, -57.72}, {7.66, -57.44}, {7.76, -56.79}, {7.73, -56.18},
                           {7.7, -55.31},  {7.7, -54.53},  {7.73, -53.84}, {7.75, -53.1}};
    // The five disco spots lead the ten places and also make up the last list alone.
    Add(stage, 1013, Joined(disco, {{1.99, -55.85}, {3.49, -52.49}, {0.22, -57.99}, {-2.68, -54.93}, {-0.2, -50.52}}),
        discoQueue, disco);
}

void ScenePathManager::AddAll_Scene_5() {
    const int stage = 5;
    paths[stage] = paths[4];
    // On from the first stretch of the way to the restaurant, past its queue.
    const Spot besideRestaurant{7.7, -35.8};
    // Ends each way to 1013 and begins each way inside it, so both halves meet at the same point.
    const Spot discoIn{6.51, -57.44};
    Add(stage, "1002_1013",
        {{-2.42, -21.46}, besideShowers, belowShowers, restaurantCorner, besideRestaurant, discoIn});
    Add(stage, "1003_1013",
        {{-3.71, -23.28}, besideShowers, belowShowers, restaurantCorner, besideRestaurant, discoIn});
    Add(stage, "1004_1013", {{9.81, -6.69}, belowCrossing, discoIn});
    Add(stage, "1005_1013",
        {{0.8, -11.12}, dressingDoor, {1.3, -13.7}, {4.4, -21.8}, {5.6, -26}, {7.4, -31}, besideRestaurant, discoIn});
    Add(stage, "1006_1013", {{9.88, -18.425}, belowCrossing, discoIn});
    Add(stage, "1007_1013", {{3.99, -36.69}, discoIn});
    Add(stage, "1008_1013", {cabinsFront, besideRestaurant, discoIn});
    Add(stage, "1009_1013", {{25.79, -21.93}, streetEnd, crossing, discoIn});
    Add(stage, "1010_1013", {arenaFront, {7.4, -31.4}, discoIn});
    Add(stage, "1011_1013", {{19.46, -31.261}, laneTop, crossing, discoIn});
    // The cinema lies near the disco, yet the way climbs the lane to z -23.8, follows the street
    // to the crossing and only then drops to z -57.44.
    Add(stage, "1012_1013", {{20.8, -45.4}, laneAtCinema, laneTop, crossing, discoIn});

    // One way for each disco spot, in their order, ending just short of it: the first stops at
    // {1.85, -54.09}, the spot is {2.03, -54.23}.
    AddInAndBack(stage, 1013,
                 {{discoIn, {2.14, -57.45}, {1.85, -54.09}},
                  {discoIn, {3.3, -56.4}, {2.8, -51.5}},
                  {discoIn, {2.14, -57.45}, {-0.4, -57.3}},
                  {discoIn, {0.6, -56.6}, {-0.4, -54.5}},
                  {discoIn, {0.6, -56.6}, {0.4, -52.6}, {-0.3, -51.5}}});
}
