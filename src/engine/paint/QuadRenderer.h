#pragma once
#include <memory>
#include <span>

#include "engine/paint/Atlas.h"
#include "engine/paint/Paint.h"

// Hands the painter's quads to GL. Owned by Painter; makes its GL objects when it first draws.
class QuadRenderer {
public:
    QuadRenderer();
    ~QuadRenderer();

    void Draw(std::span<const PaintVertex> mesh, Atlas& atlas, float pixels, const Mat4& toClip);

private:
    struct Objects;
    void ProvideIndices(size_t quads);

    std::unique_ptr<Objects> objects;
    size_t indexedQuads = 0;
};
