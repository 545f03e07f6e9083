#pragma once
#include <vector>

#include "engine/Rect.h"

// A corner of a painted quad. A mesh can be moved and tinted as often as one likes: nothing but `position` depends on
// where it lies, and `colour` is multiplied over the picture.
struct PaintVertex {
    Vec3 position;
    Vec2 texel;  // in the painter's atlas
    Vec4 colour;
};
using PaintMesh = std::vector<PaintVertex>;  // four vertices a quad, painted in order

// Keeps what lies on the side of the line through `point` to which `normal` points; from the vertex `first` on.
void Cut(PaintMesh& mesh, size_t first, Vec2 point, Vec2 normal);
