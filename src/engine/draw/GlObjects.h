#pragma once
#include <epoxy/gl.h>

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/Vec.h"

// A share of 0 to 1 in a vertex or texel; shaders read it as a share again.
inline uint8_t ByteOf(float share) { return uint8_t(glm::clamp(share, 0.f, 1.f) * 255); }

// Small owners of OpenGL ES 3.0 objects. They must be made and destroyed while their context is current.

// A handle that is zero once it was moved away.
class GlName {
public:
    GlName() = default;
    GlName(GlName&& other) noexcept : name(std::exchange(other.name, 0)) {}
    GlName& operator=(GlName&& other) noexcept {
        std::swap(name, other.name);
        return *this;
    }
    operator GLuint() const { return name; }

protected:
    GLuint name = 0;
};

class GlBuffer : public GlName {
public:
    GlBuffer() { glGenBuffers(1, &name); }
    GlBuffer(GlBuffer&&) = default;
    GlBuffer& operator=(GlBuffer&&) = default;
    ~GlBuffer() { glDeleteBuffers(1, &name); }
};

class GlVertexArray : public GlName {
public:
    GlVertexArray() { glGenVertexArrays(1, &name); }
    GlVertexArray(GlVertexArray&&) = default;
    GlVertexArray& operator=(GlVertexArray&&) = default;
    ~GlVertexArray() { glDeleteVertexArrays(1, &name); }
};

class GlTexture : public GlName {
public:
    enum class Kind { Colour, Depth, Shadow };  // a shadow texture answers comparisons
    GlTexture(Kind kind, int width, int height, GLint filter, GLint wrap);
    GlTexture(GlTexture&&) = default;
    GlTexture& operator=(GlTexture&&) = default;
    ~GlTexture() { glDeleteTextures(1, &name); }
    void Bind(int unit) const;
};

class GlFramebuffer : public GlName {
public:
    GlFramebuffer(const GlTexture* colour, const GlTexture& depth);
    GlFramebuffer(GlFramebuffer&&) = default;
    GlFramebuffer& operator=(GlFramebuffer&&) = default;
    ~GlFramebuffer() { glDeleteFramebuffers(1, &name); }
};

// A vertex and a fragment shader. Vertex inputs name their places in the source; uniforms are set by name.
class GlProgram : public GlName {
public:
    GlProgram(std::string_view vertexSource, std::string_view fragmentSource);
    GlProgram(GlProgram&&) = default;
    ~GlProgram() { glDeleteProgram(name); }

    void Use() const { glUseProgram(name); }
    // Of the program in use.
    void Set(std::string_view uniform, int value) { glUniform1i(Place(uniform), value); }
    void Set(std::string_view uniform, float value) { glUniform1f(Place(uniform), value); }
    void Set(std::string_view uniform, Vec2 value) { glUniform2fv(Place(uniform), 1, &value[0]); }
    void Set(std::string_view uniform, Vec3 value) { glUniform3fv(Place(uniform), 1, &value[0]); }
    void Set(std::string_view uniform, Vec4 value) { glUniform4fv(Place(uniform), 1, &value[0]); }
    void Set(std::string_view uniform, glm::ivec2 value) { glUniform2iv(Place(uniform), 1, &value[0]); }
    void Set(std::string_view uniform, const Mat4& value) {
        glUniformMatrix4fv(Place(uniform), 1, GL_FALSE, &value[0][0]);
    }

private:
    GLint Place(std::string_view uniform);
    std::vector<std::pair<std::string, GLint>> places;
};
