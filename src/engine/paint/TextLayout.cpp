/*
 * Turns a text with colour tags into lines of placed glyphs for a box. Layout takes the shaped
 * letters from a cache or makes them, measures the text unbroken, looks for line breaks and a
 * scale if that is too large, and then places the glyphs. Until the placing, widths are in units
 * of the letter size, so one shaped text serves every size. The buffers for lines and glyphs are
 * members that calls use again, so one object can't lay out two texts at the same time.
 */
#include "engine/paint/TextLayout.h"

#include <algorithm>
#include <cmath>

#include "engine/Colour.h"

namespace {
constexpr size_t mostKnown = 2000;
constexpr float leastUnbroken = 0.8f;  // a label shrinks so far before it breaks

// Takes in more than Chinese: kana and full-width marks such as ， lie in this range too.
bool IsChinese(char32_t letter) { return letter >= 0x2E80 && letter < 0x1F000; }
// Marks that mustn't be parted from the letter before them when a break next to a Chinese letter
// is considered; BeginsWord has those that hold on to the letter after them.
bool EndsWord(char32_t letter) {
    return std::u32string_view(U"，。！？、；：）】》」』”’…％,.!?;:)%").find(letter) != std::u32string_view::npos;
}
bool BeginsWord(char32_t letter) {
    return std::u32string_view(U"（【《「『“‘([").find(letter) != std::u32string_view::npos;
}
}  // namespace

const TextLayout::Shaped& TextLayout::Shape(std::string_view text, bool extraBold) {
    // The first character keeps the two weights of the same text apart.
    key.assign(1, extraBold ? 'x' : 'b').append(text);
    if (const auto found = known.find(key); found != known.end()) return found->second;
    // This voids references from earlier calls. Layout asks once and is done with its reference
    // before it asks again.
    if (known.size() >= mostKnown) known.clear();

    Shaped shaped;
    Vec4 colour(1);
    bool hasColour = false;
    const auto add = [&](std::string_view part) {
        glyphs.clear();
        fonts.Shape(part, extraBold, glyphs);
        for (const ShapedGlyph& glyph : glyphs) {
            // The letter before may come from an earlier part, so a colour tag within a word opens
            // no break.
            const char32_t before = shaped.letters.empty() ? 0 : shaped.letters.back().glyph.letter;
            const bool chinese = IsChinese(glyph.letter);
            const bool mayBreak =
                before == ' ' || ((chinese || IsChinese(before)) && !EndsWord(glyph.letter) && !BeginsWord(before));
            // There is no break before a space: spaces stay at the end of the line above, where
            // Break leaves them out of the width.
            shaped.letters.push_back({glyph, colour, hasColour, mayBreak && before && glyph.letter != ' ', false});
            shaped.hasChinese |= chinese;
        }
    };
    size_t from = 0;
    // The pass with `at` at the very end adds the last part.
    for (size_t at = 0; at <= text.size();) {
        constexpr std::string_view begin = "<color=", end = "</color>";
        const std::string_view rest = text.substr(at);
        const bool opens = rest.starts_with(begin), closes = rest.starts_with(end);
        const size_t tagEnd = opens ? rest.find('>') : closes ? end.size() - 1 : std::string_view::npos;
        Vec4 parsed;
        // A tag whose colour can't be parsed stays in the text as letters. With #4E332B as the
        // colour, the closing bracket is at 14 and the characters 7 to 13 are parsed.
        const bool isTag = tagEnd != std::string_view::npos &&
                           (closes || ParseColour(rest.substr(begin.size(), tagEnd - begin.size()), parsed));
        const bool isLineEnd = rest.starts_with('\n');
        if (!rest.empty() && !isTag && !isLineEnd) {
            at++;
            continue;
        }
        if (at > from) add(text.substr(from, at - from));
        if (isLineEnd)
            shaped.letters.push_back({{FontFace::LatinBold, 0, '\n', 0, Vec2(0)}, colour, false, false, true});
        // Spans don't nest: a closing tag goes back to white, whatever was open before it.
        if (isTag) hasColour = opens, colour = opens ? parsed : Vec4(1);
        at += isTag ? tagEnd + 1 : 1;
        from = at;
    }
    return known.emplace(key, std::move(shaped)).first->second;
}

// Fills each line as far as it goes and, once a letter passes `width`, ends it at the last
// possible break. With letters one wide and a width of 5, "ab cde" passes at e: the first line is
// "ab " with width 2, and pen goes from 6 to 3 for "cde". A word with no break in it sticks out.
void TextLayout::Break(const Shaped& text, float width, std::vector<Line>& lines) {
    lines.clear();
    const std::vector<Letter>& letters = text.letters;
    size_t first = 0, breakAt = 0;
    float pen = 0, inked = 0, inkedAtBreak = 0, penAtBreak = 0;
    for (size_t i = 0; i < letters.size(); i++) {
        const Letter& letter = letters[i];
        if (letter.isLineEnd) {
            lines.push_back({first, i, inked});
            first = breakAt = i + 1;
            pen = inked = 0;
            continue;
        }
        if (letter.mayBreakBefore && i > first) breakAt = i, inkedAtBreak = inked, penAtBreak = pen;
        pen += letter.glyph.advance;
        if (letter.glyph.letter != ' ') inked = pen;
        if (inked > width && breakAt > first) {
            lines.push_back({first, breakAt, inkedAtBreak});
            first = breakAt;
            pen -= penAtBreak, inked -= penAtBreak;
        }
    }
    // Even an empty text gets one line, which Layout and FillLastLine rely on.
    lines.push_back({first, letters.size(), inked});
}

