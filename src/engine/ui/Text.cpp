/*
 * Draws a label through the interface's painter and, with `fit`, reports its width as the node's
 * size. Layout, measuring and painting all take their look from Style, which joins the style
 * table, the present colour and the grey style.
 */
#include "engine/ui/Text.h"

#include "engine/ui/Interface.h"

void Text::OnAuthored(const Value& value) {
    // Set before the base class handles the value, so a colour written there wins.
    colour = TextStyle().With(Find(style)).colour;
    Graphic::OnAuthored(value);
}

void Text::OnEnable() {
    Graphic::OnEnable();
    if (!fit) return;
    GetNode().Rect()->parts.fitter = this;
    GetNode().Rect()->Changed();
}

void Text::OnDisable() {
    Graphic::OnDisable();
    if (!fit || !GetNode().Rect()) return;
    GetNode().Rect()->parts.fitter = nullptr;
    GetNode().Rect()->Changed();
}

void Text::SetText(std::string newText) {
    if (newText == text) return;
    text = std::move(newText);
    Repaint();
    if (fit && IsRunning()) GetNode().Rect()->Changed();
}

void Text::SetColour(Vec4 newColour) {
    // Alpha alone needs no new mesh: Style paints with alpha 1 and MeshTint adds the real one.
    if (Vec3(newColour) != Vec3(colour)) Repaint();
    Graphic::SetColour(newColour);
}

TextStyle Text::Style() const {
    TextStyle typed = TextStyle().With(Find(style));
    typed.colour = Vec4(Vec3(colour), 1);
    return state.greyed ? typed.With(Find(greyStyle)) : typed;
}

Vec2 Text::FittedSize(Vec2 own) const {
    Painter* painter = Interface::GetPainter();
    if (!painter) return own;
    // A box of zero asks for the text's own width; the height stays as given.
    return {text.empty() ? 0 : painter->Layout(text, Style(), Vec2(0)).size.x, own.y};
}

float Text::LetterScale() const {
    Painter* painter = Interface::GetPainter();
    const TextStyle typed = Style();
    return painter ? painter->Layout(text, typed, GetNode().Rect()->Size()).letterSize / typed.size : 1;
}

void Text::Paint(Painter& painter, PaintMesh& out, const Rect& box) {
    if (text.empty()) return;
    const TextStyle typed = Style();
    painter.Text(out, box, painter.Layout(text, typed, box.Size()), typed);
}
