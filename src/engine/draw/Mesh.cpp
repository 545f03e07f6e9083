/*
 * Builds simple solids from triangles and appends them to one mesh, so each shape counts its
 * indices from the vertices that were there before it. The round shapes only make a profile, a
 * line of points with normals, which Turn sweeps about the y axis; boxes, planes and slabs set
 * their own corners. Vertices pass through AddVertex, which applies the current place and ink, so
 * both must be set before a shape is called. Triangles are wound counter-clockwise as seen from
 * outside, and the relief in Model.cpp relies on that.
 */
#include "engine/draw/Mesh.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <glm/gtc/constants.hpp>

// The normal may have any length but zero. It is turned by the place without an inverse transpose,
// which is right as long as the place scales all axes alike. Pattern sizes are kept in steps of
// 0.02 and end at 2.54, since 127 is the most the byte holds.
void MeshBuilder::AddVertex(Vec3 position, Vec3 normal) {
    Vertex vertex;
    vertex.position = Vec3(place * Vec4(position, 1));
    normal = glm::normalize(glm::mat3(place) * normal);
    for (int i = 0; i < 3; i++) vertex.normal[i] = int8_t(std::lround(normal[i] * 127));
    vertex.patternSize = int8_t(std::clamp(ink.patternSize * 50, 0.f, 127.f));
    for (int i = 0; i < 3; i++) vertex.colour[i] = uint8_t(std::lround(std::clamp(ink.colour[i], 0.f, 1.f) * 255));
    vertex.pattern = uint8_t(ink.pattern);
    mesh.vertices.push_back(vertex);
}

// Each corner has one vertex for each of its three faces, with the normal of that face. The bevel joins them, so it
// shades round while the faces stay flat. The underside is never seen and left out.
void MeshBuilder::Box(Vec3 size, float bevel) {
    const Vec3 half = size * 0.5f;
    // Some of each face is left however large the bevel: a size of 0.1 with a bevel of 0.2 has a
    // half of 0.05 and gets 0.049.
    bevel = std::min({bevel, half.x * 0.98f, half.y * 0.98f, half.z * 0.98f});
    const uint32_t base = uint32_t(mesh.vertices.size());
    std::array<Vec3, 24> points;
    for (int corner = 0; corner < 8; corner++) {
        const Vec3 side((corner & 1) ? 1 : -1, (corner & 2) ? 1 : -1, (corner & 4) ? 1 : -1);
        for (int axis = 0; axis < 3; axis++) {
            // Steeper than the camera looks down, or the far bevel shows as dark dots.
            Vec3 point = half - Vec3(axis == 1 ? 0.85f * bevel : bevel);
            point[axis] = half[axis];
            // The lower corners keep their full height, so the walls reach the ground without a
            // bevel.
            if (side.y < 0) point.y = half.y;
            Vec3 normal(0);
            normal[axis] = side[axis];
            points[size_t(corner * 3 + axis)] = point * side;
            AddVertex(point * side + Vec3(0, half.y, 0), normal);
        }
    }
    const auto triangle = [&](int a, int b, int c) {
        const Vec3 &p = points[size_t(a)], &q = points[size_t(b)], &r = points[size_t(c)];
        // The points lie around the centre of the box, so a triangle whose normal looks towards
        // the centre is wound the wrong way and is turned round. Callers need not mind the order.
        if (glm::dot(glm::cross(q - p, r - p), p + q + r) < 0) std::swap(b, c);
        AddTriangle(base + uint32_t(a), base + uint32_t(b), base + uint32_t(c));
    };
    const auto quad = [&](int a, int b, int c, int d) { triangle(a, b, c), triangle(a, c, d); };

    for (int axis = 0; axis < 3; axis++) {
        // Bits 1, 2 and 4 of a corner tell its side in x, y and z. For axis 0 the face runs
        // through corners 0, 2, 6 and 4, and corner * 3 + axis picks the vertex with that face's
        // normal.
        const int one = 1 << axis, u = 1 << (axis + 1) % 3, v = 1 << (axis + 2) % 3;
        for (const int side : {0, one})
            if (axis != 1 || side)
                quad(side * 3 + axis, (side | u) * 3 + axis, (side | u | v) * 3 + axis, (side | v) * 3 + axis);
    }
    if (bevel < 0.001f) return;
    for (int along = 0; along < 3; along++) {
        const int first = (along + 1) % 3, second = (along + 2) % 3, end = 1 << along;
        for (const int corner : {0, 1 << first, 1 << second, (1 << first) | (1 << second)}) {
            // Bit 2 is set at the top: the four edges around the underside get no strip, which
            // leaves eight.
            if (along != 1 && !(corner & 2)) continue;
            quad(corner * 3 + first, (corner | end) * 3 + first, (corner | end) * 3 + second, corner * 3 + second);
        }
    }
    for (const int corner : {2, 3, 6, 7}) triangle(corner * 3, corner * 3 + 1, corner * 3 + 2);
}

