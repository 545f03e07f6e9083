/*
 * Draws the still scene's depths as the sun sees them into one texture, divided into blocks that
 * are drawn when needed. Fit lays the texture out and Update marks blocks as unknown. Provide
 * draws one short strip of unknown blocks a call, so that the caller can stop between strips.
 * BindFor needs the texture, which the first Provide after a change of size makes.
 */
#include "engine/draw/SunShadow.h"

#include <algorithm>
#include <iterator>

#include "engine/draw/Mood.h"
#include "engine/draw/SceneShaders.h"

namespace {
constexpr float texel = 0.0205f;
constexpr int largestSide = 2560;
constexpr int blockSize = 128;
constexpr int mostBlocks = 4;  // at once
constexpr float betweenTaps = 0.023f;
constexpr float allowance = 0.053f;  // a surface does not shade itself
}  // namespace

SunShadow::SunShadow() : program(shaders::shadowVertex, shaders::shadowFragment) {
    // Both axes are at right angles to the sun, and Forward() becomes the way the light travels.
    // This needs a sun direction of length one that is not parallel to z, where the cross product
    // would vanish.
    plane.right = glm::normalize(glm::cross(Vec3(0, 0, -1), SunDirection()));
    plane.up = glm::cross(SunDirection(), plane.right);
}

void SunShadow::Fit(const Bounds& bounds) {
    area = plane.Of(bounds);
    area.min -= 1.f;
    area.max += 1.f;
    // An area 40 wide gets 1952 texels in 16 blocks, the last one partly filled. Beyond about 52
    // units the limit holds and the texels grow coarser instead.
    const glm::ivec2 wanted = glm::min(glm::ivec2((area.max - area.min) / texel) + 1, glm::ivec2(largestSide));
    blockCount = (wanted + blockSize - 1) / blockSize;
    isDrawn.assign(size_t(blockCount.x * blockCount.y), false);
    if (wanted == size) return;
    size = wanted;
    target.reset();  // it holds the old depths
    depths.reset();
}

SunShadow::Blocks SunShadow::BlocksOf(const Bounds& bounds) const {
    // What lies outside the area is clamped to the blocks at its edge, so the indices always fit
    // isDrawn.
    const Rect seen = plane.Of(bounds.Grown(0.1f));
    const Vec2 perUnit = Vec2(size) / (area.max - area.min) / float(blockSize);
    const glm::ivec2 last = blockCount - 1;
    return {glm::clamp(glm::ivec2((seen.min - area.min) * perUnit), glm::ivec2(0), last),
            glm::clamp(glm::ivec2((seen.max - area.min) * perUnit), glm::ivec2(0), last)};
}

// A shadow falls on the same spot of this plane as the thing that casts it, so the blocks under
// the changed bounds are enough.
void SunShadow::Update(const Bounds& changed) {
    const auto [first, last] = BlocksOf(changed);
    for (int y = first.y; y <= last.y; y++)
        for (int x = first.x; x <= last.x; x++) isDrawn[size_t(y * blockCount.x + x)] = false;
}

std::optional<SunShadow::Blocks> SunShadow::TakeMissing(const Blocks& wanted) {
    for (int y = wanted.first.y; y <= wanted.last.y; y++) {
        const auto row = isDrawn.begin() + y * blockCount.x;
        const auto begin = row + wanted.first.x, end = row + wanted.last.x + 1;
        const auto first = std::find(begin, end, false);
        if (first == end) continue;
        const auto most = first + std::min<std::ptrdiff_t>(end - first, mostBlocks);
        // Known blocks at the end of the strip are cut off, those in between are drawn again. With
        // blocks 1 and 3 missing in a row, the strip is 1 to 3. They count as drawn from here on,
        // so the caller must draw them.
        const auto last = std::find(std::reverse_iterator(most), std::reverse_iterator(first), false).base();
        std::fill(first, last, true);
        return Blocks{{first - row, y}, {last - row - 1, y}};
    }
    return {};
}

bool SunShadow::Provide(const Bounds& seen, const std::function<void(GlProgram&, const Rect&)>& drawInside) {
    if (!depths) {  // so large a texture takes as long as a strip
        depths.emplace(GlTexture::Kind::Shadow, size.x, size.y, GL_LINEAR, GL_CLAMP_TO_EDGE);
        target.emplace(nullptr, *depths);
        return true;
    }
    const std::optional<Blocks> missing = TakeMissing(BlocksOf(seen));
    if (!missing) return false;
    const glm::ivec2 low = missing->first * blockSize, high = glm::min((missing->last + 1) * blockSize, size);
    const Vec2 unitsPerTexel = (area.max - area.min) / Vec2(size);

    glBindFramebuffer(GL_FRAMEBUFFER, *target);
    // The viewport stays the whole map, so that every strip uses the same matrix; the scissor
    // keeps clearing and drawing inside the strip.
    glViewport(0, 0, size.x, size.y);
    glEnable(GL_SCISSOR_TEST);
    glScissor(low.x, low.y, high.x - low.x, high.y - low.y);
    glEnable(GL_DEPTH_TEST);
    glDepthMask(GL_TRUE);
    glDepthFunc(GL_LESS);
    glDisable(GL_CULL_FACE);
    glClear(GL_DEPTH_BUFFER_BIT);
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(2, 3);
    program.Use();
    program.Set("toClip", plane.ToClip(area));
    drawInside(program, {area.min + Vec2(low) * unitsPerTexel, area.min + Vec2(high) * unitsPerTexel});
    glDisable(GL_POLYGON_OFFSET_FILL);
    glDisable(GL_SCISSOR_TEST);
    return true;
}

void SunShadow::BindFor(GlProgram& surface, int unit) const {
    const Mat4 toTexture = glm::translate(Mat4(1), Vec3(0.5f)) * glm::scale(Mat4(1), Vec3(0.5f)) * plane.ToClip(area);
    depths->Bind(unit);
    surface.Set("shadowMap", unit);
    surface.Set("toShadow", toTexture);
    // In units of the texture: one unit of depth is 1/400 here, so the allowance becomes about
    // 0.00013.
    surface.Set("shadowStep", Vec3(betweenTaps / (area.max - area.min), allowance / ViewPlane::depthRange));
}
