/*
 * Draws a tree of nodes as one mesh in pixels and finds which graphic lies under a pixel. Draw
 * walks the tree from back to front and keeps the mesh until something makes it stale; At walks
 * the same tree from front to back. Both start from ToPixels and multiply in the local matrix of
 * each child, and both leave out children with a canvas of their own. The enabled canvases stand
 * in `all`, sorted by SetOrder.
 */
#include "engine/ui/Canvas.h"

#include <algorithm>
#include <cmath>

#include "engine/Camera.h"
#include "engine/paint/Painter.h"
#include "engine/Particles.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/HitFilter.h"

namespace {
constexpr Vec2 reference{720, 1280};
constexpr float heldScale = 0.95f, heldDepth = 4;  // of a button that is pressed

Rect BoxOf(const RectTransform& rect, const Mat4& toPixels) {
    const Vec2 lower = rect.LocalMin(), upper = lower + rect.Size();
    // Starts inside out, so that the first corner sets both ends.
    Rect box{Vec2(1e9f), Vec2(-1e9f)};
    for (const Vec2 corner : {lower, upper, Vec2(lower.x, upper.y), Vec2(upper.x, lower.y)}) {
        const Vec2 at(toPixels * Vec4(corner, 0, 1));
        box = {glm::min(box.min, at), glm::max(box.max, at)};
    }
    return box;
}

bool IsInside(const RectTransform& rect, const Mat4& toPixels, Vec2 pixel) {
    // Solves pixel = origin + x * first column + y * second column for x and y. An area near 0
    // means the rectangle is seen edge-on or has no size, and nothing can be inside it.
    const float area = toPixels[0].x * toPixels[1].y - toPixels[0].y * toPixels[1].x;
    if (std::abs(area) < 1e-9f) return false;
    const Vec2 way = pixel - Vec2(toPixels[3]);
    const Vec2 point((way.x * toPixels[1].y - way.y * toPixels[1].x) / area,
                     (way.y * toPixels[0].x - way.x * toPixels[0].y) / area);
    const Vec2 lower = rect.LocalMin();
    return Rect{lower, lower + rect.Size()}.Contains(point);
}

// What a press does to the picture of a button; its place and scale stay the game's.
Mat4 Held(const RectTransform& rect) {
    const Vec3 centre(rect.LocalMin() + rect.Size() / 2.0f, 0);
    return glm::translate(glm::scale(glm::translate(Mat4(1), centre), Vec3(heldScale)), -centre);
}

// Pictures that are neither turned nor scaled lie on whole pixels, or they would blur.
Mat4 Snapped(Mat4 toPixels, Vec2 corner, float pixelsPerUnit) {
    if (toPixels[0].y != 0 || toPixels[1].x != 0 || std::abs(toPixels[0].x - pixelsPerUnit) > 1e-4f ||
        std::abs(toPixels[1].y - pixelsPerUnit) > 1e-4f)
        return toPixels;
    // Moves the corner to the nearest whole pixel: at 100.3 the shift is -0.3, at 100.6 it is 0.4.
    const Vec2 at = Vec2(toPixels[3]) + corner * pixelsPerUnit, shift = glm::floor(at + 0.5f) - at;
    toPixels[3] += Vec4(shift, 0, 0);
    return toPixels;
}
}  // namespace

// The smaller ratio makes the reference area fit whole. A screen of 1080 x 2400 gives min(1.5,
// 1.875) = 1.5, and ScreenSize is then 720 x 1600 units.
float Canvas::PixelsPerUnit() {
    const Vec2 screen = Camera::ScreenSize();
    return std::min(screen.x / reference.x, screen.y / reference.y);
}
Vec2 Canvas::ScreenSize() { return Camera::ScreenSize() / PixelsPerUnit(); }

// The search begins with the node itself, so a node that carries an enabled canvas gets that one.
Canvas* Canvas::Around(const Node& node) {
    for (const Node* above = &node; above; above = above->Parent())
        if (above->Rect() && above->Rect()->parts.canvas) return above->Rect()->parts.canvas;
    return nullptr;
}

// The node needs a rectangle and an enabled canvas around it, as both are used without a check.
Vec2 Canvas::PixelOf(const Node& node) {
    const Canvas& canvas = *Around(node);
    const RectTransform& rect = *node.Rect();
    const Vec3 middle = node.TransformPoint(Vec3(rect.LocalMin() + rect.Size() / 2.0f, 0));
    return Vec2(canvas.ToPixels() * Vec4(canvas.GetNode().InverseTransformPoint(middle), 1));
}

bool Canvas::IsLayer() const { return !world && !(GetNode().Parent() && Around(*GetNode().Parent())); }

void Canvas::Awake() {
    if (!GetNode().Rect()) GetNode().Add<RectTransform>();
}

