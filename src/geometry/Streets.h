#pragma once
#include "geometry/Spot.h"

// The streets that the last three bath houses share. One runs below the sauna to the games; from it a lane leads down
// to bar and cinema. Another passes below the showers to the dance arena.
const Spot crossing{8, -23.8};
const Spot belowCrossing{7.4, -27.5};
const Spot streetEnd{24.3, -23.8};
const Spot laneTop{18.4, -23.8};
const Spot laneAtBar{18.5, -30.9};
const Spot laneMiddle{18.4, -38};
const Spot laneAtCinema{18.4, -45.8};
const Spot besideShowers{-2, -23.2};
const Spot belowShowers{-2.1, -26.6};
const Spot restaurantCorner{5.4, -31};
const Spot dressingDoor{0.8, -12.9};

// Where ways end that pass a queue.
const Spot cabinsFront{8.8, -27.6};
const Spot arenaFront{-9.5, -27.8};
