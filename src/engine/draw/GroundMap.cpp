/*
 * Keeps a map of the ground from above: heights in memory, and a texture of how open the sky is
 * and how much light lamps give. Fit lays it out, Update marks blocks as stale, and repeated calls
 * of Provide renew those in sight, heights in one call and light in a later one. RaiseHeights
 * draws the triangles of still models into the heights and has FindQuietBlocks note where nothing
 * stands in the way; Light then looks around from each texel, and Upload fills the texture.
 * SunReach, LampLight and Height answer for single points without reading the texture.
 */
#include "engine/draw/GroundMap.h"

#include <array>
#include <cmath>
#include <new>
#include <utility>

#include "engine/draw/Mood.h"
#include "engine/draw/Parallel.h"
#include "engine/Rect.h"

namespace {
constexpr float finestCell = 0.05f;  // world units a texel
// At the finest cell this is enough for 5000 square units; a stage of 100 by 100 gets cells of
// about 0.07.
constexpr float mostTexels = 2e6f;   // larger stages get a coarser map
// The farthest look goes about 22 texels and the farthest step towards the sun 50, both at the
// finest cell. Offsets are added to a plain index without a check, so a longer reach needs a wider
// border.
constexpr int border = 54;           // texels around everything, so that no look leaves the map
constexpr float cornerReach = 1.3f;  // so far away things still darken the ground
constexpr float roofHeight = 1.25f;  // daylight comes in under what hangs higher
constexpr float bulbHeight = 0.9f;   // glowing things above it hang in the air

// FindQuietBlocks uses the same 0.05 to call a block open, so the two belong together.
constexpr float floorHeight = 0.05f;

// Where one texel looks for things that hide the sky: 12 directions, each in 8 steps.
struct Look {
    int offset;
    float distanceSquared;
    float weightSquared;

    // How much of the sky something hides that stands there and is so much higher, squared.
    float HiddenSquared(float height) const {
        // This is the squared sine of the angle at which the thing rises, times the weight: 0.3
        // high at a distance of 0.4 gives 0.09 / 0.25 = 0.36, so 0.6 once the root is drawn.
        // Whatever is lower than the viewer hides nothing.
        height = std::clamp(height, 0.f, 1.2f);
        const float squared = height * height;
        return squared / (squared + distanceSquared) * weightSquared;
    }
};
// The turns are five slightly rotated sets of the same directions, which neighbouring texels take
// by turns.
constexpr int directions = 12, steps = 8, turns = 5;
using Looks = std::array<std::array<std::array<Look, steps>, directions>, turns>;

// The offsets hold only for this map width and cell, as they are steps in the flat heights array.
Looks AllLooks(int mapWidth, float cell) {
    Looks looks;
    for (int turn = 0; turn < turns; turn++) {
        for (int direction = 0; direction < directions; direction++) {
            const float angle = (float(direction) + 0.37f * float(turn) / turns) * glm::radians(360.f / directions);
            // Counted in finest cells, r grows from 1.6 to about 21.6, so from 0.08 to 1.08 world
            // units, and the weight falls from 0.95 to 0.37. On a coarser map the distances stay
            // and only the texels get fewer.
            float r = 1.6f;
            for (Look& look : looks[size_t(turn)][size_t(direction)]) {
                const float units = r * finestCell, texels = units / cell;
                const int x = int(std::floor(0.5f + std::cos(angle) * texels));
                const int z = int(std::floor(0.5f + std::sin(angle) * texels));
                look = {z * mapWidth + x, units * units, (1 - r / 34) * (1 - r / 34)};
                r *= 1.45f;
            }
        }
    }
    return looks;
}

constexpr float heightSteps = 1000;  // a world unit
// A height of 1.25 is stored as 1250. What lies below the ground becomes 0, and 65.535 units are
// the most that fit.
uint16_t Steps(float height) { return uint16_t(std::clamp(height * heightSteps, 0.f, 65535.f)); }

// Twice the area, in square texels; negative when the triangle looks down.
constexpr float leastArea = 1e-4f;
// This is the y of the cross product of two sides. Sides of 2 along z and 2 along x, in this
// order, give 4 for a triangle of area 2; swapped they give -4.
float AreaFromAbove(const std::array<Vec3, 3>& triangle) {
    const Vec3 toB = triangle[1] - triangle[0], toC = triangle[2] - triangle[0];
    return toB.z * toC.x - toB.x * toC.z;
}
}  // namespace

