#pragma once
#include "engine/draw/Model.h"

// A model that stands in the scene and does not move.
struct Still {
    int id;
    ModelRef model;
    Mat4 place;
    Bounds bounds;
};
