#include "engine/draw/GroundMap.h"

#include <array>
#include <cmath>

#include "engine/draw/Mood.h"
#include "engine/draw/Parallel.h"

namespace {
constexpr float cell = 0.05f;
constexpr int blockSize = 32;
constexpr int border = 54;           // texels around everything, so that no look leaves the map
constexpr float cornerReach = 1.3f;  // so far away things still darken the ground
constexpr float bulbHeight = 0.9f;   // glowing things above it hang in the air

constexpr float floorHeight = 0.05f;

// Where one texel looks for things that hide the sky: 12 directions, each in 8 steps.
struct Look {
    int offset;
    float distanceSquared;
    float weight;

    // How much of the sky something hides that stands there and is so much higher.
    float Hidden(float height) const {
        height = std::clamp(height, 0.f, 1.2f);
        return height / std::sqrt(height * height + distanceSquared) * weight;
    }
};
constexpr int directions = 12, steps = 8, turns = 5;
using Looks = std::array<std::array<std::array<Look, steps>, directions>, turns>;

Looks AllLooks(int mapWidth) {
    Looks looks;
    for (int turn = 0; turn < turns; turn++) {
        for (int direction = 0; direction < directions; direction++) {
            const float angle = (float(direction) + 0.37f * float(turn) / turns) * glm::radians(360.f / directions);
            float r = 1.6f;
            for (Look& look : looks[size_t(turn)][size_t(direction)]) {
                const int x = int(std::floor(0.5f + std::cos(angle) * r)),
                          z = int(std::floor(0.5f + std::sin(angle) * r));
                look = {z * mapWidth + x, r * r * cell * cell, 1 - r / 34};
                r *= 1.45f;
            }
        }
    }
    return looks;
}

uint8_t Byte(float share) { return uint8_t(std::clamp(share, 0.f, 1.f) * 255); }
}  // namespace

void GroundMap::Fit(const Bounds& bounds) {
    const Bounds around = bounds.Grown((border + 2) * cell);
    corner = Vec2(around.min.x, around.min.z);
    width = std::max(1, int((around.max.x - around.min.x) / cell));
    depth = std::max(1, int((around.max.z - around.min.z) / cell));
    const size_t count = size_t(width) * size_t(depth);
    heights.assign(count, 0);
    texels.assign(count, {255, 0, 255, 0});
    softened = texels;
    sunReach.assign(count, 255);
    texture.emplace(GlTexture::Kind::Colour, width, depth, GL_LINEAR, GL_CLAMP_TO_EDGE);
    Upload({0, 0, width, depth});
}

GroundMap::Rect GroundMap::RectOf(const Bounds& bounds, float margin) const {
    const auto texel = [](float from, float to) { return int(std::clamp((to - from) / cell, -1e6f, 1e6f)); };
    return {std::max(0, texel(corner.x, bounds.min.x - margin)), std::max(0, texel(corner.y, bounds.min.z - margin)),
            std::min(width, texel(corner.x, bounds.max.x + margin) + 1),
            std::min(depth, texel(corner.y, bounds.max.z + margin) + 1)};
}

void GroundMap::Update(const std::vector<Still>& stills, const std::vector<Lamp>& lamps, const Bounds& changed) {
    const Rect raised = RectOf(changed, 0);
    if (!raised.IsEmpty()) RaiseHeights(stills, raised);
    FindQuietBlocks();
    Rect lit = RectOf(changed, 2 * cornerReach);  // shade on bathers reaches so far
    lit = {std::max(lit.x0, border), std::max(lit.z0, border), std::min(lit.x1, width - border),
           std::min(lit.z1, depth - border)};
    if (lit.IsEmpty()) return;
    Light(lamps, lit);
    Soften(lit);
    Upload(lit);
}

