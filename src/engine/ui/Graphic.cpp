/*
 * Enters the graphic in its node's rect while it is enabled, and keeps the painted mesh until the
 * painting count, the size or the state differs. Repaint voids the mesh; a new colour only asks
 * for a redraw, as MeshTint hands it out apart from the mesh.
 */
#include "engine/ui/Graphic.h"

#include "engine/App.h"
#include "engine/Log.h"
#include "engine/Time.h"

void Graphic::OnEnable() {
    if (!GetNode().Rect()) GetNode().Add<RectTransform>();
    shownSince = Time::Frame();
    GetNode().Rect()->parts.graphics.push_back(this);
    GetNode().Rect()->Redraw();
}

void Graphic::OnDisable() {
    RectTransform* rect = GetNode().Rect();
    if (!rect) return;
    std::erase(rect->parts.graphics, this);
    rect->Redraw();
}

bool Graphic::WasDrawn() const { return Time::Frame() > shownSince; }

void Graphic::Repaint() {
    // Painting counts start at 0 and only grow, so the next call of Mesh paints.
    painted = -1;
    if (IsRunning()) GetNode().Rect()->Redraw();
}

void Graphic::SetColour(Vec4 newColour) {
    if (newColour == colour) return;
    colour = newColour;
    if (IsRunning()) GetNode().Rect()->Redraw();
}

const Value& Graphic::Find(const Value& pathOrTable) const {
    // Static, because the caller gets a reference.
    static const Value nothing;
    if (!pathOrTable.IsText() || pathOrTable.Text().empty()) return pathOrTable;
    if (const Value* found = App::Get().Assets().Find(pathOrTable.Text())) return *found;
    Log::Exception("{}: there is no picture {}", GetNode().Path(), pathOrTable.Text());
    return nothing;
}

const PaintMesh& Graphic::Mesh(Painter& painter, int64_t painting, State newState) {
    const RectTransform& rect = *GetNode().Rect();
    const Vec2 size = rect.Size();
    if (painted == painting && paintedSize == size && state == newState) return mesh;
    painted = painting;
    paintedSize = size;
    state = newState;
    mesh.clear();
    // The new key is stored by now, so a node without area keeps its empty mesh until something
    // changes.
    if (size.x <= 0 || size.y <= 0) return mesh;
    const Vec2 lower = rect.LocalMin();
    Guarded([&] { return GetNode().Path() + ": painting"; }, [&] { Paint(painter, mesh, {lower, lower + size}); });
    return mesh;
}