void Canvas::OnEnable() {
    RectTransform& rect = *GetNode().Rect();
    if (GetNode().Parent()) rect.Redraw();  // it no longer belongs to the canvas above
    // From here on Around finds this canvas for the nodes below, which is why the one above had to
    // be told first.
    rect.parts.canvas = this;
    all.push_back(this);
    // Sorts the newcomer in; among equals it stays last.
    SetOrder(order);
    FillScreen();
    rect.Changed();
}

void Canvas::OnDisable() {
    std::erase(all, this);
    RectTransform* rect = GetNode().Rect();
    if (!rect) return;
    rect->parts.canvas = nullptr;
    rect->Unpin();
    rect->Changed();
}

void Canvas::SetOrder(int newOrder) {
    order = newOrder;
    // False sorts before true, so canvases in the world come before those on the screen, whatever
    // their order.
    const auto rank = [](const Canvas* canvas) { return std::pair(!canvas->world, canvas->order); };
    std::stable_sort(all.begin(), all.end(), [&](const Canvas* a, const Canvas* b) { return rank(a) < rank(b); });
}

void Canvas::FillScreen() {
    const Vec2 size = ScreenSize();
    // On a screen of 1080 x 2400 the size is 720 x 1600 and the scale worldHeight / 1600. ToPixels
    // multiplies by 2400 / worldHeight, which leaves 1.5 pixels to a unit.
    for (Canvas* canvas : all)
        if (canvas->IsLayer()) canvas->GetNode().Rect()->Pin(size, worldHeight / size.y);
}

Mat4 Canvas::ToPixels() const {
    const Vec2 screen = Camera::ScreenSize();
    const Node& node = GetNode();
    if (!world) {
        const float scale = screen.y / worldHeight;
        return glm::scale(glm::translate(Mat4(1), Vec3(screen / 2.0f, 0)), Vec3(scale)) * node.WorldMatrix();
    }
    const Camera* stage = Camera::Main();
    const Vec3 place = node.Position();
    // The zero matrix means there is nothing to show; Draw checks for it and returns.
    if (!stage || place.y < Node::parkedBelow) return Mat4(0);
    const SceneView view = stage->View();
    // Rounded to whole pixels, so the canvas does not land between two of them as its node or the
    // camera moves.
    const Vec2 at = glm::round(view.WorldToScreen(place));
    return glm::scale(glm::translate(Mat4(1), Vec3(at, 0)), node.Scale() * unit / view.PixelSize());
}

// ---- Touches

Canvas::Hit Canvas::HitBelow(const Node& node, const Mat4& toPixels, Vec2 pixel) {
    const RectTransform* rect = node.Rect();
    // Outside a mask the children are skipped, as they are not drawn there either.
    if (!rect || !rect->parts.masks || IsInside(*rect, toPixels, pixel))
        for (int i = node.ChildCount() - 1; i >= 0; i--) {
            const Node& child = *node.Child(i);
            if (!child.IsActive() || (child.Rect() && child.Rect()->parts.canvas)) continue;
            if (const Hit hit = HitBelow(child, toPixels * child.LocalMatrix(), pixel); hit.graphic) return hit;
        }
    if (!rect || rect->parts.graphics.empty()) return {};
    const auto target = std::find_if(rect->parts.graphics.rbegin(), rect->parts.graphics.rend(),
                                     [](const Graphic* graphic) { return graphic->raycast && graphic->WasDrawn(); });
    if (target == rect->parts.graphics.rend() || !IsInside(*rect, toPixels, pixel)) return {};
    // A filter on the node or on anything above it can refuse the pixel; the search then goes on
    // with what lies behind.
    for (const Node* above = &node; above; above = above->Parent())
        if (const HitFilter* filter = above->Get<HitFilter>(); filter && filter->accepts && !filter->accepts(pixel))
            return {};
    // A graphic turned away from the viewer still counts as a hit and ends the search, but At
    // returns null for it.
    return {*target, toPixels[2].z > 0};
}

Graphic* Canvas::At(Vec2 pixel) const {
    if (world || !touches) return nullptr;
    const Hit hit = HitBelow(GetNode(), ToPixels(), pixel);
    return hit.facing ? hit.graphic : nullptr;
}

// ---- Drawing

