#pragma once
#include <unordered_map>

#include "engine/draw/GlObjects.h"
#include "engine/draw/Model.h"

// The models' triangles on the graphics side, uploaded on first use and dropped once nobody holds the model. Owned by
// ScenePainter.
class ModelBuffers {
public:
    void Bind(const ModelRef& model);
    void DropUnused();

private:
    struct Entry {
        std::weak_ptr<const Model> model;
        GlVertexArray layout;
        GlBuffer vertices, indices;
    };
    std::unordered_map<const Model*, Entry> entries;
};
