/*
 * Turns a nested description into a Model in one walk. Add goes down the tree, handing place and
 * ink on to the children, and appends triangles, lamps and waters to the model. Triangles collect
 * behind pieceStart until ClosePiece makes them a piece with bounds and a relief of what faces up.
 * Copies are further pieces over the same triangles, so they cost no geometry. A ModelMaker serves
 * for one model, as Make moves the result out of it.
 */
#include "engine/draw/Model.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <stdexcept>

#include "engine/Colour.h"

namespace {
// A piece is closed once it has this many indices.
constexpr size_t pieceSize = 900;

// The names stand in the order of the Pattern enum, as the place in the list becomes the value. A
// new pattern must go to the same place in both.
Pattern PatternNamed(std::string_view name) {
    constexpr std::array<std::string_view, 10> names{"plain", "tile",   "plank", "mosaic", "glow",
                                                     "grass", "stripe", "check", "cobble", "sea"};
    const auto found = std::find(names.begin(), names.end(), name);
    if (found == names.end()) throw std::runtime_error(fmt::format("no pattern \"{}\"", name));
    return Pattern(found - names.begin());
}

int SidesFor(float radius) { return radius < 0.06f ? 6 : radius < 0.16f ? 9 : radius < 0.3f ? 12 : 16; }

// Only tables count as points, so other values in the list are passed over.
std::vector<Vec2> Outline(const Value& shape) {
    std::vector<Vec2> outline;
    for (const Value& point : shape.List())
        if (point.IsTable()) outline.push_back(point.ToVec2());
    if (outline.size() < 2) throw std::runtime_error("an outline needs points");
    return outline;
}

Water::Basin BasinOf(const Value& area) { return {area[0].Float(), area[1].Float(), area[2].Float(), area[3].Float()}; }

class ModelMaker {
public:
    explicit ModelMaker(Vec3 up) : builder(model.mesh), up(up) {}

    Model Make(const Value& description) {
        Add(description, Mat4(1), Ink());
        // The last triangles are mostly fewer than a full piece and would otherwise belong to
        // none.
        ClosePiece();
        // Bounds come from the pieces and not from the vertices, because copies lie elsewhere than
        // the triangles they share.
        for (const Model::Piece& piece : model.pieces) model.bounds.Add(piece.bounds);
        model.mesh.vertices.shrink_to_fit();
        model.mesh.indices.shrink_to_fit();
        model.relief.corners.shrink_to_fit();
        model.relief.indices.shrink_to_fit();
        return std::move(model);
    }

private:
    // Place and ink are taken by value: what a shape changes holds for its children but not for
    // its siblings.
    void Add(const Value& shape, Mat4 place, Ink ink) {
        const std::string& kind = shape["s"].Text();
        if (const Value& colour = shape["col"]) ink.colour = SolidColour(colour.Text());
        if (const Value& pattern = shape["pat"]) ink.pattern = PatternNamed(pattern.Text());
        ink.patternSize = shape["ps"].Float(ink.patternSize);
        // Glow is a pattern by number only and does not make a model patterned.
        model.isPatterned |= ink.pattern != Pattern::Plain && ink.pattern != Pattern::Glow;

        place = glm::translate(place, shape["at"].ToVec3());
        const Mat4 turn = glm::mat4_cast(RotationOf(shape["rot"].ToVec3()));
        if (kind == "ball") place = glm::translate(place, Vec3(0, shape[1].Float(), 0));  // turns about its centre
        // Applied to a point from right to left: scaled, then turned, then moved. A shape's own
        // scale and turn therefore leave its "at" alone, while those of its parents act on it.
        place = glm::scale(place * turn, Vec3(shape["scale"].Float(1)));

        if (!kind.empty() && kind != "group") {
            builder.place = place;
            builder.ink = ink;
            AddShape(kind, shape, glm::length(Vec3(place[0])));
            // Looked at only between shapes, so one shape is never split and a piece may grow
            // beyond 900 indices, which are 300 triangles.
            if (!isCopied && model.mesh.indices.size() - pieceStart >= pieceSize) ClosePiece();
            if (kind == "slab" || kind == "lathe") return;  // their tables are points, not children
        }
        // The length of the place's first column is the scale gathered on the way down, so a lamp
        // of radius 2 in a group scaled by 0.5 reaches 1.
        if (const Value& light = shape["light"])
            model.lamps.push_back(
                {Vec3(place * Vec4(light["at"].ToVec3(), 1)), light["r"].Float(2) * glm::length(Vec3(place[0]))});
        if (const Value& water = shape["water"]) {
            const float height = (place * Vec4(0, water[4].Float(), 0, 1)).y;
            model.waters.push_back({Placed(BasinOf(water), place), height, water["r"].Float()});
            if (const Value& joined = water["joined"]) model.waters.back().joined = Placed(BasinOf(joined), place);
        }
        // AddCopies walks the children itself; going on from here would add them a second time.
        if (const Value& copies = shape["copies"]) return AddCopies(shape, copies, place, ink);
        if (const Value& repeat = shape["rep"]) AddRepeated(repeat, place, ink);
        for (const Value& child : shape.List())
            if (child.IsTable()) Add(child, place, ink);
    }

