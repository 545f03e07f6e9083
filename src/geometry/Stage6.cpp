// The last bath house: the sixth with karaoke at its far left.
#include "geometry/PlaceShapes.h"
#include "geometry/SceneBuildinPosManager.h"
#include "geometry/ScenePathManager.h"
#include "geometry/Streets.h"

// Adds 1014 to a copy of stage 5, which therefore has to be complete by now, its own share from
// stage 4 included.
void SceneBuildinPosManager::AddAll_Scene_6() {
    const int stage = 6;
    littleZooBuildinPosMap[stage] = littleZooBuildinPosMap[5];
    const Spots karaoke{{-23.03, -32.72}, {-23.04, -37.66}, {-23.07, -42.64}, {-23.08, -47.71}, {-23.02, -52.51}};
    // Two columns of five, the karaoke spots first: the second column lies about 5 further right,
    // and rows are about 5 apart in z.
    Add(stage, 1014,
        Joined(karaoke, {{-18.02, -32.27}, {-18.18, -37.13}, {-18.24, -42.1}, {-18.25, -47.21}, {-18.24, -52.23}}),
        CornerQueue({-25.089, -31.32}), karaoke);
}

// Copies the ways of stage 5, then adds one to 1014 from each place from 1002 to 1013. A key names
// the lower number first.
void ScenePathManager::AddAll_Scene_6() {
    const int stage = 6;
    paths[stage] = paths[5];
    const Spot pastArena{-11, -27.6};
    const Spot karaokeIn{-24.7, -31.2};
    Add(stage, "1002_1014", {{-2.42, -21.46}, besideShowers, belowShowers, {-3, -27.5}, pastArena, karaokeIn});
    Add(stage, "1003_1014",
        {{-3.71, -23.28}, {-2.4, -23.8}, belowShowers, {-2.6, -27.3}, {-3.6, -27.6}, pastArena, karaokeIn});
    Add(stage, "1004_1014", {{9.81, -6.69}, belowCrossing, pastArena, karaokeIn});
    Add(stage, "1005_1014",
        {{0.8, -11.12},
         dressingDoor,
         {0.4, -14.2},
         {-1.7, -21.5},
         belowShowers,
         {-2.6, -27.3},
         {-3.6, -27.6},
         pastArena,
         karaokeIn});
    Add(stage, "1006_1014", {{9.88, -18.425}, belowCrossing, pastArena, karaokeIn});
    // From 1007 the way turns left above the restaurant and runs straight to the entry, without
    // the point past the arena.
    Add(stage, "1007_1014", {{3.99, -36.69}, restaurantCorner, {4.4, -30.3}, karaokeIn});
    Add(stage, "1008_1014", {cabinsFront, pastArena, karaokeIn});
    Add(stage, "1009_1014", {{25.79, -21.93}, streetEnd, crossing, belowCrossing, pastArena, karaokeIn});
    Add(stage, "1010_1014", {arenaFront, {-22.5, -29.8}, karaokeIn});
    Add(stage, "1011_1014", {{19.46, -31.261}, laneAtBar, laneTop, crossing, belowCrossing, pastArena, karaokeIn});
    Add(stage, "1012_1014", {{20.8, -45.4}, laneAtCinema, laneTop, crossing, belowCrossing, pastArena, karaokeIn});
    // Between restaurant and disco, and up between dance arena and karaoke.
    Add(stage, "1013_1014", {{6.51, -57.44}, {5.5, -48.8}, {-15.9, -43}, {-15.9, -30.8}, karaokeIn});

    // The first spot, at z -32.72, is so near the entry at z -31.2 that two short steps reach it.
    std::vector<Spots> in{{karaokeIn, {-24.8, -32.2}, {-24.1, -32.6}}};
    // The other rows are reached down the left side at x -24.9, then right to x -24.1. These z
    // values repeat those of karaoke[1] to karaoke[4] in AddAll_Scene_6 above, so a moved row has
    // to be changed in both places.
    for (float z : {-37.66f, -42.64f, -47.71f, -52.51f})
        in.push_back({karaokeIn, {-24.9, -32.4}, {-24.9, z}, {-24.1, z}});
    AddInAndBack(stage, 1014, in);
}
