#include "ui/GuideHighlightMask.h"

#include <cmath>
#include <utility>

#include "engine/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/ScrollRect.h"

namespace {
constexpr float frame = 6;           // of the hole, which is seen whole
constexpr float margin = 14;         // of the hole around the control, in reference units
constexpr float fingerOverlap = 20;  // of the finger's height, over the distance to the control's middle
constexpr float tap = 14;            // how far it draws back

// In reference units from the middle of the screen, which all layers of pages share.
Rect BoxOf(const Node& node) {
    const RectTransform& rect = *node.Rect();
    const float perUnit = Canvas::ScreenSize().y / Canvas::worldHeight;
    const Vec2 lower = rect.LocalMin(), upper = lower + rect.Size();
    const Vec2 a = Vec2(node.TransformPoint(Vec3(lower, 0))) * perUnit;
    const Vec2 b = Vec2(node.TransformPoint(Vec3(upper, 0))) * perUnit;
    return {glm::min(a, b), glm::max(a, b)};
}

// With all that is seen of it, as the caption below a button.
void AddPictures(const Node& node, Rect& box) {
    if (!node.IsActive() || !node.Rect()) return;
    if (!node.Rect()->parts.graphics.empty()) {
        const Rect own = BoxOf(node);
        box = {glm::min(box.min, own.min), glm::max(box.max, own.max)};
    }
    for (int i = 0; i < node.ChildCount(); i++) AddPictures(*node.Child(i), box);
}

// Whatever has moved the list: a finger that began on the control, or a wheel.
void KeepInList(const Node& control) {
    constexpr float fade = 50;  // at the foot of a list
    ScrollRect* list = ScrollRect::Around(control);
    if (!list) return;
    const Rect window = BoxOf(list->GetNode()), box = BoxOf(control);
    if (box.min.y < window.min.y + fade)
        list->ScrollBy({0, window.min.y + fade - box.min.y});
    else if (box.max.y > window.max.y)
        list->ScrollBy({0, window.max.y - box.max.y});
}
}  // namespace

void GuideHighlightMask::Show(Node& control, bool fromAbove) {
    arrow = &control;
    isFromAbove = fromAbove;
    size = Vec2(0);
}

bool GuideHighlightMask::IsOpenAt(Vec2 pixel) const {
    if (!arrow || !arrow->IsActive()) return false;
    return BoxOf(*arrow).Contains((pixel - Camera::ScreenSize() / 2.0f) / Canvas::PixelsPerUnit());
}

void GuideHighlightMask::LateUpdate() {
    if (!arrow) return;
    KeepInList(*arrow);
    const Rect control = BoxOf(*arrow);
    Rect box = control;
    AddPictures(*arrow, box);
    const Vec2 before = std::exchange(screen, Canvas::ScreenSize()), edge = screen / 2.0f - frame;
    const float around = margin + StillAround();
    box = {glm::max(box.min - around, -edge), glm::min(box.max + around, edge)};
    if (box.Centre() == center && box.Size() == size && screen == before) return;
    center = box.Centre();
    size = box.Size();
    RectTransform& hole = *GetNode().Rect();
    hole.SetAnchoredPosition(center);
    hole.SetSizeDelta(size);
    PlaceFinger(control);
}

// Where it would leave the screen it comes from the other side, or leans away from the edge.
void GuideHighlightMask::PlaceFinger(const Rect& control) const {
    if (!finger) return;
    const float height = finger->Rect()->Size().y, away = height - fingerOverlap;
    const Vec2 edge = screen / 2.0f, at = control.Centre();
    const float side = at.x > 0 ? 1 : -1, room = edge.x - std::abs(at.x);
    Vec2 way(0, 1);  // in which it points
    float lean = 0, reach = height / 2;
    while (lean < 90 && reach - way.x * away > room) {
        lean += 5;
        way = {std::sin(glm::radians(lean)), std::cos(glm::radians(lean))};
        reach = (way.x + way.y) * height / 2;
    }
    const float length = way.y * (away + tap) + reach;
    const bool isRoomBelow = at.y - length >= -edge.y, isRoomAbove = at.y + length <= edge.y;
    const bool isAbove = isFromAbove ? isRoomAbove || !isRoomBelow : !isRoomBelow;
    finger->SetLocalEulers({isAbove ? 180.0f : 0.0f, 0, -side * lean});
    finger->Rect()->SetAnchoredPosition(at - Vec2(side * way.x, isAbove ? -way.y : way.y) * away);
}