float TextLayout::Widest(const std::vector<Line>& lines) {
    float widest = 0;
    for (const Line& line : lines) widest = std::max(widest, line.width);
    return widest;
}

// Moves words down to a last line that is much shorter than the others, as long as that takes no further line.
// `shortest` is the length that will do, as a part of the widest line.
void TextLayout::FillLastLine(const Shaped& text, float shortest) {
    for (float widest = Widest(lines); lines.back().width < shortest * widest;) {
        // Slightly less than the widest line forces that line to break earlier. `lines` is
        // replaced only by a narrower result with no more lines, so the widest shrinks each round
        // and the loop ends.
        Break(text, widest * 0.999f, filled);
        const float narrower = Widest(filled);
        if (filled.size() > lines.size() || narrower >= widest) return;
        lines.swap(filled);
        widest = narrower;
    }
}

TextBlock TextLayout::Layout(std::string_view text, const TextStyle& style, Vec2 box, float pixels) {
    const Shaped& shaped = Shape(text, style.extraBold);
    const float lineHeight = style.lineHeight > 0 ? style.lineHeight : shaped.hasChinese ? 1.4f : 1.2f;
    constexpr float unbound = 1e9f;
    constexpr float tolerance = 0.5f;  // sizes of boxes come from sums
    const Vec2 room(box.x > 0 ? box.x + tolerance : unbound, box.y > 0 ? box.y + tolerance : unbound);

    // How much the lines as they are broken now must shrink to fit.
    const auto fit = [&] {
        // Lines may stick out of the box by the air above and below their letters.
        const float height = (float(lines.size() - 1) * lineHeight + 1) * style.size;
        // For a size of 24, a widest line of 10 and a room of 120.5 this is 120.5 / 240 = 0.502.
        // The lower bound is for lines without ink.
        return std::min({1.0f, room.x / std::max(Widest(lines) * style.size, 1e-6f), room.y / height});
    };
    Break(shaped, unbound, lines);
    float scale = style.shrink ? fit() : 1;
    // When shrinking is allowed, a running text breaks as soon as it doesn't fit whole, others
    // only if they would fall below `leastUnbroken`.
    if (style.wrap && (style.shrink ? scale < (style.running ? 1 : leastUnbroken) : fit() < 1)) {
        const float unbroken = scale;
        // Tries 1, 0.96, 0.92 and so on. A smaller scale lets more letters into a line, so the
        // text is broken anew each time. At or below `unbroken` breaking gains nothing, and the
        // text goes back to its unbroken lines.
        for (scale = 1; scale > unbroken; scale *= 0.96f) {
            Break(shaped, room.x / (style.size * scale), lines);
            if (!style.shrink || fit() >= scale) break;
        }
        if (style.shrink && scale <= unbroken) {
            scale = unbroken;
            Break(shaped, unbound, lines);
        } else {
            // Centred lines look best when they are about as long; Chinese words would be torn by that.
            FillLastLine(shaped, style.align.x == 0.5f && !shaped.hasChinese ? 0.7f : 0.4f);
        }
    }
    // Whole half pixels, so that shrunk texts share their glyphs.
    float letterSize = style.size * scale;
    // Rounding down keeps the text within the box: 19.3 units at 1.5 pixels are 28.95 pixels,
    // which become 28.5, or 19 units. Below one pixel it doesn't go.
    if (scale < 1) letterSize = std::max(std::floor(letterSize * pixels * 2) / 2, 1.0f) / pixels;

    TextBlock block;
    block.letterSize = letterSize;
    block.glyphs.reserve(shaped.letters.size());
    block.lines.reserve(lines.size());
    const float step = lineHeight * letterSize;
    // Figures and capitals stand in the middle of their line.
    float baseLine = (step + Fonts::capitalHeight * letterSize) / 2;
    for (const Line& line : lines) {
        const size_t first = block.glyphs.size();
        float pen = 0;
        for (size_t i = line.first; i < line.end; i++) {
            const Letter& letter = shaped.letters[i];
            // Spaces move the pen but leave no glyph, so the lines of the block count glyphs and
            // not letters.
            if (letter.glyph.letter != ' ')
                block.glyphs.push_back({letter.glyph.face, letter.glyph.index, letter.hasColour,
                                        (Vec2(pen, 0) + letter.glyph.offset) * letterSize, letter.colour});
            pen += letter.glyph.advance;
        }
        block.lines.push_back({first, block.glyphs.size() - first, line.width * letterSize, baseLine});
        block.size.x = std::max(block.size.x, line.width * letterSize);
        baseLine += step;
    }
    // Counts whole lines, unlike fit(): two lines at 1.2 take 2.4 sizes here and 2.2 there, so a
    // block may be higher than its box.
    block.size.y = step * float(lines.size());
    return block;
}
