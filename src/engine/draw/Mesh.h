#pragma once
#include <cstdint>
#include <vector>

#include "engine/Vec.h"

// How a surface is painted; the scene shaders know these numbers.
enum class Pattern : uint8_t { Plain, Tile, Plank, Mosaic, Glow, Grass, Stripe, Check, Cobble, Sea };

// How light falls on what moves, as the game's decorations use it; the scene shaders know these numbers too.
enum class SurfaceLook { Solid, SeeThrough, Emissive, Pure };

// A corner of a triangle, as the scene shaders read it.
struct Vertex {
    Vec3 position;
    int8_t normal[3];
    int8_t patternSize;  // world units x 50
    uint8_t colour[3];
    uint8_t pattern;
};

// Triangles of one model.
struct Mesh {
    std::vector<Vertex> vertices;
    std::vector<uint32_t> indices;
};

// What the next shapes of a MeshBuilder are painted with.
struct Ink {
    Vec3 colour{1};
    Pattern pattern = Pattern::Plain;
    float patternSize = 0.5f;
};

// Adds shapes to a mesh: each stands on `at`, the middle of its underside, in the current place and ink.
class MeshBuilder {
public:
    explicit MeshBuilder(Mesh& mesh) : mesh(mesh) {}

    Mat4 place{1};
    Ink ink;

    void Box(Vec3 size, float bevel);
    void Cylinder(float bottomRadius, float topRadius, float height, float bevel, int sides);
    void Ball(Vec3 radii, int sides, float toDegrees);  // from the top down to the angle: 90 is a dome
    void Capsule(float topRadius, float bottomRadius, float height, int sides);
    void Torus(float radius, float thickness, int sides);
    void Plane(float width, float depth);
    void Slab(const std::vector<Vec2>& outline, float depth);               // convex, counter-clockwise in x and y
    void Lathe(const std::vector<Vec2>& outline, int sides, float zScale);  // radius and height, from top to bottom

private:
    struct ProfilePoint {
        Vec2 position;
        Vec2 normal;
    };
    void AddVertex(Vec3 position, Vec3 normal);
    void AddTriangle(uint32_t a, uint32_t b, uint32_t c) { mesh.indices.insert(mesh.indices.end(), {a, b, c}); }
    void Turn(const std::vector<ProfilePoint>& profile, int sides, Vec3 scale = Vec3(1));

    Mesh& mesh;
};
