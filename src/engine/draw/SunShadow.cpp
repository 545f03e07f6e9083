#include "engine/draw/SunShadow.h"

#include "engine/draw/Mood.h"
#include "engine/draw/SceneShaders.h"

namespace {
constexpr float texel = 0.0205f;
constexpr int largestSide = 4096;
constexpr float betweenTaps = 0.023f;
constexpr float allowance = 0.053f;  // a surface does not shade itself
}  // namespace

SunShadow::SunShadow() : program(shaders::shadowVertex, shaders::shadowFragment) {
    plane.right = glm::normalize(glm::cross(Vec3(0, 0, -1), SunDirection()));
    plane.up = glm::cross(SunDirection(), plane.right);
}

void SunShadow::Fit(const Bounds& bounds) {
    area = plane.Of(bounds);
    area.min -= 1.f;
    area.max += 1.f;
    const glm::ivec2 wanted = glm::min(glm::ivec2((area.max - area.min) / texel) + 1, glm::ivec2(largestSide));
    if (wanted == size) return;
    size = wanted;
    depths.emplace(GlTexture::Kind::Shadow, size.x, size.y, GL_LINEAR, GL_CLAMP_TO_EDGE);
    target.emplace(nullptr, *depths);
}

void SunShadow::Update(const Bounds& changed, const std::function<void(GlProgram&, const Area&)>& drawInside) {
    const Area seen = plane.Of(changed.Grown(0.1f));
    const Vec2 perUnit = Vec2(size) / (area.max - area.min);
    const glm::ivec2 low = glm::clamp(glm::ivec2((seen.min - area.min) * perUnit), glm::ivec2(0), size);
    const glm::ivec2 high = glm::clamp(glm::ivec2((seen.max - area.min) * perUnit) + 1, glm::ivec2(0), size);
    glBindFramebuffer(GL_FRAMEBUFFER, *target);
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
    drawInside(program, seen);
    glDisable(GL_POLYGON_OFFSET_FILL);
    glDisable(GL_SCISSOR_TEST);
}

void SunShadow::BindFor(GlProgram& surface, int unit) const {
    const Mat4 toTexture = glm::translate(Mat4(1), Vec3(0.5f)) * glm::scale(Mat4(1), Vec3(0.5f)) * plane.ToClip(area);
    depths->Bind(unit);
    surface.Set("shadowMap", unit);
    surface.Set("toShadow", toTexture);
    surface.Set("shadowStep", Vec3(betweenTaps / (area.max - area.min), allowance / ViewPlane::depthRange));
}
