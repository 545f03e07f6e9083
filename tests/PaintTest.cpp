/*
 * Lays out texts and paints pictures without a window, then checks the glyphs and meshes that come
 * back. The text cases run through one table and compare the glyphs of each line, the letter size
 * and the width with what the box allows. The picture cases measure how much area a partly filled
 * sprite covers, and the colour cases feed the parser good and bad strings. Sizes start from a
 * style of 20, so a smaller letter size means that the layout shrank the text.
 */
#include <gtest/gtest.h>

#include "engine/Colour.h"
#include "engine/paint/Painter.h"

namespace {
// Spaces have no glyph: the counts show where a text broke.
std::vector<size_t> GlyphsPerLine(const TextBlock& block) {
    std::vector<size_t> counts;
    for (const TextBlock::Line& line : block.lines) counts.push_back(line.count);
    return counts;
}

// One row of the table: smallest and largest are inclusive bounds, and a box of zero means that
// nothing limits the text.
struct Fitting {
    const char* text;
    Vec2 box;
    bool running;
    std::vector<size_t> glyphsPerLine;
    float smallest, largest;  // the size of the letters; the style says 20
};
}  // namespace

TEST(Text, ShrinksAndBreaksToFitItsBox) {
    Fonts fonts;
    TextLayout layout(fonts);
    // "Upgrade now" has 7 and 3 letters, so {10} is a single line and {7, 3} a break at the space.
    const Fitting cases[] = {
        {"Upgrade", {200, 40}, false, {7}, 20, 20},
        {"Upgrade now", {0, 0}, false, {10}, 20, 20},        // no bound
        {"Upgrade now", {100, 60}, false, {10}, 16, 19.5f},  // a label shrinks first
        {"Upgrade now", {100, 60}, true, {7, 3}, 20, 20},    // running text breaks first
        {"Upgrade now", {65, 60}, false, {7, 3}, 16, 20},    // and a label when it would get too small
        {"Upgrade", {30, 60}, false, {7}, 5, 15},            // a word is never broken
        {"欢迎回来,老板!", {85, 60}, true, {5, 3}, 20, 20},  // no line begins with a comma
        {"a\nb", {200, 60}, false, {1, 1}, 20, 20},
        {"<color=#f7db0e>12</color> left <b>", {400, 40}, false, {9}, 20, 20},  // other tags are text
    };
    for (const Fitting& fitting : cases) {
        TextStyle style;
        style.size = 20;
        style.running = fitting.running;
        const TextBlock block = layout.Layout(fitting.text, style, fitting.box, 1);
        EXPECT_EQ(GlyphsPerLine(block), fitting.glyphsPerLine) << fitting.text << " in " << fitting.box.x;
        EXPECT_GE(block.letterSize, fitting.smallest) << fitting.text << " in " << fitting.box.x;
        EXPECT_LE(block.letterSize, fitting.largest) << fitting.text << " in " << fitting.box.x;
        // One pixel of tolerance for the width. Without a bound there is nothing to compare with.
        EXPECT_TRUE(fitting.box.x == 0 || block.size.x <= fitting.box.x + 1) << fitting.text;
    }
}

TEST(Text, SpansHaveTheirOwnColour) {
    Fonts fonts;
    const TextBlock block = TextLayout(fonts).Layout("今日还剩 <color=#f7db0e80>12</color> 个", {}, Vec2(0), 1);
    // Four characters, two digits and one more character make 7; neither spaces nor tags count.
    // The span is therefore glyphs 4 and 5, and 3 and 6 are its neighbours outside.
    ASSERT_EQ(block.glyphs.size(), 7u);
    EXPECT_FALSE(block.glyphs[3].hasColour);
    EXPECT_TRUE(block.glyphs[4].hasColour);
    EXPECT_NEAR(block.glyphs[5].colour.x, 0xF7 / 255.0f, 1e-6f);
    EXPECT_NEAR(block.glyphs[5].colour.w, 0x80 / 255.0f, 1e-6f);
    EXPECT_FALSE(block.glyphs[6].hasColour);
}

TEST(Paint, FillShowsItsShareOfAPicture) {
    Painter painter;
    painter.Begin(1);
    const Value sprite = Value::Table({}, {{"fill", Value(std::string("#ffffff"))}});
    const Rect box{{10, 10}, {110, 110}};
    for (const Fill::Kind kind : {Fill::Kind::LeftToRight, Fill::Kind::Downwards, Fill::Kind::Ring})
        for (const float amount : {0.0f, 0.25f, 0.5f, 0.6f, 1.0f}) {
            PaintMesh mesh;
            painter.Sprite(mesh, box, sprite, Vec4(1), {kind, amount});
            // Adds the signed area of the quads edge by edge, so a quad that is wound the other
            // way would subtract. The full box is 100 wide, 102 with its soft edge: a quarter
            // should give 0.25 * 10404 = 2601.
            float area = 0;
            for (size_t quad = 0; quad + 3 < mesh.size(); quad += 4)
                for (size_t i = 0; i < 4; i++) {
                    const Vec3 a = mesh[quad + i].position, b = mesh[quad + (i + 1) % 4].position;
                    area += (b.x * a.y - a.x * b.y) / 2;
                }
            // The edge reaches a pixel outwards, to be smooth.
            EXPECT_NEAR(area, amount * 102 * 102, 110) << int(kind) << " " << amount;
        }
}

TEST(Paint, ColoursAreParsed) {
    // A grey that none of the strings describes, so a parser that writes some channels before it
    // fails is noticed.
    Vec4 colour(0.5f);
    for (const char* wrong : {"", "red", "#12345", "#gg0000", "#1234567890"}) {
        EXPECT_FALSE(ParseColour(wrong, colour)) << wrong;
        EXPECT_EQ(colour, Vec4(0.5f)) << wrong;
    }
    // Six digits leave the opacity at 255, eight give it: 40 is 64 of 255. Capital and small
    // letters are equal.
    EXPECT_TRUE(ParseColour("#FF8000", colour));
    EXPECT_EQ(colour, Vec4(255, 128, 0, 255) / 255.0f);
    EXPECT_TRUE(ParseColour("#ff800040", colour));
    EXPECT_EQ(colour, Vec4(255, 128, 0, 64) / 255.0f);
}