void Canvas::Add(Graphic& graphic, const Setting& setting, bool held) {
    const PaintMesh& picture = graphic.Mesh(*painter, painted, {setting.greyed, held});
    if (picture.empty()) return;
    const Rect* clip = setting.clip;
    const Mat4 place = Snapped(setting.toPixels, graphic.GetNode().Rect()->LocalMin(), PixelsPerUnit());
    const Vec2 x(place[0]), y(place[1]), origin(place[3]);
    const Vec4 tint = graphic.MeshTint() * Vec4(1, 1, 1, setting.alpha);
    // Marks where this picture begins in the shared mesh, so that it can be taken back or cut
    // without touching the earlier ones.
    const size_t first = mesh.size();
    Rect seen{Vec2(1e9f), Vec2(-1e9f)};
    for (const PaintVertex& vertex : picture) {
        const Vec2 at = origin + x * vertex.position.x + y * vertex.position.y;
        seen = {glm::min(seen.min, at), glm::max(seen.max, at)};
        mesh.push_back({Vec3(at, 0), vertex.texel, vertex.colour * tint});
    }
    const Rect screen{Vec2(0), Camera::ScreenSize()};
    const Rect& window = clip ? *clip : screen;
    // Nothing of the picture is in the window, so its vertices are dropped again.
    if (seen.max.x <= window.min.x || seen.min.x >= window.max.x || seen.max.y <= window.min.y ||
        seen.min.y >= window.max.y) {
        mesh.resize(first);
        return;
    }
    if (!clip) return;
    // Cutting is done only at edges the picture crosses; one that lies wholly within the clip
    // stays as it is.
    if (seen.min.x < clip->min.x) Cut(mesh, first, clip->min, Vec2(1, 0));
    if (seen.min.y < clip->min.y) Cut(mesh, first, clip->min, Vec2(0, 1));
    if (seen.max.x > clip->max.x) Cut(mesh, first, clip->max, Vec2(-1, 0));
    if (seen.max.y > clip->max.y) Cut(mesh, first, clip->max, Vec2(0, -1));
}

// `setting` is a copy, so alpha, greying, clip and matrix reach the nodes below but not the
// siblings. Alphas multiply: 0.5 within 0.5 gives 0.25, and at 0 the whole branch is skipped.
void Canvas::Add(const Node& node, Setting setting) {
    // Declared out here because `setting.clip` points to it while the children are drawn.
    Rect window;
    if (const RectTransform* rect = node.Rect()) {
        const RectTransform::Parts& parts = rect->parts;
        if (parts.group) setting.alpha *= parts.group->alpha;
        if (setting.alpha <= 0) return;
        setting.greyed |= parts.greyed;
        if (parts.held) setting.toPixels = setting.toPixels * Held(*rect);
        const Mat4 upright = setting.toPixels;
        if (parts.held) setting.toPixels = glm::translate(upright, Vec3(0, -heldDepth, 0));
        for (Graphic* graphic : parts.graphics) {
            Setting own = setting;
            // A graphic with its own look for being held shrinks with the button but is not
            // lowered; the other graphics and the children are.
            if (parts.held && graphic->HasHeldLook()) own.toPixels = upright;
            Add(*graphic, own, parts.held);
        }
        if (parts.masks) {
            // The clip is an upright box: a turned mask clips to the box around it, and nested
            // masks to what they have in common.
            window = BoxOf(*rect, setting.toPixels);
            if (const Rect* clip = setting.clip)
                window = {glm::max(window.min, clip->min), glm::min(window.max, clip->max)};
            if (window.IsEmpty()) return;
            setting.clip = &window;
        }
    }
    const Mat4 toPixels = setting.toPixels;
    for (int i = 0; i < node.ChildCount(); i++) {
        const Node& child = *node.Child(i);
        if (!child.IsActive() || (child.Rect() && child.Rect()->parts.canvas)) continue;
        setting.toPixels = toPixels * child.LocalMatrix();
        Add(child, setting);
    }
}

void Canvas::AddParticles(const Mat4& toPixels) {
    loose.clear();
    for (Particles* particles : Particles::Running()) {
        const Node& node = particles->GetNode();
        if (!particles->IsPlaying() || !node.Rect() || Around(node) != this) continue;
        // `toPixels` starts from the canvas's own space, so the particles' node is first brought
        // there by way of the world.
        const Mat4 place = toPixels * glm::inverse(GetNode().WorldMatrix()) * node.WorldMatrix();
        for (const PaintVertex& vertex : particles->Flat(*painter, painted))
            loose.push_back({Vec3(Vec2(place * Vec4(vertex.position, 1)), 0), vertex.texel, vertex.colour});
    }
}

void Canvas::Draw(Painter& with, int64_t painting) {
    const Mat4 toPixels = ToPixels();
    if (toPixels[0].x == 0 && toPixels[0].y == 0) return;
    painter = &with;
    // The mesh holds finished pixel positions, so a moved canvas or another screen scale needs a
    // new one, as does a new `painting`.
    if (stale || painted != painting || toPixels != drawnAt) {
        mesh.clear();
        painted = painting;
        drawnAt = toPixels;
        Add(GetNode(), {toPixels});
        stale = false;
    }
    // Particles are gathered anew at each drawing and drawn after the mesh, so they lie above the
    // canvas's pictures.
    AddParticles(toPixels);
    const Vec2 screen = Camera::ScreenSize();
    const Mat4 toClip = glm::ortho(0.0f, screen.x, 0.0f, screen.y);
    if (!mesh.empty()) with.Draw(mesh, toClip);
    if (!loose.empty()) with.Draw(loose, toClip);
}
