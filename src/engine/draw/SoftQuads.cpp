/*
 * Draws a list of soft quads with one instanced call. Each Draw leaves out the quads that miss the
 * seen rectangle, packs the rest into instances and uploads them afresh, in the layout that the
 * constructor has tied to the buffer. They blend in the order of the list.
 */
#include "engine/draw/SoftQuads.h"

#include <cstddef>

#include "engine/draw/SceneShaders.h"

namespace {
constexpr float towardsEye = 0.08f;
}

SoftQuadPainter::SoftQuadPainter() : program(shaders::quadVertex, shaders::quadFragment) {
    glBindVertexArray(layout);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    const auto attribute = [](GLuint index, GLenum type, GLboolean isShare, size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, 4, type, isShare, sizeof(Instance), reinterpret_cast<const void*>(offset));
        // One step per quad, not per corner: the four corners of the strip share an instance.
        glVertexAttribDivisor(index, 1);
    };
    attribute(0, GL_FLOAT, GL_FALSE, offsetof(Instance, positionAndKind));
    attribute(1, GL_FLOAT, GL_FALSE, offsetof(Instance, shape));
    attribute(2, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Instance, colour));
}

void SoftQuadPainter::Draw(const std::vector<SoftQuad>& quads, const ViewPlane& plane, const Rect& seen) {
    instances.clear();
    for (const SoftQuad& quad : quads) {
        const Vec2 middle = plane.Of(quad.position), reach(std::max(quad.halfSize.x, quad.halfSize.y));
        if (!seen.Meets({middle - reach, middle + reach})) continue;
        Instance instance{Vec4(quad.position, float(quad.kind)), Vec4(quad.halfSize, quad.turn, quad.phase), {}};
        for (int i = 0; i < 4; i++) instance.colour[i] = ByteOf(quad.colour[i]);
        instances.push_back(instance);
    }
    if (instances.empty()) return;
    program.Use();
    program.Set("toClip", plane.ToClip(seen));
    program.Set("right", plane.right);
    program.Set("up", plane.up);
    // From world units to clip depth, which spans 2 over the depth range: with a range of 16 the
    // lift would be 0.01.
    program.Set("lift", towardsEye * 2 / ViewPlane::depthRange);
    glBindVertexArray(layout);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(instances.size() * sizeof(Instance)), instances.data(), GL_STREAM_DRAW);
    glEnable(GL_BLEND);
    // The colour counts in full: alpha 0 adds light, alpha 1 replaces what is behind.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthMask(GL_FALSE);
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, GLsizei(instances.size()));
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
}
