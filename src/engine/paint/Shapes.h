#pragma once
#include <cstdint>
#include <vector>

#include "engine/Vec.h"

// Pixels of the shapes that panels are put together from. They are drawn once into the atlas, so that the screen's
// pixel shader is one texture read.
struct ShapePicture {
    int width = 0, height = 0;
    Vec2 origin{0};     // of the first pixel's corner, in pixels of the screen
    float density = 1;  // pixels of the picture for one of the screen
    std::vector<uint32_t> pixels;
};

enum class CornerShape { Filled, Ring, Shadow, Inner, Outside };

// The upper left corner of a rounded box, from outside the box to `extent` pixels inside it. `detail` is the width of a
// ring or the blur of a shadow; a shadow inside may lie `down` pixels lower.
ShapePicture DrawCorner(CornerShape shape, float radius, float extent, float detail, float down = 0);

// A polygon with round corners; points are shares of the size.
ShapePicture DrawPolygon(const std::vector<Vec2>& points, Vec2 size, float round);

// A picture made smaller, each pixel the mean of what it covers.
std::vector<uint32_t> Shrink(const std::vector<uint32_t>& pixels, int width, int height, int newWidth, int newHeight);
void MakeGrey(std::vector<uint32_t>& pixels);