void GroundMap::RaiseHeights(const std::vector<Still>& stills, const Rect& rect) {
    const int slice = std::max(16, (rect.z1 - rect.z0) / 32 + 1);
    InParallel(rect.z0, rect.z1, slice, [&](int firstRow, int lastRow) {
        for (int z = firstRow; z < lastRow; z++)
            std::fill_n(&heights[size_t(z * width + rect.x0)], rect.x1 - rect.x0, 0.f);
        const Area slicePlace{corner + Vec2(rect.x0, firstRow) * cell, corner + Vec2(rect.x1, lastRow) * cell};
        for (const Still& still : stills) {
            if (still.bounds.max.y < 0.02f ||
                !slicePlace.Meets({{still.bounds.min.x, still.bounds.min.z}, {still.bounds.max.x, still.bounds.max.z}}))
                continue;
            const auto& [vertices, indices] = still.model->mesh;
            for (const Model::Piece& piece : still.model->pieces) {
                const Bounds bounds = piece.bounds.Placed(still.place);
                if (bounds.max.y < 0.02f ||
                    !slicePlace.Meets({{bounds.min.x, bounds.min.z}, {bounds.max.x, bounds.max.z}}))
                    continue;
                for (uint32_t i = piece.firstIndex; i < piece.firstIndex + piece.indexCount; i += 3) {
                    std::array<Vec3, 3> p;
                    for (uint32_t k = 0; k < 3; k++)
                        p[k] = Vec3(still.place * Vec4(vertices[indices[i + k]].position, 1));
                    if (std::max({p[0].y, p[1].y, p[2].y}) < 0.02f) continue;
                    if (vertices[indices[i]].pattern == uint8_t(Pattern::Glow) && p[0].y > bulbHeight) continue;
                    std::array<Vec2, 3> q;
                    for (size_t k = 0; k < 3; k++) q[k] = (Vec2(p[k].x, p[k].z) - corner) / cell;
                    const Vec2 toB = q[1] - q[0], toC = q[2] - q[0];
                    const float area = toB.x * toC.y - toB.y * toC.x;
                    if (std::abs(area) < 1e-4f) continue;
                    const Vec2 low = glm::min(q[0], glm::min(q[1], q[2])), high = glm::max(q[0], glm::max(q[1], q[2]));
                    const int x0 = std::max(rect.x0, int(std::floor(low.x))),
                              x1 = std::min(rect.x1 - 1, int(std::floor(high.x)));
                    const int z0 = std::max(firstRow, int(std::floor(low.y))),
                              z1 = std::min(lastRow - 1, int(std::floor(high.y)));
                    for (int z = z0; z <= z1; z++) {
                        for (int x = x0; x <= x1; x++) {
                            const Vec2 to = Vec2(x + 0.5f, z + 0.5f) - q[0];
                            const float u = (to.x * toC.y - to.y * toC.x) / area,
                                        v = (toB.x * to.y - toB.y * to.x) / area;
                            if (u < -0.01f || v < -0.01f || u + v > 1.01f) continue;
                            float& height = heights[size_t(z * width + x)];
                            height = std::max(height, p[0].y + (p[1].y - p[0].y) * u + (p[2].y - p[0].y) * v);
                        }
                    }
                }
            }
        }
    });
}

// Most of a meadow needs no look around at all.
void GroundMap::FindQuietBlocks() {
    blocksAcross = (width + blockSize - 1) / blockSize;
    const int blocksDeep = (depth + blockSize - 1) / blockSize;
    blocks.assign(size_t(blocksAcross * blocksDeep), {0, true, true});
    for (int z = 0; z < depth; z++) {
        Block* row = &blocks[size_t(z / blockSize * blocksAcross)];
        for (int x = 0; x < width; x++)
            row[x / blockSize].highest = std::max(row[x / blockSize].highest, heights[size_t(z * width + x)]);
    }
    for (int z = 0; z < blocksDeep; z++) {
        for (int x = 0; x < blocksAcross; x++) {
            Block& block = blocks[size_t(z * blocksAcross + x)];
            for (int j = std::max(0, z - 2); j <= std::min(blocksDeep - 1, z + 2); j++) {
                for (int i = std::max(0, x - 2); i <= std::min(blocksAcross - 1, x + 2); i++) {
                    const float highest = blocks[size_t(j * blocksAcross + i)].highest;
                    if (highest > 0.5f) block.isSunny = false;
                    if (highest > 0.05f && std::abs(i - x) < 2 && std::abs(j - z) < 2) block.isOpen = false;
                }
            }
        }
    }
}