// The profile must run from top to bottom, or the triangles face inwards. The last column repeats
// the first to close the ring: 6 sides and 4 points give 7 * 4 vertices. Dividing the normals by
// the scale keeps them upright on a stretched surface; AddVertex restores their length.
void MeshBuilder::Turn(const std::vector<ProfilePoint>& profile, int sides, Vec3 scale) {
    const uint32_t base = uint32_t(mesh.vertices.size()), count = uint32_t(profile.size());
    for (int side = 0; side <= sides; side++) {
        const float angle = float(side) * glm::two_pi<float>() / float(sides), c = std::cos(angle), s = std::sin(angle);
        for (const auto& [position, normal] : profile)
            AddVertex(Vec3(position.x * c, position.y, position.x * s) * scale,
                      Vec3(normal.x * c, normal.y, normal.x * s) / scale);
    }
    for (uint32_t side = 0; side < uint32_t(sides); side++) {
        for (uint32_t i = 0; i + 1 < count; i++) {
            const uint32_t a = base + side * count + i, next = a + count;
            // On the axis the points of neighbouring columns coincide, so one of the two triangles
            // has no area and is left out.
            if (profile[i].position.x > 1e-4f) AddTriangle(a, next, a + 1);
            if (profile[i + 1].position.x > 1e-4f) AddTriangle(a + 1, next, next + 1);
        }
    }
}

void MeshBuilder::Cylinder(float bottomRadius, float topRadius, float height, float bevel, int sides) {
    bevel = std::min({bevel, topRadius * 0.9f, height * 0.45f});
    // The wall's normal tilts up as the wall leans in: radii 0.3 and 0.1 over a height of 0.4 give
    // (1, 0.5) before normalizing.
    const Vec2 normal = glm::normalize(Vec2(1, (bottomRadius - topRadius) / height));
    std::vector<ProfilePoint> profile;
    if (topRadius > 0.003f)
        profile = {{{0, height}, {0, 1}}, {{topRadius - bevel, height}, {0, 1}}, {{topRadius, height - bevel}, normal}};
    else
        profile = {{{0, height}, normal}};
    profile.push_back({{bottomRadius, 0}, normal});
    Turn(profile, sides);
}

void MeshBuilder::Ball(Vec3 radii, int sides, float toDegrees) {
    // Rings follow the share of the ball that is made: 16 sides give 10 rings for a whole ball and
    // 5 for a dome. The centre is the origin of the place, so the caller has to lift the ball.
    const int rings = std::max(4, int(float(sides) * 0.6f * toDegrees / 180 + 0.5f));
    std::vector<ProfilePoint> profile;
    for (int ring = 0; ring <= rings; ring++) {
        const float angle = glm::radians(toDegrees * float(ring) / float(rings));
        const Vec2 point(std::sin(angle), std::cos(angle));
        profile.push_back({point, point});
    }
    Turn(profile, sides, radii);
}

