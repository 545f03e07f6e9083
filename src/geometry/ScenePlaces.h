#pragma once
#include "engine/Value.h"

// Where the current stage's seats, cashiers or vending machine stand, for the scene that furnishes it: a list of
// {x, z, turn} by the number of the building.
Value PlacesForScene(const Value& building);
