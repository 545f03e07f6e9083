#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/Vec.h"

class GlTexture;

// The one picture that holds every glyph, corner and icon, so that a whole page is one draw call. Owned by Painter.
// Pictures can be added without a GL context; they are handed to GL, and forgotten here, when the atlas is bound.
class Atlas {
public:
    static constexpr int width = 2048, height = 2048;  // at most

    struct Place {
        int x = 0, y = 0, width = 0, height = 0;
    };

    Atlas();
    ~Atlas();

    // Pixels are RGBA with the colour multiplied by alpha, the first row on top. An empty place when nothing is left.
    Place Add(int width, int height, const uint32_t* pixels);
    void Clear();
    bool IsNearlyFull() const { return top > height * 7 / 8; }
    Vec2 WhiteTexel() const { return Vec2(2, 2); }

    void Bind();                                     // to texture unit 0
    Vec2 Size() const { return Vec2(width, rows); }  // of the texture that is bound

private:
    struct Shelf {
        int y, height, used;
    };
    void Grow();

    std::vector<Shelf> shelves;
    int top = 0;
    // What GL has not seen yet:
    std::vector<Place> places;
    std::vector<uint32_t> pixels;  // of these places, one after the other
    bool mustEmpty = true;
    std::unique_ptr<GlTexture> texture;
    int rows = 0;  // of the texture, which grows with what it holds
};
