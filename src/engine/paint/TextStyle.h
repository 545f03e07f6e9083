#pragma once
#include <vector>

#include "engine/paint/Fonts.h"
#include "engine/Value.h"
#include "engine/Vec.h"

// How a text is drawn. In Lua:
//   { size = 24, colour = "#4E332B", outline = { 2.5, "#347F1B" }, extra = true, align = "upper left", wrap = false,
//     shrink = false, running = true, line = 1.2 }
struct TextStyle {
    float size = 24;
    bool extraBold = false;
    Vec4 colour{1};
    float outline = 0;  // round, in reference units around the letters
    Vec4 outlineColour{0, 0, 0, 1};
    Vec2 align{0.5f};      // 0, 0.5 or 1: left to right, lower to upper
    bool wrap = true;      // lines may break between words
    bool shrink = true;    // a text that does not fit gets smaller, never clipped
    bool running = false;  // breaks first and shrinks then; others shrink to 80 % before they break
    float lineHeight = 0;  // in units of the size; 0: 1.2, with Chinese letters 1.4

    TextStyle With(const Value& changes) const;
};

// A text broken into lines, in reference units from its upper left corner. Made by Painter::Layout.
struct TextBlock {
    struct Glyph {
        FontFace face;
        uint16_t index;
        bool hasColour;  // from a colour span
        Vec2 place;      // of the pen, from the left end of the base line
        Vec4 colour;
    };
    struct Line {
        size_t first = 0, count = 0;  // glyphs
        float width = 0;
        float baseLine = 0;  // below the top of the block
    };
    Vec2 size{0};
    float letterSize = 0;  // after shrinking
    std::vector<Line> lines;
    std::vector<Glyph> glyphs;
};