    // { n, dx, dy, dz, m, dx, dy, dz, child }: n times m copies; the second row may be left out.
    void AddRepeated(const Value& repeat, const Mat4& place, const Ink& ink) {
        // One row has five entries, child included, and two rows have nine. { 3, 1, 0, 0, 2, 0, 0,
        // 2, child } makes six children, at x 0, 1, 2 and z 0, 2. The steps are turned and scaled
        // with the place.
        const bool twoWays = repeat.Size() > 5;
        const Vec3 step(repeat[1].Float(), repeat[2].Float(), repeat[3].Float());
        const Vec3 sideStep = twoWays ? Vec3(repeat[5].Float(), repeat[6].Float(), repeat[7].Float()) : Vec3(0);
        const int sideCount = twoWays ? repeat[4].Int() : 1;
        for (int i = 0; i < repeat[0].Int(); i++)
            for (int j = 0; j < sideCount; j++)
                Add(repeat[repeat.Size() - 1], glm::translate(place, step * float(i) + sideStep * float(j)), ink);
    }

    // The children once, and a piece for each { x, z, turn, scale }.
    void AddCopies(const Value& shape, const Value& copies, const Mat4& place, const Ink& ink) {
        // What came before must not get into the piece that is copied.
        ClosePiece();
        const size_t before = model.pieces.size();
        isCopied = true;
        // Built at the origin, without the place, which each copy's own matrix brings in below.
        for (const Value& child : shape.List())
            if (child.IsTable()) Add(child, Mat4(1), ink);
        isCopied = false;
        ClosePiece();
        // The children made no triangles, so the last piece is not theirs.
        if (model.pieces.size() == before) return;
        const Model::Piece original = model.pieces.back();
        // The original itself is not shown: it serves as a template, and an empty list of copies
        // leaves nothing to draw.
        model.pieces.pop_back();
        for (const Value& copy : copies.List()) {
            const Mat4 there = glm::scale(glm::translate(place, {copy[0].Float(), 0, copy[1].Float()}) *
                                              glm::mat4_cast(RotationOf({0, copy[2].Float(), 0})),
                                          Vec3(copy[3].Float(1)));
            // Keeps the index range and the relief range of the original; only place and bounds
            // differ.
            Model::Piece& piece = model.pieces.emplace_back(original);
            piece.bounds = original.bounds.Placed(there);
            piece.place = there;
        }
    }

    void AddShape(const std::string& kind, const Value& shape, float scale) {
        const std::array<float, 3> size{shape[0].Float(), shape[1].Float(), shape[2].Float()};
        // The size after scaling decides how round a shape gets: radius 0.1 has 9 sides, but 12 in
        // a group scaled by 2. An explicit "sides" goes first.
        const auto sides = [&](float radius) { return shape["sides"].Int(SidesFor(radius * scale)); };
        const float bevel = shape["r"].Float(0.02f);
        if (kind == "box")
            builder.Box({size[0], size[1], size[2]}, bevel);
        else if (kind == "cyl")
            builder.Cylinder(size[0], size[1], size[2], bevel, sides(std::max(size[0], size[1])));
        else if (kind == "cone")
            builder.Cylinder(size[0], 0, size[1], 0, sides(size[0]));
        else if (kind == "ball")
            builder.Ball({size[0], size[1], size[2]}, sides(std::max(size[0], size[2])), shape["to"].Float(180));
        else if (kind == "cap")
            builder.Capsule(size[0], shape["r1"].Float(size[0]), size[1], sides(size[0]));
        else if (kind == "torus")
            builder.Torus(size[0], size[1], sides(size[0]) + 2);
        else if (kind == "plane")
            builder.Plane(size[0], size[1]);
        else if (kind == "slab")
            builder.Slab(Outline(shape), shape["d"].Float(0.1f));
        else if (kind == "lathe")
            builder.Lathe(Outline(shape), sides(0.2f), shape["zs"].Float(1));
        else
            throw std::runtime_error(fmt::format("no shape \"{}\"", kind));
    }

