#pragma once
#include <memory>
#include <vector>

#include "engine/draw/Bounds.h"
#include "engine/draw/Mesh.h"
#include "engine/Value.h"

// A point that lights its surroundings in the evening and at night.
struct Lamp {
    Vec3 position;
    float radius;
};

// A pool's surface: a rectangle at a height. Its corners may be round, and a second one may flow into it.
struct Water {
    using Basin = Vec4;  // west, north, east and south edge
    static constexpr Basin nowhere{1e4f};

    Basin basin;
    float height;
    float corner = 0;  // its radius
    Basin joined = nowhere;

    Basin Bounds() const {
        return joined == nowhere ? basin
                                 : Basin(glm::min(Vec2(basin), Vec2(joined)),
                                         glm::max(Vec2(basin.z, basin.w), Vec2(joined.z, joined.w)));
    }
};

Water::Basin Placed(Water::Basin basin, const Mat4& place);

// Triangles, lamps and waters of a prop, made once from its description (docs/scenery.md).
struct Model {
    // Triangles that lie together, so that a small piece of a picture needs only some of a large model. Copies of a
    // prop are pieces that share their triangles.
    struct Piece {
        uint32_t firstIndex;
        uint32_t indexCount;
        Bounds bounds;  // in the model
        Mat4 place{1};  // of the triangles in the model
        // Its part of the relief, where what glows comes last.
        uint32_t firstAbove = 0, firstGlowing = 0, endAbove = 0;
    };
    // What looks up, for the map of the ground: a third of the triangles, and only their places.
    struct Relief {
        std::vector<Vec3> corners;
        std::vector<uint32_t> indices;
    };
    mutable Mesh mesh;  // until ModelBuffers has taken it
    Relief relief;
    std::vector<Piece> pieces;
    std::vector<Lamp> lamps;
    std::vector<Water> waters;
    Bounds bounds;
    bool isPatterned = false;  // with tiles, planks or the like
};

using ModelRef = std::shared_ptr<const Model>;

// An unknown shape, pattern or colour is an exception with its name. `up` is where the model sees the sky, if it leans.
ModelRef MakeModel(const Value& description, Vec3 up = {0, 1, 0});
