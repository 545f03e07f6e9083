#pragma once
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/Vec.h"

enum class FontFace : uint8_t { LatinBold, LatinExtraBold, Chinese, Emoji };
constexpr int fontFaces = 4;

// A glyph drawn into pixels: RGBA with the colour multiplied by alpha.
struct GlyphPicture {
    int width = 0, height = 0;
    int left = 0, top = 0;  // from the pen on the base line to the upper left corner, y up
    std::vector<uint32_t> pixels;
};

// A glyph of a text, in the order in which they are drawn.
struct ShapedGlyph {
    FontFace face;
    uint16_t index;
    char32_t letter;  // the first one that it stands for
    float advance;    // in units of the text's size
    Vec2 offset;
};

// The fonts of the game: Dosis for what it has, Noto Sans CJK for the rest, Noto Color Emoji for pictures, chosen glyph
// by glyph. Owned by Painter. Files are opened when their first glyph is needed.
class Fonts {
public:
    Fonts();
    ~Fonts();
    static std::string Missing();  // the names of files that aren't installed, with their packages

    // Appends the glyphs of a text without line ends.
    void Shape(std::string_view text, bool extraBold, std::vector<ShapedGlyph>& out);

    // `size` is the text's size in pixels; `outline` draws the round stroke of that radius around the glyph in place of
    // the glyph itself. `shift` moves it to the right by a part of a pixel.
    GlyphPicture Draw(FontFace face, uint16_t glyph, float size, float outline, float shift);
    // An emoji as it is in the font, 136 x 128 pixels.
    GlyphPicture Picture(uint16_t glyph);

    // Of Dosis, in units of the text's size.
    static constexpr float capitalHeight = 0.804f;

private:
    struct Face;
    struct Library;
    Face* Open(FontFace face);
    FontFace Choose(char32_t letter, char32_t next, bool extraBold);

    std::unique_ptr<Library> library;
};