void GroundMap::Fit(const Bounds& bounds) {
    const Vec3 size = bounds.max - bounds.min;
    // The cell must be known before the border is added, as the border is counted in texels.
    cell = std::max(finestCell, std::sqrt(size.x * size.z / mostTexels));
    const Bounds around = bounds.Grown((border + 2) * cell);
    corner = Vec2(around.min.x, around.min.z);
    width = std::max(1, int((around.max.x - around.min.x) / cell));
    depth = std::max(1, int((around.max.z - around.min.z) / cell));
    // The system gives memory only for those parts that are ever looked at.
    heights.reset(static_cast<uint16_t*>(std::calloc(size_t(width) * size_t(depth), sizeof(uint16_t))));
    if (!heights) throw std::bad_alloc();
    towardsSun.clear();
    // Divided by its length on the ground, the direction moves one unit across for each unit of r,
    // and its y is the climb on the way.
    const Vec3 sun = SunDirection() / glm::length(Vec2(SunDirection().x, SunDirection().z));
    // Each of the 25 steps stores where to look and how high something must be there to block the
    // sun, seen from 0.5 above the ground. With a climb of 1, a thing one unit away must be higher
    // than 1.5.
    for (float r = 0.1f; r < 2.55f; r += 0.1f)
        towardsSun.push_back(
            {int(std::lround(sun.z * r / cell)) * width + int(std::lround(sun.x * r / cell)), Steps(0.5f + sun.y * r)});
    // Rounded up, so that a last block cut off by the map's edge counts too.
    blocksAcross = (width + blockSize - 1) / blockSize;
    blocksDeep = (depth + blockSize - 1) / blockSize;
    blocks.assign(size_t(blocksAcross * blocksDeep), {});
    texture.emplace(GlTexture::Kind::Colour, width, depth, GL_LINEAR, GL_CLAMP_TO_EDGE);
    texture->Bind(0);
    // Light never writes to the border, so it is filled once here: open sky and no lamps. As the
    // texture clamps to its edge, everything outside the map reads the same. The buffer is large
    // enough for the longer of the strips.
    const std::vector<Texel> open(size_t(std::max(width, depth) * border), {255, 0, 255, 0});
    const auto leaveOpen = [&](int x, int z, int across, int deep) {
        glTexSubImage2D(GL_TEXTURE_2D, 0, x, z, across, deep, GL_RGBA, GL_UNSIGNED_BYTE, open.data());
    };
    leaveOpen(0, 0, width, border), leaveOpen(0, depth - border, width, border);
    leaveOpen(0, 0, border, depth), leaveOpen(width - border, 0, border, depth);
}

GroundMap::Patch GroundMap::PatchOf(const Bounds& bounds, float margin) const {
    // The clamp comes before the cast, because turning a float that does not fit into an int is
    // undefined. Patches end one past their last texel, hence the + 1 below.
    const auto texel = [this](float from, float to) { return int(std::clamp((to - from) / cell, -1e6f, 1e6f)); };
    return {std::max(0, texel(corner.x, bounds.min.x - margin)), std::max(0, texel(corner.y, bounds.min.z - margin)),
            std::min(width, texel(corner.x, bounds.max.x + margin) + 1),
            std::min(depth, texel(corner.y, bounds.max.z + margin) + 1)};
}

template <class Visit>
void GroundMap::ForEachBlock(const Patch& rect, const Visit& visit) {
    // Blocks that are only touched are visited as a whole.
    for (int z = rect.z0 / blockSize; z * blockSize < rect.z1; z++)
        for (int x = rect.x0 / blockSize; x * blockSize < rect.x1; x++)
            visit(x, z, blocks[size_t(z * blocksAcross + x)]);
}

void GroundMap::Update(const Bounds& changed) {
    // Nothing is worked out here; the next calls of Provide or ProvideHeights find the marks.
    // Light goes stale farther out than heights, since a changed thing also darkens the ground
    // around it.
    ForEachBlock(PatchOf(changed, 0), [](int, int, Block& block) { block.isRaised = false; });
    // Shade on bathers reaches so far.
    ForEachBlock(PatchOf(changed, 2 * cornerReach), [](int, int, Block& block) { block.isLit = false; });
}

