#pragma once
#include <unordered_map>

#include "engine/draw/GlObjects.h"
#include "engine/draw/Model.h"

// The models' triangles on the graphics side, uploaded on first use and dropped once nobody holds the model. Owned by
// ScenePainter.
class ModelBuffers {
public:
    // Draws the pieces whose bounds in the model are wanted, each with its uniform "place".
    template <class IsWanted>
    void Draw(const ModelRef& model, const Mat4& place, GlProgram& program, const IsWanted& isWanted) {
        Model::Piece run{0, 0, {}, Mat4(0)};  // pieces that follow each other are drawn as one
        const auto draw = [&] {
            if (!run.indexCount) return;
            program.Set("place", place * run.place);
            glDrawElements(GL_TRIANGLES, GLsizei(run.indexCount), GL_UNSIGNED_INT,
                           reinterpret_cast<const void*>(size_t(run.firstIndex) * sizeof(uint32_t)));
            // Software GL keeps every triangle until then, at a hundred bytes and more.
            unflushed += run.indexCount;
            if (unflushed > mostUnflushed) glFlush(), unflushed = 0;
        };
        bool isBound = false;
        for (const Model::Piece& piece : model->pieces) {
            if (!isWanted(piece.bounds)) continue;
            if (!std::exchange(isBound, true)) Bind(model);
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
    void Bind(const ModelRef& model);
    struct Entry {
        std::weak_ptr<const Model> model;
        GlVertexArray layout;
        GlBuffer vertices, indices;
    };
    std::unordered_map<const Model*, Entry> entries;
    size_t unflushed = 0;  // indices
};
