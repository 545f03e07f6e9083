/*
 * Flattens the triangles of a scene's shapes into outlines seen from above and tells which of them
 * reach into an upright body. Adding walks down the tree of shapes, decides which thing each model
 * belongs to, cuts its triangles to the band between ankle and head, and files every outline under
 * the grid cells it may matter to. A search then looks into the single cell of its point and keeps
 * the deepest contact of each thing.
 */
#include "Obstacles.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

namespace {
// Outlines are filed `widest` beyond their bounds, which is why a search needs only one cell. A
// radius above 0.5 would miss some.
constexpr float cellSize = 0.5f, widest = 0.5f;

// Packs both cell numbers into one key: x = 1.2 and z = -0.3 give 2 above and -1 below. The
// unsigned cast keeps a negative z from spilling into the half of x.
int64_t CellAt(float x, float z) {
    return int64_t(std::floor(x / cellSize)) << 32 | uint32_t(int(std::floor(z / cellSize)));
}

// What is left of an outline above a height, or below it.
std::vector<Vec3> Cut(const std::vector<Vec3>& outline, float height, bool above) {
    // Walks round the sides, keeps the corners on the wanted side and adds a point where a side
    // crosses the height. From y = 0 to 0.64, a cut at 0.16 falls at a quarter of the way.
    std::vector<Vec3> rest;
    for (size_t i = 0; i < outline.size(); i++) {
        const Vec3 from = outline[i], to = outline[(i + 1) % outline.size()];
        if ((from.y > height) == above) rest.push_back(from);
        if ((from.y > height) != (to.y > height))
            rest.push_back(glm::mix(from, to, (height - from.y) / (to.y - from.y)));
    }
    return rest;
}

// Of a convex outline, which may be as thin as a line.
Vec2 NearestPoint(const std::vector<Vec2>& outline, Vec2 point) {
    constexpr float onLine = 1e-6f;
    Vec2 nearest = outline[0];
    // Triangles may turn either way, so a point is inside if it lies on the same side of all
    // edges. An upright triangle is a line from above and has no inside.
    bool isLeft = true, isRight = true;  // of all sides
    for (size_t i = 0; i < outline.size(); i++) {
        const Vec2 from = outline[i], side = outline[(i + 1) % outline.size()] - from, way = point - from;
        const float turn = side.x * way.y - side.y * way.x;
        isLeft &= turn > onLine;
        isRight &= turn < -onLine;
        const float share = glm::dot(way, side) / std::max(glm::dot(side, side), 1e-12f);
        const Vec2 at = from + side * std::clamp(share, 0.f, 1.f);
        if (glm::distance(at, point) < glm::distance(nearest, point)) nearest = at;
    }
    return isLeft || isRight ? point : nearest;
}
}  // namespace

void Obstacles::Add(const Value& shape, const Mat4& place, int owner) { Add(shape, place, owner, -1, "white"); }

// `prop` is the thing that the shape belongs to so far, or -1. A group moved sideways begins a new
// one; one that is only raised stays with its parent's.
void Obstacles::Add(const Value& shape, const Mat4& parent, int owner, int prop, const std::string& inherited) {
    const std::string& kind = shape["s"].Text();
    const std::string colour = shape["col"].Text(inherited);
    const Vec3 at = shape["at"].ToVec3();
    const bool isWhole = kind != "group" || shape["rep"] || shape["copies"];
    if (isWhole ? prop < 0 : at.x != 0 || at.z != 0) {
        const Vec3 there(parent * Vec4(at, 1));
        prop = int(things.size());
        things.push_back({owner, fmt::format("{:.2f}, {:.2f}", there.x, there.z)});
    }
    if (isWhole) {
        std::string& name = things[size_t(prop)].name;
        if (!name.ends_with(')')) name += fmt::format(" ({} {})", colour, kind);
        return AddModel(*MakeModel(shape), parent, prop);
    }
    const Mat4 place = glm::scale(glm::translate(parent, at) * glm::mat4_cast(RotationOf(shape["rot"].ToVec3())),
                                  Vec3(shape["scale"].Float(1)));
    for (const Value& child : shape.List())
        if (child.IsTable()) Add(child, place, owner, prop, colour);
}

void Obstacles::AddModel(const Model& model, const Mat4& place, int thing) {
    const auto& [vertices, indices] = model.mesh;
    for (const Model::Piece& piece : model.pieces) {
        const Mat4 there = place * piece.place;
        const Bounds bounds = piece.bounds.Placed(place);
        if (bounds.max.y <= ankle || bounds.min.y >= head) continue;
        for (uint32_t first = piece.firstIndex; first < piece.firstIndex + piece.indexCount; first += 3) {
            std::vector<Vec3> outline;
            for (uint32_t i = first; i < first + 3; i++)
                outline.push_back(Vec3(there * Vec4(vertices[indices[i]].position, 1)));
            outline = Cut(Cut(outline, ankle, true), head, false);
            if (outline.empty()) continue;
            Bounds reach;
            for (const Vec3 corner : outline) reach.Add(corner);
            Part part{thing, reach.min.y, reach.max.y, {}};
            for (const Vec3 corner : outline) part.outline.emplace_back(corner.x, corner.z);
            reach = reach.Grown(widest);
            // Runs one step past the end, for steps from 0.4 would stop at 0.9 and miss the cell
            // in which a reach to 1.1 ends.
            for (float x = reach.min.x; x < reach.max.x + cellSize; x += cellSize)
                for (float z = reach.min.z; z < reach.max.z + cellSize; z += cellSize)
                    cells[CellAt(x, z)].push_back(int(parts.size()));
            parts.push_back(std::move(part));
        }
    }
}

std::vector<Obstacles::Hit> Obstacles::MetBy(Vec3 point, float lowest, float highest, float radius) const {
    std::vector<Hit> hits;
    const auto cell = cells.find(CellAt(point.x, point.z));
    if (cell == cells.end()) return hits;
    const Vec2 middle(point.x, point.z);
    for (const int index : cell->second) {
        const Part& part = parts[size_t(index)];
        if (part.top <= lowest || part.bottom >= highest) continue;
        const Vec2 at = NearestPoint(part.outline, middle);
        const float depth = radius - glm::distance(at, middle);
        if (depth <= 0) continue;
        auto hit = std::ranges::find(hits, part.thing, &Hit::thing);
        if (hit == hits.end()) hit = hits.insert(hit, {part.thing, {}, 0});
        // A new hit starts with depth 0, so this fills it at once; later parts replace it only if
        // they reach deeper.
        if (depth > hit->depth) *hit = {part.thing, {at.x, part.top, at.y}, depth};
    }
    return hits;
}
