/*
 * Works out the centres of the children and the extent they cover, but only on demand.
 * RectTransform asks through FittedSize and CentreOf; both call Arrange first, which does its work
 * once for each layout version.
 */
#include "engine/ui/LayoutGroup.h"

#include <algorithm>

void LayoutGroup::OnEnable() {
    RectTransform* rect = GetNode().Rect();
    if (!rect) return;
    rect->parts.layout = this;
    if (fit) rect->parts.fitter = this;
    rect->Changed();
}

void LayoutGroup::OnDisable() {
    RectTransform* rect = GetNode().Rect();
    // Another group may have taken the place since; then its entry stays.
    if (!rect || rect->parts.layout != this) return;
    rect->parts.layout = nullptr;
    if (fit) rect->parts.fitter = nullptr;
    rect->Changed();
}

void LayoutGroup::Arrange() const {
    if (arranged == RectTransform::Version()) return;
    arranged = RectTransform::Version();
    places.clear();
    const Node& node = GetNode();
    const bool grid = cellSize.x > 0;
    // Not Size(), which with `fit` would come back here for the extent.
    const Vec2 own = node.Rect()->SizeDelta();
    int perRow = columns;
    // One spacing is added because the last cell needs none: width 320, padding 10 on both sides,
    // cells of 90 and spacing 10 give 310 / 100, so 3.
    if (grid && perRow < 1)
        perRow = std::max(1, int((own.x - padding.x - padding.z + spacing.x) / (cellSize.x + spacing.x)));

    Vec2 at(padding.x, -padding.y), furthest(0);
    int count = 0;
    for (int i = 0; i < node.ChildCount(); i++) {
        const Node& child = *node.Child(i);
        if (!Places(child)) continue;
        const RectTransform& rect = *child.Rect();
        // The size of a stretched child hangs on this node's size, so its delta is taken instead.
        const bool stretched = rect.AnchorMin() != rect.AnchorMax();
        const Vec2 size = grid ? cellSize : (stretched ? rect.SizeDelta() : rect.Size()) * Vec2(child.LocalScale());
        if (grid) at = Vec2(padding.x, -padding.y) + Vec2(count % perRow, -(count / perRow)) * (cellSize + spacing);
        places.push_back({&child, at + Vec2(size.x, -size.y) / 2.0f});
        // `at.y` runs downwards from 0: at -10 a child 50 high reaches 60.
        furthest = glm::max(furthest, Vec2(at.x + size.x, size.y - at.y));
        if (!grid) (vertical ? at.y : at.x) += vertical ? -(size.y + spacing.y) : size.x + spacing.x;
        count++;
    }
    extent = furthest + Vec2(padding.z, padding.w);
    if (!centre || fit) return;
    // Grids and columns are shifted only sideways, a row both ways.
    const Vec2 shift = (own - extent) / 2.0f;
    for (Place& place : places) place.centre += Vec2(shift.x, grid || vertical ? 0 : -shift.y);
}

Vec2 LayoutGroup::FittedSize(Vec2 own) const {
    Arrange();
    const bool grid = cellSize.x > 0;
    return grid || vertical ? Vec2(own.x, extent.y) : Vec2(extent.x, own.y);
}

Vec2 LayoutGroup::CentreOf(const Node& child) const {
    Arrange();
    const auto found =
        std::find_if(places.begin(), places.end(), [&](const Place& place) { return place.child == &child; });
    return found == places.end() ? Vec2(0) : found->centre;
}