GroundMap::Patch GroundMap::Missing(const Patch& wanted, bool Block::*known) {
    // It starts inside out, so it stays empty when no block is missing. The result is one
    // rectangle around all missing blocks and can include known ones between them, which are then
    // simply done again.
    Patch missing{width, depth, 0, 0};
    ForEachBlock(wanted, [&](int x, int z, const Block& block) {
        if (block.*known) return;
        missing = {std::min(missing.x0, x * blockSize), std::min(missing.z0, z * blockSize),
                   std::max(missing.x1, std::min(width, (x + 1) * blockSize)),
                   std::max(missing.z1, std::min(depth, (z + 1) * blockSize))};
    });
    return missing;
}

GroundMap::Patch GroundMap::TakeMissing(const Patch& wanted, bool Block::*known) {
    const Patch missing = Missing(wanted, known);
    // The blocks count as known from here on, before any work is done, so the caller must work
    // through the returned patch at once.
    ForEachBlock(wanted, [&](int, int, Block& block) { block.*known = true; });
    return missing;
}

bool GroundMap::Provide(const std::vector<Still>& stills, const Bounds& seen) {
    const Patch wanted = PatchOf(seen, 0);
    // Only asked, not taken: if heights have to come first, the light must still be missing at the
    // next call.
    Patch missing = Missing(wanted, &Block::isLit);
    if (missing.IsEmpty()) return false;
    // FindQuietBlocks judges a block by neighbours up to two blocks away, so their heights must be
    // there before the light is worked out.
    constexpr int reach = 2 * blockSize;
    const Patch low = TakeMissing({std::max(0, missing.x0 - reach), std::max(0, missing.z0 - reach),
                                   std::min(width, missing.x1 + reach), std::min(depth, missing.z1 + reach)},
                                  &Block::isRaised);
    // One call does one of the two jobs, which spreads the work; true means that something was
    // done and the caller should ask again.
    if (!low.IsEmpty()) {
        RaiseHeights(stills, low);
        return true;
    }
    // Blocks in the border are marked as well, although the cut below leaves them out; otherwise
    // they would be missing forever.
    TakeMissing(wanted, &Block::isLit);
    missing = {std::max(missing.x0, border), std::max(missing.z0, border), std::min(missing.x1, width - border),
               std::min(missing.z1, depth - border)};
    if (!missing.IsEmpty()) Light(missing);
    return true;
}

bool GroundMap::ProvideHeights(const std::vector<Still>& stills) {
    // Each call raises at most one row of blocks, the first that lacks any, and false means that
    // the whole map is done.
    for (int z = 0; z < depth; z += blockSize) {
        const Patch missing = TakeMissing({0, z, width, std::min(depth, z + blockSize)}, &Block::isRaised);
        if (missing.IsEmpty()) continue;
        RaiseHeights(stills, missing);
        return true;
    }
    return false;
}

