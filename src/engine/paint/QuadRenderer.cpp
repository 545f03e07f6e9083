#include "engine/paint/QuadRenderer.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <string>

namespace {
constexpr const char* vertexShader = R"(#version 300 es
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
constexpr const char* texturedShader = R"(#version 300 es
precision highp float;
uniform sampler2D atlas;
in vec2 at;
in vec4 tint;
out vec4 result;
void main() { result = texture(atlas, at) * tint; })";
constexpr const char* plainShader = R"(#version 300 es
precision highp float;
in vec4 tint;
out vec4 result;
void main() { result = tint; })";

constexpr float leastPlain = 4096;  // pixels
// Mesa's software renderer cuts longer draws into pieces that end within a quad, and then no longer sees rectangles,
// which it fills much faster than triangles.
constexpr size_t mostQuads = 170;
}  // namespace

QuadRenderer::~QuadRenderer() {
    if (!vertexArray) return;
    glDeleteProgram(textured.name);
    glDeleteProgram(plain.name);
    glDeleteVertexArrays(1, &vertexArray);
    glDeleteBuffers(1, &vertexBuffer);
    glDeleteBuffers(1, &indexBuffer);
}

QuadRenderer::Program QuadRenderer::Link(const char* pixels) {
    Program program{glCreateProgram(), 0, 0};
    for (const auto& [kind, text] :
         {std::pair{GL_VERTEX_SHADER, vertexShader}, std::pair{GL_FRAGMENT_SHADER, pixels}}) {
        const GLuint shader = glCreateShader(GLenum(kind));
        glShaderSource(shader, 1, &text, nullptr);
        glCompileShader(shader);
        glAttachShader(program.name, shader);
        glDeleteShader(shader);
    }
    glLinkProgram(program.name);
    GLint linked = 0;
    glGetProgramiv(program.name, GL_LINK_STATUS, &linked);
    if (!linked) {
        char message[1000] = "";
        glGetProgramInfoLog(program.name, sizeof message, nullptr, message);
        throw std::runtime_error(std::string("the painter's shader: ") + message);
    }
    program.toClip = glGetUniformLocation(program.name, "toClip");
    program.texelSize = glGetUniformLocation(program.name, "texelSize");
    return program;
}

void QuadRenderer::Prepare(size_t quads) {
    if (!vertexArray) {
        textured = Link(texturedShader);
        plain = Link(plainShader);
        glGenVertexArrays(1, &vertexArray);
        glGenBuffers(1, &vertexBuffer);
        glGenBuffers(1, &indexBuffer);
        glBindVertexArray(vertexArray);
        glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
        const auto attribute = [](GLuint number, GLint size, size_t offset) {
            glEnableVertexAttribArray(number);
            glVertexAttribPointer(number, size, GL_FLOAT, GL_FALSE, sizeof(PaintVertex),
                                  reinterpret_cast<const void*>(offset));
        };
        attribute(0, 3, offsetof(PaintVertex, position));
        attribute(1, 2, offsetof(PaintVertex, texel));
        attribute(2, 4, offsetof(PaintVertex, colour));
    }
    glBindVertexArray(vertexArray);
    if (quads > indexedQuads) {
        indexedQuads = std::max<size_t>(quads * 2, 1024);
        std::vector<uint32_t> indices;
        indices.reserve(indexedQuads * 6);
        for (uint32_t i = 0; i < indexedQuads * 4; i += 4)
            indices.insert(indices.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof(uint32_t)), indices.data(),
                     GL_STATIC_DRAW);
    }
}

void QuadRenderer::Draw(std::span<const PaintVertex> mesh, Atlas& atlas, float pixels, const Mat4& toClip) {
    const size_t quads = mesh.size() / 4;
    if (!quads) return;
    Prepare(quads);
    atlas.Bind();
    for (const Program& program : {plain, textured}) {
        glUseProgram(program.name);
        glUniformMatrix4fv(program.toClip, 1, GL_FALSE, &toClip[0][0]);
        glUniform2f(program.texelSize, 1 / atlas.Size().x, 1 / atlas.Size().y);
    }
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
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
        glUseProgram(kind == Kind::Textured ? textured.name : plain.name);
        kind == Kind::Opaque ? glDisable(GL_BLEND) : glEnable(GL_BLEND);
        glDrawElements(GL_TRIANGLES, GLsizei((end - first) * 6), GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(first * 6 * sizeof(uint32_t)));
        first = end;
    }
    glBindVertexArray(0);
}
