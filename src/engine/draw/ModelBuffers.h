#pragma once
#include <unordered_map>

#include "engine/draw/GlObjects.h"
#include "engine/draw/Model.h"

// The models' triangles on the graphics side, which takes them on first use and drops them once nobody holds the model:
// software GL has them in the same memory. Owned by ScenePainter.
class ModelBuffers {
public:
    // Draws the pieces whose bounds in the model are wanted, each with its uniform "place".
    template <class IsWanted>
    void Draw(const ModelRef& model, const Mat4& place, GlProgram& program, const IsWanted& isWanted) {
        Model::Piece run{0, 0, {}, Mat4(0)};  // pieces that follow each other are drawn as one
        GLenum indexType = 0;
        const auto draw = [&] {
            if (!run.indexCount) return;
            program.Set("place", place * run.place);
            const size_t indexSize = indexType == GL_UNSIGNED_SHORT ? sizeof(uint16_t) : sizeof(uint32_t);
            glDrawElements(GL_TRIANGLES, GLsizei(run.indexCount), indexType,
                           reinterpret_cast<const void*>(run.firstIndex * indexSize));
            // Software GL keeps every triangle until then, at a hundred bytes and more.
            unflushed += run.indexCount;
            if (unflushed > mostUnflushed) glFlush(), unflushed = 0;
        };
        for (const Model::Piece& piece : model->pieces) {
            if (!isWanted(piece.bounds)) continue;
            if (!indexType) indexType = Bind(model);
            if (run.firstIndex + run.indexCount == piece.firstIndex && run.place == piece.place) {
                run.indexCount += piece.indexCount;
            } else {
                draw();
                run = piece;
            }
        }
        draw();
    }
    void DropUnused();

private:
    static constexpr size_t mostUnflushed = 100'000;
    GLenum Bind(const ModelRef& model);  // the type of its indices
    struct Entry {
        std::weak_ptr<const Model> model;
        GlVertexArray layout;
        GlBuffer vertices, indices;
        GLenum indexType;
    };
    std::unordered_map<const Model*, Entry> entries;
    size_t unflushed = 0;  // indices
};
