#include "engine/ui/Panel.h"

#include "engine/paint/Painter.h"

void Panel::Paint(Painter& painter, PaintMesh& out, const Rect& box) {
    if (box.IsEmpty()) return;  // the ground of a caption without text
    painter.Panel(out, box, Find(state.greyed && greyLook ? greyLook : state.held && heldLook ? heldLook : look));
}