void GroundMap::RaiseHeights(const std::vector<Still>& stills, const Patch& rect) {
    if (rect.IsEmpty()) return;
    const Rect place{corner + Vec2(rect.x0, rect.z0) * cell, corner + Vec2(rect.x1, rect.z1) * cell};
    const auto isInPlace = [&](const Bounds& bounds) {
        return bounds.max.y >= 0.02f && place.Meets({{bounds.min.x, bounds.min.z}, {bounds.max.x, bounds.max.z}});
    };
    struct Part {
        const Still* still;
        const Model::Piece* piece;
        std::vector<std::array<Vec3, 3>> triangles;  // x and z in texels
    };
    std::vector<Part> parts;
    for (const Still& still : stills)
        if (isInPlace(still.bounds))
            for (const Model::Piece& piece : still.model->pieces)
                if (isInPlace(piece.bounds.Placed(still.place))) parts.push_back({&still, &piece, {}});

    // Each part is filled by one worker alone, so the lists need no lock.
    InParallel(0, int(parts.size()), 4, [&](int first, int last) {
        for (int i = first; i < last; i++) {
            auto& [still, piece, triangles] = parts[size_t(i)];
            const auto& [corners, indices] = still->model->relief;
            const Mat4 place = still->place * piece->place;
            triangles.reserve((piece->endAbove - piece->firstAbove) / 3);
            for (uint32_t k = piece->firstAbove; k < piece->endAbove; k += 3) {
                std::array<Vec3, 3> points;
                for (uint32_t j = 0; j < 3; j++) points[j] = Vec3(place * Vec4(corners[indices[k + j]], 1));
                if (std::max({points[0].y, points[1].y, points[2].y}) < 0.02f) continue;
                // The first corner decides for the whole glowing triangle.
                if (k >= piece->firstGlowing && points[0].y > bulbHeight) continue;
                // Only triangles wholly above the roof height are dropped; one that reaches below
                // it still counts.
                if (std::min({points[0].y, points[1].y, points[2].y}) > roofHeight) continue;
                for (Vec3& point : points) point = {(point.x - corner.x) / cell, point.y, (point.z - corner.y) / cell};
                // The limit above zero also drops upright triangles, whose area from above is
                // nothing and by which Raise would divide.
                if (AreaFromAbove(points) > leastArea) triangles.push_back(points);  // it does not look down
            }
        }
    });
    const int slice = std::max(16, (rect.z1 - rect.z0) / 32 + 1);
    // Each worker clears and raises only its own rows, so no two write to the same texel. 1000
    // rows make slices of 32, and short patches keep at least 16 rows a slice.
    InParallel(rect.z0, rect.z1, slice, [&](int firstRow, int lastRow) {
        // Zeros are left alone, so that ground where nothing ever stood is not written to.
        for (int z = firstRow; z < lastRow; z++)
            for (int x = rect.x0; x < rect.x1; x++)
                if (uint16_t& height = heights[size_t(z * width + x)]) height = 0;
        for (const Part& part : parts)
            for (const auto& triangle : part.triangles) Raise(triangle, {rect.x0, firstRow, rect.x1, lastRow});
    });
    FindQuietBlocks(rect);
}

void GroundMap::Raise(const std::array<Vec3, 3>& triangle, const Patch& rect) {
    const auto& [a, b, c] = triangle;
    const int z0 = std::max(rect.z0, int(std::min({a.z, b.z, c.z}))),
              z1 = std::min(rect.z1 - 1, int(std::max({a.z, b.z, c.z})));
    // Every slice gets all triangles, so those that miss its rows should leave early.
    if (z0 > z1) return;
    const int x0 = std::max(rect.x0, int(std::min({a.x, b.x, c.x}))),
              x1 = std::min(rect.x1 - 1, int(std::max({a.x, b.x, c.x})));
    const Vec3 toB = b - a, toC = c - a;
    // The sign is turned to fit the formulas for u and v, which say how far the texel's centre
    // lies along the two sides from a. With sides of 4 along x and z, a centre at 1.5 and 0.5
    // gives u 0.375 and v 0.125: inside.
    const float area = -AreaFromAbove(triangle);
    for (int z = z0; z <= z1; z++) {
        for (int x = x0; x <= x1; x++) {
            const float dx = float(x) + 0.5f - a.x, dz = float(z) + 0.5f - a.z;
            const float u = (dx * toC.z - dz * toC.x) / area, v = (toB.x * dz - toB.z * dx) / area;
            // The slack of a hundredth keeps seams between neighbouring triangles closed.
            if (u < -0.01f || v < -0.01f || u + v > 1.01f) continue;
            uint16_t& height = heights[size_t(z * width + x)];
            // The highest surface wins, so the order of the triangles does not matter.
            height = std::max(height, Steps(a.y + toB.y * u + toC.y * v));
        }
    }
}