void GroundMap::Light(const std::vector<Lamp>& lamps, const Rect& rect) {
    // The way to the sun, from 0.5 above the ground up to above everything.
    struct SunStep {
        int offset;
        float height;
    };
    std::vector<SunStep> towardsSun;
    const Vec3 sun = SunDirection() / glm::length(Vec2(SunDirection().x, SunDirection().z));
    float highest = 0;
    for (const Block& block : blocks) highest = std::max(highest, block.highest);
    for (float r = 0.1f; r < 2.55f && 0.5f + sun.y * r < highest; r += 0.1f)
        towardsSun.push_back(
            {int(std::lround(sun.z * r / cell)) * width + int(std::lround(sun.x * r / cell)), 0.5f + sun.y * r});
    const Looks looks = AllLooks(width);

    InParallel(rect.z0, rect.z1, 8, [&](int firstRow, int lastRow) {
        std::vector<const Lamp*> near;
        for (const Lamp& lamp : lamps) {
            const float row = (lamp.position.z - corner.y) / cell, reach = lamp.radius / cell;
            if (row + reach > float(firstRow) && row - reach < float(lastRow)) near.push_back(&lamp);
        }
        for (int z = firstRow; z < lastRow; z++) {
            for (int x = rect.x0; x < rect.x1; x++) {
                const size_t index = size_t(z * width + x);
                const Block& block = blocks[size_t(z / blockSize * blocksAcross + x / blockSize)];
                const float* here = &heights[index];
                const float height = *here + 0.01f;
                float hiddenFloor = 0, hiddenTop = 0;
                if (!block.isOpen) {
                    const float lowest = std::min(height, floorHeight);
                    for (const auto& direction : looks[size_t((x * 7 + z * 13) % turns)]) {
                        float floor = 0, top = 0;
                        for (const Look& look : direction) {
                            const float there = here[look.offset];
                            if (there <= lowest) continue;
                            floor = std::max(floor, look.Hidden(there - floorHeight));
                            top = std::max(top, look.Hidden(there - height));
                        }
                        hiddenFloor += floor;
                        hiddenTop += top;
                    }
                }
                float lampLight = 0;
                const Vec3 point(corner.x + (float(x) + 0.5f) * cell, height, corner.y + (float(z) + 0.5f) * cell);
                for (const Lamp* lamp : near) {
                    Vec3 offset = lamp->position - point;
                    offset.y *= 0.5f;
                    const float share = glm::dot(offset, offset) / (lamp->radius * lamp->radius);
                    if (share < 1) lampLight += (1 - share) * (1 - share);
                }
                texels[index] = {Byte(1 - hiddenFloor / directions),
                                 lampLight > 0 ? Byte(1 - std::exp(-1.15f * lampLight)) : uint8_t(0),
                                 Byte(1 - hiddenTop / directions), uint8_t(std::min(255.f, height * 100))};

                float reach = 1;
                if (!block.isSunny)
                    for (const SunStep& step : towardsSun)
                        if (here[step.offset] > step.height) reach -= 0.34f;
                sunReach[index] = Byte(reach);
            }
        }
    });
}

void GroundMap::Soften(const Rect& rect) {
    InParallel(rect.z0, rect.z1, 32, [&](int firstRow, int lastRow) {
        for (int z = firstRow; z < lastRow; z++) {
            for (int x = rect.x0; x < rect.x1; x++) {
                const size_t index = size_t(z * width + x);
                softened[index] = texels[index];
                int sum = 0;
                for (int j = -1; j <= 1; j++)
                    for (int i = -1; i <= 1; i++) sum += texels[size_t((z + j) * width + x + i)].openFloor;
                softened[index].openFloor = uint8_t(sum / 9);
            }
        }
    });
}

void GroundMap::Upload(const Rect& rect) {
    texture->Bind(0);
    glPixelStorei(GL_UNPACK_ROW_LENGTH, width);
    glTexSubImage2D(GL_TEXTURE_2D, 0, rect.x0, rect.z0, rect.x1 - rect.x0, rect.z1 - rect.z0, GL_RGBA, GL_UNSIGNED_BYTE,
                    &softened[size_t(rect.z0 * width + rect.x0)]);
    glPixelStorei(GL_UNPACK_ROW_LENGTH, 0);
}

size_t GroundMap::IndexOf(Vec3 point) const {
    const Vec2 place = glm::clamp((Vec2(point.x, point.z) - corner) / cell, Vec2(0), Vec2(width - 1, depth - 1));
    return size_t(int(place.y) * width + int(place.x));
}

float GroundMap::SunReach(Vec3 point) const { return width ? float(sunReach[IndexOf(point)]) / 255 : 1; }
float GroundMap::LampLight(Vec3 point) const { return width ? float(texels[IndexOf(point)].lamps) / 255 : 0; }
float GroundMap::Height(Vec3 point) const { return width ? heights[IndexOf(point)] : 0; }
void GroundMap::Bind(int unit) const { texture->Bind(unit); }
Vec4 GroundMap::Placement() const { return {corner, 1.f / (Vec2(width, depth) * cell)}; }
