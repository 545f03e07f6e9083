#pragma once
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/paint/Fonts.h"
#include "engine/paint/TextStyle.h"

// Breaks texts into lines and fits them into boxes. Needs no GL context. Owned by Painter.
class TextLayout {
public:
    explicit TextLayout(Fonts& fonts) : fonts(fonts) {}

    // A side of `box` that is 0 has no bound. `pixels` is how many of them a reference unit takes.
    TextBlock Layout(std::string_view text, const TextStyle& style, Vec2 box, float pixels);

private:
    struct Letter {
        ShapedGlyph glyph;
        Vec4 colour;
        bool hasColour;
        bool mayBreakBefore;
        bool isLineEnd;
    };
    struct Shaped {
        std::vector<Letter> letters;
        bool hasChinese = false;
    };
    struct Line {
        size_t first, end;
        float width;  // without the spaces at its end
    };
    const Shaped& Shape(std::string_view text, bool extraBold);
    static void Break(const Shaped& text, float width, std::vector<Line>& lines);
    static float Widest(const std::vector<Line>& lines);
    void FillLastLine(const Shaped& text, float shortest);

    Fonts& fonts;
    std::unordered_map<std::string, Shaped> known;  // by weight and text
    std::string key;
    std::vector<ShapedGlyph> glyphs;
    std::vector<Line> lines, filled;
};