// Most of a meadow needs no look around at all.
void GroundMap::FindQuietBlocks(const Patch& raised) {
    constexpr int reach = 2;  // in blocks
    const int x0 = raised.x0 / blockSize, x1 = (raised.x1 - 1) / blockSize;
    const int z0 = raised.z0 / blockSize, z1 = (raised.z1 - 1) / blockSize;
    for (int z = z0; z <= z1; z++)
        for (int x = x0; x <= x1; x++) blocks[size_t(z * blocksAcross + x)].highest = 0;
    for (int z = z0 * blockSize; z < std::min(depth, (z1 + 1) * blockSize); z++) {
        Block* row = &blocks[size_t(z / blockSize * blocksAcross)];
        for (int x = x0 * blockSize; x < std::min(width, (x1 + 1) * blockSize); x++)
            row[x / blockSize].highest =
                std::max(row[x / blockSize].highest, float(heights[size_t(z * width + x)]) / heightSteps);
    }
    // Blocks around the patch are judged again too, as the new heights lie within their reach.
    for (int z = std::max(0, z0 - reach); z <= std::min(blocksDeep - 1, z1 + reach); z++) {
        for (int x = std::max(0, x0 - reach); x <= std::min(blocksAcross - 1, x1 + reach); x++) {
            Block& block = blocks[size_t(z * blocksAcross + x)];
            block.isSunny = block.isOpen = true;
            for (int j = std::max(0, z - reach); j <= std::min(blocksDeep - 1, z + reach); j++) {
                for (int i = std::max(0, x - reach); i <= std::min(blocksAcross - 1, x + reach); i++) {
                    const Block& near = blocks[size_t(j * blocksAcross + i)];
                    // A block without known heights counts as being in the way, so nothing is
                    // called sunny or open too early. Above 0.5 matters for the sun, as its steps
                    // start there; for openness only the directly adjoining blocks count.
                    if (!near.isRaised || near.highest > 0.5f) block.isSunny = false;
                    if ((!near.isRaised || near.highest > 0.05f) && std::abs(i - x) < 2 && std::abs(j - z) < 2)
                        block.isOpen = false;
                }
            }
        }
    }
}

uint8_t GroundMap::LampLightAt(int x, int z, const std::vector<Lamp>& near) const {
    const float height = float(heights[size_t(z * width + x)]) / heightSteps + 0.01f;
    const Vec3 point(corner.x + (float(x) + 0.5f) * cell, height, corner.y + (float(z) + 0.5f) * cell);
    float light = 0;
    for (const Lamp& lamp : near) {
        Vec3 offset = lamp.position - point;
        // Halving the height lets a lamp that hangs high light a wider piece of ground.
        offset.y *= 0.5f;
        const float share = glm::dot(offset, offset) / (lamp.radius * lamp.radius);
        if (share < 1) light += (1 - share) * (1 - share);
    }
    // The curve keeps several lamps from overflowing: one at its very centre gives 174 of 255, two
    // together 229.
    return light > 0 ? ByteOf(1 - std::exp(-1.15f * light)) : uint8_t(0);
}

void GroundMap::Light(const Patch& rect) {
    // The patch must keep clear of the border, as Provide sees to; the looks and the extra texels
    // would otherwise leave the map.
    const Looks looks = AllLooks(width, cell);
    // One texel more on each side, for Upload.
    const int across = rect.x1 - rect.x0 + 2;
    std::vector<Texel> texels(size_t(across * (rect.z1 - rect.z0 + 2)));

    InParallel(rect.z0 - 1, rect.z1 + 1, 8, [&](int firstRow, int lastRow) {
        std::vector<Lamp> near;
        for (int x = rect.x0 - 1; x <= rect.x1; x++) {
            // The lamps are sorted out anew for every blockSize columns, starting with the first.
            // A lamp left out is at least its radius away and would add nothing.
            if ((x - rect.x0 + 1) % blockSize == 0) {
                near.clear();
                for (const Lamp& lamp : lamps) {
                    const Vec2 at = (Vec2(lamp.position.x, lamp.position.z) - corner) / cell;
                    const Rect lit{at - lamp.radius / cell, at + lamp.radius / cell};
                    if (lit.Meets({{x, firstRow}, {x + blockSize, lastRow}})) near.push_back(lamp);
                }
            }
            for (int z = firstRow; z < lastRow; z++) {
                float hiddenFloor = 0, hiddenTop = 0;
                if (!BlockAt(x, z).isOpen) {
                    const uint16_t* here = &heights[size_t(z * width + x)];
                    const float height = float(*here) / heightSteps + 0.01f;
                    // Starting at the lower of the two heights lets one walk serve both the floor
                    // and the top of what stands here.
                    const uint16_t lowest = Steps(std::min(height, floorHeight));
                    // Along a row five neighbours use five different turns, so the few directions
                    // show as fine grain rather than bands, and Upload smooths that for the floor.
                    for (const auto& direction : looks[size_t((x * 7 + z * 13) % turns)]) {
                        float floor = 0, top = 0;
                        uint16_t highest = lowest;
                        for (const Look& look : direction) {
                            const uint16_t steps = here[look.offset];
                            if (steps <= highest) continue;  // hidden by what is nearer
                            highest = steps;
                            const float there = float(steps) / heightSteps;
                            floor = std::max(floor, look.HiddenSquared(there - floorHeight));
                            top = std::max(top, look.HiddenSquared(there - height));
                        }
                        // The root is drawn once for each direction instead of at each step, as
                        // the largest square belongs to the largest value.
                        hiddenFloor += std::sqrt(floor);
                        hiddenTop += std::sqrt(top);
                    }
                }
                texels[size_t((z - rect.z0 + 1) * across + x - rect.x0 + 1)] = {ByteOf(1 - hiddenFloor / directions),
                                                                                LampLightAt(x, z, near),
                                                                                ByteOf(1 - hiddenTop / directions), 0};
            }
        }
    });
    Upload(texels, rect);
}

