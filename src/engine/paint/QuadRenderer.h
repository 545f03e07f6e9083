#pragma once
#include <span>

#include "engine/paint/Atlas.h"
#include "engine/paint/Paint.h"

// Hands the painter's quads to GL. Owned by Painter; makes its GL objects when it first draws.
class QuadRenderer {
public:
    QuadRenderer() = default;
    ~QuadRenderer();
    QuadRenderer(const QuadRenderer&) = delete;
    QuadRenderer& operator=(const QuadRenderer&) = delete;

    void Draw(std::span<const PaintVertex> mesh, Atlas& atlas, float pixels, const Mat4& toClip);

private:
    struct Program {
        unsigned name = 0;
        int toClip = 0, texelSize = 0;
    };
    static Program Link(const char* pixels);
    void Prepare(size_t quads);

    Program textured, plain;
    unsigned vertexArray = 0, vertexBuffer = 0, indexBuffer = 0;
    size_t indexedQuads = 0;
};
