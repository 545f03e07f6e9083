#include "engine/ui/Graphic.h"

void Graphic::Awake() {
    if (!colour.empty()) ParseColour(colour, tint);
}

void Graphic::Repaint() {
    painted = -1;
    RectTransform::Redraw();
}

void Graphic::SetColour(Vec4 newTint) {
    if (newTint == tint) return;
    tint = newTint;
    Repaint();
}

void Graphic::SetGreyed(bool on) {
    if (std::exchange(greyed, on) != on) Repaint();
}

const PaintMesh& Graphic::Mesh(Painter& painter, int64_t painting) {
    const RectTransform* rect = GetNode().Rect();
    const Vec2 size = rect ? rect->Size() : Vec2(0);
    if (painted == painting && paintedSize == size) return mesh;
    painted = painting;
    paintedSize = size;
    mesh.clear();
    const Vec2 lower = rect ? rect->LocalMin() : Vec2(0);
    if (tint.w > 0) Paint(painter, mesh, {lower, lower + size}, tint);
    return mesh;
}

void Panel::SetHeld(bool on) {
    if (std::exchange(held, on) != on && heldLook) Repaint();
}

void Panel::Paint(Painter& painter, PaintMesh& out, const Rect& box, Vec4 paintTint) {
    painter.Panel(out, box, greyed && greyLook ? greyLook : held && heldLook ? heldLook : look, paintTint);
}