// The openness of the floor is softened on its way to the texture.
void GroundMap::Upload(const std::vector<Texel>& texels, const Patch& rect) {
    // The source rows are two texels longer than those of the patch, so here starts one row down
    // and one texel in, and all nine neighbours exist even at the edge.
    const int across = rect.x1 - rect.x0, from = across + 2;
    std::vector<Texel> softened(size_t(across * (rect.z1 - rect.z0)));
    InParallel(0, rect.z1 - rect.z0, 32, [&](int firstRow, int lastRow) {
        for (int z = firstRow; z < lastRow; z++) {
            for (int x = 0; x < across; x++) {
                const Texel* here = &texels[size_t((z + 1) * from + x + 1)];
                int sum = 0;
                for (const int row : {-from, 0, from})
                    for (int i = -1; i <= 1; i++) sum += here[row + i].openFloor;
                Texel& result = softened[size_t(z * across + x)];
                result = *here;
                result.openFloor = uint8_t(sum / 9);
            }
        }
    });
    // The GL calls come after the parallel part, on the calling thread, and leave this texture
    // bound to unit 0.
    texture->Bind(0);
    glTexSubImage2D(GL_TEXTURE_2D, 0, rect.x0, rect.z0, across, rect.z1 - rect.z0, GL_RGBA, GL_UNSIGNED_BYTE,
                    softened.data());
}

glm::ivec2 GroundMap::TexelAt(Vec3 point) const {
    // Points outside the map land on its edge and so in the border, which SunReach and LampLight
    // take as sunny and without lamps.
    return glm::clamp((Vec2(point.x, point.z) - corner) / cell, Vec2(0), Vec2(width - 1, depth - 1));
}

bool GroundMap::IsInBorder(glm::ivec2 texel) const {
    return texel.x < border || texel.y < border || texel.x >= width - border || texel.y >= depth - border;
}

float GroundMap::SunReach(Vec3 point) const {
    const glm::ivec2 at = TexelAt(point);
    if (point.y > 0.5f || IsInBorder(at) || BlockAt(at.x, at.y).isSunny) return 1;
    const uint16_t* here = &heights[size_t(at.y * width + at.x)];
    float reach = 1;
    for (const SunStep& step : towardsSun)
        if (here[step.offset] > step.height) reach -= 0.34f;
    return std::max(0.f, reach);
}

float GroundMap::LampLight(Vec3 point) const {
    const glm::ivec2 at = TexelAt(point);
    return IsInBorder(at) ? 0 : float(LampLightAt(at.x, at.y, lamps)) / 255;
}

float GroundMap::Height(Vec3 point) const {
    const glm::ivec2 at = TexelAt(point);
    // A map without width has no heights to read.
    return width ? float(heights[size_t(at.y * width + at.x)]) / heightSteps : 0;
}

void GroundMap::Bind(int unit) const { texture->Bind(unit); }
// A shader gets its texture coordinates by subtracting the first two numbers from x and z and
// multiplying by the last two.
Vec4 GroundMap::Placement() const { return {corner, 1.f / (Vec2(width, depth) * cell)}; }
