/*
 * Turns drags, steps and remaining speed into moves of the content, held within the part that the
 * window can't show. Every move goes through SetPlace, measured from the upper left corners of
 * content and frame. Drags are gathered between frames; LateUpdate makes a speed of them, lets it
 * fade after the release, and reports a changed position once a frame.
 */
#include "engine/ui/ScrollRect.h"

#include <algorithm>
#include <cmath>

#include "engine/Time.h"
#include "engine/ui/Canvas.h"

namespace {
// Raised to the frame's seconds, so gliding fades alike at every frame rate: half a second leaves
// about 0.37 of the speed.
constexpr float kept = 0.135f;  // of the speed after a second
constexpr float slowest = 8;    // units a second
}  // namespace

ScrollRect* ScrollRect::Around(const Node& node) {
    return node.Parent() ? node.Parent()->GetInParents<ScrollRect>() : nullptr;
}

Vec2 ScrollRect::Hidden() const {
    return content ? glm::max(content->Size() - GetNode().Rect()->Size(), Vec2(0)) : Vec2(0);
}

// Needs content; callers check it first.
Vec2 ScrollRect::Place() const {
    const RectTransform& window = *GetNode().Rect();
    const Vec2 corner = Vec2(content->LocalPosition()) + content->LocalMin() + Vec2(0, content->Size().y);
    // The content hangs in the window, or in a viewport of the same size.
    const Node* parent = content->GetNode().Parent();
    const RectTransform& frame = parent->Rect() ? *parent->Rect() : window;
    const Vec2 frameCorner = frame.LocalMin() + Vec2(0, frame.Size().y);
    return {frameCorner.x - corner.x, corner.y - frameCorner.y};
}

void ScrollRect::SetPlace(Vec2 place) {
    const Vec2 now = Place(), wanted = glm::clamp(place, Vec2(0), Hidden());
    // The axes differ in sign: going from 10 to 30 moves the content by -20 in x, but by +20 in y.
    const Vec2 way(horizontal ? now.x - wanted.x : 0, vertical ? wanted.y - now.y : 0);
    if (way != Vec2(0)) content->SetAnchoredPosition(content->AnchoredPosition() + way);
}

Vec2 ScrollRect::NormalizedPosition() const {
    if (!content) return {0, 1};
    const Vec2 hidden = Hidden(), place = Place();
    // With 100 hidden and 25 scrolled down, y is 0.75. An axis with nothing hidden reads as its
    // start, which also avoids a division by zero.
    return {hidden.x > 0 ? place.x / hidden.x : 0, hidden.y > 0 ? 1 - place.y / hidden.y : 1};
}

void ScrollRect::SetNormalizedPosition(Vec2 position) {
    StopMovement();
    if (content) SetPlace(Vec2(position.x, 1 - position.y) * Hidden());
}

void ScrollRect::ScrollBy(Vec2 units) {
    StopMovement();
    if (content) SetPlace(Place() + units);
}

void ScrollRect::OnEnable() {
    Mask::OnEnable();
    StopMovement();
    dragged = false;
    if (content) lastPosition = content->AnchoredPosition();
    lastHidden = Hidden();
}

void ScrollRect::OnDragBegin(Vec2) {
    dragged = true;
    moved = Vec2(0);
    StopMovement();
}

void ScrollRect::OnDrag(Vec2 pixels) {
    if (!content) return;
    const Vec2 way = Vec2(-pixels.x, pixels.y) / Canvas::PixelsPerUnit();
    moved += way;
    SetPlace(Place() + way);
}

void ScrollRect::LateUpdate() {
    if (!content) return;
    const float seconds = std::max(Time::Delta(), 0.001f);
    const bool movedByOthers = !dragged && content->AnchoredPosition() != lastPosition;
    if (movedByOthers) StopMovement();
    if (dragged) {
        speed = glm::mix(speed, std::exchange(moved, Vec2(0)) / seconds, 0.4f);
    } else if (speed != Vec2(0)) {
        speed *= std::pow(kept, seconds);
        const Vec2 before = Place();
        SetPlace(before + speed * seconds);
        // No progress means that an end is reached.
        if (Place() == before || glm::length(speed) < slowest) StopMovement();
    }
    // A resized content or window may leave the old place out of range; setting it again clamps
    // it.
    if (const Vec2 hidden = Hidden(); std::exchange(lastHidden, hidden) != hidden) SetPlace(Place());
    const Vec2 position = content->AnchoredPosition();
    if (std::exchange(lastPosition, position) != position && onValueChanged) onValueChanged(NormalizedPosition());
}
