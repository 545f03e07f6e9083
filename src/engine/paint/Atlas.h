#pragma once
#include <cstdint>
#include <vector>

#include "engine/Vec.h"

// The one picture that holds every glyph, corner and icon, so that a whole page is one draw call. Owned by Painter.
// Pictures can be added without a GL context; they are handed to GL when the atlas is bound.
class Atlas {
public:
    static constexpr int width = 2048, mostHeight = 4096;

    struct Place {
        int x = 0, y = 0, width = 0, height = 0;
    };

    Atlas() { Clear(); }
    ~Atlas();
    Atlas(const Atlas&) = delete;
    Atlas& operator=(const Atlas&) = delete;

    // Pixels are RGBA with the colour multiplied by alpha, the first row on top. An empty place when nothing is left.
    Place Add(int width, int height, const uint32_t* pixels);
    void Clear();
    bool IsNearlyFull() const { return top > mostHeight * 7 / 8; }
    Vec2 WhiteTexel() const { return Vec2(2, 2); }

    void Bind();  // to texture unit 0
    Vec2 Size() const { return Vec2(float(width), float(height)); }

private:
    struct Shelf {
        int y, height, used;
    };
    void Grow(int atLeast);

    std::vector<Shelf> shelves;
    std::vector<uint32_t> pixels;
    int height = 0, top = 0;
    int dirtyFrom = 0, dirtyTo = 0;  // rows that GL has not seen
    unsigned texture = 0;
    int textureHeight = 0;
};
