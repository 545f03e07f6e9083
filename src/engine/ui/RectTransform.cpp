#include "engine/ui/RectTransform.h"

#include "engine/ui/LayoutGroup.h"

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
    const int64_t now = version;
    size = anchorMin == anchorMax ? sizeDelta : ParentSize() * (anchorMax - anchorMin) + sizeDelta;
    if (layout && layout->fit) size = layout->FittedSize(size);
    sizeVersion = now;
    return size;
}

void RectTransform::SetAnchoredPosition(Vec2 position) {
    if (position == anchoredPosition) return;
    anchoredPosition = position;
    Changed();
}

void RectTransform::SetSizeDelta(Vec2 newSize) {
    if (newSize == sizeDelta) return;
    sizeDelta = newSize;
    Changed();
}

void RectTransform::SetSize(Vec2 newSize) { SetSizeDelta(newSize - ParentSize() * (anchorMax - anchorMin)); }

void RectTransform::SetPivot(Vec2 newPivot) {
    pivot = newPivot;
    Changed();
}

void RectTransform::SetAnchors(Vec2 min, Vec2 max) {
    anchorMin = min;
    anchorMax = max;
    Changed();
}

void RectTransform::SetInset(bool fromTop, float inset, float length) {
    const int axis = fromTop ? 1 : 0;
    const float edge = fromTop ? 1.0f : 0.0f, inwards = fromTop ? -1.0f : 1.0f;
    anchorMin[axis] = anchorMax[axis] = edge;
    sizeDelta[axis] = length;
    anchoredPosition[axis] = inwards * (inset + length * (fromTop ? 1 - pivot[axis] : pivot[axis]));
    Changed();
}

Vec2 RectTransform::OffsetMin() const { return anchoredPosition - pivot * sizeDelta; }
Vec2 RectTransform::OffsetMax() const { return anchoredPosition + (Vec2(1) - pivot) * sizeDelta; }

void RectTransform::SetOffsets(Vec2 min, Vec2 max) {
    sizeDelta = max - min;
    anchoredPosition = min + pivot * sizeDelta;
    Changed();
}

Vec2 RectTransform::AnchorPoint() const {
    const RectTransform* parent = ParentRect();
    if (!parent) return Vec2(0);
    return parent->Size() * (glm::mix(anchorMin, anchorMax, pivot) - parent->pivot);
}

Vec3 RectTransform::LocalPosition() const {
    const RectTransform* parent = ParentRect();
    if (parent && parent->layout && parent->layout->Places(GetNode())) {
        const Vec2 upperLeft = parent->Size() * (Vec2(0, 1) - parent->pivot);
        return {upperLeft + parent->layout->CentreOf(GetNode()) + (pivot - Vec2(0.5f)) * Size(), depth};
    }
    return {AnchorPoint() + anchoredPosition, depth};
}

void RectTransform::SetLocalPosition(Vec3 position) {
    depth = position.z;
    SetAnchoredPosition(Vec2(position) - AnchorPoint());
}