void MeshBuilder::Capsule(float topRadius, float bottomRadius, float height, int sides) {
    std::vector<ProfilePoint> profile;
    for (const bool top : {true, false}) {
        // Each end is a quarter circle in two steps. Turn also joins the last point of the upper
        // one to the first of the lower one, and that strip is the body.
        const float radius = top ? topRadius : bottomRadius, centre = top ? height - radius : radius;
        for (int ring = 0; ring <= 2; ring++) {
            const float angle = glm::half_pi<float>() * (float(ring) / 2 + (top ? 0 : 1));
            const Vec2 normal(std::sin(angle), std::cos(angle));
            profile.push_back({Vec2(0, centre) + radius * normal, normal});
        }
    }
    Turn(profile, sides);
}

void MeshBuilder::Torus(float radius, float thickness, int sides) {
    constexpr int rings = 5;
    std::vector<ProfilePoint> profile;
    for (int ring = 0; ring <= rings; ring++) {
        const float angle = glm::two_pi<float>() * float(ring) / rings;
        const Vec2 normal(std::sin(angle), std::cos(angle));
        // The ring's middle lies one thickness up, so it rests on the ground; the outer radius is
        // radius + thickness.
        profile.push_back({Vec2(radius, thickness) + thickness * normal, normal});
    }
    Turn(profile, sides);
}

void MeshBuilder::Plane(float width, float depth) {
    const uint32_t base = uint32_t(mesh.vertices.size());
    for (const Vec2 corner : {Vec2(-0.5f, -0.5f), Vec2(0.5f, -0.5f), Vec2(-0.5f, 0.5f), Vec2(0.5f, 0.5f)})
        AddVertex({corner.x * width, 0, corner.y * depth}, {0, 1, 0});
    AddTriangle(base, base + 2, base + 1);
    AddTriangle(base + 1, base + 2, base + 3);
}

void MeshBuilder::Slab(const std::vector<Vec2>& outline, float depth) {
    const uint32_t count = uint32_t(outline.size());
    for (const float side : {-1.f, 1.f}) {
        const uint32_t base = uint32_t(mesh.vertices.size());
        for (const Vec2 point : outline) AddVertex(Vec3(point, side * depth / 2), {0, 0, side});
        // A fan from the first point, which covers the outline only if it is convex. The back is
        // wound the other way round.
        for (uint32_t i = 1; i + 1 < count; i++)
            side > 0 ? AddTriangle(base, base + i, base + i + 1) : AddTriangle(base, base + i + 1, base + i);
    }
    for (uint32_t i = 0; i < count; i++) {
        const Vec2 from = outline[i], to = outline[(i + 1) % count];
        // Points outwards only for a counter-clockwise outline: from (0, 0) to (1, 0) it is (0,
        // -1), downwards.
        const Vec3 normal(to.y - from.y, from.x - to.x, 0);
        const uint32_t base = uint32_t(mesh.vertices.size());
        AddVertex(Vec3(from, -depth / 2), normal);
        AddVertex(Vec3(to, -depth / 2), normal);
        AddVertex(Vec3(to, depth / 2), normal);
        AddVertex(Vec3(from, depth / 2), normal);
        AddTriangle(base, base + 1, base + 2);
        AddTriangle(base, base + 2, base + 3);
    }
}

void MeshBuilder::Lathe(const std::vector<Vec2>& outline, int sides, float zScale) {
    std::vector<ProfilePoint> profile;
    for (size_t i = 0; i < outline.size(); i++) {
        const Vec2 along = outline[std::min(i + 1, outline.size() - 1)] - outline[i ? i - 1 : 0];
        // Across the line between both neighbours, so the surface shades round; these must not
        // coincide. On the axis it is straight up for the first point and straight down for
        // others.
        const Vec2 normal = outline[i].x == 0 ? Vec2(0, i == 0 ? 1 : -1) : glm::normalize(Vec2(-along.y, along.x));
        profile.push_back({outline[i], normal});
    }
    Turn(profile, sides, {1, 1, zScale});
}
