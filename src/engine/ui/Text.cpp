#include "engine/ui/Text.h"

void Text::SetText(std::string newText) {
    if (newText == text) return;
    text = std::move(newText);
    Repaint();
}

void Text::Paint(Painter& painter, PaintMesh& out, const Rect& box, Vec4 tint) {
    if (text.empty()) return;
    TextStyle typed = TextStyle().With(style);
    if (greyed) typed = typed.With(greyStyle);
    painter.Text(out, box, painter.Layout(text, typed, box.Size()), typed, tint);
}
