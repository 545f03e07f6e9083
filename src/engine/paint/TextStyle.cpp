/*
 * Lays the changes from a Lua table over a copy of a style; numbers and switches that the table
 * lacks keep their values.
 */
#include "engine/paint/TextStyle.h"

#include "engine/Colour.h"

TextStyle TextStyle::With(const Value& style) const {
    TextStyle base = *this;
    base.size = style["size"].Float(base.size);
    base.extraBold = style["extra"].Bool(base.extraBold);
    ParseColour(style["colour"].Text(), base.colour);
    if (const Value& outline = style["outline"]; outline.IsTable()) {
        base.outline = outline[0].Float();
        ParseColour(outline[1].Text(), base.outlineColour);
    }
    if (const std::string& align = style["align"].Text(); !align.empty()) {
        const auto says = [&](const char* word) { return align.find(word) != std::string::npos; };
        // The words are looked for anywhere in the text. A direction that isn't named goes to the
        // middle, not to the old value: "upper" alone gives 0.5, 1.
        base.align = Vec2(says("left") ? 0 : says("right") ? 1 : 0.5f, says("lower") ? 0 : says("upper") ? 1 : 0.5f);
    }
    base.wrap = style["wrap"].Bool(base.wrap);
    base.shrink = style["shrink"].Bool(base.shrink);
    base.running = style["running"].Bool(base.running);
    base.lineHeight = style["line"].Float(base.lineHeight);
    return base;
}
