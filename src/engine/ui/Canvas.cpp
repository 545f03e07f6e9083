#include "engine/ui/Canvas.h"

#include <algorithm>

#include "engine/ui/Interface.h"

bool Canvas::IsLayer() const { return !world && !(GetNode().Parent() && GetNode().Parent()->GetInParents<Canvas>()); }

void Canvas::Awake() {
    if (!GetNode().Rect()) GetNode().Add<RectTransform>();
    if (IsLayer()) FillScreen();
}

void Canvas::FillScreen() {
    const Vec2 size = Interface::Size();
    RectTransform& rect = *GetNode().Rect();
    if (rect.SizeDelta() != size) rect.SetSizeDelta(size);
    const float scale = worldHeight / size.y;
    if (GetNode().LocalScale() != Vec3(scale)) GetNode().SetLocalScale(Vec3(scale));
    if (GetNode().LocalPosition() != Vec3(0)) GetNode().SetLocalPosition(Vec3(0));
}

void Canvas::SetOrder(int newOrder) {
    order = newOrder;
    std::stable_sort(all.begin(), all.end(), [](const Canvas* a, const Canvas* b) { return a->order < b->order; });
    RectTransform::Changed();
}

void Canvas::OnEnable() {
    all.push_back(this);
    SetOrder(order);
}

void Canvas::OnDisable() {
    std::erase(all, this);
    RectTransform::Changed();
}
