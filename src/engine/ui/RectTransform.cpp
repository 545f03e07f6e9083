/*
 * Works out the size and place of an interface node from its parent when asked. Changes to the
 * layout go through Changed, which raises the version; Size and LayoutGroup compare it with the
 * one they stored and compute again if it differs. Pin fixes a rect to the screen, and from then
 * on the setters leave it alone.
 */
#include "engine/ui/RectTransform.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"

void RectTransform::Changed() const {
    version++;
    Redraw();
}

void RectTransform::Redraw() const {
    if (Canvas* canvas = Canvas::Around(GetNode())) canvas->Redraw();
}

void RectTransform::Pin(Vec2 screenSize, float scale) {
    if (pinned && sizeDelta == screenSize) return;
    Node& node = GetNode();
    // The setters do nothing while this is set, so it is lifted until the node has its place.
    pinned = false;
    anchorMin = anchorMax = pivot = Vec2(0.5f);
    sizeDelta = screenSize;
    node.SetPosition(Vec3(0));
    // Divided by the parent's scale, so that the node ends up at `scale` in the world: 0.01 under
    // a parent of 2 gives 0.005.
    node.SetLocalScale(Vec3(scale) / (node.Parent() ? node.Parent()->Scale() : Vec3(1)));
    pinned = true;
    Changed();
}

const RectTransform* RectTransform::ParentRect() const {
    const Node* parent = GetNode().Parent();
    return parent ? parent->Rect() : nullptr;
}

Vec2 RectTransform::ParentSize() const {
    const RectTransform* parent = ParentRect();
    return parent ? parent->Size() : Vec2(0);
}

Vec2 RectTransform::Size() const {
    if (sizeVersion == version) return size;
    // Read before the work, so that a change in the middle of it makes the stored size count as
    // old.
    const int64_t now = version;
    // Anchors 0 and 1 in a parent 400 wide with a delta of -20 give 380.
    size = anchorMin == anchorMax ? sizeDelta : ParentSize() * (anchorMax - anchorMin) + sizeDelta;
    if (parts.fitter) size = parts.fitter->FittedSize(size);
    sizeVersion = now;
    return size;
}

void RectTransform::SetAnchoredPosition(Vec2 position) {
    if (position == anchoredPosition || pinned) return;
    anchoredPosition = position;
    Changed();
}

void RectTransform::SetSizeDelta(Vec2 newSize) {
    if (newSize == sizeDelta || pinned) return;
    sizeDelta = newSize;
    Changed();
}

void RectTransform::SetSize(Vec2 newSize) { SetSizeDelta(newSize - ParentSize() * (anchorMax - anchorMin)); }

void RectTransform::SetPivot(Vec2 newPivot) {
    if (pinned) return;
    pivot = newPivot;
    Changed();
}

void RectTransform::SetAnchors(Vec2 min, Vec2 max) {
    if (pinned) return;
    anchorMin = min;
    anchorMax = max;
    Changed();
}

Vec2 RectTransform::AnchorPoint() const {
    const RectTransform* parent = ParentRect();
    if (!parent) return Vec2(0);
    // Counted from the parent's pivot: width 400, pivot 0.5 and both anchors at 1 give 200.
    return parent->Size() * (glm::mix(anchorMin, anchorMax, pivot) - parent->pivot);
}

Vec3 RectTransform::LocalPosition() const {
    const RectTransform* parent = ParentRect();
    // A placed child follows the layout, and its anchored position has no effect.
    if (parent && parent->parts.layout && parent->parts.layout->Places(GetNode())) {
        const Vec2 upperLeft = parent->Size() * (Vec2(0, 1) - parent->pivot);
        return {upperLeft + parent->parts.layout->CentreOf(GetNode()) + (pivot - Vec2(0.5f)) * Size(), depth};
    }
    return {AnchorPoint() + anchoredPosition, depth};
}

void RectTransform::SetLocalPosition(Vec3 position) {
    if (pinned) return;
    depth = position.z;
    // LocalPosition adds the anchor point, so it is taken off here.
    SetAnchoredPosition(Vec2(position) - AnchorPoint());
}
