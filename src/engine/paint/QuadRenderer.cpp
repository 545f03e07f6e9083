#include "engine/paint/QuadRenderer.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "engine/draw/GlObjects.h"

namespace {
constexpr const char* vertexShader = R"(
uniform mat4 toClip;
uniform vec2 texelSize;
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 texel;
layout(location = 2) in vec4 colour;
out vec2 at;
out vec4 tint;
void main() {
    gl_Position = toClip * vec4(position, 1.0);
    at = texel * texelSize;
    tint = vec4(colour.rgb * colour.a, colour.w);
})";
// The sampler stays at its low default precision: given highp, the fast path of Mesa 22's software renderer takes this
// shader too, and mixes up its colours.
constexpr const char* texturedShader = R"(
uniform sampler2D atlas;
in vec2 at;
in vec4 tint;
out vec4 result;
void main() { result = texture(atlas, at) * tint; })";
constexpr const char* plainShader = R"(
in vec4 tint;
out vec4 result;
void main() { result = tint; })";

constexpr float leastPlain = 4096;  // pixels
// Mesa's software renderer cuts longer draws into pieces that end within a quad, and then no longer sees rectangles,
// which it fills much faster than triangles.
constexpr size_t mostQuads = 170;
}  // namespace

struct QuadRenderer::Objects {
    GlProgram textured{vertexShader, texturedShader}, plain{vertexShader, plainShader};
    GlVertexArray layout;
    GlBuffer vertices, indices;

    Objects() {
        glBindVertexArray(layout);
        glBindBuffer(GL_ARRAY_BUFFER, vertices);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
        const auto attribute = [](GLuint number, GLint size, size_t offset) {
            glEnableVertexAttribArray(number);
            glVertexAttribPointer(number, size, GL_FLOAT, GL_FALSE, sizeof(PaintVertex),
                                  reinterpret_cast<const void*>(offset));
        };
        attribute(0, 3, offsetof(PaintVertex, position));
        attribute(1, 2, offsetof(PaintVertex, texel));
        attribute(2, 4, offsetof(PaintVertex, colour));
    }
};

QuadRenderer::QuadRenderer() = default;
QuadRenderer::~QuadRenderer() = default;

void QuadRenderer::ProvideIndices(size_t quads) {
    if (quads <= indexedQuads) return;
    indexedQuads = std::max<size_t>(quads * 2, 1024);
    std::vector<uint32_t> indices;
    indices.reserve(indexedQuads * 6);
    for (uint32_t i = 0; i < indexedQuads * 4; i += 4)
        indices.insert(indices.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof(uint32_t)), indices.data(),
                 GL_STATIC_DRAW);
}

void QuadRenderer::Draw(std::span<const PaintVertex> mesh, Atlas& atlas, float pixels, const Mat4& toClip) {
    const size_t quads = mesh.size() / 4;
    if (!quads) return;
    if (!objects) objects = std::make_unique<Objects>();
    auto& [textured, plain, layout, vertices, indices] = *objects;
    glBindVertexArray(layout);
    ProvideIndices(quads);
    atlas.Bind();
    for (GlProgram* program : {&plain, &textured}) {
        program->Use();
        program->Set("toClip", toClip);
        program->Set("texelSize", 1.0f / atlas.Size());
    }
    glBindBuffer(GL_ARRAY_BUFFER, vertices);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(mesh.size_bytes()), mesh.data(), GL_STREAM_DRAW);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glBlendFuncSeparate(GL_ONE, GL_ONE_MINUS_SRC_ALPHA, GL_ZERO, GL_ONE);

    // Large plain quads are drawn without the atlas, opaque ones without blending: on a processor that is ten times as
    // fast, and worth the change of state.
    enum class Kind { Textured, Plain, Opaque };
    const auto kindOf = [&](const PaintVertex* quad) {
        const Vec3 diagonal = quad[2].position - quad[0].position;
        if (quad[0].texel != quad[2].texel || std::abs(diagonal.x * diagonal.y) * pixels * pixels < leastPlain)
            return Kind::Textured;
        return quad[0].colour.w >= 1 && quad[2].colour.w >= 1 ? Kind::Opaque : Kind::Plain;
    };
    for (size_t first = 0; first < quads;) {
        const Kind kind = kindOf(&mesh[first * 4]);
        size_t end = first + 1;
        while (end < quads && end - first < mostQuads && kindOf(&mesh[end * 4]) == kind) end++;
        (kind == Kind::Textured ? textured : plain).Use();
        kind == Kind::Opaque ? glDisable(GL_BLEND) : glEnable(GL_BLEND);
        glDrawElements(GL_TRIANGLES, GLsizei((end - first) * 6), GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(first * 6 * sizeof(uint32_t)));
        first = end;
    }
    glBindVertexArray(0);
}