    // Does nothing without new triangles, so it may be called at any boundary. AddRelief reads
    // from pieceStart to the end and has to run before pieceStart moves on.
    void ClosePiece() {
        const auto& [vertices, indices] = model.mesh;
        if (indices.size() == pieceStart) return;
        Bounds bounds;
        for (size_t i = pieceStart; i < indices.size(); i++) bounds.Add(vertices[indices[i]].position);
        model.pieces.push_back({uint32_t(pieceStart), uint32_t(indices.size() - pieceStart), bounds});
        AddRelief(model.pieces.back());
        pieceStart = indices.size();
    }

    void AddRelief(Model::Piece& piece) {
        const auto& [vertices, indices] = model.mesh;
        auto& [corners, above] = model.relief;
        const auto [lowest, highest] = std::minmax_element(indices.begin() + std::ptrdiff_t(pieceStart), indices.end());
        // The table covers just the vertex numbers this piece uses: for vertices 240 to 263 it has
        // 24 entries, and vertex 250 is entry 10. Triangles that share a vertex thus share a
        // corner.
        std::vector<uint32_t> known(*highest - *lowest + 1, UINT32_MAX);  // corners by vertex
        const auto add = [&, first = *lowest](bool isGlowing) {
            for (size_t i = pieceStart; i < indices.size(); i += 3) {
                const Vertex &a = vertices[indices[i]], &b = vertices[indices[i + 1]], &c = vertices[indices[i + 2]];
                const Vec3 normal = glm::cross(b.position - a.position, c.position - a.position);
                // The winding tells which way a triangle looks. Those seen edge-on or from behind
                // are dropped, as are those without area, where both sides are 0. The first
                // corner's pattern speaks for all three, since a shape has one ink.
                if ((a.pattern == uint8_t(Pattern::Glow)) != isGlowing ||
                    glm::dot(normal, up) <= 0.001f * glm::length(normal))
                    continue;
                for (size_t k = i; k < i + 3; k++) {
                    uint32_t& corner = known[indices[k] - first];
                    if (corner == UINT32_MAX) {
                        corner = uint32_t(corners.size());
                        corners.push_back(vertices[indices[k]].position);
                    }
                    above.push_back(corner);
                }
            }
        };
        piece.firstAbove = uint32_t(above.size());
        // Two passes put what glows last, so firstGlowing alone parts the range in two.
        add(false);
        piece.firstGlowing = uint32_t(above.size());
        add(true);
        piece.endAbove = uint32_t(above.size());
    }

    // Must stay ahead of the builder, which takes a reference to the mesh when it is constructed.
    Model model;
    MeshBuilder builder;
    Vec3 up;
    size_t pieceStart = 0;
    bool isCopied = false;  // what is made now is one piece, whatever its size
};
}  // namespace

// Sorts the edges anew, as a turn may swap them: {1, 2, 3, 4} after a half turn is {-3, -4, -1,
// -2}. Only two opposite corners are moved, so the result fits for quarter turns.
Water::Basin Placed(Water::Basin basin, const Mat4& place) {
    const Vec3 a(place * Vec4(basin.x, 0, basin.y, 1)), b(place * Vec4(basin.z, 0, basin.w, 1));
    return {std::min(a.x, b.x), std::min(a.z, b.z), std::max(a.x, b.x), std::max(a.z, b.z)};
}

ModelRef MakeModel(const Value& description, Vec3 up) {
    return std::make_shared<const Model>(ModelMaker(up).Make(description));
}
