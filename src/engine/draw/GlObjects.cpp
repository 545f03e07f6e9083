/*
 * Makes the OpenGL objects that the small owners hold: textures of a fixed size, framebuffers and
 * shader programs. Constructors that can fail throw, with GL's own log in the case of shaders.
 * Making or binding a texture changes the current binding, while a framebuffer puts the earlier
 * one back. Programs look up each uniform's place once and remember it.
 */
#include "engine/draw/GlObjects.h"

#include <stdexcept>

GlTexture::GlTexture(Kind kind, int width, int height, GLint filter, GLint wrap) {
    glGenTextures(1, &name);
    glBindTexture(GL_TEXTURE_2D, name);
    const GLenum format = kind == Kind::Colour  ? GL_RGBA8
                          : kind == Kind::Depth ? GL_DEPTH_COMPONENT24
                                                : GL_DEPTH_COMPONENT16;
    // Storage with a single level cannot change its size later; another size needs a new
    // GlTexture.
    glTexStorage2D(GL_TEXTURE_2D, 1, format, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
    // Without this a sampler2DShadow has no defined result for the texture.
    if (kind == Kind::Shadow) glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
}

void GlTexture::Bind(int unit) const {
    glActiveTexture(GLenum(GL_TEXTURE0 + unit));
    glBindTexture(GL_TEXTURE_2D, name);
}

GlFramebuffer::GlFramebuffer(const GlTexture* colour, const GlTexture& depth) {
    GLint bound = 0;
    // Remembered so that making a framebuffer in the middle of drawing does not redirect what
    // follows.
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &bound);
    glGenFramebuffers(1, &name);
    glBindFramebuffer(GL_FRAMEBUFFER, name);
    if (colour) {
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, *colour, 0);
    } else {
        // With depth alone there is no colour attachment to write to.
        const GLenum none = GL_NONE;
        glDrawBuffers(1, &none);
    }
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, depth, 0);
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE)
        throw std::runtime_error("a framebuffer is incomplete");
    glBindFramebuffer(GL_FRAMEBUFFER, GLuint(bound));
}

GlProgram::GlProgram(std::string_view vertexSource, std::string_view fragmentSource) {
    name = glCreateProgram();
    for (const auto& [kind, source] :
         {std::pair(GL_VERTEX_SHADER, vertexSource), std::pair(GL_FRAGMENT_SHADER, fragmentSource)}) {
        const std::string text =
            "#version 300 es\nprecision highp float;\nprecision highp int;\nprecision highp sampler2DShadow;\n" +
            std::string(source);
        const char* pointer = text.c_str();
        const GLuint shader = glCreateShader(GLenum(kind));
        glShaderSource(shader, 1, &pointer, nullptr);
        glCompileShader(shader);
        GLint compiled = 0;
        glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
        if (!compiled) {
            char log[2000] = "";
            glGetShaderInfoLog(shader, sizeof log, nullptr, log);
            throw std::runtime_error("a shader is wrong: " + std::string(log));
        }
        glAttachShader(name, shader);
        // This only marks the shader; it lives on while it is attached to the program.
        glDeleteShader(shader);
    }
    glLinkProgram(name);
    GLint linked = 0;
    glGetProgramiv(name, GL_LINK_STATUS, &linked);
    if (!linked) {
        char log[2000] = "";
        glGetProgramInfoLog(name, sizeof log, nullptr, log);
        throw std::runtime_error("shaders do not fit together: " + std::string(log));
    }
}

GLint GlProgram::Place(std::string_view uniform) {
    for (const auto& [known, place] : places)
        if (known == uniform) return place;
    // A name the program does not use gives -1, which is remembered too; setting a uniform at -1
    // does nothing.
    places.emplace_back(uniform, glGetUniformLocation(name, std::string(uniform).c_str()));
    return places.back().second;
}
